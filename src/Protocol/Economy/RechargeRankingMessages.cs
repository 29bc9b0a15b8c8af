namespace Fernreach.Protocol.Economy;

/// <summary>Asks for a recharge ranking (7150).</summary>
[ProtoContract]
public sealed class RechargeRankingInfoCS : Extensible
{
    [ProtoMember(1)]
    public bool isAllServerCharge { get; set; }

    /// <summary>Also asks for the awards and the description.</summary>
    [ProtoMember(2)]
    public bool isSendItemAndDescribe { get; set; }
}

/// <summary>A ranking by amount recharged (7150).</summary>
[ProtoContract]
public sealed class RechargeRankingInfoSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public RechargeRankingInfo? rankingInfo { get; set; }

    [ProtoMember(2)]
    public float myRecharge { get; set; }

    /// <summary>Milliseconds left.</summary>
    [ProtoMember(3, IsRequired = true)]
    public long surplusTime { get; set; }
}

/// <summary>The ranking by crystal spent (7153).</summary>
[ProtoContract]
public sealed class ConsumeRankingInfoSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public RechargeRankingInfo? rankingInfo { get; set; }

    [ProtoMember(2)]
    public long myConsume { get; set; }

    /// <summary>Milliseconds left.</summary>
    [ProtoMember(3, IsRequired = true)]
    public long surplusTime { get; set; }
}

/// <summary>A ranking and its awards.</summary>
[ProtoContract]
public sealed class RechargeRankingInfo : Extensible
{
    [ProtoMember(1)]
    public List<RechargeRankingItem> items { get; } = [];

    /// <summary>The servers taking part, joined by commas.</summary>
    [ProtoMember(2, IsRequired = true)]
    public string? serverIds { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public string? activityDesc { get; set; }

    [ProtoMember(4)]
    public List<RechargeRankingAwardItem> awards { get; } = [];
}

/// <summary>One ranked player.</summary>
[ProtoContract]
public sealed class RechargeRankingItem : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? name { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public float recharge { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int rank { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int serverId { get; set; }

    [ProtoMember(6)]
    public bool isSend { get; set; }

    /// <summary>The award tier earned, from 1; 0 for none.</summary>
    [ProtoMember(7)]
    public int rewardLv { get; set; }
}

/// <summary>The award of the places from <c>uperRank</c>, the best, to <c>lowerRank</c>.</summary>
[ProtoContract]
public sealed class RechargeRankingAwardItem : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int lowerRank { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int uperRank { get; set; }

    [ProtoMember(3)]
    public float target { get; set; }

    [ProtoMember(4)]
    public List<ItemMsg> dropItem { get; } = [];
}
