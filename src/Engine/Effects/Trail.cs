/*
 * Remembers where the object has been and draws a strip through those places. Each late update
 * drops points older than Life and adds the current position; Draw then joins neighbouring points
 * with two triangles, whose edges come from EdgeAt. Points are stored oldest first, and both the
 * dropping and the direction of the ribbon rely on that order. Disabling clears them, so the
 * ribbon doesn't stretch across the gap when it is enabled again.
 */
namespace Fernreach.Engine.Effects;

/// <summary>A ribbon that faces the viewer and follows its object, narrowing and fading towards its tail.</summary>
public sealed class Trail : Renderer
{
    [NotCopied]
    private readonly List<(Vector3 Position, float Time)> _points = [];

    /// <summary>Seconds that a stretch of it lasts.</summary>
    public float Life { get; set; } = 0.3f;
    public float Width { get; set; } = 0.25f;
    public float EndWidth { get; set; }
    public Color Color { get; set; } = Color.White;

    /// <summary>By default the colour at the head, fully faded.</summary>
    public Color? EndColor { get; set; }
    public bool Additive { get; set; }
    public bool Emitting { get; set; } = true;

    public override Bounds Bounds
    {
        get
        {
            // Starts with a box around the object, so there is a result even without points.
            var bounds = new Bounds(Object.Position, new(Width));
            foreach (var point in _points)
                bounds = bounds.Including(point.Position);
            return bounds;
        }
    }

    /// <summary>Forgets the way so far, as after a jump.</summary>
    public void Clear() => _points.Clear();

    internal override void Draw(DrawList list)
    {
        if (_points.Count < 2)
            return;
        // The axis of sight. EdgeAt widens the ribbon at right angles to it, which turns its face
        // to the viewer.
        var sight = Vector3.Cross(list.Right, list.Up);
        // Each edge is used again as the start of the next stretch, so no gaps open at the joints.
        var (lastLeft, lastRight) = EdgeAt(0, sight);
        for (int i = 1; i < _points.Count; i++)
        {
            var (left, right) = EdgeAt(i, sight);
            list.AddEffect(
                null,
                Additive ? Shading.Additive : Shading.Blended,
                lastLeft,
                left,
                right,
                lastLeft,
                right,
                lastRight
            );
            (lastLeft, lastRight) = (left, right);
        }
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Clear();
    }

    protected override void OnLateUpdate()
    {
        while (_points.Count > 0 && Clock.Time - _points[0].Time > Life)
            _points.RemoveAt(0);
        // An object at rest adds no points, so its trail runs out. Equal neighbours could also
        // leave EdgeAt without a heading.
        if (Emitting && (_points.Count == 0 || _points[^1].Position != Object.Position))
            _points.Add((Object.Position, Clock.Time));
    }

    private (EffectVertex Left, EffectVertex Right) EdgeAt(int index, Vector3 sight)
    {
        var (position, time) = _points[index];
        // Runs from 0 for a new point to 1 at the end of Life.
        float age = Maths.InverseLerp(0, Life, Clock.Time - time);
        // Uses the neighbours on both sides, so a bend is split evenly; at either end the point
        // itself stands in for the missing one.
        var heading =
            _points[Math.Min(index + 1, _points.Count - 1)].Position - _points[Math.Max(index - 1, 0)].Position;
        // Half the width goes to each side. With the default widths, a point at half its life is
        // 0.125 wide and reaches 0.0625 either way at scale 1.
        var side =
            Vector3.Cross(heading, sight).Normalized * (float.Lerp(Width, EndWidth, age) * Object.WorldScale.Y / 2);
        Rgba color = Color.Lerp(Color, EndColor ?? Color.WithAlpha(0), age);
        return (new(position - side, default, color), new(position + side, default, color));
    }
}
