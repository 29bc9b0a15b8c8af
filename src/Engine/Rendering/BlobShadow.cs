/*
 * Draws a flat disc as a fan of triangles around the object's origin, rebuilt in world space at
 * each draw so that it follows the object's position, rotation and scale. A caster, if set,
 * decides its layer, can hide it and scales its opacity.
 */
namespace Fernreach.Engine.Rendering;

/// <summary>A round shadow on the ground at its object's feet.</summary>
public sealed class BlobShadow : Renderer
{
    private const int Sides = 24;
    private const float Lift = 0.03f;

    /// <summary>
    /// Holds one point more than there are sides: the last, at 360 degrees, meets the first, so
    /// Rim[side + 1] needs no wrapping.
    /// </summary>
    private static readonly Vector3[] Rim =
    [
        .. Enumerable.Range(0, Sides + 1).Select(side => Quaternion.Euler(0, 360f * side / Sides, 0) * Vector3.Forward),
    ];

    public BlobShadow() => DrawOrder = -1;

    public float Radius { get; set; } = 0.5f;
    public Color Color { get; set; } = new(0.05f, 0.06f, 0.04f, 0.15f);

    /// <summary>When set, the shadow fades and hides with this renderer and shares its layer.</summary>
    public SurfaceRenderer? Caster { get; set; }

    public override Bounds Bounds =>
        new Bounds(default, new(2 * Radius, 0, 2 * Radius)).Transformed(Object.LocalToWorld);

    internal override int Layer => Caster?.Layer ?? base.Layer;

    internal override void Draw(DrawList list)
    {
        if (Caster is { IsActiveAndEnabled: false })
            return;
        Rgba color = Color.WithAlpha(Color.A * (Caster?.SharedMaterial.Surface.Tint.A ?? 1));
        // The radius is applied before the lift, so a wider shadow floats no higher; the object's
        // own scale affects both.
        var toWorld = Matrix4x4.CreateScale(Radius) * Matrix4x4.CreateTranslation(0, Lift, 0) * Object.LocalToWorld;
        Span<EffectVertex> corners = stackalloc EffectVertex[Sides * 3];
        for (int side = 0; side < Sides; side++)
        {
            corners[side * 3] = new(toWorld.Translation, default, color);
            corners[side * 3 + 1] = new(Vector3.Transform(Rim[side], toWorld), default, color);
            corners[side * 3 + 2] = new(Vector3.Transform(Rim[side + 1], toWorld), default, color);
        }
        list.AddEffect(null, Shading.Blended, corners);
    }
}
