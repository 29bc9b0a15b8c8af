namespace Fernreach.Widgets.Layout;

/// <summary>Places children of different sizes in rows and columns, each as large as its largest member.</summary>
public sealed class Table : Arranger
{
    /// <summary>0 puts all children in one row.</summary>
    public int Columns { get; set; } = 1;

    /// <summary>The gap between columns and between rows.</summary>
    public Vector2 Padding { get; set; }

    /// <summary>Later rows lie above earlier ones.</summary>
    public bool Upward { get; set; }

    /// <summary>Where a child lies in a cell that is larger than it.</summary>
    public Pivot CellAlign { get; set; } = Pivot.TopLeft;

    protected override void Place(List<SceneObject> items)
    {
        var columns = Columns > 0 ? Math.Min(Columns, items.Count) : items.Count;
        items.ForEach(ArrangePending);
        var bounds = items.ConvertAll(item => Bounds2D.Of(item).Through(Bounds2D.ToParent(item)));
        var (widths, heights) = (new float[columns], new float[(items.Count + columns - 1) / columns]);
        for (var i = 0; i < items.Count; i++)
        {
            widths[i % columns] = Math.Max(widths[i % columns], bounds[i].Width);
            heights[i / columns] = Math.Max(heights[i / columns], bounds[i].Height);
        }

        var size = new Vector2(widths.Sum(), heights.Sum()) + Padding * new Vector2(columns - 1, heights.Length - 1);
        var passed = Vector2.Zero;
        for (var i = 0; i < items.Count; i++)
        {
            var cell = new Vector2(widths[i % columns], heights[i / columns]);
            var corner =
                new Vector2(passed.X, Upward ? passed.Y : size.Y - passed.Y - cell.Y) - size * Pivot.Fraction();
            items[i].LocalPosition += (corner + (cell - bounds[i].Size) * CellAlign.Fraction() - bounds[i].Min).WithZ();
            passed =
                (i + 1) % columns == 0
                    ? new Vector2(0, passed.Y + cell.Y + Padding.Y)
                    : passed with
                    {
                        X = passed.X + cell.X + Padding.X,
                    };
        }
    }
}
