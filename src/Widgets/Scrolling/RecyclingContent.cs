namespace Fernreach.Widgets.Scrolling;

/// <summary>
/// The content of a scroll view that shows a long list with a few rows: a row that scrolls out at one end moves to the
/// other. A row's real index is its coordinate divided by <see cref="ItemSize"/>, so downward rows count 0, -1, -2.
/// </summary>
public sealed class RecyclingContent : Component
{
    private const float EndlessReach = 100_000;

    private Vector2 _lastOffset;
    private bool _isSorted;

    /// <summary>When set, sorting leaves the rows where they are.</summary>
    public bool m_dontResetChildPos;

    public float ItemSize { get; set; } = 100;

    /// <summary>The lowest real index that a row may move to. Equal bounds mean no bounds.</summary>
    public int MinIndex { get; set; }
    public int MaxIndex { get; set; }

    /// <summary>Whether rows outside the view are deactivated.</summary>
    public bool Culls { get; set; }

    /// <summary>Called with a row, its place among the children and its real index: for all at the start, then for each moved.</summary>
    public Action<SceneObject, int, int>? ItemPlaced { get; set; }

    internal bool IsEndless => MinIndex == MaxIndex;

    private ScrollView? View => GetInParents<ScrollView>();
    private Vector2 Axis => View?.Movement == Axes.Horizontal ? Vector2.UnitX : Vector2.UnitY;

    /// <summary>Lays the rows out from the origin, rightwards or downwards, in the order in which they lie.</summary>
    public void SortByPosition() => LayOut(Axis == Vector2.UnitX ? ChildSorting.LeftToRight : ChildSorting.TopToBottom);

    public void SortByName() => LayOut(ChildSorting.Name);

    /// <summary>Moves the rows that have left the view. Scrolling does this by itself.</summary>
    /// <param name="reportAll">Reports the rows that stay, too.</param>
    public void Wrap(bool reportAll = false)
    {
        if (View is not { } view || ItemSize <= 0)
            return;
        _lastOffset = view.Panel.ClipOffset;
        var (axis, rows) = (Axis, CountRows());
        var middle = Vector2.Dot(view.Panel.ClipRect.Center - Object.LocalPosition.XY, axis);
        var reach = Vector2.Dot(view.Panel.Size, axis) / 2 + ItemSize;
        var place = 0;
        foreach (var row in Object.Children)
        {
            if (row.IsDoomed)
                continue;
            var coordinate = Vector2.Dot(row.LocalPosition.XY, axis);
            var index = Maths.RoundToInt(coordinate / ItemSize);
            var shift = rows * Laps(index, Maths.RoundToInt((middle - coordinate) / (rows * ItemSize)), rows);
            if (shift != 0)
                row.LocalPosition += (axis * shift * ItemSize).WithZ();
            if (Culls && Pointer.Pressed?.IsInside(row) != true)
                row.IsActive = Math.Abs(coordinate + shift * ItemSize - middle) < reach;
            if (shift != 0 || reportAll)
                ItemPlaced?.Invoke(row, place, index + shift);
            place++;
        }
    }

    /// <summary>Widens the bounds of the rows by the lines that lie beyond them.</summary>
    internal Rect Extend(Rect bounds)
    {
        var axis = Axis;
        if (IsEndless)
            return Rect.FromMinMax(bounds.Min - axis * EndlessReach, bounds.Max + axis * EndlessReach);
        var (lowest, highest) = (float.MaxValue, float.MinValue);
        foreach (var row in Object.Children)
        {
            var coordinate = Vector2.Dot(row.LocalPosition.XY, axis);
            if (!row.IsDoomed && (row.IsActive || !Culls))
                (lowest, highest) = (Math.Min(lowest, coordinate), Math.Max(highest, coordinate));
        }
        return lowest > highest
            ? bounds
            : Rect.FromMinMax(
                bounds.Min - axis * Math.Max(lowest - MinIndex * ItemSize, 0),
                bounds.Max + axis * Math.Max(MaxIndex * ItemSize - highest, 0)
            );
    }

    protected override void OnStart()
    {
        if (!_isSorted)
            SortByPosition();
        Wrap(reportAll: true);
    }

    protected override void OnLateUpdate()
    {
        if (View is { } view && view.Panel.ClipOffset != _lastOffset)
            Wrap();
    }

    private int CountRows()
    {
        var rows = 0;
        foreach (var row in Object.Children)
            rows += row.IsDoomed ? 0 : 1;
        return rows;
    }

    /// <summary>As many of the wanted moves by the whole extent as end within the bounds.</summary>
    private int Laps(int index, int wanted, int rows)
    {
        while (wanted != 0 && !IsEndless && (index + wanted * rows < MinIndex || index + wanted * rows > MaxIndex))
            wanted -= Math.Sign(wanted);
        return wanted;
    }

    private void LayOut(ChildSorting sorting)
    {
        _isSorted = true;
        if (m_dontResetChildPos)
            return;
        var step = Axis == Vector2.UnitX ? Vector2.UnitX : -Vector2.UnitY;
        foreach (var (index, row) in Arranger.Sort(Object.Children.Where(row => !row.IsDoomed), sorting).Index())
            row.PlaceAt(step * index * ItemSize);
    }
}
