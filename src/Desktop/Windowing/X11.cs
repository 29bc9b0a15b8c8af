using System.Runtime.InteropServices;

namespace Fernreach.Desktop.Windowing;

/// <summary>The two things that the window library cannot tell us on Linux, asked of the display itself.</summary>
internal static unsafe partial class X11
{
    private const string Xlib = "libX11.so.6";
    private const string Gl = "libGL.so.1";
    private const int ButtonPress = 4;
    private const int LeftButton = 1;

    /// <summary>Opening a window without a display or without OpenGL would crash the process.</summary>
    /// <returns>A connection to hold until the window is open: a bare X server restarts when its last client leaves.</returns>
    public static IDisposable RequireDisplay()
    {
        try
        {
            nint display = XOpenDisplay(0);
            if (display == 0)
                throw new DisplayException(
                    "There is no display to open a window on: start the game from a desktop session."
                );
            if (glXQueryVersion(display, out _, out _) != 0)
                return new Connection(display);
            XCloseDisplay(display);
            throw new DisplayException(GameWindow.NoOpenGl);
        }
        catch (DllNotFoundException)
        {
            throw new DisplayException("The X11 or OpenGL libraries are missing: install libgl1 and libgl1-mesa-dri.");
        }
    }

    /// <summary>
    /// Whether a press of the left button is among the waiting events. The window library keeps only a button's last
    /// state, so it loses a tap that begins and ends within one frame.
    /// </summary>
    public static bool IsPressWaiting()
    {
        bool isWaiting = false;
        ButtonEvent unused;
        XCheckIfEvent(glXGetCurrentDisplay(), &unused, &NotePress, &isWaiting);
        return isWaiting;
    }

    // Matches nothing, so that every event stays in the queue.
    [UnmanagedCallersOnly]
    private static int NotePress(nint display, ButtonEvent* waiting, bool* isWaiting)
    {
        *isWaiting |= waiting->Type == ButtonPress && waiting->Button == LeftButton;
        return 0;
    }

    [LibraryImport(Xlib)]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport(Xlib)]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport(Xlib)]
    private static partial int XCheckIfEvent(
        nint display,
        ButtonEvent* found,
        delegate* unmanaged<nint, ButtonEvent*, bool*, int> matches,
        bool* argument
    );

    [LibraryImport(Gl)]
    private static partial int glXQueryVersion(nint display, out int major, out int minor);

    [LibraryImport(Gl)]
    private static partial nint glXGetCurrentDisplay();

    private sealed class Connection(nint display) : IDisposable
    {
        public void Dispose() => XCloseDisplay(display);
    }

    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct ButtonEvent
    {
        [FieldOffset(0)]
        public int Type;

        [FieldOffset(84)]
        public int Button;
    }
}
