namespace Fernreach.Client.App.Platform;

public partial class JxIosSdkMgr
{
    [Unused]
    public static bool IsInitFinished() => false;

    [Unused]
    public static bool IsResNeedSwitch() => false;

    [Unused]
    public static void SdkInit() { }

    [Unused]
    public static void SubmitExtendData() { }

    [Unused]
    public static void SubmitChargingData(int recvCrystal) { }

    [Unused]
    public static void SdkInitICG(string mobileNum) { }

    public static string GetGameKey() => "";

    [Unused]
    public static string GetIdfa() => "";

    /// <summary>The address to use where only the newer kind is routed; here they are the same.</summary>
    [Unused]
    public static string GetIPV6(string ip, int port) => ip;
}
