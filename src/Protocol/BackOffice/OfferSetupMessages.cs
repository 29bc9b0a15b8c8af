/*
 * Sets up limited shops, extra drops, creature pack periods and the recipes on offer. The first
 * three send a list of entries with their time windows and get back a status and a text. Recipes
 * work in two steps: BlinkExchangeWListCS fetches them, then SetBlinkExchangeCS sends back just
 * the chosen ids. These classes do not check values, so ranges and the order of times are up to
 * the code that fills or reads them.
 */
namespace Fernreach.Protocol.BackOffice;

/// <summary>One line of a limited shop.</summary>
[ProtoContract]
public sealed class LimitShopItem : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    /// <summary>
    /// This, price and limit are required, so a zero is sent as a real value and not dropped.
    /// </summary>
    [ProtoMember(2, IsRequired = true)]
    public int num { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int price { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int limit { get; set; }
}

/// <summary>Sets a limited shop up.</summary>
[ProtoContract]
public sealed class LimitShopWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    /// <summary>
    /// Not compared with endTime here; the sender must keep the pair in order and in the unit the
    /// receiver expects.
    /// </summary>
    [ProtoMember(2, IsRequired = true)]
    public int beginTime { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int endTime { get; set; }

    [ProtoMember(4)]
    public List<LimitShopItem> items { get; } = [];
}

/// <summary>Answers <c>LimitShopWCS</c>.</summary>
[ProtoContract]
public sealed class LimitShopWSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int status { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? msg { get; set; }
}

/// <summary>An extra drop of up to five items.</summary>
[ProtoContract]
public sealed class DropExtraItem : Extensible
{
    [ProtoMember(1)]
    public int dropId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string dropDescription { get; set; } = "";

    /// <summary>
    /// The five slots are flat members, not a list. Slot k uses tags 3k, 3k+1 and 3k+2 for item,
    /// number and probability, so slot 2 has 6, 7 and 8. Zeros are omitted, so an unused slot costs
    /// no bytes and reads back as item 0.
    /// </summary>
    [ProtoMember(3)]
    public int item1 { get; set; }

    [ProtoMember(4)]
    public int num1 { get; set; }

    /// <summary>
    /// A float in four fixed bytes. No scale is set here, so both ends must agree on what counts as
    /// certain.
    /// </summary>
    [ProtoMember(5)]
    public float probability1 { get; set; }

    [ProtoMember(6)]
    public int item2 { get; set; }

    [ProtoMember(7)]
    public int num2 { get; set; }

    [ProtoMember(8)]
    public float probability2 { get; set; }

    [ProtoMember(9)]
    public int item3 { get; set; }

    [ProtoMember(10)]
    public int num3 { get; set; }

    [ProtoMember(11)]
    public float probability3 { get; set; }

    [ProtoMember(12)]
    public int item4 { get; set; }

    [ProtoMember(13)]
    public int num4 { get; set; }

    [ProtoMember(14)]
    public float probability4 { get; set; }

    [ProtoMember(15)]
    public int item5 { get; set; }

    /// <summary>
    /// Tag 15 is the last that fits a one-byte field header (15 × 8 = 120); from 16 on (16 × 8 =
    /// 128) the header takes two bytes.
    /// </summary>
    [ProtoMember(16)]
    public int num5 { get; set; }

    [ProtoMember(17)]
    public float probability5 { get; set; }
}

/// <summary>Sets the extra drops of a period.</summary>
[ProtoContract]
public sealed class DropExtraWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int beginTime { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int endTime { get; set; }

    /// <summary>
    /// Each entry holds up to five items, so a longer drop has to be split over several entries.
    /// </summary>
    [ProtoMember(4)]
    public List<DropExtraItem> items { get; } = [];

    [ProtoMember(5), DefaultValue("")]
    public string ext { get; set; } = "";
}

/// <summary>Answers <c>DropExtraWCS</c>.</summary>
[ProtoContract]
public sealed class DropExtraWSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int status { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? msg { get; set; }
}

/// <summary>One period in which a creature pack is sold and shown.</summary>
[ProtoContract]
public sealed class CGCardPackageTime : Extensible
{
    /// <summary>
    /// Numbering starts at 2. A field 1 from a peer maps to no member and is kept as extension data
    /// by the base class, so do not shift these numbers down.
    /// </summary>
    [ProtoMember(2, IsRequired = true)]
    public int begin { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int end { get; set; }

    /// <summary>
    /// The showing window is separate from begin and end, and nothing here requires one to contain
    /// the other.
    /// </summary>
    [ProtoMember(4, IsRequired = true)]
    public int beginShow { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int endShow { get; set; }
}

/// <summary>The periods of one pack.</summary>
[ProtoContract]
public sealed class CGCardPackageTimeLimit : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    /// <summary>
    /// One id can have several periods. They are neither sorted nor checked for overlap.
    /// </summary>
    [ProtoMember(2)]
    public List<CGCardPackageTime> times { get; } = [];
}

/// <summary>Sets the periods of creature packs.</summary>
[ProtoContract]
public sealed class CGCardPackageTimeLImitWCS : Extensible
{
    [ProtoMember(1)]
    public List<CGCardPackageTimeLimit> infos { get; } = [];
}

/// <summary>Answers <c>CGCardPackageTimeLImitWCS</c>.</summary>
[ProtoContract]
public sealed class CGCardPackageTimeLImitWSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int status { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string msg { get; set; } = "";
}

/// <summary>Asks for the recipes of shining creatures.</summary>
[ProtoContract]
public sealed class BlinkExchangeWListCS : Extensible
{
    /// <summary>
    /// Zero is not sent, so asking with 0 and asking without an id are the same empty message.
    /// </summary>
    [ProtoMember(1)]
    public int blinkId { get; set; }
}

/// <summary>The recipes of shining creatures.</summary>
[ProtoContract]
public sealed class BlinkExchangeWListSC : Extensible
{
    [ProtoMember(1)]
    public List<BlinkExchangeItem> blinks { get; } = [];
}

/// <summary>Chooses the recipes on offer.</summary>
[ProtoContract]
public sealed class SetBlinkExchangeCS : Extensible
{
    /// <summary>
    /// An empty list writes nothing, so choosing no recipes looks the same as leaving the list out.
    /// </summary>
    [ProtoMember(1)]
    public List<int> blinkIds { get; } = [];
}

/// <summary>Answers <c>SetBlinkExchangeCS</c>.</summary>
[ProtoContract]
public sealed class SetBlinkExchangeSC : Extensible
{
    /// <summary>
    /// Optional, unlike status in the other replies here: 0 is omitted, and an empty reply reads as
    /// code 0.
    /// </summary>
    [ProtoMember(1)]
    public int code { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string msg { get; set; } = "";
}
