/*
 * Rasterises triangle meshes in software into an oversampled colour buffer and a depth buffer,
 * then shrinks the result to a bitmap. Draw turns mesh points into screen pixels and passes each
 * triangle to Fill, which tests it against the stored depths and takes its brightness in flat
 * steps from Light. Outlines come from a swollen copy of the mesh of which just the far side is
 * painted. Both buffers last as long as the canvas, so surfaces from several Draw calls hide one
 * another, and ToBitmap shows what has been drawn so far.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Fernreach.Content.Models.Pictures;

/// <summary>Draws triangles in the game's toon style without a display, in parallel projection.</summary>
public sealed class ToonCanvas
{
    private const int Oversampling = 2;
    /// <summary>
    /// Both limits are cosines of the angle to the light: about 83 degrees for this one and 23 for
    /// the sheen.
    /// </summary>
    private const float LitAbove = 0.12f;
    private const float SheenAbove = 0.92f;
    /// <summary>
    /// In view space, where Z runs away from the viewer, so the light stays at the viewer's upper
    /// left however the model is turned.
    /// </summary>
    private static readonly Vector3 ToLight = Vector3.Normalize(new(-0.42f, 0.52f, -0.74f));
    private static readonly Vector3 ShadowTint = new(0.78f, 0.75f, 0.88f);
    private static readonly Vector3 OutlineTint = new(0.26f, 0.24f, 0.32f);

    private readonly int _width;
    private readonly int _height;
    private readonly float[] _depths;
    private readonly uint[] _pixels;
    private readonly Matrix4x4 _view;
    private readonly float _pixelsPerUnit;

    /// <param name="width">Width of the picture in pixels.</param>
    /// <param name="height">Height of the picture in pixels.</param>
    /// <param name="target">The point in the middle of the picture.</param>
    /// <param name="from">Yaw and pitch of the direction from the target to the viewer.</param>
    /// <param name="radius">Half the height of what is seen.</param>
    public ToonCanvas(int width, int height, Vector3 target, Vector2 from, float radius)
    {
        (_width, _height) = (width * Oversampling, height * Oversampling);
        _pixels = new uint[_width * _height];
        _depths = new float[_pixels.Length];
        Array.Fill(_depths, float.MaxValue);
        // Pitching the view direction by another 90 degrees keeps the up vector at right angles to
        // it, even when looking straight down.
        var up = Spatial.Direction(from + new Vector2(0, 90));
        _view = Matrix4x4.CreateLookToLeftHanded(target, -Spatial.Direction(from), up);
        // With a radius of 2 and a height of 160, this is 320 / 4 = 80 large pixels per unit.
        _pixelsPerUnit = _height / (2 * radius);
    }

    /// <summary>Draws a surface with an outline so many pixels wide.</summary>
    public void Draw(Tessellation surface, float outline, Matrix4x4? placement = null)
    {
        var toView = (placement ?? Matrix4x4.Identity) * _view;
        var (skin, shell) = (new MeshPoint[surface.Points.Count], new MeshPoint[surface.Points.Count]);
        foreach (var (i, point) in surface.Points.Index())
        {
            // Depth is scaled along with X and Y, so the outline's offset below is in pixels in
            // all three directions.
            var position = Vector3.Transform(point.Position, toView) * _pixelsPerUnit;
            var normal = Spatial.Unit(Vector3.TransformNormal(point.Normal, toView));
            skin[i] = new(ToScreen(position), normal, point.Colour, point.Shape);
            shell[i] = new(ToScreen(position + normal * outline * Oversampling), normal, point.Colour * OutlineTint);
        }
        var indices = surface.Indices;
        for (var i = 0; i < indices.Count; i += 3)
        {
            Fill(skin[indices[i]], skin[indices[i + 1]], skin[indices[i + 2]], lit: true);
            // The last two corners are swapped, so Fill drops the shell's near side and keeps its
            // far side, which shows just beyond the skin's rim. A point without a shape counts as
            // outlined.
            if (outline > 0 && skin[indices[i]].Shape is not { IsOutlined: false })
                Fill(shell[indices[i]], shell[indices[i + 2]], shell[indices[i + 1]], lit: false);
        }
    }

    /// <summary>The picture, transparent where nothing was drawn.</summary>
    public SKBitmap ToBitmap()
    {
        using var large = new SKBitmap(_width, _height, SKColorType.Rgba8888, SKAlphaType.Premul);
        MemoryMarshal.AsBytes(_pixels.AsSpan()).CopyTo(large.GetPixelSpan());
        var size = large.Info.WithSize(_width / Oversampling, _height / Oversampling);
        // At half size, linear sampling averages each block of 2 by 2 pixels. A larger
        // Oversampling would need another filter, as some pixels would be skipped. The caller owns
        // the returned bitmap.
        return large.Resize(size, new SKSamplingOptions(SKFilterMode.Linear));
    }

    private Vector3 ToScreen(Vector3 point) => new(_width / 2f + point.X, _height / 2f - point.Y, point.Z);

    private static float Edge(Vector3 a, Vector3 b, float x, float y) =>
        (b.X - a.X) * (y - a.Y) - (b.Y - a.Y) * (x - a.X);

    private void Fill(MeshPoint a, MeshPoint b, MeshPoint c, bool lit)
    {
        var (pa, pb, pc) = (a.Position, b.Position, c.Position);
        var area = Edge(pa, pb, pc.X, pc.Y);
        // Screen Y runs down, so a triangle that is clockwise on screen has a positive area.
        // Others face away or are empty, and zero would break the division below.
        if (area <= 0)
            return;
        // Clipping the box to the picture keeps the buffer indices in range; a triangle wholly
        // outside leaves an empty loop.
        var min = Vector3.Max(Vector3.Min(pa, Vector3.Min(pb, pc)), Vector3.Zero);
        var max = Vector3.Min(Vector3.Max(pa, Vector3.Max(pb, pc)), new(_width - 1, _height - 1, 0));
        for (var y = (int)min.Y; y <= max.Y; y++)
        for (var x = (int)min.X; x <= max.X; x++)
        {
            var (u, v) = (Edge(pb, pc, x + 0.5f, y + 0.5f) / area, Edge(pc, pa, x + 0.5f, y + 0.5f) / area);
            var w = 1 - u - v;
            var depth = u * pa.Z + v * pb.Z + w * pc.Z;
            // The small negative margin closes cracks between neighbouring triangles. At equal
            // depth the earlier triangle stays.
            if (u < -1e-4f || v < -1e-4f || w < -1e-4f || depth >= _depths[y * _width + x])
                continue;
            var colour = u * a.Colour + v * b.Colour + w * c.Colour;
            if (lit && a.Shape is not { Glows: true })
                colour = Light(colour, Spatial.Unit(u * a.Normal + v * b.Normal + w * c.Normal));
            // Without the clamp, a sheen of 0.98 * 1.07 would give 267 and spill into the next
            // channel's bits.
            var bytes = Vector3.Clamp(colour, Vector3.Zero, Vector3.One) * 255;
            _depths[y * _width + x] = depth;
            _pixels[y * _width + x] = 0xFF000000 | (uint)bytes.Z << 16 | (uint)bytes.Y << 8 | (uint)bytes.X;
        }
    }

    private static Vector3 Light(Vector3 colour, Vector3 normal) =>
        Vector3.Dot(normal, ToLight) switch
        {
            > SheenAbove => colour * 1.07f,
            > LitAbove => colour,
            _ => colour * ShadowTint,
        };
}
