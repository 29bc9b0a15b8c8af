namespace Fernreach.Protocol.Economy;

/// <summary>One entry of a shop.</summary>
[ProtoContract]
public sealed class ShopItem : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int itemId { get; set; }

    /// <summary>0 is sold out.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int num { get; set; }

    /// <summary>Before any discount.</summary>
    [ProtoMember(4, IsRequired = true)]
    public int price { get; set; }

    /// <summary>The price that most shops show.</summary>
    [ProtoMember(5, IsRequired = true)]
    public int discountPrice { get; set; }

    [ProtoMember(6)]
    public int needArenaLevel { get; set; }

    /// <summary>Currency: 1 gold, 5 crystal.</summary>
    [ProtoMember(7)]
    public int pType { get; set; }

    [ProtoMember(8)]
    public int vipLevelRequire { get; set; }

    [ProtoMember(9)]
    public int needPvpLevel { get; set; }

    /// <summary>Purchases left, in the limited score shop.</summary>
    [ProtoMember(10)]
    public int gashaponScoreLimit { get; set; }

    [ProtoMember(11)]
    public int orderId { get; set; }

    [ProtoMember(12)]
    public int itemRmb { get; set; }
}

/// <summary>The adventurer shop (1121).</summary>
[ProtoContract]
public sealed class AdventurerShopSC : Extensible
{
    [ProtoMember(2)]
    public List<ShopItem> itmes { get; } = [];
}

/// <summary>Buys an entry of the adventurer shop (1122).</summary>
[ProtoContract]
public sealed class BuyItemCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2)]
    public int num { get; set; }
}

/// <summary>The black market.</summary>
[ProtoContract]
public sealed class BlackShopSC : Extensible
{
    [ProtoMember(1)]
    public List<ShopItem> itmes { get; } = [];
}

/// <summary>Buys an entry of the black market (1223).</summary>
[ProtoContract]
public sealed class BlackShopBuyItemCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>The black market is open (1221).</summary>
[ProtoContract]
public sealed class GetBlackMarketStateSC : Extensible
{
    /// <summary>Seconds until it closes.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int remaining { get; set; }
}

/// <summary>The VIP shop (1231).</summary>
[ProtoContract]
public sealed class VipShopSC : Extensible
{
    [ProtoMember(1)]
    public List<ShopItem> itmes { get; } = [];

    /// <summary>Paid refreshes used, as in the other shops.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int refreshTimes { get; set; }

    /// <summary>Seconds until it refreshes by itself.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int remainingTime { get; set; }
}

/// <summary>Buys an entry of the VIP shop (1232).</summary>
[ProtoContract]
public sealed class VipShopBuyCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>The material shop (1234).</summary>
[ProtoContract]
public sealed class GetMaterialShopSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int refreshTimes { get; set; }

    /// <summary>Seconds until it refreshes by itself, as in the other shops.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int remainingRefreshTime { get; set; }

    [ProtoMember(3)]
    public List<ShopItem> itmes { get; } = [];
}

/// <summary>Buys an entry of the material shop (1236).</summary>
[ProtoContract]
public sealed class MaterialShopBuyItemCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>The honour shop (1608).</summary>
[ProtoContract]
public sealed class ArenaShopSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int refreshTimes { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int remainingRefreshTime { get; set; }

    [ProtoMember(3)]
    public List<ShopItem> itmes { get; } = [];
}

/// <summary>Buys an item of the honour shop (1610).</summary>
[ProtoContract]
public sealed class ArenaShopBuyItemCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }
}

/// <summary>The medal shop (1612).</summary>
[ProtoContract]
public sealed class PvpShopSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int refreshTimes { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int remainingRefreshTime { get; set; }

    [ProtoMember(3)]
    public List<ShopItem> itmes { get; } = [];
}

/// <summary>Buys an item of the medal shop (1614).</summary>
[ProtoContract]
public sealed class PvpShopBuyItemCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }
}

/// <summary>The zodiac shop. The client does not read it.</summary>
[ProtoContract]
public sealed class ZodiacShopSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int refreshTimes { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int remainingRefreshTime { get; set; }

    [ProtoMember(3)]
    public List<ShopItem> itmes { get; } = [];
}

/// <summary>The zodiac shop has been refreshed.</summary>
[ProtoContract]
public sealed class RefreshZodiacShopSC : Extensible;

/// <summary>Buys an item of the zodiac shop (1273).</summary>
[ProtoContract]
public sealed class ZodiacShopBuyItemCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }
}

/// <summary>The credit shop. The client does not use it.</summary>
[ProtoContract]
public sealed class CreditShopSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int refreshTimes { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int remainingRefreshTime { get; set; }

    [ProtoMember(3)]
    public List<ShopItem> itmes { get; } = [];
}

/// <summary>Buys an item of the credit shop.</summary>
[ProtoContract]
public sealed class CreditShopBuyItemCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }
}

/// <summary>Asks for the creature shop. The client does not use that shop.</summary>
[ProtoContract]
public sealed class GetPetShopCS : Extensible;

/// <summary>The creature shop.</summary>
[ProtoContract]
public sealed class PetShopSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int refreshTimes { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int remainingRefreshTime { get; set; }

    [ProtoMember(3)]
    public List<ShopItem> itmes { get; } = [];
}

/// <summary>Buys an entry of the creature shop.</summary>
[ProtoContract]
public sealed class PetShopBuyItemCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2)]
    public int goodsId { get; set; }
}

/// <summary>Answers <c>PetShopBuyItemCS</c>.</summary>
[ProtoContract]
public sealed class PetShopBuyItemSC : Extensible;

/// <summary>Refreshes the creature shop.</summary>
[ProtoContract]
public sealed class RefreshPetShopCS : Extensible;

/// <summary>Answers <c>RefreshPetShopCS</c>.</summary>
[ProtoContract]
public sealed class RefreshPetShopSC : Extensible;
