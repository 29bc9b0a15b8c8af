/*
 * Works out what mega evolution gives a creature: raised stats, skill power, an unlocked
 * characteristic, and the texts that describe them. A species names its apex line in
 * m_megaImproveId; MegaLine fetches that line from m_localMegaEvoCntx, and the line computes the
 * effect at a mega level. Overloads that take a Card find its form with ChosenMegaForm and hand
 * megaLevel to the overloads that take a level. Base stats use the E_AB effects and finished stats
 * the E_EX effects, each pair of methods checking its own range.
 */
using static Fernreach.Tables.Growth.MegaEvoEffectType;

namespace Fernreach.Client.Creatures.Store;

public partial class JxCharacterDataMgr
{
    /// <summary>
    /// Searches the forms recorded on the card, so null means that the card has no entry for this
    /// form.
    /// </summary>
    public static MegaEvolveInfo? GetCardMegaInfo(Card cardInfo, int megaCardId) =>
        cardInfo.megaInfo.Find(form => form.megaCardId == megaCardId);

    /// <summary>
    /// Logs when the level is missing, so use it for levels that are expected to exist.
    /// </summary>
    public JxLocalMegaEvoCntx.EffectInfo? GetMegaEvoEffectInfo(int megaImprLvId, int megaLvVal)
    {
        var effect = MegaLine(megaImprLvId).At(megaLvVal);
        if (effect == null)
            JxStringUtils.LogError($"The apex line {megaImprLvId} has no level {megaLvVal}.");
        return effect;
    }

    /// <summary>The effects of levels 0 to <paramref name="megaLvVal"/>.</summary>
    public List<JxLocalMegaEvoCntx.EffectInfo> GetMegaEvoEffectList(int megaImprLvId, int megaLvVal) =>
        MegaLine(megaImprLvId).InForce(megaLvVal);

    /// <summary>
    /// The last level is recognised by a needed experience of 0. A level that does not exist gives
    /// null, which is not 0, so the answer is false and an error is logged.
    /// </summary>
    [Unused]
    public bool IsMaxMegaEvoLv(int megaImprLvId, int megaLvVal) =>
        GetMegaEvoEffectInfo(megaImprLvId, megaLvVal)?.m_needExp == 0;

    /// <summary>The number of levels of a line.</summary>
    [Unused]
    public int GetMegaEvoMaxLv(int megaImprLvId) => MegaLine(megaImprLvId).effectInfoList.Count;

    public List<int> GetMegaEvoLvExpList(int megaImprLvId) =>
        MegaLine(megaImprLvId).effectInfoList.ConvertAll(row => row.m_needExp);

    public JxLocalMegaEvoCntx.CostInfo? GetMegaEvoCostInfo(int megaCostId) => m_localMegaEvoCntx?.Cost(megaCostId);

    /// <summary>A base stat of the creature's chosen mega form; 1 if it has not unlocked that form.</summary>
    public int GetMegaAbilityVal(Card card, JxLocalCharacterInfo megaCharInfo, MegaEvoEffectType effType) =>
        ChosenMegaForm(card) is { } form ? GetMegaAbilityVal(form.megaLevel, megaCharInfo, effType) : 1;

    /// <summary>
    /// Takes the base stat from the mega form's species, not from the creature's own, and lets the
    /// line raise it. An effect outside the E_AB range gives 0, and a species without ability data
    /// counts as a base of 0.
    /// </summary>
    public int GetMegaAbilityVal(int megaLvVal, JxLocalCharacterInfo megaCharInfo, MegaEvoEffectType effType)
    {
        if (effType is < E_AB_ATK or > E_AB_SPD)
            return 0;
        // The effects are numbered like the stats, but leave out HP.
        var stat = PBCardAblityType.E_PHYDMG + (effType - E_AB_ATK);
        return MegaLine(megaCharInfo.m_megaImproveId)
            .Raise(megaCharInfo.m_abilityInfo?.ValueOf(stat) ?? 0, megaLvVal, effType);
    }

    /// <summary>A finished stat as the creature's mega level raises it.</summary>
    public int GetMegaExAbilityVal(
        int srcVal,
        Card card,
        JxLocalCharacterInfo megaCharInfo,
        MegaEvoEffectType effType
    ) => ChosenMegaForm(card) is { } form ? GetMegaExAbilityVal(srcVal, form.megaLevel, megaCharInfo, effType) : srcVal;

    /// <summary>
    /// An effect outside the E_EX range leaves the stat as it came, unlike GetMegaAbilityVal, which
    /// answers 0: here the caller already holds a finished value.
    /// </summary>
    public int GetMegaExAbilityVal(
        int srcVal,
        int megaLvVal,
        JxLocalCharacterInfo megaCharInfo,
        MegaEvoEffectType effType
    ) =>
        effType is >= E_EX_ATK and <= E_EX_SPD
            ? MegaLine(megaCharInfo.m_megaImproveId).Raise(srcVal, megaLvVal, effType)
            : srcVal;

    public float GetMegaEvoSkillPowerOce(int megaImprLvId, int megaLvVal) =>
        MegaLine(megaImprLvId).PowerBonus(megaLvVal);

    /// <summary>
    /// Goes by the type of effect and not by level, so it finds the characteristic before the
    /// creature has reached it; the row's m_lv tells when it unlocks.
    /// </summary>
    public JxLocalMegaEvoCntx.EffectInfo? GetMegaEvoCharacteristicEffect(int megaImprLvId) =>
        MegaLine(megaImprLvId).effectInfoList.Find(row => row.m_effectType == (int)E_UNLOCK_CHARACTERISTIC);

    public int FindMegaEvoCharacteristicId(int megaImprLvId)
    {
        // For this type of effect m_val carries an id instead of an amount, hence the cast.
        if (GetMegaEvoCharacteristicEffect(megaImprLvId) is { } effect)
            return (int)effect.m_val;
        JxStringUtils.LogError($"The apex line {megaImprLvId} unlocks no characteristic.");
        return 0;
    }

    public JxRbAbilityData? GetMegaEvoCharacteristicInfo(int megaImprLvId) =>
        CharacteristicRow(FindMegaEvoCharacteristicId(megaImprLvId));

    [Unused]
    public int GetMegaEvoCharacteristicUnlockLv(int megaImprLvId) =>
        GetMegaEvoCharacteristicEffect(megaImprLvId)?.m_lv ?? 0;

    /// <summary>The characteristic that the creature's mega level has unlocked; 0 for none.</summary>
    [Unused]
    public int GetMegaEvoExistedCharacteristicId(Card card, JxLocalCharacterInfo megaCharInfo) =>
        GetMegaEvoExistedCharacteristicId(card, megaCharInfo, ChosenMegaForm(card));

    /// <summary>
    /// Takes the form as an argument, so a caller can ask about one other than the chosen form. A
    /// null form counts as not unlocked and gives 0.
    /// </summary>
    public int GetMegaEvoExistedCharacteristicId(
        Card card,
        JxLocalCharacterInfo megaCharInfo,
        MegaEvolveInfo? megaEvoInfo
    ) => megaEvoInfo == null ? 0 : MegaLine(megaCharInfo.m_megaImproveId).CharacteristicAt(megaEvoInfo.megaLevel);

    public static string GetMegaEvoEffectText(int effType, int addType, double val) =>
        GetMegaEvoEffectText((MegaEvoEffectType)effType, (MegaEvoAddingType)addType, val);

    public static string GetMegaEvoEffectText(MegaEvoEffectType effType, MegaEvoAddingType addType, double val)
    {
        // Two digits, so effect 7 reads its text from MEGA_EVO_ADD_07.
        var key = $"MEGA_EVO_ADD_{(int)effType:d2}";
        // Percentages are stored as factors: 1.15 becomes 15. The rounding matters, because 1.15
        // as a float gives about 14.999998, which a bare cast would cut to 14. Plain amounts do
        // lose their fraction.
        var amount = addType == MegaEvoAddingType.E_PERCENT ? (int)MathF.Round(((float)val - 1) * 100) : (int)val;
        switch (effType)
        {
            case >= E_AB_ATK and <= E_AB_SPD or E_EX_POWER:
                return Localization.Format(key, amount);
            // These effects can add a percentage or a plain amount, so the key also carries the
            // adding type.
            case >= E_EX_ATK and <= E_EX_SPD:
                return Localization.Format($"{key}_{(int)addType}", amount);
            // The value is the id of a characteristic here, so the row's name fills the text and
            // the amount is unused. An id without a row gives an empty text.
            case E_UNLOCK_CHARACTERISTIC:
                return CharacteristicRow((int)val) is { } row ? Localization.Format(key, row.m_rbAbilityName) : "";
            default:
                JxStringUtils.LogError($"There is no apex effect {effType}.");
                return "";
        }
    }

    /// <summary>Whether the creature could unlock its first mega form.</summary>
    public bool CheckMegaEvoRedPoint(Card? card) =>
        card is { megaCardId: < 1 }
        && IsNormalEvoTop(card.cardId)
        && IsExistMega(card.cardId)
        && CanEvolution(card, SpeciesOf(card));

    /// <summary>
    /// An unknown card id gives null, which the comparison turns into false.
    /// </summary>
    public bool IsZSkillMegaCardId(int cardId) =>
        GetLocalCharacter(cardId)?.IsOf(JxLocalZMoveInfo.FollowMegaForm) == true;

    private static MegaEvolveInfo? ChosenMegaForm(Card card) => GetCardMegaInfo(card, card.megaCardId);

    private static JxRbAbilityData? CharacteristicRow(int id) =>
        JxUIDataMgr.Instance.m_JxPropertyInfo.m_RbAbilityList.Find(row => row.m_rbAbilityId == id);

    /// <summary>
    /// Answers with an empty line when the table is absent or the id unknown, so callers need no
    /// null check. That line is new at each call and not stored.
    /// </summary>
    private JxLocalMegaEvoCntx.LvInfo MegaLine(int lineId) => m_localMegaEvoCntx?.Line(lineId) ?? new();
}
