namespace Fernreach.Protocol.Economy;

/// <summary>One prize of a summon: a creature or an item.</summary>
[ProtoContract]
public sealed class LotteryMsg : Extensible
{
    /// <summary>Species id; 0 for an item.</summary>
    [ProtoMember(1)]
    public int cardId { get; set; }

    [ProtoMember(2)]
    public int itemId { get; set; }

    [ProtoMember(3)]
    public int count { get; set; }

    /// <summary>Instance id of the new creature, which arrives in a <c>GetCardsSC</c>.</summary>
    [ProtoMember(4)]
    public long petId { get; set; }
}

/// <summary>Summons once (7201).</summary>
[ProtoContract]
public sealed class SummonHeroCS : Extensible
{
    /// <summary>1 crystal, 2 gold, 3 VIP.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int mode { get; set; }
}

/// <summary>The prize, and the new state of the <c>MallExpendModel</c> used (7201).</summary>
[ProtoContract]
public sealed class SummonHeroSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public LotteryMsg? lottery { get; set; }

    [ProtoMember(2)]
    public int operationId { get; set; }

    [ProtoMember(3)]
    public int freeCount { get; set; }

    [ProtoMember(4)]
    public long prevTime { get; set; }

    [ProtoMember(5)]
    public int lastCount { get; set; }

    [ProtoMember(6)]
    public int petId { get; set; }
}

/// <summary>Summons ten times; modes as in <c>SummonHeroCS</c> (7202).</summary>
[ProtoContract]
public sealed class SummonHeroTenCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int mode { get; set; }
}

/// <summary>Ten prizes, and perhaps an eleventh as a bonus (7202).</summary>
[ProtoContract]
public sealed class SummonHeroTenSC : Extensible
{
    [ProtoMember(1)]
    public List<LotteryMsg> lotterys { get; } = [];
}

/// <summary>
/// The offers of the summon temple (251010). Here "money" is the gold summon and "gold" the crystal summon; a discount
/// is the percentage to pay.
/// </summary>
[ProtoContract]
public sealed class SummonActivityInfoSC : Extensible
{
    [ProtoMember(1)]
    public int moneyOnceDiscount { get; set; }

    [ProtoMember(2)]
    public int moneyTenTimesDiscount { get; set; }

    [ProtoMember(3)]
    public int goldOnceDiscount { get; set; }

    [ProtoMember(4)]
    public int goldTenTimesDiscount { get; set; }

    [ProtoMember(5)]
    public int moneyOnceScore { get; set; }

    [ProtoMember(6)]
    public int moneyTenScore { get; set; }

    [ProtoMember(7)]
    public int goldOnceScore { get; set; }

    [ProtoMember(8)]
    public int goldTenScore { get; set; }

    [ProtoMember(9), DefaultValue("")]
    public string moneyPicture { get; set; } = "";

    [ProtoMember(10), DefaultValue("")]
    public string goldPicture { get; set; } = "";

    [ProtoMember(11)]
    public List<string> banners { get; } = [];

    [ProtoMember(12), DefaultValue("")]
    public string notice { get; set; } = "";
}

/// <summary>The next login reward (6508).</summary>
[ProtoContract]
public sealed class HeroGetStateSC : Extensible
{
    /// <summary>Seconds until it can be claimed; -1 when there is none.</summary>
    [ProtoMember(1)]
    public int playerGetTime { get; set; }

    /// <summary>Its login day.</summary>
    [ProtoMember(2)]
    public int id { get; set; }
}

/// <summary>Draws once in the item lottery, which the client does not use.</summary>
[ProtoContract]
public sealed class ItemLotteryCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int mode { get; set; }
}

/// <summary>The prize of one draw.</summary>
[ProtoContract]
public sealed class ItemLotterySC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }

    [ProtoMember(2)]
    public int operationId { get; set; }

    [ProtoMember(3)]
    public int freeCount { get; set; }

    [ProtoMember(4)]
    public long prevTime { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int itemCount { get; set; }

    [ProtoMember(6)]
    public int lastCount { get; set; }
}

/// <summary>Draws ten times in the item lottery.</summary>
[ProtoContract]
public sealed class ItemLotteryTenCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int mode { get; set; }
}

/// <summary>The prizes of ten draws.</summary>
[ProtoContract]
public sealed class ItemLotteryTenSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> itemList { get; } = [];
}
