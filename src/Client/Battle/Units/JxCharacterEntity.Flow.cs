/*
 * Moves a unit between rest, readiness, action, fainting and victory by handing new state objects
 * to m_stateMachine. GlobalStateExecute takes an idle unit on to the prepare state while a battle
 * runs, and DoBattleAction then starts the move held in m_currUseSkillInfo. ActiveSkillStateExit
 * cleans up after a move: it settles the move's effect on the queue, takes the unit out of that
 * queue and restores its looks. The checks here read m_battleState, which SetBattleState changes
 * while also stirring BattlePace.
 */
namespace Fernreach.Client.Battle.Units;

// The course of an action: resting, starting the chosen move, and handing the turn on.
public partial class JxCharacterEntity
{
    private const float TurnDegreesPerFrame = 6;

    /// <summary>
    /// Looks at the state alone. IsDead() can be true before this is, and IdleStateEnter relies on
    /// that gap to send the unit on to the dead state.
    /// </summary>
    private bool IsInDeadState => m_battleState == JxEntityBattleState.E_DEAD;

    public StateMachine<JxCharacterEntity> GetStateMachine() => m_stateMachine;

    public override bool HandleMessage(Telegram telegram) => m_stateMachine.HandleMessage(telegram);

    public virtual void SetBattleState(JxEntityBattleState state)
    {
        m_battleState = state;
        BattlePace.Stir();
    }

    public JxEntityBattleState GetBattleState() => m_battleState;

    public bool IsPrepareToAttack() => m_battleState == JxEntityBattleState.E_PREPARE_TO_ATTACK;

    public bool IsIdle() => IsPrepareToAttack() || m_battleState == JxEntityBattleState.E_IDLE;

    public bool IsIdleOrDead() => IsDead() || IsIdle();

    /// <summary>Carries out the chosen move. Its whole preparation runs before this returns.</summary>
    public void DoBattleAction()
    {
        m_stateMachine.ChangeState(new JxCharacterEntity_ActiveSkillState());
        // Cleared only after the change of state, so that the preparation that runs inside it
        // still finds the chosen action type.
        m_battleActionType = JxBattleActionType.DO_NOTHING;
    }

    /// <summary>Ends whatever the unit is doing. A fainted unit stays down.</summary>
    public void ChangeToIdleState()
    {
        if (!IsInDeadState)
            m_stateMachine.ChangeState(new JxCharacterEntity_IdleState());
    }

    /// <summary>Ends an action whose move could not be carried out.</summary>
    public void DelayChangeToPrevState() => ChangeToIdleState();

    /// <summary>Makes the unit faint, once.</summary>
    public void ChangeToDeadState()
    {
        if (!IsInDeadState)
            m_stateMachine.ChangeState(new JxCharacterEntity_DeadState());
    }

    /// <summary>Ends the turn if everybody has acted and come to rest. The battle's loop looks by itself, and a live round's end is its driver's.</summary>
    [Unused]
    public void CheckIfTurnEnd()
    {
        if (!Battle.IsRealPvp() && Battle.IsCharacterQueueEmpty() && Battle.IsFieldSettled())
            JxBattleDataMgr.TurnEndProc();
    }

    public virtual void GlobalStateExecute()
    {
        // A unit already in E_PREPARE_TO_ATTACK fails the first test, so it is not put into the
        // prepare state again on each call.
        if (
            m_battleState == JxEntityBattleState.E_IDLE
            && JxBattleDataMgr.GetBattleStarted()
            && !JxBattleDataMgr.GetBattleFinished()
        )
            m_stateMachine.ChangeState(new JxCharacterEntity_PrepareAttackState());
    }

    public virtual bool GlobalStateOnMessage(JxCharacterEntity entity, Telegram telegram)
    {
        switch ((JxBattleMsgID)telegram.mMsgId)
        {
            case JxBattleMsgID.E_BT_HEALING_ONCE when telegram.mUserData is JxHealing healing:
                TakeHealing(healing);
                break;
            case JxBattleMsgID.E_BT_BATTLE_START:
                Object.LocalPosition = m_prepareCombatPos;
                // A unit already at rest is only put back in place; entering idle again would
                // repeat its set-up for nothing.
                if (m_battleState != JxEntityBattleState.E_IDLE)
                    ChangeToIdleState();
                break;
            case JxBattleMsgID.E_BT_CURR_WAVE_CLEAR:
                RemoveAllDebuff();
                break;
            // The message says whether the battle was lost.
            case JxBattleMsgID.E_BT_BATTLE_END when telegram.mUserData is false && !IsInDeadState:
                m_stateMachine.ChangeState(new JxCharacterEntity_VictoryState());
                break;
        }
        // False even after a message has been acted on, so the result does not tell whether
        // anything was done.
        return false;
    }

    /// <summary>
    /// The state is set and _failedMoves emptied even when no move is chosen. The statuses are
    /// walked in a copy, so one removed on the way is still told of the move, and one added is not.
    /// </summary>
    public virtual void ActiveSkillStateEnter()
    {
        SetBattleState(JxEntityBattleState.E_NORMAL_SKILL_ATTACK);
        _failedMoves.Clear();
        if (m_currUseSkillInfo is not { } skill)
            return;
        // A status may remove itself, or add another, on hearing of the move.
        foreach (var status in m_buffList.ToArray())
            status.DoBufferActionSkilling(skill.m_id);
        Tip(m_isInChaos ? "BATTLE_DLG_10021" : "BATTLE_DLG_003", skill.m_name);
    }

    public virtual void ActiveSkillStateExecute() { }

    public virtual bool ActiveSkillStateOnMessage(Telegram telegram) => false;

    public virtual void ActiveSkillStateExit()
    {
        FinishMove();
        LeaveQueue();
        // Comes before the question below, so that the doll is shown only if a substitute is left
        // after the check.
        CheckAndResetSubstitute();
        if (IsHaveSubstitute())
            ShowSubstituteAvatar();
        ResetEmoji();
        if (Battle.IsMultyPvp())
            FaceFront();
        if (Battle.IsRealPvp())
            JxBattleEntityManager.GetInstance()?.StopRealPvpWaveEndConroutine();
    }

    public virtual void NormalAttackStateExit() => LeaveQueue();

    public virtual void CriticalAttackStateExit() => LeaveQueue();

    public virtual void NormalSkillStateExit() => LeaveQueue();

    [Unused]
    public virtual void SuperSkillStateEnter() => m_buffEffectRoot.SetActive(false);

    /// <summary>
    /// An override that leaves this out would keep the status effects hidden by
    /// SuperSkillStateEnter out of sight and the unit in the queue.
    /// </summary>
    public virtual void SuperSkillStateExit()
    {
        m_buffEffectRoot.SetActive(true);
        m_isSuperSkillInOrder = false;
        LeaveQueue();
        Messenger.Broadcast(JxMacro.CST_SHOW_SUPER_SKILL_ILLUSTRATION, this, false);
    }

    private void LeaveQueue() => Battle.RemoveAttackerQueueByEntity(this);

    private void IdleStateEnter()
    {
        // Setting E_IDLE first lets a dead unit pass the guard in ChangeToDeadState at the end of
        // this method.
        SetBattleState(JxEntityBattleState.E_IDLE);
        InitCom(reload: false);
        ResetEmoji();
        PlayAnimation(IdleClip, 0.3f, loop: true);
        if (IsDead())
            ChangeToDeadState();
    }

    // Blinking draws from the engine's generator, so that it never disturbs the battle's.
    private IEnumerator Blink()
    {
        while (true)
        {
            // The status is looked at only before the pause, so one that begins during those three
            // to six seconds does not stop the coming blink.
            yield return Wait.While(() => HasMajorStatus);
            yield return Wait.Seconds(Rng.Range(3f, 6f));
            SetEmoji(EmojiType.E_EYE_CLOSE);
            yield return Wait.Seconds(0.1f);
            ResetEmoji();
        }
    }

    private void TakeHealing(JxHealing healing)
    {
        AddCurrHp(healing.m_healingHp);
        if (healing.m_effectPath == "" || ResourceMgr.CreateBuiltIn(healing.m_effectPath) is not { } effect)
            return;
        // The effect becomes a sibling of the unit and takes its position once, so it does not
        // follow later movement.
        effect.AttachTo(Object.Parent);
        effect.LocalPosition = Object.LocalPosition;
        effect.Destroy(healing.DelayToDestroy);
    }

    /// <summary>What three moves still have to do when their action ends.</summary>
    private void FinishMove()
    {
        var target = m_targetList?.FirstOrDefault();
        var queue = Battle.GetCharacterQList();
        switch (m_currUseSkillInfo?.Id)
        {
            case SkillId.FoulPlay:
                m_currPhysicalDamage = m_defaultPhysicalDamage;
                break;
            // The guard itself takes the target out of the queue, and only a target that was still
            // waiting is added again. With B, C, D waiting and B as target, the order becomes C,
            // D, B.
            case SkillId.Quash when target != null && queue.Remove(target.m_playerEntity):
                queue.Add(target.m_playerEntity);
                break;
            case SkillId.AfterYou when Battle.m_isUseAfterYouCount == 1 && target?.m_currUseSkillInfo != null:
                // With B, C, D waiting and D as target, the order becomes D, B, C.
                queue.Remove(target.m_playerEntity);
                queue.Insert(0, target.m_playerEntity);
                break;
            // Reached with a count of 1 only if the target has no chosen move. With a count of 1
            // and no target, nothing is shown.
            case SkillId.AfterYou when Battle.m_isUseAfterYouCount != 1 || target != null:
                BattleTips.Show("BATTLE_DLG_041");
                break;
        }
    }

    /// <summary>With more than two sides a unit turns towards its target to act, and back afterwards.</summary>
    private void FaceFront()
    {
        if (!IsDead())
            StartRoutine(TurnModelTo(m_defaultAvatarRotationY));
        if (Battle.IsTeamPvp())
            ResetTeamPvpEffRootRotation();
        else
            ResetEffectRootRotation();
    }

    /// <summary>
    /// Turns by at most six degrees a frame and stops once less than one degree is left, without
    /// snapping to the exact yaw. A difference of 10 degrees takes a step of 6, then one of 4.
    /// </summary>
    protected IEnumerator TurnModelTo(float yaw)
    {
        while (Maths.DeltaAngle(m_avatar.LocalEulerAngles.Y, yaw) is (<= -1 or >= 1) and var left)
        {
            float step = Math.Clamp(left, -TurnDegreesPerFrame, TurnDegreesPerFrame);
            m_avatar.LocalEulerAngles = Yaw(m_avatar.LocalEulerAngles.Y + step);
            yield return null;
        }
    }
}
