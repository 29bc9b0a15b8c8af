/*
 * Lets a unit take on another's battle values, undo that, and settle or hand on its effects when
 * it leaves. SetPropertyByTransform overwrites the current values, while the m_default fields keep
 * the unit's own for ResetToSelfFromTransform to copy back. ChangePetHandleBuff runs on the
 * leaving unit, PassStatusByBatonPassSkill on the arriving one. The latter reads the leaver's
 * stages and doll, so it has to come before DoActionBeChange on the leaver, which clears both.
 */
namespace Fernreach.Client.Battle.Units;

// Turning into another creature, and leaving the field for one.
public partial class JxCharacterEntity
{
    private const int CopiedMovePP = 5;
    private const float RegeneratorHeal = 0.333f;

    public bool IsTransformStatus() => Has(BuffType.Transform);

    /// <summary>
    /// Copies only current values; HP is left alone, and the Transform status, by which
    /// ReturnToOwnForm knows that there is something to undo, is not added here.
    /// </summary>
    public void SetPropertyByTransform(JxCharacterEntity target)
    {
        m_currPhysicalDamage = target.m_currPhysicalDamage;
        m_currPhysicalDefend = target.m_currPhysicalDefend;
        m_currMagicalDamage = target.m_currMagicalDamage;
        m_currMagicalDefend = target.m_currMagicalDefend;
        m_speed = target.m_speed;
        CopyStatStages(target);
        // Each move is cloned, since the next line writes PP into the copies and would otherwise
        // change the target's own moves.
        m_activeSkillInfoList = target.m_activeSkillInfoList.ConvertAll(skill => skill.Clone());
        m_activeSkillInfoList.ForEach(skill => skill.m_currPPVal = skill.m_maxPPVal = CopiedMovePP);
        (m_element1, m_element2, m_element3) = (target.m_element1, target.m_element2, target.m_element3);
        m_currCharacteristicId = target.m_currCharacteristicId;
    }

    public void ResetToSelfFromTransform()
    {
        m_currPhysicalDamage = m_defaultPhysicalDamage;
        m_currPhysicalDefend = m_defaultPhysicalDefend;
        m_currMagicalDamage = m_defaultMagicalDamage;
        m_currMagicalDefend = m_defaultMagicalDefend;
        m_speed = m_defaultSpeed;
        ResetElement();
        DoActiveSkillToDefault();
        ResetAblityLv();
        RecoverAvatar();
        ResetCharacteristicId();
    }

    /// <summary>
    /// The list is new but holds the same move objects as the default list, so PP spent on them
    /// stays spent after a reset.
    /// </summary>
    public void DoActiveSkillToDefault() => m_activeSkillInfoList = [.. m_defaultSkillInfoList];

    /// <summary>Forgets what lasts only while the unit stays on the field.</summary>
    public void DoActionBeChange()
    {
        // Restores a transformed unit only; the stages, moves and elements are reset again below
        // for a unit that never transformed.
        ReturnToOwnForm();
        ResetAblityLv();
        m_isPursuited = false;
        DoActiveSkillToDefault();
        m_currUseSkillInfo = null;
        ResetProtectBufferRate();
        ResetElement();
        ResetUsedSkill();
        _failedMoves.Clear();
    }

    /// <summary>Settles what this unit did to its opponents, as it leaves for another.</summary>
    public void ChangePetHandleBuff(JxCharacterEntity? newentity, List<JxCharacterEntity>? enemylist)
    {
        foreach (var enemy in (newentity == null ? null : enemylist) ?? [])
        {
            // A seed sown by this unit passes to its replacement and goes on working, whereas the
            // two trapping statuses below end with their creator.
            if (enemy.FindBuffer(BuffType.LeechSeed) is { } seed && seed.m_creator == this)
                seed.m_creator = newentity;
            enemy.RemoveIfCreatedBy(BuffType.PartiallyTrapped, this);
            enemy.RemoveIfCreatedBy(BuffType.MeanLook, this);
        }
        if (!IsDead() && Has(Characteristic.Regenerator))
            AddCurrHp(HpShare(RegeneratorHeal));
    }

    /// <summary>Takes over the statuses and stages of the unit that leaves.</summary>
    public void PassStatusByBatonPassSkill(JxCharacterEntity other)
    {
        foreach (var type in StatusKinds.Relayable)
            Inherit(other, type);
        // Checked after the loop, because the sleep may only just have been inherited there.
        if (Has(BuffType.Sleep))
            Inherit(other, BuffType.BadDreams);
        if (other.IsHaveSubstitute())
        {
            CreateNewAvatar(DollModel, 0, isMega: false);
            m_substituteHp = other.m_substituteHp;
        }
        if (other.FindBuffer(BuffType.Wish) is JxWishBuffer wish && !other.IsDead())
        {
            wish.IsAddHp = false;
            AddBufferDynamic(BuffType.Wish, 0, other, 1, 0);
        }
        SetAblityByOtherPlayer(other);
    }

    [Unused]
    public void MoveFinishedProc(SceneObject owner)
    {
        m_onMoveFinished?.Invoke(owner);
        JxSoundMgr.StopSoundEffect();
    }

    private void Inherit(JxCharacterEntity from, BuffType type)
    {
        // Keeps the original creator and turn count, so a status does not start afresh on the new
        // unit. Nothing happens if the other unit lacks it or if adding it yields null.
        if (from.FindBuffer(type) is { } status)
            AddBufferInner(status.GetInfo(), status.m_creator, 0)?.SetExistTurnCount(status.m_turnCount);
    }

    /// <summary>Puts away the unit's substitute doll and ends its transformation.</summary>
    public void ReturnToOwnForm()
    {
        if (IsHaveSubstitute())
            RecoverSubstituteAvatar();
        if (IsTransformStatus())
            ResetToSelfFromTransform();
    }
}
