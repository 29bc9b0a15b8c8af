namespace Fernreach.Protocol.Social;

/// <summary>One lot: a stack of items or a creature.</summary>
[ProtoContract]
public sealed class AuctionItem : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long id { get; set; }

    /// <summary>1 items, otherwise a creature.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int type { get; set; }

    /// <summary>Seconds left.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int time { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int startingPrice { get; set; }

    /// <summary>The highest bid, or the starting price while there is none.</summary>
    [ProtoMember(5, IsRequired = true)]
    public int curPrice { get; set; }

    /// <summary>The buy-out price.</summary>
    [ProtoMember(6, IsRequired = true)]
    public int oncePrice { get; set; }

    /// <summary>The local player holds the highest bid.</summary>
    [ProtoMember(7)]
    public bool isMaxPrice { get; set; }

    /// <summary>The duration that the seller chose.</summary>
    [ProtoMember(8)]
    public int sellHour { get; set; }

    [ProtoMember(9)]
    public int itemId { get; set; }

    [ProtoMember(10)]
    public int num { get; set; }

    /// <summary>Species id.</summary>
    [ProtoMember(11)]
    public int cardId { get; set; }

    [ProtoMember(12)]
    public int lv { get; set; }

    [ProtoMember(13)]
    public int gender { get; set; }

    [ProtoMember(14)]
    public List<Attribute> attr { get; } = [];

    /// <summary>Characteristic id.</summary>
    [ProtoMember(15)]
    public int featureId { get; set; }

    [ProtoMember(16)]
    public int personalityId { get; set; }

    [ProtoMember(17)]
    public int maxAttrNum { get; set; }

    /// <summary>One individual value, typed like <c>Ability</c>. Nested, or it would clash with System.Attribute.</summary>
    [ProtoContract]
    public sealed class Attribute : Extensible
    {
        [ProtoMember(1, IsRequired = true)]
        public int type { get; set; }

        [ProtoMember(2, IsRequired = true)]
        public int value { get; set; }
    }
}

/// <summary>The details of a creature on sale.</summary>
[ProtoContract]
public sealed class AuctionCard : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int cardId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? name { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int lv { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int exp { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int gender { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public int personalityId { get; set; }

    [ProtoMember(7, IsRequired = true)]
    public int featureId { get; set; }

    [ProtoMember(8)]
    public List<AuctionItem.Attribute> attr { get; } = [];

    [ProtoMember(9)]
    public List<int> skills { get; } = [];
}

/// <summary>One page of lots.</summary>
[ProtoContract]
public sealed class AuctionPage : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int curpage { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int allpage { get; set; }

    [ProtoMember(3)]
    public List<AuctionItem> aitem { get; } = [];
}
