using System.Runtime.InteropServices;

namespace Fernreach.Engine.Rendering.Drawing;

public sealed partial class DrawList
{
    // How far, in pixels, a model in a window may reach in front of the widgets and behind them.
    private const float WindowDepth = 20_000;

    private readonly List<DrawView> _views = [];
    private readonly List<Matrix4x4> _matrices = [];
    private readonly List<EffectVertex> _effectVertices = [];
    private readonly List<(float Order, Renderer Renderer, Rect Footprint)> _sorted = [];
    private Matrix4x4 _worldToView;
    private Matrix4x4 _worldToClip;
    private float _alpha;
    private Rect _footprint;

    public ReadOnlySpan<DrawView> Views => CollectionsMarshal.AsSpan(_views);
    public ReadOnlySpan<Matrix4x4> Matrices => CollectionsMarshal.AsSpan(_matrices);
    public ReadOnlySpan<EffectVertex> EffectVertices => CollectionsMarshal.AsSpan(_effectVertices);

    /// <summary>The triangles of this frame's meshes, not counting their outlines.</summary>
    public int MeshTriangles => _commands.Sum(command => command.Mesh?.TriangleCount ?? 0);

    /// <summary>The screen's right and up in the world, for effects that face the viewer.</summary>
    internal Vector3 Right { get; private set; }
    internal Vector3 Up { get; private set; }

    /// <summary>The light in which the current view is seen.</summary>
    internal Color LightColor => _views[^1].LightColor;

    /// <summary>Replaces the contents with what every enabled camera sees now.</summary>
    public void Capture()
    {
        _commands.Clear();
        _flatVertices.Clear();
        _panes.Clear();
        _covers.Clear();
        _views.Clear();
        _matrices.Clear();
        _effectVertices.Clear();

        // Textures first, so that the screen shows them as of this frame.
        var cameras = Camera.All;
        foreach (var camera in cameras)
            if (camera.Target is not null)
                Capture(camera);
        _firstScreenCommand = _commands.Count;
        foreach (var camera in cameras)
            if (camera.Target is null)
                Capture(camera);
        CutAwayWhatIsHidden();
        GatherAlike();
    }

    /// <summary>Adds models and effects between flat drawing, seen straight on and in a light of their own.</summary>
    /// <param name="worldToScreen">To pixels in x and y; z, away from the viewer, is scaled alike.</param>
    public void AddModels(ReadOnlySpan<Renderer> renderers, in Matrix4x4 worldToScreen, float alpha = 1)
    {
        if (!Matrix4x4.Invert(worldToScreen, out var toWorld))
            return;
        var area = _views[^1].Viewport;
        var view = new DrawView
        {
            Target = _views[^1].Target,
            Viewport = area,
            ViewProjection = Matrix4x4.CreateOrthographicOffCenterLeftHanded(
                area.XMin,
                area.XMax,
                area.YMin,
                area.YMax,
                -WindowDepth,
                WindowDepth
            ),
            PixelSize = 1,
            ToLight = Light.OverTheShoulder,
            LightColor = Color.White,
        };
        StartView(view);
        Right = Vector3.TransformNormal(Vector3.UnitX, toWorld).Normalized;
        Up = Vector3.TransformNormal(Vector3.UnitY, toWorld).Normalized;
        AddRenderers(renderers, worldToScreen, alpha);
    }

    internal void StartView(in DrawView view)
    {
        _commands.Add(new() { Kind = DrawKind.View, First = _views.Count });
        _views.Add(view);
    }

    internal void AddScene(ReadOnlySpan<Renderer> renderers, SceneObject eye)
    {
        (Right, Up) = (eye.Right, eye.Up);
        AddRenderers(renderers, Matrix4x4.Identity, alpha: 1);
    }

    /// <summary>How large a unit of a model placed thus is on a screen of the design size.</summary>
    internal float PixelsPerUnit(in Matrix4x4 localToWorld)
    {
        var placement = localToWorld * _worldToView;
        float depth = Vector4.Transform(placement.Translation, Views[^1].ViewProjection).W;
        float pixelsPerUnit =
            Vector3.TransformNormal(Vector3.UnitY, placement).Length() / (Views[^1].PixelSize * Math.Abs(depth));
        return pixelsPerUnit * Screen.DesignHeight / Views[^1].Viewport.Height;
    }

    /// <summary>Adds a mesh with one matrix for each of its bones.</summary>
    internal void AddMesh(Mesh mesh, Material material, ReadOnlySpan<Matrix4x4> toWorld)
    {
        var surface = material.Surface;
        surface = surface with { Tint = surface.Tint.WithAlpha(surface.Tint.A * _alpha) };
        if (mesh.TriangleCount == 0 || surface.Tint.A <= 0)
            return;
        _commands.Add(
            new()
            {
                Kind = DrawKind.Mesh,
                First = _matrices.Count,
                Count = toWorld.Length,
                Clip = Clip,
                Mesh = mesh,
                Texture = material.MainTexture,
                Surface = surface,
                Footprint = _footprint,
            }
        );
        foreach (ref readonly var matrix in toWorld)
            _matrices.Add(matrix * _worldToView);
    }

    /// <summary>Adds see-through triangles, three corners each.</summary>
    internal void AddEffect(Texture? texture, Shading shading, params ReadOnlySpan<EffectVertex> corners)
    {
        Extend(
            DrawKind.Effect,
            texture,
            new Surface(shading, Color.White, new(1, 1, 0, 0)),
            _effectVertices.Count,
            corners.Length
        );
        foreach (ref readonly var corner in corners)
            _effectVertices.Add(
                new(
                    Vector3.Transform(corner.Position, _worldToView),
                    corner.Uv,
                    corner.Color with
                    {
                        A = (byte)(corner.Color.A * _alpha),
                    }
                )
            );
    }

    private void Capture(Camera camera)
    {
        (Clip, Grey) = (ClipArea.None, false);
        try
        {
            camera.Draw(this);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, camera);
        }
    }

    private void AddRenderers(ReadOnlySpan<Renderer> renderers, in Matrix4x4 worldToView, float alpha)
    {
        (_worldToView, _alpha) = (worldToView, alpha);
        _worldToClip = worldToView * Views[^1].ViewProjection;
        foreach (var renderer in renderers)
            renderer.PrepareToDraw();

        // Solid things go nearest first, to hide as much as they can; see-through ones follow, farthest first.
        _sorted.Clear();
        foreach (var renderer in renderers)
        {
            var footprint = renderer.FootprintIn(this).Intersect(Views[^1].Viewport).Intersect(Clip.Bounds);
            if (footprint.IsEmpty)
                continue;
            var center = Vector4.Transform(renderer.Bounds.Center, _worldToClip);
            float depth = Math.Clamp(center.Z / Math.Max(center.W, 1e-6f), 0, 1);
            _sorted.Add((renderer.IsOpaque ? depth : 4 + renderer.DrawOrder - depth, renderer, footprint));
        }
        _sorted.Sort(
            static (a, b) =>
                a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Renderer.Serial.CompareTo(b.Renderer.Serial)
        );
        foreach (var (_, renderer, footprint) in _sorted)
        {
            _footprint = footprint;
            renderer.Draw(this);
        }
    }
}
