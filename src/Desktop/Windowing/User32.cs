using System.Runtime.InteropServices;

namespace Fernreach.Desktop.Windowing;

/// <summary>What the window library cannot tell us on Windows.</summary>
internal static unsafe partial class User32
{
    private const uint LeftButtonDown = 0x201;
    private const uint RightButtonDown = 0x204;
    private const uint LeaveInQueue = 0;
    private const uint AnyProcess = uint.MaxValue;

    /// <summary>The buttons whose presses are among the waiting messages.</summary>
    public static (bool Left, bool Right) WaitingPresses() => (IsWaiting(LeftButtonDown), IsWaiting(RightButtonDown));

    /// <summary>Whoever has just been clicked may pass on the right to come to the front.</summary>
    public static void LetOthersComeToFront() => AllowSetForegroundWindow(AnyProcess);

    private static bool IsWaiting(uint message)
    {
        Message unused;
        return PeekMessageW(&unused, 0, message, message, LeaveInQueue) != 0;
    }

    [LibraryImport("user32.dll")]
    private static partial int PeekMessageW(Message* found, nint window, uint lowest, uint highest, uint removal);

    [LibraryImport("user32.dll")]
    private static partial int AllowSetForegroundWindow(uint process);

    [StructLayout(LayoutKind.Sequential, Size = 48)]
    private struct Message;
}
