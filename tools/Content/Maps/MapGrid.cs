/*
 * Parses the text of a map into rows of terrain and converts between whole cells, spots with
 * fractions of a cell, and points in metres. Rows count southwards from the top line while z grows
 * to the north, so the conversions turn the row round. Reading a cell outside the grid gives the
 * nearest edge cell; code that must stay inside asks Holds first, as Patch does.
 */
namespace Fernreach.Content.Maps;

/// <summary>The cells of a map, and where they lie in the world. Beyond its edges the outermost cells repeat.</summary>
public sealed class MapGrid
{
    public const float CellSize = 2f;

    /// <summary>How many cells the camera can see past an edge.</summary>
    public const int Margin = 8;

    private readonly Terrain[][] _rows;

    public MapGrid(MapSource map, Legend legend, Origin origin)
    {
        // The first match wins, and a theme's terrain stands before the shared one in the legend,
        // so a theme can give a character a new meaning.
        Terrain Meaning(char mark) =>
            legend.Terrain.Find(terrain => terrain.Mark == $"{mark}")
            ?? throw origin.Error($"the legend has no '{mark}'");
        Corner = new(map.Corner.Column, map.Corner.Row);
        _rows =
        [
            .. map
                .Grid.Split('\n', StringSplitOptions.RemoveEmptyEntries)
                .Select(line => line.Select(Meaning).ToArray()),
        ];
        // The count is tested first because Columns reads row 0. Empty lines were dropped by the
        // split and are not rows.
        if (_rows.Length == 0 || _rows.Any(row => row.Length != Columns))
            throw origin.Error("the grid needs rows of one length");
    }

    /// <summary>The south-west corner, as x and z.</summary>
    public Vector2 Corner { get; }
    public int Columns => _rows[0].Length;
    public int Rows => _rows.Length;
    public float Width => Columns * CellSize;
    public float Depth => Rows * CellSize;

    public Terrain this[int column, int row] => _rows[Math.Clamp(row, 0, Rows - 1)][Math.Clamp(column, 0, Columns - 1)];
    public Terrain this[Spot spot] => this[CellOf(spot).Column, CellOf(spot).Row];

    /// <summary>
    /// Spots count from the middle of a cell, so half is added before rounding down: 2.4 lies in
    /// cell 2, 2.5 in cell 3 and -0.6 in cell -1.
    /// </summary>
    public static (int Column, int Row) CellOf(Spot spot) =>
        (Maths.FloorToInt(spot.Column + 0.5f), Maths.FloorToInt(spot.Row + 0.5f));

    /// <summary>
    /// A negative number becomes a huge one as uint, so one comparison checks both ends.
    /// </summary>
    public bool Holds(int column, int row) => (uint)column < Columns && (uint)row < Rows;

    /// <summary>
    /// Counts through the cell and its eight neighbours: 5 gives the next column in the same row.
    /// </summary>
    public bool IsNearOpenGround(int column, int row) =>
        Enumerable.Range(0, 9).Any(around => !this[column + around % 3 - 1, row + around / 3 - 1].Solid);

    public Vector3 PointOf(Spot spot) => PointOf(spot.Column, spot.Row);

    /// <summary>
    /// With 10 rows and the corner at 0, 0, the first cell has its middle at x = 1 and z = 19.
    /// </summary>
    public Vector3 PointOf(float column, float row) =>
        new(Corner.X + (column + 0.5f) * CellSize, 0, Corner.Y + (Rows - row - 0.5f) * CellSize);

    /// <summary>
    /// Undoes PointOf: in the same grid z = 19 leads back to row 10 - 0.5 - 9.5 = 0.
    /// </summary>
    public Vector2 PlaceOf(Vector2 point) =>
        new((point.X - Corner.X) / CellSize - 0.5f, Rows - 0.5f - (point.Y - Corner.Y) / CellSize);

    public IEnumerable<(int Column, int Row)> Cells(int margin = 0) =>
        from row in Enumerable.Range(-margin, Rows + 2 * margin)
        from column in Enumerable.Range(-margin, Columns + 2 * margin)
        select (column, row);

    /// <summary>The cells that are joined to one by their sides and all pass a test.</summary>
    public HashSet<(int Column, int Row)> Patch((int Column, int Row) start, Func<Terrain, bool> belongs)
    {
        HashSet<(int Column, int Row)> patch = [];
        for (var open = new Stack<(int Column, int Row)>([start]); open.TryPop(out var cell); )
        {
            var (column, row) = cell;
            // Holds must come first: the indexer repeats the edge cells without end, and the fill
            // would follow them. Add returns false for a cell seen before, which keeps the fill
            // from going in circles.
            if (!Holds(column, row) || !belongs(this[column, row]) || !patch.Add(cell))
                continue;
            foreach (var next in new[] { (column + 1, row), (column - 1, row), (column, row + 1), (column, row - 1) })
                open.Push(next);
        }
        return patch;
    }

    /// <summary>Covers the cells that pass a test with few flat boxes.</summary>
    public IEnumerable<Bounds> Boxes(Func<int, int, bool> belongs, int margin = 0)
    {
        var left = Cells(margin).Where(cell => belongs(cell.Column, cell.Row)).ToHashSet();
        // The filter is asked anew at each cell, so cells that an earlier box has taken are passed
        // over.
        foreach (var (column, row) in Cells(margin).Where(left.Contains))
        {
            int columns = 1,
                rows = 0;
            while (left.Contains((column + columns, row)))
                columns++;
            // Grows southwards while the full width is free, taking each row out of the set. The
            // first pass succeeds, since that row was just measured.
            for (; Enumerable.Range(column, columns).All(each => left.Contains((each, row + rows))); rows++)
                left.ExceptWith(Enumerable.Range(column, columns).Select(each => (each, row + rows)));
            // Three columns and two rows from column 4, row 2 give a middle at 5, 2.5 and a size
            // of 6 by 4 metres.
            yield return new(
                PointOf(column + (columns - 1) / 2f, row + (rows - 1) / 2f),
                new Vector3(columns, 0, rows) * CellSize
            );
        }
    }
}
