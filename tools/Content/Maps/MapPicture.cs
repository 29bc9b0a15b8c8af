/*
 * Paints a map in layers on an oversized canvas: ground, tall grass, tiles, then portals, each
 * over the last. The result is halved in size and encoded as PNG. A tile is drawn from a likeness,
 * a small rendering of its model that is made at first use and kept for later tiles. Likenesses
 * and canvas share one scale in pixels per metre, so only the tile's own scale has to be applied.
 */
using SkiaSharp;

namespace Fernreach.Content.Maps;

/// <summary>Draws the picture of a map: its ground from above, with small likenesses of what stands on it.</summary>
internal sealed class MapPicture(ModelLibrary models)
{
    private const int PixelsPerMetre = 12;
    private const int Oversampling = 2;
    /// <summary>
    /// Pixels per metre on the large canvas: 12 * 2 = 24. The finished picture has 12.
    /// </summary>
    private const float Scale = PixelsPerMetre * Oversampling;

    /// <summary>In metres. Smaller things would only be dirt on the picture.</summary>
    private const float SmallestProp = 0.7f;
    private const float PortalRadius = 1.2f;
    private const float OutlinePixels = 1.2f;
    private static readonly Vector2 PropView = new(0, 42);
    private static readonly SKColor PortalColor = new(0xFF1F8A8A),
        TuftColor = new(0x4810401C);

    /// <summary>
    /// By model name. Null is kept too, for models that are unknown or too low, so they are not
    /// looked up or built again.
    /// </summary>
    private readonly Dictionary<string, SKImage?> _likenesses = [];

    public byte[] Draw(RbLocalMap layout, IEnumerable<Mesh> ground)
    {
        var size = new SKImageInfo((int)(layout.m_sceneWidth * Scale), (int)(layout.m_sceneHeight * Scale));
        using var large = new SKBitmap(size);
        using var canvas = new SKCanvas(large);
        using var paint = new SKPaint { Color = SKColors.White };
        var (west, south) = (layout.m_BasePos?.x ?? 0, layout.m_BasePos?.z ?? 0);
        // Measured from the south-west corner. The z part is subtracted from the height because
        // the canvas counts downwards.
        SKPoint At(Vector3 point) => new((point.X - west) * Scale, size.Height - (point.Z - south) * Scale);

        // Nothing here tests depth, so the triangles are sorted by the height of their first
        // corner, and higher ground is drawn over lower.
        var triangles = ground
            .SelectMany(mesh => mesh.Indices.Select(index => mesh.Vertices[index]).Chunk(3))
            .OrderBy(triangle => triangle[0].Position.Y)
            .SelectMany(triangle => triangle)
            .ToList();
        using var vertices = SKVertices.CreateCopy(
            SKVertexMode.Triangles,
            [.. triangles.Select(vertex => At(vertex.Position))],
            [.. triangles.Select(vertex => new SKColor(vertex.Color.R, vertex.Color.G, vertex.Color.B))]
        );
        // Modulate multiplies the vertex colours by the paint, which must still be white here to
        // leave them as they are.
        canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);

        paint.Color = TuftColor;
        foreach (var tuft in layout.m_mapAreaGrassList.SelectMany(patch => patch.m_grassList))
            canvas.DrawCircle(At(Records.Point(tuft.m_localPostion)), Scale / 3, paint);

        // From north to south, so that a tile further south overlaps what stands behind it.
        foreach (var tile in layout.m_mapDataList.OrderByDescending(tile => Records.Point(tile.m_localPostion).Z))
        {
            if (LikenessOf(tile.m_name) is not { } likeness)
                continue;
            // The middle of a likeness is the model's foot, so it is centred on the tile's
            // position. Only the x part of the scale counts.
            var (foot, half) = (
                At(Records.Point(tile.m_localPostion)),
                likeness.Width * Records.Point(tile.m_localScale).X / 2
            );
            var place = new SKRect(foot.X - half, foot.Y - half, foot.X + half, foot.Y + half);
            canvas.DrawImage(likeness, place, new SKSamplingOptions(SKFilterMode.Linear));
        }

        // Three discs on top of each other, with radii of about 1.2, 0.94 and 0.36 metres, leave a
        // coloured ring with a white rim and middle.
        foreach (var portal in layout.m_portalList)
        foreach (var (color, share) in new[] { (SKColors.White, 1), (PortalColor, 0.78f), (SKColors.White, 0.3f) })
        {
            paint.Color = color;
            canvas.DrawCircle(At(Records.Point(portal.m_localPosition)), PortalRadius * share * Scale, paint);
        }

        // Scaling down by half blends neighbouring pixels, which smooths the edges.
        using var small = large.Resize(
            size.WithSize(size.Width / Oversampling, size.Height / Oversampling),
            new SKSamplingOptions(SKFilterMode.Linear)
        );
        using var png = small.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    /// <summary>A square picture with the model's foot in the middle.</summary>
    private SKImage? LikenessOf(string model)
    {
        if (_likenesses.TryGetValue(model, out var known))
            return known;
        if (
            models.Find(model) is not { } source
            || FigureBuilder.Build(models, source) is var figure && figure.Size.Y < SmallestProp
        )
            return _likenesses[model] = null;
        // The full diagonal serves as radius, so it reaches every corner of a model whose foot
        // lies within its bounds. A size of 1, 2, 2 gives 3, and a side of 2 * 3 * 24 = 144
        // pixels.
        var radius = figure.Size.Length();
        var side = (int)(2 * radius * Scale);
        var canvas = new ToonCanvas(side, side, Vector3.Zero, PropView, radius);
        canvas.Draw(figure.Body(figure.Fine), OutlinePixels);
        using var bitmap = canvas.ToBitmap();
        return _likenesses[model] = SKImage.FromBitmap(bitmap);
    }
}
