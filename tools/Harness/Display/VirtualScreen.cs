using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Fernreach.Harness.Display;

/// <summary>An X server with no monitor, which lasts as long as this process.</summary>
public static class VirtualScreen
{
    internal const string Variable = "DISPLAY";

    private static readonly Lazy<string> Own = new(Adopt);

    public static bool HasDisplay =>
        !OperatingSystem.IsLinux() || !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(Variable));

    /// <summary>Sends this process's windows to the virtual screen from now on.</summary>
    public static void Start()
    {
        if (OperatingSystem.IsLinux())
            _ = Own.Value;
    }

    /// <summary>Starts one more screen, with a pointer and a keyboard of its own, and returns its name.</summary>
    public static string Launch()
    {
        Process server;
        try
        {
            server = Process.Start(
                new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 2560x1440x24 -nolisten tcp -noreset")
                {
                    RedirectStandardOutput = true,
                    RedirectStandardError = true,
                }
            )!;
        }
        catch (Win32Exception error)
        {
            throw new JourneyException("Pictures need a virtual screen: sudo apt-get install xvfb", error);
        }
        server.BeginErrorReadLine();
        // Asked politely, the server removes its socket and lock file.
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Signals.Terminate(server);
        return ":"
            + (server.StandardOutput.ReadLine() ?? throw new JourneyException("The virtual screen did not start."));
    }

    private static string Adopt()
    {
        string display = Launch();
        Environment.SetEnvironmentVariable(Variable, display);
        // The window library reads the C environment, which the line above leaves alone.
        SetNativeVariable(Variable, display, overwrite: 1);
        return display;
    }

    [DllImport("libc", EntryPoint = "setenv")]
    private static extern int SetNativeVariable(string name, string value, int overwrite);
}
