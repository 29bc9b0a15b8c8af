namespace Fernreach.Tables.Creatures;

public partial class JxLocalCharacterList
{
    public const int MaxMoves = 4;
    public const int MaxLevel = 100;

    /// <summary>-1 when the curve has no such level.</summary>
    public int ExpToLeave(int level) => m_lvExpList.Find(row => row.m_lv == level)?.m_needExp ?? -1;

    /// <summary>Levels a creature up to the player's level, where its bar stays full. One above that level gains nothing.</summary>
    /// <returns>How much of the experience it had room for.</returns>
    public int AddExp(Card card, int exp, int playerLevel)
    {
        if (card.level > playerLevel)
            return 0;
        var total = (long)card.exp + exp;
        while (
            card.level < Math.Min(playerLevel, MaxLevel) && ExpToLeave(card.level) is > 0 and var need && total >= need
        )
            (card.level, total) = (card.level + 1, total - need);
        card.exp = (int)Math.Clamp(total, 0, Math.Max(ExpToLeave(card.level), 0));
        return (int)Math.Max(0, exp - (total - card.exp));
    }

    public List<JxLocalCharacterGrowSkillInfo> MovesUnlocked(JxLocalCharacterInfo species, int oldLevel, int level) =>
        LevelMoves(species).FindAll(row => row.m_demandLevel > oldLevel && row.m_demandLevel <= level);

    public List<JxLocalCharacterGrowSkillInfo> LevelMoves(JxLocalCharacterInfo species) =>
        m_characterGrowSkillList.FindAll(row => row.m_growSkillId == species.m_growSkillReference);

    public List<JxLocalCharacterStudySkillInfo> MachineMoves(JxLocalCharacterInfo species) =>
        m_characterStudySkillList.FindAll(row => row.m_studySkillId == species.m_studySkillReference);

    /// <summary>What a wild creature knows: the four moves it unlocked last, the latest first.</summary>
    public List<int> LatestMoves(JxLocalCharacterInfo species, int level) =>
        [
            .. LevelMoves(species)
                .Where(row => row.m_demandLevel <= level)
                .Select(row => row.m_skillId)
                .Reverse()
                .Take(MaxMoves),
        ];

    public List<JxLocalAdditionalweight> CharacteristicsOf(JxLocalCharacterInfo species) =>
        m_additionalweightList.FindAll(row => row.m_petId == species.m_characteristic);

    public JxLocalCharacterEvolutionCond? EvolutionOf(JxLocalCharacterInfo species) =>
        m_characterEvolutionList.Find(row => row.m_evolutionCondId == species.m_evolutionCond);

    public JxLocalCharacterUpgradeCond? QualityStep(JxLocalCharacterInfo species, int quality) =>
        m_upgradeCondList.Find(row => row.m_conditionId == species.m_upgradeCond && row.m_qualityLv == quality);

    public JxLocalCharacterImproveCond? ImprovementOf(JxLocalCharacterInfo species) =>
        m_improveCondList.Find(row => row.m_conditionId == species.m_improvementCond);

    /// <summary>The step that leads on from a star.</summary>
    public JxLocalCharacterStarCond.ItemList? StarStep(JxLocalCharacterInfo species, int star) =>
        m_starCondList
            .Find(row => row.m_conditionId == species.m_starCond)
            ?.m_starItemList.ElementAtOrDefault(star - 1);

    public LocalStarContentInfo? StarBoard(JxLocalCharacterInfo species, int star)
    {
        if (star < 1 || m_starConditionList.Find(row => row.mStarConditionId == species.m_starCond) is not { } boards)
            return null;
        return m_starContentList.Find(row =>
            row.mStarContentId == boards.mStarContentIdList.ElementAtOrDefault(star - 1)
        );
    }

    public JxLocalCharacterAwakeCondition? AwakeningStep(JxLocalCharacterInfo species, int level) =>
        m_characterAwakeList.Find(row =>
            row.m_awakeConditionId == species.m_awakeCondition && row.m_awakeLevel == level
        );

    /// <summary>The awakening experience that a creature gives as material.</summary>
    public int AwakeningWorth(JxLocalCharacterInfo species, int level) =>
        m_awakenExpList.Find(row => row.m_awakenExpId == species.m_awakenExpListId)?.At(level) ?? 0;

    /// <summary>The stage of the individual-value reset, from 1; 0 when none fits.</summary>
    /// <param name="values">The six individual values, speed first: only the first is held against a stage's minimum.</param>
    public int ResetStage(IReadOnlyList<int> values)
    {
        if (m_characterResetList is [.., var last] && values.All(value => value >= last.m_resetMax))
            return last.m_resetStage;
        return m_characterResetList.FindIndex(row =>
                values[0] >= row.m_resetMin && values.Any(value => value < row.m_resetMax)
            ) + 1;
    }

    /// <summary>The row that prices a creature's n-th reset.</summary>
    public JxLocalCharacterResetInfo? ResetTier(int resetNumber) =>
        m_characterResetList.FindLast(row => row.m_resetTimes <= resetNumber);

    public JxLocalCharacterInfo? EarlierFormOf(JxLocalCharacterInfo form) =>
        m_characterList.Find(row => row.m_superiorId == form.m_id || row.m_id == form.m_prePetId);

    /// <summary>Creatures under their own species and under each that they have grown from, whatever their colour.</summary>
    public ILookup<int, Card> ByForm(IEnumerable<Card> cards) =>
        (
            from kin in cards.GroupBy(card => card.cardId)
            from form in FormsUpTo(kin.Key)
            from card in kin
            select (form, card)
        ).ToLookup(entry => entry.form, entry => entry.card);

    private IEnumerable<int> FormsUpTo(int speciesId)
    {
        for (var form = m_characterList.Find(row => row.m_id == speciesId); form != null; form = EarlierFormOf(form))
            yield return form.m_cid;
    }

    public JxLocalCharacterInfo FirstFormOf(JxLocalCharacterInfo form) =>
        EarlierFormOf(form) is { } earlier ? FirstFormOf(earlier) : form;

    public JxLocalCharacterHatchInfo? BreedingOf(JxLocalCharacterInfo species) =>
        m_characterHatchList.Find(row => row.m_hatchId == species.m_hatchId);

    public float ScaleOf(JxLocalCharacterInfo? species, enScaleUI screen) =>
        m_scaleControlList.Find(row => row.m_scaleControllerId == species?.m_petUIScaleController)?.On(screen) ?? 1;
}
