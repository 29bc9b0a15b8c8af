/*
 * Builds a unit for battle from the description of its wave. SetProperty drives the whole run: it
 * takes over the card, the local character and the held item first, because the later steps read
 * them, then sets stats, body size, HP, moves and the statuses carried in. HP goes in after the
 * stats, and a mythical trial's bonuses come after both, since they work on the values already in
 * place. The share of HP left is recorded only once those bonuses are in.
 */
namespace Fernreach.Client.Battle.Units;

public partial class JxCharacterEntity
{
    private const float MaxBodyHeight = 3;
    /// <summary>
    /// The creature's own bonus is added to this, so a bonus of 0.25 gives critical hits a factor
    /// of 1.75.
    /// </summary>
    private const float BaseCriticalDamage = 1.5f;

    /// <summary>The duration of the statuses that a creature brings into the battle.</summary>
    private const int SavedStatusTurns = 99999999;

    /// <summary>Trial bonuses 1 to 6 add to the player's stats; the same six, this much higher, multiply the enemy's.</summary>
    private const int EnemyTrialBonusOffset = 7;

    /// <summary>Fills the unit from its description. The model and the side must be in place.</summary>
    public void SetProperty(JxBattleWaveInfo.Property property, CampType campType)
    {
        m_eCamp = campType;
        m_eDirection = IsPlayers ? Direction.E_RIGHT : Direction.E_LEFT;
        m_emojiList = property.emojiList;
        TakeRecords(property);
        CreateZSkill();
        m_injuryList.Clear();
        m_historySkillList.Clear();
        ResetProtectBufferRate();
        ResetAblityLv();

        var launch = Battle.m_currInstanceInfo;
        var type = Battle.GetCurrInstanceType();
        // Without launch information the comparison gives false, so the unit does not count as
        // starting fresh.
        bool startsFresh = launch?.m_isFullHpAndState == true;
        bool isChampion = type == JxInstanceType.E_CHAMPION;
        // Decides whether HP and PP come from the card as last saved. In a PvE battle that does
        // not start fresh only the player's units keep their wear; in the remaining cases a
        // champion battle keeps it for both sides and the others for neither.
        bool keepsWear = Battle.IsPveCurrInstance() && !startsFresh ? IsPlayers : isChampion;
        SetDefaultHp(property.m_ability.m_hp);
        TakeStats(property.m_ability);
        TakeBodySize(property.m_bodyHeight);
        // A card saved with no HP left must come in fainted, hence the check for death.
        SetCurrHp(keepsWear ? m_cardInfo.hp : property.m_ability.m_hp, updateview: false, checkDead: true);
        // Whoever comes in fainted has not fallen in this battle.
        m_playerEntity.m_deadInfoList.RemoveAll(death => death.m_entity == this);
        // Must follow the stats and HP, which it reads and raises, and come before the HP share is
        // taken.
        if (type == JxInstanceType.E_TYPE_MYTHICAL)
            FixedProperty(launch!);
        m_hpLeftPercent = HpPercent;

        TakeActiveSkills(keepsWear);
        TakeSpecialSkills();
        TakePassiveSkills(property);
        CreateDefaultEffects(ModleName);
        if (!startsFresh && !isChampion)
            foreach (var saved in m_cardInfo.buff.FindAll(status => status.buffId > 0))
                AddBufferDynamic((BuffType)saved.buffId, SavedStatusTurns, null, 1, 0);
        Init();
        SetMegaEvoInfo(m_cardInfo);
    }

    /// <summary>Applies the bonuses of a mythical trial.</summary>
    public void FixedProperty(JxInstanceItem.Info info)
    {
        // A missing list counts as no bonuses.
        foreach (int id in info.v_animalTrailBuffIDList ?? [])
        {
            if (JxLocalDataMgr.Instance.F_GetAnimalTrailBuffInfo(id) is not { } bonus)
                continue;
            int value = (int)bonus.m_buffValue;
            // A value of 20 adds 20 to a player's stat but multiplies an enemy's by 1.2, cut to a
            // whole number. Ids meant for the other side match no case in RaiseStat and change
            // nothing: on an enemy, id 3 becomes -4, while id 8 becomes 1.
            float factor = value / 100f + 1;
            if (IsPlayers)
                RaiseStat((PBCardAblityType)id, stat => stat + value);
            else if (m_eCamp == CampType.E_ENEMY)
                RaiseStat((PBCardAblityType)(id - EnemyTrialBonusOffset), stat => (int)(factor * stat));
        }
    }

    /// <summary>
    /// A null item adds no effect arguments. Those of a real item are appended to the list, which
    /// is not cleared here.
    /// </summary>
    public void SetEquipmentItemInfo(JxLocalItemInfo? itemInfo)
    {
        m_equipmentItemInfo = itemInfo;
        m_equipmentSpeArgs.AddRange(itemInfo?.m_equipEffectInfo?.m_speParaList ?? []);
    }

    /// <summary>
    /// Runs before the other steps of SetProperty, which rely on the card and the local character
    /// being set.
    /// </summary>
    private void TakeRecords(JxBattleWaveInfo.Property property)
    {
        m_cardInfo = property.m_cardInfo;
        // FindMaxAbility rates the creature by this clone instead of the live card.
        m_oldCardInfo = JxCharacterDataMgr.CloneCardInfo(m_cardInfo, true);
        m_localCharacter = property.m_localCharacter;
        m_localEnemyInfo = property.m_localEnemyInfo;
        m_starAblity = Creatures.GetStarUpgardeAbility(m_cardInfo.star);
        m_qualityAblity = Creatures.GetUpgardeAblity(m_cardInfo.quality);
        if (JxCharacterDataMgr.GetCardTakeExpendItemInfo(m_cardInfo) is { m_type: (int)ItemType.E_FRUIT } berry)
            m_autoUseBerries = berry;
        SetEquipmentItemInfo(JxCharacterDataMgr.GetCharacterEquipmentItemInfo(m_cardInfo));
        _characterName = m_localCharacter.m_name;
        // Must be known before the active moves are made, because Normalize changes their element.
        SetDefaultCharacteristicId((Characteristic)m_cardInfo.characteristicId);
        // A negative number means that the creature has no such element, and both fields stay as
        // they were.
        if (m_localCharacter.m_elementType1 >= 0)
            m_element1 = m_defaultElement1 = (JxRBElementType)m_localCharacter.m_elementType1;
        if (m_localCharacter.m_elementType2 >= 0)
            m_element2 = m_defaultElement2 = (JxRBElementType)m_localCharacter.m_elementType2;
    }

    /// <summary>
    /// The SetDefault methods fill the default and the current value together, so no separate step
    /// is needed for the current ones.
    /// </summary>
    private void TakeStats(JxCharacterAbility ability)
    {
        SetLv(ability.m_lv);
        SetDefaultPhysicalDamage(ability.m_physicalDmg);
        SetDefaultMagicalDamage(ability.m_magicalDmg);
        SetDefaultPhysicalDefend(ability.m_physicalDef);
        SetDefaultMagicalDefend(ability.m_magicalDef);
        SetDafaultSpeed(ability.m_speed);
        SetHitRate(1f);
        SetDodge(ability.m_dodge);
        SetBlock(ability.m_block);
        SetWeaknessAtkRate(ability.m_weaknessAtkRate);
        SetPenetration(ability.m_penetration);
        SetCriticalChance(ability.m_criticalRate);
        SetCriticalDamage(ability.m_criticalDmg + BaseCriticalDamage);
    }

    private void TakeBodySize(Vector2 size)
    {
        // A zero size keeps the width and height already in place. The cap on height holds in both
        // cases, so 4.2 becomes 3, while width has no cap.
        if (size != Vector2.Zero)
            (m_width, m_height) = (size.X, size.Y);
        m_height = Math.Min(m_height, MaxBodyHeight);
    }

    /// <summary>
    /// For HP the raised current value becomes the default as well, so the unit stands at its full
    /// HP afterwards. The other five change only the current value and leave the default alone.
    /// </summary>
    private void RaiseStat(PBCardAblityType stat, Func<int, int> raise)
    {
        switch (stat)
        {
            case PBCardAblityType.E_HP:
                int hp = raise((int)GetCurrHp());
                SetDefaultHp(hp);
                SetCurrHp(hp, updateview: false, checkDead: true);
                break;
            case PBCardAblityType.E_PHYDMG:
                m_currPhysicalDamage = raise(GetCurrPhysicalDamage());
                break;
            case PBCardAblityType.E_PHYDEF:
                m_currPhysicalDefend = raise(GetCurrPhysicalDefend());
                break;
            case PBCardAblityType.E_SPECIAL_DMG:
                m_currMagicalDamage = raise(GetCurrMagicalDamage());
                break;
            case PBCardAblityType.E_SPECIAL_DEF:
                m_currMagicalDefend = raise(GetCurrMagicalDefend());
                break;
            case PBCardAblityType.E_SPEED:
                m_speed = raise(GetSpeed());
                break;
        }
    }

    private void CreateZSkill()
    {
        // A card whose mega form comes from a Z move takes the move from that form; the rest use
        // their own character's.
        var megaForm = Creatures.IsZSkillMegaCardId(m_cardInfo.cardId)
            ? Creatures.GetLocalCharacter(m_cardInfo.megaCardId)
            : null;
        int skillId = (megaForm ?? m_localCharacter).m_zSkillId;
        if (skillId <= 0 || JxSkillDataMgr.SharedInstance.CreateSkillInfo(skillId)?.SkillRealClone() is not { } skill)
            return;
        // Type and owner are set on a clone, so they belong to this unit's move alone.
        skill.m_skillType = (int)SkillType1.E_Z_SKILL;
        skill.Owner = this;
        m_zSkillInfo = skill;
        // Only champion battles and the safari carry the Z move's PP over from the card; elsewhere
        // the clone keeps the PP it was made with.
        if (Battle.GetCurrInstanceType() == JxInstanceType.E_CHAMPION || IsInSafari)
            skill.m_currPPVal = m_cardInfo.zSkillPP;
    }

    private void TakeActiveSkills(bool keepPP)
    {
        var catalogue = JxSkillDataMgr.SharedInstance.GetSkillProperty()?.m_skillInfoList ?? [];
        foreach (var known in JxCharacterDataMgr.SortSkill(m_cardInfo.skills))
        {
            // A move known to the card but absent from the catalogue, or not an active one, is
            // left out without an error.
            var profile = catalogue.Find(row =>
                row.m_id == known.skillId && row.m_eSkillType == (int)SkillType.E_ACTIVE_SKILL
            );
            if (profile == null)
                continue;
            var skill = JxSkillInfo.Create(profile);
            skill.m_isPhysicalAtk = true;
            if (GetCharacteristicId() == Characteristic.Normalize)
                skill.m_elementType = (int)JxRBElementType.E_NORMAL;
            // Otherwise the move keeps the PP that it was created with.
            if (keepPP)
                skill.m_currPPVal = known.pp;
            m_activeSkillInfoList.Add(skill);
            m_effectInfoList.AddRange(skill.m_effectInfoList);
        }
        // The second list is separate, so adding or removing moves in one leaves the other alone,
        // but both hold the same move objects.
        m_defaultSkillInfoList.Clear();
        m_defaultSkillInfoList.AddRange(m_activeSkillInfoList);
    }

    private void TakeSpecialSkills()
    {
        // These are kept apart from the learned moves, with no PP and no element.
        foreach (var id in new[] { SkillId.Struggle, SkillId.NoPropertySkill })
        {
            if (JxSkillDataMgr.SharedInstance.CreateSkillInfo((int)id) is not { } skill)
                continue;
            skill.m_isPhysicalAtk = true;
            skill.m_currPPVal = 0;
            skill.m_elementType = (int)JxRBElementType.E_NOT_ELEMENT;
            m_specialSkillInfoList.Add(skill);
        }
    }

    private void TakePassiveSkills(JxBattleWaveInfo.Property property)
    {
        foreach (var skill in property.GetSkillInfoList(SkillType.E_PASSIVE_SKILL))
        {
            // A passive counts as physical when the physical attack is at least as high as the
            // magical, so a tie such as 80 to 80 is physical.
            skill.m_isPhysicalAtk = property.m_ability.m_physicalDmg >= property.m_ability.m_magicalDmg;
            skill.m_buffInfoList.ForEach(status => status.m_isPassive = true);
            m_passiveSkillInfoList.Add(skill);
        }
    }
}
