namespace Fernreach.Client.Modes.Arena;

/// <summary>The player's standing in the arena.</summary>
public sealed class MyPvpData(ArenaInfoSC info)
{
    public MyPvpData()
        : this(new()) { }

    public int MMyRank { get; set; } = info.ranking;

    /// <summary>The grade, from 1.</summary>
    public int MMyPvpLevel { get; set; } = info.arenaLevel;
    public int MPvpScore { get; set; } = info.arenaScore;

    [Unused]
    public int MMyWinRate { get; set; } = info.winRate;
    public int MRemainChallengeCount { get; set; } = info.remainingChallengeTimes;
    public int MTotalChallengeCount { get; set; } = info.totalChallengeTimes;

    /// <summary>Seconds until the team has rested.</summary>
    public int MRemainChallengeTime { get; set; } = info.remainingChallengeTime;

    /// <summary>Seconds until the day's ranking closes.</summary>
    public int MRankRemainRefreshTime { get; set; } = info.remainingRefreshRankingsTime;

    /// <summary>How many rests have been bought off today.</summary>
    public int MRestartTime { get; set; } = info.resetTimes;
}
