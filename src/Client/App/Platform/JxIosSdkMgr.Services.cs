namespace Fernreach.Client.App.Platform;

public partial class JxIosSdkMgr
{
    public static bool IsInitFinished() => false;

    public static bool IsResNeedSwitch() => false;

    public static void SdkInit() { }

    public static void SubmitExtendData() { }

    public static void SubmitChargingData(int recvCrystal) { }

    public static void SdkInitICG(string mobileNum) { }

    public static string GetGameKey() => "";

    public static string GetIdfa() => "";

    /// <summary>The address to use where only the newer kind is routed; here they are the same.</summary>
    public static string GetIPV6(string ip, int port) => ip;
}
