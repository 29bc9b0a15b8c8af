namespace Fernreach.Engine.Geometry;

/// <summary>Directions and game helpers on the class library's vectors. Space is left-handed: y up, +z forward.</summary>
public static class VectorExtensions
{
    extension(Vector3)
    {
        public static Vector3 Up => Vector3.UnitY;
        public static Vector3 Down => new(0f, -1f, 0f);
        public static Vector3 Right => Vector3.UnitX;
        public static Vector3 Left => new(-1f, 0f, 0f);
        public static Vector3 Forward => Vector3.UnitZ;
        public static Vector3 Back => new(0f, 0f, -1f);

        /// <summary>Steps towards a target and lands exactly on it.</summary>
        public static Vector3 MoveTowards(Vector3 from, Vector3 to, float maxStep)
        {
            float distance = Vector3.Distance(from, to);
            return distance <= maxStep || distance == 0f ? to : from + (to - from) * (maxStep / distance);
        }

        /// <summary>Like <c>Lerp</c>, but never overshoots.</summary>
        public static Vector3 LerpClamped(Vector3 from, Vector3 to, float t) =>
            t >= 1f ? to : Vector3.Lerp(from, to, Maths.Clamp01(t));

        /// <summary>The unsigned angle between two directions, in degrees.</summary>
        public static float Angle(Vector3 a, Vector3 b) =>
            MathF.Atan2(Vector3.Cross(a, b).Length(), Vector3.Dot(a, b)) * Maths.RadToDeg;

        /// <summary>The distance with heights ignored.</summary>
        public static float GroundDistance(Vector3 a, Vector3 b) => Vector2.Distance(a.XZ, b.XZ);

        public static Vector3 SmoothDamp(
            Vector3 from,
            Vector3 to,
            ref Vector3 velocity,
            float smoothTime,
            float delta
        ) =>
            new(
                Maths.SmoothDamp(from.X, to.X, ref velocity.X, smoothTime, delta),
                Maths.SmoothDamp(from.Y, to.Y, ref velocity.Y, smoothTime, delta),
                Maths.SmoothDamp(from.Z, to.Z, ref velocity.Z, smoothTime, delta)
            );
    }

    extension(Vector3 v)
    {
        /// <summary>The unit vector, or zero for a vector too short to have a direction.</summary>
        public Vector3 Normalized => v.Length() > Maths.Epsilon ? Vector3.Normalize(v) : Vector3.Zero;
        public Vector2 XY => new(v.X, v.Y);
        public Vector2 XZ => new(v.X, v.Z);

        public Vector3 WithX(float x) => new(x, v.Y, v.Z);

        public Vector3 WithY(float y) => new(v.X, y, v.Z);

        public Vector3 WithZ(float z) => new(v.X, v.Y, z);

        public Vector3 ClampLength(float max) => v.Length() > max ? v.Normalized * max : v;
    }

    extension(Vector2 v)
    {
        /// <summary>The unit vector, or zero for a vector too short to have a direction.</summary>
        public Vector2 Normalized => v.Length() > Maths.Epsilon ? Vector2.Normalize(v) : Vector2.Zero;

        public Vector3 WithZ(float z = 0f) => new(v, z);

        /// <summary>Reads the pair as x and z.</summary>
        public Vector3 OnGround(float height = 0f) => new(v.X, height, v.Y);

        public Vector2 ClampLength(float max) => v.Length() > max ? v.Normalized * max : v;
    }
}
