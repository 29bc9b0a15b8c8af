namespace Fernreach.Client.App.Platform;

// Services that a platform may offer besides: further ways to log in, play statistics, and the shape of its screen.
public partial class JxAndroidSdkMgr
{
    public static void SdkQuickLogin() => Call("QuickLogin");

    public static void SdkSwitchAccount() => Call("SwitchAccount");

    /// <summary>Logs in with one of the channel's two kinds of account.</summary>
    public static void SdkChannelLogin(bool isSecondAccountKind) => Call("ChannelLogin", isSecondAccountKind);

    public static void SdkInitICG(string mobileNum) => Call("InitICG", mobileNum);

    public static void SdkStatisticsStartLevel(string level) => Call("StatisticsStartLevel", level);

    public static void SdkStatisticsPassLevel(string level) => Call("StatisticsPassLevel", level);

    public static void SdkStatisticsFailLevel(string level) => Call("StatisticsFailLevel", level);

    public static void SdkStatisticsProfileSignIn(string channel, string userId) =>
        Call("StatisticsProfileSignIn", channel, userId);

    public static void SdkStatisticsPlayerLv(int level) => Call("StatisticsPlayerLv", level);

    public static void SdkStatisticsCustomEvent(string eventId, string param) =>
        Call("StatisticsCustomEvent", eventId, param);

    public static string GetSubPlatform() => Ask("GetSubPlatform", JxPlatformInfo.DefaultChannel + "_Simu");

    public static bool IsLikeIphoneX() => Call("SdkIsLikeIphoneX") is true;
}
