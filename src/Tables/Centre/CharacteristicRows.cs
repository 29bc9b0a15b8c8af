namespace Fernreach.Tables.Centre;

/// <summary>A characteristic and the stone that carries it.</summary>
[ProtoContract]
public sealed partial class JxRbAbilityData : Extensible
{
    [ProtoMember(1)]
    public int m_rbAbilityId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_rbAbilityName { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string m_rbAbilityDescribe { get; set; } = "";

    /// <summary>Stone category, 1 to 3.</summary>
    [ProtoMember(4)]
    public int m_rbAbilityType { get; set; }

    /// <summary>Below 1 for no stone.</summary>
    [ProtoMember(5)]
    public int m_rbAbilityStoneId { get; set; }

    [ProtoMember(6)]
    public int m_decomposeNumber { get; set; }

    [ProtoMember(7)]
    public int m_SynthesisNumber { get; set; }

    /// <summary>Arguments of its battle rule, by position.</summary>
    [ProtoMember(8)]
    public List<float> m_speArgs { get; } = [];
}

/// <summary>Pairs a species with a characteristic.</summary>
[ProtoContract]
public sealed partial class JxRbCharacteristicData : Extensible
{
    [ProtoMember(1)]
    public int m_petId { get; set; }

    [ProtoMember(2)]
    public int m_characteristicId { get; set; }
}

/// <summary>A raw stone that can be researched.</summary>
[ProtoContract]
public sealed partial class JxRoughResearchData : Extensible
{
    [ProtoMember(1)]
    public int m_roughId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_roughName { get; set; } = "";

    /// <summary>Hours.</summary>
    [ProtoMember(3)]
    public int m_researchTime { get; set; }
}

/// <summary>Prices of the stone study. The last row counts.</summary>
[ProtoContract]
public sealed partial class JxRoughResearchSysData : Extensible
{
    [ProtoMember(1)]
    public int m_roughResearchUnlockId { get; set; }

    [ProtoMember(2)]
    public int m_roughResearchUnlockCost { get; set; }

    [ProtoMember(3)]
    public int m_initialResearchNumber { get; set; }

    [ProtoMember(4)]
    public int m_ResearchNumberLimit { get; set; }

    /// <summary>Crystals per remaining minute.</summary>
    [ProtoMember(5)]
    public int m_acceleratePrice { get; set; }
}

/// <summary>Price of a number of ability points.</summary>
[ProtoContract]
public sealed partial class JxAbilityCostData : Extensible
{
    [ProtoMember(1)]
    public int m_abilityCount { get; set; }

    [ProtoMember(2)]
    public int m_abilityCountCost { get; set; }
}

/// <summary>Base values for creatures that carry none of their own.</summary>
[ProtoContract]
public sealed partial class JxAbilityOldtData : Extensible
{
    /// <summary>Id of the species' stat block.</summary>
    [ProtoMember(1)]
    public int m_petAbilityId { get; set; }

    [ProtoMember(2)]
    public int m_hp { get; set; }

    [ProtoMember(3)]
    public int m_physicalDamage { get; set; }

    [ProtoMember(4)]
    public int m_physicalDefence { get; set; }

    [ProtoMember(5)]
    public int m_specialDamage { get; set; }

    [ProtoMember(6)]
    public int m_specialDefence { get; set; }

    [ProtoMember(7)]
    public int m_speed { get; set; }
}
