/*
 * Draws the world's meshes, their ink outlines and its effects. Each draw sets the depth, blend
 * and cull state through EnterWorld, then loads the uniforms through UseWorldShader, and only then
 * issues its vertices. Outlines of solid meshes are queued by DrawMesh and drawn by DrawOutlines,
 * which needs the same DrawList because the commands hold ranges into its matrices. All placements
 * pass through one shared buffer, so they must be uploaded before the next Pack.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Fernreach.Desktop.Graphics;

internal sealed partial class FramePainter
{
    /// <summary>
    /// These are rlgl's own numbers for its cull modes.
    /// </summary>
    private const int CullFront = 0;
    private const int CullBack = 1;

    // A line is this wide on the model, but never outside the given range at the design size.
    private const float InkWidth = 0.019f;
    private const float NarrowestInk = 1.1f;
    private const float WidestInk = 2.3f;

    /// <summary>
    /// Room for MaxBones matrices at three vectors each; a longer span would run past the end in
    /// Pack.
    /// </summary>
    private readonly Vector4[] _placement = new Vector4[ModelAsset.MaxBones * 3];

    /// <summary>Solid meshes whose outlines are still to be drawn: those with bones take a program of their own.</summary>
    private readonly List<DrawCommand> _outlinedModels = [];
    private readonly List<DrawCommand> _outlinedScenery = [];

    /// <summary>
    /// How many times larger than the view the viewport is made, 1 without the software renderer.
    /// EnterWorld enlarges the viewport and UseWorldShader shrinks the projection by the same
    /// factor, so the picture stays in place.
    /// </summary>
    private int Leeway => _software?.LeewayFor(_view.Viewport.Size) ?? 1;

    private void DrawMesh(in DrawCommand command, ReadOnlySpan<Matrix4x4> matrices)
    {
        var surface = command.Surface;
        var mesh = _meshes[command.Mesh!];
        StartMesh(command, matrices, FeaturesOf(surface.Shading), command.Texture);

        // Meshes wind clockwise, so their outside is what OpenGL calls the back.
        Rlgl.SetCullFace(IsMirrored(matrices) ? CullBack : CullFront);
        if (surface is { Shading: Shading.Toon, IsOpaque: false })
        {
            // A fading model shows only its nearest surface, not the shapes buried inside it.
            Rlgl.ColorMask(false, false, false, false);
            // Writes depth alone, which works because StartMesh turns the depth mask on for toon
            // shading. The coloured draw below then passes the depth test only on the front
            // surface.
            mesh.Draw(outlinedOnly: false);
            Rlgl.ColorMask(true, true, true, true);
        }
        mesh.Draw(outlinedOnly: false);

        if (surface is not { Shading: Shading.Toon, Outline: > 0 } || !mesh.HasOutline)
            return;
        // Depth sorts out solid outlines whenever they are drawn, but a fading one is blended and
        // has to keep its turn in the list.
        if (surface.IsOpaque)
            (matrices.Length > 1 ? _outlinedModels : _outlinedScenery).Add(command);
        else
            DrawOutline(command, matrices);
    }

    /// <summary>Draws the outlines of the solid meshes since the last call. Taking turns with the meshes would cost more.</summary>
    private void DrawOutlines(DrawList list)
    {
        DrawOutlines(list, _outlinedModels);
        DrawOutlines(list, _outlinedScenery);
    }

    private void DrawOutlines(DrawList list, List<DrawCommand> outlined)
    {
        // Other draws have changed the clip since these commands were queued, so it is set again
        // for each. The span reads the list in place, so nothing may be added to it during the
        // loop.
        foreach (ref readonly var command in CollectionsMarshal.AsSpan(outlined))
            if (LimitTo(command.Clip.Bounds))
                DrawOutline(command, list.Matrices.Slice(command.First, command.Count));
        // Left in place, the commands would be drawn twice, or point into the matrices of a later
        // list.
        outlined.Clear();
    }

    private void DrawOutline(in DrawCommand command, ReadOnlySpan<Matrix4x4> matrices)
    {
        var shader = StartMesh(command, matrices, ShaderFeatures.World | ShaderFeatures.Outline, texture: null);
        // With a PixelSize of 1 and a target twice the design height this is 2, and the ink stays
        // between 2.2 and 4.6. Outline then scales the width and both limits alike.
        float pixel = _view.PixelSize * (_view.Target?.Height ?? _screenSize.Y) / Screen.DesignHeight;
        var ink = new Vector4(InkWidth, NarrowestInk * pixel, WidestInk * pixel, 0);
        shader.Set(Uniform.Ink, ink * command.Surface.Outline);
        // The reverse of the choice in DrawMesh: only faces turned away from the eye remain, and
        // the model's own depth hides them except around its edge.
        Rlgl.SetCullFace(IsMirrored(matrices) ? CullFront : CullBack);
        _meshes[command.Mesh!].Draw(outlinedOnly: true);
    }

    private ShaderVariant StartMesh(
        in DrawCommand command,
        ReadOnlySpan<Matrix4x4> matrices,
        ShaderFeatures features,
        Texture? texture
    )
    {
        _software?.Expect(command.Mesh!.TriangleCount);
        var surface = command.Surface;
        // A texture or a mask turns blending on even for an opaque surface. Such a mesh still
        // writes depth if its shading is toon or unlit.
        EnterWorld(
            isBlended: !surface.IsOpaque || command.Texture is not null || command.Clip.HasMask,
            isSolid: surface.Shading is Shading.Toon or Shading.Unlit
        );
        // A single matrix places the whole mesh, so a model with only one bone is drawn as a rigid
        // one.
        if (matrices.Length > 1)
            features |= ShaderFeatures.Skinned;
        return UseWorldShader(features, command, texture, Pack(matrices));
    }

    /// <summary>
    /// Looks at the first matrix only, so all bones of a mesh must agree on whether they mirror.
    /// The span must not be empty.
    /// </summary>
    private static bool IsMirrored(ReadOnlySpan<Matrix4x4> matrices) => matrices[0].GetDeterminant() < 0;

    /// <summary>
    /// First and Count are a range of effect vertices here, not of matrices as for a mesh. The
    /// vertices are already in world space, so the identity matrix only moves them relative to the
    /// eye.
    /// </summary>
    private void DrawEffect(in DrawCommand command)
    {
        EnterWorld(isBlended: true, isSolid: false);
        UseWorldShader(FeaturesOf(command.Surface.Shading), command, command.Texture, Pack([Matrix4x4.Identity]));
        _effectVertices.Draw(command.First, command.Count);
    }

    private static ShaderFeatures FeaturesOf(Shading shading) =>
        shading switch
        {
            Shading.Toon => ShaderFeatures.World | ShaderFeatures.Toon,
            Shading.Additive => ShaderFeatures.World | ShaderFeatures.Additive,
            _ => ShaderFeatures.World,
        };

    private void EnterWorld(bool isBlended, bool isSolid)
    {
        if (_isDepthStale)
        {
            // The scissor would limit the clearing to the current clip, and the colour mask keeps
            // what has been painted so far.
            Rlgl.DisableScissorTest();
            Rlgl.ColorMask(false, false, false, false);
            ClearBuffers(Color.Black);
            Rlgl.ColorMask(true, true, true, true);
            Rlgl.EnableScissorTest();
        }

        var (x, y, width, height) = WholePixels(_view.Viewport);
        // With a leeway of 3 the viewport starts one width further left and is three wide, so the
        // view is its middle third. Only an odd factor stays centred.
        int around = (Leeway - 1) / 2;
        Rlgl.Viewport(x - width * around, y - height * around, width * Leeway, height * Leeway);
        Rlgl.EnableDepthTest();
        if (isBlended)
            Rlgl.EnableColorBlend();
        else
            Rlgl.DisableColorBlend();

        if (isSolid)
        {
            Rlgl.EnableDepthMask();
            Rlgl.EnableBackfaceCulling();
        }
        else
        {
            // Depth is still tested, so solid things hide this surface, but it hides nothing drawn
            // after it and shows both sides.
            Rlgl.DisableDepthMask();
            Rlgl.DisableBackfaceCulling();
        }
    }

    private ShaderVariant UseWorldShader(
        ShaderFeatures features,
        in DrawCommand command,
        Texture? texture,
        ReadOnlySpan<Vector4> placement
    )
    {
        if (_view.Fog.Mode is FogMode.Exponential or FogMode.ExponentialSquared)
            features |= ShaderFeatures.Misty;
        var shader = UseShader(features, command, texture, command.Surface.UvTransform);
        // Pack took the eye away from each placement, so it is added back first. Joined into one
        // matrix, the large numbers cancel before they meet a vertex.
        shader.Set(
            Uniform.ViewProjection,
            Matrix4x4.CreateTranslation(_view.Eye)
                * _view.ViewProjection
                * Matrix4x4.CreateScale(1f / Leeway, 1f / Leeway, 1)
        );
        shader.Set(Uniform.Placement, placement);
        shader.Set(Uniform.Tint, command.Surface.Tint);
        shader.Set(Uniform.ToLight, new Vector4(_view.ToLight, 0));
        // A glow of 0 keeps the light of the view, and 1 makes it white.
        shader.Set(Uniform.LightColor, Color.Lerp(_view.LightColor, Color.White, command.Surface.Glow));
        shader.Set(Uniform.FogColor, _view.Fog.Color);
        shader.Set(Uniform.FogShape, ShapeOf(_view.Fog));
        return shader;
    }

    private static Vector4 ShapeOf(in Fog fog) =>
        fog.Mode switch
        {
            FogMode.Linear => new Vector4(1, -fog.Start, 0, 0) / Math.Max(fog.End - fog.Start, 0.001f),
            FogMode.Exponential => new(fog.Density, 0, 0, 0),
            FogMode.ExponentialSquared => new(fog.Density, 0, 1, 0),
            _ => Vector4.Zero,
        };

    /// <summary>
    /// Three columns a matrix: the fourth is always the same. Places are measured from the eye, or rounding would let
    /// a model show through its markings far from the origin, where battles stand.
    /// </summary>
    private ReadOnlySpan<Vector4> Pack(ReadOnlySpan<Matrix4x4> matrices)
    {
        int count = 0;
        foreach (ref readonly var m in matrices)
        {
            // Each vector holds what makes up one output coordinate, with the translation last, so
            // its dot product with (x, y, z, 1) gives that coordinate.
            _placement[count++] = new(m.M11, m.M21, m.M31, m.M41 - _view.Eye.X);
            _placement[count++] = new(m.M12, m.M22, m.M32, m.M42 - _view.Eye.Y);
            _placement[count++] = new(m.M13, m.M23, m.M33, m.M43 - _view.Eye.Z);
        }
        // A view of the shared buffer, valid until the next call. Twenty bones fill 60 vectors.
        return _placement.AsSpan(0, count);
    }
}
