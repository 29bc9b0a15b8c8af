/*
 * Carries messages between the game, the phone platform and the game server. On creation the
 * component keeps its object across scenes, starts the SDK and then subscribes NetworkProc to
 * server replies. The platform's results come in through the Notify methods, which update the
 * login flag, the age state and the push key, and can send the game back to the login screen.
 * NetworkProc handles the server's side: it pays for new orders, settles verifications and ends or
 * reschedules the sending of the push key.
 */
namespace Fernreach.Client.App.Platform;

/// <summary>
/// The game's side of the phone platform's services: accounts, payment, device ids and pictures. It calls the platform
/// by method name and is called back through the <c>Notify</c> methods.
/// </summary>
public partial class JxAndroidSdkMgr : Component
{
    /// <summary>The object to which the platform addresses its callbacks.</summary>
    public const string ObjectName = "SdkBridge";
    public const string Successful = "Successful";
    public const string Failed = "Failed";

    private const float PushKeyDelay = 10f;
    private const float PushKeyPeriod = 15f;
    private const float RefusedPushKeyPeriod = 30f;

    private static string m_staAccessToken = "";
    private static bool m_haveLogined;
    private static bool m_isResNeedSwitch;

    private string m_pushKey = "";
    private bool _wasTyping;

    private static JxPlatformDataMgr Config => JxPlatformDataMgr.SharedInstance;
    private static bool IsAtLogin =>
        Scene.Name == JxAppManager.LoginSceneName && !JxLoginWindow.m_staIsInCreatePlayerPanel;

    public static bool IsLogined() => m_haveLogined;

    public static void SetLoginState(bool isLogined) => m_haveLogined = isLogined;

    /// <summary>Whether the platform has said that this is the build under a store's review.</summary>
    public static bool IsResNeedSwitch() => m_isResNeedSwitch;

    /// <param name="param">The result, optionally followed by "|" and the age-verification state.</param>
    public void LoginNotify(string? param)
    {
        // "Successful|1" splits into "Successful" and "1", while null becomes one empty field that
        // matches neither result.
        var fields = (param ?? "").Split('|');
        if (fields[0] == Failed)
            Messenger.Broadcast(JxMacro.CST_3RD_PARTY_LOGIN_FAIL);
        if (fields[0] != Successful)
            return;

        m_haveLogined = true;
        if (fields.Length > 1)
            JxSdkMgr.m_staAdultState = fields[1];
        if (!IsAtLogin)
        {
            Log.Info("The platform has signed somebody in outside the login screen, so the game goes back there.");
            JxAppManager.GobackToLoginWindow();
        }
        // A routine still waiting from an earlier sign-in is stopped first, so two quick successes
        // lead to one broadcast.
        StopRoutine(Login3rdPartySuccProc);
        StartRoutine(Login3rdPartySuccProc);
    }

    public void LogoutNotify(string? param)
    {
        if (param == Failed)
        {
            JxPopupWindow.ShowPopupWindow(Localization.Get("LOGOUT_FAILED"));
            Messenger.Broadcast(JxMacro.CST_3RD_PARTY_LOGOUT_FAIL);
        }
        if (param != Successful)
            return;

        m_haveLogined = false;
        Log.Info("The platform has signed the player out.");
        if (Scene.Name == JxAppManager.FirstSceneName)
            return;
        if (Scene.Name != JxAppManager.LoginSceneName)
            SdkSubmitExtendDataWhenLogout();
        JxAppManager.GobackToLoginWindow();
    }

    public void ResVersionNotify(string? resVerType)
    {
        // Only "0" turns review mode on; null or other text turns it off.
        m_isResNeedSwitch = resVerType == "0";
        JxAppManager.SetForApCheck(m_isResNeedSwitch);
    }

    public void GetPushKeyNotify(string? pushKey)
    {
        m_pushKey = pushKey ?? "";
        // The first attempt comes after 10 seconds and the next ones every 15. SendPushKey skips
        // its turn while the key is empty or the player is not logged in.
        Repeat(SendPushKey, PushKeyDelay, PushKeyPeriod);
    }

    protected override void OnCreate()
    {
        Object.KeepAcrossScenes();
        SdkInit();
        this.WhileAlive.AddReplies(NetworkProc);
    }

    protected override void OnUpdate()
    {
        // As a phone's keyboard does, a text field takes the back key for itself.
        if (Input.BackPressed && !_wasTyping)
            Call("ExitSDK");
    }

    /// <summary>
    /// OnUpdate reads this one frame later, so the back press that ends typing does not also reach
    /// ExitSDK.
    /// </summary>
    protected override void OnLateUpdate() => _wasTyping = TextInput.TakesBack;

    private IEnumerator Login3rdPartySuccProc()
    {
        // LoginNotify may only just have asked for the login scene, and the create-player panel
        // does not count as being there.
        while (!IsAtLogin)
            yield return null;
        Messenger.Broadcast(JxMacro.CST_3RD_PARTY_LOGIN_SUCC);
    }

    private void SendPushKey()
    {
        if (m_pushKey.Length > 0 && JxAppManager.m_staHadLogined)
            HttpMgr.HttpCmdRequest(ProtocolId.E_SEND_PUSH_KEY_1003, new UpChannelIdCS { channelId = m_pushKey }, false);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_CREATE_PLAYER_1002 when msg.Ok && VerifiesOrders:
                // A verification that met the end of the last session is never answered.
                m_isVerifyNow = false;
                // The first look comes after 30 seconds, the next ones every 20.
                Repeat(CheckPurchaseRecord, RecordCheckDelay, RecordCheckPeriod);
                break;
            case ProtocolId.E_SEND_PUSH_KEY_1003 when msg.Ok:
                CancelCall(SendPushKey);
                break;
            case ProtocolId.E_SEND_PUSH_KEY_1003:
                // After a refusal the key is sent again in 10 seconds, then every 30 instead of
                // every 15.
                Repeat(SendPushKey, PushKeyDelay, RefusedPushKeyPeriod);
                break;
            case ProtocolId.E_CHARGING_GET_ORDER_ID_1801 when msg.Accept(out CreateOrderSC order):
                Pay(order);
                break;
            case ProtocolId.E_CHARGING_AUTH_REQ_1803:
                // Success or not, an answer frees the next verification. Only success deletes the
                // record; otherwise CheckPurchaseRecord can find it again and retry.
                m_isVerifyNow = false;
                if (msg.Ok)
                    DeletePurchaseRecord();
                break;
        }
    }

    private void Repeat(Action method, float delay, float period)
    {
        // Without the cancellation, a second login or refusal would add another schedule beside
        // the running one.
        CancelCall(method);
        CallRepeating(method, delay, period);
    }
}
