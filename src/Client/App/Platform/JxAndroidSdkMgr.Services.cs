namespace Fernreach.Client.App.Platform;

// Services that a platform may offer besides: further ways to log in, play statistics, and the shape of its screen.
public partial class JxAndroidSdkMgr
{
    [Unused]
    public static void SdkQuickLogin() => Call("QuickLogin");

    [Unused]
    public static void SdkSwitchAccount() => Call("SwitchAccount");

    /// <summary>Logs in with one of the channel's two kinds of account.</summary>
    [Unused]
    public static void SdkChannelLogin(bool isSecondAccountKind) => Call("ChannelLogin", isSecondAccountKind);

    [Unused]
    public static void SdkInitICG(string mobileNum) => Call("InitICG", mobileNum);

    [Unused]
    public static void SdkStatisticsStartLevel(string level) => Call("StatisticsStartLevel", level);

    [Unused]
    public static void SdkStatisticsPassLevel(string level) => Call("StatisticsPassLevel", level);

    [Unused]
    public static void SdkStatisticsFailLevel(string level) => Call("StatisticsFailLevel", level);

    [Unused]
    public static void SdkStatisticsProfileSignIn(string channel, string userId) =>
        Call("StatisticsProfileSignIn", channel, userId);

    [Unused]
    public static void SdkStatisticsPlayerLv(int level) => Call("StatisticsPlayerLv", level);

    [Unused]
    public static void SdkStatisticsCustomEvent(string eventId, string param) =>
        Call("StatisticsCustomEvent", eventId, param);

    public static string GetSubPlatform() => Ask("GetSubPlatform", JxPlatformInfo.DefaultChannel + "_Simu");

    [Unused]
    public static bool IsLikeIphoneX() => Call("SdkIsLikeIphoneX") is true;
}
