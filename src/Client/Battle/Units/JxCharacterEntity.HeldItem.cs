using static Fernreach.Tables.Items.EquipmentIncAbilityType;

namespace Fernreach.Client.Battle.Units;

public partial class JxCharacterEntity
{
    // Whom the status of a held item goes to, by the status row's effect type.
    private const int StatusOnHolder = 1;
    private const int StatusOnTarget = 2;

    /// <summary>What the colourful armour can inflict, in the order of the draw.</summary>
    private static readonly BuffType[] ArmourStatuses =
    [
        BuffType.Burn,
        BuffType.Freeze,
        BuffType.Paralysis,
        BuffType.Sleep,
        BuffType.Poison,
    ];

    /// <summary>What the held item does, while it can be used.</summary>
    public JxLocalItemEquipEffect? HeldEffect => GetEquipmetnItemInfo()?.m_equipEffectInfo;

    /// <summary>Whether the unit has anything that a blow can put out of use.</summary>
    private bool CanBeDisarmed =>
        (GetBerryItemInfo() != null && !Has(BuffType.KnockOff)) || (IsExistEquipmentItem(false) && !CannotBeLost);

    private bool CannotBeLost =>
        m_equipmentItemInfo?.m_equipEffectInfo?.Type >= EquipmentType.E_ADD_ATK_SATK_IN_TURN_START;

    /// <summary>Whether the unit has a held item that it can use.</summary>
    /// <param name="checkInvalidEq">Also ask whether an opponent's item jams it.</param>
    public bool IsExistEquipmentItem(bool checkInvalidEq = true)
    {
        if (m_equipmentItemInfo == null)
            return false;
        if (!CannotBeLost && (Has(BuffType.KnockOff) || Has(BuffType.Embargo)))
            return false;
        return !checkInvalidEq || !Battle.IsExistInvalidOppEqupment(GetBattleIndex());
    }

    /// <summary>Whether the unit's item jams those of its opponents.</summary>
    public bool IsExistInvalidEqItem() =>
        m_equipmentItemInfo?.m_equipEffectInfo?.Type == EquipmentType.E_ADD_ATK_SATK_AND_EMM_EQUIPMENT;

    public JxLocalItemInfo? GetEquipmetnItemInfo(bool checkInvalidEq = true) =>
        IsExistEquipmentItem(checkInvalidEq) ? m_equipmentItemInfo : null;

    public EquipmentType GetEquipmentType()
    {
        if (GetEquipmetnItemInfo() is not { } item)
            return EquipmentType.E_NONE;
        if (item.m_equipEffectInfo is { Type: not EquipmentType.E_NONE } effect)
            return effect.Type;
        JxStringUtils.LogError(
            $"The held item {item.m_id} has no {(item.m_equipEffectInfo == null ? "effect" : "kind of effect")}."
        );
        return EquipmentType.E_NONE;
    }

    /// <summary>Whether the unit has a usable item of this type.</summary>
    public bool Holds(EquipmentType type) => HeldEffect?.Type == type;

    public JxLocalBuffInfo? GetEquipmentBuffInfo(bool checkInvalidEq = true) =>
        GetEquipmetnItemInfo(checkInvalidEq)?.m_equipEffectInfo is { m_buffId: > 0 } effect
            ? JxSkillDataMgr.SharedInstance.GetBuffInfo(effect.m_buffId)
            : null;

    /// <summary>Whether an item of the unit's strengthens its draining moves. None of the game's items does.</summary>
    public bool IsEquipBigRoot() => false;

    public bool IsEquipmentMatchElement(List<int> elements) =>
        Covers(elements, m_element1) || Covers(elements, m_element2);

    /// <summary>The damage factor that the item gives to moves of an element.</summary>
    public float GetEquipmentElementInc(JxRBElementType elementType) =>
        HeldEffect is { Type: EquipmentType.E_INC_SKILL_ELEMENT } effect
        && effect.m_elementType.Contains((int)elementType)
            ? effect.m_skillIncreaseCoe
            : 1;

    /// <summary>The critical-hit stages that the item gives to moves of an element.</summary>
    public int GetEquipmentSkillHitHeartRate(JxRBElementType skillEle) =>
        HeldEffect is { Type: EquipmentType.E_INC_SKILL_HIT_HEART_RATE } effect
        && Covers(effect.m_elementType, skillEle)
        && effect.m_abilityIncTypes.Contains((int)E_INC_HIT_HEART_RATE)
        && SuitsSpecies(effect)
            ? effect.m_abilityIncLv
            : 0;

    public float GetEquipmentAbilityIncLv(EquipmentIncAbilityType type) =>
        type is >= E_INC_PHYSICAL_ATK and <= E_INC_HIT_HEART_RATE ? BoostOf(type)?.m_abilityIncLv ?? 0 : 0;

    public float GetEquipmentAbilityIncPercent(EquipmentIncAbilityType type) =>
        BoostOf(type) is { } effect
            ? effect.m_abilityIncPercents.ElementAtOrDefault(effect.m_abilityIncTypes.IndexOf((int)type))
            : 0;

    /// <summary>The fraction that the statuses given by the held item add to a stat.</summary>
    public float GetEqupmentBuffAddAbVal(EquipmentIncAbilityType type)
    {
        if (!IsExistEquipmentItem())
            return 0;
        float attackAndDefence = ValueOf(BuffType.EQ_ADD_ATK_DEF_VAL_UNLIMIT);
        float attacks = ValueOf(BuffType.EQ_ADD_ATK_SATK_VAL_LIMIT);
        float jammingAttacks = ValueOf(BuffType.EQ_ADD_ATK_SATK_VAL_UNLIMIT_INVALID_OPP_EQ);
        float defences = ValueOf(BuffType.EQ_ADD_DEF_SDEF_VAL_UNLIMIT);
        return type switch
        {
            E_INC_PHYSICAL_ATK => attackAndDefence + attacks + jammingAttacks,
            E_INC_PHYSICAL_DEF => attackAndDefence + defences,
            E_INC_MAGICAL_ATK => attacks + jammingAttacks,
            E_INC_MAGICAL_DEF => defences,
            E_INC_SPEED => ValueOf(BuffType.EQ_ADD_SPD_VAL_UNLIMIT),
            _ => 0,
        };

        float ValueOf(BuffType status) => FindBuffer(status)?.GetInfo().m_buffValue ?? 0;
    }

    /// <summary>The damage that the attacker's item adds to a hit.</summary>
    public static float EquipmentDamageAdd(float orgDamage, JxCharacterEntity attacker, JxCharacterEntity targetEnttiy)
    {
        if (orgDamage <= 0 || attacker.HeldEffect is not { } effect)
            return 0;
        (double factor, string? tip) = effect.Type switch
        {
            EquipmentType.E_POWER_DICE => (effect.Argument(0), "BATTLE_DLG_EQ_0021_1"),
            EquipmentType.E_BLOOD_BADGE => (
                1 - (double)attacker.GetCurrHp() / attacker.GetDefaultHp(),
                "BATTLE_DLG_EQ_0022"
            ),
            EquipmentType.E_LOCK_CRYSTAL when targetEnttiy.Has(BuffType.PartiallyTrapped) => (
                effect.Argument(0),
                "BATTLE_DLG_EQ_0013_2"
            ),
            _ => (0, (string?)null),
        };
        if (tip != null)
            attacker.Tip(tip);
        return (float)factor * orgDamage;
    }

    /// <returns>The damage that is left once the target's item has had its chance to throw it back.</returns>
    public static float EquipmentDamageSub(float orgDamage, JxCharacterEntity attacker, JxCharacterEntity target)
    {
        if (
            orgDamage <= 0
            || target.HeldEffect is not { Type: EquipmentType.E_REFLECT_GUARD } guard
            || !Triggers(guard)
        )
            return orgDamage;
        target.Tip("BATTLE_DLG_EQ_0018");
        attacker.DecCurrHp(-orgDamage);
        return 0;
    }

    /// <summary>What the items of both units do after a hit that did damage.</summary>
    public static void BeHittedEquipmentProc(JxBullet bullet, JxCharacterEntity targetEntity)
    {
        var info = bullet.GetInfo();
        if (info.m_owner is { } attacker && attacker.UseItemOnHitting(targetEntity, info.m_isHitVitalpart))
            targetEntity.UseItemOnBeingHit(attacker, info.m_isHitVitalpart);
    }

    /// <summary>Gives the status of the unit's item to a unit, by the item's chance.</summary>
    [Unused]
    public void AddEquipmentBuff(JxCharacterEntity entity)
    {
        if (GetEquipmentBuffInfo() is { } status && Triggers(HeldEffect!))
            entity.AddBufferDynamic((BuffType)status.m_buffType, DrawDuration(status), null, 1, 0);
    }

    public void DoFirstAppearEquipmentBuffProc()
    {
        if (m_appearTime != 1 || Holds(EquipmentType.E_FIRE_BLADE))
            return;
        if (Holds(EquipmentType.E_CONFUSED))
        {
            AddBufferDynamic(BuffType.Confused, JxGameUtils.RandomRange(1, 5), null, 1, 0);
            AttackLevel = 1;
            return;
        }
        TakeOwnItemStatus(checkInvalidEq: false, type =>
            type is >= BuffType.EQ_ADD_SPD_VAL_UNLIMIT and <= BuffType.EQ_ADD_ATK_SATK_VAL_UNLIMIT_INVALID_OPP_EQ
        );
    }

    private static bool Triggers(JxLocalItemEquipEffect effect) => JxGameUtils.ProbabilityHappend(effect.m_buffHitRate);

    private static int DrawDuration(JxLocalBuffInfo status) => JxGameUtils.RandomRange(status.m_time, status.m_maxTime);

    private static BuffType Toss(BuffType onOne, BuffType onZero) =>
        JxGameUtils.RandomRange(0, 1) == 1 ? onOne : onZero;

    private static bool Covers(List<int> elements, JxRBElementType element) =>
        elements.Contains((int)JxRBElementType.E_ALL)
        || (element != JxRBElementType.E_NONE && elements.Contains((int)element));

    private bool SuitsSpecies(JxLocalItemEquipEffect effect) =>
        effect.m_requirePetIdList is not [> 0, ..]
        || JxCharacterDataMgr.SpeciesOf(m_cardInfo)?.IsOf(effect.m_requirePetIdList) == true;

    /// <summary>The held item's effect, if it raises this stat of this unit.</summary>
    private JxLocalItemEquipEffect? BoostOf(EquipmentIncAbilityType stat) =>
        HeldEffect is { Type: EquipmentType.E_INC_BASE_ABILITY } effect
        && IsEquipmentMatchElement(effect.m_elementType)
        && effect.m_abilityIncTypes.Contains((int)stat)
        && SuitsSpecies(effect)
            ? effect
            : null;

    // The chance is drawn before the type is looked at, so that every client makes the same number of draws.
    private void TakeOwnItemStatus(bool checkInvalidEq, Predicate<BuffType> isDue)
    {
        if (GetEquipmentBuffInfo(checkInvalidEq) is not { m_buffEffectType: StatusOnHolder } status)
            return;
        var effect = m_equipmentItemInfo!.m_equipEffectInfo!;
        var type = (BuffType)status.m_buffType;
        if (Triggers(effect) && isDue(type))
            AddBufferDynamic(type, DrawDuration(status), this, 1, effect.Argument(0), ignoreFullMetalBody: true);
    }

    /// <returns>False when the target's item gets no chance to react.</returns>
    private bool UseItemOnHitting(JxCharacterEntity target, bool isCritical)
    {
        if (HeldEffect is not { } effect)
            return true;
        if (GetEquipmentBuffInfo() is { m_buffEffectType: StatusOnTarget } status)
            return !Triggers(effect) || InflictItemStatus(effect, status, target);
        switch (effect.Type)
        {
            case EquipmentType.E_DEC_AB_LV_WHEN_HIT when Triggers(effect):
                target.Receive(Toss(BuffType.DecreasePhysicalDefLv, BuffType.DecreaseSpecialDefLv), this, -1);
                break;
            case EquipmentType.E_ADD_ATK_OR_SATK_WHEN_CRITICAL_HIT when isCritical:
                RaiseEitherAttack();
                break;
            case EquipmentType.E_FIRE_BLADE when Triggers(effect):
                Tip("BATTLE_DLG_EQ_0012");
                Receive(BuffType.IncreaseHitHeartLv, this, 1);
                break;
        }
        return true;
    }

    private bool InflictItemStatus(JxLocalItemEquipEffect effect, JxLocalBuffInfo status, JxCharacterEntity target)
    {
        if (effect.Type == EquipmentType.E_LOCK_CRYSTAL)
        {
            if (target.Has(BuffType.PartiallyTrapped))
                return false;
            Tip("BATTLE_DLG_EQ_0013_1");
        }
        target.AddBufferDynamic(
            (BuffType)status.m_buffType,
            DrawDuration(status),
            this,
            1,
            (int)status.m_propertyValue
        );
        return true;
    }

    private void UseItemOnBeingHit(JxCharacterEntity attacker, bool isCritical)
    {
        if (HeldEffect is not { } effect)
            return;
        switch (effect.Type)
        {
            case EquipmentType.E_ADD_ATK_DEF_AND_THORNS_WHEN_BE_HIT when IsDead():
                attacker.DecCurrHp(-HpShare(effect.Argument(1)));
                break;
            case EquipmentType.E_THORNS_WHEN_HURT_BY_DIRECT_DMG:
                attacker.BeHitByThorns(effect.Argument(0));
                break;
            case EquipmentType.E_ADD_ATK_OR_SATK_WHEN_CRITICAL_HIT when isCritical:
                RaiseEitherAttack();
                break;
            case EquipmentType.E_ADD_SPEED_AND_RAND_DODGE_WHEN_BE_HIT
                when JxGameUtils.ProbabilityHappend(effect.Argument(1)) && !mCurrTurnAddEqDodgeBuff:
                mCurrTurnAddEqDodgeBuff = true;
                Receive(BuffType.IncreaseDodgeLv, this, 1);
                break;
            case EquipmentType.E_COLORFUL_ARMAR when attacker != this && Triggers(effect):
                Tip("BATTLE_DLG_EQ_0014");
                attacker.Receive(ArmourStatuses[JxGameUtils.RandomRange(0, ArmourStatuses.Length - 1)], this);
                break;
            case EquipmentType.E_SILENCE_AMULET when HasMajorStatus && Triggers(effect):
                Tip("BATTLE_DLG_EQ_0017");
                RemoveAllExcBuffer();
                break;
        }
    }

    private void RaiseEitherAttack() =>
        Receive(Toss(BuffType.IncreaseSpecialAtkLv, BuffType.IncreasePhysicalAtkLv), this, 1);
}
