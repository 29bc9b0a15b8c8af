/*
 * Turns a path of knots into a closed tube. Draw first has Sections cut the path into
 * cross-sections, then adds the ends from Cap, and finally joins neighbouring sections through
 * Tessellation.Grid. Each section carries its own lean, so the normals follow tapering sides and
 * rounded ends. The path needs at least two knots, and the steps along and around it depend on the
 * surface's tolerance.
 */
namespace Fernreach.Content.Models.Shapes;

/// <summary>A round or flattened section drawn along a path: limbs, horns, tails, trunks, leaves and crystals.</summary>
/// <param name="Knots">Points of the path, each with its radius as the fourth number.</param>
/// <param name="Colours">One per span in turn, or the stops of a gradient when <see cref="Blended"/>.</param>
public sealed record SweptShape(IReadOnlyList<Vector4> Knots, Vector3[] Colours)
{
    /// <summary>
    /// As a share of the end's radius.
    /// </summary>
    private const float Bevel = 0.03f;

    /// <summary>Curves through the knots and rounds the ends; otherwise runs straight and ends flat.</summary>
    public bool Smooth { get; init; }
    /// <summary>
    /// Needs at least two colours, since each point is mixed from two neighbouring stops.
    /// </summary>
    public bool Blended { get; init; }

    /// <summary>Thickness towards <see cref="Facing"/>, as a share of the width.</summary>
    public float Flatness { get; init; } = 1;
    public Vector3 Facing { get; init; } = Vector3.UnitZ;

    /// <summary>The number of flat facets, or 0 for a round section.</summary>
    public int Sides { get; init; }

    public void Draw(Tessellation surface)
    {
        var widest = Knots.Max(knot => knot.W);
        if (widest < surface.Tolerance * 0.3f)
            return;
        var columns = Sides > 0 ? Sides : surface.Segments(widest, 3);
        // An even count puts a column on both narrow edges of the section, so it keeps its full
        // width: 5 becomes 6. This rounds Sides up too.
        if (Flatness < 1)
            columns += columns % 2;
        var sections = Sections(surface);
        var capSteps = Math.Max(columns / 4, widest > 2 * surface.Tolerance ? 2 : 1);
        // Cap works outwards from the end it is given, so the one at the start is reversed to keep
        // the sections in path order.
        sections = [.. Cap(sections[0], -1, capSteps).Reverse(), .. sections, .. Cap(sections[^1], 1, capSteps)];

        var facings = new Vector3[sections.Count];
        // Each facing is derived from the one before it, which keeps the section from twisting
        // suddenly where the path bends.
        for (var i = 0; i < facings.Length; i++)
            facings[i] = Spatial.Across(sections[i].Axis, i == 0 ? Spatial.Unit(Facing) : facings[i - 1]);
        surface.Grid(
            columns,
            sections.Count - 1,
            (column, row) =>
            {
                var section = sections[row];
                // Facets are turned by half a column: 4 sides have corners at 45, 135, 225 and 315
                // degrees, so a flat side looks towards Facing.
                var (sin, cos) = MathF.SinCos(MathF.Tau * (column + (Sides > 0 ? 0.5f : 0)) / columns);
                var (wide, thin) = (Vector3.Cross(section.Axis, facings[row]) * cos, facings[row] * sin);
                var (along, outward) = MathF.SinCos(section.Lean);
                // Flattening squeezes positions but stretches normals, hence the division;
                // Flatness must be above zero.
                var normal = (wide + thin / Flatness) * outward + section.Axis * along;
                return new(section.Centre + (wide + thin * Flatness) * section.Radius, normal, section.Colour);
            },
            faceted: Sides > 0
        );
    }

    private List<Section> Sections(Tessellation surface)
    {
        var sections = new List<Section>();
        var spans = Knots.Count - 1;
        for (var span = 0; span < spans; span++)
        {
            // Measures how far the span strays from a straight line, with the radius as a fourth
            // dimension, so a swelling counts as a bend.
            var bulge = new[] { 0.25f, 0.5f, 0.75f }.Max(t =>
                Vector4.Distance(At(span, t), Vector4.Lerp(Knots[span], Knots[span + 1], t))
            );
            // The error falls with the square of the steps, so a bulge of 8 tolerances takes 3. A
            // straight span takes 1.
            var steps = Math.Clamp((int)MathF.Ceiling(MathF.Sqrt(bulge / surface.Tolerance)), 1, 6);
            // On a smooth path without a sudden change of colour, the last span's end serves as
            // this one's start. Otherwise both stay at the same place, which keeps the crease or
            // the colour edge sharp.
            var sharesSection = span > 0 && Smooth && (Blended || Colours.Length == 1);
            for (var step = sharesSection ? 1 : 0; step <= steps; step++)
            {
                var t = (float)step / steps;
                var (point, change) = (At(span, t), At(span, t + 0.01f) - At(span, t - 0.01f));
                // A shrinking radius tips the normal forwards: by 45 degrees where it shrinks as
                // fast as the path advances.
                var lean = MathF.Atan2(-change.W, change.AsVector3().Length());
                var axis = Spatial.Unit(change.AsVector3());
                // The curve can dip below zero between knots, so the radius is held at zero.
                sections.Add(new(point.AsVector3(), axis, MathF.Max(0, point.W), lean, ColourAt(span, t)));
            }
        }
        return sections;
    }

    private Vector4 At(int span, float t)
    {
        var (from, to) = (Knots[span], Knots[span + 1]);
        if (!Smooth)
            return Vector4.Lerp(from, to, t);
        // The curve needs a neighbour on either side, so the end spans continue in a straight
        // line: radii 1 and 0.5 put 1.5 before them.
        var before = span > 0 ? Knots[span - 1] : 2 * from - to;
        var after = span + 2 < Knots.Count ? Knots[span + 2] : 2 * to - from;
        return Spatial.Spline(before, from, to, after, t);
    }

    private Vector3 ColourAt(int span, float t)
    {
        if (!Blended)
            return Colours[span % Colours.Length];
        var position = (span + t) / (Knots.Count - 1) * (Colours.Length - 1);
        // The limit matters at the very end of the path, where the position equals the last stop
        // and there is no further one to mix with. With 3 knots and 3 colours, the middle of the
        // second span is at 1.5, halfway between the last two.
        var stop = Math.Min((int)position, Colours.Length - 2);
        return Vector3.Lerp(Colours[stop], Colours[stop + 1], position - stop);
    }

    /// <summary>
    /// Yields sections from the given end outwards, finishing at radius 0 so that the tube is
    /// closed. Direction is -1 at the start of the path and 1 at its end.
    /// </summary>
    private IEnumerable<Section> Cap(Section end, int direction, int steps)
    {
        var tip = end with { Radius = 0, Lean = direction * MathF.PI / 2 };
        if (end.Radius > 0 && !Smooth && Sides == 0)
        {
            // A narrow bevel carries the outline round the rim.
            var lip = end.Centre + end.Axis * direction * end.Radius * Bevel;
            yield return end with
            {
                Centre = lip,
                Radius = end.Radius * (1 - Bevel),
                Lean = (end.Lean + tip.Lean) / 2,
            };
            // For a radius of 1, the lip lies 0.03 outside the end with radius 0.97, then the flat
            // face starts at 0.91 and runs to the centre.
            yield return tip = tip with { Centre = lip, Radius = end.Radius * (1 - 3 * Bevel) };
            tip = tip with { Radius = 0 };
        }
        // A pointed end needs just its tip, and a flat one closes straight to the centre.
        if (end.Radius == 0 || !Smooth)
        {
            yield return tip;
            yield break;
        }
        for (var step = 1; step <= steps; step++)
        {
            // Walks a quarter circle: 2 steps give 45 degrees, with 0.71 of the radius both
            // outwards and across, then the tip.
            var lean = tip.Lean * step / steps;
            var (sin, cos) = MathF.SinCos(lean);
            yield return new(end.Centre + end.Axis * end.Radius * sin, end.Axis, end.Radius * cos, lean, end.Colour);
        }
    }

    /// <summary>
    /// Lean is in radians: 0 points the normal straight out from the path, and a quarter turn
    /// either way points it along the axis.
    /// </summary>
    private readonly record struct Section(Vector3 Centre, Vector3 Axis, float Radius, float Lean, Vector3 Colour);
}
