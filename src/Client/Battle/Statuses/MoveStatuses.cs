namespace Fernreach.Client.Battle.Statuses;

/// <summary>Rage, which grows with every hit taken until its owner uses another move.</summary>
public sealed class JxRageBuffer : JxCharacterBuffer
{
    public override void DoBufferActionBeHited(JxBullet bullet) => SetProperty(BuffType.IncreasePhysicalAtkLv, 1);

    public override bool DoBufferActionSkilling(int skillId)
    {
        if (skillId != (int)SkillId.Rage)
            m_owner.RemoveBuffer(BuffType.Rage);
        return true;
    }
}

/// <summary>A move that runs over several turns. A rampage leaves its user confused.</summary>
public sealed class JxThrashBuffer : JxCharacterBuffer
{
    public override void SetDuration() =>
        m_durationTurn = Move switch
        {
            SkillId.Thrash or SkillId.PetalDance or SkillId.Outrage => JxGameUtils.RandomRange(2, 3),
            SkillId.Rollout => 5,
            SkillId.Uproar => 3,
            _ => m_info.m_durationTurn,
        };

    public override void DoBufferActionRoundEnd(int curround)
    {
        if (!IsDue || m_owner.IsDead() || Move is SkillId.Rollout or SkillId.IceBall or SkillId.Uproar)
            return;
        m_owner.Receive(BuffType.Confused, m_owner);
        m_owner.RemoveBuffer(BuffType.ContinuousSkill);
    }
}

/// <summary>Marks a unit that has charged a move and releases it next.</summary>
public sealed class JxEnergyChargeBuffer : JxCharacterBuffer;

/// <summary>A flyer resting on the ground, whose flying type counts as normal meanwhile.</summary>
public sealed class JxRoostBuffer : JxCharacterBuffer
{
    private JxRBElementType m_element1 = JxRBElementType.E_NONE;
    private JxRBElementType m_element2 = JxRBElementType.E_NONE;

    public override void DoBufferStartAction()
    {
        (m_element1, m_element2) = (m_owner.GetElement1(), m_owner.GetElement2());
        SetFlyingSlot(JxRBElementType.E_NORMAL);
    }

    public override void DoBufferDestroyAction() => SetFlyingSlot(JxRBElementType.E_FLYING);

    private void SetFlyingSlot(JxRBElementType type)
    {
        if (m_element1 == JxRBElementType.E_FLYING)
            m_owner.ChangeElement1(type);
        else if (m_element2 == JxRBElementType.E_FLYING && m_element1 != JxRBElementType.E_NONE)
            m_owner.ChangeElement2(type);
    }
}

/// <summary>
/// A hit prepared now that strikes, two turns later, whoever then stands on its target's side. It is held by the user's side, so it
/// outlasts a switch.
/// </summary>
public abstract class JxDelayedAttackBuffer : JxCharacterBuffer
{
    private const int WaitingTurns = 2;

    public override void DoBufferActionRoundEnd(int curround)
    {
        if (m_turnCount <= WaitingTurns)
            return;
        BattleTips.Show("BATTLE_DLG_050", JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(m_info.m_skillId)?.m_name);
        if (m_bulletInfo is { m_targetEntity.m_playerEntity.m_currEntityList: [var target, ..] } hit)
        {
            hit.SetTargetEntity(target);
            hit.AimAt(target);
            JxBulletManager.CreateBullet(null, hit.m_targetPos, hit);
        }
        Destroy();
        DelayNextTurn();
    }

    public override void DoBufferDestroyAction() => m_owner.m_playerEntity.RemoveBuffer(this);
}

public sealed class JxFutureSightBuffer : JxDelayedAttackBuffer;

public sealed class JxDoomDesireBuffer : JxDelayedAttackBuffer;
