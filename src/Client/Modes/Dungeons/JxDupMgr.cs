namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The dungeon's screen: it keeps the run's foes and chests on the map, and lists the bosses.</summary>
public sealed partial class JxDupMgr : Component
{
    private const float ChestOpeningSeconds = 1.5f;

    private static JxDupMgr? _instance;

    [Bound]
    private Label _title = null!,
        _progress = null!,
        _lastChestNotice = null!;

    [Bound]
    private Grid _bossRows = null!;

    [Bound]
    private SceneObject _bossRow = null!;

    [Bound]
    private Camera _camera = null!;

    /// <summary>Where each foe stood, which is where its chest goes.</summary>
    private readonly Dictionary<int, Vector3> _posts = [];
    private readonly Dictionary<int, JxChampionChest> _chests = [];
    private DoubleZoneEnterInfoSC _run = new();
    private JxDupBreakTipWin? _lostContactWindow;
    private bool _isPartnerAbsent,
        _isOver,
        _isEndProposed;
    private JxDupFinishWin? _resultWindow;
    private Callback? _leave;

    /// <summary>What had been left lying when the run ended.</summary>
    private List<ItemMsg> _carried = [];

    /// <summary>The dungeon is played alone.</summary>
    public static bool IsSingleMode { get; set; }

    /// <summary>Null outside the dungeon.</summary>
    public static JxDupMgr? instance => _instance.OrNull();

    /// <summary>The last fight was broken off, so nobody has lost it.</summary>
    public bool IsUndecided { get; set; }

    private static JxTeamDataMgr Team => JxTeamDataMgr.Instance;
    private static List<JxLocalNpc> Bosses => DungeonViews.Foes.FindAll(npc => npc.IsBoss());
    private bool IsCleared => Bosses.TrueForAll(boss => _run.ids.Contains(boss.m_id));

    /// <summary>Who still guards a chest that the entry has promised, and that whoever leaves now would miss.</summary>
    private JxLocalNpc? Guard => DungeonViews.Foes.Find(npc => npc.LeavesChest() && !_run.ids.Contains(npc.m_id));

    public void RequestBattle(int npcId) =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_DUP_BATTLE_251036, new DoubleZoneChallengeCS { id = npcId });

    /// <summary>A foe has been beaten, and has had the last word.</summary>
    public void BattleOver(int npcId)
    {
        if (_isOver || _run.ids.Contains(npcId) || JxSceneDataMgr.SharedInstance.GetNpcInfo(npcId) is not { } foe)
            return;
        _run.ids.Add(npcId);
        if (foe.LeavesChest() && !_run.drawBoxIds.Contains(npcId))
            _run.boxIds.Add(npcId);
        Furnish();
        if (!foe.IsBoss() || !IsCleared)
            return;
        if (Guard is { } guard)
            JxPopupWindow.ShowText("DUP_CHEST_GUARDED", guard.m_name);
        else
            JxPopupWindow.ShowText("DUP_BOSS_ALL_KILL_TIP");
    }

    protected override void OnCreate()
    {
        _instance = this;
        JxAppManager.SetCameraViewportRect(_camera);
        Team.Changed += ShowTitle;
        this.WhileAlive.AddReplies(NetworkProc)
            .Add<string>(JxMacro.SCENE_MAP_LOAD_FINISHED, _ => LoadSceneFinished())
            .Add<int, bool>(JxMacro.E_TEAM_PVE_BATTLE_FINISH, OnBattleFinished)
            .Add<string>(JxMacro.CAST_TEAM_PVE_FORMATION, SendChangeFormation)
            .Add(JxMacro.CST_UPDATE_TEAM_FORMATION, FollowSavedTeam)
            .Add<List<ChatMsg>>(JxMacro.E_DUP_PRI_CHAT, ShowSpeech)
            .Add<bool>(JxMacro.E_DUP_FORMAT, _teamBar.SetActive);
        ShowTitle();
        if (RbMapDataMgr.MapLoadOk)
            LoadSceneFinished();
    }

    /// <summary>It comes and goes with the main screen, which talks and battles hide.</summary>
    protected override void OnLateUpdate() => _camera.Enabled = JxCityMainUICtrl.GetInstance()?.IsShown == true;

    protected override void OnDestroy()
    {
        Team.Changed -= ShowTitle;
        Joystick.SharedInstance?.ReleasePressState(false, true);
        // The partner may have ended the run while the player thought about it.
        if (_leave != null)
            JxQueryWindow.Withdraw(_leave);
    }

    private static void LoadSceneFinished() =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_DUP_REQ_DATA_251065,
            new DoubleZoneEnterInfoCS { teamType = IsSingleMode ? 1 : 0 }
        );

    /// <summary>What the partners write to each other is also seen over their heads.</summary>
    private static void ShowSpeech(List<ChatMsg> lines)
    {
        foreach (var line in lines.Where(line => IsPartner(line.sendID) && IsPartner(line.recvID)))
        {
            if (ChatLine.Of(line).Words is { Length: > 0 } words)
                ChatCases.ActorOf(line.sendID)?.GetNameController?.ShowTopChat(words);
        }

        static bool IsPartner(int playerId) => Team.Party?.players.Exists(player => player.id == playerId) == true;
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_DUP_REQ_DATA_251065 when msg.Accept(out DoubleZoneEnterInfoSC run):
                _run = run;
                Furnish();
                ShowTeam();
                break;
            case ProtocolId.E_DUP_BoxReward_251050 when msg.Accept(out DoubleZoneBoxRewardSC chest):
                OnChestOpened(chest.id);
                break;
            case ProtocolId.E_DUP_CHANGE_FORMATION_251063 when msg.Accept(out DoubleZoneStatusBroadcastCS mate):
                _arrangingNotice.SetActive(mate.status);
                break;
            case ProtocolId.E_DUP_BREAK_CONTACT_MSG_251064 when msg.Accept(out TeamOfflineSC contact):
                if (contact.id == Team.Partner?.id)
                    _isPartnerAbsent = contact.offline;
                ShowContact();
                break;
            case ProtocolId.E_DUP_FINISH_INFO_251039 when msg.Accept(out DoubleZoneFinishRewardSC result):
                _isOver = true;
                // The mate may have been about to end the run, too.
                if (_leave != null && JxQueryWindow.IsAsking(_leave))
                    JxQueryWindow.HideWindowProc();
                string? leaver = Team.Partner?.name;
                if (msg.IsAnswer)
                    ShowResult(result);
                else
                    Attention.WhenFree(() => ShowResult(result, leaver));
                break;
            // What had been left lying follows the result, and then comes the last chest. Vigour returns at any time.
            case ProtocolId.E_UPDATE_BACKPACK_7002
                when _isOver
                    && _carried.Count == 0
                    && msg.Cause != ProtocolId.E_DUP_FINISH_CHEST_251056
                    && msg.Accept(out UpdataItemMsgSC gains)
                    && gains.showType != 0
                    && !gains.itemList.TrueForAll(item => item.itemId == (int)ItemId.E_ACTION_POWER):
                _carried = gains.itemList;
                _resultWindow.OrNull()?.ShowCarried(_carried);
                break;
            case ProtocolId.E_DUP_FINISH_TIP_ENTER_251054 when msg.Accept():
                _isEndProposed = true;
                if (msg.IsAnswer)
                    ShowProposal();
                else
                    Attention.WhenFree(ShowProposal);
                break;
            // Called off, or agreed upon by the captain's departure, before the mate has even read it.
            case ProtocolId.E_DUP_FINISH_TIP_251055:
                _isEndProposed = false;
                break;
            case ProtocolId.E_DUP_IMMEDIATE_251066 when msg.Accept() && !msg.IsAnswer:
                string? partner = Team.Partner?.name;
                Attention.InPassing(() => JxPopupWindow.ShowText("DUP_MATE_ENDED", partner));
                break;
        }
    }

    private void ShowProposal()
    {
        if (_isEndProposed && !IsDoomed)
            JxDupFinishTip.Create();
    }

    private void ShowResult(DoubleZoneFinishRewardSC result, string? leaver = null)
    {
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_CLOSE_ALL);
        // What was said in the vault would lie on the result.
        JxPopupWindow.HidePopupWindow();
        _resultWindow = JxDupFinishWin.Create(result, OwnTeam.FirstOrDefault(), leaver);
        _resultWindow.ShowCarried(_carried);
    }

    /// <summary>Only the foe that was spoken to hears the end of its fight, and it speaks to the captain alone.</summary>
    private void OnBattleFinished(int npcId, bool isWin)
    {
        if (isWin && !Team.IsCaptain)
            BattleOver(npcId);
        ShowContact();
    }

    private void ShowContact()
    {
        if (_isPartnerAbsent)
            Attention.WhenFree(FollowContact);
        else
            FollowContact();
    }

    private void FollowContact()
    {
        if (IsDoomed || _isPartnerAbsent == (_lostContactWindow != null))
            return;
        _lostContactWindow.OrNull()?.Object.Destroy();
        _lostContactWindow = _isPartnerAbsent ? JxDupBreakTipWin.CreateWin() : null;
        if (Team.IsCaptain)
            Joystick.SharedInstance?.ReleasePressState(_isPartnerAbsent, true);
    }

    private void ShowTitle() => _title.Text = Team.Party is { } party ? DungeonViews.TargetOf(party) : "";

    /// <summary>Brings the map and the list in line with the run.</summary>
    private void Furnish()
    {
        foreach (int npcId in _run.ids)
        {
            if (JxSceneMgr.Instance?.RemoveNpc(npcId) is { } post)
                _posts[npcId] = post;
        }
        foreach (int npcId in _run.boxIds.Except(_chests.Keys).Intersect(_posts.Keys).ToList())
            _chests[npcId] = JxChampionChest.Create(_posts[npcId], $"{npcId}");

        int beaten = Bosses.Count(boss => _run.ids.Contains(boss.m_id));
        _progress.Text = Localization.Format("DUP_READY_KILL_BOSS", beaten, "/", Bosses.Count);
        _lastChestNotice.SetActive(IsCleared);
        _lastChestNotice.Text = Guard is { } guard
            ? Localization.Format("DUP_GUARD_LEFT", guard.m_name)
            : Localization.Get("DUP_LAST_CHEST");
        _bossRows.Object.DestroyChildren();
        foreach (var boss in Bosses)
        {
            var row = _bossRows.AddRow(_bossRow, $"{boss.m_id}");
            row.Child<Label>("Name").Text = boss.m_name;
            row.OnClick(() => WalkTo(boss.m_id));
            row.Child("Beaten").SetActive(_run.ids.Contains(boss.m_id));
            row.Child<Sprite>("Chest").SpriteName = _run.drawBoxIds.Contains(boss.m_id) ? "open_3" : "close_3";
        }
    }

    /// <summary>Goes to a foe, or to the chest that it has left.</summary>
    private void WalkTo(int npcId) =>
        JxMainPlayerController.SharedInstance?.MoveToTarget(
            _chests.TryGetValue(npcId, out var chest)
                ? chest.Object
                : JxSceneMgr.Instance?.GetSceneNpcInfo(npcId)?.GetNpcPosition()
        );

    private void OnChestOpened(int npcId)
    {
        _run.boxIds.Remove(npcId);
        _run.drawBoxIds.Add(npcId);
        Furnish();
        // The captain's own figure is opening it already.
        if (_chests.Remove(npcId, out var chest) && chest != null && !chest.IsOpen)
        {
            if (JxMainPlayerController.SharedInstance?.GetCurCaptain.OrNull() is { } captain)
                captain.MimePickUp();
            chest.PlayChestAnimation();
            chest.Object.Destroy(ChestOpeningSeconds);
        }
    }

    private void ChatBtnClick() => JxChatPanel.Create();

    /// <summary>
    /// A cleared run ends with its result, unless that would cost a chest. An earlier end needs a word first, and from a
    /// captain the partner's.
    /// </summary>
    public void LeaveBtnClick()
    {
        string partner = Team.Partner?.name ?? "";
        if (IsCleared && Guard is { } guard)
            AskToLeave(
                Localization.Format("DUP_GUARD_LEFT", guard.m_name)
                    + " "
                    + Localization.Format(IsMate ? "DUP_LEAVE_GUARDED_MATE" : "DUP_LEAVE_GUARDED", partner),
                ProtocolId.E_DUP_EXIT_251039
            );
        else if (IsCleared && IsMate)
            AskToLeave(Localization.Format("DUP_LEAVE_CLEARED_MATE", partner), ProtocolId.E_DUP_EXIT_251039);
        else if (IsCleared)
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_DUP_EXIT_251039);
        else if (IsMate)
            AskToLeave(Localization.Format("DUP_LEAVE_EARLY_MATE", partner), ProtocolId.E_DUP_IMMEDIATE_251066);
        else if (Team.Partner != null)
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_DUP_FINISH_TIP_ENTER_251054);
        else
            AskToLeave(Localization.Get("DUP_LEAVE_EARLY"), ProtocolId.E_DUP_IMMEDIATE_251066);
    }

    private void AskToLeave(string question, ProtocolId request)
    {
        _leave = () => HttpMgr.HttpCmdWaitingRequest(request);
        JxQueryWindow.Ask("DUP_LEAVE", question, _leave);
    }
}
