namespace Fernreach.Protocol.Economy;

/// <summary>The first-recharge tiers; each list holds one entry per tier (7108).</summary>
[ProtoContract]
public sealed class FristPayEventSC : Extensible
{
    /// <summary>Recharged so far.</summary>
    [ProtoMember(1)]
    public int fristpayMoney { get; set; }

    /// <summary>0 claimable, 1 not reached, otherwise claimed.</summary>
    [ProtoMember(2)]
    public List<int> fristpay { get; } = [];

    [ProtoMember(3)]
    public List<int> fristpayNeedMoney { get; } = [];

    [ProtoMember(4)]
    public List<DropItems> dropList { get; } = [];
}

/// <summary>Claims a first-recharge tier (7109).</summary>
[ProtoContract]
public sealed class FristPayGetAwardCS : Extensible
{
    /// <summary>From 0, in ascending order of amount.</summary>
    [ProtoMember(1)]
    public int index { get; set; }
}

/// <summary>The reward of a first-recharge tier (7109).</summary>
[ProtoContract]
public sealed class FristPayGetAwardSC : Extensible
{
    [ProtoMember(1)]
    public int cardId { get; set; }

    [ProtoMember(2)]
    public List<ItemMsg> award { get; } = [];
}

/// <summary>The cumulative-recharge tiers, laid out like <c>FristPayEventSC</c> (7110).</summary>
[ProtoContract]
public sealed class AccPaGetEventSC : Extensible
{
    [ProtoMember(1)]
    public int accpayMoney { get; set; }

    [ProtoMember(2)]
    public List<int> accpay { get; } = [];

    [ProtoMember(3)]
    public List<int> accpayNeedMoney { get; } = [];

    [ProtoMember(4)]
    public List<DropItems> dropList { get; } = [];

    [ProtoMember(5), DefaultValue("")]
    public string icon { get; set; } = "";

    [ProtoMember(6)]
    public long lastTime { get; set; }

    [ProtoMember(7)]
    public bool hasData { get; set; }
}

/// <summary>Claims a cumulative-recharge tier. The client does not send it.</summary>
[ProtoContract]
public sealed class AccPayGetAwardCS : Extensible
{
    [ProtoMember(1)]
    public int index { get; set; }
}

/// <summary>The reward of a cumulative-recharge tier.</summary>
[ProtoContract]
public sealed class AccPayGetAwardSC : Extensible
{
    [ProtoMember(1)]
    public int cardId { get; set; }

    [ProtoMember(2)]
    public List<ItemMsg> award { get; } = [];
}

/// <summary>The novice pack (7162).</summary>
[ProtoContract]
public sealed class ZqflDisposerInfoSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public DropItems? dropItems { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int require { get; set; }

    /// <summary>0 not bought, 1 claimable, 2 claimed.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int isGetReward { get; set; }

    /// <summary>Milliseconds left; negative for no limit.</summary>
    [ProtoMember(4, IsRequired = true)]
    public int time { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int maxCount { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public int goodsId { get; set; }

    [ProtoMember(7, IsRequired = true)]
    public string? goodsName { get; set; }

    [ProtoMember(8, IsRequired = true)]
    public int goodsPrice { get; set; }

    [ProtoMember(9, IsRequired = true)]
    public string? activityIntro { get; set; }
}

/// <summary>The daily recharge packs (7112).</summary>
[ProtoContract]
public sealed class DdGiftPackSC : Extensible
{
    /// <summary>Days completed, which is also the index of today's pack.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int rechargeCount { get; set; }

    /// <summary>Recharged today, towards <c>minAmount</c>.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int tdRechargeNum { get; set; }

    [ProtoMember(3)]
    public List<int> rechargeDays { get; } = [];

    [ProtoMember(4)]
    public List<DdPackInfo> packInfo { get; } = [];

    [ProtoMember(5, IsRequired = true)]
    public string? actTime { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public int minAmount { get; set; }

    /// <summary>The day counts of the packs that take several days.</summary>
    [ProtoMember(7)]
    public List<int> dayTerms { get; } = [];
}

/// <summary>One daily recharge pack.</summary>
[ProtoContract]
public sealed class DdPackInfo : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> award { get; } = [];

    /// <summary>0 not reached, 1 claimable, 2 claimed.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int collectState { get; set; }
}

/// <summary>Claims a daily recharge pack, counted from 0 (7113).</summary>
[ProtoContract]
public sealed class DdGiftPackCollectCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int index { get; set; }
}

/// <summary>The claimed pack (7113).</summary>
[ProtoContract]
public sealed class DdGiftPackCollectSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int index { get; set; }

    [ProtoMember(2)]
    public List<ItemMsg> award { get; } = [];
}
