/*
 * Holds one white texture for each look, so that an emitter's colour alone tints it. TextureOf
 * picks it by the look's number. Paint fills the pixels and, except for Glow, takes their alpha
 * from Inside, which describes a shape by how deep a point lies in it.
 */
using System.Runtime.InteropServices;

namespace Fernreach.Engine.Effects;

/// <summary>The shapes that a particle can have.</summary>
public enum ParticleLook
{
    Glow,
    Disc,
    Ring,
    Spark,
    Star,
    Shard,
    Leaf,
    Drop,
    Puff,
    Crescent,
    Bolt,
    Square,
}

/// <summary>Draws each <see cref="ParticleLook"/> as a white picture, pointing up.</summary>
internal static class ParticleLooks
{
    private const int Side = 96;

    /// <summary>
    /// The index is the enum's number, so the members must count up from 0 without gaps.
    /// </summary>
    private static readonly Texture[] Textures =
    [
        .. Enum.GetValues<ParticleLook>()
            .Select(look => new Texture(Side, Side, () => Paint(look)) { Name = look.ToString() }),
    ];

    public static Texture TextureOf(ParticleLook look) => Textures[(int)look];

    private static byte[] Paint(ParticleLook look)
    {
        var pixels = new Rgba[Side * Side];
        for (int i = 0; i < pixels.Length; i++)
        {
            // Takes the pixel's middle and turns y upwards, as rows count down from the top.
            // Dividing by 47 rather than 48 puts the outermost pixels at 1.01, just outside a
            // circle of radius 1.
            var point = new Vector2(i % Side + 0.5f - Side / 2f, Side / 2f - i / Side - 0.5f) / (Side / 2f - 1);
            // Glow fades smoothly from centre to rim. The others have a soft edge: the factor of
            // 32 takes alpha from 0 to 1 over a depth of 1/32, about one and a half pixels.
            float alpha =
                look == ParticleLook.Glow
                    ? Maths.SmoothStep(0, 1, 1 - point.Length())
                    : Inside(look, point.X, point.Y) * Side / 3;
            pixels[i] = Color.White.WithAlpha(Maths.Clamp01(alpha));
        }
        return MemoryMarshal.AsBytes(pixels.AsSpan()).ToArray();
    }

    /// <summary>Roughly how far a point of the square from -1 to 1 lies inside the shape.</summary>
    private static float Inside(ParticleLook look, float x, float y)
    {
        float across = Math.Abs(x),
            along = Math.Abs(y);
        // Min keeps what two shapes share, Max joins them, and a minus sign turns one inside out.
        // Ring is thus the unit circle without the circle of 0.84. Star folds the angle from up
        // into 0 to 36 degrees, so that one edge is repeated ten times.
        return look switch
        {
            ParticleLook.Ring => Math.Min(Circle(0, 0, 1), -Circle(0, 0, 0.84f)),
            ParticleLook.Spark => (1 - MathF.Pow(across, 0.6f) - MathF.Pow(along, 0.6f)) / 2,
            ParticleLook.Star => StarPoint(Maths.PingPong(MathF.Atan2(x, y), MathF.PI / 5)),
            ParticleLook.Shard => (1 - across * 2 - along) / 2,
            ParticleLook.Leaf => Math.Min(Circle(0.8f, 0, 1.27f), Circle(-0.8f, 0, 1.27f)),
            ParticleLook.Drop => Math.Max(
                Circle(0, -0.4f, 0.58f),
                Math.Min((1 - y) * 0.41f - across * 0.91f, y + 0.2f)
            ),
            ParticleLook.Puff => Math.Max(
                Math.Max(Circle(0, 0.3f, 0.58f), Circle(0, -0.3f, 0.5f)),
                Math.Max(Circle(-0.5f, -0.1f, 0.46f), Circle(0.5f, -0.12f, 0.48f))
            ),
            ParticleLook.Crescent => Math.Min(Circle(0, 0, 1), -Circle(0, -0.45f, 1.1f)),
            ParticleLook.Bolt => Math.Max(BoltHalf(x, y), BoltHalf(-x, -y)),
            ParticleLook.Square => 0.8f - Math.Max(across, along),
            _ => Circle(0, 0, 1),
        };

        float Circle(float centerX, float centerY, float radius) => radius - float.Hypot(x - centerX, y - centerY);
        // At angle 0 the edge lies at radius 1, the tip; at 36 degrees it lies at about 0.48, the
        // notch between two points.
        float StarPoint(float angle) =>
            0.42f - float.Hypot(x, y) * (0.42f * MathF.Cos(angle) + 0.9f * MathF.Sin(angle));
        // One half of the bolt; the caller adds the same half turned by 180 degrees.
        static float BoltHalf(float x, float y) =>
            Math.Min(Math.Min(x + 0.42f - y * 0.68f, y * 0.2f + 0.06f - x), y + 0.14f);
    }
}
