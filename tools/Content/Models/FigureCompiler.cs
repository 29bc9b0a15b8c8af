namespace Fernreach.Content.Models;

/// <summary>Turns a figure into the model that the game loads. The game expects models to face -z.</summary>
public static class FigureCompiler
{
    private const float ShadowShare = 0.42f;

    /// <summary>In metres. From afar, a narrower part would vanish between its two lines.</summary>
    private const float LeastOutlined = 0.09f;
    private static readonly Vector3 HalfTurn = new(-1, 1, -1);

    // The game seats a rider with a rotation of (90, 90, 0); the seat holds the opposite one in every clip.
    private static readonly ClipTrack SeatTrack = new(Figure.SeatBone, ClipChannel.Rotation, [new(0, new(0, -90, 90))]);

    /// <param name="figure">The model in its ordinary colours.</param>
    /// <param name="flash">The same in its flash colours, which becomes the body's second variant.</param>
    public static ModelAsset Compile(Figure figure, Figure? flash)
    {
        var coarse = figure.FindCoarse();
        MeshLevels Levels(Func<float, Tessellation> tessellate) =>
            new(
                ToMesh(tessellate(figure.Fine)),
                ToMesh(tessellate(MathF.Min(figure.Medium, coarse))),
                ToMesh(tessellate(coarse), LeastOutlined)
            );

        List<ModelPart> parts =
        [
            new(figure.Name + "_body", [.. new[] { figure, flash }.OfType<Figure>().Select(look => Levels(look.Body))]),
        ];
        var hasEyes = figure.Shapes.Any(shape => shape.IsEye);
        if (hasEyes)
            parts.Add(
                new(
                    figure.Name + "_Eye",
                    [.. Enum.GetValues<Expression>().Select(face => Levels(tolerance => figure.Eyes(tolerance, face)))]
                )
            );

        var hasSeat = figure.Bones.Any(bone => bone.Name == Figure.SeatBone);
        return new(
            figure.Name,
            [.. figure.Bones.Select(bone => new Bone(bone.Name, bone.Parent, bone.Pivot * HalfTurn))],
            [.. parts],
            [.. figure.Clips.Select(clip => hasSeat ? clip with { Tracks = [.. clip.Tracks, SeatTrack] } : clip)],
            hasEyes ? ShadowShare * MathF.Min(figure.Size.Y, (figure.Size.X + figure.Size.Z) / 2) : 0
        );
    }

    private static Mesh ToMesh(Tessellation surface, float leastOutlined = 0)
    {
        var (points, indices) = Burial.Exposed(surface);
        var vertices = Array.ConvertAll(points, ToVertex);
        foreach (var part in Enumerable.Range(0, points.Length).GroupBy(index => points[index].Shape))
            if (WidthOf(part.Select(index => points[index].Position)) < leastOutlined)
                foreach (var index in part)
                    vertices[index].Outline = 0;
        return new(vertices, indices);
    }

    /// <summary>The second longest side of the box around some points.</summary>
    private static float WidthOf(IEnumerable<Vector3> points)
    {
        var size = points.Aggregate(Vector3.Max) - points.Aggregate(Vector3.Min);
        return new[] { size.X, size.Y, size.Z }.Order().ElementAt(1);
    }

    private static Vertex ToVertex(MeshPoint point) =>
        new(
            point.Position * HalfTurn,
            point.Normal * HalfTurn,
            new Color(point.Colour.X, point.Colour.Y, point.Colour.Z, 1)
        )
        {
            Bone = (byte)point.Shape!.Bone,
            Outline = point.Shape.IsOutlined ? Vertex.FullOutline : default,
            Glow = point.Shape.Glows ? byte.MaxValue : default,
        };
}
