using System.Runtime.InteropServices;

namespace Fernreach.Engine.Rendering;

/// <summary>What a camera paints before it draws.</summary>
public enum Backdrop
{
    /// <summary>Nothing: it draws over the cameras before it.</summary>
    None,
    Color,
    Sky,
}

/// <summary>A view of the scene along its object's forward axis. Screen points are in pixels from the bottom left.</summary>
public sealed partial class Camera : Component
{
    public const string MainTag = "MainCamera";
    public const int EveryLayer = -1;

    private static readonly List<Camera> Active = [];
    private static int _lastTurn;

    [NotCopied]
    private int _turn;

    /// <summary>The enabled cameras in drawing order: by depth, and among equals the one enabled last comes last.</summary>
    public static ReadOnlySpan<Camera> All
    {
        get
        {
            for (int i = 1; i < Active.Count; i++)
            for (int j = i; j > 0 && Active[j - 1].Covers(Active[j]); j--)
                (Active[j - 1], Active[j]) = (Active[j], Active[j - 1]);
            return CollectionsMarshal.AsSpan(Active);
        }
    }

    /// <summary>The first enabled camera whose object is tagged <see cref="MainTag"/>.</summary>
    public static Camera? Main => Active.Find(static camera => camera.Object.Tag == MainTag);

    public float Depth { get; set; }

    /// <summary>The share of the screen that it fills, from 0 to 1.</summary>
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>From bottom to top, in degrees.</summary>
    public float FieldOfView { get; set; } = 45;
    public bool Orthographic { get; set; }

    /// <summary>Half the height of an orthographic view.</summary>
    public float OrthographicSize { get; set; } = 5;
    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 300;

    /// <summary>One bit for each layer that it shows.</summary>
    public int LayerMask { get; set; } = EveryLayer;

    /// <summary>Draws into a texture in place of the screen.</summary>
    public CameraTexture? Target { get; set; }

    public float Aspect => PixelRect.Width / PixelRect.Height;

    public Rect PixelRect
    {
        get
        {
            var size = Target is null ? Screen.Size : new(Target.Width, Target.Height);
            return new(
                Viewport.X * size.X,
                Viewport.Y * size.Y,
                Math.Max(Viewport.Width * size.X, 1),
                Math.Max(Viewport.Height * size.Y, 1)
            );
        }
    }

    /// <summary>From the world to clip space. The scale of the camera's object plays no part.</summary>
    public Matrix4x4 ViewProjection =>
        Matrix4x4.CreateTranslation(-Object.Position)
        * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Object.Rotation))
        * (
            Orthographic
                ? Matrix4x4.CreateOrthographicLeftHanded(2 * HalfHeight * Aspect, 2 * HalfHeight, Near, Far)
                : Matrix4x4.CreatePerspectiveLeftHanded(
                    2 * HalfHeight * Aspect * Near,
                    2 * HalfHeight * Near,
                    Near,
                    Far
                )
        );

    /// <summary>Half the height of the view; for a perspective one, at a depth of one.</summary>
    private float HalfHeight => Orthographic ? OrthographicSize : MathF.Tan(FieldOfView * Maths.DegToRad / 2);

    public bool Sees(int layer) => (LayerMask & 1 << layer) != 0;

    /// <summary>From 0 to 1 across the view in x and y; z is the distance in front of the camera, negative behind it.</summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var local = Object.InverseTransformDirection(point - Object.Position);
        return new(local.XY / (2 * HalfSizeAt(local.Z == 0 ? Maths.Epsilon : local.Z)) + new Vector2(0.5f), local.Z);
    }

    public Vector3 ViewportToWorld(Vector3 point) =>
        Object.Position + Object.TransformDirection(new((point.XY * 2 - Vector2.One) * HalfSizeAt(point.Z), point.Z));

    /// <summary>Pixels in x and y; z is the distance in front of the camera, negative behind it.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var inView = WorldToViewport(point);
        return new(PixelRect.Min + inView.XY * PixelRect.Size, inView.Z);
    }

    public Vector3 ScreenToWorld(Vector3 point) =>
        ViewportToWorld(new((point.XY - PixelRect.Min) / PixelRect.Size, point.Z));

    /// <summary>The ray through a pixel, from the near plane.</summary>
    public Ray ScreenPointToRay(Vector2 pixel)
    {
        var start = ScreenToWorld(new(pixel, Near));
        return new(start, ScreenToWorld(new(pixel, Far)) - start);
    }

    protected override void OnEnable()
    {
        _turn = ++_lastTurn;
        Active.Add(this);
    }

    protected override void OnDisable() => Active.Remove(this);

    private bool Covers(Camera other) => Depth == other.Depth ? _turn > other._turn : Depth > other.Depth;

    private Vector2 HalfSizeAt(float depth) => new Vector2(Aspect, 1) * HalfHeight * (Orthographic ? 1 : depth);
}
