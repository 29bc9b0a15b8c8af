using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Fernreach.Desktop.Windowing;

/// <summary>The desktop window: shows what the cameras see and feeds the engine's input. One at a time, on one thread.</summary>
public sealed unsafe class GameWindow : IDisposable, IDesktopServices
{
    internal const string NoOpenGl =
        "This display has no OpenGL 3.3, which the game needs: install or update the graphics driver.";

    private const string Title = "Fernreach";
    internal const int SmallestWidth = 640;
    internal const int SmallestHeight = 360;

    private const string IconFile = "AssetBundles/Textures/app_icon";

    /// <summary>Finding what the pointer is over walks all widgets, so it is not done in every frame.</summary>
    private const int FramesPerPointerShape = 5;

    // The numbers say that OpenGL, its version or its pixel format is not to be had.
    private static readonly string[] FatalWarnings =
    [
        "Error: 65542",
        "Error: 65543",
        "Error: 65545",
        "Error: 65544 Description: WGL",
        "Failed to create",
        "Failed to initialize",
    ];
    private static bool _isOpening;

    private readonly DrawList _frame = new(new GlyphAtlas());
    private readonly FramePainter _painter = new();
    private readonly IDesktopServices _earlierServices = App.Services;
    private bool _hasReadInput;
    private PointerShape _pointerShape;

    private GameWindow() => App.Services = this;

    /// <summary>Tells that there is no OpenGL. The window library would crash next, so the process ends after it.</summary>
    internal static Action<DisplayException> Refused { private get; set; } =
        error => Console.Error.WriteLine(error.Message);

    /// <summary>Whether the player has asked to close the window.</summary>
    public bool IsClosing => Raylib.WindowShouldClose();

    /// <summary>The frame drawn last.</summary>
    public DrawList Frame => _frame;

    string IDesktopServices.Clipboard
    {
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }

    /// <param name="smoothEdges">By default only where there is a graphics card: multisampling halves a software renderer's speed.</param>
    /// <param name="isHidden">It stays unseen until a <see cref="WindowPlacement"/> has put it in its place.</param>
    /// <exception cref="DisplayException">There is no display, or no OpenGL on it.</exception>
    public static GameWindow Open(
        int width = Screen.DesignWidth,
        int height = Screen.DesignHeight,
        bool? smoothEdges = null,
        bool isHidden = false
    )
    {
        using var connection = OperatingSystem.IsLinux() ? X11.RequireDisplay() : null;
        bool hasGraphicsCard = OperatingSystem.IsWindows()
            ? Wgl.HasGraphicsCard()
            : !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri");
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&OnLibraryWarning);
        Raylib.SetConfigFlags(
            ConfigFlags.ResizableWindow
                | ConfigFlags.VSyncHint
                | (isHidden ? ConfigFlags.HiddenWindow : 0)
                // Elsewhere sizes are in pixels already.
                | (OperatingSystem.IsMacOS() ? ConfigFlags.HighDpiWindow : 0)
                | ((smoothEdges ?? hasGraphicsCard) ? ConfigFlags.Msaa4xHint : 0)
        );
        _isOpening = true;
        Raylib.InitWindow(width, height, Title);
        _isOpening = false;
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(SmallestWidth, SmallestHeight);
        SetIcon();
        Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        return new GameWindow();
    }

    /// <summary>Takes in the size, focus, mouse and keys. Call it before each frame, unless a script plays.</summary>
    public void ReadInput()
    {
        InputReader.Poll();
        _hasReadInput = true;
        App.SetFocus(Raylib.IsWindowFocused());
        if (Clock.FrameCount % FramesPerPointerShape == 0 && !Input.PointerHeld)
            ShowPointer(Widgets.Pointers.Pointer.ShapeAt(Input.PointerPosition));
    }

    public void BringToFront()
    {
        if (Raylib.IsWindowMinimized())
            Raylib.RestoreWindow();
        Raylib.SetWindowFocused();
    }

    public void Draw()
    {
        // While a script plays the events are dropped: a window that takes none counts as hung.
        if (!_hasReadInput)
            Raylib.PollInputEvents();
        _hasReadInput = false;
        if (Raylib.IsWindowMinimized())
            return;
        Paint();
        Raylib.SwapScreenBuffer();
    }

    /// <summary>Draws the scene as it is now and returns the picture.</summary>
    public Texture TakeScreenshot()
    {
        Paint();
        byte* pixels = Rlgl.ReadScreenPixels(Screen.Width, Screen.Height);
        var picture = new Texture(
            Screen.Width,
            Screen.Height,
            new Span<byte>(pixels, Screen.Width * Screen.Height * 4).ToArray()
        );
        Raylib.MemFree(pixels);
        return picture;
    }

    /// <summary>Writes <see cref="TakeScreenshot"/> to a PNG file.</summary>
    public void SaveScreenshot(string path)
    {
        var picture = TakeScreenshot();
        using var image = SKImage.FromPixelCopy(
            new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Opaque),
            picture.Pixels
        );
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, png.ToArray());
    }

    public void Dispose()
    {
        App.Services = _earlierServices;
        _painter.Dispose();
        Raylib.CloseWindow();
        Raylib.SetTraceLogCallback(null);
    }

    void IDesktopServices.OpenUrl(Uri address)
    {
        try
        {
            Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception error)
        {
            Log.Warning($"No browser could open {address}: {error.Message}");
        }
    }

    // On macOS an icon belongs to the application, not to its window.
    private static void SetIcon()
    {
        var path = Path.Combine(Installation.PackagedFolder, IconFile);
        if (OperatingSystem.IsMacOS() || !ShippedFile.Exists(path))
            return;
        var icon = Raylib.LoadImageFromMemory(".png", ShippedFile.ReadAllBytes(path));
        Raylib.SetWindowIcon(icon);
        Raylib.UnloadImage(icon);
    }

    private void ShowPointer(PointerShape shape)
    {
        if (shape == _pointerShape)
            return;
        _pointerShape = shape;
        Raylib.SetMouseCursor(
            shape switch
            {
                PointerShape.Hand => MouseCursor.PointingHand,
                PointerShape.Text => MouseCursor.IBeam,
                _ => MouseCursor.Default,
            }
        );
    }

    private void Paint()
    {
        _frame.Capture();
        _painter.Paint(_frame, Screen.Width, Screen.Height);
    }

    // The library carries on, and crashes, after failing to make its window; its warning is our only chance to leave.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnLibraryWarning(int level, sbyte* format, sbyte* arguments)
    {
        string message = Logging.GetLogMessage((nint)format, (nint)arguments);
        Log.Warning(message);
        if (!_isOpening || !FatalWarnings.Any(message.Contains))
            return;
        Refused(new DisplayException(NoOpenGl));
        Environment.Exit(1);
    }
}
