namespace Fernreach.Tables.Creatures;

/// <summary>Which duties keep a creature from which uses, on both sides of the wire.</summary>
public static class DutyRules
{
    public static bool Forbids(this CreatureDuty duty, CreatureUse use) =>
        duty switch
        {
            CreatureDuty.Locked => use.IsForGood(),
            // A mission and a match leave a creature on its teams, so it may join others.
            CreatureDuty.Mission or CreatureDuty.Match => use != CreatureUse.Team,
            // A nest takes it off its teams by itself.
            CreatureDuty.Team => use.IsForGood() || use == CreatureUse.Group,
            CreatureDuty.LastOfTeam => use == CreatureUse.Nest,
            _ => true,
        };

    private static bool IsForGood(this CreatureUse use) => use < CreatureUse.Nest;
}
