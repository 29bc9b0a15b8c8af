namespace Fernreach.Tables.Runes;

public partial class JxLocalRuneSys
{
    public JxLocalRuneConfig? Kind(int runeId) => m_RuneConfig.Find(row => row.m_runeId == runeId);

    public JxLocalSuitType? SuitOf(JxLocalRuneConfig kind) => m_SuitType.Find(row => row.m_suitType == kind.m_suitType);

    public JxLocalRuneFuse? Fusion(int targetStar) => m_RuneFuseList.Find(row => row.m_runeStar == targetStar);

    public List<JxLocalRunesTrengtheningSys> CurveOf(JxLocalRuneConfig kind) =>
        m_Trengthening.FindAll(row => row.m_runeStrengtheningId == kind.m_runeStrengtheningId);

    /// <summary>Null beyond the highest level.</summary>
    public JxLocalRunesTrengtheningSys? Level(JxLocalRuneConfig kind, int level) =>
        CurveOf(kind).Find(row => row.m_runeLv == level);

    public int ExpToTop(JxLocalRuneConfig kind) => CurveOf(kind).SkipLast(1).Sum(row => row.m_runeExp);

    /// <summary>All the experience that a rune has gathered since level 1.</summary>
    public int TotalExp(JxLocalRuneConfig kind, int level, int exp) =>
        CurveOf(kind).Where(row => row.m_runeLv < level).Sum(row => row.m_runeExp) + exp;
}

public partial class JxLocalSuitType
{
    /// <summary>One bonus for two runes of the suit, a second for four.</summary>
    public List<JxLocalRunesProperty> ActiveWith(int runeCount) => [.. m_property.Take(Math.Min(2, runeCount / 2))];
}

public partial class JxLocalRunesProperty
{
    public bool IsSameBonus(JxLocalRunesProperty other) =>
        (m_petType, m_percentageType, m_attributeType)
        == (other.m_petType, other.m_percentageType, other.m_attributeType);
}
