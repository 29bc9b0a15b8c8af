/*
 * Replaces one unit on the field by another, on the player's command, through a driving move or
 * after a forced choice. PreChangeCharacter starts DoChangeCharacter, which pauses the battle,
 * takes the old unit off, shows the newcomer's pool and sets the battle going again. The choice
 * windows work through m_changeRBQueryFlag: it is raised before a window opens, and the answer
 * lowers it and so releases the routine that waits on it. In a local battle, a choice made for an
 * empty field skips the routine and shows the pool directly.
 */
namespace Fernreach.Client.Battle.Control;

public partial class JxBattleEntityManager
{
    /// <summary>A switch window or question is waiting for the player.</summary>
    public bool m_changeRBQueryFlag;

    public void PreChangeCharacter(
        JxCharacterEntity? oldEntity,
        JxCharacterEntity? newEntity,
        bool isForce = false,
        bool isBatonPass = false
    ) => PreChangeCharacter(oldEntity, newEntity, isForce, isBatonPass, isChangeOnly: false);

    /// <param name="isChangeOnly">Leaves the wave check and the turn routine as they are.</param>
    public void PreChangeCharacter(
        JxCharacterEntity? oldEntity,
        JxCharacterEntity? newEntity,
        bool isForce,
        bool isBatonPass,
        bool isChangeOnly
    )
    {
        if (newEntity is not null)
            StartRoutine(DoChangeCharacter(oldEntity, newEntity, isForce, isBatonPass, isChangeOnly));
    }

    /// <summary>Drives a camp's unit off the field by a move. False when the move fails.</summary>
    public bool ForceToChangeRB(CampType camp, SkillId skillId)
    {
        // The driven unit is the current one of the given camp, so the camp is the target's and
        // not the attacker's.
        var driven = camp == CampType.E_ENEMY ? m_staCurrEnemyEntity : m_staCurrHeroEntity;
        if (driven is null)
            return false;
        if (FindUsableWavePool(camp) is not { } next)
        {
            // With no reserve, only an enemy in a normal battle can be driven off, and this ends
            // the battle. The skill is not looked at in this case.
            if (camp != CampType.E_ENEMY || Battle.m_type != JxInstanceType.E_TYPE_NORMAL)
                return false;
            StartRoutine(PreForceBattleEnd(isWin: false, driven.TipText("BATTLE_DLG_031")));
            return true;
        }
        // Only the four listed moves go on to a switch. Any other returns here without one: false
        // for Teleport, true for the rest.
        if (skillId is not (SkillId.Roar or SkillId.Whirlwind or SkillId.CircleThrow or SkillId.DragonTail))
            return skillId != SkillId.Teleport;
        // A second blow of the same move finds its target already on the way out.
        if (driven.Has(BuffType.MagicCoat) || !driven.m_playerEntity.m_isChangeFinished)
            return false;
        // Taken off the queue before the switch, so that the driven unit's pending action cannot
        // start while it is leaving.
        Store.RemoveAttackerQueueByEntity(driven);
        PreChangeCharacter(driven, next.Lead, isForce: true);
        return true;
    }

    private IEnumerator PreForceBattleEnd(bool isWin, string dialog)
    {
        StopAllBattleCoroutines();
        Store.ClearAttackerQueue();
        yield return Wait.Seconds(0.5f);
        JxGameUtils.ShowBattleTips(dialog, null);
        yield return Wait.Seconds(0.5f);
        Store.m_brokenOffReason = dialog;
        // BattleEndProc takes whether the battle was lost, hence the negation: isWin false arrives
        // as true.
        BattleEndProc(!isWin);
    }

    /// <summary>Makes a switch the player's command for this turn.</summary>
    private void InCombatChangeRB(JxCharacterEntity targetEntity)
    {
        Store.m_isLastTimeUsePetball = false;
        HideSkillPanel();
        // Over the network the wish goes out as a message. Locally it is only noted on the hero:
        // the CHANGE_RB type ends the wait in CollectPlayerCommand, and the switch itself comes
        // when the queue reaches it.
        if (Store.IsRealPvp())
            SendSwitch(ChangeRbType.E_BATTLE_ING, m_staCurrHeroEntity, targetEntity);
        else
            m_staCurrHeroEntity?.SetBattleActionInfo(
                JxBattleActionType.CHANGE_RB,
                (int)ChangeRbType.E_BATTLE_ING,
                targetEntity
            );
    }

    private void OpenCharacterChangeWindow()
    {
        // Raised before the window exists, so that an answer cannot be overwritten by it.
        m_changeRBQueryFlag = true;
        JxUICharacterChangeWindow.Create(
            null,
            GetHeroesList(),
            (_, picked, _) => ChangeRBQueryConfirmByEntity(picked),
            // Somebody has to follow a fainted creature.
            m_heroEntityList.Count == 0
                ? null
                : _ => ChangeRBQueryCancel(),
            m_enemyEntityList.FirstOrDefault()
        );
    }

    /// <summary>With no answer, a fainted creature is replaced by the next in line and a standing one stays.</summary>
    private void ChangeRBQueryCancel() =>
        ChangeRBQueryConfirmByEntity(m_heroEntityList.Count == 0 ? FindUsableWavePool(CampType.E_PLAYER)?.Lead : null);

    /// <summary>
    /// A null pick means that the standing creature stays. In a local battle a pick takes effect
    /// only when the hero list is empty. In a networked one the answer is sent in either case, with
    /// a null for the leaving unit when nobody stands or nobody was picked.
    /// </summary>
    public void ChangeRBQueryConfirmByEntity(JxCharacterEntity? picked)
    {
        HideSkillPanel();
        m_changeRBQueryFlag = false;
        if (Store.IsRealPvp())
            SendSwitch(ChangeRbType.E_WAVE_END, picked is null ? null : m_heroEntityList.FirstOrDefault(), picked);
        else if (m_heroEntityList.Count == 0 && picked is not null)
            ShowWaveByEntity(picked);
    }

    private void ForceToOpenCharacterChangeWindow(JxCharacterEntity entity) =>
        StartRoutine(DoForceOpenCharacterChangeWindow(entity));

    // The switch that follows the answer lets the battle go on when it is over.
    private IEnumerator DoForceOpenCharacterChangeWindow(JxCharacterEntity entity)
    {
        // RunQueueHead starts nothing while the battle is not started, so the queue rests until
        // the question is answered.
        SetIsBattleStarted(false);
        m_changeRBQueryFlag = true;
        JxUICharacterChangeWindow.Create(
            entity,
            GetHeroesList(),
            ChangeRBQueryConfirmByForce,
            null,
            m_enemyEntityList.FirstOrDefault()
        );
        yield return Wait.While(() => m_changeRBQueryFlag);
    }

    private void ChangeRBQueryConfirmByForce(
        JxCharacterEntity? srcEntity,
        JxCharacterEntity? changeEntity,
        JxCharacterEntity? batonPassEntity
    )
    {
        m_changeRBQueryFlag = false;
        HideSkillPanel();
        PreChangeCharacter(srcEntity, changeEntity);
    }

    private IEnumerator DoChangeCharacter(
        JxCharacterEntity? oldEntity,
        JxCharacterEntity newEntity,
        bool isForce,
        bool isBatonPass,
        bool isChangeOnly
    )
    {
        // Taken from the newcomer, because oldEntity is null when the place is already empty.
        var side = newEntity.m_playerEntity;
        var opponent = GetCurrOpponentEntity(newEntity.m_eCamp);
        // A switch belongs to the turn only if somebody leaves and no next wave is being prepared.
        // CheckIfWaveEnd sets m_isNextWave and CloseCollection clears it.
        bool isMidTurn = !m_isNextWave && oldEntity is not null;
        // The wave check may be waiting for the very answer that led here. Left running, it would
        // go on while the two are still changing places.
        if (!isChangeOnly)
            StopCheckIfWaveEnd();
        // RunQueueHead passes over a side that is processing an action, so the leaving unit's side
        // cannot begin another.
        oldEntity?.m_playerEntity.m_isProcessingAction = true;
        // Read now, because the queue is changed further down. When everybody has acted, the turn
        // loop is stopped for the switch and started again after it. Networked battles never take
        // this path.
        bool needRestart = !isChangeOnly && !Store.IsRealPvp() && Store.IsAllAttackersEntityActed();
        // Until this is true again, ForceToChangeRB refuses to drive the same side's unit off a
        // second time.
        side.m_isChangeFinished = false;
        SetIsBattleStarted(false);
        if (isForce)
            yield return Wait.Seconds(0.8f);
        yield return SettleIfNetworked();
        if (needRestart)
            StopTurnManager();

        // Any type but E_NONE keeps IsWaveOver false, and E_BATTLE_ING also makes OpenTurn leave
        // the hero empty.
        JxBattleDataMgr.SetChangeRBType(isMidTurn ? ChangeRbType.E_BATTLE_ING : ChangeRbType.E_WAVE_END);
        bool isPursued = isMidTurn && !isBatonPass && opponent?.GetCurrUseSkillInfo()?.Id == SkillId.Pursuit;
        if (isPursued)
        {
            // Neither can be null here: isMidTurn needs an old unit, and a missing opponent has no
            // skill that equals Pursuit. The mark is set before the blow is struck.
            oldEntity!.SetIsPursuited(true);
            opponent!.DoBattleAction();
            // Death is a way out too, so that an opponent that falls during its own action does
            // not hold up the switch.
            yield return Wait.Until(() => JxBattleDataMgr.IsAtRest(opponent) || opponent.IsDead());
            yield return SettleIfNetworked();
        }

        // Read after the pursuit: a unit felled by that blow counts as fainted, not as withdrawn.
        bool isWithdrawn = oldEntity?.IsDead() == false;
        if (oldEntity is not null)
            yield return TakeOff(oldEntity, newEntity, isForce);
        // Set before the pool is shown, so that it already holds when the newcomer's entry begins.
        newEntity.m_appearByBatonPass = isBatonPass;
        ShowWaveByEntity(newEntity);
        // The newcomer may die on entering; it then inherits nothing below, and the turn loop is
        // not restarted.
        yield return Wait.Until(newEntity.IsIdleOrDead);
        yield return SettleIfNetworked();

        Store.RemoveAttackerQueueByEntity(side);
        if (oldEntity is not null)
        {
            // A creature that hands over is still at its move.
            oldEntity.ChangeToIdleState();
            oldEntity.Object.SetActive(false);
            side.RemoveEntity(oldEntity);
        }
        // The new wave check needs E_NONE, or IsWaveOver would stay false for good.
        JxBattleDataMgr.SetChangeRBType(ChangeRbType.E_NONE);
        if (!isChangeOnly)
            StartCheckWaveEndCoroutine();
        // TakeOff does this as well, but it runs only when somebody leaves.
        MakeCurrent(newEntity);
        (side.m_isChangeFinished, side.m_isChangeCurrTurn) = (true, isMidTurn);
        if (!newEntity.IsDead())
            HandOver(oldEntity, newEntity, isBatonPass);
        // Comes after HandOver, which still reads the buffs of the leaving unit.
        if (oldEntity is not null)
        {
            oldEntity.DoActionBeChange();
            if (isWithdrawn)
                oldEntity.RemoveAllLimitBuffers();
        }
        Store.m_isBatonPass = false;
        // It may have been given up or called off while they changed places.
        if (JxBattleDataMgr.GetBattleFinished())
            yield break;
        BattlePace.Stir();
        SetIsBattleStarted(true);
        // With no HP left the turn loop stays stopped, and BeginNextWave starts it once the wave
        // check has brought a replacement.
        if (needRestart && newEntity.GetCurrHp() >= 1)
            StartTurnManager();
    }

    private static IEnumerator TakeOff(JxCharacterEntity leaving, JxCharacterEntity entering, bool isForce)
    {
        var side = leaving.m_playerEntity;
        // A fainted unit's pool becomes E_ALL_DEAD, while a living one's returns to E_IDLE and its
        // slot to E_NORMAL. The waits here come to 1.1 + 1.5 = 2.6 seconds for a fainted unit and
        // 1.5 for a living one.
        if (leaving.IsDead())
        {
            Store.FindWavelPoolByEntity(leaving)?.m_state = JxBattleWavesPool.State.E_ALL_DEAD;
            yield return Wait.Seconds(1.1f);
        }
        else
        {
            if (isForce)
                BattleTips.Show("BATTLE_DLG_032", leaving.m_mastersName, leaving.m_characterName);
            else
                leaving.TipAlone("BATTLE_DLG_006");
            Messenger.Broadcast(
                JxMacro.CST_BATTLE_UPDATE_RB_SLOT_STATE,
                leaving.m_cardInfo.id,
                JxUICharacterBattleSlot.State.E_NORMAL
            );
            side.m_currWavePool?.m_state = JxBattleWavesPool.State.E_IDLE;
        }
        leaving.Hide(true);
        yield return Wait.Seconds(1.5f);
        MakeCurrent(entering);
        leaving.ChangePetHandleBuff(entering, Store.GetFightingEnemyList(side.m_battleIndex, addTeammate: true));
    }

    private static void HandOver(JxCharacterEntity? leaving, JxCharacterEntity entering, bool isBatonPass)
    {
        if (!IsPlayers(entering))
            Messenger.Broadcast(JxMacro.BATTLE_CHANGE_CHARACTER_FIN, entering);
        if (leaving is null)
            return;
        // A baton pass hands over the status as a whole, so Wish is looked at only in other
        // switches and only if the leaving unit lives. Its value then heals the newcomer, and
        // IsAddHp is cleared.
        if (isBatonPass)
            entering.PassStatusByBatonPassSkill(leaving);
        else if (!leaving.IsDead() && leaving.FindBuffer(BuffType.Wish) is JxWishBuffer wish)
        {
            wish.IsAddHp = false;
            entering.AddCurrHp(wish.m_buffValue);
        }
    }

    private static void MakeCurrent(JxCharacterEntity unit)
    {
        if (IsPlayers(unit))
            m_staCurrHeroEntity = unit;
        else
            m_staCurrEnemyEntity = unit;
    }
}
