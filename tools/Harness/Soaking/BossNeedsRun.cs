using System.Collections.Concurrent;
using System.Globalization;

namespace Fernreach.Harness.Soaking;

/// <summary>
/// Finds out how strong a team must be to beat each daily boss under each ward: so strong that nine of ten sensible teams
/// win on auto-play. Each pair is fought at one difficulty; how the difficulties compare is taken from all of them.
/// </summary>
public static class BossNeedsRun
{
    private const int Teams = 10,
        Winners = 9;
    private const int LevelsBelow = 4,
        LevelsAbove = 12;

    /// <summary>Battles at once. Each has a client of its own.</summary>
    private const int Lanes = 4;

    private static readonly TimeSpan FrameLength = TimeSpan.FromSeconds(0.1);

    /// <summary>Yields the lines of the table from which the advice is made.</summary>
    public static IEnumerable<string> Report()
    {
        var tables = GameTables.Load(Installation.PackagedFolder);
        var bosses = tables.DailyBoss;
        Trial[] trials =
        [
            .. from boss in bosses.m_LocalDailyBoss.Index()
            from ward in bosses.m_LocalDailyBuff.Index()
            let difficulty = 1 + (boss.Index + ward.Index) % ChallengeRules.Difficulties
            select new Trial(boss.Item.m_bossId, ward.Item.m_buffId, difficulty),
        ];
        ConcurrentQueue<Trial> waiting = new(trials);
        Task.WaitAll(Enumerable.Range(0, Lanes).Select(_ => Task.Run(Measure)));

        var usual = trials.ToLookup(trial => trial.Difficulty, trial => trial.Share);
        return trials.Select(trial =>
        {
            var shares = Enumerable
                .Range(1, ChallengeRules.Difficulties)
                .Select(step => trial.Share * usual[step].Average() / usual[trial.Difficulty].Average());
            var figures = shares.Select(share => share.ToString("0.00", CultureInfo.InvariantCulture));
            return $"    - [{trial.Boss}, {trial.Ward}, [{string.Join(", ", figures)}]]";
        });

        void Measure()
        {
            using var game = Game.Start(PreparedSave.WellStocked);
            game.Sandbox.FrameLength = FrameLength;
            while (waiting.TryDequeue(out var trial))
            {
                int teamId = bosses.TeamId(trial.Boss, trial.Difficulty);
                var pack = tables.Scene.m_NpcPetList.First(team => team.m_petListId == teamId);
                var foe = new FixedFoe("", JxInstanceType.E_DAY_BOSS, trial.Ward, [.. pack.m_pet]);
                trial.Share = PowerNeeded(game, tables, foe) / tables.PowerOf(pack);
                Console.Error.WriteLine(trial);
            }
        }
    }

    /// <summary>What the teams have on average at the level from which enough of them win.</summary>
    private static float PowerNeeded(Game game, GameTables tables, FixedFoe foe)
    {
        int strongest = foe.Enemies.Max(id => tables.Enemy(id)!.m_lv);
        var (low, high) = (Math.Max(2, strongest - LevelsBelow), strongest + LevelsAbove);
        while (low < high)
        {
            int level = (low + high) / 2;
            if (EnoughWin(game, tables, foe, level))
                high = level;
            else
                low = level + 1;
        }
        return (float)Enumerable.Range(0, Teams).Average(number => Team(game, tables, low, number).Sum(tables.PowerOf));
    }

    private static bool EnoughWin(Game game, GameTables tables, FixedFoe foe, int level)
    {
        int wins = 0;
        for (int number = 0; wins < Winners && number - wins <= Teams - Winners; number++)
            if (BalanceRun.Fight(game, tables, foe, Team(game, tables, level, number), seed: 1 + number))
                wins++;
        return wins == Winners;
    }

    private static Card[] Team(Game game, GameTables tables, int level, int number) =>
        BalanceRun.TeamOf(game, tables, level, FamiliesOf(tables, number));

    /// <summary>A starter, and whatever else its keeper has met in the wild.</summary>
    private static int[] FamiliesOf(GameTables tables, int number)
    {
        var wild = tables
            .Pets.m_characterList.Where(species =>
                species.m_isInPetindex == 1
                && species.m_legendQuestList == 0
                && tables.Pets.EarlierFormOf(species) == null
                && !BalanceRun.StarterFamilies.Contains(species.m_id)
            )
            .Select(species => species.m_id)
            .ToArray();
        new Random(number).Shuffle(wild);
        return [BalanceRun.StarterFamilies[number % BalanceRun.StarterFamilies.Length], .. wild];
    }

    private sealed record Trial(int Boss, int Ward, int Difficulty)
    {
        /// <summary>The power needed, as a share of the pack's own.</summary>
        public float Share { get; set; }
    }
}
