using System.Security.Cryptography;
using System.Text;

namespace Fernreach.Server.App.Platform;

/// <summary>When each device first started the game, by the digest of its id.</summary>
public sealed class KnownDevices : SavedState
{
    public Dictionary<string, DateTimeOffset> FirstSeen { get; set; } = [];
}

/// <summary>Counts installations: each registers once, with a request signed by the shared salt.</summary>
public sealed class DeviceRegistry : Handler
{
    [Handles(ProtocolId.E_DEVICE_ACTIVE_21000)]
    private void Register(RegisterDeviceWCS request)
    {
        var signature = MD5.HashData(
            Encoding.UTF8.GetBytes(request.sys + request.regTime + SharedSettings.RegistrationSalt)
        );
        Require(request.md5 == Convert.ToHexStringLower(signature), "This device could not be registered.");
        Call.Shared<KnownDevices>().FirstSeen.TryAdd(Secret.Digest(request.imei), Now);
    }
}
