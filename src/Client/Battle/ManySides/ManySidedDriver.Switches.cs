/*
 * Swaps one creature of a side for another, as a coroutine with a fixed order. ChangeCharacter
 * lets Pursue play the strikes of chasing opponents, has TakeOff clear the old creature away,
 * brings in the new one through ShowWaveEntity, and last redirects the sides still waiting to act.
 * When nobody is leaving, the first two steps fall away. OnForceChangeRB swaps nothing itself: it
 * gives the side a CHANGE_RB command and queues it again.
 */
namespace Fernreach.Client.Battle.ManySides;

// Creatures coming onto the field and leaving it.
public abstract partial class ManySidedDriver
{
    private const float WithdrawSeconds = 1.5f;

    private static void ShowSlot(JxCharacterEntity unit, JxUICharacterBattleSlot.State state)
    {
        if (JxBattleBottomRightBarPanel.IsOwnUnit(unit))
            Messenger.Broadcast(JxMacro.CST_BATTLE_UPDATE_RB_SLOT_STATE, unit.m_cardInfo.id, state);
    }

    private static void ShowWaveEntity(JxBattleWavesPool pool)
    {
        pool.m_state = JxBattleWavesPool.State.E_IN_BATTLE;
        pool.Lead.DoAppear();
        pool.Lead.AddToEntityList();
        ShowSlot(pool.Lead, JxUICharacterBattleSlot.State.E_BATTLE);
    }

    /// <summary>The side loses its action, and its first reserve comes in when all others have acted.</summary>
    private static void OnForceChangeRB(JxCharacterEntity driven)
    {
        var side = driven.m_playerEntity;
        // Without a reserve the method ends before it touches the queue, so the side keeps the
        // command it had.
        if (NextInLine(side, except: driven) is not { } next)
            return;
        // Removed before it is added again, so that the side does not wait in the queue twice.
        m_model.RemoveAttackerQueueByEntity(side);
        side.SetBattleCmdInfo(JxBattleActionType.CHANGE_RB, 0, driven, next);
        m_model.F_AddAttackQueueByPlayer(side);
    }

    private IEnumerator ChangeCharacter(JxCharacterEntity? leaving, JxCharacterEntity entering)
    {
        var side = entering.m_playerEntity;
        side.m_isProcessingAction = side.m_hadDoThisAction = true;
        JxBattleDataMgr.SetChangeRBType(leaving is null ? ChangeRbType.E_WAVE_END : ChangeRbType.E_BATTLE_ING);
        if (leaving is not null)
        {
            yield return Pursue(leaving);
            yield return TakeOff(leaving, entering);
        }
        ShowWaveEntity(side.GetWavePoolByEntity(entering)!);
        yield return Wait.Until(m_model.IsFieldSettled);

        (side.m_isChangeFinished, side.m_isChangeCurrTurn) = (true, leaving is not null);
        JxBattleDataMgr.SetChangeRBType(ChangeRbType.E_NONE);
        // The switch was this side's action, so it leaves the queue before the loop, which then
        // redirects only sides that have yet to act.
        m_model.RemoveAttackerQueueByEntity(side);
        foreach (var waiting in m_model.GetCharacterQList())
            FieldUnitOf(waiting)?.F_ChangeTarget(leaving, entering);
        if (!entering.IsDead() && entering.m_eCamp == CampType.E_ENEMY)
            Messenger.Broadcast(JxMacro.BATTLE_CHANGE_CHARACTER_FIN, entering);
        BattlePace.Stir();
    }

    /// <summary>Opponents that have chosen to give chase strike before the creature is gone.</summary>
    private IEnumerator Pursue(JxCharacterEntity leaving)
    {
        foreach (var side in Sides.FindAll(leaving.m_playerEntity.IsOpponentOf))
        {
            // Checked anew for each side, after the previous strike has played out: if the first
            // of two chasers knocks the creature out, the second does not strike.
            if (leaving.IsDead() || FieldUnitOf(side)?.GetCurrUseSkillInfo()?.Id != SkillId.Pursuit)
                continue;
            leaving.SetIsPursuited(true);
            m_currOperationPlayer = side;
            HandleUseSkill(side);
            yield return Wait.Until(IsStepOver);
        }
    }

    private static IEnumerator TakeOff(JxCharacterEntity leaving, JxCharacterEntity entering)
    {
        // Pursue may have knocked the creature out just before. Then only the faint is waited for,
        // and the withdrawal below, with its message and its buff handling, is skipped.
        if (leaving.IsDead())
        {
            yield return Wait.Seconds(FaintSeconds);
            yield break;
        }
        leaving.TipAlone("BATTLE_DLG_006");
        ShowSlot(leaving, JxUICharacterBattleSlot.State.E_NORMAL);
        leaving.Hide(true);
        yield return Wait.Seconds(WithdrawSeconds);

        var side = leaving.m_playerEntity;
        side.GetWavePoolByEntity(leaving)!.m_state = JxBattleWavesPool.State.E_IDLE;
        // Needs both creatures, and comes before the calls below strip the old one of its limit
        // buffers and take it off the entity list.
        leaving.ChangePetHandleBuff(entering, m_model.GetFightingEnemyList(side.m_battleIndex, addTeammate: true));
        leaving.Object.SetActive(false);
        leaving.RemoveFromEntityList();
        leaving.DoActionBeChange();
        leaving.RemoveAllLimitBuffers();
        BattlePace.Stir();
        yield return Wait.Until(m_model.IsFieldSettled);
    }
}
