namespace Fernreach.Tables.Items;

/// <summary>A material formula.</summary>
[ProtoContract]
public sealed partial class JxLocalCompositionInfo : Extensible
{
    [ProtoMember(1)]
    public int itemId { get; set; }

    /// <summary>The machine lists the materials only for 2.</summary>
    [ProtoMember(2)]
    public int unLockType { get; set; }

    [ProtoMember(3)]
    public int unLockMaterialId { get; set; }

    [ProtoMember(4)]
    public int costItemId { get; set; }

    [ProtoMember(5)]
    public int costNum { get; set; }

    [ProtoMember(6)]
    public List<MaterialItem> materials { get; } = [];

    /// <summary>A material; ids below 1 are ignored.</summary>
    [ProtoContract]
    public sealed partial class MaterialItem : Extensible
    {
        [ProtoMember(1)]
        public int m_materialId { get; set; }

        [ProtoMember(2)]
        public int m_materialNum { get; set; }
    }
}

/// <summary>What decomposing a creature of a species may yield.</summary>
[ProtoContract]
public sealed partial class JxLocalDisintegrateInfo : Extensible
{
    [ProtoMember(1)]
    public int m_petID { get; set; }

    [ProtoMember(2)]
    public List<MaterialItem> m_materials { get; } = [];

    [ProtoMember(3)]
    public int id { get; set; }

    /// <summary>A possible yield.</summary>
    [ProtoContract]
    public sealed partial class MaterialItem : Extensible
    {
        [ProtoMember(1)]
        public int m_materialId { get; set; }

        /// <summary>Chance in percent.</summary>
        [ProtoMember(2)]
        public int m_materialRate { get; set; }

        /// <summary>Count range as "low,high".</summary>
        [ProtoMember(3), DefaultValue("")]
        public string m_materialNum { get; set; } = "";
    }
}

/// <summary>How a move machine is made.</summary>
[ProtoContract]
public sealed partial class JxLocalStudyMachineInfo : Extensible
{
    /// <summary>The machine's item id.</summary>
    [ProtoMember(1)]
    public int skillId { get; set; }

    [ProtoMember(2)]
    public int costItemId { get; set; }

    [ProtoMember(3)]
    public int costNum { get; set; }

    [ProtoMember(4)]
    public List<MaterialItem> material { get; } = [];

    /// <summary>1 when it is obtained by studying.</summary>
    [ProtoMember(5)]
    public int acquireType { get; set; }

    /// <summary>A material; ids below 1 are ignored.</summary>
    [ProtoContract]
    public sealed partial class MaterialItem : Extensible
    {
        [ProtoMember(1)]
        public int m_materialId { get; set; }

        [ProtoMember(2)]
        public int m_materialNum { get; set; }
    }
}

/// <summary>What opens the machines of one quality.</summary>
[ProtoContract]
public sealed partial class JxLocalMachineProgressInfo : Extensible
{
    [ProtoMember(1)]
    public int technicalMachineQuality { get; set; }

    [ProtoMember(2)]
    public List<QualityProgres> QualityProgress { get; } = [];

    /// <summary>Progress that another quality must have reached.</summary>
    [ProtoContract]
    public sealed partial class QualityProgres : Extensible
    {
        [ProtoMember(1)]
        public int preQuality { get; set; }

        [ProtoMember(2)]
        public int qualitySchedule { get; set; }
    }
}
