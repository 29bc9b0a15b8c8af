/*
 * Carries the window from the account login to the request for a game session, driven by server
 * replies. NetworkProc sorts the replies by message type and hands them to handlers here and in
 * the server selection. OnLoggedIn stores the account and fills the server list; later
 * CheckVersionAndRes asks about versions, and OnVersionChecked offers a new game version, starts a
 * resource download or goes on to PreLoginGameServer. A download comes back through
 * UpdateResFinished. The last login and version replies are kept in fields because dialogs and
 * downloads need them afterwards.
 */
namespace Fernreach.Client.Login.Accounts;

// What the login server answers, from the account login to the version check.
public sealed partial class JxLoginWindow
{
    private const int MustQuit = -9999;
    private const float SdkRetryDelay = 0.3f;

    private LoginWSC m_currLoginInfo = new();
    /// <summary>
    /// Kept for OpenUpdateGameUrl, which runs when the player presses the button of the update
    /// dialog.
    /// </summary>
    private VersionWSC m_currVersionInfo = new();
    /// <summary>
    /// Set by ProcessNotice when a notice lacks some of its pictures; UpdateResFinished then shows
    /// the notice after the download.
    /// </summary>
    private bool m_needPopupNoticeAfterResUpdate;

    /// <summary>Whether there is a notice and all its pictures have been downloaded.</summary>
    public static bool CheckIfCanShowNotice(LoginWSC reply) =>
        !string.IsNullOrEmpty(reply.notice)
        && reply.noticeImgs.All(name => JxFileUtils.IsTextureFileExist(name + ".png"));

    private static void CheckVersionAndRes()
    {
        Log.Info($"Checking version {JxAppManager.CST_GAME_VERSION} with resources {JxAppManager.m_staResVersion}.");
        AskLoginServer(
            ProtocolId.E_CHECK_GAME_VERSION_16001,
            new VersionWCS
            {
                platform = JxPlatformDataMgr.GetSubPlatform(),
                resplatform = JxPlatformDataMgr.GetOsName(),
                resversion = $"{JxAppManager.m_staResVersion}",
                version = JxAppManager.CST_GAME_VERSION,
            }
        );
    }

    /// <summary>
    /// The first two platforms are told the account's name, the third its numeric id; on others
    /// nothing is sent.
    /// </summary>
    private static void TellSdk(LoginWSC reply)
    {
        if (Config.GetID() is PlatformID.E_360 or PlatformID.E_KU_PAI)
            JxAndroidSdkMgr.SdkLoginInfo(reply.accountName ?? "", reply.ext);
        else if (Config.GetID() == PlatformID.E_LIE_BAO)
            JxAndroidSdkMgr.SdkLoginInfo($"{reply.accountId}", reply.ext);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        // Guards are tried from top to bottom, so the plain case for a refused login must follow
        // the one with msg.Ok. A reply that fits no case is dropped here.
        switch (msg.msgType)
        {
            // A refusal has its dialog already, from JxProtocol.
            case ProtocolId.E_LOGIN_GAME_SERVER_1001 when msg.Ok:
                OnSessionOpened(msg.Read<LoginSC>());
                break;
            case ProtocolId.E_LOGIN_GAME_SERVER_1001 when msg.Error.code == ErrSC.NeedsLogin:
                m_buttonPanel.SetActive(false);
                LoginAccountProc();
                break;
            case ProtocolId.E_CREATE_PLAYER_1002 when msg.Ok:
                ReportPlayer(msg.Read<PlayerSC>());
                break;
            case ProtocolId.E_GET_GAME_SERVER_LIST_10001 when msg.Accept(out ServerListWSC list):
                // Must run before the list is replaced below, since it copies the known players
                // out of the old m_staServerList.
                KeepPlayers(list.srvList);
                // The false keeps the server that the player has selected, as this list also
                // arrives from the periodic refresh.
                UpdateGameServerItemList(list.srvList, list.sectionList, m_preSrvId, false);
                break;
            case ProtocolId.E_LOGIN_LOGIN_SERVER_10002 when msg.Ok:
                OnLoggedIn(msg.Read<LoginWSC>());
                break;
            case ProtocolId.E_LOGIN_LOGIN_SERVER_10002:
                OnLoginRefused(msg.Error);
                break;
            case ProtocolId.E_REGISTER_ACCOUNT_10007:
                // The login reply that follows a registration does the rest.
                msg.Accept();
                break;
            case ProtocolId.E_QUICK_REGISTER_10010 when msg.Accept(out AutoRegisterWSC made):
                (m_loginUserNameInput.Text, m_loginPasswordInput.Text) = (made.account ?? "", made.password ?? "");
                // A missing account name is marked as empty text, which IsQuickRegistered never
                // matches.
                JxUserAccount.SharedInstance.MarkQuickRegistered(m_loginUserNameInput.Text);
                LoginPanelConfirm();
                break;
            case ProtocolId.E_CHECK_GAME_VERSION_16001 when msg.Accept(out VersionWSC versions):
                OnVersionChecked(versions);
                break;
        }
    }

    /// <summary>
    /// The order counts: tables for a changed mode are read first, and if that fails the method
    /// ends before the account id is taken over or the start panel shown.
    /// </summary>
    private void OnLoggedIn(LoginWSC reply)
    {
        (m_currLoginInfo, m_staIsOldAccount) = (reply, reply.isOldAccount);
        JxAndroidSdkMgr.SetLoginState(true);
        JxAndroidSdkMgr.SdkSetAccessToken(reply.ext);
        StoreCredentials();
        // This reply may have switched a mode on, or off.
        if (Mode != loadedMode && !LoadAllLocalData())
            return;
        (accountId, accountName) = (reply.accountId, reply.accountName);
        Preferences.Delete(JxInsceneWin_Refresh.BRIGHT_KEY);
        TellSdk(reply);
        JxPlayer.m_staAccountName = reply.code ?? "";
        ShowStartPanel();

        m_preSrvId = reply.prevSrvId;
        // Read before the next statement overwrites it, because leaving the second version needs a
        // reload as much as entering it.
        var wasSecondVersion = JxAppManager.m_staCurrEnterDeluxeVer;
        // False when there is no last server (0) or when its id is missing from the list.
        JxAppManager.m_staCurrEnterDeluxeVer =
            m_preSrvId > 0 && reply.srvList.Find(server => server.srvId == m_preSrvId) is { isDeluxe: true };
        Log.Info(
            $"Logged in. There are {reply.srvList.Count} servers, of which {m_preSrvId} was the last one played on."
        );
        SetSwitchVerBtnState();
        UpdateGameServerItemList(reply.srvList, reply.sectionList, m_preSrvId, true);
        // Previous and new flag true/false or false/true mean a switch and reload the tables;
        // true/true reloads too, and just false/false skips it.
        if (JxAppManager.m_staCurrEnterDeluxeVer || wasSecondVersion)
            LoadVersionData();
        if (JxAppManager.IsApCheck())
            return;

        // The notice may wait for the player's consent, but the lines after this call do not.
        AfterConsent(ProcessNotice);
        if (!string.IsNullOrEmpty(reply.csIndo))
            JxAppManager.m_serviceContent = reply.csIndo;
    }

    private void OnLoginRefused(ErrSC error)
    {
        Log.Info($"The login is refused with code {error.code}.");
        if (error.code == ErrSC.NeedsLogin)
        {
            JxAndroidSdkMgr.SdkLogout();
            CallLater(LoginAccountProc, SdkRetryDelay);
            return;
        }
        // With MustQuit both callbacks of the dialog end the game; with another code it gets none.
        Callback? then = error.code == MustQuit ? Engine.Devices.App.Quit : null;
        JxQueryWindow.ShowQueryWindow(
            Localization.Get("LOGIN_LOG_IN"),
            error.msg,
            Localization.Get("GOT_IT"),
            "",
            then,
            then,
            true,
            false
        );
    }

    /// <summary>
    /// A notice without pictures counts as complete and shows at once; with no notice text nothing
    /// happens.
    /// </summary>
    private void ProcessNotice()
    {
        if (CheckIfCanShowNotice(m_currLoginInfo))
            JxLoginNotice.Create(m_currLoginInfo, null);
        else if (!string.IsNullOrEmpty(m_currLoginInfo.notice))
            m_needPopupNoticeAfterResUpdate = true;
    }

    private void OnVersionChecked(VersionWSC reply)
    {
        m_currVersionInfo = reply;
        // A differing game version goes before resources, even in review mode. Without a version
        // in the reply, or with an equal one, the resource list decides, and review mode skips
        // that download.
        if (reply.ver is { } offered && offered.version != JxAppManager.CST_GAME_VERSION)
            JxQueryWindow.Tell("UPDATE", offered.notice, OpenUpdateGameUrl, buttonKey: "UPDATE");
        else if (JxAppManager.IsApCheck() || reply.res.Count == 0)
            PreLoginGameServer();
        else
        {
            m_updateResPanel.StartUpdateRes(reply);
            m_buttonPanel.SetActive(false);
        }
    }

    private void OpenUpdateGameUrl() => Engine.Devices.App.OpenUrl(m_currVersionInfo.ver?.url ?? "");

    private void UpdateResFinished()
    {
        m_updateResPanel.SetActive(false);
        m_buttonPanel.SetActive(true);
        // The download may have replaced tables, so they are read again before the session opens.
        // On failure the player has been told and the login stops here.
        if (!LoadAllLocalData())
            return;
        // The login to the game server is handed to the notice as its continuation instead of
        // being started beside it.
        if (m_needPopupNoticeAfterResUpdate)
            JxLoginNotice.Create(m_currLoginInfo, PreLoginGameServer);
        else
            PreLoginGameServer();
        m_needPopupNoticeAfterResUpdate = false;
    }
}
