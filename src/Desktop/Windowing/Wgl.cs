/*
 * Finds what OpenGL draws with by making a throwaway one-pixel window, giving it a pixel format
 * and an OpenGL context, and reading the renderer's name. HasGraphicsCard owns the window and its
 * device context, while AskRenderer owns the OpenGL context and deletes it before returning. The
 * name is then matched against the known software renderers. Nothing is kept between calls, so
 * each call repeats the whole probe.
 */
using System.Runtime.InteropServices;

namespace Fernreach.Desktop.Windowing;

/// <summary>Asks OpenGL on Windows what it draws with, before the window library has to choose how.</summary>
internal static unsafe partial class Wgl
{
    private const string Gl = "opengl32.dll";
    private const string Gdi = "gdi32.dll";
    private const string User = "user32.dll";

    private const uint RendererName = 0x1F01;
    private const uint DrawsToWindowWithOpenGl = 0x4 | 0x20;

    /// <summary>Parts of the names of those that draw on the processor.</summary>
    private static readonly string[] _softwareRenderers =
    [
        "llvmpipe",
        "softpipe",
        "SwiftShader",
        "GDI Generic",
        "Basic Render",
    ];

    /// <exception cref="DisplayException">There is no OpenGL at all, on which the window library would crash.</exception>
    public static bool HasGraphicsCard()
    {
        // STATIC is a window class that Windows registers itself, so none has to be registered
        // here. Style 0 lacks the visible bit, so the window does not appear.
        nint window = CreateWindowExW(0, "STATIC", "", 0, 0, 0, 1, 1, 0, 0, 0, 0);
        nint device = GetDC(window);
        try
        {
            // Null stands for a failure at any step of the probe, and it ends in the same message
            // as a missing library.
            string renderer = AskRenderer(device) ?? throw new DisplayException(GameWindow.NoOpenGl);
            Log.Info($"OpenGL draws with {renderer}.");
            // Part of the name is enough, with case respected: "llvmpipe (LLVM, 256 bits)"
            // contains "llvmpipe" and gives false.
            return !_softwareRenderers.Any(renderer.Contains);
        }
        catch (DllNotFoundException)
        {
            // The runtime loads opengl32.dll at the first call into it, so its absence shows only
            // inside the probe.
            throw new DisplayException(GameWindow.NoOpenGl);
        }
        finally
        {
            ReleaseDC(window, device);
            DestroyWindow(window);
        }
    }

    private static string? AskRenderer(nint device)
    {
        var wanted = new PixelFormat
        {
            Size = (ushort)sizeof(PixelFormat),
            Version = 1,
            Flags = DrawsToWindowWithOpenGl,
            ColorBits = 32,
        };
        // The nearest format is chosen, with 0 for failure. Windows lets a window's pixel format
        // be set only once and wants it set before a context is created, so the probe spends a
        // window of its own.
        int format = ChoosePixelFormat(device, &wanted);
        if (format == 0 || SetPixelFormat(device, format, &wanted) == 0)
            return null;
        nint context = wglCreateContext(device);
        if (context == 0)
            return null;
        // glGetString answers only while a context is current, and the text is copied into a
        // managed string before that context is deleted.
        string? renderer =
            wglMakeCurrent(device, context) == 0 ? null : Marshal.PtrToStringUTF8(glGetString(RendererName));
        wglMakeCurrent(0, 0);
        wglDeleteContext(context);
        return renderer;
    }

    [LibraryImport(User, StringMarshalling = StringMarshalling.Utf16)]
    private static partial nint CreateWindowExW(
        uint extendedStyle,
        string type,
        string title,
        uint style,
        int x,
        int y,
        int width,
        int height,
        nint parent,
        nint menu,
        nint instance,
        nint parameter
    );

    [LibraryImport(User)]
    private static partial int DestroyWindow(nint window);

    [LibraryImport(User)]
    private static partial nint GetDC(nint window);

    [LibraryImport(User)]
    private static partial int ReleaseDC(nint window, nint device);

    [LibraryImport(Gdi)]
    private static partial int ChoosePixelFormat(nint device, PixelFormat* wanted);

    [LibraryImport(Gdi)]
    private static partial int SetPixelFormat(nint device, int format, PixelFormat* wanted);

    [LibraryImport(Gl)]
    private static partial nint wglCreateContext(nint device);

    [LibraryImport(Gl)]
    private static partial int wglMakeCurrent(nint device, nint context);

    [LibraryImport(Gl)]
    private static partial int wglDeleteContext(nint context);

    [LibraryImport(Gl)]
    private static partial nint glGetString(uint name);

    /// <summary>
    /// Follows the layout of the Windows pixel format descriptor, naming only the fields that are
    /// set here. The other bytes stay zero, among them the pixel type at offset 8, where zero means
    /// RGBA.
    /// </summary>
    [StructLayout(LayoutKind.Explicit, Size = 40)]
    private struct PixelFormat
    {
        [FieldOffset(0)]
        public ushort Size;

        [FieldOffset(2)]
        public ushort Version;

        [FieldOffset(4)]
        public uint Flags;

        [FieldOffset(9)]
        public byte ColorBits;
    }
}
