namespace Fernreach.Server.Modes.Dungeons;

/// <summary>What a cleared run is worth: points for each foe by its danger, and for haste.</summary>
internal static class DungeonScore
{
    private const int ForMonster = 500,
        ForBoss = 1000,
        ForRareBoss = 1500;

    /// <summary>Each second takes a point away.</summary>
    private const int ForHaste = 1800;

    /// <summary>What the result page has digits for.</summary>
    private const int LongestRun = 100 * 3600 - 1;

    /// <summary>The points from which each grade above the first is given. The highest takes all foes in little time.</summary>
    private static readonly int[] Grades = [3000, 4000, 5000];

    public static DoubleZoneFinishRewardSC Of(List<JxLocalNpc> beaten, TimeSpan time, int difficulty)
    {
        // The clock may have been set back during the run.
        int seconds = (int)Math.Clamp(time.TotalSeconds, 0, LongestRun);
        int points = beaten.Sum(PointsFor) + Math.Max(ForHaste - seconds, 0);
        return new()
        {
            score = points * difficulty,
            diff = difficulty,
            kill = beaten.Count(npc => npc.IsBoss()),
            time = seconds,
            grade = 1 + Grades.Count(least => points >= least),
        };
    }

    private static int PointsFor(JxLocalNpc npc) =>
        npc.IsBoss() ? ForBoss
        : npc.LeavesChest() ? ForRareBoss
        : ForMonster;
}
