/*
 * Defines protobuf-net contracts for three themed events: the point race, the themed creatures
 * that recharging earns, and the cyclic recharge. The classes hold data only, and the member
 * numbers, not the C# names, decide the wire format, so renumbering or reusing one breaks older
 * peers. The info messages nest the rest: CrInfoSC holds the ranking and the reward bands, and
 * ThemespriteInfoSC holds the creatures. A member marked IsRequired is written even when it is
 * zero or false, while the other numbers and flags are left out at those values.
 */
namespace Fernreach.Protocol.Economy;

/// <summary>The point race, none of whose messages the client uses.</summary>
[ProtoContract]
public sealed class CrInfoSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int startTime { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int overTime { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int remainTime { get; set; }

    /// <summary>
    /// Null until something assigns it. IsRequired does not make protobuf-net reject a message that
    /// lacks the field, so a reader still has to check for null.
    /// </summary>
    [ProtoMember(4, IsRequired = true)]
    public CrRankSC? crRankSC { get; set; }

    /// <summary>
    /// An empty text is not written, and the initializer supplies it again on reading, so absent
    /// and empty look the same.
    /// </summary>
    [ProtoMember(5), DefaultValue("")]
    public string actDec { get; set; } = "";

    /// <summary>
    /// There is no setter because the deserializer adds to the existing list. Callers likewise fill
    /// it in place.
    /// </summary>
    [ProtoMember(6)]
    public List<RankReward> rankReward { get; } = [];

    [ProtoMember(7, IsRequired = true)]
    public int petId { get; set; }
}

/// <summary>The ranking of the point race.</summary>
[ProtoContract]
public sealed class CrRankSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int myPoints { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int myRanking { get; set; }

    [ProtoMember(3)]
    public List<RankInfo> rankInfo { get; } = [];
}

/// <summary>One player in that ranking.</summary>
[ProtoContract]
public sealed class RankInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? name { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public string? iconUrl { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int num { get; set; }
}

/// <summary>The reward of a band of places.</summary>
[ProtoContract]
public sealed class RankReward : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int rankStart { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int rankEnd { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public DropItems? dropItems { get; set; }
}

/// <summary>The ways of gaining points.</summary>
[ProtoContract]
public sealed class CrPointsGainSC : Extensible
{
    [ProtoMember(1)]
    public List<CrPointsInfo> crPointsInfo { get; } = [];
}

/// <summary>One way of gaining points.</summary>
[ProtoContract]
public sealed class CrPointsInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int count { get; set; }

    /// <summary>
    /// Not required, unlike type and count: 0 is left off the wire and reads back as 0.
    /// </summary>
    [ProtoMember(3)]
    public int gainPoint { get; set; }

    [ProtoMember(4), DefaultValue("")]
    public string gainDes { get; set; } = "";

    [ProtoMember(5)]
    public int myPoints { get; set; }
}

/// <summary>Asks for the themed creatures. The client does not send it.</summary>
[ProtoContract]
public sealed class ThemespriteInfoCS : Extensible;

/// <summary>The themed creatures that recharging earns (7420).</summary>
[ProtoContract]
public sealed class ThemespriteInfoSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int surplusTime { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int actType { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public string? description { get; set; }

    [ProtoMember(4)]
    public List<Themesprite> themesprites { get; } = [];

    /// <summary>
    /// A float, like needNum and totalNeedNum in Themesprite, so the amounts compare in one type.
    /// Whole numbers are exact only up to 16,777,216.
    /// </summary>
    [ProtoMember(5, IsRequired = true)]
    public float rechargeNum { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public string? actBanner { get; set; }

    [ProtoMember(7)]
    public bool isFinish { get; set; }
}

/// <summary>One themed creature.</summary>
[ProtoContract]
public sealed class Themesprite : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int petId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public DropItems? dropItems { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int status { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public float needNum { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public string? adImage { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public float totalNeedNum { get; set; }
}

/// <summary>Claims a themed creature. The client does not send it.</summary>
[ProtoContract]
public sealed class GetThemespriteCS : Extensible
{
    /// <summary>
    /// Selects by index, whereas Themesprite carries a petId; the two numbers are not
    /// interchangeable.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public int petIndex { get; set; }
}

/// <summary>The themed creatures after a claim.</summary>
[ProtoContract]
public sealed class GetThemespriteSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int result { get; set; }

    /// <summary>
    /// Same element type as ThemespriteInfoSC.themesprites, but numbered 2 there 4, so the bytes of
    /// one message cannot be read as the other.
    /// </summary>
    [ProtoMember(2)]
    public List<Themesprite> themesprites { get; } = [];
}

/// <summary>The cyclic recharge. The client does not read it.</summary>
[ProtoContract]
public sealed class GetCzLoopSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public float rechargeNum { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int round { get; set; }

    [ProtoMember(3)]
    public List<DropItems> dropItems { get; } = [];

    /// <summary>
    /// A repeated field separate from dropItems. Nothing here ties their lengths, so code that
    /// pairs them by position must check both counts.
    /// </summary>
    [ProtoMember(4)]
    public List<int> itemNum { get; } = [];
}
