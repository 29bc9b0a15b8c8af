/*
 * Carries the state of the deposit-treasure event and the requests that change it. DepTreasureSC
 * is the full picture: slots, log of wins, counters and rules. The smaller answers repeat only
 * some of its values, such as leftNum after a draw or a recharge, so a receiver has to merge them
 * into the state it already holds.
 */
namespace Fernreach.Protocol.Economy;

/// <summary>The deposit-treasure event, none of whose messages the client uses.</summary>
[ProtoContract]
public sealed class DepTreasureSC : Extensible
{
    [ProtoMember(1)]
    public List<DepTreasureItem> itemList { get; } = [];

    [ProtoMember(2)]
    public List<DepTreasureMsg> msgList { get; } = [];

    /// <summary>
    /// The same counter is member 2 in DepTreasureLotterySC and member 1 in
    /// DepTreasureRechargeUpdateSC; names match across the messages, numbers do not.
    /// </summary>
    [ProtoMember(3, IsRequired = true)]
    public int leftNum { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int useNum { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int totalNum { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public int price { get; set; }

    [ProtoMember(7, IsRequired = true)]
    public int curRecharge { get; set; }

    [ProtoMember(8, IsRequired = true)]
    public int leftTime { get; set; }

    [ProtoMember(9, IsRequired = true)]
    public int consume { get; set; }

    /// <summary>
    /// Null until assigned, unlike the optional texts elsewhere that start as an empty string.
    /// </summary>
    [ProtoMember(10, IsRequired = true)]
    public string? ruleTxt { get; set; }

    [ProtoMember(11, IsRequired = true)]
    public int type { get; set; }
}

/// <summary>One prize slot.</summary>
[ProtoContract]
public sealed class DepTreasureItem : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int itemNum { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int type { get; set; }

    /// <summary>
    /// The close-or-open messages carry an index as well, and no item id, so this number is what
    /// links them to a slot.
    /// </summary>
    [ProtoMember(4, IsRequired = true)]
    public int index { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public bool close { get; set; }
}

/// <summary>One entry of the log of wins.</summary>
[ProtoContract]
public sealed class DepTreasureMsg : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? name { get; set; }

    /// <summary>
    /// Plain text, not an item id and count, so an entry cannot be matched to a DepTreasureItem by
    /// number.
    /// </summary>
    [ProtoMember(2, IsRequired = true)]
    public string? reward { get; set; }
}

/// <summary>Draws once.</summary>
[ProtoContract]
public sealed class DepTreasureLotteryCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int consumeCrystal { get; set; }
}

/// <summary>The prizes of a draw.</summary>
[ProtoContract]
public sealed class DepTreasureLotterySC : Extensible
{
    /// <summary>
    /// The capital letter does not affect the wire, which knows only the number 1, but it matters
    /// to code that looks members up by name.
    /// </summary>
    [ProtoMember(1)]
    public List<DepTreasureItem> RewardList { get; } = [];

    [ProtoMember(2, IsRequired = true)]
    public int leftNum { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int useNum { get; set; }
}

/// <summary>The log of wins.</summary>
[ProtoContract]
public sealed class DepTreasureLotteryLogSC : Extensible
{
    [ProtoMember(1)]
    public List<DepTreasureMsg> msgList { get; } = [];
}

/// <summary>Closes or opens a prize slot.</summary>
[ProtoContract]
public sealed class DepTreasureCloseOrOpenCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int index { get; set; }

    /// <summary>
    /// True closes the slot and false opens it. Being required, false is sent explicitly: index 3
    /// with false encodes as the bytes 08 03 10 00.
    /// </summary>
    [ProtoMember(2, IsRequired = true)]
    public bool isClose { get; set; }
}

/// <summary>The slot's new state.</summary>
[ProtoContract]
public sealed class DepTreasureCloseOrOpenSC : Extensible
{
    /// <summary>
    /// Index and state come back together, so the receiver can update the slot without remembering
    /// its request.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public int index { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public bool isClose { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int consumeCrystal { get; set; }
}

/// <summary>The draws left after a recharge.</summary>
[ProtoContract]
public sealed class DepTreasureRechargeUpdateSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int leftNum { get; set; }

    /// <summary>
    /// An int, as in DepTreasureSC, where it is member 7.
    /// </summary>
    [ProtoMember(2, IsRequired = true)]
    public int curRecharge { get; set; }
}

/// <summary>Buys draws.</summary>
[ProtoContract]
public sealed class DepTreasureBuyCountCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int buyCount { get; set; }
}
