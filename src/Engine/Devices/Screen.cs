namespace Fernreach.Engine.Devices;

/// <summary>The size of the window's picture, in pixels.</summary>
public static class Screen
{
    public const int DesignWidth = 1280;
    public const int DesignHeight = 720;

    static Screen() => GameLoop.Resetting += () => Resize(DesignWidth, DesignHeight);

    public static int Width { get; private set; } = DesignWidth;
    public static int Height { get; private set; } = DesignHeight;
    public static Vector2 Size => new(Width, Height);
    public static float Aspect => (float)Width / Height;
    public static float Dpi { get; set; } = 96f;

    public static event Action? Resized;

    /// <summary>Called by the window. A minimised window, which has no size, keeps the last one.</summary>
    public static void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0 || (width, height) == (Width, Height))
            return;
        (Width, Height) = (width, height);
        Log.GuardEach(Resized);
    }
}
