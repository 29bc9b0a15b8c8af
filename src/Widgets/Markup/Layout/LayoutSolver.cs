/*
 * Computes positions and sizes for a tree of boxes, one axis at a time. Measure works from the
 * leaves up to find what a box needs, and Place works from the top down, handing out the room and
 * writing the rectangles. Place chooses between PlaceInLine, PlaceGrid and PlaceWithin by the
 * box's flow, and each of them comes back to Place for the children. The pass over the widths also
 * settles a grid's columns, which the pass over the heights relies on. Positions share one
 * coordinate system and are not relative to the parent.
 */
using static Fernreach.Widgets.Markup.Layout.LayoutBox;

namespace Fernreach.Widgets.Markup.Layout;

/// <summary>Gives every box its rectangle: all widths first, then all heights, so that text can wrap.</summary>
public sealed class LayoutSolver
{
    /// <summary>
    /// Measure rounds up and Place rounds to whole units, so a slight excess is not reported.
    /// </summary>
    private const float OverflowTolerance = 2;

    /// <summary>Rows and columns whose children do not fit.</summary>
    public List<string> Overflows { get; } = [];

    /// <summary>Lays a tree out around the origin.</summary>
    public void Solve(LayoutBox root)
    {
        foreach (int axis in (int[])[X, Y])
        {
            float size = Measure(root, axis);
            // Starting at minus half the size centers the tree: a width of 300 runs from -150 to
            // 150.
            Place(root, axis, -size / 2, size);
        }
    }

    private static float Outer(LayoutBox box, int axis) => Measure(box, axis) + box.Margin.Total[axis];

    private static float Measure(LayoutBox box, int axis)
    {
        // A fixed size is returned as written, without minimum, padding or rounding. Shares and
        // percentages are measured by content here, because the parent's room is not known yet.
        if (box.Wanted[axis].Kind == ExtentKind.Fixed)
            return box.Wanted[axis].Value;
        float[] sizes = [.. box.Flowing.Select(child => Outer(child, axis))];
        // Along the flow the children add up: 100 and 50 with a gap of 8 need 158. Across it the
        // largest counts. A scrolling axis asks for nothing, so the content cannot push the box
        // larger.
        float content =
            box.ScrollAxis == axis ? 0
            : box.Flow == Flow.Grid ? MeasureGrid(box, axis)
            : sizes.Length == 0 ? box.MeasureContent?.Invoke(axis) ?? 0
            : box.FlowsAlong(axis) ? sizes.Sum() + box.Gap[axis] * (sizes.Length - 1)
            : Math.Max(sizes.Max(), box.MeasureContent?.Invoke(axis) ?? 0);
        return MathF.Ceiling(Math.Max(box.Minimum[axis], content + box.Padding.Total[axis]));
    }

    private void Place(LayoutBox box, int axis, float start, float size)
    {
        // The offset moves the box with its content, but not its siblings, as callers advance
        // without it. Margins have already been added by the caller.
        box.Position[axis] = MathF.Round(start + box.Offset[axis]);
        box.Size[axis] = MathF.Round(size);
        float inner = box.Position[axis] + box.Padding.Start[axis];
        float room = box.Size[axis] - box.Padding.Total[axis];
        if (box.Flow == Flow.Grid)
            PlaceGrid(box, axis, inner, room);
        else if (box.FlowsAlong(axis))
            PlaceInLine(box, axis, inner, room);
        else
        {
            // Reached for the axis across a row or column and for both axes of a stack. A column
            // thus keeps its children at the left by default, while a row centers them vertically.
            var placing = box.Align[axis]
                ?? (box.ScrollAxis == axis || box.Flow == Flow.Column ? Placing.Start : Placing.Center);
            foreach (var child in box.Flowing)
                PlaceWithin(child, axis, inner, room, placing, Stretches(box, child, axis));
        }
        foreach (var child in box.Children)
        {
            // Docked children are placed against the whole box, ignoring its padding.
            if (child.Dock is { } dock)
                PlaceWithin(child, axis, box.Position[axis], box.Size[axis], Side(dock, axis), dock == Dock.Fill);
        }
    }

    /// <summary>
    /// Matters only for a child that names no size on this axis; PlaceWithin checks that.
    /// </summary>
    private static bool Stretches(LayoutBox parent, LayoutBox child, int axis) =>
        child.Stretches[axis] || (parent.Flow is Flow.Stack or Flow.Grid && child.Flow is Flow.Row or Flow.Column);

    /// <summary>Docks are numbered in reading order, three to a line.</summary>
    public static Placing Side(Dock dock, int axis) =>
        dock == Dock.Fill ? Placing.Center : (Placing)(axis == X ? (int)dock % 3 : (int)dock / 3);

    /// <summary>
    /// With 40 to spare the results are 0, 20 and 40. Spread gives 0, because PlaceInLine puts the
    /// spare room into the gaps.
    /// </summary>
    private static float Lead(Placing placing, float spare) =>
        placing switch
        {
            Placing.Center => spare / 2,
            Placing.End => spare,
            _ => 0,
        };

    private void PlaceWithin(LayoutBox box, int axis, float start, float room, Placing placing, bool stretch)
    {
        room -= box.Margin.Total[axis];
        var wanted = box.Wanted[axis];
        // The amount of a share is irrelevant here, as no sibling competes: "2*" fills the room
        // just like "*". A docked box fills only if it asks itself, not on behalf of its children.
        float size =
            wanted.Kind == ExtentKind.Percent ? room * wanted.Value
            : (box.Dock == null ? box.Share(axis) > 0 : wanted.Kind == ExtentKind.Share)
            || (stretch && wanted.Kind == ExtentKind.Unset)
                ? room
            : Measure(box, axis);
        Place(box, axis, start + box.Margin.Start[axis] + Lead(placing, room - size), size);
    }

    private void PlaceInLine(LayoutBox box, int axis, float start, float room)
    {
        LayoutBox[] children = [.. box.Flowing];
        float gap = box.Gap[axis];
        // Sharing children count as zero until the spare room is known. Percentages refer to the
        // full room, before gaps and margins are taken off.
        float[] sizes =
        [
            .. children.Select(child =>
                child.Share(axis) > 0 ? 0
                : child.Wanted[axis].Kind == ExtentKind.Percent ? room * child.Wanted[axis].Value
                : Measure(child, axis)
            ),
        ];
        float spare =
            room - sizes.Sum() - children.Sum(child => child.Margin.Total[axis]) - gap * (children.Length - 1);
        if (spare < -OverflowTolerance && box.ScrollAxis != axis && children.Length > 0)
            Overflows.Add($"{box.Source}: the content is {-spare:0} too {(axis == X ? "wide" : "tall")}");

        float shares = children.Sum(child => child.Share(axis));
        float perShare = 0;
        // In a room of 300 with gaps of 10, children of 100, "*" and "2*" leave 180, so they get
        // 60 and 120. Nothing is then left for the placing to distribute.
        if (shares > 0)
            (perShare, spare) = (Math.Max(0, spare) / shares, 0);
        var placing = box.Align[axis] ?? Placing.Start;
        // With four children and 60 to spare, each gap grows by 20. A single child stays at the
        // start, and the test avoids a division by zero.
        if (placing == Placing.Spread && children.Length > 1)
            gap += spare / (children.Length - 1);
        start += Lead(placing, spare);
        foreach (var (child, measured) in children.Zip(sizes))
        {
            float size = child.Share(axis) > 0 ? Math.Max(child.Share(axis) * perShare, child.Minimum[axis]) : measured;
            Place(child, axis, start + child.Margin.Start[axis], size);
            // Advances by the size before rounding, so that rounding errors do not add up along
            // the line.
            start += size + child.Margin.Total[axis] + gap;
        }
    }

    private static float CellSize(LayoutBox grid, int axis) =>
        grid.Cell[axis] > 0 ? grid.Cell[axis] : grid.Flowing.Select(child => Outer(child, axis)).DefaultIfEmpty().Max();

    private static float MeasureGrid(LayoutBox grid, int axis)
    {
        int count = Math.Max(1, grid.Flowing.Count());
        int columns = grid.Columns > 0 ? grid.Columns : count;
        // Lines are rounded up: 7 children in 3 columns give (7 + 2) / 3 = 3. With no column count
        // yet, the grid asks for the width of one single line.
        int cells = axis == X ? columns : (count + columns - 1) / columns;
        return cells * (CellSize(grid, axis) + grid.Gap[axis]) - grid.Gap[axis];
    }

    /// <summary>Unless a cell size is given, the columns share the grid's width.</summary>
    private void PlaceGrid(LayoutBox grid, int axis, float start, float room)
    {
        float gap = grid.Gap[axis];
        float cell = CellSize(grid, axis);
        if (axis == X && grid.IsOneLine)
        {
            grid.Columns = Math.Max(1, grid.Flowing.Count());
            start += Lead(grid.Align[X] ?? Placing.Start, room - MeasureGrid(grid, X));
        }
        else if (axis == X)
        {
            bool hasCellWidth =
                grid.Cell.X > 0
                || grid.Flowing.Any(child => child.Wanted[X].Kind is ExtentKind.Fixed or ExtentKind.Content);
            // One gap is added to the room because the last cell has none after it: (300 + 8) /
            // (90 + 8) gives 3 columns. Where nothing sets a cell width, there is one column.
            if (grid.Columns == 0)
                grid.Columns = hasCellWidth ? Math.Max(1, (int)((room + gap) / (cell + gap))) : 1;
            // Three columns in 300 with gaps of 8 become 94 wide. The 2 left over by rounding down
            // are split by the centering below.
            if (grid.Cell.X == 0)
                cell = MathF.Floor((room + gap) / grid.Columns - gap);
            start += Lead(grid.Align[X] ?? Placing.Center, Math.Max(0, room + gap - grid.Columns * (cell + gap)));
        }
        grid.Cell = axis == X ? grid.Cell with { X = cell } : grid.Cell with { Y = cell };
        grid.FirstCell[axis] = start + cell / 2;
        foreach (var (index, child) in grid.Flowing.Index())
        {
            int line = axis == X ? index % grid.Columns : index / grid.Columns;
            PlaceWithin(child, axis, start + line * (cell + gap), cell, Placing.Center, Stretches(grid, child, axis));
        }
    }
}
