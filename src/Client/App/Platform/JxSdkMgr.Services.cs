/*
 * Passes two further requests straight on to JxAndroidSdkMgr and holds the event name for a
 * completed tutorial.
 */
namespace Fernreach.Client.App.Platform;

[Unused]
public static partial class JxSdkMgr
{
    public const string CST_EVENT_NAME_COMPLETE_TUTORIAL = "EventCompleteTutorial";

    public static void SDK_InitICG(string mobileNum) => JxAndroidSdkMgr.SdkInitICG(mobileNum);

    public static bool IsIphoneX() => JxAndroidSdkMgr.IsLikeIphoneX();
}
