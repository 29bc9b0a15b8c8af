namespace Fernreach.Protocol.Economy;

/// <summary>The score shop (251001).</summary>
[ProtoContract]
public sealed class GashaponScoreShopSC : Extensible
{
    [ProtoMember(1)]
    public List<ShopItem> items { get; } = [];
}

/// <summary>Buys an entry of the score shop (251002).</summary>
[ProtoContract]
public sealed class BuyGashaponScoreShopItemCS : Extensible
{
    /// <summary>A <c>ShopItem.id</c>.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int order { get; set; }

    [ProtoMember(2)]
    public int num { get; set; }
}

/// <summary>The limited score shop (251003).</summary>
[ProtoContract]
public sealed class GashaponScoreLimitShopSC : Extensible
{
    [ProtoMember(1)]
    public List<ShopItem> items { get; } = [];

    /// <summary>Milliseconds until it closes.</summary>
    [ProtoMember(2, IsRequired = true)]
    public long residueTime { get; set; }

    [ProtoMember(3)]
    public int shopId { get; set; }
}

/// <summary>Buys an entry of the limited score shop (251004).</summary>
[ProtoContract]
public sealed class BuyGashaponScoreLimitShopItemCS : Extensible
{
    /// <summary>A <c>ShopItem.id</c>.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int order { get; set; }

    [ProtoMember(2)]
    public int num { get; set; }

    [ProtoMember(3)]
    public int shopId { get; set; }
}

/// <summary>The creature score shop (251005).</summary>
[ProtoContract]
public sealed class GashaponScorePetShopSC : Extensible
{
    [ProtoMember(1)]
    public List<GashaponScorePetShopItem> shopItems { get; } = [];
}

/// <summary>A creature offered for points.</summary>
[ProtoContract]
public sealed class GashaponScorePetShopItem : Extensible
{
    /// <summary>Species id.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int petId { get; set; }

    /// <summary>The group under which it is listed, 1 to 10.</summary>
    [ProtoMember(2)]
    public int generation { get; set; }

    /// <summary>The entry's id.</summary>
    [ProtoMember(3)]
    public int order { get; set; }

    [ProtoMember(4)]
    public int scoreCost { get; set; }
}

/// <summary>Buys a creature for points (251006).</summary>
[ProtoContract]
public sealed class BuyGashaponScorePetShopItemCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int order { get; set; }

    [ProtoMember(2)]
    public int num { get; set; }
}

/// <summary>Exchanges activity points for a tier (7160).</summary>
[ProtoContract]
public sealed class IntegrationExchangeCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int activityId { get; set; }

    /// <summary>From 1.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int awardIndex { get; set; }
}

/// <summary>The points left in the activity (7160).</summary>
[ProtoContract]
public sealed class IntegrationExchangeSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int activityId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int integration { get; set; }
}

/// <summary>Exchanges coins. The client does not send it.</summary>
[ProtoContract]
public sealed class CoinExchangeInfoCS : Extensible
{
    [ProtoMember(1)]
    public int exchangeType { get; set; }

    [ProtoMember(2)]
    public int itemId { get; set; }

    [ProtoMember(3)]
    public int targetItemId { get; set; }

    [ProtoMember(4)]
    public int exchangeNum { get; set; }
}

/// <summary>Exchanges one item for another. The client does not send it.</summary>
[ProtoContract]
public sealed class ItemRequestExchangeCS : Extensible
{
    [ProtoMember(1)]
    public int sItemId { get; set; }

    [ProtoMember(2)]
    public int tItemId { get; set; }

    [ProtoMember(3)]
    public bool isAll { get; set; }
}

/// <summary>A recipe that turns two creatures into a shining one; only the back office uses it.</summary>
[ProtoContract]
public sealed class BlinkExchangeItem : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int blinkCardId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int sourceCardId1 { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int sourceCardId2 { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int gradeLimit { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int qualityLimit { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public int starLimit { get; set; }

    [ProtoMember(7, IsRequired = true)]
    public int consumeItemId1 { get; set; }

    [ProtoMember(8, IsRequired = true)]
    public int sonsumeItemNum1 { get; set; }

    [ProtoMember(9, IsRequired = true)]
    public int consumeItemId2 { get; set; }

    [ProtoMember(10, IsRequired = true)]
    public int sonsumeItemNum2 { get; set; }

    [ProtoMember(11)]
    public int weight { get; set; }
}
