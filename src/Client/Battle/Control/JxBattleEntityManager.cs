/*
 * Resets a battle, brings its two sides on and hands over to the turn loop. StartBattle clears the
 * flags kept in JxBattleDataMgr, and BattleStartNow then seeds the generator, creates the sides
 * and starts DoPrepareProc. That routine shows one side after the other, then starts the turn
 * manager, the wave check and CheckIfCanStartCombat, which marks the battle as started. The acting
 * units are static, so other classes can read them without an instance, and they are cleared when
 * the component is destroyed.
 */
using static Fernreach.Client.Battle.Control.JxInstanceType;

namespace Fernreach.Client.Battle.Control;

/// <summary>Runs one battle between two sides, from their entrance to the report of its result.</summary>
public partial class JxBattleEntityManager : Component
{
    /// <summary>
    /// Set in OnCreate and cleared in OnDestroy, so callers of GetInstance must expect null outside
    /// a battle. OnDestroy clears it unconditionally, so an old manager must be gone before a new
    /// one is created.
    /// </summary>
    private static JxBattleEntityManager? m_self;

    // The acting units of the turn.
    public static JxCharacterEntity? m_staCurrHeroEntity;
    public static JxCharacterEntity? m_staCurrEnemyEntity;

    [Bound]
    public SceneObject m_characterLayer = null!;

    /// <summary>The number of enemy waves cleared.</summary>
    public int m_currWaveIndex;
    /// <summary>
    /// Its count is sent out as the total of waves when DoPrepareProc begins, so it has to be
    /// filled before that.
    /// </summary>
    public readonly List<JxBattleWaveInfo> m_waveInfoList = [];
    private bool m_isNextWave;

    /// <summary>Seeds the battle's generator in place of the frame count, so that a battle can be played again.</summary>
    public static long? FixedSeed { get; set; }

    private static JxBattleDataMgr Store => JxBattleDataMgr.SharedInstance;
    private static JxInstanceItem.Info Battle => JxBattleDataMgr.Battle;
    private static List<JxCharacterEntity> m_heroEntityList => Store.GetCharacterListByCamp(CampType.E_PLAYER);
    private static List<JxCharacterEntity> m_enemyEntityList => Store.GetCharacterListByCamp(CampType.E_ENEMY);

    public static JxBattleEntityManager? GetInstance() => m_self;

    public static JxCharacterEntity? GetCurrPlayerEntity() => m_staCurrHeroEntity;

    public static JxCharacterEntity? GetCurrEnemyEntity() => m_staCurrEnemyEntity;

    /// <summary>
    /// Any camp other than E_PLAYER gets the hero as its opponent. The result is null while that
    /// side has no acting unit.
    /// </summary>
    public static JxCharacterEntity? GetCurrOpponentEntity(CampType selfCamp) =>
        selfCamp == CampType.E_PLAYER ? m_staCurrEnemyEntity : m_staCurrHeroEntity;

    /// <summary>The enemies are another player's creatures.</summary>
    public static bool IsPvpType() =>
        Battle.m_type is E_PVP or E_PLUNDER or E_PLUNDER_FIGHT_BACK or E_REAL_PVP or E_FairBattle;

    public static void SetIsBattleStarted(bool started) => JxBattleDataMgr.SetBattleStarted(started);

    /// <summary>
    /// The stage whose lessons are due. Duels and trials carry the same id as wild creatures, but have no orbs to throw, and
    /// a lesson about these would never end there.
    /// </summary>
    private static int LessonLevel =>
        Battle is { m_id: JxInstanceItem.NoLevelId, m_type: not JxInstanceType.E_TYPE_NORMAL } ? 0 : Battle.m_id;

    /// <summary>
    /// LessonLevel is read at the time of the call, so the battle's info must already be in place.
    /// A trainer battle with a level id passes that id; a duel carrying NoLevelId passes 0.
    /// </summary>
    public static void CheckBattleStartTutorial() => JxTutorialMgr.CheckAndDoBattleStartTutorial(LessonLevel);

    public static void CheckBattleStartWeakTutorial() => JxWeakTutorialMgr.CheckAndDoBattleStartTutorial(LessonLevel);

    [Unused]
    public bool IsNextWave() => m_isNextWave;

    [Unused]
    public void SetIsNextWave(bool isNextWave) => m_isNextWave = isNextWave;

    /// <summary>
    /// JxBattleManager runs this directly or as the callback of a transition. The flags are reset
    /// before BattleStartNow because the routines started there work on the same store, and the
    /// started flag is raised again at the end of the opening.
    /// </summary>
    public void StartBattle()
    {
        SetIsBattleStarted(false);
        JxBattleDataMgr.SetBattleFinished(false);
        JxBattleDataMgr.SetChangeRBType(ChangeRbType.E_NONE);
        Store.m_isEscapeBattle = false;
        JxAvatarMgr.SharedInstance.ClearAvatarABList();
        BattleStartNow();
    }

    /// <summary>
    /// DoPrepareProc, which starts several of these routines, is not among those stopped here.
    /// </summary>
    public void StopAllBattleCoroutines()
    {
        StopRoutine(CheckIfWaveEnd);
        StopRoutine(RealPvpCheckIfWaveEnd);
        StopRoutine(TurnManagerUpdate);
        StopRoutine(CheckIfCanStartCombat);
        StopRoutine(AttackQManagerUpdate);
    }

    protected override void OnCreate() => m_self = this;

    protected override void OnStart()
    {
        // Tells the server that this client is ready. CheckIfCanStartCombat later holds a live
        // duel back until m_isRealPvpReady is set.
        if (Store.IsRealPvp())
            TcpLcMgr.SendCmdWaitingRequest(ProtocolId.E_REAL_PVP_READY_TO_PLAY_10012, 1);
        // A wild battle is left out because JxBattleManager has already started the field music
        // before opening it.
        if (JxBattleDataMgr.CurrType != E_TYPE_NORMAL)
            JxSoundMgr.PlayBgMsc(BgMusicType.E_NPC_BATTLE);
    }

    /// <summary>
    /// The handlers are tied to the enabled state. The root of a wild battle is created inactive,
    /// so they take effect once that root is activated.
    /// </summary>
    protected override void OnEnable() =>
        this
            .WhileEnabled.Add(JxMacro.CST_BATTLE_FORCE_FAILED, DoBattleFailed)
            .Add<JxCharacterEntity>(JxMacro.CST_BATTLE_CHANGE_RB, InCombatChangeRB)
            .Add<int>(JxMacro.CST_BATTLE_DO_ESCAPE, PreDoEscape)
            .Add(JxMacro.CST_BATTLE_ESCAPE_IMMEDIATLY, DoEscapeSucc)
            .Add(JxMacro.BATTLE_PLAYER_SKIP_THIS_TURN, PlayerSkipThisTurn)
            .Add<JxCharacterEntity>(JxMacro.BATTLE_USE_ITEM_SUCC, UpdateWavePoolState)
            .Add<List<JxCharacterEntity>, bool>(JxMacro.CST_HIDE_UNSELECTED_ENTITY, HideEntities)
            .Add<MsgNode>(JxMacro.TCPLC_NETWORK_CMD, TcpLcNetworkProc)
            .Add(JxMacro.RTP_OP_TIME_OUT, RealPvpOpTimeOutProc)
            .Add<int>(JxMacro.CST_BATTLE_TURN_END, TurnEndProcess)
            .Add<RspMsgCntx>(JxMacro.CST_NETWORK_CMD_GLOBAL, HaltAtResult)
            .Add<JxCharacterEntity>(JxMacro.CST_BATTLE_DO_MANUAL_SKILL, DoManualSkill)
            .Add<JxCharacterEntity?, JxCharacterEntity?, bool, bool>(
                JxMacro.BATTLE_PRE_CHANGE_CHARACTER,
                PreChangeCharacter
            )
            .Add<JxCharacterEntity>(JxMacro.BATTLE_FORCE_OPEN_CHARACTER_CHANGE_WINDOW, ForceToOpenCharacterChangeWindow)
            .Add<int>(JxMacro.E_GULID_WAR_OPEN, GuildActivityOver);

    protected override void OnDestroy()
    {
        // Cleared before DeInit, so a listener to the broadcast in there already finds no
        // instance.
        m_self = null;
        DeInit();
    }

    private static void DeInit()
    {
        // Dropped before the store releases the entities, so the static fields do not go on
        // pointing at released units.
        m_staCurrHeroEntity = m_staCurrEnemyEntity = null;
        Store.SetRewardList(null);
        Messenger.Broadcast(JxMacro.CST_CLEAR_AUDIO_AB);
        Store.ReleaseAllEntities();
    }

    private static bool BothSidesAreIdle() => Store.AllEnemyAreIdle() && Store.AllHeroAreIdle();

    private static bool IsPlayers(JxCharacterEntity unit) => unit.m_eCamp == CampType.E_PLAYER;

    /// <summary>
    /// Stops a copy that is still running, so a repeated call begins the routine anew instead of
    /// running two side by side.
    /// </summary>
    private void Restart(Func<IEnumerator> routine)
    {
        StopRoutine(routine);
        StartRoutine(routine);
    }

    /// <summary>
    /// The generator is seeded before CreateSides, so any number drawn from there on belongs to
    /// this battle's sequence.
    /// </summary>
    private void BattleStartNow()
    {
        m_currWaveIndex = 0;

        // A networked battle keeps the seed that came with the match.
        if (!Store.IsRealPvp())
            JxGameUtils.CreateGameRandom(FixedSeed ?? Clock.FrameCount);
        CreateSides();
        JxFieldBufferMgr.Instance.Init();
        // The two types are one pattern, so the weather id must be set for either of them. The
        // weather of the world is then carried into the battle.
        if (Battle.m_type is E_TYPE_NORMAL or E_TYPE_NPC && !string.IsNullOrEmpty(UIWeatherMgr.m_CurrentWeatherID))
            WeatherMgr.Instance.ChangeToWeather(
                (BattleWeatherType)JxUtils.ParseInt(UIWeatherMgr.m_CurrentWeatherID),
                true,
                -1
            );
        StartRoutine(DoPrepareProc);
        Store.m_battleIsWin = false;
        if (JxAppManager.m_staIsFirstBattle)
            return;
        CheckBattleStartTutorial();
        CheckBattleStartWeakTutorial();
    }

    private IEnumerator DoPrepareProc()
    {
        // The display counts from 1 while m_currWaveIndex counts cleared waves from 0, so the
        // first of three waves is shown as 1 of 3.
        Messenger.Broadcast(JxMacro.CST_UPDATE_WAVE_COUNT, 1, m_waveInfoList.Count);
        if (
            FindUsableWavePool(CampType.E_ENEMY) is not { } enemy
            || FindUsableWavePool(CampType.E_PLAYER) is not { } hero
        )
        {
            Log.Error("A side of the battle has nobody who can fight.");
            // Without it the result could be neither seen nor left.
            Messenger.Broadcast(JxMacro.CST_BATTLE_ACTIVE_UI_CAMERA, true);
            DoBattleFailed();
            yield break;
        }

        // Entry effects draw random numbers, so networked clients must agree on who comes first.
        int speedLead = enemy.Lead.GetSpeed() - hero.Lead.GetSpeed();
        // Outside live duels the enemy comes first. In one, the faster lead does: with speeds 50
        // and 40, one client computes 10 and the other -10, and both show the same creature first.
        // On equal speeds the lower stand position decides, which also comes out the same on both
        // clients.
        bool enemyFirst =
            !Store.IsRealPvp()
            || speedLead > 0
            || (speedLead == 0 && Battle.m_opponentStandPos < Battle.m_playerStandPos);
        ShowWavePool(enemyFirst ? enemy : hero);
        yield return Wait.Until(HasEntered);
        if (Battle.m_type == E_TYPE_NPC)
            yield return Wait.Seconds(1);
        ShowWavePool(enemyFirst ? hero : enemy);
        yield return Wait.Until(HasEntered);

        Messenger.Broadcast(JxMacro.CST_BATTLE_ACTIVE_UI_CAMERA, true);
        if (Battle.m_type is E_GOLD or E_EXP)
            Messenger.Broadcast(JxMacro.GoldAndExp_ProgressOpen);
        StartTurnManager();
        StartCheckWaveEndCoroutine();
        StartRoutine(CheckIfCanStartCombat);

        // During the first wait one side has not been shown yet, so the store must count that side
        // as idle too, or the opening would never go on.
        static bool HasEntered() => Store.IsRealPvp() ? Store.IsFieldSettled() : BothSidesAreIdle();
    }

    /// <summary>
    /// Units hear of the start as soon as both sides are idle, but the started flag is raised last.
    /// In a live duel it stays down until the network side is ready as well.
    /// </summary>
    private IEnumerator CheckIfCanStartCombat()
    {
        yield return Wait.Until(BothSidesAreIdle);
        Store.BrocastMsgToAllEntities(0, JxBattleMsgID.E_BT_BATTLE_START);
        yield return Wait.Until(() => m_isRealPvpReady || !Store.IsRealPvp());
        SetIsBattleStarted(true);
    }
}
