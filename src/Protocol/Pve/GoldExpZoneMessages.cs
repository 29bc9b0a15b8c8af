namespace Fernreach.Protocol.Pve;

/// <summary>Asks for the state of a zone (251071).</summary>
[ProtoContract]
public sealed class GoldExpZoneInfoCS : Extensible
{
    /// <summary>1 gold, 2 experience, as in all zone messages.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }
}

/// <summary>The state of a zone (251071).</summary>
[ProtoContract]
public sealed class GoldExpZoneInfoSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }

    /// <summary>Challenges left.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int remainCount { get; set; }

    [ProtoMember(3)]
    public List<GoldExpZoneInfo> infos { get; } = [];
}

/// <summary>The player's record at one difficulty.</summary>
[ProtoContract]
public sealed class GoldExpZoneInfo : Extensible
{
    /// <summary>Difficulty, 1 to 4.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int level { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public bool isUnlockSweep { get; set; }

    /// <summary>The best result, in rounds.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int maxRecord { get; set; }
}

/// <summary>Challenges a zone (251072).</summary>
[ProtoContract]
public sealed class GoldExpZoneStartFightCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int level { get; set; }

    /// <summary>Instance ids of the team.</summary>
    [ProtoMember(3)]
    public List<long> petIs { get; } = [];

    [ProtoMember(4)]
    public List<CardFightingCapacity> fights { get; } = [];
}

/// <summary>The boss to fight (251072).</summary>
[ProtoContract]
public sealed class GoldExpZoneStartFightSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int enemyId { get; set; }
}

/// <summary>Reports a zone battle, won or lost (251073).</summary>
[ProtoContract]
public sealed class GoldExpZoneEndFightCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int level { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int round { get; set; }
}

/// <summary>What the zone battle earned (251073).</summary>
[ProtoContract]
public sealed class GoldExpZoneEndFightSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> rewards { get; } = [];

    [ProtoMember(2, IsRequired = true)]
    public int remainCount { get; set; }
}

/// <summary>Sweeps a zone (251074).</summary>
[ProtoContract]
public sealed class GoldExpZoneSweepCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int level { get; set; }
}

/// <summary>What the sweep earned (251074).</summary>
[ProtoContract]
public sealed class GoldExpZoneSweepSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> rewards { get; } = [];
}
