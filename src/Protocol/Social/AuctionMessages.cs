namespace Fernreach.Protocol.Social;

/// <summary>Where the auction server is, and the token that it accepts (5271).</summary>
[ProtoContract]
public sealed class AuctionServerAddressSC : Extensible
{
    /// <summary>Empty when there is no auction house.</summary>
    [ProtoMember(1), DefaultValue("")]
    public string url { get; set; } = "";

    [ProtoMember(2), DefaultValue("")]
    public string token { get; set; } = "";
}

/// <summary>Logs in at the auction server (5000000).</summary>
[ProtoContract]
public sealed class AuctionLoginCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? token { get; set; }
}

/// <summary>The outcome of that login (5000000).</summary>
[ProtoContract]
public sealed class AuctionLoginSC : Extensible
{
    /// <summary>0 is success.</summary>
    [ProtoMember(1)]
    public int code { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string sessionId { get; set; } = "";

    [ProtoMember(3)]
    public int id { get; set; }
}

/// <summary>Asks for a page of the market (5000010).</summary>
[ProtoContract]
public sealed class AuctionInfoCS : Extensible
{
    /// <summary>1 items, 0 creatures.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int itemType { get; set; }

    /// <summary>The classification tab.</summary>
    [ProtoMember(2)]
    public int branch { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string keyword { get; set; } = "";

    [ProtoMember(4)]
    public int sort { get; set; }

    /// <summary>From 1.</summary>
    [ProtoMember(5)]
    public int page { get; set; }

    /// <summary>Only the lots that concern the player.</summary>
    [ProtoMember(6)]
    public bool isMy { get; set; }

    [ProtoMember(7)]
    public List<int> eggGroups { get; } = [];
}

/// <summary>The page asked for (5000010).</summary>
[ProtoContract]
public sealed class AuctionInfoSC : Extensible
{
    [ProtoMember(1)]
    public AuctionPage? pageInfo { get; set; }
}

/// <summary>Asks for the player's own lots (5000011).</summary>
[ProtoContract]
public sealed class AuctionMySellCS : Extensible
{
    /// <summary>1 items, 0 creatures.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }
}

/// <summary>The player's own lots of one kind, and the count of all (5000011).</summary>
[ProtoContract]
public sealed class AuctionMySellSC : Extensible
{
    [ProtoMember(1)]
    public List<AuctionItem> items { get; } = [];

    [ProtoMember(2, IsRequired = true)]
    public int allCount { get; set; }
}

/// <summary>Puts items or a creature up for auction (5000012).</summary>
[ProtoContract]
public sealed class AuctionSellCS : Extensible
{
    /// <summary>1 items, 0 a creature.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }

    /// <summary>The starting price.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int curPrice { get; set; }

    /// <summary>The buy-out price.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int oncePrice { get; set; }

    /// <summary>Hours.</summary>
    [ProtoMember(4, IsRequired = true)]
    public int time { get; set; }

    [ProtoMember(5)]
    public int itemId { get; set; }

    [ProtoMember(6)]
    public int num { get; set; }

    /// <summary>Instance id of the creature.</summary>
    [ProtoMember(7)]
    public long cId { get; set; }
}

/// <summary>Bids on a lot or buys it out (5000013).</summary>
[ProtoContract]
public sealed class AuctionBidCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long id { get; set; }

    /// <summary>Gold.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int pri { get; set; }
}

/// <summary>The lot after a bid (5000013).</summary>
[ProtoContract]
public sealed class AuctionBidSC : Extensible
{
    [ProtoMember(1)]
    public AuctionItem? aitem { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public bool isSuccess { get; set; }
}

/// <summary>Withdraws a lot (5000014).</summary>
[ProtoContract]
public sealed class AuctionCancelCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long id { get; set; }
}

/// <summary>Asks for the creature of a lot (5000015).</summary>
[ProtoContract]
public sealed class AuctionPetInfoCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long id { get; set; }
}

/// <summary>The creature of a lot (5000015).</summary>
[ProtoContract]
public sealed class AuctionPetInfoSC : Extensible
{
    [ProtoMember(1)]
    public AuctionCard? card { get; set; }
}

/// <summary>Whether the auction server is ready. The client does not read it.</summary>
[ProtoContract]
public sealed class AuctionLoadSC : Extensible
{
    [ProtoMember(1)]
    public bool isServerReady { get; set; }
}

/// <summary>The auction server goes offline. The client does not read it.</summary>
[ProtoContract]
public sealed class AuctionDisconnectSC : Extensible;
