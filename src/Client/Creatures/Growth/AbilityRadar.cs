namespace Fernreach.Client.Creatures.Growth;

/// <summary>
/// Draws six talents as a filled shape: health at the top, then clockwise in the order of the stats, so that the same
/// talents have the same shape everywhere. A perfect talent reaches the rim.
/// </summary>
public abstract class AbilityRadar : Component
{
    public const int PerfectTalent = 31;

    protected const int num = 6;
    private const float MovesPerSecond = 1.5f;
    private const int LeastStep = 1,
        MostStep = 10;

    [Bound]
    public Polygon m_shape = null!;

    /// <summary>The distance from the centre to a corner of the rim.</summary>
    public float m_rim = 70;

    /// <summary>The stat of each value in the order in which they are given.</summary>
    public List<PBCardAblityType> m_stats = [.. Enum.GetValues<PBCardAblityType>()];

    private readonly float[] randomAdd = new float[num];

    /// <summary>The radius that one point of a talent gives.</summary>
    protected virtual float Unit => 1;

    /// <summary>Moves the corner of one value a step outwards ("add") or inwards ("sub").</summary>
    public void Add(int addNum, string addOrSub)
    {
        if (addOrSub == "add")
            randomAdd[addNum] = randomAdd[addNum] >= MostStep ? MostStep : randomAdd[addNum] + 1;
        else if (addOrSub == "sub")
            randomAdd[addNum] = randomAdd[addNum] <= LeastStep ? LeastStep : randomAdd[addNum] - 1;
        CirclePoint();
    }

    protected void Draw(IEnumerable<float> radii)
    {
        foreach (var (value, radius) in radii.Take(num).Index())
            randomAdd[value] = radius;
        CirclePoint();
    }

    protected IEnumerator Morph(List<int> oldList, List<int> newList)
    {
        for (float t = 0; ; )
        {
            t += Clock.Delta * MovesPerSecond;
            Draw(oldList.Zip(newList, (from, to) => float.Lerp(from, to, Math.Min(t, 1)) * Unit));
            if (t > 1)
                yield break;
            yield return null;
        }
    }

    private void CirclePoint() =>
        m_shape.SetPoints([
            .. m_stats
                .Zip(randomAdd)
                .OrderBy(value => value.First)
                .Select(
                    (value, corner) =>
                    {
                        var (sin, cos) = MathF.SinCos(corner * MathF.Tau / num);
                        return new Vector2(sin, cos) * (value.Second / (PerfectTalent * Unit) * m_rim);
                    }
                ),
        ]);
}
