namespace Fernreach.Client.Battle.Control;

// A one-to-one networked battle. Each client sends its command, and both replay the list that the fight server returns.
public partial class JxBattleEntityManager
{
    private bool m_isRealPvpReady;
    private bool m_isRealPvpTurnEndMsgBack = true;
    private bool m_isWaitingNextWave;

    /// <summary>The choice after a faint has been asked for; the next turn end is that of the switches.</summary>
    private bool m_isAwaitingReplacements;

    public void StarRealPvpWaveEndConroutine() => Restart(RealPvpCheckIfWaveEnd);

    public void StopRealPvpWaveEndConroutine() => StopRoutine(RealPvpCheckIfWaveEnd);

    public void RealPvpUpdateAttackersAction(PVPRoundActionsSC msg)
    {
        ShowCountdown(false);
        Messenger.Broadcast(JxMacro.RTP_SHOW_OPPONENT_COUNT_DOWN, false);
        foreach (var action in msg.actions)
        {
            if (action.type == (int)JxBattleActionType.TURN_END)
            {
                OpenNetworkedTurn();
                return;
            }
            if (Store.GetPlayerEntityByBattleIndex(action.actionBattleIndex) is not { } side)
                continue;
            side.SetBattleCmdInfo(
                (JxBattleActionType)action.type,
                action.skillId,
                FindFightingEntityByBattleIndex(action.actionBattleIndex),
                FindEntityBySerId(side.m_campType, action.cardId)
            );
            side.SetMegaEvoFlag(action.isMega);
        }
        StopRoutine(CheckIfRealPvpChangeCharacterFin);
        CancelCall(RealPvpRunAttackQueue);
        StartRoutine(
            DoRealPvpActionProc(msg.actions.TrueForAll(action => action.type == (int)JxBattleActionType.CHANGE_RB))
        );
    }

    private static void ShowCountdown(bool show) => Messenger.Broadcast(JxMacro.RTP_SHOW_SELF_COUNT_DOWN, show);

    private static JxCharacterEntity? FindEntityBySerId(CampType camp, long id) =>
        Store.GetInBattleEntityList(camp).Find(unit => unit.m_cardInfo.id == id);

    private static JxCharacterEntity? FindFightingEntityByBattleIndex(int battleIndex) =>
        new[] { m_staCurrEnemyEntity, m_staCurrHeroEntity }.FirstOrDefault(unit =>
            unit?.IsDead() == false && unit.m_standPos == battleIndex
        );

    private static List<PVPRoundState> GetRealPvpEntitiesStateByCamp(CampType camp) =>
        Store
            .GetInBattleEntityList(camp)
            .ConvertAll(unit => new PVPRoundState
            {
                cardId = unit.m_cardInfo.id,
                hp = (int)unit.GetCurrHp(),
                level = unit.m_cardInfo.level,
                itemId_pos1 = unit.BerriesHaveUsed ? 0 : unit.m_autoUseBerries?.m_id ?? 0,
            });

    private static void RealPvpDoActionReq(JxBattlePlayerEntity side) =>
        JxGameEntityUtils.RealPvpActionReq(
            side,
            GetRealPvpEntitiesStateByCamp(CampType.E_PLAYER),
            GetRealPvpEntitiesStateByCamp(CampType.E_ENEMY)
        );

    private static void SendCommand(
        JxBattleActionType type,
        int skillId,
        JxCharacterEntity? actor,
        JxCharacterEntity? replacement = null
    )
    {
        if (Store.GetSelfPlayerEntity() is not { } side)
            return;
        side.SetBattleCmdInfo(type, skillId, actor, replacement);
        RealPvpDoActionReq(side);
    }

    private static void SendSkill(JxCharacterEntity hero, int skillId) =>
        SendCommand(JxBattleActionType.USE_SKILL, skillId, hero);

    private static void SendSwitch(ChangeRbType when, JxCharacterEntity? leaving, JxCharacterEntity? entering)
    {
        SendCommand(JxBattleActionType.CHANGE_RB, (int)when, leaving, entering);
        ShowCountdown(false);
    }

    private static void DoManualSkill(JxCharacterEntity unit)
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
        }
    }

    private void RealPvpOpTimeOutProc()
    {
        HideSkillPanel();
        if (m_changeRBQueryFlag)
        {
            ChangeRBQueryCancel();
            JxQueryWindow.HideWindowProc();
        }
        else if (m_staCurrHeroEntity is { } hero)
        {
            hero.SelectSkillByAuto(m_staCurrEnemyEntity);
            RealPvpDoActionReq(hero.m_playerEntity);
            ShowCountdown(false);
        }
    }

    /// <summary>Both clients have finished the turn.</summary>
    private void OpenNetworkedTurn()
    {
        m_isRealPvpTurnEndMsgBack = true;
        if (m_isAwaitingReplacements)
        {
            m_isAwaitingReplacements = m_isWaitingNextWave = false;
            BeginNextWave();
        }
        if (m_heroEntityList.Count > 0 && m_enemyEntityList.Count > 0 && m_staCurrHeroEntity is { } hero)
        {
            if (!hero.IsExistStiffBuffType())
            {
                Messenger.Broadcast(JxMacro.CST_BATTLE_SHOW_SKILL_PANEL);
                ShowCountdown(true);
            }
            else
            {
                Messenger.Broadcast(JxMacro.RTP_SHOW_OPPONENT_COUNT_DOWN, true);
                StopTurnManager();
                m_isNextWave = false;
                hero.SelectSkillByBuff();
                SendSkill(hero, hero.GetSelectedSkillInfo()?.m_id ?? NoSkill);
            }
        }
        StarRealPvpWaveEndConroutine();
    }

    private IEnumerator DoRealPvpActionProc(bool allIsChangeCharacter)
    {
        if (Store.DoAllPlayerMegaEvo())
            yield return Wait.Seconds(JxBattleDataMgr.CST_MEGA_EVO_ANIM_LENS);
        if (allIsChangeCharacter)
        {
            RealPvpRunAttackQueue();
            StartRoutine(CheckIfRealPvpChangeCharacterFin);
        }
        else
        {
            JxBattleDataMgr.TurnStartProc();
            CallLater(RealPvpRunAttackQueue, 0.1f);
        }
    }

    private void RealPvpRunAttackQueue()
    {
        Store.SortAttacksQueue();
        Restart(AttackQManagerUpdate);
    }

    private void TurnEndProcess(int turn)
    {
        if (Store.IsRealPvp())
            Restart(RealPvpTurnEndProc);
    }

    private IEnumerator RealPvpTurnEndProc()
    {
        yield return Wait.Seconds(0.5f);
        yield return CheckIfRealPvpChangeCharacterFin();
    }

    private IEnumerator CheckIfRealPvpChangeCharacterFin()
    {
        yield return Wait.Until(() => Store.GetPlayerEntityList().TrueForAll(side => side.m_isChangeFinished));
        RealPvpDoTurnEndReq();
    }

    private void RealPvpDoTurnEndReq()
    {
        m_isRealPvpTurnEndMsgBack = false;
        SendCommand(JxBattleActionType.TURN_END, 0, null);
    }

    private IEnumerator RealPvpCheckIfWaveEnd()
    {
        yield return Wait.Until(IsWaveOver);
        m_isWaitingNextWave = true;
        StopTurnManager();
        HideSkillPanel();
        yield return Wait.Until(() => m_isRealPvpTurnEndMsgBack);

        m_isRealPvpTurnEndMsgBack = false;
        m_isNextWave = true;
        Store.BrocastMsgToHeroes(0, JxBattleMsgID.E_BT_CURR_WAVE_CLEAR);
        yield return Wait.Until(IsFieldCalm);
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
        m_isAwaitingReplacements = true;
        bool hasChoice =
            GetLeftEntityAmountByCamp(CampType.E_PLAYER) >= 2
            && (heroDead || m_staCurrHeroEntity?.Has(BuffType.ContinuousSkill) != true);
        if (!hasChoice)
        {
            ChangeRBQueryCancel();
            return;
        }
        m_changeRBQueryFlag = true;
        if (heroDead)
            OpenCharacterChangeWindow();
        else
            JxQueryWindow.Ask(
                JxLocalization.Get("BATTLE_TIP_IF_CHANGE_RB"),
                OpenCharacterChangeWindow,
                ChangeRBQueryCancel
            );
        ShowCountdown(true);
    }

    private void FinishNetworkedBattle(bool lost)
    {
        SetIsBattleStarted(false);
        Store.ClearAttackerQueue();
        Messenger.Broadcast(JxMacro.CST_BATTLE_FINISHED, lost);
        Messenger.Broadcast(JxMacro.CST_HIDE_BATTLE_UI, true, true);
        JxBattleDataMgr.SetBattleFinished(true);
        Store.BrocastMsgToHeroes(0, JxBattleMsgID.E_BT_BATTLE_END, lost);
        Messenger.Broadcast(JxMacro.CST_HIDE_BATTLE_UI, true, false);
        HideSkillPanel();
        BattleEndProc(lost);
    }
}
