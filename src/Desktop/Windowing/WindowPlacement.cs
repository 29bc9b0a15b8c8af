using Raylib_cs;

namespace Fernreach.Desktop.Windowing;

/// <summary>Puts the open window where the player left it, and switches full screen.</summary>
internal sealed class WindowPlacement
{
    private const string BoundsPreference = "Window.Bounds";
    private const string ModePreference = "Window.Mode";
    private const float StandardDpi = 96;

    /// <summary>The preferences are written to disk on every change, so not all through a drag.</summary>
    private const int FramesPerLook = 60;

    private int _frames;

    private enum Mode
    {
        Windowed,
        Maximised,
        FullScreen,
    }

    private static Mode Current =>
        Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode) ? Mode.FullScreen
        : Raylib.IsWindowMaximized() ? Mode.Maximised
        : Mode.Windowed;

    public static WindowPlacement Restore()
    {
        float scale = Raylib.GetWindowScaleDPI().X;
        Screen.Dpi = StandardDpi * scale;
        var monitors = Enumerable.Range(0, Raylib.GetMonitorCount()).Select(BoundsOfMonitor);
        // macOS measures in points, which hold the scale already.
        var bounds = WindowBounds.Parse(Preferences.GetString(BoundsPreference))?.KeptOn(monitors)
            ?? WindowBounds.Suiting(BoundsOfMonitor(Raylib.GetCurrentMonitor()), OperatingSystem.IsMacOS() ? 1 : scale);
        // A bare X server with no monitor to name reports a size of nothing.
        if (bounds.Width > 0)
        {
            Raylib.SetWindowSize(bounds.Width, bounds.Height);
            Raylib.SetWindowPosition(bounds.X, bounds.Y);
        }
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        Raylib.PollInputEvents();

        var mode = (Mode)Preferences.GetInt(ModePreference);
        if (mode == Mode.Maximised)
            Raylib.MaximizeWindow();
        else if (mode == Mode.FullScreen)
            SwitchFullScreen();
        return new WindowPlacement();
    }

    /// <summary>Call it once in every frame.</summary>
    public void Follow()
    {
        if (Input.WasPressed(Key.F11) || Input.WasPressed(Key.Enter) && Input.IsWith(Key.Alt))
        {
            Remember();
            SwitchFullScreen();
            _frames = 0;
        }
        else if (++_frames % FramesPerLook == 0)
            Remember();
    }

    public void Remember()
    {
        if (Raylib.IsWindowMinimized())
            return;
        Preferences.SetInt(ModePreference, (int)Current);
        if (Current != Mode.Windowed)
            return;
        var place = Raylib.GetWindowPosition();
        var bounds = new WindowBounds((int)place.X, (int)place.Y, Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        Preferences.SetString(BoundsPreference, $"{bounds}");
    }

    // A borderless window leaves the display's mode alone. The library also keeps it above all others, which nobody wants.
    private static void SwitchFullScreen()
    {
        Raylib.ToggleBorderlessWindowed();
        Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
        Preferences.SetInt(ModePreference, (int)Current);
    }

    private static WindowBounds BoundsOfMonitor(int monitor)
    {
        var place = Raylib.GetMonitorPosition(monitor);
        return new((int)place.X, (int)place.Y, Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
    }
}
