namespace Fernreach.Server.Creatures;

/// <summary>The creatures of the prepared saves. The first six that a player gets form the adventure team.</summary>
public sealed class PreparedCreatures : Feature
{
    private const int FirstSpeciesId = 170100000;
    private const int StarterLevel = 5;

    /// <summary>Kilnail.</summary>
    private const int Starter = 4;

    /// <summary>The rest of the team, then the storage: spares to use as material, a branching species, one of each rarity.</summary>
    private static readonly (int Species, int Level)[] Collection =
    [
        (2, 30),
        (9, 36),
        (6, 45),
        (21, 28),
        (41, 32),
        (4, 8),
        (4, 3),
        (1, 16),
        (7, 12),
        (10, 6),
        (10, 4),
        (14, 15),
        (17, 7),
        (22, 18),
        (26, 14),
        (28, 20),
        (30, 22),
        (33, 45),
        (36, 11),
        (43, 25),
        (49, 19),
        (131, 30),
        (13, 40),
        (10047, 10),
    ];

    /// <summary>The starter has grown with its team.</summary>
    private const int VeteranLevel = 30;

    [Prepares(PreparedSave.FirstRoute, Phase = LoginPhase.Creatures)]
    private void GiveStarter() => Get<Roster>().Grant(FirstSpeciesId + Starter, StarterLevel);

    [Prepares(PreparedSave.WellStocked, Phase = LoginPhase.Creatures)]
    private void GiveCollection()
    {
        var roster = Get<Roster>();
        var starter = roster.All[0];
        starter.level = VeteranLevel;
        starter.skills.Clear();
        starter.skills.AddRange(roster.Roll(starter.cardId, VeteranLevel).skills);
        roster.Heal(starter);
        foreach (var (species, level) in Collection)
            roster.Grant(FirstSpeciesId + species, level);
    }
}
