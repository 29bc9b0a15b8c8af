using static Fernreach.Tables.Modes.JxBattleActionType;

namespace Fernreach.Client.Battle.ManySides;

// Every client gives exactly one command in each step, and the steps are the same on all of them: a choice, its replay,
// a turn end, and after a faint the replacements, with a further turn end if one of those falls as it comes in.
public abstract partial class ManySidedDriver
{
    private const float EntranceSeconds = 2.5f;

    /// <summary>Lets the last blows of a round, and a faint, be seen before anybody is asked anything.</summary>
    private const float TurnEndSeconds = 0.5f,
        FaintSeconds = 2;

    protected readonly List<JxCharacterEntity> m_roundDealEntiys = [];
    protected readonly List<PVPRoundKilled> m_roundKilleds = [];

    /// <summary>The replay has ended, and the player's next command is the turn end.</summary>
    protected bool m_isRoundOver;

    /// <summary>The step being played holds only the replacements of fainted creatures.</summary>
    protected bool m_isRoundOverChangeEntity;

    /// <summary>The side that acted last, to which a faint is credited.</summary>
    private JxBattlePlayerEntity? m_currOperationPlayer;

    /// <summary>A list of commands is being played; another that comes meanwhile is dropped.</summary>
    private bool m_isReceive10014;

    /// <summary>Sends a side's command or, for <see cref="TURN_END"/>, its turn end with the replacement that it names.</summary>
    protected abstract void SendActionReq(
        JxBattlePlayerEntity side,
        JxBattleActionType type,
        List<PVPRoundKilled>? kills
    );

    /// <summary>Asked at the end of a replay. If so, the last turn end is sent and the rounds stop.</summary>
    protected abstract bool CheckGameOver();

    /// <summary>Takes a side out of the battle, between two replays.</summary>
    protected virtual void OffLinePlayer(JxBattlePlayerEntity side)
    {
        string parting = Localization.Format(CheckPlayerDead(side) ? "OFFLINE_TIP" : "SIDE_LEFT", side.m_playerName);
        JxPopupWindow.ShowPopupWindow(parting);
        Object
            .GetAllInChildren<DepartureNote>(includeInactive: true)
            .First(note => note.PosIndex == side.m_posIndex)
            .Show(parting);
        foreach (var unit in side.Team)
        {
            unit.LeaveWithTrainer();
            Messenger.Broadcast(JxMacro.E_ROYAL_PLAYER_OFFLINE, unit);
        }
        side.m_wavePoolList.ForEach(pool => pool.m_state = JxBattleWavesPool.State.E_ALL_DEAD);
        side.m_buffList.ToList().ForEach(status => status.Destroy());
    }

    protected void SetPlayerLostConnection(List<int> battleIndexes)
    {
        var gone = Sides.FindAll(side => battleIndexes.Contains(side.m_battleIndex));
        gone.ForEach(OffLinePlayer);
        // With nobody left to fight, no further round brings the end.
        if (gone.Count > 0 && (CheckGameOver() || Sides.Count(side => !CheckPlayerDead(side)) <= 1))
            AwaitResult();
    }

    protected static bool CheckPlayerDead(JxBattlePlayerEntity side) => NextInLine(side) is null;

    protected static JxCharacterEntity? FieldUnitOf(JxBattlePlayerEntity? side) =>
        side?.m_currEntityList.FirstOrDefault();

    protected static JxCharacterEntity? NextInLine(JxBattlePlayerEntity side, JxCharacterEntity? except = null) =>
        side.Team.FirstOrDefault(unit => !unit.IsDead() && unit != except);

    /// <summary>Plays the commands of a step.</summary>
    protected void E_REAL_PVP_ACTION_LIST_10014(PVPRoundActionsSC step)
    {
        if (IsOver || m_isReceive10014 || !m_isHaveOperation)
            return;
        m_isReceive10014 = true;
        Messenger.Broadcast(JxMacro.RTP_HIDE_COUNT_DOWN);
        StartRoutine(DoRealPvpActionProc(step));
    }

    protected virtual void StartRound()
    {
        m_isRoundOver = false;
        m_roundDealEntiys.Clear();
        m_roundKilleds.Clear();
        StopRoutine(TurnManagerUpdate);
        StartRoutine(TurnManagerUpdate);
    }

    protected virtual IEnumerator TurnManagerUpdate()
    {
        foreach (var side in GetEnterScenePlayerList(ENTER_SCENE))
        {
            side.m_battleActionType = DO_NOTHING;
            if (side.m_changeCharacterEntity is not { } lead)
                continue;
            JxBattleDataMgr.SetBattleStarted(false);
            ShowWaveEntity(side.GetWavePoolByEntity(lead)!);
            yield return Wait.Seconds(EntranceSeconds);
            yield return Wait.Until(m_model.IsFieldSettled);
        }
        JxBattleDataMgr.SetBattleStarted(true);
        yield return Wait.Until(m_model.IsFieldSettled);
        if (m_model.IsCharacterQueueEmpty())
            BeginChoice();
        else
            yield return AttackQManagerUpdate();
    }

    protected virtual IEnumerator AttackQManagerUpdate()
    {
        m_model.SortAttacksQueue();
        JxBattleDataMgr.SetChangeRBType(ChangeRbType.E_NONE);
        if (!m_isRoundOverChangeEntity)
            JxBattleDataMgr.TurnStartProc();
        yield return RunQueue();
        if (!m_isRoundOverChangeEntity)
        {
            JxBattleDataMgr.TurnEndProc();
            yield return Wait.Seconds(TurnEndSeconds);
            // A blow that lands at the turn's end may still drive somebody out.
            yield return RunQueue();
        }
        if (m_roundDealEntiys.Count > 0)
            yield return Wait.Seconds(FaintSeconds);
        m_isReceive10014 = false;
        OverRound();
    }

    protected virtual void OverRound()
    {
        if (m_isRoundOverChangeEntity && m_roundDealEntiys.Count == 0)
        {
            m_isRoundOverChangeEntity = false;
            StartRound();
            return;
        }
        m_isRoundOver = true;
        m_selfPlayerEntity.m_changeCharacterEntity = null;
        if (CheckGameOver())
        {
            SendActionReq(m_selfPlayerEntity, TURN_END, m_roundKilleds);
            GameOver();
            return;
        }
        m_isHaveOperation = false;
        Messenger.Broadcast(JxMacro.RTP_SHOW_SELF_COUNT_DOWN, true);
        if (FieldUnitOf(m_selfPlayerEntity) is null && !CheckPlayerDead(m_selfPlayerEntity))
            ChangeRBOperation();
        else
            SelfOverRoundDoing();
    }

    /// <summary>Ends the turn of a player who has no replacement to name.</summary>
    private void SelfOverRoundDoing() => OnOperationRoundOver(m_selfPlayerEntity);

    private static List<JxBattlePlayerEntity> GetEnterScenePlayerList(JxBattleActionType type) =>
        Sides.FindAll(side => side.m_battleActionType == type);

    private static bool IsStepOver() => m_model.IsFieldSettled() && !JxBattleDialogPanel.IsProcessing();

    /// <summary>What a player tried before deciding is known to one client only, so nothing of it may count.</summary>
    private static void ForgetChoice(JxBattlePlayerEntity side)
    {
        side.SetBattleCmdInfo(DO_NOTHING, 0, side.m_currWavePool?.Lead);
        side.SetMegaEvoFlag(false);
        if (FieldUnitOf(side) is not { } unit)
            return;
        unit.m_battleActionType = DO_NOTHING;
        if (unit.IsExistStiffBuffType())
            return;
        unit.SetCurrentSkill(null);
        unit.SetTargetList(null);
    }

    private static void ScriptUseSkill(JxBattlePlayerEntity side, PVPAction action)
    {
        if (FieldUnitOf(side) is not { } unit)
            return;
        unit.m_battleActionType = USE_SKILL;
        side.SetBattleCmdInfo(USE_SKILL, action.skillId, unit);
        side.SetMegaEvoFlag(action.isMega);
        SetGroupSkillTarget(side, action.targetBattleIndexes);
        m_model.F_AddAttackQueueByPlayer(side);
    }

    private static void ScriptChangeRB(JxBattlePlayerEntity side, PVPAction action)
    {
        var leaving = FieldUnitOf(side);
        if (
            side.Team.FirstOrDefault(unit => unit.m_cardInfo.id == action.cardId && !unit.IsDead() && unit != leaving)
            is not { } entering
        )
            return;
        leaving?.m_battleActionType = CHANGE_RB;
        side.SetBattleCmdInfo(CHANGE_RB, 0, leaving, entering);
        m_model.F_AddAttackQueueByPlayer(side);
    }

    /// <summary>Only a side with nobody on the field may name a creature in its turn end.</summary>
    private static void ScriptTurnEnd(JxBattlePlayerEntity side, PVPAction action)
    {
        if (FieldUnitOf(side) is null)
            ScriptChangeRB(side, action);
    }

    private IEnumerator DoRealPvpActionProc(PVPRoundActionsSC step)
    {
        yield return Wait.While(() => m_model.m_isMegaEvoThisTurn && !m_model.m_isSelfMegaEvoAnimFin);
        m_model.m_isMegaEvoThisTurn = false;
        SetPlayerLostConnection(step.indexes);
        if (IsOver)
            yield break;
        QueueActions(step.actions);
        var evolving = Sides.FindAll(side => side.GetMegaEvoFlag() && side.m_campType == CampType.E_ENEMY);
        if (m_model.DoAllPlayerMegaEvo())
            yield return Wait.Until(() => evolving.TrueForAll(side => FieldUnitOf(side)?.IsMega() != false));
        m_isReceive10014 = !m_model.IsCharacterQueueEmpty();
        if (!m_isReceive10014 && step.actions.TrueForAll(action => action.type != (int)TURN_END))
        {
            // A round in which nobody does anything still has its end.
            m_isReceive10014 = true;
            yield return AttackQManagerUpdate();
        }
        else
            StartRound();
    }

    private void QueueActions(List<PVPAction> actions)
    {
        m_model.ClearAttackerQueue();
        Sides.ForEach(ForgetChoice);
        foreach (var side in Sides)
        {
            if (actions.Find(action => action.actionBattleIndex == side.m_battleIndex) is not { } action)
                continue;
            if (action.type == (int)USE_SKILL)
                ScriptUseSkill(side, action);
            else if (action.type == (int)CHANGE_RB)
                ScriptChangeRB(side, action);
            else if (action.type == (int)TURN_END)
                ScriptTurnEnd(side, action);
        }
        m_isRoundOverChangeEntity =
            !m_model.IsCharacterQueueEmpty() && actions.Exists(action => action.type == (int)TURN_END);
    }

    private IEnumerator RunQueue()
    {
        while (true)
        {
            yield return Wait.Until(IsStepOver);
            if (m_model.GetCharacterQList() is not [var head, ..])
                yield break;
            m_currOperationPlayer = head;
            if (head.m_isProcessingAction)
                CheckOperationPlayer(head);
            else if (head.IsSwitching)
                yield return HandleChangeRB(head);
            else
                HandleUseSkill(head);
        }
    }

    /// <summary>The field is at rest and yet the side counts as acting, so nothing else will take it off the queue.</summary>
    private static void CheckOperationPlayer(JxBattlePlayerEntity side) => m_model.RemoveAttackerQueueByEntity(side);

    private static void HandleUseSkill(JxBattlePlayerEntity side) => side.BeginAction(startSwitch: null);

    private IEnumerator HandleChangeRB(JxBattlePlayerEntity side) =>
        ChangeCharacter(FieldUnitOf(side), side.m_changeCharacterEntity!);

    private void OnCharacterDead(JxCharacterEntity unit)
    {
        var side = unit.m_playerEntity;
        side.GetWavePoolByEntity(unit)?.m_state = JxBattleWavesPool.State.E_ALL_DEAD;
        m_roundDealEntiys.Add(unit);
        m_roundKilleds.Add(
            new()
            {
                killerBattleIndex = (m_currOperationPlayer ?? side).m_battleIndex,
                targetBattleIndex = side.m_battleIndex,
                targetCardId = (int)unit.m_cardInfo.id,
            }
        );
    }
}
