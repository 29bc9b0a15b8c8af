/*
 * Fills the level and improvement tables of a JxLocalCharacterList from XML text. Both loaders add
 * to the lists they are given and never clear them, so loading the same text twice doubles the
 * rows.
 */
namespace Fernreach.Client.Data.Converters;

/// <summary>Reads rows of the species table from their XML form.</summary>
[Unused]
public static class CharacterParser
{
    public static void LoadExpLvData(JxLocalCharacterList localCharacterList, string data)
    {
        foreach (var row in XmlRow.Root(data).Rows("expCondition"))
            localCharacterList.m_lvExpList.Add(new() { m_lv = row.Int("level"), m_needExp = row.Int("needExp") });
    }

    public static void LoadImproveCondData(JxLocalCharacterList localCharacterList, string data) =>
        localCharacterList.m_improveCondList.AddRange(
            XmlRow.Root(data).Rows("strengthenCondition").Select(Improvement)
        );

    /// <summary>
    /// Builds one improvement curve: the growth rates come from fixed child elements, the
    /// experience needed from numbered ones.
    /// </summary>
    private static JxLocalCharacterImproveCond Improvement(XmlRow row)
    {
        var curve = new JxLocalCharacterImproveCond
        {
            m_conditionId = row.Int("strengthenConditionId"),
            m_hpIncRate = row.Float("hpIncreasePercent"),
            m_physicalDmgIncRate = row.Float("psyDamageIncreasePercent"),
            m_magicalDmgIncRate = row.Float("magDamageIncreasePercent"),
            m_physicalDefIncRate = row.Float("psyDefIncreasePercent"),
            m_magicalDefIncRate = row.Float("magDefIncreasePercent"),
            m_speedIncRate = row.Float("speedIncreasePercent"),
            m_criticalIncRate = row.Float("criticalIncreasePercent"),
            m_criticalDmgIncRate = row.Float("criticalDamageIncreasePercent"),
            m_dodgeIncRate = row.Float("dodgeIncreasePercent"),
            m_blockIncRate = row.Float("blockRateIncreasePercent"),
            m_penetrationIncRate = row.Float("penetrationIncreasePercent"),
            m_weaknessIncRate = row.Float("weaknessAtkIncreasePercent"),
        };
        // Looks for levelNeedExp1 up to MaxLevel in rising order, so the list is sorted by level
        // whatever the order in the XML.
        var levels = Enumerable.Range(1, JxLocalCharacterImproveCond.MaxLevel).Select(level => $"levelNeedExp{level}");
        // A level without an element is skipped and leaves no gap. With only levelNeedExp1 and
        // levelNeedExp3 present, the figure for level 3 lands at index 1, so an index equals the
        // level minus 1 only when no earlier level is missing.
        curve.m_needExpList.AddRange(levels.Where(name => row.Child(name) != null).Select(row.Int));
        return curve;
    }
}
