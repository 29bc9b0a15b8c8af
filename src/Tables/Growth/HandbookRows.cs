namespace Fernreach.Tables.Growth;

/// <summary>Root of the handbook collection table.</summary>
[ProtoContract]
public sealed partial class JxLocalAllHandBookInfo : Extensible
{
    [ProtoMember(1)]
    public List<JxLocalHandBookInfo> m_localHandBookInfoList { get; } = [];

    [ProtoMember(2)]
    public List<JxLocalHandBookPet> m_localHandBookPetList { get; } = [];

    [ProtoMember(3)]
    public List<JxLocalHandBookBase> m_localHandBookBaseList { get; } = [];

    [ProtoMember(4)]
    public List<JxLocalHandBookMaterial> m_localHandBookMaterialList { get; } = [];

    [ProtoMember(5)]
    public List<JxLocalHandBookAttr> m_localHandBookAttrList { get; } = [];
}

/// <summary>One collection.</summary>
[ProtoContract]
public sealed partial class JxLocalHandBookInfo : Extensible
{
    [ProtoMember(1)]
    public int m_illustrationId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_illustrationName { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string illustrationPhotoName { get; set; } = "";

    [ProtoMember(4)]
    public int m_uclockLv { get; set; }

    /// <summary>Below 1 for none.</summary>
    [ProtoMember(5)]
    public int m_uclockVipLv { get; set; }
}

/// <summary>A species that belongs to a collection.</summary>
[ProtoContract]
public sealed partial class JxLocalHandBookPet : Extensible
{
    [ProtoMember(1)]
    public int m_handbookID { get; set; }

    [ProtoMember(2)]
    public int m_petID { get; set; }
}

/// <summary>One level of a collection, 1 to 10.</summary>
[ProtoContract]
public sealed partial class JxLocalHandBookBase : Extensible
{
    [ProtoMember(1)]
    public int m_handbookID { get; set; }

    [ProtoMember(2)]
    public int m_handbookLv { get; set; }

    /// <summary>Share of the species to own before leaving this level.</summary>
    [ProtoMember(3)]
    public float m_needCollects { get; set; }

    /// <summary>Key of the material row.</summary>
    [ProtoMember(4)]
    public int m_needItemID { get; set; }

    /// <summary>Key of the bonus row.</summary>
    [ProtoMember(5)]
    public int m_attr { get; set; }
}

/// <summary>The price of a collection level.</summary>
[ProtoContract]
public sealed partial class JxLocalHandBookMaterial : Extensible
{
    [ProtoMember(1)]
    public int m_needItemID { get; set; }

    [ProtoMember(2)]
    public List<MaterialItem> m_needItemList { get; } = [];

    /// <summary>An item stack.</summary>
    [ProtoContract]
    public sealed partial class MaterialItem : Extensible
    {
        [ProtoMember(1)]
        public int m_id { get; set; }

        [ProtoMember(2)]
        public int m_amount { get; set; }
    }
}

/// <summary>The two bonuses of a collection level.</summary>
[ProtoContract]
public sealed partial class JxLocalHandBookAttr : Extensible
{
    [ProtoMember(1)]
    public int m_attrId { get; set; }

    [ProtoMember(2)]
    public int m_petType_1 { get; set; }

    [ProtoMember(3)]
    public int attributeType_1 { get; set; }

    /// <summary>1 is a flat amount, anything else a percentage.</summary>
    [ProtoMember(4)]
    public int m_percentageType_1 { get; set; }

    [ProtoMember(5)]
    public int m_attributeNum_1 { get; set; }

    [ProtoMember(6)]
    public int m_petType_2 { get; set; }

    [ProtoMember(7)]
    public int attributeType_2 { get; set; }

    [ProtoMember(8)]
    public int m_percentageType_2 { get; set; }

    [ProtoMember(9)]
    public int m_attributeNum_2 { get; set; }
}
