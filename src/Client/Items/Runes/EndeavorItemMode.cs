namespace Fernreach.Client.Items.Runes;

/// <summary>A creature's rune slots, clockwise from the top.</summary>
public enum enEndeavorPosType
{
    Top,
    TopRight,
    BottomRight,
    Bottom,
    BottomLeft,
    TopLeft,
    Max,
}

/// <summary>A rune with all that the views look up about it. Entries are made afresh for every redraw.</summary>
public sealed class EndeavorItemMode
{
    /// <summary>The level at which the catalogue shows a kind of rune.</summary>
    public const int CatalogueLevel = 10;

    /// <summary>None for an entry that stands for a kind, or only for a number of stars.</summary>
    public readonly Rune? v_Rune;
    public JxLocalRuneConfig? v_LocalRune;
    public JxLocalItemInfo? v_LocalItem;
    public string v_Icon = "";
    public int v_Level;
    public int v_StarNum;
    public enEndeavorPosType v_Pos;
    public JxLocalSuitType? v_SuitType;
    public JxLocalRunesTrengtheningSys? v_TrengtheningSys;

    /// <summary>The experience from the first level to the last.</summary>
    public int v_TopExp;

    /// <summary>Marked as a material.</summary>
    public bool v_SelectStrength;

    /// <summary>Newly put on.</summary>
    public bool v_IsNeedEffect;

    /// <summary>Worn with another of its suit.</summary>
    public bool v_IsSuitEff;

    /// <summary>The icon that the catalogue last drew for it.</summary>
    public UIEndeavorItem? v_uiItem;

    public EndeavorItemMode(Rune? rune)
    {
        v_Rune = rune;
        if (rune == null)
            return;
        if (LookUp(rune.runeId, rune.runeLevel) is not { } kind)
        {
            Log.Error($"There is no rune {rune.runeId}.");
            return;
        }
        (v_Level, v_TopExp) = (rune.runeLevel, EndeavorData.Table.ExpToTop(kind));
        if (v_SuitType == null)
            Log.Error($"There is no rune suit {kind.m_suitType}.");
        if (v_TrengtheningSys == null)
            Log.Error($"The rune track {kind.m_runeStrengtheningId} has no level {v_Level}.");
    }

    public EndeavorItemMode(int runeId) => LookUp(runeId, CatalogueLevel);

    public long Id => v_Rune?.id ?? 0;
    public int v_Type => v_SuitType?.m_suitType ?? 0;

    /// <summary>The experience from this level to the next.</summary>
    public int v_MaxExp => v_TrengtheningSys?.m_runeExp ?? 0;
    public List<JxLocalRunesProperty> Stats => v_TrengtheningSys?.m_property ?? [];

    /// <summary>Stands for any rune of that many stars.</summary>
    public static EndeavorItemMode OfStar(int star) => new(null) { v_StarNum = star };

    public static string F_GetAttributeTypeName(int type) => Localization.Get($"ZCRYSTAL_PET_ABILITY{type}");

    public static string F_GetPropertyNum(JxLocalRunesProperty stat)
    {
        if (stat.m_percentageType == JxLocalRunesProperty.Factor)
            return $"+{Maths.RoundToInt(stat.m_attributeNum * 100 - 100)}%";
        if (stat.m_percentageType == JxLocalRunesProperty.Flat)
            return FormattableString.Invariant($"+{stat.m_attributeNum:G7}");
        Log.Error($"The rune stat {stat.m_attributeType} has the unknown type {stat.m_percentageType}.");
        return "";
    }

    public static string F_GetPorperty(JxLocalRunesProperty stat) =>
        $"{F_GetAttributeTypeName(stat.m_attributeType)} {F_GetPropertyNum(stat)}";

    /// <summary>How many runes a suit's bonus needs, in words.</summary>
    public static string SuitStep(int index) => Localization.Get($"NG_Endeavor_{index}");

    public static string F_GetSuitName(JxLocalRunesProperty stat, int index) =>
        $"{SuitStep(index)} {F_GetPorperty(stat)}";

    public EndeavorItemMode F_Clone() => new(v_Rune == null ? null : CmdSerializer.Copy(v_Rune));

    /// <summary>The row of another level of this rune; null beyond its track.</summary>
    public JxLocalRunesTrengtheningSys? AtLevel(int level) =>
        v_LocalRune == null ? null : EndeavorData.Table.Level(v_LocalRune, level);

    private JxLocalRuneConfig? LookUp(int runeId, int level)
    {
        if ((v_LocalRune = EndeavorData.Table.Kind(runeId)) is not { } kind)
            return null;
        v_LocalItem = JxItemDataMgr.SharedInstance.GetLocalItemInfo(runeId);
        v_Icon = $"{v_LocalItem?.m_iconName}";
        (v_StarNum, v_Pos) = (kind.m_runeStar, (enEndeavorPosType)(kind.m_runePosition - 1));
        (v_SuitType, v_TrengtheningSys) = (EndeavorData.Table.SuitOf(kind), AtLevel(level));
        return kind;
    }
}
