namespace Fernreach.Protocol.Economy;

/// <summary>Asks for the mall (7100).</summary>
[ProtoContract]
public sealed class MallInfoCS : Extensible
{
    /// <summary>The platform whose goods ids to list.</summary>
    [ProtoMember(1), DefaultValue("")]
    public string goodIdPlatform { get; set; } = "";
}

/// <summary>The mall: goods, summon prices, month cards and VIP gifts (7100).</summary>
[ProtoContract]
public sealed class MallInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<MallPageModel> pageList { get; } = [];

    [ProtoMember(2)]
    public List<MallExpendModel> expendList { get; } = [];

    [ProtoMember(3, IsRequired = true)]
    public long serverTime { get; set; }

    /// <summary>Days left on the common month card.</summary>
    [ProtoMember(4)]
    public int monthcard { get; set; }

    [ProtoMember(5)]
    public List<LotteryShowModel> lotteryShow { get; } = [];

    [ProtoMember(6)]
    public List<MallVipGiftModel> vipGift { get; } = [];

    /// <summary>Days left on the VIP month card.</summary>
    [ProtoMember(7)]
    public int vipmonthcard { get; set; }

    [ProtoMember(8)]
    public int monthcardnum { get; set; }

    [ProtoMember(9)]
    public int vipmonthcardnum { get; set; }

    [ProtoMember(10)]
    public List<ShowItemListModel> showItemList { get; } = [];

    [ProtoMember(11, IsRequired = true)]
    public int vipOpenLv { get; set; }
}

/// <summary>Goods sold for real money.</summary>
[ProtoContract]
public sealed class MallPageModel : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int mallGoodsId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int orderId { get; set; }

    /// <summary>2 is a crystal pack.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int displayPage { get; set; }

    /// <summary>The name of the goods.</summary>
    [ProtoMember(4, IsRequired = true)]
    public string? titleContent { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public string? bgPic { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public int costType { get; set; }

    /// <summary>Price, in the unit of the platform's payment.</summary>
    [ProtoMember(7, IsRequired = true)]
    public int costCount { get; set; }

    /// <summary>The drop that lists what it gives.</summary>
    [ProtoMember(8, IsRequired = true)]
    public int dropId { get; set; }

    [ProtoMember(9, IsRequired = true)]
    public bool isSecoundPanel { get; set; }

    /// <summary>Its first purchase, still to come, gives double.</summary>
    [ProtoMember(10)]
    public bool isdouble { get; set; }

    /// <summary>4 or 5 for the two month cards, otherwise 0.</summary>
    [ProtoMember(11)]
    public int isMonthCard { get; set; }
}

/// <summary>The price of one kind of summon.</summary>
[ProtoContract]
public sealed class MallExpendModel : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int operationId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? operationDescription { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int expendType { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int expendCount { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int totalFreeTimes { get; set; }

    /// <summary>Seconds between free uses.</summary>
    [ProtoMember(6, IsRequired = true)]
    public int cooldownTime { get; set; }

    /// <summary>Free uses left.</summary>
    [ProtoMember(7)]
    public int freeCount { get; set; }

    /// <summary>The last free use, in Unix milliseconds.</summary>
    [ProtoMember(8)]
    public long prevTime { get; set; }

    [ProtoMember(9)]
    public int lastCount { get; set; }
}

/// <summary>A VIP gift bag.</summary>
[ProtoContract]
public sealed class MallVipGiftModel : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int vipGiftOrder { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int vipLvRequire { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public string? vipGiftName { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int giftBeforePrice { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int giftAfterPrice { get; set; }

    [ProtoMember(6)]
    public int giftBuyTimes { get; set; }

    [ProtoMember(7, IsRequired = true)]
    public int vipGiftDrop { get; set; }

    [ProtoMember(8)]
    public DropItems? dropItems { get; set; }

    /// <summary>Purchases left.</summary>
    [ProtoMember(9)]
    public int lastBuyTimes { get; set; }
}

/// <summary>The picture of one kind of summon.</summary>
[ProtoContract]
public sealed class LotteryShowModel : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int lotteryId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? showPicRes { get; set; }
}

/// <summary>An item in the showcase of one kind of summon.</summary>
[ProtoContract]
public sealed class ShowItemListModel : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int lotteryType { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int order { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int itemId { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int itemCount { get; set; }
}

/// <summary>The red dots of the mall (7107).</summary>
[ProtoContract]
public sealed class MallReadPointSC : Extensible
{
    [ProtoMember(1)]
    public List<int> ids { get; } = [];
}
