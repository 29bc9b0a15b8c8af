namespace Fernreach.Content.Models.Shapes;

/// <summary>Models are heaps of overlapping shapes. This takes out the triangles that lie inside another shape for good.</summary>
public static class Burial
{
    /// <summary>A triangle just under a surface stays, because its outline may show.</summary>
    private const float Depth = 0.008f;
    private const float Slack = 1e-4f;

    /// <summary>A closed shape without dents, as the planes of its faces.</summary>
    private sealed record Solid(FigureShape Shape, Vector3 Min, Vector3 Max, Plane[] Faces)
    {
        public bool Holds(Vector3 point, float depth)
        {
            if (Vector3.Clamp(point, Min, Max) != point)
                return false;
            foreach (var face in Faces)
                if (Plane.DotCoordinate(face, point) > -depth)
                    return false;
            return true;
        }
    }

    /// <summary>The points and indices of what can ever be seen.</summary>
    public static (MeshPoint[] Points, int[] Indices) Exposed(Tessellation surface)
    {
        var points = surface.Points;
        var shapes = surface
            .Indices.Chunk(3)
            .ToLookup(
                corners => points[corners[0]].Shape!,
                (IEqualityComparer<FigureShape>)ReferenceEqualityComparer.Instance
            );
        var solids = shapes
            .Select(shape => AsSolid(shape.Key, [.. shape], points))
            .OfType<Solid>()
            .ToLookup(solid => solid.Shape.Bone);
        int[] kept =
        [
            .. shapes
                .SelectMany(shape => shape.Where(corners => !IsBuried(shape.Key, corners)))
                .SelectMany(corners => corners),
        ];

        int[] used = [.. kept.Distinct()];
        var places = used.Index().ToDictionary(entry => entry.Item, entry => entry.Index);
        return (Array.ConvertAll(used, index => points[index]), Array.ConvertAll(kept, index => places[index]));

        // Only what moves with the same bone stays covered.
        bool IsBuried(FigureShape shape, int[] corners)
        {
            foreach (var solid in solids[shape.Bone])
                if (
                    !ReferenceEquals(solid.Shape, shape)
                    && Holds(solid, corners[0])
                    && Holds(solid, corners[1])
                    && Holds(solid, corners[2])
                )
                    return true;
            return false;
        }

        bool Holds(Solid solid, int corner) => solid.Holds(points[corner].Position, Depth);
    }

    private static Solid? AsSolid(FigureShape shape, int[][] triangles, List<MeshPoint> points)
    {
        var faces = new Plane[triangles.Length];
        var (gap, area) = (Vector3.Zero, 0f);
        foreach (var (i, triangle) in triangles.Index())
        {
            var (a, b, c) = (points[triangle[0]].Position, points[triangle[1]].Position, points[triangle[2]].Position);
            var across = Vector3.Cross(b - a, c - a);
            (gap, area) = (gap + across, area + across.Length());
            faces[i] = new(Spatial.Unit(across), -Vector3.Dot(Spatial.Unit(across), a));
        }

        // The faces of a closed shape cancel out.
        if (gap.Length() > area * Slack)
            return null;
        Vector3[] corners =
        [
            .. triangles.SelectMany(triangle => triangle).Distinct().Select(index => points[index].Position),
        ];
        var solid = new Solid(shape, corners.Aggregate(Vector3.Min), corners.Aggregate(Vector3.Max), faces);
        return corners.All(corner => solid.Holds(corner, -Slack)) ? solid : null;
    }
}
