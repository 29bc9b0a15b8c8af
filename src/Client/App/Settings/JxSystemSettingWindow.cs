/*
 * Runs the account and settings window, from its creation to the reply that ends it. The static
 * Create methods go through Open and turn on the tab wanted. OnCreate sets up gift codes, settings
 * and the play clock, OnEnable subscribes to messages and asks for the player record, and OnStart
 * draws the account page. Server replies arrive in NetworkProc, which updates labels and ends the
 * rename, portrait and frame dialogs. CloseWindow only sends a request: the object lives on until
 * NetworkProc sees message 6001 accepted.
 */
namespace Fernreach.Client.App.Settings;

/// <summary>The account and settings window. It also holds the choice between the two music sets.</summary>
public sealed partial class JxSystemSettingWindow : Component
{
    private const float AvatarScale = 160f;

    /// <summary>
    /// Set in OnStart and cleared in OnDestroy, so GetInstance gives null outside that span. Code
    /// that has just opened the window should use what Open returns.
    /// </summary>
    private static JxSystemSettingWindow? m_self;

    [Bound]
    private Toggle m_accountToggle = null!;

    [Bound]
    private Toggle m_settingToggle = null!;

    [Bound]
    private Toggle m_characterToggle = null!;

    [Bound]
    private Toggle m_mountToggle = null!;

    [Bound]
    private Toggle m_badgeToggle = null!;

    [Bound]
    private Label m_accountName = null!;

    [Bound]
    private Label m_accountLevel = null!;

    [Bound]
    private Label m_accountId = null!;

    [Bound]
    private Label m_playerLevel = null!;

    [Bound]
    private Label m_playerExp = null!;

    [Bound]
    private Label m_playerPromoteLvLabel = null!;

    [Bound]
    private Label m_vipLabel = null!;

    [Bound]
    private Label m_fightLabel = null!;

    [Bound]
    private Label m_badgeLabel = null!;

    [Bound]
    private Label m_handbookLabel = null!;

    [Bound]
    private Label m_pvpWinLabel = null!;

    [Bound]
    private Label m_gameTimeLabel = null!;

    [Bound]
    private Label m_versionNumLabel = null!;

    [Bound]
    private Slider m_expProgress = null!;

    [Bound]
    private Sprite m_accountPortrait = null!;

    [Bound]
    private SceneObject m_avatarNode = null!;

    [Bound]
    private SceneObject m_avatarCollider = null!;

    [Bound]
    private SceneObject m_achRedPoint = null!;

    public static JxSystemSettingWindow? GetInstance() => m_self;

    public static void Create()
    {
        Open();
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_CREATE);
    }

    public static void CreateSettingPanel() => Open().m_settingToggle.Value = true;

    public static void CreateCharacterPanel() => OpenCollection(window => window.m_characterToggle);

    public static void CreateMountPanel() => OpenCollection(window => window.m_mountToggle);

    public static void CreateBadgerPanel() => OpenCollection(window => window.m_badgeToggle);

    [Unused]
    public static void CreateBadgePanel(int badgeId) => Open().ShowBadgePanel(badgeId);

    [Unused]
    public void ShowBadgePanel(int badgeId)
    {
        // The badge type is chosen before the tab is turned on, so the page finds it already set
        // when it appears.
        JxBadgeDataMgr.GetInstance().JumpCurrBadgeType(badgeId);
        m_badgeToggle.Value = true;
    }

    /// <summary>Sends the settings. The window closes when the server has taken them.</summary>
    public void CloseWindow()
    {
        // The push settings go out each time, since their reply is what destroys the window. The
        // crowd request follows only on a change: opened at 20 and left at 20 with the same guild
        // choice, it is not sent.
        PlayerSettings.Send(m_oldPlayerCount, m_gulidCanLookBtn.Value);
        // Runs without waiting for the reply. A missing parent or child is passed over.
        JxUISystem.Instance.parentTran.OrNull()?.Find("JxLearningMachineNew")?.SetActive(true);
    }

    protected override void OnCreate()
    {
        // NetworkProc hands each reply to this object first, so it has to exist before any reply
        // comes in.
        m_giftCodes = new(this, m_exchangeInput);
        ShowSettings();
        CallRepeating(PlayerPlayTime, 0f, 1f);
    }

    protected override void OnEnable()
    {
        // Both battle messages go through CloseWindow rather than destroying the object, so the
        // settings are still sent when a battle takes over the screen.
        this.WhileEnabled.AddReplies(NetworkProc)
            .Add(JxMacro.CST_BATTLE_OPEN_SCENE, CloseWindow)
            // It does not lie over the result.
            .Add<bool>(JxMacro.CST_BATTLE_FINISHED, _ => CloseWindow())
            .Add(JxMacro.CST_UPDATE_ACH_INFO, UpdateAchRedPoint)
            .Add(JxMacro.CST_UODATE_ACH_REWARD_INFO, UpdateAchRedPoint);
        // Asked for after the listeners are in place, so the answer has someone to receive it. It
        // fills the handbook and victory labels, which SetPlayerData leaves alone.
        HttpMgr.HttpCmdRequest(ProtocolId.E_PLAYERINFO_251009);
    }

    protected override void OnStart()
    {
        m_self = this;
        m_accountToggle.OnClick(SetAvatar);
        m_avatarCollider.OnDrag(AvatarOnDrag);
        this.DrawFromStores(SetPlayerData);
        SetAvatar();
        UpdateAchRedPoint();
        HideClosedFunctions();
    }

    protected override void OnDestroy()
    {
        // The transmit choice is stored here and not in CloseWindow, so it is kept however the
        // window is destroyed.
        JxSceneDataMgr.SharedInstance.CheckNoLongerDisplay(m_shieldTransmitToggle.Value);
        // A newer window may have put itself into m_self by now; its reference must survive the
        // end of this one.
        if (ReferenceEquals(m_self, this))
            m_self = null;
    }

    private static JxSystemSettingWindow Open() =>
        ResourceMgr.CreateUiPrefab<JxSystemSettingWindow>("SystemSetting_Root");

    /// <summary>
    /// Takes a function instead of a toggle because the toggle belongs to a window that does not
    /// exist until Open has run.
    /// </summary>
    private static void OpenCollection(Func<JxSystemSettingWindow, Toggle> tab)
    {
        tab(Open()).Value = true;
        Messenger.Broadcast(JxMacro.CST_HIDE_CURRENCY_PANEL, true);
    }

    private void PlayerPlayTime()
    {
        // Splits seconds into clock parts of two digits: 3725 seconds become 01:02:05.
        var played = TimeSpan.FromSeconds(JxAppManager.GetPlayGameTime());
        m_gameTimeLabel.Text = $"{played.Hours:D2}:{played.Minutes:D2}:{played.Seconds:D2}";
    }

    private void SetPlayerData()
    {
        var player = JxPlayer.sharedInstance;
        // The cast of exp keeps the bar from integer division: 50 of 200 gives 0.25, not 0. Where
        // the needed experience is 0 there is nothing to divide by, and the bar shows full.
        var (level, exp, needed) = (
            player.GetLv(),
            player.GetCurrExp(),
            JxUserDataMgr.SharedInstance.GetLvNeedExp(player.GetLv())
        );
        m_accountName.Text = player.GetName();
        m_accountLevel.Text = $"Lv.{level}";
        m_accountId.Text = Localization.Format("ACCOUNT_ID", player.GetId());
        m_playerLevel.Text = Localization.Format("ACCOUNT_LEVEL", level);
        (m_playerExp.Text, m_expProgress.Value) = ($"{exp}/{needed}", needed > 0 ? (float)exp / needed : 1f);
        m_playerPromoteLvLabel.Text = Localization.Format("TOP_LEVEL", level);
        m_accountPortrait.SpriteName = player.GetPortrait();
        m_vipLabel.Text = $"{player.GetVipLv()}";
        m_fightLabel.Text = $"{JxTeamsData.TeamPower}";
        m_badgeLabel.Text = $"{player.GetBadgeCount()}";
        m_versionNumLabel.Text = AccountActions.VersionText;
    }

    private void SetAvatar()
    {
        // The account tab calls this on each click, so the old model goes first; otherwise models
        // would pile up in the node. A player without an avatar name gets the male model, and if
        // no model can be made the node stays empty.
        m_avatarNode.DestroyChildren();
        if (
            JxEntityAppearence.CreateAppearence(JxPlayer.sharedInstance.m_avatarName ?? HeroModels.Male, true)?.Object
            is not { } model
        )
            return;
        // The scale is local, so it is set after the model hangs under its node.
        model.AttachTo(m_avatarNode).LocalScale = new(AvatarScale);
        model.Add<JxUIAvatarAnimation>();
    }

    private void AvatarOnDrag(SceneObject area, Vector2 delta)
    {
        foreach (var model in m_avatarNode.Children)
            model.TurnBy(delta);
    }

    private void UpdateAchRedPoint() => m_achRedPoint.SetActive(DotTable.IsLit(Dot.Feats));

    private void NetworkProc(RspMsgCntx msg)
    {
        // Gift codes see the message before the switch does, whatever its type. In the switch,
        // most cases call Accept in their guard, so a refused reply leaves the window as it is.
        m_giftCodes.NetworkProc(msg);
        switch (msg.msgType)
        {
            case ProtocolId.E_SEND_BLACKLIST_MSG_5003 when msg.Accept():
                JxBlackListItem.m_blackSeleteItem?.Destroy();
                m_blackListGrid.ArrangeLater();
                // A destroyed row can still be among the children, marked as doomed. When the last
                // row has just been removed, all remaining children are doomed and the tip
                // appears; a grid with no children gives the same result.
                m_blackListTip.SetActive(m_blackListGrid.Object.Children.All(row => row.IsDoomed));
                break;
            case ProtocolId.E_BLACK_LIST_MSG_5005 when msg.Accept(out GetBlacklistListSC blocked):
                ShowBlackList(blocked.list);
                break;
            // The second half of CloseWindow. If the server refuses the settings, the guard fails
            // and the window stays open.
            case ProtocolId.E_SETTING_PUSH_MSG_6001 when msg.Accept():
                Object.Destroy();
                break;
            // The player id is compared as well, so a rename reply that names another player
            // changes neither the label nor the dialog.
            case ProtocolId.E_CONFIRM_RENAME_MSG_6002
                when msg.Accept(out ResetNameSC renamed) && renamed.playerId == JxPlayer.sharedInstance.GetId():
                AccountActions.OnRenamed(renamed.resetName, m_accountName);
                CancelRanemListen();
                break;
            case ProtocolId.E_GET_MODIFYNAME_MSG_6006 when msg.Accept(out GetResetNameConsumeSC price):
                // Just one of the two marks shows for a price of zero or more: 50 shows the cost,
                // 0 shows that it is free.
                m_renamePrice.Text = $"{price.num}";
                (m_renameCost.IsActive, m_renameIsFree.IsActive) = (price.num > 0, price.num == 0);
                break;
            case ProtocolId.E_MODIFY_PORTRAIT_MSG_6003 when msg.Accept(out ResetIconSC icon):
                AccountActions.OnPortraitChanged(icon.iconUrl ?? "", m_accountPortrait);
                CancelModifyPortraitListen();
                break;
            case ProtocolId.E_MODIFY_FRAME_MSG_6004 when msg.Accept():
                CancelModityFrameListen();
                break;
            // Nothing is drawn from this reply; Accept is called for its own handling alone.
            case ProtocolId.E_GET_SETTING_PUSH_MSG_6005:
                msg.Accept();
                break;
            case ProtocolId.E_SUBNIT_BUG_MSG_6201 when msg.Accept():
                AccountActions.OnBugReported(m_bugInput);
                break;
            // With a new species.
            case ProtocolId.E_GET_CHARACTER_LIST_1401:
                // The list in the reply is not read. The handbook count comes from the player
                // record, so that is requested again.
                HttpMgr.HttpCmdRequest(ProtocolId.E_PLAYERINFO_251009);
                break;
            case ProtocolId.E_PLAYERINFO_251009 when msg.Accept(out PersonalInfoSC record):
                (m_handbookLabel.Text, m_pvpWinLabel.Text) = ($"{record.petBookCount}", $"{record.pvpWinCount}");
                break;
        }
    }
}
