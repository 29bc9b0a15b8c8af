namespace Fernreach.Engine.Devices;

/// <summary>The running application: its folders, its focus, and what it asks of the desktop.</summary>
public static class App
{
    static App() => GameLoop.Resetting += () => (HasFocus, QuitRequested, TargetFrameRate) = (true, false, 60);

    /// <summary>Where the player's files go: preferences, downloads, the log. The host sets it before the game starts.</summary>
    public static string DataFolder { get; set; } = Path.Combine(Path.GetTempPath(), "fernreach");

    public static int TargetFrameRate { get; set; } = 60;
    public static bool HasFocus { get; private set; } = true;
    public static bool QuitRequested { get; private set; }

    /// <summary>The desktop's services; by default a stand-in that keeps everything in memory.</summary>
    public static IDesktopServices Services { get; set; } = new HeadlessServices();

    public static string Clipboard
    {
        get => Services.Clipboard;
        set => Services.Clipboard = value;
    }

    /// <summary>Asks the host to close after this frame.</summary>
    public static void Quit() => QuitRequested = true;

    /// <summary>Opens a web address in the browser. Addresses come from servers, so no other kind is opened.</summary>
    public static void OpenUrl(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https")
            Services.OpenUrl(uri);
        else
            Log.Warning($"Not a web address: {address}");
    }

    /// <summary>Called by the host. Components that are hidden at the time hear of it too.</summary>
    public static void SetFocus(bool focused)
    {
        if (HasFocus == focused)
            return;
        HasFocus = focused;
        foreach (var component in Scene.FindAll<Component>(includeInactive: true))
            component.NotifyFocus(focused);
    }

    /// <summary>Called by the host as it closes: tells the components, destroys them and saves the preferences.</summary>
    public static void Shutdown()
    {
        QuitRequested = true;
        foreach (var component in Scene.FindAll<Component>())
            component.NotifyQuit();
        Scene.Reset();
        Preferences.Save();
    }
}
