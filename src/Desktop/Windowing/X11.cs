using System.Runtime.InteropServices;

namespace Fernreach.Desktop.Windowing;

/// <summary>What the window library cannot tell us on Linux.</summary>
internal static unsafe partial class X11
{
    private const string Xlib = "libX11.so.6";
    private const string Gl = "libGL.so.1";

    private const int ButtonPress = 4;
    private const int LeftBit = 1 << 1;
    private const int RightBit = 1 << 3;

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

    /// <summary>The buttons whose presses are among the waiting events.</summary>
    public static (bool Left, bool Right) WaitingPresses()
    {
        int buttons = 0;
        ButtonEvent unused;
        XCheckIfEvent(glXGetCurrentDisplay(), &unused, &NotePress, &buttons);
        return ((buttons & LeftBit) != 0, (buttons & RightBit) != 0);
    }

    // Matches nothing, so that every event stays in the queue.
    [UnmanagedCallersOnly]
    private static int NotePress(nint display, ButtonEvent* waiting, int* buttons)
    {
        if (waiting->Type == ButtonPress)
            *buttons |= 1 << waiting->Button;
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
        delegate* unmanaged<nint, ButtonEvent*, int*, int> matches,
        int* argument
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
