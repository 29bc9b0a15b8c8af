namespace Fernreach.Protocol.Pve;

/// <summary>Asks for the state of the raid. The client does not send it.</summary>
[ProtoContract]
public sealed class GetDragonRaidInfoCS : Extensible;

/// <summary>The state of the four-kings raid (1241).</summary>
[ProtoContract]
public sealed class GetDragonRaidInfoSC : Extensible
{
    /// <summary>Battles fought.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int battleNum { get; set; }

    [ProtoMember(2)]
    public List<DragonRaid> battles { get; } = [];

    /// <summary>The stages open now, 1 to 4.</summary>
    [ProtoMember(3)]
    public List<int> openingIds { get; } = [];

    /// <summary>Free sweeps used.</summary>
    [ProtoMember(4)]
    public int sweepNum { get; set; }

    /// <summary>Sweeps bought, despite the name.</summary>
    [ProtoMember(5)]
    public int canBuySweepNum { get; set; }
}

/// <summary>One raid stage.</summary>
[ProtoContract]
public sealed class DragonRaid : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int difficultyLevel { get; set; }
}

/// <summary>Reports a raid battle. The client does not send it.</summary>
[ProtoContract]
public sealed class PassBattleOfDragonRaidCS : Extensible
{
    [ProtoMember(1)]
    public int damageCount { get; set; }
}

/// <summary>What a raid battle earned.</summary>
[ProtoContract]
public sealed class PassBattleOfDragonRaidSC : Extensible
{
    [ProtoMember(2)]
    public List<ItemMsg> reward { get; } = [];
}

/// <summary>Sweeps a raid stage (1244).</summary>
[ProtoContract]
public sealed class SweepBattleOfDragonRaidCS : Extensible
{
    /// <summary>The NPC that guards it.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int levelId { get; set; }
}

/// <summary>What the sweep earned (1244).</summary>
[ProtoContract]
public sealed class SweepBattleOfDragonRaidSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> reward { get; } = [];
}
