namespace Fernreach.Protocol.Economy;

/// <summary>The action power and its regeneration (9101).</summary>
[ProtoContract]
public sealed class GetActionPowerSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int power { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int prevTime { get; set; }

    /// <summary>Seconds until the next point.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int countTime { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int intervalTime { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int maxPower { get; set; }
}

/// <summary>What buying action power costs (7104).</summary>
[ProtoContract]
public sealed class GetBugPowerInfoSC : Extensible
{
    /// <summary>Purchases left.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int buyCount { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int needCrystal { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int addPower { get; set; }
}

/// <summary>Action power has been bought (7103).</summary>
[ProtoContract]
public sealed class BugPowerSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int power { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int crystal { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int nowPower { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int nowCrystal { get; set; }

    /// <summary>Purchases left.</summary>
    [ProtoMember(5)]
    public int buyCount { get; set; }
}

/// <summary>Asks what buying fatigue costs. The client sends a bare 0 in its place.</summary>
[ProtoContract]
public sealed class GetBuyFatigueInfoCS : Extensible;

/// <summary>What buying fatigue costs (9103).</summary>
[ProtoContract]
public sealed class GetBuyFatigueInfoSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int remainingBuyTimes { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int needCrystal { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int addFatigue { get; set; }
}

/// <summary>Fatigue has been bought (9104).</summary>
[ProtoContract]
public sealed class BugFatigueSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int addFatigue { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int consumedCrystal { get; set; }

    [ProtoMember(3)]
    public int remainingBuyTimes { get; set; }
}

/// <summary>Asks when fatigue next recovers (9102).</summary>
[ProtoContract]
public sealed class RecoverFatigueCS : Extensible;

/// <summary>The seconds until fatigue next recovers (9102).</summary>
[ProtoContract]
public sealed class RecoverFatigueSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int remainingRecoverTime { get; set; }
}
