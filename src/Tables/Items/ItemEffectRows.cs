namespace Fernreach.Tables.Items;

/// <summary>What a held item does, at one strengthening grade.</summary>
[ProtoContract]
public sealed partial class JxLocalItemEquipEffect : Extensible
{
    [ProtoMember(1)]
    public int m_effectId { get; set; }

    /// <summary>An <see cref="EquipmentType"/>.</summary>
    [ProtoMember(2)]
    public int m_equipmentType { get; set; }

    /// <summary>Species that may hold it; empty for all.</summary>
    [ProtoMember(3)]
    public List<int> m_requirePetIdList { get; } = [];

    /// <summary>Elements it applies to; 99 for all.</summary>
    [ProtoMember(4)]
    public List<int> m_elementType { get; } = [];

    [ProtoMember(5)]
    public float m_skillIncreaseCoe { get; set; }

    /// <summary><see cref="EquipmentIncAbilityType"/> values.</summary>
    [ProtoMember(6)]
    public List<int> m_abilityIncTypes { get; } = [];

    [ProtoMember(7)]
    public int m_abilityIncLv { get; set; }

    [ProtoMember(8)]
    public List<float> m_abilityIncPercents { get; } = [];

    /// <summary>Arguments of the kind, by position.</summary>
    [ProtoMember(9)]
    public List<float> m_speParaList { get; } = [];

    [ProtoMember(10)]
    public int m_buffId { get; set; }

    [ProtoMember(11)]
    public float m_buffHitRate { get; set; }

    [ProtoMember(12)]
    public int m_strengtheningGrade { get; set; }

    /// <summary>Effect id of the next grade; below 1 at the top.</summary>
    [ProtoMember(13)]
    public int m_nextGrade { get; set; }

    /// <summary>Item stacks as "id;count|id;count", like m_decomposeGet.</summary>
    [ProtoMember(14), DefaultValue("")]
    public string m_strengthenCost { get; set; } = "";

    [ProtoMember(15), DefaultValue("")]
    public string m_decomposeGet { get; set; } = "";

    [ProtoMember(16), DefaultValue("")]
    public string m_describe { get; set; } = "";

    [ProtoMember(17)]
    public int m_itemId { get; set; }

    /// <summary>Family shared by all grades.</summary>
    [ProtoMember(18)]
    public int m_equipBigType { get; set; }

    [ProtoMember(19), DefaultValue("")]
    public string m_recommendPets { get; set; } = "";

    [ProtoMember(20), DefaultValue("")]
    public string m_describeFake { get; set; } = "";
}

/// <summary>What a medicine or berry does.</summary>
[ProtoContract]
public sealed partial class JxLocalItemMedicineEffect : Extensible
{
    /// <summary>For a carried berry: 4012 heals, 4013 to 4017 cure one status, 4018 cures any.</summary>
    [ProtoMember(1)]
    public int m_effectId { get; set; }

    [ProtoMember(2)]
    public int m_useType { get; set; }

    [ProtoMember(3)]
    public int m_autoUseCond { get; set; }

    [ProtoMember(4)]
    public int m_autoUseArgs { get; set; }

    /// <summary>An <see cref="HpCoverType"/>.</summary>
    [ProtoMember(5)]
    public int m_hpCoverType { get; set; }

    [ProtoMember(6)]
    public int m_hpCoverVal { get; set; }

    /// <summary>A <see cref="PPRecoverType"/>.</summary>
    [ProtoMember(7)]
    public int m_ppCoverType { get; set; }

    [ProtoMember(8)]
    public int m_ppCoverVal { get; set; }

    /// <summary>A <see cref="StatusCoverType"/>.</summary>
    [ProtoMember(9)]
    public int m_statusRecover { get; set; }

    [ProtoMember(10)]
    public int m_increaseAbilityType { get; set; }

    [ProtoMember(11)]
    public int m_increaseAbilityLv { get; set; }

    [ProtoMember(12)]
    public int m_rewardFlow { get; set; }
}

/// <summary>How well a capture ball works. The server decides the catch.</summary>
[ProtoContract]
public sealed partial class JxLocalItemWembballEffect : Extensible
{
    [ProtoMember(1)]
    public int m_effectId { get; set; }

    [ProtoMember(2)]
    public float m_captureCoefficient { get; set; }

    [ProtoMember(3)]
    public int m_captureElementType { get; set; }

    [ProtoMember(4)]
    public float m_elementCaptureCoefficient { get; set; }

    [ProtoMember(5)]
    public int m_captureSpecialType { get; set; }

    [ProtoMember(6)]
    public List<int> m_specialParaList { get; } = [];
}

/// <summary>What a crystal does.</summary>
[ProtoContract]
public sealed partial class JxLocalItemZCrystalEffect : Extensible
{
    [ProtoMember(1)]
    public int m_effectId { get; set; }

    [ProtoMember(2)]
    public int m_ZCrystalType { get; set; }

    [ProtoMember(3)]
    public int m_ZCrystalLv { get; set; }

    [ProtoMember(4)]
    public List<int> m_ZCrystalEffList { get; } = [];

    [ProtoMember(5)]
    public int m_compose { get; set; }

    [ProtoMember(6)]
    public int m_decompose { get; set; }
}

/// <summary>One bonus of a crystal.</summary>
[ProtoContract]
public sealed partial class JxlocalZCrystalEffInfo : Extensible
{
    [ProtoMember(1)]
    public int m_ZCrystalEffId { get; set; }

    [ProtoMember(2)]
    public int m_attrEnum { get; set; }

    [ProtoMember(3)]
    public int m_type { get; set; }

    [ProtoMember(4)]
    public float m_value { get; set; }

    [ProtoMember(5)]
    public float m_percent { get; set; }

    [ProtoMember(6), DefaultValue("")]
    public string m_desc { get; set; } = "";

    [ProtoMember(7)]
    public int m_attribute { get; set; }
}
