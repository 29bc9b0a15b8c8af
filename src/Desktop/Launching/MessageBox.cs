using System.Runtime.InteropServices;

namespace Fernreach.Desktop.Launching;

/// <summary>Tells what keeps the game from running on Windows, where it has no console to say it on.</summary>
internal static partial class MessageBox
{
    private const string Title = "Fernreach";
    private const uint ErrorIcon = 0x10;

    public static void Show(string message) => MessageBoxW(0, message, Title, ErrorIcon);

    [LibraryImport("user32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint owner, string text, string caption, uint type);
}
