/*
 * Looks up characteristics in the ability table and applies their rules at the start of a turn,
 * when a move is chosen and before it is carried out. Callers pass in the unit; a switch on its
 * characteristic or on the move picks the rule, which acts through the unit's own methods for
 * tips, stages, element and HP. The tests answer with a bool, and PreAttackCharacteristicProc and
 * SelectSkillByManualProc also tell the player why a move is refused. Nothing is stored here:
 * table rows come from RowOf and battle-wide questions go to Store.
 */
using static Fernreach.Tables.Moves.Characteristic;

namespace Fernreach.Client.Battle.Rules;

/// <summary>The rules of characteristics that run at fixed moments of a battle. This part: lookups, turns and moves.</summary>
public static partial class JxCharacteristicMgr
{
    /// <summary>
    /// Reads SharedInstance on each use, so no reference to a battle manager is kept between calls.
    /// </summary>
    private static JxBattleDataMgr Store => JxBattleDataMgr.SharedInstance;

    /// <summary>
    /// Null can mean three things: NONE, which is passed over quietly, an id without a row, which
    /// is logged as an error, or a row without numbers. Callers have to test for it, as Argument
    /// does.
    /// </summary>
    public static List<float>? GetCharacteristicSpeArgs(Characteristic cid)
    {
        if (cid == NONE)
            return null;
        var row = RowOf(cid);
        if (row == null)
            JxStringUtils.LogError($"There is no characteristic {(int)cid}.");
        return row?.m_speArgs;
    }

    /// <summary>One of a characteristic's numbers; null when the table lacks it, and the rule then does nothing.</summary>
    public static float? Argument(Characteristic cid, int index) =>
        GetCharacteristicSpeArgs(cid) is { } arguments && index < arguments.Count ? arguments[index] : null;

    /// <summary>
    /// Falls back to the localized NONE text both for an id without a row and for a row without a
    /// name. Unlike GetCharacteristicSpeArgs, it logs nothing.
    /// </summary>
    public static string GetCharacteristicName(Characteristic characteristicId) =>
        RowOf(characteristicId)?.m_rbAbilityName ?? JxLocalization.Get("NONE");

    public static string GetCharacteristicName(int characteristicId) =>
        GetCharacteristicName((Characteristic)characteristicId);

    /// <summary>
    /// Holds one entry per living unit, so a characteristic that two units share is listed twice.
    /// </summary>
    public static List<Characteristic> GetCurrCharacteristicsInBattle() =>
        [.. Store.GetFightingEntityList().Where(unit => !unit.IsDead()).Select(unit => unit.GetCharacteristicId())];

    /// <summary>Whether its bearer ignores the characteristics that would protect a target.</summary>
    public static bool IsUserExistMoldBreakerType(Characteristic cid) => cid is MoldBreaker or Turboblaze or Teravolt;

    public static bool IsUserExistMoldBreakerType(JxCharacterEntity? entity) =>
        entity != null && IsUserExistMoldBreakerType(entity.GetCharacteristicId());

    [Unused]
    public static bool IsIgnoreBeHitterCharacteristic(Characteristic cId) => IsUserExistMoldBreakerType(cId);

    public static bool IsIgnoreBeHitterCharacteristic(JxCharacterEntity? entity) => IsUserExistMoldBreakerType(entity);

    /// <summary>
    /// Rules out just these two values, so NONE passes the test as well.
    /// </summary>
    public static bool IsCharacteristicTracable(Characteristic characteristicId) =>
        characteristicId is not (ThousandMegaThunder or Trace);

    public static void TurnStartCharacteristicProc(int turnCount, bool isFirstInBattle, JxCharacterEntity owner)
    {
        switch (owner.GetCharacteristicId())
        {
            case DarkSpace:
                owner.TipAlone("BATTLE_DLG_297");
                owner.ChangeStage(BuffType.IncreasePhysicalAtkLv, 1);
                owner.ChangeStage(BuffType.IncreaseSpecialAtkLv, 1);
                // The share comes from the table; when that number is missing, only the two stages
                // change. A dead unit keeps its HP as it is.
                if (Argument(DarkSpace, 0) is { } share && !owner.IsDead())
                    owner.ChangeHpByShare(share);
                break;
            case LavaBurn:
                owner.Receive(BuffType.IncreaseSpecialAtkLv, owner, 1, chance: 0.1f);
                owner.TipAlone("BATTLE_DLG_293");
                break;
            // The guard belongs to the case, so a bearer of Trace that has no need to trace
            // matches no case and nothing happens.
            case Trace when owner.IsNeedToTrace():
                TraceProc(owner);
                break;
        }
    }

    /// <returns>Whether a characteristic makes the move fail.</returns>
    public static bool PreAttackCharacteristicProc(JxSkillInfo skillInfo, JxCharacterEntity owner)
    {
        var characteristic = owner.GetCharacteristicId();
        // The "or" joins the two patterns before && applies, so Struggle is excluded for both
        // characteristics. The element changes ahead of the checks below, so a move they stop
        // still leaves the unit with its new element.
        if (characteristic is Protean or TransformFetter && skillInfo.Id != SkillId.Struggle)
        {
            owner.ChangeElement1(skillInfo.Element);
            owner.TipAlone(
                characteristic == Protean ? "BATTLE_DLG_241" : "BATTLE_DLG_294",
                owner.NameInTexts,
                JxLocalization.Get($"ELEMENT_TYPE_EX_{skillInfo.m_elementType}")
            );
        }

        switch (skillInfo.Id)
        {
            // Stops comes last in the && chain because it shows the tip: it runs only once the
            // other conditions have held, and its true becomes the result. The user's own
            // mold-breaking characteristic cancels Damp.
            case SkillId.SelfDestruct or SkillId.Explosion:
                return Store.IsCurrExistCharacteristic(Damp, null)
                    && !IsUserExistMoldBreakerType(owner)
                    && Stops(owner, "BATTLE_DLG_056");
            case SkillId.Rest:
                return characteristic == VitalSpirit && Stops(owner, "BATTLE_DLG_137");
            // Having Illusion is not enough; the move fails only while m_isNewAvatarByIllusion is
            // set.
            case SkillId.Transform:
                return characteristic == Illusion && owner.m_isNewAvatarByIllusion && Stops(owner, "BATTLE_DLG_212");
        }

        // These branches only announce the characteristic; no priority is changed here. For
        // GaleWings the move's own priority must be 0 or lower, so a flying attack with priority 1
        // brings no tip.
        if (skillInfo.IsStatus && characteristic == Prankster)
            owner.Tip("BATTLE_DLG_231");
        else if (
            characteristic == GaleWings
            && owner.GetHpLeftPercent() >= 1
            && skillInfo is { IsStatus: false, Element: JxRBElementType.E_FLYING, m_skillPriority: <= 0 }
        )
            owner.Tip("BATTLE_DLG_233");
        return false;
    }

    /// <returns>Whether a characteristic forbids choosing the move.</returns>
    public static bool SelectSkillByAutoProc(int skillId, JxCharacterEntity owner) =>
        skillId == (int)SkillId.Rest && owner.Has(Insomnia);

    /// <summary>The same test for the player's own choice, who is told why.</summary>
    public static bool SelectSkillByManualProc(int skillId, JxCharacterEntity owner)
    {
        // Relies on the automatic test, so both ways of choosing follow one rule. The popup
        // appears only when the move is refused.
        if (!SelectSkillByAutoProc(skillId, owner))
            return false;
        JxPopupWindow.ShowPopupWindow(owner.TipText("BATTLE_DLG_083"));
        return true;
    }

    /// <summary>Whether the unit's current move strikes a second time.</summary>
    public static bool IsTriggerParentalBond(JxCharacterEntity? entity)
    {
        // The pattern also fails for a null entity or a unit without a current move, so past this
        // check both the unit and its move are present.
        if (
            entity?.GetCurrUseSkillInfo() is not { Class: ClassType.E_PHYSICAL or ClassType.E_SPECIAL } move
            || !entity.Has(ParentalBond)
        )
            return false;
        if (
            move.Has(MoveMode.E_COMBO_ATK)
            || move.Has(MoveMode.E_FOCUS_ENERGY_ATK)
            || entity.IsCurZSkill(move.m_id)
            || JxSkillInfo.ParentalBondNoEffect(move.Id)
        )
            return false;

        // Target types 3 to 5 are the moves that strike several sides at once.
        return !Store.IsMultyPvp() || (int)entity.GetCurrUseSkillTargetType(null) is not (3 or 4 or 5);
    }

    /// <summary>Whether the unit's normal move counts as one of its own type.</summary>
    public static bool IsTriggerGalvanize(JxCharacterEntity entity) =>
        entity.Has(Galvanize)
        && entity.Is(JxRBElementType.E_ELECTRIC)
        && entity.GetCurrUseSkillInfo()?.Element == JxRBElementType.E_NORMAL;

    /// <summary>
    /// Searches the list from the start on each call and gives the first row with the id, or null.
    /// Callers handle the null themselves.
    /// </summary>
    private static JxRbAbilityData? RowOf(Characteristic cid) =>
        JxUIDataMgr.Instance.m_JxPropertyInfo.m_RbAbilityList.Find(row => row.m_rbAbilityId == (int)cid);

    /// <summary>Announces that the unit's characteristic has stopped something.</summary>
    private static bool Stops(JxCharacterEntity owner, string tipKey)
    {
        owner.Tip(tipKey);
        return true;
    }

    /// <summary>Announces the unit's characteristic and changes one of its stages.</summary>
    private static void Boost(JxCharacterEntity owner, string tipKey, BuffType stage, int amount = 1)
    {
        owner.Tip(tipKey);
        owner.ChangeStage(stage, amount);
    }
}
