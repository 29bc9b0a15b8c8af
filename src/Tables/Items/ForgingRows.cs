namespace Fernreach.Tables.Items;

/// <summary>A forging recipe.</summary>
[ProtoContract]
public sealed partial class JxLocalEquipmentForging : Extensible
{
    [ProtoMember(1)]
    public int m_orderId { get; set; }

    /// <summary>The item made.</summary>
    [ProtoMember(2)]
    public int m_equipmentId { get; set; }

    /// <summary>An <see cref="EquipmentPart"/>.</summary>
    [ProtoMember(3)]
    public int m_equipmentType { get; set; }

    [ProtoMember(4)]
    public int m_smithyUnlockLv { get; set; }

    [ProtoMember(5)]
    public int m_forgingNeedGold { get; set; }

    /// <summary>Ore per item made.</summary>
    [ProtoMember(6)]
    public int m_forgingNeedOrc { get; set; }

    [ProtoMember(7)]
    public List<MaterialItem> m_matItemList { get; } = [];

    /// <summary>A material per item made.</summary>
    [ProtoContract]
    public sealed partial class MaterialItem : Extensible
    {
        [ProtoMember(1)]
        public int m_id { get; set; }

        [ProtoMember(2)]
        public int m_amount { get; set; }
    }
}

/// <summary>How a held item is put together.</summary>
[ProtoContract]
public sealed partial class JxLocalEquipmentDecompose : Extensible
{
    [ProtoMember(1)]
    public int m_orderId { get; set; }

    /// <summary>The item made.</summary>
    [ProtoMember(2)]
    public int m_synthesisId { get; set; }

    [ProtoMember(3)]
    public int m_equipmentType { get; set; }

    [ProtoMember(4)]
    public List<MaterialItem> m_matItemList { get; } = [];

    /// <summary>A material of the recipe.</summary>
    [ProtoContract]
    public sealed partial class MaterialItem : Extensible
    {
        [ProtoMember(1)]
        public int m_id { get; set; }

        [ProtoMember(2)]
        public int m_amount { get; set; }
    }
}

/// <summary>One level of the smithy.</summary>
[ProtoContract]
public sealed partial class JxBlackSmithImproveInfo : Extensible
{
    [ProtoMember(1)]
    public int m_buidingLv { get; set; }

    [ProtoMember(2)]
    public int m_maxImproveLv { get; set; }

    /// <summary>Improvement condition by item quality, from 1.</summary>
    [ProtoMember(3)]
    public List<int> m_condIdList { get; } = [];
}

/// <summary>The costs of improving equipment, by level from 1.</summary>
[ProtoContract]
public sealed partial class JxEquipmentImproveCond : Extensible
{
    [ProtoMember(1)]
    public int m_improveCondId { get; set; }

    [ProtoMember(2)]
    public List<LvInfo> m_lvInfoList { get; } = [];

    /// <summary>Cost and chance of one level.</summary>
    [ProtoContract]
    public sealed partial class LvInfo : Extensible
    {
        [ProtoMember(1)]
        public int m_goldCost { get; set; }

        [ProtoMember(2)]
        public int m_oreCost { get; set; }

        [ProtoMember(3)]
        public float m_successfulRate { get; set; }

        [ProtoMember(4)]
        public int m_crystalCost { get; set; }
    }
}

/// <summary>Highest improvement level of an item quality.</summary>
[ProtoContract]
public sealed partial class JxEquipmentImproveLimit : Extensible
{
    [ProtoMember(1)]
    public int m_quality { get; set; }

    [ProtoMember(2)]
    public int m_MaxLv { get; set; }
}
