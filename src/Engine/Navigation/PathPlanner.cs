/*
 * Plans a walk across the grid in stages. Plan moves both ends onto walkable ground and returns at
 * once if a straight line joins them. Otherwise Search links cells back to the start, Plan reads
 * those links into a trail, and Straighten keeps only the corners needed. The working arrays and
 * lists are reused by every plan, so one planner cannot run two plans at once.
 */
namespace Fernreach.Engine.Navigation;

/// <summary>An A* search over a grid's cells, whose result is then pulled straight wherever the view is clear.</summary>
internal sealed class PathPlanner(NavGrid grid)
{
    /// <summary>How far from walkable ground a start or a destination may lie and still count as on it.</summary>
    private const float SnapReach = 3f;
    /// <summary>
    /// Marks the start cell, which has no predecessor; 0 would not do, being a valid cell index.
    /// </summary>
    private const int None = -1;

    private static readonly (int X, int Y)[] Neighbours =
    [
        (1, 0),
        (-1, 0),
        (0, 1),
        (0, -1),
        (1, 1),
        (1, -1),
        (-1, 1),
        (-1, -1),
    ];

    private readonly float[] _cost = new float[grid.Columns * grid.Rows];
    private readonly int[] _cameFrom = new int[grid.Columns * grid.Rows];
    private readonly bool[] _closed = new bool[grid.Columns * grid.Rows];
    private readonly PriorityQueue<int, float> _open = new();
    private readonly List<Vector3> _trail = [];

    public PathStatus Plan(Vector3 from, Vector3 to, List<Vector3> corners)
    {
        corners.Clear();
        // Levels the destination with the start, so that height adds nothing to the snapping
        // distances.
        to.Y = from.Y;
        if (grid.NearestWalkable(from, SnapReach) is not { } start)
            return PathStatus.Invalid;
        if (start != from)
            corners.Add(start);
        // With no walkable cell in reach the raw point stays as the goal; the search cannot enter
        // it and settles for the nearest cell it can reach.
        var goal = grid.NearestWalkable(to, SnapReach) ?? to;
        if (grid.IsClear(start, goal))
        {
            corners.Add(goal);
            return PathStatus.Complete;
        }

        int last = Search(grid.CellAt(start), grid.CellAt(goal));
        bool arrives = (last % grid.Columns, last / grid.Columns) == grid.CellAt(goal);
        _trail.Clear();
        for (int cell = last; cell != None; cell = _cameFrom[cell])
            _trail.Add(grid.CenterOf(cell % grid.Columns, cell / grid.Columns, from.Y));
        _trail.Reverse();
        if (arrives)
            _trail.Add(goal);
        Straighten(start, corners);
        // The nearest side of a covered destination may be out of reach while another side is not.
        bool besideIt = !grid.IsWalkable(to) && Vector3.Distance(corners[^1], to) <= SnapReach;
        return arrives || besideIt ? PathStatus.Complete : PathStatus.Partial;
    }

    /// <summary>Returns the goal's cell, or the reachable cell nearest to it.</summary>
    private int Search((int X, int Y) start, (int X, int Y) goal)
    {
        // Old links in _cameFrom may stay, as only cells given a cost in this search are followed.
        Array.Fill(_cost, float.PositiveInfinity);
        Array.Clear(_closed);
        _open.Clear();
        int best = start.Y * grid.Columns + start.X;
        float bestGap = float.PositiveInfinity;
        (_cost[best], _cameFrom[best]) = (0f, None);
        _open.Enqueue(best, 0f);
        while (bestGap > 0f && _open.TryDequeue(out int cell, out _))
        {
            // A cell is queued again whenever a cheaper way to it turns up; the cheapest entry
            // comes out first and the rest are skipped here.
            if (_closed[cell])
                continue;
            _closed[cell] = true;
            var (y, x) = Math.DivRem(cell, grid.Columns);
            float gap = Length(goal.X - x, goal.Y - y);
            if (gap < bestGap)
                (best, bestGap) = (cell, gap);
            foreach (var (dx, dy) in Neighbours)
            {
                // A diagonal step needs both cells beside it free, so paths do not cut corners.
                if (!grid.IsWalkable(x + dx, y + dy) || !grid.IsWalkable(x + dx, y) || !grid.IsWalkable(x, y + dy))
                    continue;
                // With 10 columns, cell 23 and step (1, -1) give 23 - 10 + 1 = 14.
                int next = cell + dy * grid.Columns + dx;
                float cost = _cost[cell] + Length(dx, dy);
                if (cost >= _cost[next] || _closed[next])
                    continue;
                (_cost[next], _cameFrom[next]) = (cost, cell);
                _open.Enqueue(next, cost + Length(goal.X - x - dx, goal.Y - y - dy));
            }
        }
        return best;
    }

    private void Straighten(Vector3 anchor, List<Vector3> corners)
    {
        // Starts at 1 because the anchor already stands in the first cell. When a point is hidden
        // from the anchor, the one before it becomes a corner and the new anchor.
        for (int i = 1; i < _trail.Count; i++)
            if (!grid.IsClear(anchor, _trail[i]))
                corners.Add(anchor = _trail[i - 1]);
        corners.Add(_trail[^1]);
    }

    private static float Length(int x, int y) => new Vector2(x, y).Length();
}
