/*
 * Holds the daily boss tables as protobuf rows: bosses, their teams and drops by difficulty,
 * refresh prices and rules of the day. The root keeps them as separate flat lists joined by boss
 * id, and its other partial half searches them with TeamId, DropId and RefreshPrice. Those
 * searches take the first match, so a later duplicate row has no effect.
 */
namespace Fernreach.Tables.Modes;

/// <summary>Root of the daily boss table.</summary>
[ProtoContract]
public sealed partial class JxLocalDailyBossAllInfo : Extensible
{
    [ProtoMember(1)]
    public List<JxLocalDailyBoss> m_LocalDailyBoss { get; } = [];

    [ProtoMember(2)]
    public List<JxLocalBossLevel> m_LocalBossLevel { get; } = [];

    [ProtoMember(3)]
    public List<JxLocalDailyBossReward> m_LocalDailyBossReward { get; } = [];

    /// <summary>
    /// Order matters here, since the last row prices every count without a row. With rows 1, 2 and
    /// 3 costing 10, 20 and 50, a count of 7 costs 50, and so does 0. An empty list gives 0.
    /// </summary>
    [ProtoMember(4)]
    public List<JxLocalRefreshCost> m_LocalRefreshCost { get; } = [];

    [ProtoMember(5)]
    public List<JxLocalDailyBuff> m_LocalDailyBuff { get; } = [];
}

/// <summary>A daily boss.</summary>
[ProtoContract]
public sealed partial class JxLocalDailyBoss : Extensible
{
    [ProtoMember(1)]
    public int m_bossId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_bossName { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string m_bossModel { get; set; } = "";
}

/// <summary>A boss's team at each difficulty.</summary>
[ProtoContract]
public sealed partial class JxLocalBossLevel : Extensible
{
    [ProtoMember(1)]
    public int m_bossId { get; set; }

    /// <summary>
    /// TeamId reads this column for difficulty 1 and m_level_4 for difficulty 4; 0 or 5 gives -1. A
    /// column missing from the data gives 0 instead, so the two results differ.
    /// </summary>
    [ProtoMember(2)]
    public int m_level_1 { get; set; }

    [ProtoMember(3)]
    public int m_level_2 { get; set; }

    [ProtoMember(4)]
    public int m_level_3 { get; set; }

    [ProtoMember(5)]
    public int m_level_4 { get; set; }
}

/// <summary>A boss's drop at each difficulty, for one boss quality.</summary>
[ProtoContract]
public sealed partial class JxLocalDailyBossReward : Extensible
{
    [ProtoMember(1)]
    public int m_bossId { get; set; }

    /// <summary>
    /// Forms the key together with the boss id: DropId needs both to match and returns -1 if no row
    /// does.
    /// </summary>
    [ProtoMember(2)]
    public int m_bossQuality { get; set; }

    [ProtoMember(3)]
    public int m_level_1 { get; set; }

    [ProtoMember(4)]
    public int m_level_2 { get; set; }

    [ProtoMember(5)]
    public int m_level_3 { get; set; }

    [ProtoMember(6)]
    public int m_level_4 { get; set; }
}

/// <summary>Price of refreshing the boss list.</summary>
[ProtoContract]
public sealed partial class JxLocalRefreshCost : Extensible
{
    [ProtoMember(1)]
    public int m_refreshTimes { get; set; }

    [ProtoMember(2)]
    public int m_costGem { get; set; }
}

/// <summary>A rule of the day.</summary>
[ProtoContract]
public sealed partial class JxLocalDailyBuff : Extensible
{
    [ProtoMember(1)]
    public int m_buffId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_buffIcon { get; set; } = "";

    /// <summary>The only elements that can hurt the boss.</summary>
    [ProtoMember(3)]
    public List<int> m_validAttributeList { get; } = [];

    [ProtoMember(4), DefaultValue("")]
    public string m_buffDesc { get; set; } = "";
}
