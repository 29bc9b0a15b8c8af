/*
 * Carries guild search, the paged list of guilds open to applications, the applications themselves
 * and the rankings as protobuf-net contracts that hold data and no logic. AllianceRanking is the
 * shared row: the join list, the answer to an application and the ranking tables embed it, so a
 * change to it alters all three. On the wire a field is known by its ProtoMember number and not by
 * its C# name, so a number must keep its meaning and type. The types derive from Extensible, which
 * keeps fields with unknown numbers and writes them back when the object is serialized again.
 */
namespace Fernreach.Protocol.Social;

/// <summary>Searches for a guild.</summary>
[ProtoContract]
public sealed class AllianceSearchCS : Extensible
{
    /// <summary>
    /// IsRequired does not cover null: protobuf-net leaves a null string out of the message, so set
    /// this before sending.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public string? keyWord { get; set; }
}

/// <summary>Asks for a page of guilds to join.</summary>
[ProtoContract]
public sealed class AllianceJoinListCS : Extensible
{
    /// <summary>
    /// IsRequired switches off the rule that omits an int of 0, so page 0 is sent as the bytes 08
    /// 00 and not as an empty message.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public int reqPage { get; set; }
}

/// <summary>A page of guilds to join.</summary>
[ProtoContract]
public sealed class AllianceJoinListSC : Extensible
{
    /// <summary>
    /// There is no setter: protobuf-net adds the rows to the list that the initializer made. An
    /// empty list writes nothing and reads back as empty.
    /// </summary>
    [ProtoMember(1)]
    public List<AllianceRanking> alliances { get; } = [];

    /// <summary>
    /// Number 2 is not declared, so a value that arrives under it goes to the extension data. A new
    /// member numbered 2 would start to read that value.
    /// </summary>
    [ProtoMember(3, IsRequired = true)]
    public int maxPage { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int curPage { get; set; }

    [ProtoMember(5)]
    public int hasApply { get; set; }
}

/// <summary>One guild in a list.</summary>
[ProtoContract]
public sealed class AllianceRanking : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int sort { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int level { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public string? name { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public string? handName { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public int currnetPop { get; set; }

    [ProtoMember(8)]
    public bool applyed { get; set; }

    [ProtoMember(9)]
    public int iconId { get; set; }

    [ProtoMember(10)]
    public int applyLimit { get; set; }

    /// <summary>
    /// The attribute and the initializer must name the same value: a notice equal to the default is
    /// not written, and the reader then keeps what the initializer set.
    /// </summary>
    [ProtoMember(11), DefaultValue("")]
    public string notice { get; set; } = "";

    [ProtoMember(12)]
    public int rankScore { get; set; }

    [ProtoMember(13)]
    public int areaId { get; set; }

    [ProtoMember(14)]
    public int pvpScore { get; set; }

    [ProtoMember(15)]
    public int arenaScore { get; set; }

    /// <summary>
    /// Numbers from 16 up need a two-byte key (here 80 01), while 1 to 15 need one byte.
    /// </summary>
    [ProtoMember(16)]
    public int fight { get; set; }
}

/// <summary>Applies to a guild.</summary>
[ProtoContract]
public sealed class ApplyForAllianceCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int allianceId { get; set; }
}

/// <summary>The guild applied to.</summary>
[ProtoContract]
public sealed class ApplyForAllianceSC : Extensible
{
    /// <summary>
    /// Stays null when the message carries no row, so check it before use.
    /// </summary>
    [ProtoMember(1)]
    public AllianceRanking? changeItem { get; set; }

    [ProtoMember(2)]
    public int hasApply { get; set; }
}

/// <summary>The applications that wait for an answer (9007).</summary>
[ProtoContract]
public sealed class ApplyForAllianceListSC : Extensible
{
    [ProtoMember(1)]
    public List<ApplyForAllianceItem> items { get; } = [];

    [ProtoMember(2, IsRequired = true)]
    public bool hasData { get; set; }
}

/// <summary>One application.</summary>
[ProtoContract]
public sealed class ApplyForAllianceItem : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public string? playerName { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int level { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int fightingCapacity { get; set; }

    [ProtoMember(6)]
    public int dan { get; set; }

    [ProtoMember(7), DefaultValue("")]
    public string iconUrl { get; set; } = "";

    [ProtoMember(8)]
    public int vipLv { get; set; }
}

/// <summary>Accepts or refuses an application.</summary>
[ProtoContract]
public sealed class ApplyForAllianceRetCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int targetId { get; set; }

    /// <summary>
    /// Required, so a refusal is sent explicitly as 10 00 and does not look like a missing answer.
    /// </summary>
    [ProtoMember(2, IsRequired = true)]
    public bool accept { get; set; }
}

/// <summary>The guild rankings.</summary>
[ProtoContract]
public sealed class AllianceRankingSC : Extensible
{
    [ProtoMember(1)]
    public List<AllianceRankingInfo> items { get; } = [];
}

/// <summary>One guild ranking.</summary>
[ProtoContract]
public sealed class AllianceRankingInfo : Extensible
{
    /// <summary>
    /// One table's rows; getType and scope beside it tell this table from the others in
    /// AllianceRankingSC.
    /// </summary>
    [ProtoMember(1)]
    public List<AllianceRanking> rankings { get; } = [];

    [ProtoMember(2, IsRequired = true)]
    public int getType { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int scope { get; set; }
}

/// <summary>The members ranked by contribution.</summary>
[ProtoContract]
public sealed class GetAllianceContributionRankSC : Extensible
{
    /// <summary>
    /// Both lists hold the same row type, so only the numbers 1 and 2 keep them apart; swapping the
    /// numbers would swap the rankings without an error.
    /// </summary>
    [ProtoMember(1)]
    public List<PlayerAllianceRankInfo> rankInfo1 { get; } = [];

    [ProtoMember(2)]
    public List<PlayerAllianceRankInfo> rankInfo2 { get; } = [];
}

/// <summary>One member in that ranking.</summary>
[ProtoContract]
public sealed class PlayerAllianceRankInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int sort { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int contribution { get; set; }

    [ProtoMember(4)]
    public PlayerInfo? player { get; set; }
}
