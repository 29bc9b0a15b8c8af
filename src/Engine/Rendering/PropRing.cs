namespace Fernreach.Engine.Rendering;

/// <summary>Strews copies of a model over a ring around its object, the same way every time: a wood, a bed of flowers.</summary>
public sealed class PropRing : Component
{
    public ModelAsset? Model { get; set; }
    public int Count { get; set; } = 10;

    /// <summary>The inner and the outer radius.</summary>
    public Vector2 Radius { get; set; } = new(0, 1);

    /// <summary>The compass bearings between which the copies stand; 0 is forward.</summary>
    public Vector2 Arc { get; set; } = new(0, 360);

    /// <summary>The smallest and the largest scale.</summary>
    public Vector2 Sizes { get; set; } = new(0.85f, 1.2f);
    public int Seed { get; set; }

    /// <inheritdoc cref="Prop.Fine"/>
    public bool Fine { get; set; }

    /// <inheritdoc cref="Prop.Shadow"/>
    public float? Shadow { get; set; }

    protected override void OnCreate()
    {
        var random = new Random(Seed * 1000 + Count);
        float Within(Vector2 range) => Maths.Lerp(range.X, range.Y, random.NextSingle());
        for (int i = 0; i < Count; i++)
        {
            // Each copy has a slice of the arc to itself, which keeps clumps and gaps small.
            float bearing = Maths.Lerp(Arc.X, Arc.Y, (i + random.NextSingle()) / Count);
            var copy = new SceneObject("Prop", Object)
            {
                Layer = Object.Layer,
                LocalPosition = Quaternion.Euler(0, bearing, 0) * (Vector3.Forward * Within(Radius)),
                LocalEulerAngles = new(0, Within(new(0, 360)), 0),
                LocalScale = new(Within(Sizes)),
            };
            copy.Add<Prop>(prop => (prop.Model, prop.Fine, prop.Shadow) = (Model, Fine, Shadow));
        }
    }
}
