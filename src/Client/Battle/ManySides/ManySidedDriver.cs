namespace Fernreach.Client.Battle.ManySides;

/// <summary>
/// Runs a battle of up to four sides in lock-step. A mode seats the sides, carries the commands and says when the battle
/// is over. This file holds the set-up.
/// </summary>
public abstract partial class ManySidedDriver : Component
{
    private const int EngineSeeds = 65535;

    private static ManySidedDriver? s_running;

    [Bound]
    public SceneObject v_characterLayer = null!;

    /// <summary>Lies on the ground under the player's own creature, since others may field the same.</summary>
    public SceneObject? OwnMark;

    /// <summary>The side of the player at this client. A mode in which a camp has several sides sets it itself.</summary>
    protected JxBattlePlayerEntity m_selfPlayerEntity = null!;

    private bool _hasSides,
        _isReady;

    public static ManySidedDriver? Running => s_running.OrNull();

    /// <summary>The rounds have stopped for good.</summary>
    public bool IsOver { get; private set; }

    protected static JxBattleDataMgr m_model => JxBattleDataMgr.SharedInstance;
    protected static JxInstanceItem.Info Battle => JxBattleDataMgr.Battle;

    /// <summary>By battle index, which is the order in which every client deals with them.</summary>
    protected static List<JxBattlePlayerEntity> Sides => m_model.GetPlayerEntityList();

    public virtual void F_BattleInit()
    {
        CreateAllWave();
        OwnMark?.LocalPosition = SeatAt(m_selfPlayerEntity.m_posIndex).Position.WithY(OwnMark.LocalPosition.Y);
        JxFieldBufferMgr.Instance.Init();
        _hasSides = true;
        if (_isReady)
            DoPrepareProc();
    }

    /// <summary>Listens to the mode's own messages, and tells the server that the arena is ready.</summary>
    protected abstract void Connect();

    protected abstract void CreateAllWave();

    /// <summary>Where the creatures of a position (1 to 4) stand, and the yaw of their models.</summary>
    protected abstract (Vector3 Position, float Yaw) SeatAt(int posIndex);

    /// <summary>The player has confirmed that they give up.</summary>
    protected abstract void GiveUp();

    protected override void OnCreate()
    {
        s_running = this;
        this.WhileAlive.Add(JxMacro.RTP_OP_TIME_OUT, OnTimeRoundOver)
            .Add<JxCharacterEntity>(JxMacro.CST_BATTLE_DO_MANUAL_SKILL, OnManualSkill)
            .Add<JxCharacterEntity>(JxMacro.BATTLE_SELECT_TARGET, OnSelectTarget)
            .Add<JxCharacterEntity>(JxMacro.CST_BATTLE_CHANGE_RB, OnChangeRB)
            .Add<JxCharacterEntity>(JxMacro.CST_I_AM_DEAD, OnCharacterDead)
            .Add<JxCharacterEntity>(JxMacro.E_REAL_PVP_FORCE_CHANGE_RB, OnForceChangeRB)
            .Add<int>(JxMacro.CST_BATTLE_DO_ESCAPE, _ => AskToGiveUp())
            .Add<MsgNode>(JxMacro.TCPLC_NETWORK_CMD, HaltWithoutLink)
            .Add(JxMacro.CST_BATTLE_CLOSE_SCENE, OnClockLiveGame);
        Connect();
        JxSoundMgr.PlayBgMsc(BgMusicType.E_NPC_BATTLE);
    }

    protected override void OnDestroy()
    {
        if (s_running == this)
            s_running = null;
        Messenger.Broadcast(JxMacro.CST_CLEAR_AUDIO_AB);
        m_model.ReleaseAllEntities();
    }

    /// <summary>Everybody is ready. A near server says so before the sides exist; the first round then waits for them.</summary>
    protected void BeginWhenBuilt()
    {
        if (_isReady)
            return;
        _isReady = true;
        if (_hasSides)
            DoPrepareProc();
    }

    /// <summary>Builds a player's side, with the talents that they bring.</summary>
    protected JxBattlePlayerEntity CreatePlayer(PVPPlayer player, CampType campType, int posIndex)
    {
        var side = CreateWavePool(
            CreateWave(player.defCards, player.name),
            campType,
            player.battleIndex,
            posIndex,
            player.name
        );
        side.m_talentList = player.talents;
        return side;
    }

    protected static List<JxBattleWaveInfo> CreateWave(List<Card> cards, string playerName)
    {
        List<JxBattleWaveInfo> waves =
        [
            .. cards.Select(
                (card, i) => JxBattleWaveInfo.Of(i, JxBattleWaveInfo.Property.Describe(card, Battle.m_playerStandPos))
            ),
        ];
        waves.ForEach(wave => wave.v_PlayerName = playerName);
        return waves;
    }

    protected virtual JxBattlePlayerEntity CreateWavePool(
        List<JxBattleWaveInfo> waves,
        CampType campType,
        int battleIndex,
        int posIndex,
        string playerName
    )
    {
        var side = JxBattlePlayerEntity.Create(campType, battleIndex, v_characterLayer, playerName, posIndex);
        m_model.AddAndSortPlayerEntity(side);
        if (campType == CampType.E_PLAYER)
            m_selfPlayerEntity = side;
        side.CreatePools(waves, v_characterLayer, playerName);
        var (position, yaw) = SeatAt(posIndex);
        foreach (var unit in side.Team)
            unit.TakeSeat(position, yaw);
        side.SetBattleCmdInfo(JxBattleActionType.ENTER_SCENE, 0, null, NextInLine(side));
        return side;
    }

    protected virtual void DoPrepareProc()
    {
        if (IsOver)
            return;
        Rng.Seed((int)(JxGameUtils.F_GetRandomSeed() % EngineSeeds));
        Clock.TimeScale = JxBattleUICtrl.CST_GAME_SPEED_X2;
        ControlInit();
        StartRound();
    }

    /// <summary>Stops the rounds and takes away whatever waits for the player. It may come at any moment.</summary>
    protected void GameOver()
    {
        if (IsOver)
            return;
        IsOver = m_isHaveOperation = true;
        StopAllRoutines();
        JxBattleDataMgr.SetBattleStarted(false);
        HideCommands();
        JxQueryWindow.Withdraw(GiveUpIfRunning);
        // Windows that wait for a choice close at a time-out.
        Messenger.Broadcast(JxMacro.RTP_OP_TIME_OUT);
        Messenger.Broadcast(JxMacro.RTP_HIDE_COUNT_DOWN);
        Messenger.Broadcast(JxMacro.CST_HIDE_BATTLE_UI, true, true);
        AwaitResult();
    }

    /// <summary>It says whom else it costs the battle.</summary>
    protected virtual string GiveUpQuestion => Localization.Get("BATTLE_GIVE_UP_ASK");

    protected virtual void AwaitResult() => Object.GetOrAdd<ResultWait>();

    private static void ControlInit()
    {
        m_model.m_isEscapeBattle = m_model.m_battleIsWin = false;
        // Nobody gains experience here, and the notes of an older battle would say so.
        JxTeamsData.SharedInstance.ClearOldCardList();
        JxBattleDataMgr.SetBattleFinished(false);
        JxAvatarMgr.SharedInstance.ClearAvatarABList();
        Messenger.Broadcast(JxMacro.CST_BATTLE_ACTIVE_UI_CAMERA, true);
    }

    private void AskToGiveUp() => JxQueryWindow.Ask("BATTLE_GIVE_UP", GiveUpQuestion, GiveUpIfRunning);

    private void GiveUpIfRunning()
    {
        if (this != null && !IsOver)
            GiveUp();
    }

    /// <summary>Without its link the battle would stand still.</summary>
    private void HaltWithoutLink(MsgNode msg)
    {
        if (msg.msgType == ProtocolId.E_TCL_LC_ERROR_444444)
            GameOver();
    }

    private void OnClockLiveGame()
    {
        IsOver = m_isHaveOperation = true;
        JxUtils.DestroyGo(m_changeWin.OrNull()?.Object);
        JxLockScreenWindow.Hide();
        Object.Destroy();
    }
}
