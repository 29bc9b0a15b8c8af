using System.Net.NetworkInformation;

namespace Fernreach.Client.App.Platform;

/// <summary>The kinds of system that the game tells apart.</summary>
public enum DevicePlatform
{
    Android,
    IPhone,
    Editor,
}

/// <summary>The machine as the game sees it. With the phone platform's stand-in attached, a desktop counts as Android.</summary>
public static class Device
{
    public static DevicePlatform Platform { get; set; } = DevicePlatform.Editor;

    public static int SystemMemoryMb => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>Whether data is free: a cable or Wi-Fi (or the machine itself), not a carrier's network.</summary>
    public static bool IsOnLocalNetwork =>
        !NetworkInterface
            .GetAllNetworkInterfaces()
            .Any(link =>
                link
                    is {
                        OperationalStatus: OperationalStatus.Up,
                        NetworkInterfaceType: NetworkInterfaceType.Wwanpp
                            or NetworkInterfaceType.Wwanpp2
                            or NetworkInterfaceType.Ppp
                    }
            );
}
