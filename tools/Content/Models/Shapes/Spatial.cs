namespace Fernreach.Content.Models.Shapes;

/// <summary>Small pieces of vector arithmetic that the shapes share. Angles are in degrees.</summary>
public static class Spatial
{
    public static Quaternion Rotation(Vector3 angles)
    {
        var radians = Vector3.DegreesToRadians(angles);
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
    }

    /// <summary>Yaw 0 is straight ahead and 90 is to the right; pitch 90 is straight up.</summary>
    public static Vector3 Direction(Vector2 yawPitch)
    {
        var (sin, cos) = Vector2.SinCos(Vector2.DegreesToRadians(yawPitch));
        return new(sin.X * cos.Y, sin.Y, cos.X * cos.Y);
    }

    public static Vector3 Unit(Vector3 vector) =>
        vector.LengthSquared() > 1e-20f ? Vector3.Normalize(vector) : Vector3.UnitY;

    /// <summary>The unit vector at right angles to <paramref name="axis"/> that lies nearest the wish.</summary>
    public static Vector3 Across(Vector3 axis, Vector3 wish)
    {
        var across = wish - axis * Vector3.Dot(axis, wish);
        if (across.LengthSquared() > 0.01f)
            return Unit(across);
        return Across(axis, MathF.Abs(axis.Y) < 0.7f ? Vector3.UnitY : Vector3.UnitZ);
    }

    /// <summary>A point of the smooth curve that runs from <paramref name="b"/> to <paramref name="c"/>.</summary>
    public static Vector4 Spline(Vector4 a, Vector4 b, Vector4 c, Vector4 d, float t) =>
        b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
}
