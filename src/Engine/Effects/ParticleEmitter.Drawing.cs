/*
 * Draws each live particle as one quad, computed afresh every time from the particle's birth state
 * and its age. Draw takes the centre from PositionOf and the tint from ColorAt, then builds four
 * corners around the centre. Add turns such an outline into triangles for the draw list. When
 * Ground is set, AddFadingToGround first splits the outline by height with Cut. Nothing here
 * changes the particles or the clock, so drawing twice at the same time gives the same picture.
 */
using System.Runtime.InteropServices;

namespace Fernreach.Engine.Effects;

public sealed partial class ParticleEmitter
{
    /// <summary>
    /// Seconds to look ahead when the direction of flight is measured.
    /// </summary>
    private const float HeadingStep = 0.02f;

    /// <summary>How far above the ground a particle has its full strength.</summary>
    private const float GroundFade = 1.5f;

    /// <summary>A square that is cut twice has up to six.</summary>
    private const int MostCorners = 6;

    /// <summary>
    /// Estimates the reach from the longest life and highest speed that Variation allows, without
    /// simulating anything. With the defaults, life is 0.78 and flight 1.3 * 0.78 = 1.014, so reach
    /// is 0.1 + 1.014 + 0.3 = 1.414. Drag is left out, as it can only shorten the flight. In world
    /// space, particles left behind matter too, so the box is joined with one around the birth
    /// place of the first particle in the list.
    /// </summary>
    public override Bounds Bounds
    {
        get
        {
            float life = Life * (1 + Variation);
            float flight = Math.Abs(Speed) * (1 + Variation) * life + Force.Length() * life * life / 2;
            float reach =
                (Shape == EmitterShape.Box ? Area.Length() / 2 : Radius)
                + flight
                + Size * Math.Max(Growth, 1) * Math.Max(Stretch, 1);
            var size = new Vector3(2 * reach * WorldSize);
            var bounds = new Bounds(Object.Position, size);
            return WorldSpace && _particles.Count > 0
                ? bounds.Union(new(_particles[0].BirthPlace.Translation, size))
                : bounds;
        }
    }

    /// <summary>
    /// The length of the object's up axis in the world. This one number scales sizes, Force and
    /// Ground, so an object scaled by (1, 2, 1) doubles them in all directions.
    /// </summary>
    private float WorldSize => Vector3.TransformNormal(Vector3.Up, Object.LocalToWorld).Length();

    internal override void Draw(DrawList list)
    {
        var texture = Texture ?? ParticleLooks.TextureOf(Look);
        var toWorld = Object.LocalToWorld;
        var (right, up) = Flat ? (Object.Right, Object.Forward) : (list.Right, list.Up);
        float worldSize = WorldSize;
        // Alpha is set to 1 so that the light changes only the tint and leaves the fade alone.
        var light = Lit ? list.LightColor.WithAlpha(1) : Color.White;
        foreach (ref readonly var particle in CollectionsMarshal.AsSpan(_particles))
        {
            float age = _time - particle.Born,
                progress = age / particle.Life;
            // A particle can be dead before its first drawing: a long step, such as a prewarm,
            // gives births in the past, and DropTheDead has run by then. Beyond 1 the growth curve
            // would turn back and the fade go negative.
            if (progress >= 1)
                continue;
            var place = WorldSpace ? particle.BirthPlace : toWorld;
            var center = PositionOf(particle, age, place, worldSize);
            // The sign of the starting angle also picks the direction of the spin. With Spin 90, a
            // particle at 30 degrees stands at 120 after a second, and one at -30 stands at -120.
            float angle = (particle.Angle + MathF.CopySign(Spin, particle.Angle) * age) * Maths.DegToRad;
            if (Stretch > 0)
            {
                // The angle is measured from up towards right, so flight along right gives 90
                // degrees and turns the quad's long side that way. It replaces the angle from
                // Spin.
                var heading = PositionOf(particle, age + HeadingStep, place, worldSize) - center;
                angle = MathF.Atan2(Vector3.Dot(heading, right), Vector3.Dot(heading, up));
            }

            var (sine, cosine) = MathF.SinCos(angle);
            // Growth is quick at first and slows down: at half of life the factor is 0.5 * 1.5 =
            // 0.75, so a Growth of 3 has already reached 2.5.
            float half = Size * particle.Scale * worldSize * float.Lerp(1, Growth, progress * (2 - progress)) / 2;
            Vector3 across = (right * cosine - up * sine) * half,
                along = (up * cosine + right * sine) * half * (Stretch > 0 ? Stretch : 1);
            Rgba color = ColorAt(progress) * light;
            // The corners go around the outline in order. Both the fan in Add and the edge walk in
            // Cut depend on it.
            ReadOnlySpan<EffectVertex> corners =
            [
                new(center - across - along, new(0, 0), color),
                new(center - across + along, new(0, 1), color),
                new(center + across + along, new(1, 1), color),
                new(center + across - along, new(1, 0), color),
            ];
            if (Ground is { } depth)
                AddFadingToGround(list, texture, corners, Object.Position.Y - depth * worldSize);
            else
                Add(list, texture, corners);
        }
    }

    /// <summary>Adds a convex outline as a fan.</summary>
    private void Add(DrawList list, Texture texture, ReadOnlySpan<EffectVertex> corners)
    {
        Span<EffectVertex> triangles = stackalloc EffectVertex[3 * (MostCorners - 2)];
        int count = 0;
        // Four corners give the triangles 0-1-2 and 0-2-3. An outline with fewer than three
        // corners, as when a cut leaves nothing, gives none.
        for (int i = 2; i < corners.Length; i++)
        {
            triangles[count++] = corners[0];
            triangles[count++] = corners[i - 1];
            triangles[count++] = corners[i];
        }
        if (count > 0)
            list.AddEffect(texture, Additive ? Shading.Additive : Shading.Blended, triangles[..count]);
    }

    /// <summary>
    /// Draws the part higher than GroundFade at full strength, the band beneath it with alpha
    /// falling to 0 at the ground, and nothing below. The cut at the top of the band is needed
    /// because strength is set only at corners: a clamped value on a tall quad would be blended
    /// over its whole height. A corner 0.75 above the ground gets half its alpha.
    /// </summary>
    private void AddFadingToGround(DrawList list, Texture texture, ReadOnlySpan<EffectVertex> corners, float ground)
    {
        Span<EffectVertex> above = stackalloc EffectVertex[MostCorners],
            low = stackalloc EffectVertex[MostCorners];
        Add(list, texture, above[..Cut(corners, ground + GroundFade, keepsAbove: true, above)]);

        // The buffer can be used again because Add has already copied the first part into its
        // triangles.
        int count = Cut(corners, ground, keepsAbove: true, above);
        // The result goes to a second buffer, since Cut writes its part while still reading the
        // outline.
        low = low[..Cut(above[..count], ground + GroundFade, keepsAbove: false, low)];
        foreach (ref var corner in low)
        {
            float strength = Maths.Clamp01((corner.Position.Y - ground) / GroundFade);
            corner = corner with { Color = corner.Color with { A = (byte)(corner.Color.A * strength) } };
        }
        Add(list, texture, low);
    }

    /// <summary>Cuts a convex outline at a height.</summary>
    /// <returns>The number of corners of the part that is kept.</returns>
    private static int Cut(ReadOnlySpan<EffectVertex> outline, float height, bool keepsAbove, Span<EffectVertex> part)
    {
        int count = 0;
        for (int i = 0; i < outline.Length; i++)
        {
            // The first edge runs from the last corner to the first, which closes the outline.
            var (last, next) = (outline[i > 0 ? i - 1 : ^1], outline[i]);
            float from = last.Position.Y - height,
                to = next.Position.Y - height;
            // Only a true crossing adds a corner. One that lies exactly on the line gives a
            // product of 0 and is added once, below.
            if (from * to < 0)
            {
                // From 3 above to 1 below the line, the share is 3 / 4. The new corner takes the
                // colour of next, which is enough while all corners share one colour; the fade
                // comes after the cuts.
                float share = from / (from - to);
                part[count++] = next with
                {
                    Position = Vector3.Lerp(last.Position, next.Position, share),
                    Uv = Vector2.Lerp(last.Uv, next.Uv, share),
                };
            }
            if (keepsAbove ? to >= 0 : to <= 0)
                part[count++] = next;
        }
        return count;
    }

    private Vector3 PositionOf(in Particle particle, float age, in Matrix4x4 place, float worldSize)
    {
        // With drag the distance approaches Velocity / Drag. For a Drag of 2 and an age of 0.5 the
        // factor is about 0.316 in place of 0.5. The test also avoids a division by zero.
        var local = particle.Start + particle.Velocity * (Drag > 0 ? (1 - MathF.Exp(-Drag * age)) / Drag : age);
        if (Orbit != 0)
            local = Quaternion.Euler(0, Orbit * age, 0) * local;
        // Force is added after the transformation, so turning the object doesn't turn it. Drag has
        // no effect on it.
        return Vector3.Transform(local, place) + Force * (worldSize * age * age / 2);
    }

    private Color ColorAt(float progress)
    {
        var color = Color.Lerp(Color, EndColor ?? Color, progress);
        // The weaker of the two fades counts, and a share of 0 switches its fade off. With the
        // defaults, strength is one half at progress 0.04 and at 0.8, and full from 0.08 to 0.6.
        float fade = Math.Min(FadeIn > 0 ? progress / FadeIn : 1, FadeOut > 0 ? (1 - progress) / FadeOut : 1);
        return color.WithAlpha(color.A * Math.Min(fade, 1));
    }
}
