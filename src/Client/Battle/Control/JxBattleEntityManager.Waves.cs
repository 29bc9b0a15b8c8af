/*
 * Notices when a side has nobody left on the field, finishes that turn and then either ends the
 * battle or brings in replacements. CheckIfWaveEnd goes through this once; its last step,
 * BeginNextWave, starts a new check together with the turn loop. Defeat and victory go through
 * FinishBattle and a forced defeat through BattleForceFailed, and both stop the actions and
 * announce the end before BattleEndProc. The check is not started in networked battles or once the
 * battle is finished.
 */
using static Fernreach.Client.Battle.Control.JxInstanceType;

namespace Fernreach.Client.Battle.Control;

public partial class JxBattleEntityManager
{
    /// <summary>
    /// In seconds.
    /// </summary>
    private const float ReplacementPause = 2;

    private int m_playerEntityDeadCount;

    /// <summary>1 when the guild war closed during the battle.</summary>
    private int m_isForce;

    public void StartCheckWaveEndCoroutine()
    {
        // Stopped first, so that two checks never handle the same faint.
        StopCheckIfWaveEnd();
        if (!Store.IsRealPvp() && !JxBattleDataMgr.GetBattleFinished())
            StartRoutine(CheckIfWaveEnd);
    }

    public void StopCheckIfWaveEnd() => StopRoutine(CheckIfWaveEnd);

    public void DoBattleFailed()
    {
        // Must come before the new routine is started, or it would be stopped along with the
        // others.
        StopAllBattleCoroutines();
        m_isInSelectingSkill = false;
        StartRoutine(BattleForceFailed);
    }

    /// <summary>
    /// An empty list during a switch is no end of a wave, which is why the change type must be
    /// E_NONE.
    /// </summary>
    private static bool IsWaveOver() =>
        JxBattleDataMgr.GetBattleStarted()
        && JxBattleDataMgr.GetChangeRBType() == ChangeRbType.E_NONE
        && (m_heroEntityList.Count == 0 || m_enemyEntityList.Count == 0);

    /// <summary>
    /// Idle units are not enough: a bullet still in flight may yet hit somebody.
    /// </summary>
    private bool IsFieldCalm() => BothSidesAreIdle() && m_characterLayer.GetInChildren<JxBullet>() == null;

    /// <summary>
    /// Both results can be true after one blow. A side that still has a unit standing keeps its
    /// pool's state.
    /// </summary>
    private (bool Hero, bool Enemy) MarkFaintedPools()
    {
        (bool hero, bool enemy) = (m_heroEntityList.Count == 0, m_enemyEntityList.Count == 0);
        if (enemy)
            Store.GetCurrWavePoolByCamp(CampType.E_ENEMY)?.m_state = JxBattleWavesPool.State.E_ALL_DEAD;
        if (hero)
        {
            Store.GetCurrWavePoolByCamp(CampType.E_PLAYER)?.m_state = JxBattleWavesPool.State.E_ALL_DEAD;
            m_playerEntityDeadCount++;
        }
        return (hero, enemy);
    }

    private IEnumerator CheckIfWaveEnd()
    {
        yield return Wait.Until(IsWaveOver);
        SetIsBattleStarted(false);
        // A switch that follows counts as one between waves, not as part of the turn.
        m_isNextWave = true;
        Store.BrocastMsgToHeroes(0, JxBattleMsgID.E_BT_CURR_WAVE_CLEAR);
        // The turn loop is stopped because this routine ends the turn itself, further down.
        StopTurnManager();
        yield return Wait.Until(IsFieldCalm);
        // Whoever has felled its foe may have to leave. Their switch stops this routine, and a new one begins after it.
        yield return Wait.While(() => m_changeRBQueryFlag);

        // A faint ends the turn for everybody. Its end comes before the replacements, and may fell a survivor.
        Store.ClearAttackerQueue();
        JxBattleDataMgr.TurnEndProc();
        yield return Wait.Until(() => Store.IsFieldSettled() && IsFieldCalm());

        // Counted only now: a move that costs its user the last HP may fell its target too.
        var (heroDead, enemyDead) = MarkFaintedPools();
        // Only a beaten enemy wave moves the index on; a fallen hero is replaced within the same
        // wave.
        if (enemyDead)
            m_currWaveIndex++;
        Messenger.Broadcast(JxMacro.CST_BATTLE_WAVE_CLEAR, m_currWaveIndex);

        // When the last creatures of both sides fall together, the player wins.
        var nextHero = FindUsableWavePool(CampType.E_PLAYER);
        // If both last creatures fall together, won is true and FinishBattle gets lost as false.
        // If the enemy has a reserve and the player has none, won is false and the battle is lost.
        bool won = enemyDead && FindUsableWavePool(CampType.E_ENEMY) is null;
        if (won || (heroDead && nextHero is null))
        {
            yield return FinishBattle(lost: !won);
            yield break;
        }

        // Read once, so that changing auto play during the waits below can neither bring in two
        // heroes nor leave the place empty.
        bool isAuto = JxBattleDataMgr.GetIsAutoPlay();
        if (heroDead && isAuto)
        {
            yield return Wait.Seconds(ReplacementPause);
            // Not null here: a fallen hero without a successor has ended the battle above.
            ShowWavePool(nextHero!);
        }
        SetIsBattleStarted(false);
        yield return Wait.Until(Store.AllHeroAreIdle);
        if (enemyDead)
        {
            yield return Wait.Seconds(ReplacementPause);
            // A reserve exists, since otherwise the battle would be won. The new AI picks against
            // the standing hero, and against nobody when the player has yet to choose a
            // replacement.
            ShowWavePool(
                FindUsableAllelopathyWavePool(
                    CampType.E_ENEMY,
                    Store.IsEnemyUseNewAi() ? m_heroEntityList.FirstOrDefault() : null,
                    null
                )!
            );
        }
        yield return Wait.Until(Store.AllEnemyAreIdle);
        if (heroDead && !isAuto)
        {
            // 4 seconds when an enemy has just come in as well, otherwise 2.
            yield return Wait.Seconds(enemyDead ? 2 * ReplacementPause : ReplacementPause);
            // With fewer than two creatures left there is nothing to choose, and the next one
            // comes by itself.
            if (GetLeftEntityAmountByCamp(CampType.E_PLAYER) < 2)
                ShowWavePool(nextHero!);
            else
            {
                OpenCharacterChangeWindow();
                yield return Wait.While(() => m_changeRBQueryFlag);
                yield return Wait.Seconds(ReplacementPause);
            }
        }
        yield return Wait.Until(Store.AllEnemyAreIdle);
        SetIsBattleStarted(false);
        BeginNextWave();
    }

    private void BeginNextWave()
    {
        Messenger.Broadcast(JxMacro.CST_UPDATE_WAVE_COUNT, m_currWaveIndex, m_waveInfoList.Count);
        Store.ClearAttackerQueue();
        // This stops the calling wave check too, so everything that must go on is started after it
        // and nothing may follow the call.
        StopAllBattleCoroutines();
        StartCheckWaveEndCoroutine();
        StartRoutine(CheckIfCanStartCombat);
        StartTurnManager();
    }

    private IEnumerator FinishBattle(bool lost)
    {
        StopActions();
        if (lost)
            yield return Wait.Seconds(1);
        yield return AnnounceEnd(lost);
        if (!lost)
            PlayVictoryMusic();
        // A normal battle waits for both sides to come to rest. After a win over an NPC the hero
        // and the player's avatar are hidden instead.
        if (Battle.m_type == E_TYPE_NORMAL)
            yield return Wait.Until(BothSidesAreIdle);
        else if (Battle.m_type == E_TYPE_NPC && !lost)
        {
            m_staCurrHeroEntity?.Hide(true);
            Store.GetSelfPlayerEntity()?.HideAvatar(true);
        }
        BattleEndProc(lost);
    }

    private IEnumerator BattleForceFailed()
    {
        StopActions();
        yield return AnnounceEnd(lost: true);
        BattleEndProc(lost: true);
    }

    private static void StopActions()
    {
        SetIsBattleStarted(false);
        Messenger.Broadcast(JxMacro.CST_CLEAR_QUEUE_PORTRAIT);
        Store.ClearAttackerQueue();
    }

    private static IEnumerator AnnounceEnd(bool lost)
    {
        Messenger.Broadcast(JxMacro.CST_BATTLE_FINISHED, lost);
        Messenger.Broadcast(JxMacro.CST_CLEAR_CURR_WEAK_TUTORIAL);
        // Set before the first wait: a switch still under way then breaks off instead of resuming
        // the battle, and no new wave check can start.
        JxBattleDataMgr.SetBattleFinished(true);
        yield return Wait.Until(Store.AllHeroAreIdle);
        Store.BrocastMsgToHeroes(0, JxBattleMsgID.E_BT_BATTLE_END, lost);
        Messenger.Broadcast(JxMacro.CST_HIDE_BATTLE_UI, true, false);
        if (lost)
            Messenger.Broadcast(JxMacro.CST_BATTLE_SHOW_LOST_PANEL);
    }

    /// <summary>
    /// Types not named here keep the music that is playing.
    /// </summary>
    private static void PlayVictoryMusic()
    {
        if (Battle.m_type == E_TYPE_NORMAL)
            JxSoundMgr.PlayBgMsc(BgMusicType.E_FIELD_VICTORY, isLoop: false);
        else if (Battle.m_type is E_TYPE_NPC or E_PVP or E_CHAMPION or E_TYPE_MYTHICAL)
            JxSoundMgr.PlayBgMsc(BgMusicType.E_NPC_VICTORY, isLoop: false);
    }

    private void GuildActivityOver(int isOpen)
    {
        // Only a closing, isOpen 0, counts, and only in a guild battle that is not over yet.
        if (isOpen != 0 || !Store.IsGuildBattlePve() || JxBattleDataMgr.GetBattleFinished())
            return;
        JxUIDataMgr.Instance.m_gulidWarOverStyle = (int)GuildWarEnd.WarClosed;
        m_isForce = 1;
        DoBattleFailed();
    }
}
