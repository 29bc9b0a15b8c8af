namespace Fernreach.Client.App.Platform;

/// <summary>The bridge for iOS, where no platform services are connected: it keeps the login flag and answers nothing.</summary>
public partial class JxIosSdkMgr : Component
{
    private static bool m_haveLogined;

    public static bool IsLogined() => m_haveLogined;

    [Unused]
    public static void SetLoginState(bool isLogined) => m_haveLogined = isLogined;

    public static void SdkLogin() { }

    public static void CreateRole() { }

    public static void RoleLevelUp() { }

    public static void OnPurchaseSucc(int recvCrystal) { }

    public static string GetUserId() => "";

    public static string GetUserName() => "";

    public static string GetToken() => "";

    public static string GetChannelId() => "";
}
