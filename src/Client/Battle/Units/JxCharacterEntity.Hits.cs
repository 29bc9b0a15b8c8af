using static Fernreach.Client.Battle.Rules.JxFieldBufferType;

namespace Fernreach.Client.Battle.Units;

public partial class JxCharacterEntity
{
    // The letters of the floating-text font that stand for whole words.
    private const string MissGlyph = "j";
    private const string NoEffectGlyph = "f";
    private const string WeakHitGlyph = "g";
    private const string StrongHitGlyph = "i";

    private const int GrudgePPLoss = 4;

    public List<Injury> InjuryList => m_injuryList;

    public void SetAssuranceEffective(bool isEffective) => m_isAssuranceEffective = isEffective;

    public bool IsAssuranceEffectived() => m_isAssuranceEffective;

    /// <summary>Everything that happens when a projectile reaches the unit.</summary>
    public void BeHittedProc(JxBullet? bullet)
    {
        if (bullet is null || bullet.GetInfo().m_targetEntity != this || m_isInvinsible)
            return;
        var info = bullet.GetInfo();
        var skill = info.m_bulletSkillInfo!;
        float elementFactor = JxRBElementCntx.GetElementFactor(info.m_owner, skill, this);
        if (skill.Id is SkillId.Scald or SkillId.SteamEruption)
            RemoveBuffer(BuffType.Freeze);
        if (info.m_isEffectOnly)
        {
            TakeStatusHit(bullet);
            return;
        }
        // Once a kick of the three has missed, so have the rest.
        if (skill.Id == SkillId.TripleKick && info.m_guid == m_behitBulletGuid && m_behitMiss)
            return;
        m_behitBulletGuid = info.m_guid;
        m_behitMiss = !info.m_isHit;
        if (m_behitMiss)
            TakeMiss(info, skill);
        else if (JxCharacteristicMgr.DoBeHitCharacteristicProc(bullet, this))
            info.m_owner?.NoteImmunity(skill.Id, this);
        else
            TakeDamagingHit(bullet, skill, elementFactor);
    }

    /// <summary>Applies a hit's damage and what follows from it.</summary>
    /// <returns>The damage taken.</returns>
    public float BeHitted(int skillId, JxBullet bullet)
    {
        var info = bullet.GetInfo();
        var (attacker, skill) = (info.m_owner!, info.m_bulletSkillInfo!);
        if (attacker == this && Has(BuffType.Confused) && Holds(EquipmentType.E_FOCUS_BAND))
        {
            Tip("BATTLE_DLG_10032");
            return 0;
        }
        float damage = DecCurrHp(bullet);
        if (skill.Has(MoveMode.E_ONE_HIT_KILL))
            damage = TakeKnockOutBlow(attacker, skill, damage);
        m_injuryList.Add(
            new()
            {
                CardId = attacker.m_cardInfo.id,
                m_attacker = attacker,
                Round = JxBattleDataMgr.m_staTurnCount,
                Type = skill.m_classType,
                SkillId = skillId,
                InjuryValue = damage,
            }
        );
        m_isAssuranceEffective |= attacker == this || IsOpponentOf(attacker);
        if (IsDead())
        {
            FallTo(attacker, skillId, damage);
            return damage;
        }
        attacker.CountDamageDealt(damage);
        if (IsAutoAddHpBerries())
            BerriesAutoAddHp();
        if (IsIdle() || m_battleState == JxEntityBattleState.E_BE_HITTED)
            m_stateMachine.ChangeState(new JxCharacterEntity_BeHittedState());
        return damage;
    }

    /// <summary>Says how well a hit works; true when it has no effect at all.</summary>
    public bool BeHitElementType(float elementFactor, JxBullet bullet, JxSkillInfo bulletskill)
    {
        if (SkillNoEffectByType(bulletskill))
            return Refuse("BATTLE_DLG_040");
        if (SkillsNoEffectByRepeat(bulletskill, out string text))
        {
            JxGameUtils.ShowBattleTips(text, null);
            return true;
        }
        if (elementFactor != 0 || SkillIgoreType(bulletskill))
        {
            // A guard lets nothing through that could be strong or weak.
            if (bulletskill.m_skillPower <= 0 || IsProtectedFrom(bulletskill))
                return false;
            if (elementFactor is <= 0.25f or > 1)
                BattleTips.Show(elementFactor > 1 ? "BATTLE_DLG_008" : "BATTLE_DLG_007");
            if (bullet.GetInfo().m_isHitVitalpart)
                BattleTips.Show("BATTLE_DLG_038");
            return false;
        }
        if (
            bulletskill.Element == JxRBElementType.E_GROUND
            && IsContainElementType(JxRBElementType.E_FLYING)
            && IsInGround(this)
        )
            return false;
        TipAlone("BATTLE_DLG_040");
        bullet.BulletDoThorns(0);
        bulletskill.HandleContinusSkillFaild();
        return true;
    }

    public bool SkillNoEffectByType(JxSkillInfo skill) => SkillNoEffectByType(skill.m_id);

    public bool SkillNoEffectByType(int skillId) =>
        (SkillId)skillId switch
        {
            var id when MoveFamilies.SparesLeaf(id) => IsContainElementType(JxRBElementType.E_GRASS),
            SkillId.ThunderWave => IsGroundType(),
            _ => false,
        };

    public bool SkillsNoEffectByRepeat(JxSkillInfo skill, out string text)
    {
        bool isRepeat = skill.Id == SkillId.LeechSeed && Has(BuffType.LeechSeed);
        text = isRepeat ? BattleTips.Text("BATTLE_DLG_041") : "";
        return isRepeat;
    }

    public static bool SkillIgoreType(JxSkillInfo skill) => skill.Id == SkillId.Bide || skill.IsStatus;

    /// <summary>Hands out the statuses that a projectile carries.</summary>
    public void BeHitAddBuffer(JxBullet bullet, float damage)
    {
        var info = bullet.GetInfo();
        var (attacker, skill, statuses) = (info.m_owner!, info.m_bulletSkillInfo!, info.m_buffInfoList);
        if (IsHiddenFrom(attacker) && !skill.Has(MoveMode.E_SOUND))
        {
            TipAlone("BATTLE_DLG_045");
            return;
        }
        if (damage > 0 && statuses is [{ m_targetType: (int)TargetType.E_TO_MYSELF }, ..])
        {
            attacker.AddBufferList(statuses, attacker, 0);
            return;
        }
        if (IsDead() || IsProtectedFrom(skill))
            return;
        if (!Has(BuffType.Protect))
        {
            if (SideHas(JxFieldBuffer_Mist))
                statuses.RemoveAll(status => JxCharacterBuffer.IsReduceAbilityBuffer(status.Type));
            if (Has(BuffType.MagicCoat) && JxSkillInfo.CanReboundByMagicCoat(skill.Id))
            {
                attacker.AddBufferList(statuses, this, 0);
                return;
            }
        }
        AddBufferList(statuses, attacker, (int)skill.m_skillPower);
    }

    /// <summary>Chases the unit off the field if the move does that; true when a switch was started.</summary>
    public bool DoHurtAndEscapeSkillEvent(JxSkillInfo skillInfo)
    {
        bool isDeaf = skillInfo.Has(MoveMode.E_SOUND) && Has(Characteristic.Soundproof);
        if (IsDead() || !JxSkillInfo.IsHurtAndEscapeSkill(skillInfo.Id) || Has(BuffType.Ingrain) || isDeaf)
            return false;
        if (Has(Characteristic.SuctionCups))
            TipAlone("BATTLE_DLG_089");
        else if (Battle.IsMultyPvp())
        {
            if (!Has(BuffType.MagicCoat))
                Messenger.Broadcast(JxMacro.E_REAL_PVP_FORCE_CHANGE_RB, this);
        }
        else if (IsBossImmuneTo(skillInfo.Id))
            TipAlone("BATTLE_TIP_0034", skillInfo.m_name);
        else
            return JxBattleEntityManager.GetInstance()?.ForceToChangeRB(m_eCamp, skillInfo.Id) ?? false;
        return false;
    }

    /// <summary>Whether the rules of a boss battle shield this unit from a move.</summary>
    public bool IsBossImmuneTo(SkillId skillId) => IsBarredByBoss(skillId, m_eCamp);

    private void TakeStatusHit(JxBullet bullet)
    {
        if (!bullet.GetInfo().m_isHit)
            BattleTips.Show("BATTLE_DLG_017");
        else if (!JxCharacteristicMgr.DoDebuffHitCharacteristicProc(bullet, this))
        {
            ShowImpact(bullet);
            BeHitAddBuffer(bullet, 0);
        }
    }

    private void TakeMiss(JxBullet.Info info, JxSkillInfo skill)
    {
        info.m_isMiss = true;
        skill.HandleContinusSkillFaild();
        BattleTips.Show("BATTLE_DLG_017");
        ShowGlyph(MissGlyph);
        if (info.m_owner?.m_historySkillList is [.., var lastUse])
            lastUse.IsFaild = true;
    }

    private void TakeDamagingHit(JxBullet bullet, JxSkillInfo skill, float elementFactor)
    {
        var info = bullet.GetInfo();
        ShowImpact(bullet);
        JxGameEntityUtils.BeHittedSpeSkillProc(bullet, this, out bool takesStatuses);
        if (BeHitElementType(elementFactor, bullet, skill))
        {
            ShowGlyph(NoEffectGlyph);
            info.m_owner?.NoteImmunity(skill.Id, this);
            return;
        }
        float damage = BeHitted(info.m_skillId, bullet);
        if (damage > 0)
        {
            ShowDamage(damage, skill.IsFixed ? 1 : elementFactor);
            ReactToHurt(bullet, damage);
        }
        else if (!IsDead() && JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(skill.m_id)?.m_power > 0)
            ShowGlyph(NoEffectGlyph);
        DoHurtAndEscapeSkillEvent(skill);
        bullet.BulletDamgeResult(damage);
        bullet.BulletDoThorns(damage);
        if (info.m_buffInfoList.Count > 0 && IsHiddenFrom(info.m_owner!))
            TipAlone("BATTLE_DLG_045");
        else if (info.m_buffInfoList.Count > 0 && takesStatuses)
            BeHitAddBuffer(bullet, damage);
        if (info.m_isShake)
            Messenger.Broadcast(
                JxMacro.CST_BATTLE_SHAKE_SCREEN_BY_TIME,
                info.m_shakeTime,
                info.m_shakeDelay,
                info.m_shakePos
            );
    }

    private void ReactToHurt(JxBullet bullet, float damage)
    {
        BeHittedEquipmentProc(bullet, this);
        JxCharacteristicMgr.DoBeHurtCharacteristicProc(bullet, this, damage);
        m_playerEntity.DoFlameBurstProc((SkillId)bullet.GetInfo().m_skillId);
        foreach (var status in m_buffList.ToArray())
            status.DoBufferActionBeHited(bullet);
    }

    private float TakeKnockOutBlow(JxCharacterEntity attacker, JxSkillInfo skill, float damage)
    {
        if (GetCharacteristicId(attacker) == Characteristic.BraveShield)
        {
            TipAlone("BATTLE_DLG_300");
            return 0;
        }
        // The guard has said so already.
        if (Has(BuffType.Protect))
            return 0;
        if (IsCoveredBySubstitute(attacker, skill))
        {
            TipAlone("BATTLE_DLG_044");
            m_substituteHp = 0;
            return damage;
        }
        long hp = GetCurrHp();
        long left = Has(BuffType.Endure) ? 1 : 0;
        SetCurrHp(left, updateview: true, checkDead: false);
        return hp - left;
    }

    private void FallTo(JxCharacterEntity attacker, int skillId, float damage)
    {
        if (Has(BuffType.DestinyBond))
        {
            long lost = attacker.GetCurrHp();
            attacker.SetCurrHp(0, updateview: true, checkDead: true);
            attacker.ShowLoss($"-{lost}");
        }
        if (Has(BuffType.Grudge) && attacker.GetSkillInfoById(skillId) is { } resented)
        {
            resented.m_currPPVal = Math.Max(resented.m_currPPVal - GrudgePPLoss, 0);
            Messenger.Broadcast(JxMacro.CST_BATTLE_UPDATE_CURR_ENTITY, attacker);
        }
        if (skillId == (int)SkillId.FellStinger)
            attacker.Receive(BuffType.IncreasePhysicalAtkLv, attacker, 3);
        if (IsInDeadState)
            return;
        attacker.CountDamageDealt(damage);
        ChangeToDeadState();
        if (attacker.Has(Characteristic.Moxie))
        {
            attacker.TipAlone("BATTLE_DLG_254");
            attacker.Receive(BuffType.IncreasePhysicalAtkLv, attacker, 1);
        }
        else if (attacker.Has(Characteristic.BeastBoost))
            AddAbilityByBeastBoost(attacker, attacker.FindMaxAbility());
    }

    private void CountDamageDealt(float damage)
    {
        m_reActDamages = Maths.RoundToInt(damage);
        m_damageStatistics += m_reActDamages;
    }

    private void ShowDamage(float damage, float elementFactor)
    {
        if (elementFactor is < 1 or >= 2)
            ShowGlyph(elementFactor is > 0 and < 1 ? WeakHitGlyph : StrongHitGlyph);
        ShowLoss($"-{damage}");
    }

    private void ShowGlyph(string glyph) => CurHudText?.ShowCurText(glyph, 0, BattleFontType.F_OTHER_FONT);
}
