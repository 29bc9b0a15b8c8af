namespace Fernreach.Client.Login.Accounts;

// For buttons that only some channels' templates have, and for what those platforms report.
[Unused]
public sealed partial class JxLoginWindow
{
    private const int TestGoodsId = 200100011;

    public static void SdkLoginEvent() => JxAndroidSdkMgr.SdkLogin();

    public static void SdkLogoutEvent() => JxAndroidSdkMgr.SdkLogout();

    public static void SdkPurchaseEvent() => JxAndroidSdkMgr.GetOrderId(TestGoodsId, 1, "", false);

    public void Logout3rdPartySucc() => LoginAccountProc();

    public void LoginPanelBack()
    {
        m_buttonPanel.SetActive(true);
        m_loginPanel.SetActive(false);
    }

    /// <summary>Logs the device in without an account of its own.</summary>
    public void LoginQuickPlay()
    {
        AskLoginServer(
            ProtocolId.E_LOGIN_LOGIN_SERVER_10002,
            new LoginWCS
            {
                account = JxAndroidSdkMgr.SdkGetMacAddress(),
                platform = JxPlatformInfo.DefaultChannel,
                rapid = true,
                password = "",
            }
        );
        isQuickPlay = true;
    }
}
