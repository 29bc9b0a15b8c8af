namespace Fernreach.Tables.Creatures;

public partial class JxLocalCharacterList
{
    /// <summary>What each star after the first adds to every stat.</summary>
    private const float StarShare = 0.04f;

    /// <summary>What quality, stars, awakening and improvement together add to a stat; 0.1 is a tenth more.</summary>
    public float GrowthShare(JxLocalCharacterInfo species, Card card, PBCardAblityType stat)
    {
        var quality = m_upgradeAblityList.Find(row => row.m_qualityLv == card.quality) ?? new();
        var improvement = ImprovementOf(species) ?? new();
        var (ofQuality, perImprovement) = stat switch
        {
            PBCardAblityType.E_HP => (quality.m_hp, improvement.m_hpIncRate),
            PBCardAblityType.E_PHYDMG => (quality.m_phyDmg, improvement.m_physicalDmgIncRate),
            PBCardAblityType.E_PHYDEF => (quality.m_phyDef, improvement.m_physicalDefIncRate),
            PBCardAblityType.E_SPECIAL_DMG => (quality.m_specialDmg, improvement.m_magicalDmgIncRate),
            PBCardAblityType.E_SPECIAL_DEF => (quality.m_specialDef, improvement.m_magicalDefIncRate),
            _ => (quality.m_speed, improvement.m_speedIncRate),
        };
        return ofQuality
            + perImprovement * card.strengthenLevel
            + StarShare * Math.Max(card.star - 1, 0)
            + AwakeningShare(species, card);
    }

    /// <summary>That of the level, and that of the last node which the bar has passed.</summary>
    private float AwakeningShare(JxLocalCharacterInfo species, Card card)
    {
        var level = m_awakeAblityList
            .Find(row => row.m_petRank == species.m_petRank)
            ?.m_awakenAblityList.ElementAtOrDefault(card.awakenLevel);
        var filled = (float)card.awakenExp / AwakeningStep(species, card.awakenLevel)?.m_needExp;
        var node = m_awakenStageList.FindLast(row =>
            row.m_nextStage == species.m_petRank
            && row.m_awakenLv == card.awakenLevel
            && row.m_awakenPercentage <= filled
        );
        return (level?.m_awakenAblity ?? 0) + (node?.m_awakenAblity ?? 0);
    }
}
