namespace Fernreach.Client.Battle.Actions;

public sealed partial class JxCommonRangeEntity
{
    /// <summary>A roll that no status's chance reaches.</summary>
    private const float HopelessRoll = 999;

    /// <summary>How far the held item that stores damage has come within the present use of a move.</summary>
    private enum GravityStep
    {
        Waiting,
        Stored,
        Released,
    }

    /// <summary>Launches one projectile for each projectile row and target, settling each hit as it does.</summary>
    /// <param name="isTargetDead">A target had already fainted, so no projectile will report the attack's end.</param>
    /// <returns>The last projectile's record.</returns>
    public JxBullet.Info? DoBulletProc(out bool isTargetDead)
    {
        isTargetDead = false;
        var aimedAt = Targets;
        if (aimedAt.Count == 0)
            return null;

        var move = m_currSkillClone!;
        var criticalStage = JxGameEntityUtils.GetHitVitalpartLevel(this, m_currUseSkillInfo);
        m_bulletGuid = Clock.FrameCount;
        move.Owner = this;
        WeatherMgr.Instance.WeatherAffectToAttackSkill(move, this);
        HandleSpeSkill(move);
        if (move.Id == SkillId.Curse && !IsContainElementType(JxRBElementType.E_GHOST))
            move.m_bulletList.Clear();

        // The move may have driven its target out for another; or its user may have fainted, and forgotten whom it aimed at.
        var targets = Targets is { Count: > 0 } current ? current : aimedAt;
        var basePower = move.m_skillPower;
        var gravity = GravityStep.Waiting;
        JxBullet.Info? last = null;
        foreach (var (index, row) in move.m_bulletList.Index())
        {
            foreach (var target in targets.Where(target => target != null))
            {
                if (target.IsDead())
                {
                    isTargetDead = true;
                    continue;
                }
                move.TargetAffectSkill(target, basePower, this);
                last = SettleHit(move, index, target, criticalStage);
                if (last.m_isHit)
                    UseGravityItem(last, ref gravity);
                if (Has(Characteristic.SheerForce) && !move.IsStatus)
                    last.m_buffInfoList.ForEach(status => status.m_rate = HopelessRoll);
                else
                    RollStatuses(last.m_buffInfoList);
                Launch(last, row, target);
            }
        }
        if (!isTargetDead)
            last?.m_destroyCallBack = ASBulletDestroyCallBack;
        return last;
    }

    private JxBullet.Info SettleHit(JxSkillInfo move, int rowIndex, JxCharacterEntity target, int criticalStage)
    {
        var hit = new JxBullet.Info { m_isFirstOne = rowIndex == 0, m_guid = m_bulletGuid };
        hit.SetInfo(move.m_bulletList[rowIndex], move, this);
        hit.SetTargetEntity(target);
        if (move.IsStatus && target.GetCharacteristicId(this) == Characteristic.MagicBounce)
        {
            hit.ChangeTargetEntity(this);
            // What is laid on the field stays where its user has laid it.
            if (!hit.m_buffInfoList.Exists(status => JxCharacterBuffer.IsFieldEffect(status.Type)))
                target.Tip("BATTLE_DLG_216");
        }
        hit.m_speed = GetBulletSpeed();
        hit.m_isHitVitalpart = IsCritical(move, target, criticalStage);
        hit.m_damage = GetCurrDamage(hit.m_isPhysical, hit.m_isHitVitalpart, OverlooksStages(target));
        hit.m_isHit = target.GetBulletCanHitMe(hit);

        // The second blow of a bonded pair lands exactly when the first does.
        if (rowIndex <= 1 && JxCharacteristicMgr.IsTriggerParentalBond(this))
        {
            if (hit.m_isFirstOne)
                m_isParentalBondFirstCanHit = hit.m_isHit;
            hit.m_isHit = m_isParentalBondFirstCanHit;
        }
        SettleDamage(hit, target);
        return hit;
    }

    private static void SettleDamage(JxBullet.Info hit, JxCharacterEntity target)
    {
        if (hit.m_isHit)
            hit.m_finalDamage = JxBattleDataMgr.CalcDamage(JxAttackCntx.Create(hit, target), out hit.m_tipStr);
    }

    /// <summary>Settles a hit now and leaves it with the unit's side, where a status launches it later.</summary>
    private void SetUpDelayedHit(JxSkillInfo move)
    {
        if (Targets is not [var target, ..] || move.m_bulletList is not [var row, ..])
            return;
        if (target.Has(BuffType.Protect))
        {
            BattleTips.Show("BATTLE_DLG_052");
            return;
        }
        var hit = new JxBullet.Info { m_guid = m_bulletGuid };
        hit.SetInfo(row, move, this);
        hit.m_speed = 0;
        hit.m_damage = GetCurrDamage(hit.m_isPhysical, false, OverlooksStages(target));
        hit.m_isHit = target.GetBulletCanHitMe(hit);
        SettleDamage(hit, target);
        hit.SetTargetEntity(target);
        m_playerEntity.AddBufferList(move.m_buffInfoList, this, this, hit);
    }

    private bool OverlooksStages(JxCharacterEntity target) =>
        target.Has(Characteristic.Unaware) && !JxCharacteristicMgr.IsUserExistMoldBreakerType(this);

    private bool IsCritical(JxSkillInfo move, JxCharacterEntity target, int stage)
    {
        // The draw comes first, whatever overrules it.
        var isCritical = JxGameUtils.IsHitVitalpart(stage) || move.Id is SkillId.StormThrow or SkillId.FrostBreath;
        if (target.GetCharacteristicId(this) is Characteristic.BattleArmor or Characteristic.ShellArmor)
            return false;
        return (Has(Characteristic.Merciless) && target.Has(BuffType.Poison))
            || (isCritical && !target.IsUnder(JxFieldBufferType.JxFieldBuffer_LuckyChant));
    }

    /// <summary>The item stores the first damage of several attacks and, once in a battle, adds it all to one of them.</summary>
    private void UseGravityItem(JxBullet.Info hit, ref GravityStep step)
    {
        if (
            step == GravityStep.Waiting
            && hit.m_finalDamage > 0
            && !m_haveReleasedGravityUp
            && GetEquipmetnItemInfo(true)?.m_equipEffectInfo
                is { m_equipmentType: (int)EquipmentType.E_GRAVITY_UP } item
        )
        {
            m_gravityUpDmg += (int)(hit.m_finalDamage * (1 + item.Argument(1)));
            m_haveReleasedGravityUp = ++m_gravityUpTurnCount == item.Argument(0);
            step = m_haveReleasedGravityUp ? GravityStep.Released : GravityStep.Stored;
        }
        if (step != GravityStep.Released)
            return;
        Tip("BATTLE_DLG_EQ_0015");
        hit.m_finalDamage += m_gravityUpDmg;
    }

    private void Launch(JxBullet.Info hit, JxCharacterProfBulletInfo row, JxCharacterEntity target)
    {
        hit.AimAt(target);
        var start =
            row.m_prefabPath == "" ? hit.m_targetPos
            : hit.m_isGenAtTarget ? target.Object.LocalPosition
            : Object.LocalPosition + MuzzleOffset(hit);
        JxBulletManager.CreateBullet(CreateBulletPrefab(row), start, hit);
    }

    private Vector3 MuzzleOffset(JxBullet.Info hit)
    {
        var offset = JxUtils.ParseVector3(hit.m_offsetPos);
        if (
            hit.m_offsetPos != ""
            && JxBulletManager.GetBulletOffset(ModleName, hit.m_offsetPosList) is var own
            && own != Vector3.Zero
        )
            offset = own;
        return GetDirection() == Direction.E_RIGHT ? offset : offset.WithX(-offset.X);
    }
}
