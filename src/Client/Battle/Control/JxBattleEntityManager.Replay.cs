/*
 * Plays one round of a networked duel from the list of commands the server sends.
 * RealPvpUpdateAttackersAction hands each command to its side and starts DoRealPvpActionProc,
 * which waits for the field to settle between steps. When the queue is empty, RealPvpDoTurnEndReq
 * reports the turn end, and a TURN_END entry coming back starts the wave-end check that opens the
 * next turn.
 */
namespace Fernreach.Client.Battle.Control;

// A one-to-one networked round. Both clients play the server's list of commands one settled step after another, so
// that speed and frame rate decide only when something is shown.
public partial class JxBattleEntityManager
{
    private const float TurnEndSeconds = 0.5f;

    public void RealPvpUpdateAttackersAction(PVPRoundActionsSC msg)
    {
        ShowCountdown(false);
        Messenger.Broadcast(JxMacro.RTP_SHOW_OPPONENT_COUNT_DOWN, false);
        Store.m_isMegaEvoThisTurn = false;
        foreach (var action in msg.actions)
        {
            if (action.type == (int)JxBattleActionType.TURN_END)
            {
                // Lowered when the turn end is sent and raised here, so it is false while the
                // answer is outstanding.
                m_isRealPvpTurnEndMsgBack = true;
                StarRealPvpWaveEndConroutine();
                // Nothing is played for a list that holds a turn end.
                return;
            }
            if (Store.GetPlayerEntityByBattleIndex(action.actionBattleIndex) is { } side)
                TakeCommand(side, action);
        }
        // TrueForAll is true for an empty list, so such a round is treated like one of switches
        // alone and goes on to report its end.
        StartRoutine(
            DoRealPvpActionProc(msg.actions.TrueForAll(action => action.type == (int)JxBattleActionType.CHANGE_RB))
        );
    }

    private static void TakeCommand(JxBattlePlayerEntity side, PVPAction action)
    {
        var type = (JxBattleActionType)action.type;
        var unit = FindFightingEntityByBattleIndex(action.actionBattleIndex);

        // What the player picked is known to one client only, so nothing of it may count but the command.
        unit?.DropChoice();
        unit?.m_battleActionType = type;
        var entering = FindEntityBySerId(side.m_campType, action.cardId);
        // After a faint no living unit is found, so the actor is null and the command still
        // reaches the side. A card id that names the actor itself brings nobody in.
        side.SetBattleCmdInfo(type, action.skillId, unit, entering == unit ? null : entering);
        side.SetMegaEvoFlag(action.isMega);
    }

    private static JxCharacterEntity? FindEntityBySerId(CampType camp, long id) =>
        Store.GetInBattleEntityList(camp).Find(unit => unit.m_cardInfo.id == id);

    private static JxCharacterEntity? FindFightingEntityByBattleIndex(int battleIndex) =>
        new[] { m_staCurrEnemyEntity, m_staCurrHeroEntity }.FirstOrDefault(unit =>
            unit?.IsDead() == false && unit.m_standPos == battleIndex
        );

    /// <summary>A switch clears the battle-started flag for as long as it runs.</summary>
    private static bool IsStepOver() => JxBattleDataMgr.GetBattleStarted() && Store.IsFieldSettled();

    private static IEnumerator SettleIfNetworked()
    {
        while (Store.IsRealPvp() && !Store.IsFieldSettled())
            yield return null;
    }

    /// <param name="allIsChangeCharacter">A round of switches alone has neither a turn's start nor its end.</param>
    private IEnumerator DoRealPvpActionProc(bool allIsChangeCharacter)
    {
        if (Store.DoAllPlayerMegaEvo())
            yield return Wait.Seconds(JxBattleDataMgr.CST_MEGA_EVO_ANIM_LENS);
        // Turn-start effects must not begin while a switch or an animation is still running.
        yield return Wait.Until(IsStepOver);
        if (!allIsChangeCharacter)
        {
            JxBattleDataMgr.TurnStartProc();
            yield return Wait.Until(IsStepOver);
        }
        RealPvpRunAttackQueue();
        if (allIsChangeCharacter)
        {
            // TurnEndProc is skipped on this path, so the end is reported from here.
            yield return CheckIfRealPvpChangeCharacterFin();
            yield break;
        }
        // An empty queue is not enough, since the last action taken from it may still be playing.
        yield return Wait.Until(() => Store.IsCharacterQueueEmpty() && IsStepOver());
        JxBattleDataMgr.TurnEndProc();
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
        yield return Wait.Seconds(TurnEndSeconds);
        yield return CheckIfRealPvpChangeCharacterFin();
    }

    private IEnumerator CheckIfRealPvpChangeCharacterFin()
    {
        yield return Wait.Until(() => Store.IsCharacterQueueEmpty() && IsStepOver());
        RealPvpDoTurnEndReq();
    }

    /// <summary>
    /// The debt is set before sending because SendCommand drops whatever is not owed;
    /// RealPvpDoActionReq clears it again.
    /// </summary>
    private void RealPvpDoTurnEndReq()
    {
        (m_isRealPvpTurnEndMsgBack, m_owesCommand) = (false, true);
        SendCommand(JxBattleActionType.TURN_END, 0, null);
        Messenger.Broadcast(JxMacro.RTP_SHOW_OPPONENT_COUNT_DOWN, true);
    }
}
