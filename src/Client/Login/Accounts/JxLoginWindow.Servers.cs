/*
 * Keeps the list of game servers and the current selection, and opens a session on the selected
 * server. UpdateGameServerItemList takes in a new list and SetServerName settles which server is
 * selected and shown. StartGame goes through the version check to PreLoginGameServer, whose
 * request is answered in OnSessionOpened. The list and selection are static, so they outlast the
 * window and let AutoLoginGameServer work in the next one. Switching the version reloads tables
 * and selects anew.
 */
namespace Fernreach.Client.Login.Accounts;

// Choosing a game server, and opening a session there.
public sealed partial class JxLoginWindow
{
    /// <summary>
    /// Both states mark the account as lacking a player, but this one also opens the creation
    /// screen.
    /// </summary>
    private const int CreateWithOpening = 1;
    private const int CreateSilently = 2;

    /// <summary>Keeps the servers of one channel apart in the statistics.</summary>
    private const int SeparateChannelServerOffset = 1_000_000;

    [Bound]
    private Label m_currServerNameLb = null!;

    [Bound]
    private Button m_switchVerBtn = null!;

    [Bound]
    private SceneObject m_switchVerPanel = null!;

    private JxServerSelectPanel m_serverSelectPanel = null!;

    /// <summary>By the version: the server that the player has chosen there.</summary>
    private readonly Dictionary<bool, int> m_chosenServers = [];

    public static string GetSeverNameById(int id) => m_staServerList?.Find(server => server.srvId == id)?.srvName ?? "";

    /// <summary>Shows a server in the box that holds the label. Without rewriting, another selected server stays.</summary>
    public static void SetServerName(Label label, ServerItem serverInfo, bool needRewrite)
    {
        ServerBoxOf(label).SetActive(true);
        // Without rewriting, the selection is looked up by id in the new list, so that its state
        // is current; if it is gone from there, the old object stays.
        if (needRewrite || m_currSelectedServerInfo is not { } kept)
            m_currSelectedServerInfo = serverInfo;
        else
            m_currSelectedServerInfo = m_staServerList?.Find(server => server.srvId == kept.srvId) ?? kept;
        // Draws the selection, not serverInfo: with server 7 selected and server 3 passed in
        // without rewriting, the box shows 7.
        JxServerSelectPanel.UpdateServerItem(label.Object.Parent, m_currSelectedServerInfo, false);
    }

    public void UpdateGameServerItemList(
        List<ServerItem>? srvList,
        List<ServerSection>? sectionList,
        int prevSrvId,
        bool rewriteSelectedSrv
    )
    {
        // Stored before SetServerName, which searches this list. If no default server is found,
        // label and selection stay as they were.
        m_staServerList = srvList;
        JxUIDataMgr.Instance.m_ServerItem = srvList ?? [];
        if (GameServers.Default(srvList, prevSrvId) is { } server)
            SetServerName(m_currServerNameLb, server, rewriteSelectedSrv);
    }

    /// <summary>
    /// The label needs two ancestors: its parent is the item that UpdateServerItem fills, and the
    /// one above is the box shown or hidden.
    /// </summary>
    private static SceneObject ServerBoxOf(Label nameLabel) => nameLabel.Object.Parent!.Parent!;

    private static void RefreshGameServerList()
    {
        // Nothing is asked before the login or while a player is still to be created.
        if (JxAndroidSdkMgr.IsLogined() && !m_createPlayer)
            AskLoginServer(
                ProtocolId.E_GET_GAME_SERVER_LIST_10001,
                new ServerListWCS
                {
                    accountId = accountId,
                    platform = Config.GetName(),
                    version = JxAppManager.CST_GAME_VERSION,
                },
                waits: false
            );
    }

    private static void AutoLoginGameServer()
    {
        var offered = GameServers.OfChosenVersion(m_staServerList);
        // Where the player has a character, or they would have to make another.
        m_currSelectedServerInfo = offered.Find(server => server.playerInfo != null) ?? offered.FirstOrDefault();
        // Both failures end without a login; they are told apart just for the log.
        if (m_staServerList == null)
            Log.Error("There is no list of servers to change version on.");
        else if (m_currSelectedServerInfo == null)
            Log.Error("No server has the chosen version of the game.");
        else
            PreLoginGameServer();
    }

    private static void PreLoginGameServer()
    {
        // The last check before a session: no selection and a server in maintenance each end in a
        // message, and no request is sent.
        if (m_currSelectedServerInfo is not { } server)
            JxPopupWindow.ShowText("SERVER_NONE_SELECTED");
        else if (server.state == GameServers.InMaintenance)
            JxQueryWindow.Tell("JXDRAGONCORRIDOR_TITLE_6", server.maintainText);
        else
            LoginGameServerReq(server);
    }

    private static void LoginGameServerReq(ServerItem server)
    {
        // Set before the request, so that the command goes to the selected server.
        HttpMgr.m_staCmdUrl = server.srvUrl;
        HttpMgr.HttpCmdRequest(
            ProtocolId.E_LOGIN_GAME_SERVER_1001,
            new LoginCS { srvId = server.srvId, account = JxPlayer.m_staAccountName },
            true
        );
    }

    /// <summary>Only the reply to a login names the account's players; the lists that follow are for everybody.</summary>
    private static void KeepPlayers(List<ServerItem> servers)
    {
        // A player named by the new list wins; a gap is filled from the known server with the same
        // id, and stays null if there is none.
        foreach (var server in servers)
            server.playerInfo ??= m_staServerList?.Find(known => known.srvId == server.srvId)?.playerInfo;
    }

    private static void ReportPlayer(PlayerSC player)
    {
        // Lets AutoLoginGameServer recognise this server as one with a character; an entry already
        // there is kept.
        m_currSelectedServerInfo?.playerInfo ??= new() { id = player.id, name = player.name };
        // Tested before the flag is cleared below, which also lets the periodic server list
        // refresh run again.
        if (m_createPlayer)
            JxAndroidSdkMgr.SdkCreateRole();
        m_createPlayer = false;
        // Server 12 is reported as 1000012 on that platform and as 12 elsewhere.
        var offset = Config.GetID() == PlatformID.E_YING_YONG_BAO ? SeparateChannelServerOffset : 0;
        JxStatisticsSdk.Login(
            player.id,
            player.name ?? "",
            (m_currSelectedServerInfo?.srvId ?? 0) + offset,
            Config.GetName(),
            player.level
        );
    }

    private void StartGame()
    {
        if (NeedsSdkLogin)
            LoginAccountProc();
        else
            CheckVersionAndRes();
    }

    private void OnSessionOpened(LoginSC reply)
    {
        if (reply.userState == CreateWithOpening)
            OpenCreateAniUI();
        // One result sets all three flags, so another user state clears them as well.
        JxAppManager.m_isCreateRole =
            m_staIsInCreatePlayerPanel =
            m_createPlayer =
                reply.userState is CreateWithOpening or CreateSilently;
    }

    private void OnClickServerBtn() =>
        m_serverSelectPanel.ShowPanel(m_staServerList, m_currSelectedServerInfo, SelectServerEvent);

    private void SelectServerEvent(ServerItem serverInfo)
    {
        // Remembered by version, so that SwitchDeluxeServerList can return to this server.
        m_chosenServers[serverInfo.isDeluxe] = serverInfo.srvId;
        SetServerName(m_currServerNameLb, serverInfo, true);
    }

    private void OnClickSwitchVerBtnEvent()
    {
        if (NeedsSdkLogin)
            LoginAccountProc();
        else
            m_switchVerPanel.SetActive(true);
    }

    private void SwitchDeluxeServerList(bool yes)
    {
        // Set first, because the button and cover chosen next depend on it.
        JxAppManager.m_staCurrEnterDeluxeVer = yes;
        SetSwitchVerBtnState();
        LoadVersionData();
        // Each version has servers of its own.
        m_currSelectedServerInfo = null;
        // Hidden beforehand because the update below shows it again just when it finds a server.
        ServerBoxOf(m_currServerNameLb).SetActive(false);
        // Passes 0 if no server has been chosen in this version yet.
        UpdateGameServerItemList(m_staServerList, null, m_chosenServers.GetValueOrDefault(yes), true);
    }

    private void SetSwitchVerBtnState()
    {
        var isSecond = JxAppManager.m_staCurrEnterDeluxeVer;
        // The button names the version it leads to, not the current one.
        m_switchVerBtn.NormalSprite = isSecond ? "free_ver_btn" : "deluxe_ver_btn";
        ShowCover(isSecond ? "{0}_deluxe.jpg" : "{0}.jpg");
    }
}
