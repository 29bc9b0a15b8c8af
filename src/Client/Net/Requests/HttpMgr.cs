namespace Fernreach.Client.Net.Requests;

/// <summary>
/// Carries requests to the login, game, chat and auction servers and brings their replies onto the event bus. A
/// request's <c>cmd</c> is a record, a number or a flag; without one it sends a bare 0. A request that waits
/// (<c>needNetWait</c>) shows the waiting window, and a dialog if it fails.
/// </summary>
public sealed partial class HttpMgr : Component
{
    private static HttpMgr? m_self;

    /// <summary>The selected game server. Until there is one, requests to it are dropped.</summary>
    public static string? m_staCmdUrl { get; set; }

    /// <summary>The cross-server chat, which the account login names.</summary>
    public static string? m_allServeCmdUrl { get; set; }
    public static string m_staSessionId { get; set; } = RequestFrame.PlaceholderSessionId;
    public static AuctionServerAddressSC? AuctionServerInfo { get; set; }

    /// <summary>Cleared while the player changes server, so that nothing more goes to the old one.</summary>
    public static bool m_canSendCmd { get; set; } = true;

    /// <summary>Whether any request is in flight, or its reply has not been broadcast yet.</summary>
    public static bool IsBusy => m_self?.m_httpsList.Count > 0;

    /// <summary>Whether the player waits for an answer, which may open what they have pressed for.</summary>
    public static bool IsAwaited => m_self?.m_currHttpReq != null;

    public static void HttpCmdRequest(ProtocolId msgId, object? cmd = null, bool needNetWait = false) =>
        HttpCmdRequest(m_staCmdUrl, msgId, cmd, needNetWait);

    /// <param name="waitingAppearTime">Seconds after which the waiting window hides by itself; 0 for never.</param>
    public static void HttpCmdRequest(
        string? url,
        ProtocolId msgId,
        object? cmd,
        bool needNetWait,
        float waitingAppearTime = 0
    ) => m_self?.Issue(url, msgId, cmd ?? 0, needNetWait, waitingAppearTime);

    public static void HttpCmdWaitingRequest(ProtocolId msgId, object? cmd = null, float waitingAppearTime = 0) =>
        HttpCmdRequest(m_staCmdUrl, msgId, cmd, needNetWait: true, waitingAppearTime);

    public static void HttpAllServeCmdRequest(ProtocolId msgId, object? cmd, bool needNetWait = false) =>
        HttpCmdRequest(m_allServeCmdUrl, msgId, cmd, needNetWait);

    /// <summary>False, with a message to the player, while the auction server is not known.</summary>
    public static bool HttpCmdRequestAuction(ProtocolId msgId, object? cmd = null)
    {
        if (string.IsNullOrEmpty(AuctionServerInfo?.url))
        {
            NetworkUi.Current.ShowAuctionNotReady();
            return false;
        }
        HttpCmdRequest(AuctionServerInfo.url, msgId, cmd, needNetWait: true);
        return true;
    }

    public static bool LoginAuctionServer() =>
        HttpCmdRequestAuction(
            ProtocolId.E_LOGIN_AUCTION_SERVER_5000000,
            new AuctionLoginCS { token = AuctionServerInfo?.token }
        );

    protected override void OnCreate()
    {
        m_self = this;
        Object.KeepAcrossScenes();
        Task.Run(CmdSerializer.WarmUp);
        JxStatisticsSdk.DeviceBoot(
            JxAndroidSdkMgr.SdkGetMacAddress(),
            JxSystemInfo.GetInfo(),
            JxPlatformDataMgr.SharedInstance.GetName(),
            JxAppManager.CST_GAME_VERSION
        );
    }

    protected override void OnDestroy()
    {
        abort.Cancel();
        if (m_self == this)
            m_self = null;
    }
}
