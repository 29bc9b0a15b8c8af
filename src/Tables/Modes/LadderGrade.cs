namespace Fernreach.Tables.Modes;

/// <summary>A grade of any ladder, whichever kind of row its table has.</summary>
/// <param name="RankNeeded">The worst place in the ranking that may hold it; 0 for any.</param>
public sealed record LadderGrade(int Level, string Name, int MinScore, int RankNeeded, int DailyDrop, int MonthlyDrop)
{
    public static LadderGrade Of(JxLocalRealPvpDataInfo row) =>
        new(row.m_lv, row.m_name, row.m_minScore, row.m_rankNeedLv, row.m_dailyDropId, row.m_monthDropId);

    public static LadderGrade Of(JxLocalRoyalDataInfo row) =>
        new(row.m_lv, row.m_name, row.m_minScore, row.m_rankNeedLv, row.m_dailyDropId, row.m_monthDropId);

    public static LadderGrade Of(JxLocalTeamPvpDataInfo row) =>
        new(row.m_lv, row.m_name, row.m_minScore, row.m_rankNeedLv, row.m_dailyDropId, row.m_monthDropId);

    public static LadderGrade Of(JxLocalArenaLevelInfo row) =>
        new(
            row.m_arenaLevel,
            row.m_arenaLevelName,
            row.m_arenaMinScore,
            row.m_arenaRankNeed,
            row.m_dailyReward,
            row.m_monthyReward
        );
}
