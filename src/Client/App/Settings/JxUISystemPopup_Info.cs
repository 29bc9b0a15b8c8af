/*
 * Shows the player's name, id, guild, portrait and server, and lets the player change server or
 * open the account dialogs. The constructor wires the buttons, F_SetModel fills the page and
 * starts listening, and F_Close must be called to stop. A server change takes two steps:
 * DoChangeServerEvent records the target and sends the request, and OnServerChangeAnswered either
 * adopts that target or puts the old one back. Meanwhile the target is held in JxLoginWindow, and
 * m_currServerInfo stays on the old server.
 */
namespace Fernreach.Client.App.Settings;

/// <summary>The account page of the system popup.</summary>
public sealed class JxUISystemPopup_Info
{
    private readonly SceneObject m_Self;
    private readonly JxServerSelectPanel m_serverSelectPanel;
    private readonly BusListeners _listeners = new();

    /// <summary>The server of the session; the login scene's selection runs ahead of it while a change is in flight.</summary>
    private ServerItem? m_currServerInfo = JxLoginWindow.m_currSelectedServerInfo;

    public JxUISystemPopup_Info(SceneObject group, JxServerSelectPanel serverSelectPanel)
    {
        (m_Self, m_serverSelectPanel) = (group, serverSelectPanel);
        // Buttons for closed functions are bound all the same and merely hidden.
        var hasService = JxFunctionOpenDataMgr.IsFuncOpen(FuncType.E_SERVICE_CENTER);
        Bind("Top/BtnNickName", OnClickNickName);
        Bind("Top/BtnHeadIcon", OnClickChangeHeadIcon);
        Bind("Center/BtnChange", OnClickChangeServer);
        Bind("Bottom/BtnCall", OnClickCallService, hasService);
        Bind("Bottom/BtnBug", OnClickFeedBackBug, hasService);
        Bind("Bottom/BtnExchange", OnClickExchangeKey, JxFunctionOpenDataMgr.IsFuncOpen(FuncType.E_EXCHANGE_CODE));
        Bind("Bottom/BtnExit", AccountActions.LogOut, JxPlatformDataMgr.SharedInstance.IsExistLogout());
    }

    /// <summary>
    /// These properties search the hierarchy at each read, so a path must match the prefab whenever
    /// one is used, not just at construction.
    /// </summary>
    private Label m_nameLabel => m_Self.Child<Label>("Top/Name/Value");
    private Label m_idLabel => m_Self.Child<Label>("Top/ID/Value");
    private Label m_troopsLabel => m_Self.Child<Label>("Top/Troops/Value");
    private Label m_serverLabel => m_Self.Child<Label>("Center/ServerName");
    private Sprite m_serverState => m_Self.Child<Sprite>("Center/StateIcon");
    private Label m_versionLab => m_Self.Child<Label>("Center/version");
    private Sprite m_headIcon => m_Self.Child<Sprite>("Top/HeadIcon");

    public static void OnClickGameNotice() =>
        WindowPopupBase.F_Create<SystemGameNotePanel>(new WP_SystemGameNoteData());

    public void F_SetModel()
    {
        var player = JxPlayer.sharedInstance;
        m_nameLabel.Text = player.GetName();
        m_idLabel.Text = $"{player.GetId()}";
        // A null and an empty guild name both end in the text for none.
        m_troopsLabel.Text = player.GetGuildName() is { Length: > 0 } guild ? guild : Localization.Get("NONE");
        m_versionLab.Text = AccountActions.VersionText;
        ShowServer();
        m_headIcon.SpriteName = player.GetPortrait();
        _listeners.AddReplies(NetworkProc);
    }

    /// <summary>
    /// The listeners belong to this plain object and not to a component, so they would outlast the
    /// popup if its OnDestroy did not call this.
    /// </summary>
    public void F_Close() => _listeners.Clear();

    private static void OnClickNickName() =>
        WindowPopupBase.F_Create<JxModifyNickNamePanel>(new WP_ModifyNickNamePanelData());

    private static void OnClickChangeHeadIcon() =>
        WindowPopupBase.F_Create<JxModifyPortraitPanel>(new WP_ModifyPortraitPanelData());

    private static void OnClickCallService() => WindowPopupBase.F_Create<SystemLinkGmPanel>(new WP_SystemLinkGMData());

    private static void OnClickFeedBackBug() =>
        WindowPopupBase.F_Create<SystemBugReportPanel>(new WP_SystemBugReportData());

    private static void OnClickExchangeKey() =>
        WindowPopupBase.F_Create<SystemRedeemCodePanel>(new WP_SystemRedeemCodeData());

    private void Bind(string path, Action clicked, bool isShown = true)
    {
        m_Self.Child(path).OnClick(clicked);
        m_Self.Child(path).SetActive(isShown);
    }

    private void ShowServer()
    {
        // With no server known, the name is left blank and the state icon hidden.
        m_serverLabel.Text = Localization.Format("SystemSettingText1", m_currServerInfo?.srvName ?? "");
        m_serverState.SetActive(m_currServerInfo != null);
        if (m_currServerInfo is { } server)
            JxServerSelectPanel.ShowState(m_serverState, server.state);
    }

    private void OnClickChangeServer() =>
        m_serverSelectPanel.ShowPanel(JxLoginWindow.m_staServerList, m_currServerInfo, DoChangeServerEvent);

    private void DoChangeServerEvent(ServerItem server)
    {
        // Picking the present server again sends nothing and leaves sending enabled.
        if (server.srvId == m_currServerInfo?.srvId)
            return;
        // Recorded before the answer is known, because OnServerChangeAnswered takes the new server
        // from here. m_currServerInfo still holds the old one for a refusal.
        JxLoginWindow.m_currSelectedServerInfo = server;
        HttpMgr.HttpCmdRequest(ProtocolId.E_CHANGE_OR_EXIT_GS_1009, new ExitCS { targetServerId = server.srvId }, true);
        // Lowered only once the change request has been handed over, and raised again when its
        // answer comes, so other commands do not mix with the move.
        HttpMgr.m_canSendCmd = false;
    }

    private void OnServerChangeAnswered(RspMsgCntx msg)
    {
        // Raised before the result is looked at, so a refusal frees sending too, and the auction
        // request below comes after it.
        HttpMgr.m_canSendCmd = true;
        if (!msg.Accept())
        {
            JxLoginWindow.m_currSelectedServerInfo = m_currServerInfo;
            return;
        }
        m_currServerInfo = JxLoginWindow.m_currSelectedServerInfo;
        JxPopupWindow.ShowText("SERVER_SELECT_CHANGE_SUCC");
        // The address has to change before the next request, which is meant for the new server.
        HttpMgr.m_staCmdUrl = m_currServerInfo?.srvUrl;
        ShowServer();
        HttpMgr.HttpCmdRequest(ProtocolId.E_GET_AUCTION_SERVER_5271);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // Has no Accept in its guard, unlike the cases below: a refusal must also reach the
            // handler, to undo the selection and allow sending again.
            case ProtocolId.E_CHANGE_OR_EXIT_GS_1009:
                OnServerChangeAnswered(msg);
                break;
            // Stands before the accepting case so that a refusal is caught here. The dialog opens
            // again with the name the player had typed, taken from the request, and Accept then
            // handles the refusal itself.
            case ProtocolId.E_CONFIRM_RENAME_MSG_6002 when !msg.Ok && msg.Request is ResetNameCS refused:
                WindowPopupBase.F_Create<JxModifyNickNamePanel>(
                    new WP_ModifyNickNamePanelData { v_Name = refused.resetName ?? "" }
                );
                msg.Accept();
                break;
            // Only a reply with this player's own id changes the label.
            case ProtocolId.E_CONFIRM_RENAME_MSG_6002
                when msg.Accept(out ResetNameSC renamed) && renamed.playerId == JxPlayer.sharedInstance.GetId():
                AccountActions.OnRenamed(renamed.resetName, m_nameLabel);
                break;
            case ProtocolId.E_MODIFY_PORTRAIT_MSG_6003 when msg.Accept(out ResetIconSC icon):
                AccountActions.OnPortraitChanged(icon.iconUrl ?? "", m_headIcon);
                break;
        }
    }
}
