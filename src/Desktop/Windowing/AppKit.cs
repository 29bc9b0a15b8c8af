using System.Runtime.InteropServices;

namespace Fernreach.Desktop.Windowing;

/// <summary>What the window library cannot tell us on macOS.</summary>
internal static partial class AppKit
{
    private const string Runtime = "/usr/lib/libobjc.A.dylib";
    private const nuint LeftMouseDown = 1 << 1;
    private const nuint RightMouseDown = 1 << 3;

    private static readonly nint _application = Send(
        objc_getClass("NSApplication"),
        sel_registerName("sharedApplication")
    );
    private static readonly nint _nextEvent = sel_registerName("nextEventMatchingMask:untilDate:inMode:dequeue:");

    // Made outside any pool, so it stays for good.
    private static readonly nint _defaultMode = SendText(
        Send(objc_getClass("NSString"), sel_registerName("alloc")),
        sel_registerName("initWithUTF8String:"),
        "kCFRunLoopDefaultMode"
    );

    /// <summary>The buttons whose presses are among the waiting events.</summary>
    public static (bool Left, bool Right) WaitingPresses()
    {
        nint pool = objc_autoreleasePoolPush();
        var waiting = (IsWaiting(LeftMouseDown), IsWaiting(RightMouseDown));
        objc_autoreleasePoolPop(pool);
        return waiting;
    }

    // Without a date it does not wait, and what is not taken from the queue is still there for the window library.
    private static bool IsWaiting(nuint mask) =>
        SendQuery(_application, _nextEvent, mask, untilDate: 0, _defaultMode, dequeue: 0) != 0;

    [LibraryImport(Runtime, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint objc_getClass(string name);

    [LibraryImport(Runtime, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint sel_registerName(string name);

    [LibraryImport(Runtime)]
    private static partial nint objc_autoreleasePoolPush();

    [LibraryImport(Runtime)]
    private static partial void objc_autoreleasePoolPop(nint pool);

    [LibraryImport(Runtime, EntryPoint = "objc_msgSend")]
    private static partial nint Send(nint receiver, nint message);

    [LibraryImport(Runtime, EntryPoint = "objc_msgSend", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint SendText(nint receiver, nint message, string text);

    [LibraryImport(Runtime, EntryPoint = "objc_msgSend")]
    private static partial nint SendQuery(
        nint receiver,
        nint message,
        nuint mask,
        nint untilDate,
        nint mode,
        byte dequeue
    );
}
