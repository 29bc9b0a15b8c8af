namespace Fernreach.Engine.Collisions;

/// <summary>
/// A turned box with a rounded skin, in world space. A plain box has no radius; a sphere is a point with one, and a
/// capsule an upright line with one.
/// </summary>
internal readonly record struct Shape(Vector3 Center, Quaternion Rotation, Vector3 Extents, float Radius)
{
    private const int SearchSteps = 24;
    private const float Touching = 1e-4f;

    private bool IsUpright => MathF.Abs(Rotation.X) + MathF.Abs(Rotation.Z) < Touching;

    public Bounds Bounds
    {
        get
        {
            var core = new Bounds(Vector3.Zero, Extents * 2f).Transformed(Matrix4x4.CreateFromQuaternion(Rotation));
            return new(Center, core.Size + new Vector3(Radius * 2f));
        }
    }

    /// <summary>The point of the box, without its skin, that is nearest to a point.</summary>
    public Vector3 NearestCorePoint(Vector3 point) =>
        Center + Rotation * Vector3.Clamp(ToLocal(point), -Extents, Extents);

    public Vector3 ToLocal(Vector3 point) => Quaternion.Conjugate(Rotation) * (point - Center);

    public bool Overlaps(in Shape other)
    {
        if (Radius > 0f)
            return DistanceFromAxis(other) <= Radius + other.Radius;
        return other.Radius > 0f ? other.Overlaps(this) : !HasSeparatingAxis(other);
    }

    /// <summary>A ray that starts inside hits nothing.</summary>
    public bool Raycast(Ray ray, out float distance)
    {
        var local = new Ray(ToLocal(ray.Origin), Quaternion.Conjugate(Rotation) * ray.Direction);
        var hull = new Bounds(Vector3.Zero, (Extents + new Vector3(Radius)) * 2f);
        if (!hull.Raycast(local, out distance))
            return false;
        if (Radius == 0f)
            return distance > 0f;

        // From the hull, step by the distance to the surface: for a convex shape that never passes it.
        float previous = float.PositiveInfinity;
        while (true)
        {
            var point = local.GetPoint(distance);
            float gap = Vector3.Distance(point, Vector3.Clamp(point, -Extents, Extents)) - Radius;
            if (gap <= Touching)
                return distance > 0f;
            if (!(gap < previous))
                return false;
            (previous, distance) = (gap, distance + gap);
        }
    }

    // The distance to a convex shape has a single dip along a line, so a ternary search finds it.
    private float DistanceFromAxis(in Shape other)
    {
        var half = Rotation * new Vector3(0f, Extents.Y, 0f);
        Vector3 low = Center - half,
            high = Center + half;
        // Nearly everything stands upright, and then the nearest point is the one level with the other's middle.
        if (IsUpright && other.IsUpright)
            return other.DistanceToCore(Center.WithY(Math.Clamp(other.Center.Y, low.Y, high.Y)));
        for (int step = 0; step < SearchSteps && low != high; step++)
        {
            Vector3 first = Vector3.Lerp(low, high, 1f / 3f),
                second = Vector3.Lerp(low, high, 2f / 3f);
            if (other.DistanceToCore(first) < other.DistanceToCore(second))
                high = second;
            else
                low = first;
        }
        return other.DistanceToCore(low);
    }

    private float DistanceToCore(Vector3 point) => Vector3.Distance(point, NearestCorePoint(point));

    private bool HasSeparatingAxis(in Shape other)
    {
        for (int i = 0; i < 3; i++)
        {
            if (Separates(Axis(i), other) || Separates(other.Axis(i), other))
                return true;
            for (int j = 0; j < 3; j++)
                if (Separates(Vector3.Cross(Axis(i), other.Axis(j)).Normalized, other))
                    return true;
        }
        return false;
    }

    private bool Separates(Vector3 axis, in Shape other) =>
        MathF.Abs(Vector3.Dot(other.Center - Center, axis)) > Reach(axis) + other.Reach(axis);

    private float Reach(Vector3 axis) => Vector3.Dot(Vector3.Abs(Quaternion.Conjugate(Rotation) * axis), Extents);

    private Vector3 Axis(int index) => Rotation * Vector3.Zero.WithElement(index, 1f);
}
