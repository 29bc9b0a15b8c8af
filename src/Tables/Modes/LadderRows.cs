namespace Fernreach.Tables.Modes;

/// <summary>A rank of a one-against-one ladder. Ranks ascend from 1.</summary>
[ProtoContract]
public sealed partial class JxLocalRealPvpDataInfo : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2)]
    public int m_lv { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_name { get; set; } = "";

    [ProtoMember(4)]
    public int m_minScore { get; set; }

    /// <summary>Where the next rank begins.</summary>
    [ProtoMember(5)]
    public int m_maxScore { get; set; }

    [ProtoMember(6)]
    public int m_upgradeId { get; set; }

    /// <summary>Place in the rankings needed; 0 for none.</summary>
    [ProtoMember(7)]
    public int m_rankNeedLv { get; set; }

    [ProtoMember(8)]
    public int m_dailyDropId { get; set; }

    [ProtoMember(9)]
    public int m_monthDropId { get; set; }
}

/// <summary>A rank of the royal battle.</summary>
[ProtoContract]
public sealed partial class JxLocalRoyalDataInfo : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2)]
    public int m_lv { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_name { get; set; } = "";

    [ProtoMember(4)]
    public int m_minScore { get; set; }

    [ProtoMember(5)]
    public int m_maxScore { get; set; }

    [ProtoMember(6)]
    public int m_upgradeId { get; set; }

    [ProtoMember(7)]
    public int m_rankNeedLv { get; set; }

    [ProtoMember(8)]
    public int m_dailyDropId { get; set; }

    [ProtoMember(9)]
    public int m_monthDropId { get; set; }
}

/// <summary>A rank of the team ladder.</summary>
[ProtoContract]
public sealed partial class JxLocalTeamPvpDataInfo : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2)]
    public int m_lv { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_name { get; set; } = "";

    [ProtoMember(4)]
    public int m_minScore { get; set; }

    [ProtoMember(5)]
    public int m_maxScore { get; set; }

    [ProtoMember(6)]
    public int m_upgradeId { get; set; }

    [ProtoMember(7)]
    public int m_rankNeedLv { get; set; }

    [ProtoMember(8)]
    public int m_dailyDropId { get; set; }

    [ProtoMember(9)]
    public int m_monthDropId { get; set; }
}

/// <summary>An opening time of a one-against-one ladder.</summary>
[ProtoContract]
public sealed partial class JxLocalRealPvpConfigInfo : Extensible
{
    [ProtoMember(1)]
    public int m_sessionOrder { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_timeInDay { get; set; } = "";
}

/// <summary>An opening time of the royal battle.</summary>
[ProtoContract]
public sealed partial class JxLocalRoyalBattleSys : Extensible
{
    [ProtoMember(1)]
    public int m_sessionOrder { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_timeInDay { get; set; } = "";
}

/// <summary>One of the arena's eight tiers. Rows are taken by position.</summary>
[ProtoContract]
public sealed partial class JxLocalArenaLevelInfo : Extensible
{
    /// <summary>Followed by "N", also the icon's name.</summary>
    [ProtoMember(1)]
    public int m_arenaLevelId { get; set; }

    [ProtoMember(2)]
    public int m_arenaLevel { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_arenaLevelName { get; set; } = "";

    [ProtoMember(4)]
    public int m_arenaLevelIcon { get; set; }

    [ProtoMember(5)]
    public int m_arenaMinScore { get; set; }

    [ProtoMember(6)]
    public int m_arenaMaxScore { get; set; }

    [ProtoMember(7)]
    public int m_arenaRankNeed { get; set; }

    [ProtoMember(8)]
    public int m_dailyReward { get; set; }

    [ProtoMember(9)]
    public int m_monthyReward { get; set; }

    [ProtoMember(10)]
    public int m_nextArenaLv { get; set; }
}

/// <summary>A species banned from standard battles.</summary>
[ProtoContract]
public sealed partial class JxLocalStandardArenaInfo : Extensible
{
    [ProtoMember(1)]
    public int m_prohibitPetId { get; set; }
}

/// <summary>Settings of the balance battle. Its lists are texts separated by ";".</summary>
[ProtoContract]
public sealed partial class JxJdlsData : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string m_timeInDay { get; set; } = "";

    [ProtoMember(2), DefaultValue("")]
    public string m_openData { get; set; } = "";

    [ProtoMember(3)]
    public int m_maxVictory { get; set; }

    [ProtoMember(4)]
    public int m_maxDefeat { get; set; }

    [ProtoMember(5)]
    public int m_commodityType { get; set; }

    /// <summary>Prices of the day's entries.</summary>
    [ProtoMember(6), DefaultValue("")]
    public string m_commodityCount { get; set; } = "";

    [ProtoMember(7)]
    public int m_maxBuyInDay { get; set; }

    [ProtoMember(8)]
    public int m_changeButton { get; set; }

    [ProtoMember(9)]
    public int m_changeType { get; set; }

    /// <summary>Prices of successive refreshes.</summary>
    [ProtoMember(10), DefaultValue("")]
    public string m_changeCost { get; set; } = "";

    /// <summary>Pictures by number of wins.</summary>
    [ProtoMember(11), DefaultValue("")]
    public string m_rewardsIcon { get; set; } = "";
}
