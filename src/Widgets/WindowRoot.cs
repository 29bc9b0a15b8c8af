namespace Fernreach.Widgets;

/// <summary>The top of a window: shows everything below it through its own camera, scaled to the screen.</summary>
public sealed class WindowRoot : Component, ICanvas
{
    private static readonly Vector2 DesignSize = new(Screen.DesignWidth, Screen.DesignHeight);
    private static readonly WidgetList Parts = new(showsFeedback: true);

    [NotCopied]
    private Camera? _camera;

    /// <summary>
    /// Whether it stands between the player and what lies below: whoever reads or answers this is not free for anything else. Set in the template.
    /// </summary>
    public bool InTheWay { get; set; }

    /// <summary>Pixels per design unit of a window that has the whole screen.</summary>
    public static float PixelsPerUnit => ScaleFor(Screen.Size);

    /// <summary>The child "Camera", else the first camera below the root; one is added when there is none.</summary>
    public Camera Camera =>
        _camera ??= Object.Find<Camera>("Camera")
            ?? GetInChildren<Camera>(includeInactive: true)
            ?? (Object.Find("Camera") ?? new SceneObject("Camera", Object)).Add<Camera>();

    /// <summary>Pixels per design unit.</summary>
    public float Scale => ScaleFor(Camera.PixelRect.Size);

    /// <summary>The visible area in design units: the design size, and more along one axis on other screen shapes.</summary>
    public Vector2 Size => Camera.PixelRect.Size / Scale;

    internal Matrix4x4 WorldToScreen =>
        WorldWidgets.Unplace(Camera.Object)
        * Matrix4x4.CreateScale(Scale)
        * Matrix4x4.CreateTranslation(Camera.PixelRect.Center.WithZ());

    /// <summary>The root that an object is shown by.</summary>
    public static WindowRoot? Of(SceneObject member) => member.GetInParents<WindowRoot>();

    /// <summary>A screen pixel in design units from the middle of this window.</summary>
    public Vector2 ToDesignUnits(Vector2 pixel) => (pixel - Camera.PixelRect.Center) / Scale;

    /// <summary>The world position in this window that shows at a screen pixel.</summary>
    public Vector3 ToWorld(Vector2 pixel) =>
        Camera.Object.Position + Camera.Object.Rotation * ToDesignUnits(pixel).WithZ();

    public Vector2 ToScreen(Vector3 world) => Vector3.Transform(world, WorldToScreen).XY;

    void ICanvas.Draw(Camera camera, DrawList list)
    {
        Collect(Parts);
        Parts.Draw(list);
        Parts.Clear();
    }

    internal void Collect(WidgetList parts)
    {
        if (IsActiveAndEnabled)
            parts.Add(Object, WorldToScreen, Camera);
    }

    protected override void OnCreate()
    {
        Pointer.Install();
        (Camera.Canvas, Camera.Orthographic) = (this, true);
        FitCamera();
    }

    protected override void OnLateUpdate() => FitCamera();

    private static float ScaleFor(Vector2 pixels) => Math.Min(pixels.X / DesignSize.X, pixels.Y / DesignSize.Y);

    // Game code projects through the camera, so it must agree with the drawing.
    private void FitCamera() => Camera.OrthographicSize = Size.Y / 2;
}
