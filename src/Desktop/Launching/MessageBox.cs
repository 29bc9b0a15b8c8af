using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Fernreach.Desktop.Launching;

/// <summary>Says something to whoever has started the game, also where a click has started it and there is no console.</summary>
internal static partial class MessageBox
{
    private const string Title = "Fernreach";
    private const uint ErrorIcon = 0x10;
    private const uint InformationIcon = 0x40;
    private const uint AboveOthers = 0x10000 | 0x40000;

    public static void Show(string message, bool isError)
    {
        (isError ? Console.Error : Console.Out).WriteLine(message);
        if (OperatingSystem.IsWindows())
            _ = MessageBoxW(0, message, Title, (isError ? ErrorIcon : InformationIcon) | AboveOthers);
        else if (Console.IsErrorRedirected && Console.IsOutputRedirected)
            ShowByDesktop(message);
    }

    /// <summary>Macs always have a program for it, and most Linux desktops one of these. Nobody waits for it to end.</summary>
    private static void ShowByDesktop(string message)
    {
        (string, string[])[] programs = OperatingSystem.IsMacOS()
            ?
            [
                (
                    "osascript",
                    [
                        "-e",
                        "on run texts",
                        "-e",
                        $"display alert \"{Title}\" message (item 1 of texts)",
                        "-e",
                        "end run",
                        message,
                    ]
                ),
            ]
            :
            [
                ("zenity", ["--info", "--no-markup", $"--title={Title}", $"--text={message}"]),
                ("kdialog", ["--title", Title, "--msgbox", message]),
                ("xmessage", ["-center", "-title", Title, message]),
            ];
        foreach (var (program, arguments) in programs)
            try
            {
                // With streams of its own it keeps nobody waiting who reads this program's.
                Process
                    .Start(
                        new ProcessStartInfo(program, arguments)
                        {
                            RedirectStandardOutput = true,
                            RedirectStandardError = true,
                        }
                    )!
                    .Dispose();
                return;
            }
            catch (Win32Exception)
            {
                // It is not on this machine.
            }
    }

    [LibraryImport("user32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint owner, string text, string caption, uint type);
}
