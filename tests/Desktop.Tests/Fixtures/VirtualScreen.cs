using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Fernreach.Desktop.Tests.Fixtures;

/// <summary>A display of these tests' own, so that the real events they send reach no other window.</summary>
public sealed class VirtualScreen : IDisposable
{
    private const int Terminate = 15;

    private readonly Process? _server;

    public VirtualScreen()
    {
        if (!OperatingSystem.IsLinux())
            return;
        _server = Process.Start(
            new ProcessStartInfo("Xvfb", "-displayfd 1 -noreset -screen 0 1920x1080x24")
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            }
        )!;
        string display = ":" + _server.StandardOutput.ReadLine();

        // Native code does not see the runtime's copy of the environment, and child processes see only that.
        setenv("DISPLAY", display, overwrite: 1);
        Environment.SetEnvironmentVariable("DISPLAY", display);
    }

    public static void SkipIfAbsent() =>
        Assert.SkipUnless(OperatingSystem.IsLinux(), "The virtual screen runs on Linux only.");

    /// <summary>Sends real mouse and key events, as in "click 1" or "key Escape".</summary>
    public static void Send(string events)
    {
        using var sender = Process.Start("xdotool", events);
        sender.WaitForExit();
    }

    /// <summary>Moves the mouse to a pixel of the game's window, counted from the bottom left.</summary>
    public static void PointAt(Vector2 pixel) =>
        Send($"search --name Fernreach mousemove --window %1 {(int)pixel.X} {(int)(Screen.Height - pixel.Y)}");

    public void Dispose()
    {
        if (_server is null)
            return;
        // Once it has ended, its id may be that of another process.
        if (!_server.HasExited)
            kill(_server.Id, Terminate);
        _server.Dispose();
    }

    [DllImport("libc")]
    private static extern int setenv(string name, string value, int overwrite);

    // Not every system has the program of that name.
    [DllImport("libc")]
    private static extern int kill(int process, int signal);
}
