/*
 * Tests rays against each triangle, moving its corners to world space on every call. Bounds and
 * overlaps instead use the centre and half size that SetTriangles computes. The arrays are kept,
 * not copied, so edits in place reach rays but not that box until SetTriangles runs again.
 */
namespace Fernreach.Engine.Collisions;

/// <summary>Triangles that rays hit from either side. To triggers it is the box around them.</summary>
public sealed class MeshCollider : Collider
{
    private Vector3[] _points = [];
    private int[] _triangles = [];
    private Vector3 _extents;

    /// <summary>Takes local points and three indices for each triangle.</summary>
    public void SetTriangles(Vector3[] points, int[] triangles)
    {
        (_points, _triangles) = (points, triangles);
        // Starts from the first point, as starting from zero would stretch the box to the local
        // origin.
        var box = points.Aggregate(new Bounds(points.FirstOrDefault(), Vector3.Zero), (bounds, point) =>
            bounds.Including(point)
        );
        (_extents, Center) = (box.Extents, box.Center);
    }

    public override bool Raycast(Ray ray, out float distance)
    {
        distance = float.PositiveInfinity;
        for (int i = 0; i + 2 < _triangles.Length; i += 3)
            distance = MathF.Min(distance, DistanceToTriangle(ray, Corner(i), Corner(i + 1), Corner(i + 2)));
        return float.IsFinite(distance);
    }

    private protected override (Vector3, float) Measure(Vector3 scale) => (_extents * scale, 0f);

    private Vector3 Corner(int index) => Object.TransformPoint(_points[_triangles[index]]);

    private static float DistanceToTriangle(Ray ray, Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 first = b - a,
            second = c - a,
            offset = ray.Origin - a;
        Vector3 acrossSecond = Vector3.Cross(ray.Direction, second),
            acrossFirst = Vector3.Cross(offset, first);
        // Zero for a parallel ray or a flat triangle: the quotients turn infinite or NaN, fail the
        // test below and count as a miss. For corners (0,0,0), (1,0,0), (0,1,0) and a ray from
        // (0.25,0.25,-1) along +z it is -1, giving u = v = 0.25 and distance 1.
        float area = Vector3.Dot(first, acrossSecond);
        float u = Vector3.Dot(offset, acrossSecond) / area,
            v = Vector3.Dot(ray.Direction, acrossFirst) / area;
        float distance = Vector3.Dot(second, acrossFirst) / area;
        bool inside = u >= -Maths.Epsilon && v >= -Maths.Epsilon && u + v <= 1f + Maths.Epsilon;
        return inside && distance >= 0f ? distance : float.PositiveInfinity;
    }
}
