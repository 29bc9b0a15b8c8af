/*
 * Builds simple solids by giving Tessellation.Grid a function from column and row to a surface
 * point and its normal. Grid places the points, sets the lengths of the normals and winds the
 * triangles, so these methods need not. The last column of each sheet falls on the first one to
 * close the shape, and the number of steps follows the surface's tolerance.
 */
namespace Fernreach.Content.Models.Shapes;

/// <summary>Balls, boxes, rings and fins. All but the fin are drawn about the origin.</summary>
public static class Solids
{
    public static void Ball(Tessellation surface, Vector3 radii, Vector3 colour, int sides = 0)
    {
        var largest = MathF.Max(radii.X, MathF.Max(radii.Y, radii.Z));
        // A ball too small to matter at this tolerance adds nothing.
        if (largest < surface.Tolerance * 1.2f)
            return;
        var columns = sides > 0 ? sides : surface.Segments(largest, 5);
        // Pitch covers half the angle that yaw does, so half the steps suffice: 32 columns give 16
        // rows, and 5 sides give the least, 3.
        var rows = Math.Max(3, (columns + 1) / 2);
        surface.Grid(
            columns,
            rows,
            (column, row) =>
            {
                var direction = Spatial.Direction(new(360f * column / columns, 180f * row / rows - 90));
                // Dividing by the radii tilts the normal to stand upright on a stretched ball,
                // where the direction itself would not.
                return new(direction * radii, direction / radii, colour);
            },
            faceted: sides > 0
        );
    }

    /// <summary>A box whose edges are rounded, which also keeps its outline unbroken.</summary>
    public static void Box(Tessellation surface, Vector3 size, float rounding, Vector3 colour)
    {
        // Segments returns at least 4, so there is at least one step per quarter turn and no
        // division by zero below. The rounding must not exceed half the shortest side, or the core
        // turns negative.
        var steps = surface.Segments(rounding) / 4;
        var (corner, core) = (steps + 1, size / 2 - new Vector3(rounding));
        var (columns, rows) = (4 * corner, 2 * corner + 1);
        surface.Grid(columns, rows, (column, row) =>
        {
            var (quarter, half) = (column / corner % 4, row <= corner ? 0 : 1);
            // Neighbouring quarters repeat the same yaw but belong to different corners of the
            // core, and the quads between them become the flat sides. With one step, columns 1 and
            // 2 are both at 90 degrees.
            var yaw = 90f * (quarter + (float)(column % corner) / steps);
            var pitch = 90f * Math.Clamp(half - 1 + (float)(row - 1 - half * corner) / steps, -1, 1);
            var normal = Spatial.Direction(new(yaw, pitch));
            var side = new Vector3(quarter < 2 ? 1 : -1, 2 * half - 1, quarter is 0 or 3 ? 1 : -1);
            // The first and last rows shrink to the middle of the bottom and top, which closes
            // those faces.
            if (row == 0 || row == rows)
                side *= Vector3.UnitY;
            return new(side * core + normal * rounding, normal, colour);
        });
    }

    /// <summary>A ring lying flat.</summary>
    public static void Ring(Tessellation surface, float radius, float thickness, Vector3 colour)
    {
        var (columns, rows) = (surface.Segments(radius + thickness, 6), surface.Segments(thickness, 3));
        surface.Grid(columns, rows, (column, row) =>
        {
            var yaw = 360f * column / columns;
            var normal = Spatial.Direction(new(yaw, 360f * row / rows));
            // The radius runs to the middle of the tube: radius 1 and thickness 0.2 reach from 0.8
            // to 1.2.
            return new(Spatial.Direction(new(yaw, 0)) * radius + normal * thickness, normal, colour);
        });
    }

    /// <summary>A thin plate through the corners, which must all be in sight of their middle.</summary>
    public static void Fin(
        Tessellation surface,
        IReadOnlyList<Vector3> corners,
        float thickness,
        float rounding,
        Vector3[] colours
    )
    {
        var middle = corners.Aggregate(Vector3.Add) / corners.Count;
        var steps = rounding > 0 ? surface.Segments(Vector3.Distance(middle, corners[0]) * rounding) / 4 : 0;
        var rim = new List<Vector3>();
        var facing = Vector3.Zero;
        foreach (var (i, corner) in corners.Index())
        {
            var (before, after) = (corners[(i + corners.Count - 1) % corners.Count], corners[(i + 1) % corners.Count]);
            // Summing over the fan of triangles gives the plate's overall direction even if the
            // corners are not quite in one plane.
            facing += Vector3.Cross(corner - middle, after - middle);
            for (var step = 0; step <= steps; step++)
            {
                var t = steps == 0 ? 0 : (float)step / steps;
                // A curve with the corner as its control point. At rounding 1 it starts and ends
                // halfway along the two edges, where it meets its neighbours; at 0 it is the
                // corner itself.
                rim.Add(corner + rounding / 2 * ((1 - t) * (1 - t) * (before - corner) + t * t * (after - corner)));
            }
        }
        facing = Spatial.Unit(facing);
        surface.Grid(rim.Count, 4, (column, row) =>
        {
            var edge = rim[column % rim.Count];
            var outward = Spatial.Unit(edge - middle);
            // Rows 0 and 1 lie on one side, row 2 on the sharp rim, and rows 3 and 4 on the other
            // side.
            var side = facing * Math.Sign(row - 2);
            return row switch
            {
                0 or 4 => new(middle + side * thickness, side, colours[0]),
                2 => new(edge, outward, colours[^1]),
                _ => new(edge + (side * 0.6f - outward) * thickness, side, colours[^1]),
            };
        });
    }
}
