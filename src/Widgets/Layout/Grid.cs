namespace Fernreach.Widgets.Layout;

/// <summary>Places children at equal distances. With the default pivot the first one lies at the grid's position.</summary>
public sealed class Grid : Arranger
{
    /// <summary>The direction in which a line fills: to the right, or downwards.</summary>
    public Axes Axis { get; set; } = Axes.Horizontal;
    public float CellWidth { get; set; } = 200;
    public float CellHeight { get; set; } = 200;

    /// <summary>Cells in a line before the next one begins; 0 for a single line.</summary>
    public int PerLine { get; set; }

    protected override void Place(List<SceneObject> items)
    {
        var perLine = PerLine > 0 ? Math.Min(PerLine, items.Count) : items.Count;
        var span = Offset(perLine - 1, (items.Count - 1) / perLine);
        var origin = -span * Vector2.Abs(Pivot.Fraction() - Pivot.TopLeft.Fraction());
        for (var i = 0; i < items.Count; i++)
            items[i].PlaceAt(origin + Offset(i % perLine, i / perLine));
    }

    private Vector2 Offset(int along, int line) =>
        (Axis == Axes.Vertical ? new Vector2(line, along) : new Vector2(along, line))
        * new Vector2(CellWidth, -CellHeight);
}
