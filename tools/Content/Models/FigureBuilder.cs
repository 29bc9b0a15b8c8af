/*
 * Runs a model's statements once, in order, and gathers bones and shapes in the units of the
 * source; Finish then measures the result and scales it to metres. Run enters the bone a line
 * names, then hands the line to UsePart, which runs a part's lines in a nested scope, or to
 * AddShape, which ends in Place. The current limb and host ball carry over from line to line, so a
 * statement's meaning depends on those before it. A builder serves for one figure only.
 */
namespace Fernreach.Content.Models;

/// <summary>Follows a model's statements and makes its <see cref="Figure"/>. The format is in <c>docs/models.md</c>.</summary>
public sealed partial class FigureBuilder
{
    private const float Centimetre = 0.01f;
    private const int DefaultBudget = 1000;
    /// <summary>
    /// Depth starts at 0 and is checked before it grows, so nine parts may nest and a tenth "use"
    /// fails. This is what stops a part that uses itself.
    /// </summary>
    private const int DeepestPart = 8;
    private static readonly Matrix4x4 Mirror = Matrix4x4.CreateScale(-1, 1, 1);

    private readonly ModelLibrary _library;
    private readonly List<ModelLine> _lines;
    private readonly ModelPalette _palette;
    private readonly BodyPlan _plan;
    /// <summary>
    /// The root sits at index 0, which is why a Limb of (0, 0) stands for it wherever no other bone
    /// is known.
    /// </summary>
    private readonly List<FigureBone> _bones = [new(Figure.RootBone, Figure.RootBone, -1, Vector3.Zero)];
    private readonly List<FigureShape> _shapes = [];
    private readonly Dictionary<string, Limb> _limbs = [];
    private Limb _limb = new(0, 0);
    private Host? _host;
    private Host? _face;
    private Vector3? _seat;

    private FigureBuilder(ModelLibrary library, ModelBlock model, bool flash)
    {
        _library = library;
        _lines = [.. library.Ancestry(model).SelectMany(block => block.Lines)];
        _palette = new(_lines, flash);
        _plan = new(_lines);
    }

    public static Figure Build(ModelLibrary library, ModelBlock model, bool flash = false)
    {
        var builder = new FigureBuilder(library, model, flash);
        // The outermost scope needs its one identity placement: Copies multiplies by the
        // placements of the scope, so an empty list would yield no shapes.
        builder.Run(builder._lines, new([Matrix4x4.Identity], [], 0));
        return builder._shapes.Count > 0 ? builder.Finish(model.Name) : throw model.Heading.Error("the model is empty");
    }

    private void Run(IEnumerable<ModelLine> statements, Scope scope)
    {
        foreach (var line in statements.Where(line => !BodyPlan.Owns(line)))
        {
            // The bone comes first so that the statement's own points and shapes already use its
            // limb and host.
            if (line.Bone is { } name)
                EnterBone(name, line, scope);
            switch (line.Verb)
            {
                // Nothing to draw here: Setting looks up height, portrait and budget by itself,
                // and Finish looks for flash. An empty verb still lets a line enter a bone.
                case "" or "colors" or "flash" or "height" or "portrait" or "budget":
                    break;
                case "seat":
                    _seat = Point(line, line[0]);
                    break;
                case "use":
                    UsePart(line, scope);
                    break;
                default:
                    AddShape(line, scope);
                    break;
            }
        }
    }

    private void EnterBone(string name, ModelLine line, Scope scope)
    {
        // Only the first line that names a bone creates it and fixes its pivot; later lines just
        // return to it.
        if (!_limbs.TryGetValue(name, out var known))
        {
            var parentName = _plan.ParentOf(name, line);
            // Climbs the plan past bones that have not been drawn. If the plan runs body, neck,
            // head and no line has named the neck, the head hangs from the body. A parent
            // therefore has a lower index than its child.
            while (parentName != Figure.RootBone && !_limbs.ContainsKey(parentName))
                parentName = _plan.ParentOf(parentName, line);
            var parent = _limbs.GetValueOrDefault(parentName, new(0, 0));
            // Only the first placement counts: a part placed several times gets one bone, at its
            // first copy.
            var pivot = Vector3.Transform(Origin(line), scope.Placements[0]);
            // Must run before the bones are added, as it predicts their indices. With three bones
            // present, a pair gets 3 and 4, while a single bone gets 3 for both sides.
            _limbs[name] = known = new(_bones.Count, _bones.Count + (line.BoneIsPaired ? 1 : 0));
            _bones.Add(new(line.BoneIsPaired ? name + "_R" : name, name, parent.Right, pivot));
            if (line.BoneIsPaired)
                _bones.Add(new(name + "_L", name, parent.Left, Vector3.Transform(pivot, Mirror), IsMirror: true));
        }
        _limb = known;
        // A limb without a ball of its own keeps the one used last, so its points can start from
        // the body it joins.
        _host = _limb.Host ?? _host;
    }

    private void UsePart(ModelLine line, Scope scope)
    {
        if (scope.Depth > DeepestPart)
            throw line.Error($"'{line[0]}' uses itself");
        var part = _library.Ancestry(_library.Get(line[0], line)).SelectMany(block => block.Lines).ToList();
        // A copy, so that the part's colours do not leak to the caller. The values are looked up
        // in the outer scope, so one option cannot refer to another on the same line.
        var colours = new Dictionary<string, Vector3>(scope.Colours);
        foreach (var (name, value) in line.Options.Where(option => !PlacementOptions.Contains(option.Key)))
            colours[name] = _palette.Get(value, line, scope.Colours);
        // With a name alone, the part runs in the surrounding coordinates and shares the current
        // host ball.
        if (line.Arguments.Count == 1)
        {
            Run(part, new(Copies(line, Matrix4x4.Identity, scope), colours, scope.Depth + 1));
            return;
        }
        // A placed part has its own origin, so it neither sees the ball around it nor leaves one behind.
        var (outer, outerOfLimb) = (_host, _limb.Host);
        var pose = Matrix4x4.CreateScale(line.Option("size", Vector3.One)) * Turn(line);
        // The list must be complete before the host is cleared below, because places and spins may
        // be measured from the outer ball.
        var copies = line
            .Arguments.Skip(1)
            .SelectMany(place => Copies(line, pose * Matrix4x4.CreateTranslation(Point(line, place)), scope))
            .ToList();
        _host = _limb.Host = null;
        Run(part, new(copies, colours, scope.Depth + 1));
        (_host, _limb.Host) = (outer, outerOfLimb);
    }

    /// <summary>Where a line's repeats, its mirror image and the parts around it put a shape.</summary>
    private List<Matrix4x4> Copies(ModelLine line, Matrix4x4 pose, Scope scope)
    {
        // The steps multiply: a fan of 3, a row of 2 and a mirror give 12 copies for each
        // placement of the scope.
        IEnumerable<Matrix4x4> copies = [pose];
        if (line.Options.TryGetValue("fan", out var fan))
            copies = Turned(
                copies,
                line.Numbers(fan, 2),
                Origin(line),
                line.Option("axis", Vector3.UnitZ),
                centred: true
            );
        // The numbers are a count, a step and an optional scale per step. "3,2,0,0,0.5" puts
        // copies at x offsets 0, 2 and 4 with scales 1, 0.5 and 0.25.
        if (line.Options.TryGetValue("row", out var text) && line.Numbers(text, 4) is var row)
            copies =
                from copy in copies
                from i in Enumerable.Range(0, (int)row[0])
                select copy
                    * Matrix4x4.CreateScale(MathF.Pow(row.Length > 4 ? row[4] : 1, i), Origin(line))
                    * Matrix4x4.CreateTranslation(new Vector3(row.AsSpan(1)) * i);
        if (line.Options.TryGetValue("spin", out var spin))
            copies = Turned(
                copies,
                line.Numbers(spin),
                _host?.Pose.Translation ?? default,
                line.Option("axis", Vector3.UnitY),
                centred: false
            );
        // Mirrors before the outer placements apply, so inside a part the image falls across the
        // part's own middle plane.
        if (line.IsMirrored)
            copies = copies.SelectMany(copy => new[] { copy, copy * Mirror });
        return [.. copies.SelectMany(copy => scope.Placements.Select(outer => copy * outer))];
    }

    private static IEnumerable<Matrix4x4> Turned(
        IEnumerable<Matrix4x4> copies,
        float[] countAndArc,
        Vector3 about,
        Vector3 axis,
        bool centred
    )
    {
        var count = (int)countAndArc[0];
        // An arc is spread from the first copy to the last: "5,80" steps by 20 degrees, from -40
        // to 40 if centred, else from 0 to 80. A count alone divides the full circle, so 8 steps
        // by 45. The Max avoids dividing by zero for a single copy.
        var step = float.DegreesToRadians(
            countAndArc.Length > 1 ? countAndArc[1] / Math.Max(1, count - 1) : 360f / count
        );
        // Moves the centre to the origin, turns, and moves back, so that the copies circle the
        // given point.
        return from copy in copies
            from i in Enumerable.Range(0, count)
            select copy
                * Matrix4x4.CreateTranslation(-about)
                * Matrix4x4.CreateFromAxisAngle(Spatial.Unit(axis), step * (i - (centred ? (count - 1) / 2f : 0)))
                * Matrix4x4.CreateTranslation(about);
    }

    private void Place(ModelLine line, Scope scope, Matrix4x4 pose, Action<Tessellation> draw)
    {
        var shape = new FigureShape(_limb.Right, pose, draw)
        {
            IsEye = line.Verb == "eyes",
            IsOutlined = line.Verb is not ("eyes" or "spot" or "band" or "line"),
            Glows = line.Verb == "eyes" || line[0].EndsWith('!'),
        };
        foreach (var copy in Copies(line, pose, scope))
        {
            _shapes.Add(shape with { Placement = copy });
            // The source describes the right limb of a pair; the left one gets each copy mirrored,
            // on its own bone.
            if (_limb.Left != _limb.Right)
                _shapes.Add(shape with { Bone = _limb.Left, Placement = copy * Mirror });
        }
    }

    private Figure Finish(string name)
    {
        // Used only for measuring, in source units, so a rough cut will do.
        var rough = new Tessellation(tolerance: 0.3f);
        _shapes.ForEach(rough.Add);
        var (min, max) = rough.Bounds;
        // Makes the highest point match the height in centimetres: a height of 180 with the top at
        // 60 gives 0.03, so 1.8 m. Without a height, one unit is one centimetre.
        var scale = Centimetre * Setting("height", max.Y) / (max.Y == 0 ? 1 : max.Y);
        // Height counts from the ground, or from the lowest point if that is below it: a figure
        // hovering from 5 to 60 is 60 high, not 55.
        var size = (max - min with { Y = MathF.Min(0, min.Y) }) * scale;
        // Added before the skeleton is scaled, as the seat's pivot is still in source units.
        if (_limbs.GetValueOrDefault("body") is { Host: { } back } body)
            _bones.Add(new(Figure.SeatBone, Figure.SeatBone, body.Right, _seat ?? back.At(new(0, 90), 0)));
        List<FigureBone> skeleton = [.. _bones.Select(bone => bone with { Pivot = bone.Pivot * scale })];
        var (centre, radius) = FramePortrait(min, max);
        return new()
        {
            Name = name,
            Bones = skeleton,
            Shapes =
            [
                .. _shapes.Select(shape => shape with { Placement = shape.Placement * Matrix4x4.CreateScale(scale) }),
            ],
            Clips = _plan.Animate(skeleton, size.Y),
            Size = size,
            Portrait = (centre * scale, radius * scale),
            HasFlash = _lines.Any(line => line.Verb == "flash"),
            Budget = (int)Setting("budget", DefaultBudget),
        };
    }

    /// <summary>Frames the face, with enough around it to show horns and ears; without a face, everything.</summary>
    private (Vector3 Centre, float Radius) FramePortrait(Vector3 min, Vector3 max)
    {
        var whole = Vector3.Distance(min, max) * 0.36f;
        // The setting divides the radius, so a portrait of 2 shows half as much and looks twice as
        // close.
        if (_face is null)
            return ((min + max) / 2, whole / Setting("portrait", 1));
        var head = MathF.Max(_face.Radii.X, _face.Radii.Y);
        // With a head radius of 10 and a diagonal of 100, this takes the larger of 17 and 36 *
        // 0.55 = 19.8.
        var radius = MathF.Max(head * 1.7f, whole * 0.55f) / Setting("portrait", 1);
        var centre = _face.Pose.Translation;
        // Looks slightly above the face, but never leaves more than 0.15 of the radius empty above
        // the figure's top.
        return (centre with { Y = MathF.Min(centre.Y + radius * 0.15f, max.Y - radius * 0.85f) }, radius);
    }

    /// <summary>
    /// The last line with the verb wins, so a later block of the ancestry overrides an earlier one.
    /// </summary>
    private float Setting(string verb, float fallback) =>
        _lines.LastOrDefault(line => line.Verb == verb) is { } line ? line.Number(line[0]) : fallback;

    /// <summary>The copies being drawn and the colours passed in, inside a part.</summary>
    private sealed record Scope(List<Matrix4x4> Placements, Dictionary<string, Vector3> Colours, int Depth);

    /// <summary>The bone, or pair of bones, that shapes are being added to.</summary>
    private sealed record Limb(int Right, int Left)
    {
        public Host? Host { get; set; }
    }

    /// <summary>The ball that markings are painted on and that <c>@</c> and <c>+</c> points start from.</summary>
    private sealed record Host(Vector3 Radii, Matrix4x4 Pose)
    {
        private readonly List<(Vector3 Direction, float Reach, int Top)> _painted = [];

        public Vector3 At(Vector2 aim, float lift)
        {
            var direction = Spatial.Direction(aim);
            // Direction divided by radii is the normal of the ellipsoid, so the lift leaves the
            // surface at a right angle even on a flattened ball.
            return Vector3.Transform(direction * Radii + Spatial.Unit(direction / Radii) * lift, Pose);
        }

        /// <summary>Makes room for a marking above the earlier ones that it may touch.</summary>
        public Marking Paint(Vector2 aim, float reach, float roll, int layers = 1)
        {
            // Folds both sides onto one, so a marking at yaw -20 also lies above one at 20.
            var direction = Spatial.Direction(aim with { X = MathF.Abs(aim.X) });
            // Two markings may touch if the angle between them is less than the sum of their
            // reaches in degrees, such as 25 for 15 and 10. The cap at 180 degrees matters because
            // the cosine rises again beyond it. The first marking gets layer 0, and one that may
            // touch it gets the next free layer.
            var layer = _painted
                .Where(other =>
                    Vector3.Dot(other.Direction, direction) > float.CosPi(MathF.Min(1, (other.Reach + reach) / 180))
                )
                .Select(other => other.Top)
                .DefaultIfEmpty()
                .Max();
            _painted.Add((direction, reach, layer + layers));
            return new(Radii, aim, layer, roll);
        }
    }
}
