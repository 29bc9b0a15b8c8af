namespace Fernreach.Client.Battle.Control;

// A one-to-one networked battle, between two replays: the choices, and what is sent to the fight server.
public partial class JxBattleEntityManager
{
    /// <summary>Lets a creature be seen to faint before its replacement is asked for.</summary>
    private const float FaintSeconds = 1.5f;

    private bool m_isRealPvpReady;
    private bool m_isRealPvpTurnEndMsgBack = true;

    /// <summary>A faint is being answered; the next turn end is that of the replacements.</summary>
    private bool m_isWaitingNextWave;

    /// <summary>The server takes one command a step, so a second click or a late time-out must send nothing.</summary>
    private bool m_owesCommand;

    /// <summary>The player does not want to be asked, for the rest of this battle, whether to switch after a knockout.</summary>
    private bool _staysIn;

    /// <summary>The buttons can still be clicked as they slide away, when the round may already be running.</summary>
    public static bool IsDuelCommandGiven =>
        Store.IsMultyPvp()
            ? ManySidedDriver.Running is { IsChoosing: false }
            : Store.IsRealPvp() && m_self is { m_isInSelectingSkill: false };

    public void StarRealPvpWaveEndConroutine() => Restart(RealPvpCheckIfWaveEnd);

    public void StopRealPvpWaveEndConroutine() => StopRoutine(RealPvpCheckIfWaveEnd);

    private static void ShowCountdown(bool show) => Messenger.Broadcast(JxMacro.RTP_SHOW_SELF_COUNT_DOWN, show);

    private static List<PVPRoundState> GetRealPvpEntitiesStateByCamp(CampType camp) =>
        Store.GetInBattleEntityList(camp).ConvertAll(unit => unit.GetRoundState());

    private void RealPvpDoActionReq(JxBattlePlayerEntity side)
    {
        if (!m_owesCommand)
            return;
        if (m_isInSelectingSkill)
            JxBattleDialogPanel.AcknowledgeChoice();
        m_owesCommand = m_isInSelectingSkill = false;
        JxGameEntityUtils.RealPvpActionReq(
            side,
            GetRealPvpEntitiesStateByCamp(CampType.E_PLAYER),
            GetRealPvpEntitiesStateByCamp(CampType.E_ENEMY)
        );
    }

    private void SendCommand(
        JxBattleActionType type,
        int skillId,
        JxCharacterEntity? actor,
        JxCharacterEntity? replacement = null
    )
    {
        if (!m_owesCommand || Store.GetSelfPlayerEntity() is not { } side)
            return;
        side.SetBattleCmdInfo(type, skillId, actor, replacement);
        RealPvpDoActionReq(side);
    }

    private void SendSwitch(ChangeRbType when, JxCharacterEntity? leaving, JxCharacterEntity? entering)
    {
        SendCommand(JxBattleActionType.CHANGE_RB, (int)when, leaving, entering);
        ShowCountdown(false);
    }

    private void DoManualSkill(JxCharacterEntity unit)
    {
        if (Store.IsRealPvp())
            RealPvpDoActionReq(unit.m_playerEntity);
    }

    private void TcpLcNetworkProc(MsgNode msgNode)
    {
        switch (msgNode.msgType)
        {
            case ProtocolId.E_REAL_PVP_READY_TO_PLAY_10012 when msgNode.Ok:
                m_isRealPvpReady = true;
                break;
            case ProtocolId.E_REAL_PVP_READY_TO_PLAY_10012:
                JxPopupWindow.ShowPopupWindow($"ready to play has a error, code={msgNode.retCode}");
                break;
            case ProtocolId.E_REAL_PVP_ACTION_LIST_10014 when msgNode.Accept(out PVPRoundActionsSC actions):
                RealPvpUpdateAttackersAction(actions);
                break;
            case ProtocolId.E_TCL_LC_ERROR_444444 when !JxBattleDataMgr.GetBattleFinished():
                HaltNetworkedBattle();
                Object.GetOrAdd<ResultWait>();
                break;
        }
    }

    private void RealPvpOpTimeOutProc()
    {
        HideSkillPanel();
        if (m_changeRBQueryFlag)
        {
            ChangeRBQueryCancel();
            JxQueryWindow.Withdraw(OpenCharacterChangeWindow);
        }
        else if (m_owesCommand && m_staCurrHeroEntity is { } hero)
        {
            hero.SelectSkillByAuto(m_staCurrEnemyEntity);
            // Nobody has answered who could be thanked for it.
            m_isInSelectingSkill = false;
            JxBattleDialogPanel.TellLateChoice(hero);
            RealPvpDoActionReq(hero.m_playerEntity);
            ShowCountdown(false);
        }
    }

    /// <summary>The result may come at any moment, as when the opponent leaves.</summary>
    private void HaltAtResult(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_REAL_PVP_BATTLE_RESULT_1904 && Store.IsRealPvp())
            HaltNetworkedBattle();
    }

    private void HaltNetworkedBattle()
    {
        StopAllBattleCoroutines();
        StopRoutine(DoRealPvpActionProc);
        StopRoutine(RealPvpTurnEndProc);
        m_owesCommand = m_isInSelectingSkill = false;
        JxQueryWindow.Withdraw(GiveUpIfRunning);
        // Whatever is waiting for a choice closes at a time-out.
        Messenger.Broadcast(JxMacro.RTP_OP_TIME_OUT);
        Messenger.Broadcast(JxMacro.RTP_HIDE_COUNT_DOWN);
    }

    private void CollectNetworkedCommand()
    {
        // Getting ready changes statuses, so it is done for both sides on both clients.
        foreach (var unit in Store.GetFightingEntityList())
        {
            ReadyForTurn(unit);
            unit.SelectSkillByBuff();
        }
        m_isNextWave = false;
        if (m_staCurrHeroEntity is not { } hero)
            return;

        m_owesCommand = true;
        ShowCountdown(true);
        if (hero.IsSkipThisTurn() || hero.IsExistStiffBuffType())
        {
            int move = hero.IsSkipThisTurn() ? SkippedTurn : hero.GetSelectedSkillInfo()?.m_id ?? NoSkill;
            SendCommand(JxBattleActionType.USE_SKILL, move, hero);
            ShowCountdown(false);
            return;
        }
        m_isInSelectingSkill = true;
        Messenger.Broadcast(JxMacro.CST_BATTLE_SHOW_SKILL_PANEL);
        BattleTips.Show("BATTLE_DLG_002", hero.m_characterName);
    }

    /// <summary>Follows each turn end, and is the one place from which a later turn is opened.</summary>
    private IEnumerator RealPvpCheckIfWaveEnd()
    {
        if (!IsWaveOver())
        {
            if (m_isWaitingNextWave)
                Messenger.Broadcast(JxMacro.CST_UPDATE_WAVE_COUNT, m_currWaveIndex, m_waveInfoList.Count);
            m_isWaitingNextWave = false;
            StartTurnManager();
            yield break;
        }

        m_isWaitingNextWave = m_isNextWave = true;
        // To both sides, since "the heroes" are others on the other client.
        Store.BrocastMsgToAllEntities(0, JxBattleMsgID.E_BT_CURR_WAVE_CLEAR);
        yield return Wait.Seconds(FaintSeconds);
        yield return Wait.Until(Store.IsFieldSettled);
        var (heroDead, enemyDead) = MarkFaintedPools();
        Messenger.Broadcast(JxMacro.CST_BATTLE_WAVE_CLEAR, m_currWaveIndex - 1);

        bool won = enemyDead && GetLeftEntityAmountByCamp(CampType.E_ENEMY) == 0;
        if (won || (heroDead && FindUsableWavePool(CampType.E_PLAYER) is null))
            FinishNetworkedBattle(lost: !won);
        else
            AskForReplacement(heroDead);
    }

    /// <summary>Both clients answer a faint with a switch, if only with one that names nobody.</summary>
    private void AskForReplacement(bool heroDead)
    {
        m_owesCommand = true;
        // Whoever has nothing to choose still waits for somebody who may have.
        ShowCountdown(true);
        bool hasChoice =
            GetLeftEntityAmountByCamp(CampType.E_PLAYER) >= 2
            && (heroDead || (!_staysIn && m_staCurrHeroEntity?.Has(BuffType.ContinuousSkill) != true));
        if (!hasChoice)
        {
            ChangeRBQueryCancel();
            return;
        }
        m_changeRBQueryFlag = true;
        if (heroDead)
            OpenCharacterChangeWindow();
        else
            JxQueryWindow.ShowQueryWindow(
                JxLocalization.Get("BATTLE_TAB_SWITCH"),
                JxLocalization.Get("BATTLE_TIP_IF_CHANGE_RB"),
                JxLocalization.Get("BATTLE_TAB_SWITCH"),
                JxLocalization.Get("BATTLE_STAY_IN"),
                JxLocalization.Get("BATTLE_NOT_AGAIN"),
                OpenCharacterChangeWindow,
                ChangeRBQueryCancel,
                ticked => _staysIn = ticked,
                true,
                false,
                cancelIsAnswer: true
            );
    }

    private void FinishNetworkedBattle(bool lost)
    {
        SetIsBattleStarted(false);
        Store.ClearAttackerQueue();
        Messenger.Broadcast(JxMacro.RTP_HIDE_COUNT_DOWN);
        Messenger.Broadcast(JxMacro.CST_BATTLE_FINISHED, lost);
        Messenger.Broadcast(JxMacro.CST_HIDE_BATTLE_UI, true, true);
        JxBattleDataMgr.SetBattleFinished(true);
        Store.BrocastMsgToHeroes(0, JxBattleMsgID.E_BT_BATTLE_END, lost);
        Messenger.Broadcast(JxMacro.CST_HIDE_BATTLE_UI, true, false);
        HideSkillPanel();
        BattleEndProc(lost);
        Object.GetOrAdd<ResultWait>();
    }
}
