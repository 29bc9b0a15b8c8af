namespace Fernreach.Engine.Navigation;

/// <summary>How a planned path relates to its destination.</summary>
public enum PathStatus
{
    /// <summary>It ends at the destination, or at the edge of the obstacle that covers it.</summary>
    Complete,

    /// <summary>It ends as near as one can get.</summary>
    Partial,

    /// <summary>There is nowhere to walk.</summary>
    Invalid,
}

/// <summary>Which square cells of the ground can be walked on. Heights play no part.</summary>
public sealed class NavGrid
{
    /// <summary>
    /// How far whoever stands where the <see cref="Detour"/> does not go may step back from there. It is too short to step through.
    /// </summary>
    private const float StepBack = 2f;

    private readonly bool[] _blocked;
    private readonly List<Vector3> _wayRound = [];
    private PathPlanner? _planner;

    static NavGrid() => GameLoop.Resetting += () => Current = null;

    /// <summary>Covers an area whose x and y stand for the world's x and z. Every cell starts walkable.</summary>
    public NavGrid(Rect area, float cellSize = 0.5f)
    {
        (Area, CellSize) = (area, cellSize);
        (Columns, Rows) = (Maths.CeilToInt(area.Width / cellSize), Maths.CeilToInt(area.Height / cellSize));
        _blocked = new bool[Columns * Rows];
    }

    /// <summary>The grid that agents use. With none, they walk in straight lines.</summary>
    public static NavGrid? Current { get; set; }

    /// <summary>A more permissive grid, on which a route is planned when this one cannot join its two ends.</summary>
    public NavGrid? Fallback { get; set; }

    /// <summary>A stricter grid, without the places where a walk would be stopped. Routes go round those if it knows another way.</summary>
    public NavGrid? Detour { get; set; }

    public Rect Area { get; }
    public float CellSize { get; }
    public int Columns { get; }
    public int Rows { get; }

    public bool IsWalkable(int column, int row) =>
        (uint)column < Columns && (uint)row < Rows && !_blocked[row * Columns + column];

    public bool IsWalkable(Vector3 point)
    {
        var (column, row) = CellAt(point);
        return IsWalkable(column, row);
    }

    public void SetWalkable(int column, int row, bool walkable)
    {
        if ((uint)column < Columns && (uint)row < Rows)
            _blocked[row * Columns + column] = !walkable;
    }

    /// <summary>Marks the cells whose centres lie in a box, or within a margin of it.</summary>
    public void SetWalkable(Bounds box, bool walkable, float margin = 0f) =>
        Mark(new(box.Center, Quaternion.Identity, box.Extents, 0f), walkable, margin);

    public (int Column, int Row) CellAt(Vector3 point) =>
        (Maths.FloorToInt((point.X - Area.X) / CellSize), Maths.FloorToInt((point.Z - Area.Y) / CellSize));

    public Vector3 CenterOf(int column, int row, float height = 0f) =>
        new(Area.X + (column + 0.5f) * CellSize, height, Area.Y + (row + 0.5f) * CellSize);

    /// <summary>The point itself if it is walkable, or else the nearest centre of a walkable cell within reach.</summary>
    public Vector3? NearestWalkable(Vector3 point, float reach)
    {
        if (IsWalkable(point))
            return point;
        Vector3? nearest = null;
        var (left, top, right, bottom) = CellsIn(new(point, new(reach * 2f)));
        for (int row = top; row <= bottom; row++)
        for (int column = left; column <= right; column++)
        {
            if (!IsWalkable(column, row))
                continue;
            var center = CenterOf(column, row, point.Y);
            float distance = Vector3.Distance(center, point);
            if (distance <= reach)
                (nearest, reach) = (center, distance);
        }
        return nearest;
    }

    /// <summary>Whether a straight walk crosses only walkable cells, and squeezes past no corner.</summary>
    public bool IsClear(Vector3 from, Vector3 to)
    {
        var (column, row) = CellAt(from);
        var end = CellAt(to);
        Vector2 start = (from.XZ - Area.Min) / CellSize,
            course = (to.XZ - from.XZ) / CellSize;
        int stepX = Math.Sign(end.Column - column),
            stepY = Math.Sign(end.Row - row);
        while (IsWalkable(column, row))
        {
            if ((column, row) == end)
                return true;
            float nextX = column == end.Column ? float.MaxValue : (column + Math.Max(stepX, 0) - start.X) / course.X;
            float nextY = row == end.Row ? float.MaxValue : (row + Math.Max(stepY, 0) - start.Y) / course.Y;
            if (
                MathF.Abs(nextX - nextY) < Maths.Epsilon
                && !(IsWalkable(column + stepX, row) && IsWalkable(column, row + stepY))
            )
                return false;
            if (nextX < nextY)
                column += stepX;
            else
                row += stepY;
        }
        return false;
    }

    /// <summary>Fills <paramref name="corners"/> with the points to walk to, in order, the start left out.</summary>
    public PathStatus FindPath(Vector3 from, Vector3 to, List<Vector3> corners)
    {
        var status = (_planner ??= new(this)).Plan(from, to, corners);
        if (Fallback is { } wider)
        {
            bool endsOnFallback =
                !IsWalkable(from) && wider.IsWalkable(from) || !IsWalkable(to) && wider.IsWalkable(to);
            if (status != PathStatus.Complete || endsOnFallback)
                return wider.FindPath(from, to, corners);
        }
        if (status == PathStatus.Complete)
            Detour?.LeadRound(from, corners);
        return status;
    }

    /// <summary>Replaces a route that leaves this grid, if another one on it ends at the same point.</summary>
    private void LeadRound(Vector3 from, List<Vector3> corners)
    {
        var goal = corners[^1];
        if (!IsWalkable(goal) || IsFollowedBy(from, corners) || NearestWalkable(from, StepBack) is not { } start)
            return;
        if ((_planner ??= new(this)).Plan(start, goal, _wayRound) != PathStatus.Complete)
            return;
        corners.Clear();
        if (start != from)
            corners.Add(start);
        corners.AddRange(_wayRound);
    }

    private bool IsFollowedBy(Vector3 from, List<Vector3> corners)
    {
        foreach (var corner in corners)
        {
            if (!IsClear(from, corner))
                return false;
            from = corner;
        }
        return true;
    }

    private void Mark(Shape shape, bool walkable, float margin)
    {
        var box = shape.Bounds;
        var (left, top, right, bottom) = CellsIn(box with { Size = box.Size + new Vector3(margin * 2f) });
        for (int row = top; row <= bottom; row++)
        for (int column = left; column <= right; column++)
        {
            var center = CenterOf(column, row, shape.Center.Y);
            if (Vector3.GroundDistance(center, shape.NearestCorePoint(center)) <= margin + Maths.Epsilon)
                SetWalkable(column, row, walkable);
        }
    }

    /// <summary>The first and the last of the columns and rows. Followers ask all the time, so this makes no list.</summary>
    private (int Left, int Top, int Right, int Bottom) CellsIn(Bounds box)
    {
        var (low, high) = (CellAt(box.Min), CellAt(box.Max));
        return (
            Math.Max(low.Column, 0),
            Math.Max(low.Row, 0),
            Math.Min(high.Column, Columns - 1),
            Math.Min(high.Row, Rows - 1)
        );
    }
}
