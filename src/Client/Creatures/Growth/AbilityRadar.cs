namespace Fernreach.Client.Creatures.Growth;

/// <summary>Draws six talents as a filled shape, clockwise from the first corner. A perfect talent reaches the rim.</summary>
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

    private readonly float[] randomAdd = new float[num];

    /// <summary>The first corner's angle from the top, in degrees.</summary>
    protected abstract float FirstAngle { get; }

    /// <summary>The radius that one point of a talent gives.</summary>
    protected virtual float Unit => 1;

    /// <summary>Moves one corner a step outwards ("add") or inwards ("sub").</summary>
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
        foreach (var (corner, radius) in radii.Take(num).Index())
            randomAdd[corner] = radius;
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
            .. randomAdd.Select(
                (radius, corner) =>
                {
                    var (sin, cos) = MathF.SinCos(float.DegreesToRadians(FirstAngle + corner * 360f / num));
                    return new Vector2(sin, cos) * (radius / (PerfectTalent * Unit) * m_rim);
                }
            ),
        ]);
}
