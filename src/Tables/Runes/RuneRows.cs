namespace Fernreach.Tables.Runes;

/// <summary>Root of the rune table.</summary>
[ProtoContract]
public sealed partial class JxLocalRuneSys : Extensible
{
    [ProtoMember(1)]
    public List<JxLocalRuneConfig> m_RuneConfig { get; } = [];

    [ProtoMember(2)]
    public List<JxLocalRunesTrengtheningSys> m_Trengthening { get; } = [];

    [ProtoMember(3)]
    public List<JxLocalSuitType> m_SuitType { get; } = [];

    [ProtoMember(4)]
    public List<JxLocalRuneFuse> m_RuneFuseList { get; } = [];
}

/// <summary>One kind of rune.</summary>
[ProtoContract]
public sealed partial class JxLocalRuneConfig : Extensible
{
    /// <summary>Also its item id.</summary>
    [ProtoMember(1)]
    public int m_runeId { get; set; }

    [ProtoMember(2)]
    public int m_runeStar { get; set; }

    /// <summary>Slot 1 to 6, clockwise from the top.</summary>
    [ProtoMember(3)]
    public int m_runePosition { get; set; }

    [ProtoMember(4)]
    public int m_suitType { get; set; }

    [ProtoMember(5)]
    public int m_runeStrengtheningId { get; set; }
}

/// <summary>One level of a strengthening curve. Levels ascend from 1 to 10.</summary>
[ProtoContract]
public sealed partial class JxLocalRunesTrengtheningSys : Extensible
{
    [ProtoMember(1)]
    public int m_runeStrengtheningId { get; set; }

    [ProtoMember(2)]
    public int m_runeLv { get; set; }

    /// <summary>Experience needed to leave the level.</summary>
    [ProtoMember(3)]
    public int m_runeExp { get; set; }

    /// <summary>Experience given when consumed.</summary>
    [ProtoMember(4)]
    public int m_strengtheningExp { get; set; }

    [ProtoMember(5)]
    public int m_strengtheningCost { get; set; }

    [ProtoMember(6)]
    public List<JxLocalRunesProperty> m_property { get; } = [];
}

/// <summary>A stat bonus of a rune or suit.</summary>
[ProtoContract]
public sealed partial class JxLocalRunesProperty : Extensible
{
    [ProtoMember(1)]
    public int m_petType { get; set; }

    /// <summary>Stat 1 to 6, or 7 for move power.</summary>
    [ProtoMember(2)]
    public int m_attributeType { get; set; }

    /// <summary>1 a flat amount, 2 a factor.</summary>
    [ProtoMember(3)]
    public int m_percentageType { get; set; }

    [ProtoMember(4)]
    public float m_attributeNum { get; set; }
}

/// <summary>A rune suit.</summary>
[ProtoContract]
public sealed partial class JxLocalSuitType : Extensible
{
    [ProtoMember(1)]
    public int m_suitType { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_suitTitle { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string m_suitDescribe { get; set; } = "";

    /// <summary>The first is active with two runes, the second with four.</summary>
    [ProtoMember(4)]
    public List<JxLocalRunesProperty> m_property { get; } = [];

    [ProtoMember(5)]
    public int m_suitIconId { get; set; }
}

/// <summary>The fusion recipe for one star.</summary>
[ProtoContract]
public sealed partial class JxLocalRuneFuse : Extensible
{
    [ProtoMember(1)]
    public int m_runeStar { get; set; }

    [ProtoMember(2)]
    public int m_fuseRuneStar { get; set; }

    [ProtoMember(3)]
    public int m_fuseRuneNum { get; set; }

    [ProtoMember(4)]
    public List<RuneFuseCostItem> m_CostItem { get; } = [];

    /// <summary>A further cost; ids below 1 are ignored.</summary>
    [ProtoContract]
    public sealed partial class RuneFuseCostItem : Extensible
    {
        [ProtoMember(1)]
        public int m_ItemId { get; set; }

        [ProtoMember(2)]
        public int m_ItemNum { get; set; }
    }
}
