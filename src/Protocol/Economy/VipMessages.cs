namespace Fernreach.Protocol.Economy;

/// <summary>The player's VIP standing (7401).</summary>
[ProtoContract]
public sealed class GetVipInfoSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int vipLv { get; set; }

    /// <summary>Progress towards the next level.</summary>
    [ProtoMember(2, IsRequired = true)]
    public float vipRate { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int vipNeedCrystal { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int totalNeedCrystal { get; set; }
}

/// <summary>The rewards of VIP levels, merged by level (6303).</summary>
[ProtoContract]
public sealed class VipAwardSC : Extensible
{
    [ProtoMember(1)]
    public List<VipReward> vipReward { get; } = [];
}

/// <summary>The reward of one VIP level.</summary>
[ProtoContract]
public sealed class VipReward : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int vipId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public DropItems? dropItem { get; set; }

    /// <summary>0 until it is claimed.</summary>
    [ProtoMember(3)]
    public int state { get; set; }
}

/// <summary>Claims the reward of a VIP level. The client does not send it.</summary>
[ProtoContract]
public sealed class VipGetAwardCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int vipId { get; set; }
}

/// <summary>Answers <c>VipGetAwardCS</c>.</summary>
[ProtoContract]
public sealed class VipGetAwardSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> itemList { get; } = [];
}

/// <summary>Claims a bought gift of the VIP gift activity (7166).</summary>
[ProtoContract]
public sealed class ReceiveVipGiftCS : Extensible
{
    /// <summary>From 1.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int index { get; set; }
}

/// <summary>Buys a VIP gift bag. The client does not send it.</summary>
[ProtoContract]
public sealed class BuyVipGiftCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int giftId { get; set; }
}

/// <summary>All VIP gift bags after a purchase (7402).</summary>
[ProtoContract]
public sealed class BuyVipGiftSC : Extensible
{
    [ProtoMember(1)]
    public List<MallVipGiftModel> vipGift { get; } = [];
}

/// <summary>Buys a month card (7105).</summary>
[ProtoContract]
public sealed class BugMonthCardCS : Extensible
{
    /// <summary>0 common card, 1 VIP card.</summary>
    [ProtoMember(1)]
    public int goodsId { get; set; }
}

/// <summary>The bought month card (7105).</summary>
[ProtoContract]
public sealed class BugMonthCardSC : Extensible
{
    /// <summary>0 or 1 in the month panel, 4 or 5 in the month-card window.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int monthCardType { get; set; }

    [ProtoMember(2)]
    public int monthCardTime { get; set; }

    /// <summary>Days left.</summary>
    [ProtoMember(3)]
    public int monthCardDay { get; set; }
}

/// <summary>The days for which month cards have been held, and the gifts that those earn (7135).</summary>
[ProtoContract]
public sealed class GetMonthCardGiftInfoSC : Extensible
{
    [ProtoMember(1)]
    public int primeCardTotalDays { get; set; }

    [ProtoMember(2)]
    public int privilegeCardTotalDays { get; set; }

    [ProtoMember(3)]
    public List<int> receivedGiftIds { get; } = [];

    [ProtoMember(4)]
    public List<int> receivableGiftIds { get; } = [];
}

/// <summary>Claims a month-card gift (7136).</summary>
[ProtoContract]
public sealed class ReceiveMonthCardGiftCS : Extensible
{
    [ProtoMember(1)]
    public int giftId { get; set; }
}

/// <summary>Answers <c>ReceiveMonthCardGiftCS</c>.</summary>
[ProtoContract]
public sealed class ReceiveMonthCardGiftSC : Extensible;

/// <summary>All functions that the player's month cards unlock (7154).</summary>
[ProtoContract]
public sealed class MonthCardFunction : Extensible
{
    [ProtoMember(1)]
    public List<int> functionIds { get; } = [];
}

/// <summary>The goods ids of all maps that the player has bought (7012).</summary>
[ProtoContract]
public sealed class UnLockMapGoodsIds : Extensible
{
    [ProtoMember(1)]
    public List<int> goodsIds { get; } = [];
}
