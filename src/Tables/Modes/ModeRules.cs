namespace Fernreach.Tables.Modes;

public partial class JxLocalRewardInstanceInfo
{
    public const int GoldZone = 1;
    public const int ExperienceZone = 2;

    /// <summary>Gold shrinks with every round that the battle takes; experience grows with every round held out.</summary>
    public int RewardAfter(int rounds) => sysType == GoldZone ? rewardSum - rewardFixed * rounds : rewardFixed * rounds;
}

public partial class JxLocalDailyBossAllInfo
{
    /// <summary>The team of a boss at difficulty 1 to 4; -1 for none.</summary>
    public int TeamId(int bossId, int difficulty) =>
        m_LocalBossLevel.Find(row => row.m_bossId == bossId) is { } teams
            ? Pick(difficulty, teams.m_level_1, teams.m_level_2, teams.m_level_3, teams.m_level_4)
            : -1;

    /// <summary>The drop of a boss at difficulty 1 to 4; -1 for none.</summary>
    public int DropId(int bossId, int quality, int difficulty) =>
        m_LocalDailyBossReward.Find(row => row.m_bossId == bossId && row.m_bossQuality == quality) is { } drops
            ? Pick(difficulty, drops.m_level_1, drops.m_level_2, drops.m_level_3, drops.m_level_4)
            : -1;

    /// <summary>A count without a row of its own costs what the last row does.</summary>
    public int RefreshPrice(int times) =>
        (m_LocalRefreshCost.Find(row => row.m_refreshTimes == times) ?? m_LocalRefreshCost.LastOrDefault())?.m_costGem
        ?? 0;

    private static int Pick(int difficulty, params int[] values) =>
        difficulty >= 1 && difficulty <= values.Length ? values[difficulty - 1] : -1;
}

public partial class JxLocalDailyBuff
{
    /// <summary>Whether a move aimed at the boss's side has no effect today.</summary>
    public bool Blocks(JxLocalActiveSkillInfo move) =>
        (MoveReach)move.m_skillTargetType is not (MoveReach.User or MoveReach.OwnSide)
        && !m_validAttributeList.Contains(move.m_elementType);
}

public partial class JxLocalRoadMuseum
{
    public bool Admits(JxLocalCharacterInfo species) => m_Element.Count == 0 || m_Element.Exists(species.HasElement);
}

public partial class JxJdlsData
{
    public const int OffersPerPick = 3;

    private const int RewardWithoutWins = 300119480;

    /// <summary>The drop that a run pays.</summary>
    public static int RewardFor(int wins) => RewardWithoutWins + wins;

    /// <summary>The price of the day's next entry; 0 when none is on offer.</summary>
    public int EntryPrice(int bought) => TableText.Numbers(m_commodityCount).ElementAtOrDefault(bought);

    /// <summary>The last price holds for every later refresh.</summary>
    public int RefreshPrice(int refreshes) => TableText.Numbers(m_changeCost).Take(refreshes + 1).LastOrDefault();
}
