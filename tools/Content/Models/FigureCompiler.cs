namespace Fernreach.Content.Models;

/// <summary>Turns a figure into the model that the game loads. The game expects models to face -z.</summary>
public static class FigureCompiler
{
    private const float ShadowShare = 0.42f;
    private static readonly Vector3 HalfTurn = new(-1, 1, -1);

    // The game seats a rider with a rotation of (90, 90, 0); the seat holds the opposite one in every clip.
    private static readonly ClipTrack SeatTrack = new(Figure.SeatBone, ClipChannel.Rotation, [new(0, new(0, -90, 90))]);

    /// <param name="figure">The model in its ordinary colours.</param>
    /// <param name="flash">The same in its flash colours, which becomes the body's second variant.</param>
    public static ModelAsset Compile(Figure figure, Figure? flash)
    {
        var coarse = figure.FindCoarse();
        MeshLevels Levels(Func<float, Tessellation> tessellate) =>
            new(ToMesh(tessellate(figure.Fine)), ToMesh(tessellate(coarse)));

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

    private static Mesh ToMesh(Tessellation surface)
    {
        var (points, indices) = Burial.Exposed(surface);
        return new(Array.ConvertAll(points, ToVertex), indices);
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
