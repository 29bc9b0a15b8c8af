/*
 * Searches, for each foe, for the lowest level at which a typical team wins, by playing battles in
 * a single client. Report halves a range of levels around the foe's strongest member, and IsWon
 * settles each level it tries with two or three battles, for which TeamOf builds the team and
 * Fight plays it out. As the battles share one client, Fight waits until the last one is gone
 * before it returns. BossNeedsRun builds a search of its own on TeamOf and Fight.
 */
namespace Fernreach.Harness.Soaking;

/// <summary>Finds out from which level on a sensible team beats the game's fixed opponents.</summary>
public static class BalanceRun
{
    private const int Majority = 2;
    private const int LevelsBelow = 12,
        LevelsAbove = 10;
    private const float LongestBattle = 10_000;

    private static readonly TimeSpan FrameLength = TimeSpan.FromSeconds(0.1);

    /// <summary>The first forms of a team that anybody can have by then, after one of the three starters.</summary>
    private static readonly int[] Families = [170100010, 170100014, 170100020, 170100026, 170100038];
    internal static readonly int[] StarterFamilies = [170100001, 170100004, 170100007];

    /// <summary>Yields a line for each opponent.</summary>
    public static IEnumerable<string> Report(IEnumerable<FixedFoe> foes)
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.Sandbox.FrameLength = FrameLength;
        var tables = GameTables.Load(Installation.PackagedFolder);
        foreach (var foe in foes)
        {
            var levels = Array.ConvertAll(foe.Enemies, id => tables.Enemy(id)!.m_lv);
            // If the strongest enemy is Lv.30, the range is 18 to 40 and the first level tried is
            // 29. Halving takes for granted that a higher level does no worse. The upper end is
            // never fought: the search ends there only if every level tried was lost. Ending at
            // the lower end leaves the levels below it untested.
            var (low, high) = (Math.Max(2, levels.Max() - LevelsBelow), levels.Max() + LevelsAbove);
            int highest = high;
            while (low < high)
            {
                int level = (low + high) / 2;
                if (IsWon(game, tables, foe, level))
                    high = level;
                else
                    low = level + 1;
            }
            // The power is that of the team with the first starter, even if the level was won with
            // the other two.
            int power = TeamOf(game, tables, low, Families.Prepend(StarterFamilies[0])).Sum(tables.PowerOf);
            yield return $"{foe.Name}: {levels.Length} of Lv.{levels.Min()}-{levels.Max()}, won from "
                + (low == highest ? "no level near it" : $"Lv.{low} with a power of {power}");
        }
    }

    /// <summary>Whether two of three teams win, which differ in their starter.</summary>
    private static bool IsWon(Game game, GameTables tables, FixedFoe foe, int level)
    {
        var (wins, losses) = (0, 0);
        while (wins < Majority && losses < Majority)
        {
            // The number of battles so far, 0 to 2, picks both the starter and the seed, so each
            // level is judged by the same setups.
            var team = TeamOf(game, tables, level, Families.Prepend(StarterFamilies[wins + losses]));
            if (Fight(game, tables, foe, team, seed: 1 + wins + losses))
                wins++;
            else
                losses++;
        }
        return wins == Majority;
    }

    /// <summary>A team that has been looked after, but not groomed: it grows in number, form and quality with its level.</summary>
    /// <param name="families">The first forms, the most trusted first.</param>
    internal static Card[] TeamOf(Game game, GameTables tables, int level, IEnumerable<int> families)
    {
        const int LevelsPerPlace = 10,
            LevelsPerQuality = 20,
            Fewest = 3;
        // Level 5 gives 2, raised to 3; level 25 gives 4; from level 40 on it stays at 6. A longer
        // list of families is cut to this size.
        int size = Math.Clamp(2 + level / LevelsPerPlace, Fewest, 1 + Families.Length);
        List<Card> team = [];
        game.Edit(player =>
        {
            var roster = player.Get<Roster>();
            foreach (var (place, family) in families.Take(size).Index())
            {
                // The levels fall by 0, 1 and 2 and then start over: a Lv.20 team of four has 20,
                // 19, 18 and 20.
                int own = Math.Max(1, level - place % Fewest);
                var card = roster.Roll(family, own);
                // Climbs one form at a time, rolling the next at the same level, until there is
                // none or the card does not meet its condition.
                while (
                    roster.Species(card.cardId) is { m_superiorId: not 0 } species
                    && tables.Pets.EvolutionOf(species)?.IsMetBy(card) == true
                )
                    card = roster.Roll(species.m_superiorId, own);
                (card.id, card.quality) = (place + 1, card.quality + level / LevelsPerQuality);
                card.Refresh(tables);
                team.Add(card);
            }
        });
        return [.. team];
    }

    internal static bool Fight(Game game, GameTables tables, FixedFoe foe, Card[] team, int seed)
    {
        if (foe.Difficulty > 0)
            return DungeonSoak.Fight(game, foe, team, seed);
        var (kind, id, enemies) = (foe.Kind, foe.Id, foe.Enemies);
        // Stays 0 for a foe whose id is not the enemy of a reward ground.
        int rounds = tables.Scene.m_RewardInstanceList.Find(ground => ground.enemyId == id)?.RoundLimit() ?? 0;
        game.Run(() =>
        {
            var battle = JxInstanceItem.NewChallenge(kind, id, [.. team], [.. enemies]);
            (battle.m_npcInfo, battle.v_RoundFinish) = (JxSceneDataMgr.SharedInstance.GetNpcInfo(id), rounds);
            SoakReferee.Open(battle, [], [], seed);
        });
        game.WaitUntil(
            () =>
            {
                if (game.CanClick("CloseBg"))
                    game.Click("CloseBg");
                return game.Read(() => SoakReferee.IsOver());
            },
            "the battle's end",
            LongestBattle
        );
        game.WaitFor(() => JxBattleEntityManager.GetInstance() == null);
        return game.Read(() => SoakReferee.HasWon());
    }
}
