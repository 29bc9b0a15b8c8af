namespace Fernreach.Protocol.Creatures;

/// <summary>Gives a creature an item to hold (1411).</summary>
[ProtoContract]
public sealed class PutOnEquipmentCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int itemId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int pos { get; set; }
}

/// <summary>Answers <c>PutOnEquipmentCS</c> (1411).</summary>
[ProtoContract]
public sealed class PutOnEquipmentSC : Extensible;

/// <summary>Gives a creature several items at once. The client does not send it.</summary>
[ProtoContract]
public sealed class PutOnEquipmentsCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? info { get; set; }
}

/// <summary>Answers <c>PutOnEquipmentsCS</c>.</summary>
[ProtoContract]
public sealed class PutOnEquipmentsSC : Extensible;

/// <summary>Takes a held item off a creature (1477).</summary>
[ProtoContract]
public sealed class TakedownEquipmentCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long petId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int pos { get; set; }
}

/// <summary>Answers <c>TakedownEquipmentCS</c>.</summary>
[ProtoContract]
public sealed class TakedownEquipmentSC : Extensible;

/// <summary>Strengthens the item in a slot. The client sends <c>EquipmentStrengthen1CS</c> instead.</summary>
[ProtoContract]
public sealed class EquipmentStrengthenCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int itemId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int pos { get; set; }
}

/// <summary>Answers <c>EquipmentStrengthenCS</c>.</summary>
[ProtoContract]
public sealed class EquipmentStrengthenSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool isCrit { get; set; }
}

/// <summary>Strengthens a held item (251121).</summary>
[ProtoContract]
public sealed class EquipmentStrengthen1CS : Extensible
{
    /// <summary>The creature that holds it.</summary>
    [ProtoMember(1, IsRequired = true)]
    public long id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int itemId { get; set; }
}

/// <summary>Strengthens all that a creature holds. The client does not send it.</summary>
[ProtoContract]
public sealed class EquipmentOneKeyStrengthenCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }
}

/// <summary>Answers <c>EquipmentOneKeyStrengthenCS</c>.</summary>
[ProtoContract]
public sealed class EquipmentOneKeyStrengthenSC : Extensible;

/// <summary>Compounds a held item (251120).</summary>
[ProtoContract]
public sealed class EquipmentComposCS : Extensible
{
    /// <summary>The item to make.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }
}

/// <summary>Breaks held items down (251119).</summary>
[ProtoContract]
public sealed class EquipmentDisComposCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int count { get; set; }
}

/// <summary>Forges equipment from materials (1141).</summary>
[ProtoContract]
public sealed class StartForgingCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }

    [ProtoMember(2)]
    public int num { get; set; }
}

/// <summary>Turns the fragments of a species into a creature (251007).</summary>
[ProtoContract]
public sealed class FragmentSynthesisCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }
}

/// <summary>Acts on a page of the player's own equipment. The client uses no equipment pages.</summary>
[ProtoContract]
public sealed class EquipmentCS : Extensible
{
    [ProtoMember(1)]
    public int type { get; set; }

    [ProtoMember(2)]
    public int equipmentId { get; set; }

    [ProtoMember(3)]
    public int page { get; set; }
}

/// <summary>One page of the player's own equipment.</summary>
[ProtoContract]
public sealed class EquipmentSC : Extensible
{
    [ProtoMember(1)]
    public List<PlayerEquipment> equipments { get; } = [];

    [ProtoMember(2)]
    public int page { get; set; }

    [ProtoMember(3)]
    public int luck { get; set; }

    [ProtoMember(4)]
    public List<int> pages { get; } = [];

    [ProtoMember(5)]
    public int maxluck { get; set; }
}

/// <summary>One slot of an equipment page.</summary>
[ProtoContract]
public sealed class PlayerEquipment : Extensible
{
    [ProtoMember(1)]
    public int pos { get; set; }

    [ProtoMember(2)]
    public int equipmentId { get; set; }

    [ProtoMember(3)]
    public int posGrade { get; set; }
}

/// <summary>Switches to an equipment page.</summary>
[ProtoContract]
public sealed class EquipmentPageCS : Extensible
{
    [ProtoMember(1)]
    public int page { get; set; }
}

/// <summary>The equipment page now in use.</summary>
[ProtoContract]
public sealed class EquipmentPageSC : Extensible
{
    [ProtoMember(1)]
    public int page { get; set; }
}

/// <summary>Trades equipment in for another piece.</summary>
[ProtoContract]
public sealed class EquipmentExchangeCS : Extensible
{
    [ProtoMember(1)]
    public List<int> equipmentIds { get; } = [];
}

/// <summary>The equipment gained by a trade.</summary>
[ProtoContract]
public sealed class EquipmentExchangeSC : Extensible
{
    [ProtoMember(1)]
    public int equipmentId { get; set; }

    [ProtoMember(2)]
    public int luck { get; set; }
}
