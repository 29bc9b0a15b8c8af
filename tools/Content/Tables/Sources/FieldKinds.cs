/*
 * Maps number fields to the enumeration whose names may stand for their values.
 * RecordMapper.Scalar asks Of about the field it is filling and passes the answer to the
 * vocabulary along with the text. A property whose own type is an enum skips this lookup, so only
 * plain number fields need an entry. The table is built once, when the class is first used, and is
 * only read after that.
 */
using System.Linq.Expressions;
using System.Reflection;
using Fernreach.Content.Maps;
using MonthCardPerk = Fernreach.Tables.Economy.MonthCardFunction;

namespace Fernreach.Content.Tables.Sources;

/// <summary>The number fields that hold an enumeration, so that sources can write "fire" for an element.</summary>
internal static class FieldKinds
{
    /// <summary>
    /// The key is the property itself, not its name: m_type means AttrType on JxLocalCharacterInfo,
    /// ItemType on JxLocalItemInfo and NpcType on JxLocalNpc, so each class needs its own entry.
    /// For a list such as m_skillIdList the type applies to each element, because AddRows hands the
    /// list's field on with every item. An entry only tells which names to look up; Scalar tests
    /// for defined members only where the property's own type is an enum. Setting a key twice keeps
    /// the later type without an error.
    /// </summary>
    private static readonly Dictionary<MemberInfo, Type> Kinds = new()
    {
        [Field<JxLocalCharacterInfo>(row => row.m_elementType1)] = typeof(JxRBElementType),
        [Field<JxLocalCharacterInfo>(row => row.m_elementType2)] = typeof(JxRBElementType),
        [Field<JxLocalActiveSkillInfo>(row => row.m_elementType)] = typeof(JxRBElementType),
        [Field<JxLocalItemEquipEffect>(row => row.m_elementType)] = typeof(JxRBElementType),
        [Field<JxLocalItemWembballEffect>(row => row.m_captureElementType)] = typeof(JxRBElementType),
        [Field<JxLocalDailyBuff>(row => row.m_validAttributeList)] = typeof(JxRBElementType),
        [Field<JxLocalRoadMuseum>(row => row.m_Element)] = typeof(JxRBElementType),
        [Field<JxLocalCharacterInfo>(row => row.m_type)] = typeof(AttrType),
        [Field<JxLocalCharacterInfo>(row => row.m_mainAttrType)] = typeof(MainAttrType),
        [Field<JxLocalCharacterInfo>(row => row.m_rare)] = typeof(PetRare),
        [Field<JxLocalHatchInfo>(row => row.m_quality)] = typeof(PetRare),
        [Field<JxLocalCharacterInfo>(row => row.m_killEndeavorType)] = typeof(PBCardAblityType),
        [Field<JxEffortValue>(row => row.m_BaseStatType)] = typeof(PBCardAblityType),
        [Field<JxLocalActiveSkillInfo>(row => row.m_id)] = typeof(SkillId),
        [Field<JxCharacterProfSkillInfo>(row => row.m_id)] = typeof(SkillId),
        [Field<JxLocalEnemyInfo>(row => row.m_skillIdList)] = typeof(SkillId),
        [Field<CreatureSource>(row => row.Moves)] = typeof(SkillId),
        [Field<JxLocalCharacterGrowSkillInfo>(row => row.m_skillId)] = typeof(SkillId),
        [Field<JxLocalCharacterStudySkillInfo>(row => row.m_skillId)] = typeof(SkillId),
        [Field<JxLocalZMoveInfo>(row => row.m_skillId)] = typeof(SkillId),
        [Field<JxRbAbilityData>(row => row.m_rbAbilityId)] = typeof(Characteristic),
        [Field<JxLocalAdditionalweight>(row => row.m_characteristicId)] = typeof(Characteristic),
        [Field<JxLocalActiveSkillInfo>(row => row.m_classType)] = typeof(ClassType),
        [Field<JxLocalActiveSkillInfo>(row => row.m_modeList)] = typeof(MoveMode),
        [Field<JxLocalBuffInfo>(row => row.m_buffType)] = typeof(BuffType),
        [Field<JxLocalEnemyInfo>(row => row.m_immuneDebuffIdList)] = typeof(BuffType),
        [Field<JxLocalBuffContext.Buff>(row => row.m_trigType)] = typeof(AddType),
        [Field<JxCharacterEmojiInfo>(row => row.m_type)] = typeof(EmojiType),
        [Field<JxLocalMegaEvoCntx.EffectInfo>(row => row.m_effectType)] = typeof(MegaEvoEffectType),
        [Field<JxLocalMegaEvoCntx.EffectInfo>(row => row.m_valueType)] = typeof(MegaEvoAddingType),
        [Field<JxLocalItemInfo>(row => row.m_type)] = typeof(ItemType),
        [Field<JxLocalItemInfo>(row => row.m_qulity)] = typeof(ItemQuality),
        [Field<JxLocalItemInfo>(row => row.m_useType)] = typeof(BattleUseType),
        [Field<JxLocalItemEquipEffect>(row => row.m_equipmentType)] = typeof(EquipmentType),
        [Field<JxLocalItemEquipEffect>(row => row.m_abilityIncTypes)] = typeof(EquipmentIncAbilityType),
        [Field<JxLocalItemMedicineEffect>(row => row.m_hpCoverType)] = typeof(HpCoverType),
        [Field<JxLocalItemMedicineEffect>(row => row.m_ppCoverType)] = typeof(PPRecoverType),
        [Field<JxLocalItemMedicineEffect>(row => row.m_statusRecover)] = typeof(StatusCoverType),
        [Field<JxLocalRBAreaInfo>(row => row.m_areaType)] = typeof(AreaType),
        [Field<JxLocalNpc>(row => row.m_type)] = typeof(NpcType),
        [Field<JxLocalNpc>(row => row.m_funcType)] = typeof(GameSystem),
        [Field<JxLocalTaskInfo>(row => row.questType)] = typeof(TaskKind),
        [Field<JxLocalSystemActiveInfo>(row => row.m_systemId)] = typeof(GameSystem),
        [Field<JxLocalSystemActiveInfo>(row => row.m_systemType)] = typeof(SystemType),
        [Field<JxLocalTypeValueInfo>(row => row.m_type)] = typeof(TypedConstant),
        [Field<JxLocalMonthCardInfo.MonthCard>(row => row.m_monthCardTpye)] = typeof(MonthCardType),
        [Field<JxLocalMonthCardInfo.MonthCard>(row => row.m_monthCardFunction)] = typeof(MonthCardPerk),
        [Field<JxLocalMonthCardInfo.MonthCardGift>(row => row.m_monthCardGiftId)] = typeof(MonthCardGiftType),
    };

    /// <summary>
    /// Null comes back both when there is no field, as for the keys and values of a dictionary, and
    /// when the field has no entry. In either case Scalar hands the vocabulary no enumeration.
    /// </summary>
    public static Type? Of(PropertyInfo? field) => field == null ? null : Kinds.GetValueOrDefault(field);

    /// <summary>
    /// Takes the property from an expression that is never run, so renaming a field without its
    /// entry breaks the build, not the lookup. Because the lambda returns object, a number is
    /// wrapped in a conversion whose operand is the member read; a list needs no such wrapper, and
    /// the body is used as it is. The lambda must read one member directly, or the cast fails while
    /// the table is being built.
    /// </summary>
    private static MemberInfo Field<T>(Expression<Func<T, object>> read) =>
        ((MemberExpression)((read.Body as UnaryExpression)?.Operand ?? read.Body)).Member;
}
