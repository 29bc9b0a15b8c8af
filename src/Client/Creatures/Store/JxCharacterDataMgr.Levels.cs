namespace Fernreach.Client.Creatures.Store;

public partial class JxCharacterDataMgr
{
    /// <summary>Where improvement experience leads.</summary>
    /// <param name="m_currExp">The experience inside the level reached.</param>
    /// <param name="m_percent">The levels gained, with the fraction of the bar.</param>
    public sealed record ExpContext(int m_currExp, float m_percent);

    /// <summary>The experience needed to leave a level; -1 for a level that does not exist.</summary>
    public int GetCurrLvNeedExp(int lv) => Table.ExpToLeave(lv);

    public static float GetCurrCardExpPercent(Card card) =>
        (float)card.exp / SharedInstance.GetCurrLvNeedExp(card.level);

    /// <summary>Adds experience to a record as the server will, and gives the levels gained with their fraction.</summary>
    public float LevelUp(Card pbCharacter, int exp)
    {
        var start = GetCurrCardExpPercent(pbCharacter) + pbCharacter.level;
        Table.AddExp(pbCharacter, exp, JxPlayer.sharedInstance.GetLv());
        return GetCurrCardExpPercent(pbCharacter) + pbCharacter.level - start;
    }

    public float LevelUp(long serId, int exp) => GetPbCharacter(serId) is { } card ? LevelUp(card, exp) : 0;

    public bool IsCharacterLvIsMax(Card cardInfo) => cardInfo.level == m_maxLv;

    [Unused]
    public JxLocalCharacterImproveCond? GetImproveCondition(int condId) =>
        m_characterImproveCondList.Find(row => row.m_conditionId == condId);

    /// <param name="isRealCalc">Writes the result into the record.</param>
    public ExpContext ImproveLvUp(Card pbCharacter, int exp, bool isRealCalc)
    {
        var oldLevel = pbCharacter.strengthenLevel;
        if (
            SpeciesOf(pbCharacter) is not { } species
            || Table.ImprovementOf(species) is not { } ladder
            || oldLevel >= CST_MAX_IMPROVE_LV
        )
            return new(0, 0);
        var start = (float)pbCharacter.strengthenExp / ladder.m_needExpList[oldLevel];
        var (level, rest) = ladder.Add(oldLevel, pbCharacter.strengthenExp, exp);
        if (isRealCalc)
            (pbCharacter.strengthenLevel, pbCharacter.strengthenExp) = (level, rest);
        var end = level < CST_MAX_IMPROVE_LV ? (float)rest / ladder.m_needExpList[level] : start;
        return new(rest, end + (level - oldLevel) - start);
    }

    [Unused]
    public ExpContext SimuImproveLvUp(Card pbCharacter, int exp) => ImproveLvUp(pbCharacter, exp, false);

    /// <summary>Full at the last level.</summary>
    public float GetImproveExpPercent(Card card) =>
        GetImproveCurrNeedExp(card) is > 0 and var need ? (float)card.strengthenExp / need : 1;

    /// <summary>The experience that leaves the creature's improvement level; 0 at the last.</summary>
    public int GetImproveCurrNeedExp(Card card) =>
        Table.ImprovementOf(SpeciesOf(card) ?? new())?.m_needExpList.ElementAtOrDefault(card.strengthenLevel) ?? 0;

    [Unused]
    public static int GetEquipmentAbilityValue(int baseValue, float increaseRate, int improveLv) =>
        (int)GetEquipmentAbilityValue((float)baseValue, increaseRate, improveLv);

    [Unused]
    public static float GetEquipmentAbilityValue(float baseValue, float increaseRate, int improveLv) =>
        improveLv * increaseRate + baseValue;

    [Unused]
    public static int GetEquipmentImproveValue(int baseValue, float increaseRate, int improveLv) =>
        GetEquipmentAbilityValue(baseValue, increaseRate, improveLv) - baseValue;

    [Unused]
    public static float GetEquipmentImproveValue(float baseValue, float increaseRate, int improveLv) =>
        GetEquipmentAbilityValue(baseValue, increaseRate, improveLv) - baseValue;
}
