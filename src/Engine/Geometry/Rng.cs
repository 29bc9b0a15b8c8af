namespace Fernreach.Engine.Geometry;

/// <summary>The engine's shared random source. Main thread only.</summary>
public static class Rng
{
    private static Random _source = new();

    /// <summary>From 0 up to 1.</summary>
    public static float Value => _source.NextSingle();
    public static Vector2 InsideUnitCircle =>
        (Quaternion.Euler(0f, 0f, Range(0f, 360f)) * Vector3.Right).XY * MathF.Sqrt(Value);

    public static Vector3 OnUnitSphere
    {
        get
        {
            float height = Range(-1f, 1f),
                radius = MathF.Sqrt(1f - height * height);
            var (sin, cos) = MathF.SinCos(Range(0f, MathF.Tau));
            return new(radius * cos, height, radius * sin);
        }
    }

    public static void Seed(int seed) => _source = new(seed);

    /// <summary>The upper end is excluded; an empty range gives <paramref name="min"/>.</summary>
    public static int Range(int min, int max) => max > min ? _source.Next(min, max) : min;

    public static float Range(float min, float max) => min + (max - min) * Value;

    public static T Pick<T>(IReadOnlyList<T> items) => items[Range(0, items.Count)];
}
