namespace Fernreach.Widgets.Sprites;

/// <summary>A filled shape whose corners can all be seen from its origin, such as a radar chart.</summary>
public sealed class Polygon : Widget
{
    private Vector2[] _points = [];

    public IReadOnlyList<Vector2> Points => _points;
    public Color OutlineColor { get; set; } = Color.White;

    /// <summary>In design units, however the object is scaled.</summary>
    public float OutlineWidth { get; set; }

    /// <summary>Sets the corners, in order around the origin.</summary>
    public void SetPoints(params ReadOnlySpan<Vector2> points)
    {
        if (points.Length != _points.Length)
            _points = new Vector2[points.Length];
        points.CopyTo(_points);
    }

    protected internal override void Draw(DrawList list, in Matrix3x2 toScreen, float alpha)
    {
        Rgba fill = Shade(Color, alpha),
            line = Shade(OutlineColor, OutlineColor.A * alpha / Alpha);
        for (var i = 0; i < _points.Length; i++)
            list.AddTriangle(
                null,
                Plain(toScreen.Translation, fill),
                Plain(Corner(i, toScreen), fill),
                Plain(Corner(i + 1, toScreen), fill)
            );
        for (var i = 0; OutlineWidth > 0 && i < _points.Length; i++)
            DrawEdge(list, Corner(i, toScreen), Corner(i + 1, toScreen), line);
    }

    private static FlatVertex Plain(Vector2 position, Rgba color) => new(position, default, color);

    private Vector2 Corner(int index, in Matrix3x2 toScreen) =>
        Vector2.Transform(_points[index % _points.Length], toScreen);

    // The line fades out to both sides, which hides the steps of the fill's edge.
    private void DrawEdge(DrawList list, Vector2 from, Vector2 to, Rgba color)
    {
        if (from == to)
            return;
        var side =
            Vector2.Normalize(new Vector2(from.Y - to.Y, to.X - from.X)) * OutlineWidth * WindowRoot.PixelsPerUnit;
        var clear = color with { A = 0 };
        list.AddQuad(null, Plain(from, color), Plain(to, color), Plain(to + side, clear), Plain(from + side, clear));
        list.AddQuad(null, Plain(from, color), Plain(to, color), Plain(to - side, clear), Plain(from - side, clear));
    }
}
