using System.Runtime.InteropServices;

namespace Fernreach.Engine.Rendering.Drawing;

/// <summary>A corner of a flat triangle: screen pixels from the bottom left, and a texture point from the bottom left.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public readonly record struct FlatVertex(Vector2 Position, Vector2 Uv, Rgba Color);

/// <summary>
/// Where drawing may land, in screen pixels: inside <paramref name="Bounds"/>, and inside <paramref name="Mask"/> as
/// shaped by its soft edges and round corners. A radius of half the mask's size makes it a circle.
/// </summary>
public readonly record struct ClipArea(
    Rect Bounds,
    Rect Mask = default,
    Vector2 Softness = default,
    float CornerRadius = 0
)
{
    private const float Far = 1 << 20;

    public static readonly ClipArea None = new(new Rect(-Far, -Far, 2 * Far, 2 * Far));

    public bool HasMask => CornerRadius > 0 || Softness != Vector2.Zero;

    /// <summary>This area cut down to a rectangle. Of nested soft or round masks the innermost one applies.</summary>
    public ClipArea Within(Rect rect, Vector2 softness = default, float cornerRadius = 0)
    {
        var bounds = Bounds.Intersect(rect);
        var inner = new ClipArea(bounds, rect, softness, cornerRadius);
        return inner.HasMask ? inner : this with { Bounds = bounds };
    }
}
