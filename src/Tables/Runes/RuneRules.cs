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
        m_Trengthening.Find(row => row.m_runeLv == level && row.m_runeStrengtheningId == kind.m_runeStrengtheningId);

    public int ExpToTop(JxLocalRuneConfig kind) => CurveOf(kind).SkipLast(1).Sum(row => row.m_runeExp);

    /// <summary>All the experience that a rune has gathered since level 1.</summary>
    public int TotalExp(JxLocalRuneConfig kind, int level, int exp) =>
        CurveOf(kind).Where(row => row.m_runeLv < level).Sum(row => row.m_runeExp) + exp;

    /// <summary>Everything that worn runes give: their own stats, then the bonuses of their suits.</summary>
    public IEnumerable<JxLocalRunesProperty> BonusesOf(IEnumerable<Rune> worn)
    {
        var runes = worn.Select(rune => (Kind: Kind(rune.runeId), rune.runeLevel)).Where(rune => rune.Kind != null);
        return runes
            .SelectMany(rune => Level(rune.Kind!, rune.runeLevel)?.m_property ?? [])
            .Concat(
                runes.GroupBy(rune => SuitOf(rune.Kind!)).SelectMany(suit => suit.Key?.ActiveWith(suit.Count()) ?? [])
            );
    }
}

public partial class JxLocalSuitType
{
    /// <summary>One bonus for two runes of the suit, a second for four.</summary>
    public List<JxLocalRunesProperty> ActiveWith(int runeCount) => [.. m_property.Take(Math.Min(2, runeCount / 2))];
}

public partial class JxLocalRunesProperty
{
    /// <summary>The stat that follows a creature's six.</summary>
    public const int MovePower = 7;

    // The values of m_percentageType.
    public const int Flat = 1;
    public const int Factor = 2;

    /// <summary>What it adds: points, or the part of a factor that exceeds 1.</summary>
    public float Gain => m_percentageType == Factor ? m_attributeNum - 1 : m_attributeNum;

    /// <summary>One new record for each kind of bonus, in the order of first appearance.</summary>
    public static List<JxLocalRunesProperty> Totals(IEnumerable<JxLocalRunesProperty> bonuses)
    {
        List<JxLocalRunesProperty> totals = [];
        foreach (var bonus in bonuses)
        {
            if (totals.Find(bonus.IsSameBonus) is { } total)
                total.m_attributeNum += bonus.Gain;
            else
                totals.Add((JxLocalRunesProperty)bonus.MemberwiseClone());
        }
        return totals;
    }

    public bool IsSameBonus(JxLocalRunesProperty other) =>
        (m_petType, m_percentageType, m_attributeType)
        == (other.m_petType, other.m_percentageType, other.m_attributeType);
}
