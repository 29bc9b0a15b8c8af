namespace Fernreach.Widgets.Tweens;

/// <summary>Moves its object along a smooth curve through points.</summary>
public sealed class PathTween : Tween
{
    private const float LookAhead = 0.01f;

    public Vector3[] Points { get; set; } = [];

    /// <summary>Whether the points are world positions rather than local ones.</summary>
    public bool InWorld { get; set; } = true;

    /// <summary>Whether the object turns to look along the curve.</summary>
    public bool FacesPath { get; set; }

    protected override void Apply(float progress)
    {
        if (Points.Length == 0)
            return;
        if (InWorld)
            Object.Position = At(progress);
        else
            Object.LocalPosition = At(progress);
        if (FacesPath && At(progress + LookAhead) - At(progress - LookAhead) is var heading && heading != Vector3.Zero)
            Object.Forward = heading;
    }

    private Vector3 At(float progress)
    {
        if (progress >= 1)
            return Points[^1];
        var position = Math.Max(progress, 0) * (Points.Length - 1);
        var (index, t) = ((int)position, position % 1);
        var (before, from, to, after) = (Point(index - 1), Point(index), Point(index + 1), Point(index + 2));
        // Each point is passed in the direction from its predecessor to its successor.
        var (leaving, arriving, way) = ((to - before) / 2, (after - from) / 2, to - from);
        return from + t * (leaving + t * (3 * way - 2 * leaving - arriving + t * (leaving + arriving - 2 * way)));
    }

    // The ends are continued in a straight line, so that the object neither starts nor arrives slowly.
    private Vector3 Point(int index)
    {
        var last = Points.Length - 1;
        var end = Math.Clamp(index, 0, last);
        return index == end ? Points[index] : 2 * Points[end] - Points[Math.Clamp(2 * end - index, 0, last)];
    }
}
