namespace Fernreach.Content.Models;

/// <summary>A joint. The two bones of a pair share a plan name; the left one is the mirror.</summary>
public sealed record FigureBone(string Name, string PlanName, int Parent, Vector3 Pivot, bool IsMirror = false);

/// <summary>One placed copy of a shape; <paramref name="Draw"/> tessellates it at any detail.</summary>
public sealed record FigureShape(int Bone, Matrix4x4 Placement, Action<Tessellation> Draw)
{
    public bool IsEye { get; init; }
    public bool IsOutlined { get; init; }
    public bool Glows { get; init; }
}

/// <summary>A model as its source describes it, in metres, facing +z, not yet cut into triangles.</summary>
public sealed class Figure
{
    public const string RootBone = "Boot";
    public const string SeatBone = "Mounts_point";

    private const float FineTolerance = 0.0013f;
    private const float MediumTolerance = 0.0037f;
    private const float CoarseningStep = 1.25f;
    private const float CoarsestTolerance = 0.016f;

    public required string Name { get; init; }
    public required List<FigureBone> Bones { get; init; }
    public required List<FigureShape> Shapes { get; init; }
    public required Clip[] Clips { get; init; }
    public required Vector3 Size { get; init; }

    /// <summary>The middle and half the width of what a portrait shows.</summary>
    public required (Vector3 Centre, float Radius) Portrait { get; init; }

    /// <summary>Whether the source gives it a second set of colours.</summary>
    public required bool HasFlash { get; init; }

    /// <summary>How many triangles the coarse mesh aims for.</summary>
    public required int Budget { get; init; }

    /// <summary>How far, in metres, the triangles of the fine mesh may stray from the true shapes.</summary>
    public float Fine => FineTolerance * Extent;

    /// <summary>The same for the medium mesh, which has less than half the triangles.</summary>
    public float Medium => MediumTolerance * Extent;

    private float Extent => MathF.Max(Size.X, MathF.Max(Size.Y, Size.Z));

    /// <summary>The finest tolerance that keeps the body within its budget, short of ruining its outline.</summary>
    public float FindCoarse()
    {
        var tolerance = Fine;
        while (tolerance < CoarsestTolerance * Extent && Body(tolerance).Indices.Count / 3 > Budget)
            tolerance *= CoarseningStep;
        return tolerance;
    }

    public Tessellation Body(float tolerance) => Tessellate(tolerance, eyes: false, Expression.Normal);

    public Tessellation Eyes(float tolerance, Expression expression) => Tessellate(tolerance, eyes: true, expression);

    private Tessellation Tessellate(float tolerance, bool eyes, Expression expression)
    {
        var surface = new Tessellation(tolerance, expression);
        foreach (var shape in Shapes.Where(shape => shape.IsEye == eyes))
            surface.Add(shape);
        return surface;
    }
}
