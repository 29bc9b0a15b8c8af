namespace Fernreach.Protocol.Login;

/// <summary>What signing up and logging in tell about the build and the device.</summary>
public interface IDeviceReport
{
    string version { get; set; }
    string subPlatform { get; set; }
    string games { get; set; }
    string adPlatform { get; set; }
    string adSubPlatform { get; set; }
    string adVersion { get; set; }
    string idfa { get; set; }
    string imei { get; set; }
}
