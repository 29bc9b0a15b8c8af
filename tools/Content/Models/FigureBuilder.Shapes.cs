/*
 * Turns one drawing statement at a time into shapes of the figure. AddShape checks the options,
 * picks a handler by verb and looks up the colours; the handler reads the geometry, wraps the
 * drawing in a delegate that runs later, and hands it to Place, which adds the copies. The order
 * of statements matters, because a ball or host can become the _host that later markings, eyes and
 * @ or + points are measured from.
 */
namespace Fernreach.Content.Models;

// Reads the statements that draw.
public sealed partial class FigureBuilder
{
    /// <summary>
    /// UsePart relies on this set too: an option of a "use" line that is not listed here is taken
    /// as a colour handed to the part.
    /// </summary>
    private static readonly HashSet<string> PlacementOptions = ["rot", "size", "fan", "row", "spin", "axis", "pivot"];
    private static readonly HashSet<string> ShapeOptions =
    [
        "flat",
        "face",
        "sides",
        "round",
        "thick",
        "roll",
        "bend",
        "lid",
    ];

    private void AddShape(ModelLine line, Scope scope)
    {
        if (
            line.Options.Keys.FirstOrDefault(key => !PlacementOptions.Contains(key) && !ShapeOptions.Contains(key)) is
            { } unknown
        )
            throw line.Error($"there is no option '{unknown}'");
        Action<ModelLine, Scope, Vector3[]> add = line.Verb switch
        {
            "ball" or "host" or "box" or "ring" => AddSolids,
            "tube" or "cone" or "leaf" or "gem" => AddSweep,
            "fin" => AddFin,
            "spot" or "band" or "line" => AddMarkings,
            "eyes" => AddEyes,
            _ => throw line.Error($"there is no statement '{line.Verb}'"),
        };
        // The first argument lists colour names split by / or >, so "red/blue!" gives red and
        // blue. The trailing ! is no part of a name; Place reads it as a glow, and AddSweep reads
        // > as blending.
        add(
            line,
            scope,
            [.. line[0].TrimEnd('!').Split('/', '>').Select(name => _palette.Get(name, line, scope.Colours))]
        );
    }

    private void AddSolids(ModelLine line, Scope scope, Vector3[] colours)
    {
        var size = line.Triple(line[1]);
        var sides = (int)line.Option("sides", 0);
        // A box of 4,2,6 with the default of 0.15 gets 2 / 2 * 0.15 = 0.15; the clamp keeps the
        // rounding within half the shortest side.
        var rounding =
            MathF.Min(size.X, MathF.Min(size.Y, size.Z)) / 2 * Math.Clamp(line.Option("round", 0.15f), 0.01f, 1);
        // Each solid turns about its own centre before it moves to its place. Places and spins
        // still refer to the earlier ball, as _host changes only after the loop.
        var poses = Places(line).Select(place => Turn(line) * Matrix4x4.CreateTranslation(Point(line, place))).ToList();
        foreach (var (i, pose) in poses.Index())
        {
            var colour = colours[i % colours.Length];
            Place(
                line,
                scope,
                pose,
                line.Verb switch
                {
                    "box" => surface => Solids.Box(surface, size, rounding, colour),
                    "ring" => surface => Solids.Ring(surface, size.X, size.Y, colour),
                    _ => surface => Solids.Ball(surface, size, colour, sides),
                }
            );
        }
        // A "host" line takes over each time, a "ball" only if its line names a bone whose limb
        // has no host yet. Only the first place counts, before repeats and mirroring. The limb
        // keeps its first host, which EnterBone brings back when a later line names the bone
        // again.
        if (line.Verb == "host" || (line.Verb == "ball" && line.Bone is not null && _limb.Host is null))
        {
            _host = new(size, poses[0]);
            _limb.Host ??= _host;
        }
    }

    private void AddSweep(ModelLine line, Scope scope, Vector3[] colours)
    {
        var knots = new List<Vector4>();
        if (line.Verb is "leaf" or "gem")
        {
            var (width, from) = (line.Number(line[1]), Point(line, line[2]));
            var to = Point(line, line[3], from);
            (float Along, float Width)[] outline =
                line.Verb == "leaf"
                    ? [(0, 0.25f), (0.3f, 0.95f), (0.65f, 0.8f), (1, 0)]
                    : [(0, 0.6f), (0.65f, 1), (1, 0)];
            var bend = line.Option("bend", Vector3.Zero);
            // The factor 4t(1 - t) is 0 at both ends and 1 halfway, so the bend shifts the middle
            // while the ends stay put; a knot at 0.65 moves by 0.91 of it.
            knots.AddRange(
                outline.Select(knot => new Vector4(
                    Vector3.Lerp(from, to, knot.Along) + bend * 4 * knot.Along * (1 - knot.Along),
                    width * knot.Width
                ))
            );
        }
        else
        {
            // Widths and points alternate after the colours, so seven arguments give three knots.
            // The lower limit of 4 makes the loop ask for two knots even on a short line. A +
            // point counts from the knot before it.
            for (var i = 1; i < Math.Max(line.Arguments.Count, 4); i += 2)
                knots.Add(new(Point(line, line[i + 1], i > 1 ? knots[^1].AsVector3() : null), line.Number(line[i])));
        }
        var sweep = new SweptShape(knots, colours)
        {
            Smooth = line.Verb is "tube" or "leaf",
            Blended = line[0].Contains('>'),
            Flatness = line.Option("flat", line.Verb == "leaf" ? 0.3f : 1),
            Facing = line.Option("face", Vector3.UnitZ),
            Sides = (int)line.Option("sides", line.Verb == "gem" ? 5 : 0),
        };
        Place(line, scope, Matrix4x4.Identity, sweep.Draw);
    }

    private void AddFin(ModelLine line, Scope scope, Vector3[] colours)
    {
        var root = Point(line, line[1]);
        // A + corner is measured from the root, not from the corner before it.
        List<Vector3> corners = [root, .. Places(line).Select(place => Point(line, place, root))];
        if (corners.Count < 3)
            throw line.Error("a fin needs three corners");
        var (thickness, rounding) = (line.Option("thick", 1.2f), line.Option("round", 0.3f));
        Place(line, scope, Matrix4x4.Identity, surface => Solids.Fin(surface, corners, thickness, rounding, colours));
    }

    private void AddMarkings(ModelLine line, Scope scope, Vector3[] colours)
    {
        var (ball, size) = (HostFor(line), line.Pair(line[1]));
        var weight = line.Option("thick", 2.6f);
        foreach (var (i, aim) in Places(line).Select(line.Pair).Index())
        {
            // The larger side is the reach by which Paint finds the earlier markings to lie above,
            // so the order of lines decides what covers what.
            var marking = ball.Paint(aim, MathF.Max(size.X, size.Y), line.Option("roll", 0));
            var colour = colours[i % colours.Length];
            Place(
                line,
                scope,
                ball.Pose,
                line.Verb switch
                {
                    "band" => surface => marking.Band(surface, colour, size.X, size.Y),
                    "line" => surface => marking.Stroke(surface, colour, size.X, size.Y, weight),
                    _ => surface => marking.Oval(surface, colour, size),
                }
            );
        }
    }

    private void AddEyes(ModelLine line, Scope scope, Vector3[] colours)
    {
        var (ball, size, aim) = (HostFor(line), line.Pair(line[1]), line.Pair(line[2]));
        var lid = line.Options.TryGetValue("lid", out var text) ? line.Pair(text) : new(1.2f, 0);
        // One call reserves the layers for both eyes, since Paint ignores the sign of the yaw.
        var place = ball.Paint(aim, size.Y, 0, Eye.Layers);
        // A yaw of 20 gives eyes at 20 and -20; a yaw of 0 gives a single eye.
        foreach (var yaw in new[] { aim.X, -aim.X }.Distinct())
        {
            var eye = new Eye(
                place with
                {
                    Aim = aim with { X = yaw },
                },
                size,
                colours[0],
                _palette.Get("ink", line),
                lid
            );
            Place(line, scope, ball.Pose, eye.Draw);
        }
        // The first eyes decide which ball FramePortrait treats as the face.
        _face ??= ball;
    }

    private static IEnumerable<string> Places(ModelLine line) => [line[2], .. line.Arguments.Skip(3)];

    private static Matrix4x4 Turn(ModelLine line) =>
        Matrix4x4.CreateFromQuaternion(Spatial.Rotation(line.Option("rot", Vector3.Zero)));

    private Host HostFor(ModelLine line) => _host ?? throw line.Error("there is no ball here to start from");

    /// <summary>The point a statement starts at: the pivot of a new bone, and what a fan turns about.</summary>
    private Vector3 Origin(ModelLine line) =>
        Point(line, line.Options.GetValueOrDefault("pivot") ?? line[line.Verb is "fin" or "use" ? 1 : 2]);

    /// <summary>Reads <c>x,y,z</c>, <c>@yaw,pitch[,lift]</c> on the host ball, or <c>+x,y,z</c> from the last point.</summary>
    private Vector3 Point(ModelLine line, string text, Vector3? previous = null)
    {
        if (text.StartsWith('+'))
            return (previous ?? HostFor(line).Pose.Translation) + new Vector3(line.Numbers(text[1..], 3));
        if (!text.StartsWith('@'))
            return new(line.Numbers(text, 3));
        // Without a third number the lift is 0, which leaves the point on the ball's surface.
        var aim = line.Numbers(text[1..], 2);
        return HostFor(line).At(new(aim), aim.ElementAtOrDefault(2));
    }
}
