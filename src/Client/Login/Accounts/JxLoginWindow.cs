/*
 * Builds the login window and takes it from start-up to the first login. OnCreate resets the state
 * left by an earlier window and wires the reply handler; OnStart then either reads the tables at
 * once or has the shipped resources unpacked first, with UnzipInnerResFinished taking up the same
 * steps afterwards. Both ways register the messages, load the tables, show the first panel and
 * wait for privacy consent before logging in. Flags in JxAppManager can ask a new window to log in
 * by itself.
 */
namespace Fernreach.Client.Login.Accounts;

/// <summary>
/// The window of the login scene: it readies the resources and tables, logs the account in and opens the game session.
/// Its static members hold the login state of the whole run.
/// </summary>
public sealed partial class JxLoginWindow : Component
{
    /// <summary>
    /// In seconds: the server list is first refreshed after 1, then every 30.
    /// </summary>
    private const float FirstServerListRefresh = 1f;
    private const float ServerListRefreshPeriod = 30f;

    public static bool m_staIsBackFromFirstBattle;
    public static long accountId;
    public static string? accountName;
    public static List<ServerItem>? m_staServerList;
    public static ServerItem? m_currSelectedServerInfo;

    /// <summary>The server on which the account last played, or 0.</summary>
    public static int m_preSrvId;

    /// <summary>The game server has reported an account without a player.</summary>
    public static bool m_createPlayer;

    /// <summary>The automatic first login of this run is still due.</summary>
    public static bool m_staIsFirstLogin = true;
    public static bool m_staIsInCreatePlayerPanel;
    public static bool m_staIsOldAccount = true;
    public static bool IsSkip;

    [Bound]
    private SceneObject m_mainLogin = null!;

    [Bound]
    private SceneObject m_buttonPanel = null!;

    [Bound]
    private SceneObject m_startGameBtn = null!;

    [Bound]
    private JxUnzipInnerResource m_unzipInnerResCS = null!;

    [Bound]
    private JxUpdateResPanel m_updateResPanel = null!;

    [Bound]
    private SceneObject m_privacyBtn = null!;

    [Bound]
    private SceneObject m_privacyBtn1 = null!;

    [Bound]
    private SceneObject m_ageTipBtn = null!;

    [Bound]
    private SceneObject m_clearDataBtn = null!;

    private Picture m_loginBgTex = null!;
    /// <summary>
    /// Create assigns this after CreateUiPrefab has returned; it is switched on when the opening of
    /// role creation has played.
    /// </summary>
    private SceneObject m_OpenAnimation = null!;

    private static JxPlatformDataMgr Config => JxPlatformDataMgr.SharedInstance;

    /// <summary>
    /// On Android and iPhone the unpacked version must equal the game's; other platforms skip that
    /// test. The localization file must exist on all of them. ReportUnreadable deletes the version
    /// mark, which makes this false at the next start on a phone.
    /// </summary>
    private static bool AreResourcesReady =>
        (
            Preferences.GetString(JxPerferKeys.UnzippedVersion) == JxAppManager.CST_GAME_VERSION
            || Device.Platform is not (DevicePlatform.Android or DevicePlatform.IPhone)
        ) && ShippedFile.Exists(JxFileUtils.GetFilePath(JxLocalization.FileName, true));

    public static void Create() =>
        ResourceMgr.CreateUiPrefab<JxLoginWindow>("LoginWindow_UIRoot").m_OpenAnimation = CreationRuleMgr.Create();

    public void ActiveLoginBg(bool isActive) => m_loginBgTex.Enabled = isActive;

    /// <summary>
    /// Static state outlives the window, so the creation flags and the selected server are cleared
    /// here before anything else can use them.
    /// </summary>
    protected override void OnCreate()
    {
        HttpMgr.m_canSendCmd = true;
        (m_createPlayer, m_staIsInCreatePlayerPanel, m_currSelectedServerInfo) = (false, false, null);
        JxWaitingWindow.HideWaitingWindow();
        JxLockScreenWindow.Hide();
        m_buttonPanel.SetActive(false);
        // Server replies are heard from here on, while the download and login messages wait for
        // RegMsgCallback.
        this.WhileAlive.AddReplies(NetworkProc).Add<bool>(JxMacro.SWITCH_SERVER_LIST, SwitchDeluxeServerList);
        Object.Find("Camera/LoginPanel/BtnSet/QuickRegBtn")?.OnClick(OnQuickRegisterEvent);
        ReleaseAllPbData();
        FillInStoredAccount();
        JxAppManager.SetCameraViewportRect(GetInChildren<Camera>());
        m_MakePlayerBoyBtn.OnClick(OnClickBoyBtn);
        m_MakePlayerGirlBtn.OnClick(OnClickGirlBtn);
        m_MakePlayerOKBtn.OnClick(OnClickMakeOKBtn);
        m_playerCInput.Limit = MaxNameWidth;
        m_switchVerBtn.OnClick(OnClickSwitchVerBtnEvent);
        JxUISystem.Instance.ClearSystemData();

        m_loginBgTex = Object.Child<Picture>("Camera/BgPanel/Texture");
        ShowCover("{0}.jpg");
        // If the picture cannot be had, the texture set in the prefab stays.
        if (JxFileUtils.CreateInnerTextureFromFile("inner_login_bg.jpg") is { } plain)
            Object.Child<Picture>("Camera/BgPanel/EmptyBgTexture").Texture = plain;
        if (JxAppManager.IsApCheck())
            ActiveLoginBg(false);

        if (JxAppManager.m_needAutoRelogin)
        {
            // Cleared before the login, so that it happens once and not again in the next window.
            JxAppManager.m_needAutoRelogin = false;
            Log.Info("Logging in again by itself, back at the login screen.");
            LoginAccountProc();
        }

        m_serverSelectPanel = JxServerSelectPanel.Create(Object);
        // Stays hidden until SetServerName has a server to show.
        ServerBoxOf(m_currServerNameLb).SetActive(false);
        m_switchVerPanel.SetActive(false);
        m_privacyBtn.SetActive(Config.ShowPrivacy());
        m_privacyBtn1.SetActive(Config.ShowPrivacy());
        m_privacyBtn.OnClick(OnPrivacyBtnEvent);
        m_privacyBtn1.OnClick(OnPrivacyBtn1Event);
        m_ageTipBtn.OnClick(OnAgeTipBtnEvent);
    }

    protected override void OnStart()
    {
        JxAppManager.ReleaseUnusedMem();
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_CLOSE_ALL);
        m_startGameBtn.OnClick(StartGame);
        Object.Child("Camera/ButtonPanel/Anchor-Bottom/ServerListBtn/BtnChange").OnClick(OnClickServerBtn);
        m_loginConfirmBtn.OnClick(LoginPanelConfirm);
        m_loginRegBtn.OnClick(EnterRegisterPanel);
        m_registerBackBtn.OnClick(RegisterBackBtnEvent);
        m_registerConfirmBtn.OnClick(RegisterConfirmBtnEvent);
        m_playerCBackBtn.OnClick(PlayerCPanelBack);
        m_playerCRandNameBtn.OnClick(RandPlayerName);
        m_clearDataBtn.OnClick(ClearDataEvent);
        m_clearDataBtn.SetActive(false);

        // Tables can be read just when their files are in place; otherwise unpacking starts and
        // the rest follows in UnzipInnerResFinished.
        if (AreResourcesReady)
        {
            // Registered before the tables are read, so a failed load returns with the handlers
            // already in place.
            RegMsgCallback();
            if (!LoadAllLocalData())
                return;
            ShowFirstPanel();
            // Consent comes before the first login; the lines after this call do not wait for it.
            AfterConsent(DoFirstLogin);
        }
        else
            DoUnzipInnerRes();
        // Reached while unpacking is still under way too, but not after a failed load.
        JxSoundMgr.PlayBgMsc(BgMusicType.E_LOGIN);

        if (!JxAppManager.m_needAutoLoginGameServer)
            return;
        // Cleared first, so that one request leads to one automatic login.
        JxAppManager.m_needAutoLoginGameServer = false;
        ShowStartPanel();
        SetSwitchVerBtnState();
        // The static list from the earlier window is shown again, with 0 for no previous server;
        // AutoLoginGameServer then makes its own selection from it.
        UpdateGameServerItemList(m_staServerList, null, 0, true);
        AutoLoginGameServer();
    }

    protected override void OnDestroy() => m_staIsInCreatePlayerPanel = false;

    /// <summary>Goes on at once, or when the player has agreed to the privacy terms that the platform asks for.</summary>
    private static void AfterConsent(Callback next)
    {
        // ClearDataEvent resets HasAgreed, after which the terms are asked for again.
        if (Config.ShowPrivacy() && !JxPrivacyWindow.HasAgreed)
            JxPrivacyWindow.Create(next, JxPrivacyWindow.BothDocuments);
        else
            next();
    }

    private static void OnPrivacyBtnEvent() => JxPrivacyWindow.Create(null, JxPrivacyWindow.PrivacyPolicy);

    private static void OnPrivacyBtn1Event() => JxPrivacyWindow.Create(null, JxPrivacyWindow.UserAgreement);

    private static void OnAgeTipBtnEvent() =>
        JxBigQueryWindow.ShowQueryWindow(
            Localization.Get("LOGIN_AGE_TIP"),
            JxFileUtils.ReadXmlFile("/Xml/RC2/age_tip_text.rc2", false),
            Localization.Get("GOT_IT"),
            "",
            null,
            null,
            true,
            false
        );

    private static void ClearDataEvent()
    {
        Preferences.SetInt(JxPerferKeys.ResVersion, 0);
        // The inner assignment sets the value in memory, and the same 0 is stored.
        Preferences.SetInt(JxPerferKeys.TripleAttackShow, JxAppManager.m_tripleAttackShow = 0);
        JxPrivacyWindow.HasAgreed = false;
    }

    /// <summary>
    /// Puts the cover's file name into the format: a name of "a" with "{0}_deluxe.jpg" gives
    /// "a_deluxe.jpg". If no such picture loads, the present one stays; otherwise the picture takes
    /// the texture's own size.
    /// </summary>
    private void ShowCover(string nameFormat)
    {
        if (
            JxFileUtils.CreateInnerTextureFromFile(string.Format(nameFormat, JxSdkMgr.GetCoverFileName()), true) is
            { } cover
        )
            (m_loginBgTex.Texture, m_loginBgTex.Size) = (cover, new Vector2(cover.Width, cover.Height));
    }

    /// <summary>
    /// Where the platform has its own user system, the account panel is skipped and the start
    /// buttons are shown.
    /// </summary>
    private void ShowFirstPanel() => (Config.IsUse3rdUserSystem() ? m_buttonPanel : m_loginPanel).SetActive(true);

    private void ShowStartPanel()
    {
        m_buttonPanel.SetActive(true);
        m_loginPanel.SetActive(false);
        m_registerPanel.SetActive(false);
    }

    /// <summary>
    /// To be called once for a window: OnStart calls it when the resources are ready,
    /// UnzipInnerResFinished when they had to be unpacked. A second call would double the handlers
    /// and the refresh timer.
    /// </summary>
    private void RegMsgCallback()
    {
        this.WhileAlive.Add(JxMacro.CST_DOWNLOAD_FINISHED, UpdateResFinished);
        this.WhileAlive.Add(JxMacro.CST_3RD_PARTY_LOGIN_SUCC, Login3rdPartySucc);
        this.WhileAlive.Add(JxMacro.CST_LOGIN_GAME_SERVER_SUCC, LoginGameServerSucc);
        CallRepeating(RefreshGameServerList, FirstServerListRefresh, ServerListRefreshPeriod);
    }

    private void DoFirstLogin()
    {
        // Returning to the login screen later in the run does not log in by this way; after
        // unpacking, LoginAccountProc is called without this test.
        if (m_staIsFirstLogin)
            LoginAccountProc();
    }

    private void DoUnzipInnerRes()
    {
        // The downloaded resources are deleted below, so the version falls to 0 in storage and in
        // memory, and CheckVersionAndRes then reports 0 to the server.
        Preferences.SetInt(JxPerferKeys.ResVersion, JxAppManager.m_staResVersion = 0);
        ActiveLoginBg(false);
        m_buttonPanel.SetActive(false);
        m_loginPanel.SetActive(false);
        m_unzipInnerResCS.SetActive(true);
        JxAtlasResMgr.DeleteAllExternalAtlases();
        ResourceMgr.DeleteOutSideBundle();
        m_unzipInnerResCS.mOnUnzipFinished = UnzipInnerResFinished;
    }

    private void UnzipInnerResFinished()
    {
        ShowCover("{0}.jpg");
        // DoUnzipInnerRes had hidden the background; in review mode it stays off.
        ActiveLoginBg(!JxAppManager.IsApCheck());
        RegMsgCallback();
        // Written when unpacking has finished, so an interrupted one starts over. It must also
        // precede the loading, because a failure there deletes the mark, and writing it later
        // would undo that.
        Preferences.SetString(JxPerferKeys.UnzippedVersion, JxAppManager.CST_GAME_VERSION);
        m_unzipInnerResCS.SetActive(false);
        if (!LoadAllLocalData())
            return;
        ShowFirstPanel();
        AfterConsent(LoginAccountProc);
    }
}
