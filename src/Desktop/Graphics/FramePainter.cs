/*
 * Paints one frame from a draw list. Paint uploads the list's flat and effect vertices, then walks
 * its commands in order: a view command makes StartView choose the frame buffer and viewport, and
 * the commands after it draw inside that view, cut by the scissors that LimitTo sets. Shaders are
 * compiled when a set of features is first met, while meshes and textures come from caches that
 * upload on first use and are told when the frame ends. Construction already talks to OpenGL, so
 * the window must be open by then.
 */
using Raylib_cs;

namespace Fernreach.Desktop.Graphics;

/// <summary>Draws a <see cref="DrawList"/> with OpenGL.</summary>
internal sealed partial class FramePainter : IDisposable
{
    private const int RoomForSpareMeshes = 8 << 20;
    private const int RoomForSpareTextures = 64 << 20;

    private static readonly Vector4 WholeTexture = new(1, 1, 0, 0);

    private readonly SoftwareRenderer? _software = SoftwareRenderer.Detect();
    private readonly Dictionary<ShaderFeatures, ShaderVariant> _shaders = [];
    private readonly GpuCache<Mesh, GpuMesh> _meshes;
    private readonly GpuCache<Texture, GpuTexture> _textures;
    private readonly VertexStream<FlatVertex> _flatVertices = new(VertexLayout.OfFlat);
    private readonly VertexStream<EffectVertex> _effectVertices = new(VertexLayout.OfEffect);
    private Vector2 _screenSize;
    private DrawView _view;
    /// <summary>
    /// Raised by StartView and lowered by ClearBuffers, so it stays true in a view without a
    /// background, where the depth buffer still holds what was drawn before.
    /// </summary>
    private bool _isDepthStale;

    public FramePainter()
    {
        _meshes = new(mesh => new GpuMesh(mesh, _software), GpuMesh.SizeOf, RoomForSpareMeshes);
        _textures = new(texture => new GpuTexture(texture, _software), GpuTexture.SizeOf, RoomForSpareTextures);
        // The library skips a mode that it believes is set, and still believes so of a window that has been closed.
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
    }

    public void Paint(DrawList list, int width, int height)
    {
        _screenSize = new(width, height);
        // Flat and effect commands name ranges of these streams, so both must be filled before the
        // first command is drawn.
        _flatVertices.Fill(list.FlatVertices);
        _effectVertices.Fill(list.EffectVertices);
        Rlgl.DisableFramebuffer();
        // Scissors limit clearing as well as drawing; left on from earlier work, they would keep
        // part of the window from turning black.
        Rlgl.DisableScissorTest();
        ClearBuffers(Color.Black);
        Rlgl.EnableScissorTest();

        foreach (ref readonly var command in list.Commands)
        {
            // Only a run of opaque meshes passes without this call. Any other command, a change of
            // view included, has the outlines drawn first.
            if (command.Kind != DrawKind.Mesh || !command.Surface.IsOpaque)
                DrawOutlines(list);
            if (command.Kind == DrawKind.View)
                StartView(list.Views[command.First]);
            else if (!LimitTo(command.Clip.Bounds))
                continue;
            else if (command.Kind == DrawKind.Flat)
                DrawFlat(command);
            else if (command.Kind == DrawKind.Mesh)
                DrawMesh(command, list.Matrices.Slice(command.First, command.Count));
            else
                DrawEffect(command);
        }
        DrawOutlines(list);

        Rlgl.DisableFramebuffer();
        Rlgl.DisableScissorTest();
        // Ending the frame moves the caches' clocks on and may free old copies, so it has to wait
        // until the last draw.
        _meshes.EndFrame();
        _textures.EndFrame();
    }

    public void Dispose()
    {
        foreach (var owned in _shaders.Values.Concat<IDisposable>([_meshes, _textures, _flatVertices, _effectVertices]))
            owned.Dispose();
    }

    private void StartView(in DrawView view)
    {
        // The triangles waiting in the software renderer can be filled by its other threads while
        // this view is prepared.
        _software?.Flush();
        _view = view;
        Rlgl.EnableFramebuffer(view.Target is { } target ? _textures[target].FrameBuffer : 0);
        _isDepthStale = true;
        // LimitTo reads the view stored above, and its scissors confine the clearing to the
        // viewport, so other views on the same target keep their pixels.
        if (view.Background is { } background && LimitTo(view.Viewport))
            ClearBuffers(background);
    }

    private void ClearBuffers(Color color)
    {
        // Blending expects colours already multiplied by alpha, so white at half alpha is cleared
        // as (0.5, 0.5, 0.5, 0.5).
        Rgba packed = new Color(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        // OpenGL leaves the depth buffer alone while depth writes are off, so they are turned on
        // before clearing.
        Rlgl.EnableDepthMask();
        Rlgl.ClearColor(packed.R, packed.G, packed.B, packed.A);
        Rlgl.ClearScreenBuffers();
        _isDepthStale = false;
    }

    /// <summary>Sets the scissors to the part of the viewport inside a rectangle; false when there is none.</summary>
    private bool LimitTo(Rect bounds)
    {
        var (x, y, width, height) = WholePixels(_view.Viewport.Intersect(bounds));
        Rlgl.Scissor(x, y, width, height);
        return width > 0 && height > 0;
    }

    private static (int X, int Y, int Width, int Height) WholePixels(Rect rect)
    {
        // The edges are rounded, not the size, so that neighbours meet without a gap or overlap. X
        // 0.4 with width 1.2 covers pixels 0 to 2, and a neighbour starting at 1.6 begins at 2.
        int x = (int)MathF.Round(rect.X),
            y = (int)MathF.Round(rect.Y);
        return (x, y, (int)MathF.Round(rect.X + rect.Width) - x, (int)MathF.Round(rect.Y + rect.Height) - y);
    }

    private void DrawFlat(in DrawCommand command)
    {
        var size = _view.Target is { } target ? new Vector2(target.Width, target.Height) : _screenSize;
        // Flat vertices are in pixels of the whole target, with y rising from the bottom, so the
        // viewport spans it all and the scissors alone keep the drawing inside the view.
        Rlgl.Viewport(0, 0, (int)size.X, (int)size.Y);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        var shader = UseShader(
            command.Grey ? ShaderFeatures.Grey : ShaderFeatures.None,
            command,
            command.Texture,
            WholeTexture
        );
        shader.Set(
            Uniform.ViewProjection,
            Matrix4x4.CreateOrthographicOffCenterLeftHanded(0, size.X, 0, size.Y, -1, 1)
        );
        shader.Set(Uniform.Tint, Vector4.One);
        _flatVertices.Draw(command.First, command.Count);
    }

    private ShaderVariant UseShader(
        ShaderFeatures features,
        in DrawCommand command,
        Texture? texture,
        Vector4 uvTransform
    )
    {
        var clip = command.Clip;
        if (texture is not null)
            features |= ShaderFeatures.Textured;
        if (clip.HasMask)
            features |= ShaderFeatures.Masked;
        if (!_shaders.TryGetValue(features, out var shader))
            _shaders[features] = shader = new ShaderVariant(features);

        // Uniforms go to the program in use, so this must come before each Set here and in the
        // callers.
        shader.Use();
        if (texture is not null)
            shader.Set(Uniform.UvTransform, _textures[texture].Bind(uvTransform));
        if (clip.HasMask)
        {
            var half = new Vector2(clip.Mask.Width, clip.Mask.Height) / 2;
            // The floor of 0.01 avoids dividing by zero and caps the sharpness at 100.
            var sharpness = Vector2.One / Vector2.Max(clip.Softness, new Vector2(0.01f));
            // The mask goes over as centre and half size: X 10 with width 100 becomes 60 and 50.
            // The radius below is capped at half the shorter side, so a 100 by 40 mask has corners
            // of at most 20.
            shader.Set(Uniform.MaskBox, new Vector4(clip.Mask.X + half.X, clip.Mask.Y + half.Y, half.X, half.Y));
            shader.Set(
                Uniform.MaskEdge,
                new Vector4(sharpness, Math.Min(clip.CornerRadius, Math.Min(half.X, half.Y)), 0)
            );
        }
        return shader;
    }
}
