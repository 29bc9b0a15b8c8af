/*
 * Runs the turns: it waits for a quiet field, collects a command for each side, sorts the queue
 * and plays it one action at a time. TurnManagerUpdate is the outer loop. Once the commands are
 * in, it starts AttackQManagerUpdate, which offers the head of the queue a start every frame until
 * OpenTurn stops it for the next turn. In a networked battle the outer loop ends after the
 * player's command has been collected, and has to be started again for another turn.
 */
using static Fernreach.Client.Battle.Control.JxInstanceType;

namespace Fernreach.Client.Battle.Control;

public partial class JxBattleEntityManager
{
    // The move id of a command that names no move: nothing was chosen, or a networked player's turn is forfeit.
    private const int NoSkill = -1;
    private const int SkippedTurn = -999;
    private const float TrainerMegaSeconds = 6;

    /// <summary>The player is choosing a command.</summary>
    public bool m_isInSelectingSkill;

    /// <summary>
    /// While one of these holds, TurnManagerUpdate neither ends a turn nor opens one. A local
    /// battle also waits for the wave check to deal with an empty side, a networked one for the
    /// message that ends the turn.
    /// </summary>
    private bool IsTurnUnderWay =>
        !Store.IsCharacterQueueEmpty()
        || !Store.IsFieldSettled()
        || !JxBattleDataMgr.GetBattleStarted()
        || m_isWaitingNextWave
        // A move that fells its own user empties the queue before the wave check has had its frame.
        || (!Store.IsRealPvp() && IsWaveOver())
        || (Store.IsRealPvp() && !m_isRealPvpTurnEndMsgBack);

    public void StartTurnManager() => Restart(TurnManagerUpdate);

    public void StopTurnManager() => StopRoutine(TurnManagerUpdate);

    /// <summary>Starts the next queued action once the one before it, and its messages, are over.</summary>
    internal static void RunQueueHead(Action<JxCharacterEntity?, JxCharacterEntity>? startSwitch)
    {
        // Called every frame, so a condition that fails only delays the action. An empty queue
        // does not match the list pattern and nothing happens. A head that is still being hit
        // finishes that first.
        if (
            Clock.TimeScale != 0
            && JxBattleDataMgr.GetBattleStarted()
            && !JxBattleDialogPanel.IsProcessing()
            && (!Store.IsRealPvp() || Store.IsFieldSettled())
            && Store.GetCharacterQList() is [{ m_isProcessingAction: false } head, ..]
            && head.GetBattleState() != JxEntityBattleState.E_BE_HITTED
        )
            head.BeginAction(startSwitch);
    }

    private IEnumerator TurnManagerUpdate()
    {
        while (true)
        {
            yield return Wait.Seconds(0.1f);
            // The end of a turn and the start of the next take separate passes. Whatever
            // TurnEndProc sets going is therefore seen by IsTurnUnderWay before a new turn can
            // open.
            if (!IsTurnUnderWay && Store.IsWaitingForTurnEnd())
                JxBattleDataMgr.TurnEndProc();
            else if (!IsTurnUnderWay)
            {
                if (Store.GetDelayStartNextRound())
                {
                    // The request counts once and is cleared before the wait. With the poll above,
                    // the turn then opens at least 0.1 + 1.5 = 1.6 seconds after the pass began.
                    Store.SetDelayStartNextRound(false);
                    yield return Wait.Seconds(1.5f);
                }
                if (Store.IsRealPvp())
                {
                    // The turn is started by the server's answer.
                    OpenTurn();
                    CollectNetworkedCommand();
                    yield break;
                }
                if (!JxBattleDataMgr.GetBattleFinished())
                {
                    OpenTurn();
                    if (m_staCurrHeroEntity is { } hero)
                    {
                        if (FailAtTurnLimit())
                            yield break;
                        // Holds the loop until the hero has a command. The enemy's was already
                        // chosen in OpenTurn, so it cannot depend on what the player picks now.
                        yield return CollectPlayerCommand(hero);
                    }
                }
                // The queue is sorted here, before the turn starts and before the routine that
                // plays it.
                CloseCollection();
                JxBattleDataMgr.TurnStartProc();
                Restart(AttackQManagerUpdate);
            }
            yield return null;
        }
    }

    private void OpenTurn()
    {
        // Stopped before any command is given, or the queue would play the first one while the
        // other side is still choosing.
        StopRoutine(AttackQManagerUpdate);
        m_staCurrEnemyEntity = null;
        // During a switch within the turn the hero stays null, and TurnManagerUpdate then asks the
        // player for nothing.
        m_staCurrHeroEntity =
            JxBattleDataMgr.GetChangeRBType() == ChangeRbType.E_BATTLE_ING ? null : m_heroEntityList.FirstOrDefault();
        if (m_staCurrHeroEntity is not null)
            Messenger.Broadcast(JxMacro.CST_BATTLE_UPDATE_CURR_ENTITY, m_staCurrHeroEntity);
        m_staCurrEnemyEntity = m_enemyEntityList.FirstOrDefault();
        if (m_staCurrEnemyEntity is not null && !Store.IsRealPvp())
            CollectEnemyCommand(m_staCurrEnemyEntity);
    }

    private static void ReadyForTurn(JxCharacterEntity unit)
    {
        unit.CheckAndResetSubstitute();
        // Last turn's mark goes before the statuses are asked, so that only a skip due this turn
        // remains. The old choice is dropped as well, because CollectPlayerCommand would take it
        // for a new one.
        unit.SetSkipThisTurn(false);
        unit.StautsNeedSkipRound();
        unit.DropChoice();
    }

    private static void CollectEnemyCommand(JxCharacterEntity enemy)
    {
        ReadyForTurn(enemy);
        var current = enemy.m_playerEntity.m_currWavePool;
        // An enemy may switch only under the new AI, from a turn count of 2 on, and when
        // CanLeaveBattle gives no objection: an empty string means that it may go.
        bool maySwitch =
            Store.IsEnemyUseNewAi() && enemy.m_battleTurnCount >= 2 && string.IsNullOrEmpty(enemy.CanLeaveBattle(true));
        // A switch needs a pool other than the current one. Otherwise a move is chosen against the
        // current hero or, when that is null, the first hero on the field.
        if (
            maySwitch
            && FindUsableAllelopathyWavePool(CampType.E_ENEMY, m_staCurrHeroEntity, current) is { } better
            && better != current
        )
            enemy.SetBattleActionInfo(JxBattleActionType.CHANGE_RB, 0, better.Lead);
        else
            enemy.SelectSkillByAuto(m_staCurrHeroEntity ?? m_heroEntityList.FirstOrDefault());
    }

    private bool FailAtTurnLimit()
    {
        // Types without a limit get the largest int, which the count does not reach in practice.
        int limit = Battle.m_type switch
        {
            E_TYPE_GUILD => JxUtils.ParseInt(JxLocalization.Get("GUILD_BATTLE_ROUND_NUM")),
            E_GOLD or E_EXP => Battle.v_RoundFinish,
            _ => int.MaxValue,
        };
        // The limit itself is already too many: with a limit of 10, a count of 9 still plays and a
        // count of 10 ends the battle as lost.
        if (JxBattleDataMgr.m_staTurnCount < limit)
            return false;
        JxUIDataMgr.Instance.m_gulidWarOverStyle = (int)GuildWarEnd.TurnLimit;
        DoBattleFailed();
        return true;
    }

    private IEnumerator CollectPlayerCommand(JxCharacterEntity hero)
    {
        m_isInSelectingSkill = false;
        ReadyForTurn(hero);
        // A status may choose the move. It is then kept, both in auto play and by hand, and the
        // panel is not opened.
        hero.SelectSkillByBuff();
        // Checked before auto play, so that a hero who must skip is not given a move.
        if (hero.IsSkipThisTurn())
        {
            ForfeitTurn(hero);
            yield break;
        }
        if (JxBattleDataMgr.GetIsAutoPlay())
        {
            if (hero.GetSelectedSkillInfo() is null)
                hero.SelectSkillByAuto(m_staCurrEnemyEntity);
            HideSkillPanel();
            yield break;
        }

        // What the last turn's end brought is told first, so that the question stays to be read.
        while (Store.GetFightingEntityList().Exists(unit => unit.BufferList.Exists(status => status.HasNews)))
            yield return null;
        m_isInSelectingSkill = true;
        if (hero.GetSelectedSkillInfo() is not null)
        {
            HideSkillPanel();
            yield break;
        }

        Messenger.Broadcast(JxMacro.CST_BATTLE_SHOW_SKILL_PANEL);
        BattleTips.Show("BATTLE_DLG_002", hero.m_characterName);
        // Three things end the wait: a chosen move, a skip and a switch command. A change to auto
        // play is noticed here too, and picks a move in the player's place.
        while (
            hero.GetSelectedSkillInfo() is null
            && !hero.IsSkipThisTurn()
            && hero.m_battleActionType != JxBattleActionType.CHANGE_RB
        )
        {
            // Not while a ball is in the air or an escape is being tried: the turn's command is already given.
            if (JxBattleDataMgr.GetIsAutoPlay() && m_isInSelectingSkill)
            {
                hero.SelectSkillByAuto(m_staCurrEnemyEntity);
                HideSkillPanel();
            }
            yield return null;
        }
        // The skip may have come while the panel was open, through PlayerSkipThisTurn.
        if (hero.IsSkipThisTurn())
            ForfeitTurn(hero);
        else
            HideSkillPanel();
    }

    private static void ForfeitTurn(JxCharacterEntity hero)
    {
        HideSkillPanel();
        // A skipped turn is still given as a command, one that names no move.
        hero.m_playerEntity.SetBattleCmdInfo(JxBattleActionType.USE_SKILL, NoSkill, hero);
    }

    private void CloseCollection()
    {
        Store.SortAttacksQueue();
        // With m_isNextWave cleared, DoChangeCharacter counts a switch that replaces a unit from
        // now on as part of the turn.
        m_isInSelectingSkill = m_isNextWave = false;
        JxBattleDataMgr.SetChangeRBType(ChangeRbType.E_NONE);
    }

    private IEnumerator AttackQManagerUpdate()
    {
        if (Battle.m_type == E_TYPE_NPC)
        {
            // Trainers' creatures evolve before the first action of the queue. Sides about to
            // switch are left out, and the pause is taken only if somebody evolves.
            var evolving = Store
                .GetCharacterQList()
                .FindAll(side => !side.IsSwitching && side.m_currCharacterEntity?.NpcsCanBeMega() == true);
            evolving.ForEach(side => side.DoMegaEvo());
            if (evolving.Count > 0)
                yield return Wait.Seconds(TrainerMegaSeconds);
        }
        // Switch commands from the queue run with the default flags: not forced, no baton pass,
        // wave check included.
        Action<JxCharacterEntity?, JxCharacterEntity> startSwitch = (leaving, entering) =>
            PreChangeCharacter(leaving, entering);
        while (true)
        {
            RunQueueHead(startSwitch);
            yield return null;
        }
    }

    private static void HideSkillPanel() => Messenger.Broadcast(JxMacro.CST_BATTLE_HIDE_SKILL_PANEL);

    private static void PlayerSkipThisTurn()
    {
        if (m_staCurrHeroEntity is not { } hero)
            return;
        // The old command goes first. The mark then ends the wait in CollectPlayerCommand, which
        // gives a command without a move in its place.
        Store.RemoveAttackerQueueByEntity(hero);
        hero.SetSkipThisTurn(true);
    }

    /// <summary>Plays the throw whose outcome the server has decided.</summary>
    public static void CatchPetSuccProc(CatchPetSC reply, PetBallId ballId)
    {
        // The reply can arrive when there is no manager to play it.
        if (m_self == null)
            return;
        // Keeps auto play from choosing a move while the ball is being thrown.
        m_self.m_isInSelectingSkill = false;
        m_staCurrHeroEntity?.m_playerEntity.SetBattleCmdInfo(JxBattleActionType.USE_ITEM, NoSkill, null);
        m_staCurrEnemyEntity?.ChangeToBeCatchedState(reply, ballId);
    }
}
