/*
 * Keeps an area as its lowest corner and a size, and works out edges, centre and area from those
 * on demand. Low edges count as inside and high edges do not, so neighbours never both claim a
 * point on their common edge. A width or height of zero or less means empty.
 */
namespace Fernreach.Engine.Geometry;

/// <summary>An axis-aligned rectangle whose X and Y are its lowest corner.</summary>
public record struct Rect(float X, float Y, float Width, float Height)
{
    public readonly float XMin => X;
    public readonly float YMin => Y;
    public readonly float XMax => X + Width;
    public readonly float YMax => Y + Height;
    public readonly Vector2 Min => new(X, Y);
    public readonly Vector2 Max => new(XMax, YMax);
    public readonly Vector2 Size => new(Width, Height);
    public readonly Vector2 Center => Min + Size / 2f;
    public readonly float Area => Width * Height;
    public readonly bool IsEmpty => Width <= 0f || Height <= 0f;

    public static Rect FromMinMax(Vector2 min, Vector2 max) => new(min.X, min.Y, max.X - min.X, max.Y - min.Y);

    public static Rect FromCenter(Vector2 center, Vector2 size) => FromMinMax(center - size / 2f, center + size / 2f);

    public readonly bool Contains(Vector2 point) => point.X >= X && point.X < XMax && point.Y >= Y && point.Y < YMax;

    /// <summary>
    /// Rectangles that only touch share a width or height of 0, so they do not overlap.
    /// </summary>
    public readonly bool Overlaps(Rect other) => !Intersect(other).IsEmpty;

    /// <summary>The shared area, empty when there is none.</summary>
    public readonly Rect Intersect(Rect other)
    {
        var min = Vector2.Max(Min, other.Min);
        // The high corner is held at or above the low one: spans 0 to 2 and 5 to 6 give width 0,
        // not -3.
        return FromMinMax(min, Vector2.Max(min, Vector2.Min(Max, other.Max)));
    }

    public readonly Rect Union(Rect other) => FromMinMax(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    /// <summary>Moves every edge outwards; a negative margin shrinks.</summary>
    public readonly Rect Grow(float margin) => new(X - margin, Y - margin, Width + 2f * margin, Height + 2f * margin);
}
