namespace Fernreach.Widgets;

/// <summary>Rectangle arithmetic of the widgets.</summary>
internal static class Rects
{
    public static readonly Rect Unit = new(0, 0, 1, 1);

    public static Rect Of(Vector2 corner, Vector2 size) => new(corner.X, corner.Y, size.X, size.Y);

    public static Vector2 At(this Rect rect, Vector2 share) => rect.Min + rect.Size * share;

    public static Rect Part(this Rect rect, Rect share) => Of(rect.At(share.Min), rect.Size * share.Size);

    /// <summary>The upright rectangle around a transformed one.</summary>
    public static Rect Through(this Rect rect, in Matrix3x2 matrix)
    {
        var reach =
            Vector2.Abs(new Vector2(matrix.M11, matrix.M12) * rect.Width)
            + Vector2.Abs(new Vector2(matrix.M21, matrix.M22) * rect.Height);
        return Rect.FromCenter(Vector2.Transform(rect.Center, matrix), reach);
    }

    /// <summary>What a matrix does within the plane of a window.</summary>
    public static Matrix3x2 Flat(this in Matrix4x4 m) => new(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);
}
