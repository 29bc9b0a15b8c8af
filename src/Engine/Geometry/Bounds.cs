/*
 * Describes a box by its centre and full size, from which the corners are computed when asked for.
 * Including and Union grow a box by way of its corners, and FromMinMax turns the result back into
 * centre and size. The tests expect sizes that aren't negative, and they count touching faces as
 * inside.
 */
namespace Fernreach.Engine.Geometry;

/// <summary>An axis-aligned box.</summary>
public record struct Bounds(Vector3 Center, Vector3 Size)
{
    public readonly Vector3 Extents => Size / 2f;
    public readonly Vector3 Min => Center - Extents;
    public readonly Vector3 Max => Center + Extents;

    public static Bounds FromMinMax(Vector3 min, Vector3 max) => new((min + max) / 2f, max - min);

    public readonly bool Contains(Vector3 point) => Vector3.LessThanOrEqualAll(Vector3.Abs(point - Center), Extents);

    /// <summary>
    /// Compares doubled distances with full sizes, which saves the halving. Sizes of 2 and 4 with
    /// centres 3 apart give 6 &lt;= 6, so they touch.
    /// </summary>
    public readonly bool Intersects(Bounds other) =>
        Vector3.LessThanOrEqualAll(Vector3.Abs(other.Center - Center) * 2f, Size + other.Size);

    public readonly Bounds Including(Vector3 point) => FromMinMax(Vector3.Min(Min, point), Vector3.Max(Max, point));

    public readonly Bounds Union(Bounds other) => FromMinMax(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>The box that encloses this one after a transformation.</summary>
    public readonly Bounds Transformed(in Matrix4x4 matrix) =>
        new(
            Vector3.Transform(Center, matrix),
            Vector3.Abs(matrix.X.AsVector3() * Size.X)
                + Vector3.Abs(matrix.Y.AsVector3() * Size.Y)
                + Vector3.Abs(matrix.Z.AsVector3() * Size.Z)
        );

    /// <summary>Finds how far along the ray the box begins; 0 when the ray starts inside.</summary>
    public readonly bool Raycast(Ray ray, out float distance)
    {
        // Starting at 0 rules out what lies behind the origin: such a box has a negative exit and
        // fails the last test.
        distance = 0f;
        float exit = float.PositiveInfinity;
        for (int axis = 0; axis < 3; axis++)
        {
            float low = Min[axis] - ray.Origin[axis],
                high = Max[axis] - ray.Origin[axis],
                slope = ray.Direction[axis];
            // A ray parallel to these two faces never crosses them. It misses if it starts outside
            // them; otherwise this axis sets no limit, and 0 / 0 is avoided.
            if (slope == 0f)
            {
                if (low > 0f || high < 0f)
                    return false;
                continue;
            }
            // Min and Max sort the two crossings for either direction: low -4, high -2 and slope
            // -1 give an entry at 2 and an exit at 4. Distances count in lengths of Direction.
            distance = MathF.Max(distance, MathF.Min(low / slope, high / slope));
            exit = MathF.Min(exit, MathF.Max(low / slope, high / slope));
        }
        // The ray hits if it has entered on all axes before it leaves on any. After a miss,
        // distance has no meaning.
        return distance <= exit;
    }
}
