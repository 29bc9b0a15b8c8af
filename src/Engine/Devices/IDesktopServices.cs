namespace Fernreach.Engine.Devices;

/// <summary>What only a real desktop can do.</summary>
public interface IDesktopServices
{
    string Clipboard { get; set; }
    void OpenUrl(Uri address);
}

/// <summary>The services of a run with no window.</summary>
public sealed class HeadlessServices : IDesktopServices
{
    public string Clipboard { get; set; } = "";

    public void OpenUrl(Uri address) => Log.Info($"Opened {address}");
}
