namespace Fernreach.Protocol.Economy;

/// <summary>The gift-bag mall (7167).</summary>
[ProtoContract]
public sealed class GiftMallSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public GiftMallInfo? giftMallInfo { get; set; }

    /// <summary>Milliseconds left.</summary>
    [ProtoMember(2)]
    public long surplusTime { get; set; }
}

/// <summary>The offer of the gift-bag mall.</summary>
[ProtoContract]
public sealed class GiftMallInfo : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string activityDesc { get; set; } = "";

    [ProtoMember(2)]
    public List<GiftMallAwardItem> awards { get; } = [];
}

/// <summary>One pack of the gift-bag mall.</summary>
[ProtoContract]
public sealed class GiftMallAwardItem : Extensible
{
    [ProtoMember(1)]
    public int index { get; set; }

    [ProtoMember(2)]
    public List<ItemMsg> dropItem { get; } = [];

    /// <summary>1 once bought.</summary>
    [ProtoMember(3)]
    public int isHave { get; set; }

    [ProtoMember(4)]
    public int goodsId { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string goodsName { get; set; } = "";

    [ProtoMember(6)]
    public int goodsPrice { get; set; }

    [ProtoMember(7), DefaultValue("")]
    public string bgPic { get; set; } = "";
}

/// <summary>The mystery gifts (7161).</summary>
[ProtoContract]
public sealed class SecretGiftSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public SecretGiftInfo? secretGiftInfo { get; set; }

    /// <summary>Milliseconds left.</summary>
    [ProtoMember(2)]
    public long surplusTime { get; set; }
}

/// <summary>The mystery gifts, in the order in which they must be bought.</summary>
[ProtoContract]
public sealed class SecretGiftInfo : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string activityDesc { get; set; } = "";

    [ProtoMember(2)]
    public List<SecretGiftAwardItem> awards { get; } = [];
}

/// <summary>One mystery gift.</summary>
[ProtoContract]
public sealed class SecretGiftAwardItem : Extensible
{
    [ProtoMember(1)]
    public int index { get; set; }

    [ProtoMember(2)]
    public List<ItemMsg> dropItem { get; } = [];

    /// <summary>1 once bought.</summary>
    [ProtoMember(3)]
    public int isHave { get; set; }

    [ProtoMember(4)]
    public int goodsId { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string goodsName { get; set; } = "";

    [ProtoMember(6)]
    public int goodsPrice { get; set; }
}
