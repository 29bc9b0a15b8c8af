namespace Fernreach.Protocol.Economy;

/// <summary>The luck wheel (7120).</summary>
[ProtoContract]
public sealed class TurntableInfoSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int startTime { get; set; }

    /// <summary>The end of the event, in Unix seconds.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int overTime { get; set; }

    /// <summary>Spins left.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int countSurplus { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int crystalSurplus { get; set; }

    /// <summary>Price of one spin.</summary>
    [ProtoMember(5, IsRequired = true)]
    public int crystalNeed { get; set; }

    /// <summary>One prize per segment: 8, 10 or 12.</summary>
    [ProtoMember(6)]
    public List<ItemMsg> itemAwardList { get; } = [];

    [ProtoMember(7)]
    public List<TurntableRankAward> turntableRankAwardList { get; } = [];

    [ProtoMember(8, IsRequired = true)]
    public int turntableType { get; set; }

    /// <summary>0 when the event has no ranking.</summary>
    [ProtoMember(9, IsRequired = true)]
    public int showRank { get; set; }

    [ProtoMember(10, IsRequired = true)]
    public int totalNum { get; set; }

    /// <summary>A backslash and an n stand for a line break.</summary>
    [ProtoMember(11, IsRequired = true)]
    public string? turntableRule { get; set; }

    [ProtoMember(12, IsRequired = true)]
    public int playerRank { get; set; }
}

/// <summary>The reward of a band of ranks.</summary>
[ProtoContract]
public sealed class TurntableRankAward : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int rankStart { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int rankEnd { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public DropItems? dropItemList { get; set; }
}

/// <summary>The ranking of the luck wheel, best first (7121).</summary>
[ProtoContract]
public sealed class TurntableRankSC : Extensible
{
    [ProtoMember(1)]
    public List<TurntableRankInfo> turntableRankList { get; } = [];
}

/// <summary>One player in that ranking.</summary>
[ProtoContract]
public sealed class TurntableRankInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? name { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public string? iconUrl { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int playCount { get; set; }
}

/// <summary>The prize of a spin, equal to one segment of the wheel (7123).</summary>
[ProtoContract]
public sealed class TurntableSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public ItemMsg? itemMsg { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int countSurplus { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int crystalSurplus { get; set; }
}

/// <summary>The announcements of the luck wheel. The client does not read it.</summary>
[ProtoContract]
public sealed class TurntableMsgSC : Extensible
{
    [ProtoMember(1)]
    public List<string> msgList { get; } = [];
}

/// <summary>The rebate wheel (7156).</summary>
[ProtoContract]
public sealed class RebatingRotaryTableSC : Extensible
{
    [ProtoMember(1)]
    public List<RebatingRotaryItem> items { get; } = [];

    /// <summary>Milliseconds left.</summary>
    [ProtoMember(2, IsRequired = true)]
    public long surplusTime { get; set; }

    /// <summary>The segments shown while the player holds no tier.</summary>
    [ProtoMember(3)]
    public List<RatioInfo> nullRechargeRatios { get; } = [];

    [ProtoMember(4, IsRequired = true)]
    public string? activityDesc { get; set; }
}

/// <summary>One recharge tier of the rebate wheel.</summary>
[ProtoContract]
public sealed class RebatingRotaryItem : Extensible
{
    /// <summary>The price of the recharge, which also names the tier.</summary>
    [ProtoMember(1, IsRequired = true)]
    public float recharge { get; set; }

    /// <summary>Spins left.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int num { get; set; }

    [ProtoMember(3)]
    public List<RatioInfo> ratios { get; } = [];

    /// <summary>The segment on which the next spin lands.</summary>
    [ProtoMember(4)]
    public int getIndex { get; set; }
}

/// <summary>One segment of the rebate wheel.</summary>
[ProtoContract]
public sealed class RatioInfo : Extensible
{
    /// <summary>1 to 12.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int index { get; set; }

    /// <summary>A multiplier: 1.5 is a rebate of 50 per cent.</summary>
    [ProtoMember(2, IsRequired = true)]
    public float rate { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int iconIndex { get; set; }
}

/// <summary>Spins the rebate wheel for one tier (7157).</summary>
[ProtoContract]
public sealed class TurnRebatingRotaryTableCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public float recharge { get; set; }
}

/// <summary>The rebate wheel after a spin (7157).</summary>
[ProtoContract]
public sealed class TurnRebatingRotaryTableSC : Extensible
{
    [ProtoMember(1)]
    public RebatingRotaryTableSC? next { get; set; }
}
