using System.Security.Cryptography;
using System.Text;

namespace Fernreach.Server.App.Platform;

/// <summary>A device that has started the game, known by the digest of its id.</summary>
[IndexedBy(nameof(Digest))]
public sealed class KnownDevice() : SavedRow("devices")
{
    public string Digest { get; set; } = "";
    public DateTimeOffset FirstSeen { get; set; }
}

/// <summary>Counts installations: each registers once, with a request signed by the shared salt.</summary>
public sealed class DeviceRegistry : Handler
{
    /// <summary>Anybody can make up devices, and they are not to fill the disk.</summary>
    private const int MostCounted = 10_000;

    [Handles(ProtocolId.E_DEVICE_ACTIVE_21000)]
    private void Register(RegisterDeviceWCS request)
    {
        var signature = MD5.HashData(
            Encoding.UTF8.GetBytes(request.sys + request.regTime + SharedSettings.RegistrationSalt)
        );
        Require(request.md5 == Convert.ToHexStringLower(signature), "This device could not be registered.");
        var (devices, digest) = (Call.Rows<KnownDevice>(), Secret.Digest(request.imei));
        if (!devices.Where(device => device.Digest == digest).Any() && devices.Count() < MostCounted)
            devices.Add(new() { Digest = digest, FirstSeen = Now });
    }
}
