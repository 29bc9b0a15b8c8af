/*
 * Holds two protobuf tables: the league, with its opening times and grades, and the museums, with
 * their reward tiers and podium NPCs. Each root keeps its rows in flat sibling lists. Tiers and
 * NPCs therefore carry a museum id of their own instead of sitting inside a museum. The one rule
 * on these rows is in the other half of JxLocalRoadMuseum, where Admits tests a species against
 * the element list.
 */
namespace Fernreach.Tables.Modes;

/// <summary>Root of the fair battle table.</summary>
[ProtoContract]
public sealed partial class JxLocalFairBattleAllInfo : Extensible
{
    [ProtoMember(1)]
    public List<JxLocalFairBattleOpenInfo> m_baseInfo { get; } = [];

    /// <summary>
    /// A list of whole grade rows; the field of the same name inside a row is a single number.
    /// </summary>
    [ProtoMember(2)]
    public List<JxLocalFairBattleRankRewards> m_rankRewards { get; } = [];
}

/// <summary>When the league is open.</summary>
[ProtoContract]
public sealed partial class JxLocalFairBattleOpenInfo : Extensible
{
    [ProtoMember(1)]
    public int m_battleTimes { get; set; }

    /// <summary>
    /// Kept as raw text; nothing in this class parses or checks it, so a malformed time is not
    /// caught on loading.
    /// </summary>
    [ProtoMember(2), DefaultValue("")]
    public string m_timeInDay { get; set; } = "";
}

/// <summary>A grade of the league.</summary>
[ProtoContract]
public sealed partial class JxLocalFairBattleRankRewards : Extensible
{
    /// <summary>The grade, from 1.</summary>
    [ProtoMember(1)]
    public int m_rankSort { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_rankName { get; set; } = "";

    /// <summary>Stars needed to leave it.</summary>
    [ProtoMember(3)]
    public int m_needStar { get; set; }

    /// <summary>Badge background.</summary>
    [ProtoMember(4)]
    public int m_rankId { get; set; }

    /// <summary>Badge icon.</summary>
    [ProtoMember(5)]
    public int m_petId { get; set; }

    [ProtoMember(6)]
    public int m_rankRewards { get; set; }
}

/// <summary>Root of the museum table.</summary>
[ProtoContract]
public sealed partial class JxLocalRoadMuseumInfo : Extensible
{
    /// <summary>
    /// The three lists load independently, and nothing checks that a tier or an NPC names a museum
    /// in this one.
    /// </summary>
    [ProtoMember(1)]
    public List<JxLocalRoadMuseum> m_RoadMuseum { get; } = [];

    [ProtoMember(2)]
    public List<JxLocalRoadMuseumReward> m_RoadMuseumReward { get; } = [];

    [ProtoMember(3)]
    public List<JxLocalRoadMuseumSpecial> m_RoadMuseumSpecial { get; } = [];
}

/// <summary>A museum: an arena for some elements.</summary>
[ProtoContract]
public sealed partial class JxLocalRoadMuseum : Extensible
{
    [ProtoMember(1)]
    public int m_RoadMuseumId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_RoadMuseumName { get; set; } = "";

    [ProtoMember(3)]
    public int m_Order { get; set; }

    [ProtoMember(4), DefaultValue("")]
    public string m_TimeInDay { get; set; } = "";

    /// <summary>Empty admits every creature.</summary>
    [ProtoMember(5)]
    public List<int> m_Element { get; } = [];
}

/// <summary>A reward tier of a museum.</summary>
[ProtoContract]
public sealed partial class JxLocalRoadMuseumReward : Extensible
{
    /// <summary>
    /// Separate from m_RoadMuseumId below, which says whose tier this is; select a museum's tiers
    /// by that field, not by this one.
    /// </summary>
    [ProtoMember(1)]
    public int m_Id { get; set; }

    [ProtoMember(2)]
    public int m_Level { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_LvName { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string m_Name { get; set; } = "";

    /// <summary>
    /// Reads 0 when the data leaves it out, so a missing value can't be told from a stored 0.
    /// </summary>
    [ProtoMember(5)]
    public int m_RankNeed { get; set; }

    [ProtoMember(6)]
    public int m_WeekReward { get; set; }

    [ProtoMember(7)]
    public int m_TitleReward { get; set; }

    [ProtoMember(8)]
    public int m_NextArenaLv { get; set; }

    [ProtoMember(9)]
    public int m_RoadMuseumId { get; set; }
}

/// <summary>An NPC that fills an empty podium place.</summary>
[ProtoContract]
public sealed partial class JxLocalRoadMuseumSpecial : Extensible
{
    /// <summary>
    /// Repeats from row to row when a museum has several NPCs, so it is no unique key by itself;
    /// m_NpcRank tells them apart.
    /// </summary>
    [ProtoMember(1)]
    public int m_RoadMuseumId { get; set; }

    [ProtoMember(2)]
    public int m_NpcRank { get; set; }

    [ProtoMember(3)]
    public int m_NpcId { get; set; }

    [ProtoMember(4)]
    public int m_TitleName { get; set; }
}
