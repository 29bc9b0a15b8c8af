/*
 * Runs the main screen from creation to destruction, with m_self publishing the live instance.
 * OnCreate builds the helpers for the button row and the top bar and subscribes for the object's
 * life. OnEnable subscribes for the enabled time and refreshes what may have changed meanwhile,
 * and OnStart sends requests and shows what has waited for the screen. Server replies enter
 * through NetworkProc, which passes them to MessageCases. Battles and dialogues hide the screen
 * through its camera, while ApplySceneRules takes functions away according to the area.
 */
namespace Fernreach.Client.World.City;

/// <summary>The main screen: the widgets over the world. It is made anew for every world scene.</summary>
public sealed partial class JxCityMainUICtrl : Component
{
    private const float SignInRequestDelay = 0.2f;
    private const string ClockFormat = "yyyy.MM.dd  HH:mm:ss";

    /// <summary>A team invitation waits for an answer.</summary>
    public static bool m_isHaveTeamInvite;

    private static JxCityMainUICtrl? m_self;

    [Bound]
    public Sprite m_portrait = null!;

    [Bound]
    public Label m_nameLabel = null!;

    /// <summary>Announcements of newly opened functions that wait their turn.</summary>
    public readonly List<SceneObject> m_openPanelList = [];
    /// <summary>
    /// Filled in OnCreate, so FoldBtnIsOn and HidebuttonsNode must not be used before it has run.
    /// </summary>
    public JxCityRightbtnControl m_TightBtnControl = null!;
    public JxCityMainActivity m_CityMainActivity = null!;
    public SceneObject? m_chatWindow;

    [Bound]
    public OpeningNews m_news = null!;

    [Bound]
    private Label m_lvLabel = null!,
        m_vipLabel = null!;

    [Bound]
    private Slider m_expBar = null!;

    [Bound]
    private SceneObject m_rightFunsPanel = null!,
        m_leftFunsPanel = null!,
        m_friendFight = null!,
        m_pastimes = null!,
        m_petMeetComingPanel = null!;

    private Camera m_cityCamera = null!;
    private Label? m_beiJingTimeLab;
    /// <summary>
    /// Outranks other wishes to show the camera: a dialogue that ends during a battle calls
    /// HideCamera(false), and the camera still stays off.
    /// </summary>
    private bool _isBehindBattle;

    /// <summary>
    /// True means folded. Setting it changes only the flag; the buttons move through
    /// FoldBtnOnClick, ShowFoldBtnList and HideFoldBtnList of the control.
    /// </summary>
    public bool FoldBtnIsOn
    {
        get => m_TightBtnControl.v_foldBtnIsOn;
        set => m_TightBtnControl.v_foldBtnIsOn = value;
    }

    public bool IsShown => m_cityCamera.Enabled;

    private static JxPlayer Player => JxPlayer.sharedInstance;

    private static JxSceneDataMgr Areas => JxSceneDataMgr.SharedInstance;

    private static bool IsInChampionTower => JxSceneDataMgr.currentSceneId == JxSceneDataMgr.CST_CHAMPION_SCENE_ID;

    /// <summary>Dungeons, quiz rooms and the champion tower keep the player from wandering off into other functions.</summary>
    private static bool IsAreaClosedOff =>
        IsInChampionTower
        || Areas.IsCurAreaType(AreaType.SceneType_Duplicate)
        || Areas.IsCurAreaType(AreaType.SceneType_Question);

    /// <summary>The screen, while a world scene is shown.</summary>
    public static JxCityMainUICtrl? GetInstance() => m_self;

    /// <summary>
    /// Passing false cannot bring the buttons back in a closed-off area, as both conditions must
    /// allow them.
    /// </summary>
    public void HidebuttonsNode(bool hide) => m_TightBtnControl.GetFoldSelf().SetActive(!hide && !IsAreaClosedOff);

    /// <summary>What slides over half of the screen would cut names and buttons in two at its edge.</summary>
    public void SetUnseen(bool unseen) => Require<Panel>().Alpha = unseen ? 0 : 1;

    private void SetPortrait()
    {
        m_portrait.Atlas = JxAtlasResMgr.SharedInstance.GetCharacterPortraitAtlas(Player.GetPortrait());
        m_portrait.SpriteName = Player.GetPortrait();
    }

    /// <summary>
    /// The flag is static and outlasts a scene change, so OnCreate calls this to put a waiting
    /// invitation on the new screen.
    /// </summary>
    public void ShowTeamInviteFlag() => TmInviteBtn.SetActive(m_isHaveTeamInvite && !IsInChampionTower);

    public bool GetInvitationCodeActive() => m_CityMainActivity.GetInvitationCode();

    public bool GetInvitationReardRed() => m_invitationAwardRed;

    /// <summary>Shows the next announcement of a newly opened function.</summary>
    public void StartCreateOpenWindow()
    {
        // An empty list does nothing. Otherwise one entry is used up per call: with A and B
        // waiting, the first call shows A and leaves B for the next.
        if (m_openPanelList is not [var panel, ..])
            return;
        JxFunctionOpen.GetInstance().CleanRecordList();
        panel.SetActive(true);
        var window = panel.Require<JxFunctionOpenWindow>();
        window.SendCreateSucces(window.m_functionOpenType);
        m_openPanelList.Remove(panel);
    }

    protected override void OnCreate()
    {
        m_self = this;
        // The constructor climbs two parents up from FuncPanel to find Anchor-Top/Rechargebtns, so
        // moving the panel within the hierarchy breaks it.
        m_TightBtnControl = new(Object.Child("Anchor-BottomRight/FuncPanel"));
        m_CityMainActivity = new(Object.Child("Anchor-Top"));
        m_cityCamera = GetInChildren<Camera>()!;
        JxAppManager.SetCameraViewportRect(m_cityCamera);
        InitButton();
        m_beiJingTimeLab = Object.Find<Label>("Anchor-TopLeft/PortraitPanel/Portrait/TimeZoneLabel");
        // ShowClock writes to the label without a null check, so it may only be repeated where the
        // label exists.
        if (m_beiJingTimeLab != null)
            CallRepeating(ShowClock, 0, 1);
        CallRepeating(m_CityMainActivity.ShowFoldedDots, 0, 1);
        CallRepeating(SetFoldBtnRedPoint, 0, 1);

        // These last as long as the object and not just while it is enabled, so _isBehindBattle
        // stays right even if a battle opens or closes while the screen is disabled.
        this.WhileAlive.Add<RspMsgCntx>(JxMacro.CST_NETWORK_CMD, NetworkProc);
        this.WhileAlive.Add(JxMacro.CST_BATTLE_OPEN_SCENE, OnBattleOpened);
        this.WhileAlive.Add(JxMacro.CST_BATTLE_CLOSE_SCENE, OnBattleClosed);
        this.WhileAlive.Add<bool>(JxMacro.DIALOG_START_OR_END, OnDialogue);

        this.DrawFromStores(ShowPlayer);
        ShowTeamInviteFlag();
        Object.Child("Anchor-TopLeft/PortraitPanel/PveRbCardStatePanel/RecoverButton").OnClick(RecoverCharacter);
        JxPetPotencyPropertyMgr.GetInstance().GetPetPotencyPbData();
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.Add<bool>(JxMacro.CST_CITY_HIDE_CAMERA, HideCamera);
        this.WhileEnabled.Add(JxMacro.CST_UPDATE_PLAYER_DATA, F_setRankBtn);
        this.WhileEnabled.Add(JxMacro.CST_UPDATE_PLAYER_DATA, m_TightBtnControl.LineUp);
        this.WhileEnabled.Add(JxMacro.CST_UIWINDOW_EMPTY_BY_CLOSE, OpenRecordedFunctions);

        // The subscriptions above tell only of later changes, so the present state is drawn by
        // direct calls.
        m_TightBtnControl.LineUp();
        F_setRankBtn();
        OpenRecordedFunctions();
        JxCityLastChat.Create();
        JxMarqueeWindow.GoOn();
        SignInNotices.GoOn();
        CountDownMysticalShopTime();
        m_chatWindow = JxCityLastChat.GetInstance()?.Object;
        JxCityLastChat.SetChatWindowHide(true);
        CountTiredTime();
        // Must follow the filling of m_chatWindow and the call to SetChatWindowHide, because in
        // the champion tower it switches the chat window off.
        ApplySceneRules();
        ShowPendingBadge();
        m_CityMainActivity.IsShowReCharge();
        ShowEveryGiftRed();
        CheckAcitityBtns(JxLocalActivityDataMgr.Instance().GetActivitySwitchInfo());
    }

    protected override void OnStart()
    {
        JxFriendDataManager.GetInstance().GetFriendsMsg();
        if (JxFunctionOpen.GetInstance().IsFunctionOpen(SystemType.E_ARENA))
            HttpMgr.HttpCmdRequest(ProtocolId.E_RECHARGE_ARENAS_MSG_1601);
        OnHatchNews(HatchingCases.News);
        AttachKeptDots();
        SetResp(Refresh.Mail);
        HttpMgr.HttpCmdRequest(ProtocolId.E_MONTH_CARDGIFT_INFO_7135);
        // A missing controller counts as not being a team member, so the joystick then depends on
        // isJoystick alone.
        if (!JxSceneDataMgr.isJoystick || JxMainPlayerController.SharedInstance?.IsTeamMember() == true)
            Joystick.SharedInstance?.Object.SetActive(false);
        JxChattingDataMgr.SharedInstance.IsRedShow();
        m_CityMainActivity.Initialize();
        if (JxInsData.GetInstance().InsInfo != null)
            JxInscenseWin.Create();
        // Cleared once used, or the next screen would open the same incense window again.
        JxInsData.GetInstance().InsInfo = null;
        JxTaskCityShowPanel.ShowTaskPanel();
        JxTaskController.GetInstance().ChecShowRedPoint();
        HttpMgr.HttpCmdRequest(ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6506);
        JxBgDownloadMgr.Create();
        CallLater(() => HttpMgr.HttpCmdRequest(ProtocolId.E_RECHARGE_REGN_MSG_6301), SignInRequestDelay);
        this.WhileAlive.Add(JxMacro.E_MONTH_CARD_FUNCTION_UPDATE, SetBtnActive);
        this.WhileAlive.Add(JxMacro.E_MONTH_CARD_GIFT_GET, SetGiftBtnShow);
    }

    protected override void OnDestroy()
    {
        // A new screen may already have registered itself before the old one is destroyed, and its
        // reference must survive that.
        if (ReferenceEquals(m_self, this))
            m_self = null;
    }

    /// <summary>
    /// Recorded functions wait until no window is open; a missing window manager counts as none
    /// open. OnEnable tries first, and each CST_UIWINDOW_EMPTY_BY_CLOSE message tries again.
    /// </summary>
    private static void OpenRecordedFunctions()
    {
        var functions = JxFunctionOpen.GetInstance();
        if (functions.m_recordFunctionIdList.Count > 0 && JxUIWindowMgr.SharedInstance?.IsEmpty() != false)
            functions.OpenFunctionListen(functions.m_recordFunctionIdList);
    }

    private static void ShowPendingBadge()
    {
        if (JxBadgeDataMgr.GetInstance().m_openBadgeInfo is { } badge)
            JxGetBadgeWindow.Create(badge);
    }

    private void NetworkProc(RspMsgCntx msg) => MessageCases<JxCityMainUICtrl>.Run(this, msg);

    private void HideCamera(bool hide) => m_cityCamera.Enabled = !hide && !_isBehindBattle;

    private void OnDialogue(bool started)
    {
        HideCamera(started);
        if (started && JxUIWindowMgr.SharedInstance?.IsEmpty() != false)
            Messenger.Broadcast(JxMacro.CST_HIDE_CURRENCY_PANEL, true);
    }

    private void OnBattleOpened()
    {
        _isBehindBattle = true;
        HideCamera(true);
    }

    private void OnBattleClosed()
    {
        // Cleared before HideCamera, which would otherwise keep the camera off.
        _isBehindBattle = false;
        HideCamera(false);
        JxSceneMgr.Instance?.PlayCurrentSceneBgmRes();
        ShowPendingBadge();
    }

    private void ShowPlayer()
    {
        SetPortrait();
        UpdateTired();
        m_nameLabel.Text = Player.GetName();
        m_lvLabel.Text = $"{Player.GetLv()}";
        m_vipLabel.Text = $"{Player.GetVipLv()}";
        // 30 of 120 points give 0.25. The lower bound of 1 prevents a division by zero when no
        // experience is needed, and the cast keeps the fraction.
        m_expBar.Value =
            Player.GetCurrExp() / (float)Math.Max(JxUserDataMgr.SharedInstance.GetLvNeedExp(Player.GetLv()), 1);
    }

    /// <summary>
    /// Shows the time in the server's zone, or, while that is unknown, in the zone whose whole
    /// hours the localization names.
    /// </summary>
    private void ShowClock()
    {
        // The server's days begin by its own clock.
        var zone = JxServerTime.getInstance().Zone
            ?? TimeSpan.FromHours(JxUtils.ParseInt(Localization.Get("TIME_ZONE_VAL")));
        // The invariant culture keeps the device's calendar and separators out of the text.
        string time = (Clock.UtcNow + zone).ToString(ClockFormat, System.Globalization.CultureInfo.InvariantCulture);
        // Both parts of a negative zone are negative, so Abs avoids a second minus: -3:30 stays
        // "-3:30" and not "-3:-30". A positive zone gets its plus below, as in "+5:30", and a
        // whole one drops the minutes, as in "+8".
        string hours = zone.Minutes == 0 ? $"{zone.Hours}" : $"{zone.Hours}:{Math.Abs(zone.Minutes):00}";
        m_beiJingTimeLab!.Text = Localization.Format(
            "TIME_ZONE_TEXT",
            zone > TimeSpan.Zero ? $"+{hours}" : hours,
            time
        );
    }

    /// <summary>
    /// Without area info nothing is changed. Fields, caverns and special areas leave the button row
    /// as it is, other open areas show it, and closed-off ones lose it along with the side panels.
    /// The champion tower then hides still more.
    /// </summary>
    private void ApplySceneRules()
    {
        if (Areas.GetCurrentAreaInfo() is not { } area)
            return;
        var type = (AreaType)area.m_areaType;
        if (IsAreaClosedOff)
            HideFunctions();
        else if (type is not (AreaType.SceneType_Field or AreaType.SceneType_Cavern or AreaType.SceneType_Special))
            HidebuttonsNode(false);
        // The button is also the small map's frame, so only its tap goes.
        if (type == AreaType.SceneType_Question || IsInChampionTower)
            m_MapBtn.Require<HitBox>().Enabled = false;
        if (!IsInChampionTower)
            return;
        // With the portrait goes the adventure team, which has no part in a climb.
        Object.Child("Anchor-TopLeft").SetActive(false);
        m_portraitBtn.SetActive(false);
        m_TightBtnControl.SetFoldBtn(false);
        m_chatWindow?.SetActive(false);
        FoldBtnIsOn = false;
    }

    /// <summary>
    /// Nothing here switches these on again; they return with the screen made for the next scene.
    /// </summary>
    private void HideFunctions()
    {
        SceneObject[] functions =
        [
            m_rightFunsPanel,
            m_leftFunsPanel,
            m_friendFight,
            m_pastimes,
            m_CityMainActivity.GetSelfTrams(),
            m_TightBtnControl.GetTaskObj(),
            m_petMeetComingPanel,
        ];
        foreach (var function in functions)
            function.SetActive(false);
        HidebuttonsNode(true);
    }

    /// <summary>
    /// The static flag would otherwise show one player's invitation to the next.
    /// </summary>
    [ForgetsPlayer]
    private static void ForgetPlayer() => m_isHaveTeamInvite = false;
}
