using System.Runtime.InteropServices;

namespace Fernreach.Engine.Effects;

public sealed partial class ParticleEmitter
{
    private const float HeadingStep = 0.02f;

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

    private float WorldSize => Vector3.TransformNormal(Vector3.Up, Object.LocalToWorld).Length();

    internal override void Draw(DrawList list)
    {
        var texture = Texture ?? ParticleLooks.TextureOf(Look);
        var toWorld = Object.LocalToWorld;
        var (right, up) = Flat ? (Object.Right, Object.Forward) : (list.Right, list.Up);
        float worldSize = WorldSize;
        foreach (ref readonly var particle in CollectionsMarshal.AsSpan(_particles))
        {
            float age = _time - particle.Born,
                progress = age / particle.Life;
            if (progress >= 1)
                continue;
            var place = WorldSpace ? particle.BirthPlace : toWorld;
            var center = PositionOf(particle, age, place, worldSize);
            float angle = (particle.Angle + MathF.CopySign(Spin, particle.Angle) * age) * Maths.DegToRad;
            if (Stretch > 0)
            {
                var heading = PositionOf(particle, age + HeadingStep, place, worldSize) - center;
                angle = MathF.Atan2(Vector3.Dot(heading, right), Vector3.Dot(heading, up));
            }

            var (sine, cosine) = MathF.SinCos(angle);
            float half = Size * particle.Scale * worldSize * float.Lerp(1, Growth, progress * (2 - progress)) / 2;
            Vector3 across = (right * cosine - up * sine) * half,
                along = (up * cosine + right * sine) * half * (Stretch > 0 ? Stretch : 1);
            Rgba color = ColorAt(progress);
            EffectVertex first = new(center - across - along, new(0, 0), color),
                opposite = new(center + across + along, new(1, 1), color);
            list.AddEffect(
                texture,
                Additive ? Shading.Additive : Shading.Blended,
                first,
                new(center - across + along, new(0, 1), color),
                opposite,
                first,
                opposite,
                new(center + across - along, new(1, 0), color)
            );
        }
    }

    private Vector3 PositionOf(in Particle particle, float age, in Matrix4x4 place, float worldSize)
    {
        var local = particle.Start + particle.Velocity * (Drag > 0 ? (1 - MathF.Exp(-Drag * age)) / Drag : age);
        if (Orbit != 0)
            local = Quaternion.Euler(0, Orbit * age, 0) * local;
        return Vector3.Transform(local, place) + Force * (worldSize * age * age / 2);
    }

    private Color ColorAt(float progress)
    {
        var color = Color.Lerp(Color, EndColor ?? Color, progress);
        float fade = Math.Min(FadeIn > 0 ? progress / FadeIn : 1, FadeOut > 0 ? (1 - progress) / FadeOut : 1);
        return color.WithAlpha(color.A * Math.Min(fade, 1));
    }
}
