namespace Fernreach.Client.App.Platform;

/// <summary>The bridge for iOS, where no platform services are connected: it keeps the login flag and answers nothing.</summary>
public class JxIosSdkMgr : Component
{
    private static bool m_haveLogined;

    public static bool IsInitFinished() => false;

    public static bool IsResNeedSwitch() => false;

    public static bool IsLogined() => m_haveLogined;

    public static void SetLoginState(bool isLogined) => m_haveLogined = isLogined;

    public static void SdkInit() { }

    public static void SdkLogin() { }

    public static void SubmitExtendData() { }

    public static void CreateRole() { }

    public static void RoleLevelUp() { }

    public static void SubmitChargingData(int recvCrystal) { }

    public static void OnPurchaseSucc(int recvCrystal) { }

    public static void SdkInitICG(string mobileNum) { }

    public static string GetUserId() => "";

    public static string GetUserName() => "";

    public static string GetToken() => "";

    public static string GetChannelId() => "";

    public static string GetGameKey() => "";

    public static string GetIdfa() => "";

    public static string GetIPV6(string ip, int port) => ip;
}
