namespace Fernreach.Protocol.Creatures;

/// <summary>Raises a creature's Z-skill by one grade (22014).</summary>
[ProtoContract]
public sealed class ZSkillUpgradeCS : Extensible
{
    [ProtoMember(1)]
    public long petId { get; set; }

    /// <summary>The buff picked at the new grade; 0 when it offers no choice.</summary>
    [ProtoMember(2)]
    public int buffId { get; set; }
}

/// <summary>Exchanges the buff of a grade already reached (22015).</summary>
[ProtoContract]
public sealed class ZSkillChooseBuffCS : Extensible
{
    [ProtoMember(1)]
    public long petId { get; set; }

    [ProtoMember(2)]
    public int skillGrade { get; set; }

    [ProtoMember(3)]
    public int buffId { get; set; }
}

/// <summary>Places a Z-crystal in a slot. The client uses none of the Z-crystal messages.</summary>
[ProtoContract]
public sealed class ZCrystalPutOnCS : Extensible
{
    [ProtoMember(1)]
    public int itemId { get; set; }

    [ProtoMember(2)]
    public int type { get; set; }

    [ProtoMember(3)]
    public int index { get; set; }
}

/// <summary>Empties a Z-crystal slot.</summary>
[ProtoContract]
public sealed class ZCrystalUnloadCS : Extensible
{
    [ProtoMember(1)]
    public int type { get; set; }

    [ProtoMember(2)]
    public int index { get; set; }
}

/// <summary>Compounds Z-crystals.</summary>
[ProtoContract]
public sealed class ZCrystalCompositeCS : Extensible
{
    [ProtoMember(1)]
    public int item { get; set; }

    [ProtoMember(2)]
    public int num { get; set; }
}

/// <summary>Smelts Z-crystals of one item.</summary>
[ProtoContract]
public sealed class ZCrystalResolveCS : Extensible
{
    [ProtoMember(1)]
    public int item { get; set; }

    [ProtoMember(2)]
    public int num { get; set; }
}

/// <summary>Smelts all Z-crystals of these levels.</summary>
[ProtoContract]
public sealed class ZCrystalSmeltCS : Extensible
{
    [ProtoMember(1)]
    public List<int> level { get; } = [];
}

/// <summary>The placed Z-crystals, by type.</summary>
[ProtoContract]
public sealed class ZCrystallistSC : Extensible
{
    [ProtoMember(1)]
    public List<ZCrystalListInfo> zCrystalLists { get; } = [];
}

/// <summary>The placed Z-crystals of one type.</summary>
[ProtoContract]
public sealed class ZCrystalListInfo : Extensible
{
    [ProtoMember(1)]
    public int type { get; set; }

    [ProtoMember(2)]
    public List<ZCrystalInfo> crystals { get; } = [];
}

/// <summary>The Z-crystal in one slot.</summary>
[ProtoContract]
public sealed class ZCrystalInfo : Extensible
{
    [ProtoMember(1)]
    public int index { get; set; }

    [ProtoMember(2)]
    public int itemId { get; set; }
}
