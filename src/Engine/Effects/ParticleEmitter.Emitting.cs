/*
 * Keeps the emitter's clock and its list of particles, and decides when new ones are born. Each
 * late update calls Advance, which moves the clock, drops the dead, then emits the burst of a new
 * round and the steady flow of Rate. Play resets this state and has to run before anything is
 * emitted; Stop ends only the emitting, while disabling also clears the list. A particle's record
 * isn't updated after birth, as drawing works from the clock and the time of birth.
 */
using System.Runtime.InteropServices;

namespace Fernreach.Engine.Effects;

public sealed partial class ParticleEmitter
{
    // Not the game's random source: what is on show must never change a roll.
    private static readonly Random Scatter = new(1);

    [NotCopied]
    private readonly List<Particle> _particles = [];

    /// <summary>
    /// Seconds on the emitter's own clock. It starts at -Delay, and emitting begins at 0.
    /// </summary>
    [NotCopied]
    private float _time;

    /// <summary>
    /// The time up to which the particles of Rate have been counted.
    /// </summary>
    [NotCopied]
    private float _emittedUntil;

    /// <summary>
    /// The part of a particle left over between updates. At a Rate of 10 and 60 updates a second
    /// each adds a sixth, which would otherwise be lost.
    /// </summary>
    [NotCopied]
    private float _owed;

    /// <summary>
    /// Rounds begun so far, so in a loop the next burst is due at this many times Duration.
    /// </summary>
    [NotCopied]
    private int _rounds;

    [NotCopied]
    private bool _isEmitting;

    /// <summary>Whether it is emitting or any particle is alive.</summary>
    public bool IsPlaying => _isEmitting || _particles.Count > 0;
    public int ParticleCount => _particles.Count;

    /// <summary>Starts again from the beginning.</summary>
    public void Play()
    {
        Clear();
        (_time, _emittedUntil, _owed, _rounds, _isEmitting) = (-Delay, 0, 0, 0, true);
        // Covers the delay and one lifetime in a single step; the particles of Rate still get
        // births spread over that time.
        if (Prewarm)
            Advance(Delay + Life);
    }

    /// <summary>Stops emitting; the particles live out their time.</summary>
    public void Stop() => _isEmitting = false;

    public void Clear() => _particles.Clear();

    protected override void OnEnable()
    {
        base.OnEnable();
        if (PlayOnEnable)
            Play();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Stop();
        Clear();
    }

    protected override void OnLateUpdate() => Advance(Clock.Delta * PlaybackSpeed);

    private void Advance(float seconds)
    {
        _time += seconds;
        DropTheDead();
        if (!_isEmitting || _time < 0)
            return;

        // The first round starts without Loop too, as the count is then 0.
        if (_rounds == 0 || Loop && _time >= _rounds * Duration)
        {
            _rounds++;
            for (int i = 0; i < Burst; i++)
                Emit(_time);
        }

        // Without a loop, a long step must not emit past the end of Duration.
        float until = Loop ? _time : Math.Min(_time, Duration);
        // Births are spread over the step to avoid clumps. With 2.5 owed at a Rate of 10, they lie
        // 0.15 and 0.05 seconds before its end, and 0.5 stays owed.
        for (_owed += (until - _emittedUntil) * Rate; _owed >= 1; _owed--)
            Emit(until - (_owed - 1) / Rate);
        _emittedUntil = until;
        _isEmitting = Loop || _time < Duration;
    }

    /// <summary>
    /// Moves the living to the front in one pass and cuts off the rest. Their order is kept, which
    /// Bounds uses when it takes the first particle as the one left furthest behind.
    /// </summary>
    private void DropTheDead()
    {
        int alive = 0;
        var particles = CollectionsMarshal.AsSpan(_particles);
        for (int i = 0; i < particles.Length; i++)
        {
            if (_time >= particles[i].Born + particles[i].Life)
                continue;
            if (alive != i)
                particles[alive] = particles[i];
            alive++;
        }
        _particles.RemoveRange(alive, particles.Length - alive);
    }

    private void Emit(float born)
    {
        // A particle refused here isn't made up for later, since the caller counts it as paid.
        if (_particles.Count >= MaxParticles)
            return;
        var (east, north) = MathF.SinCos(Scatter.NextSingle() * MathF.Tau);
        var level = new Vector3(east, 0, north);
        // An evenly drawn height spreads directions evenly over a sphere, and the square root
        // below keeps their length at 1.
        float fall = Signed();
        var outward = level * MathF.Sqrt(1 - fall * fall) + Vector3.Down * fall;
        var (lean, rise) = MathF.SinCos(Spread * Maths.DegToRad * MathF.Sqrt(Scatter.NextSingle()));
        var upward = level * lean + Vector3.Up * rise;
        // The roots keep particles from crowding the centre: volume grows with the cube of the
        // radius, and a disc's area with its square.
        var (start, direction) = Shape switch
        {
            EmitterShape.Sphere => (outward * Radius * MathF.Cbrt(Scatter.NextSingle()), outward),
            EmitterShape.Shell => (outward * Radius, outward),
            EmitterShape.Ring => (level * Radius, level),
            EmitterShape.Cone => (level * Radius * MathF.Sqrt(Scatter.NextSingle()), upward),
            _ => (new Vector3(Signed(), Signed(), Signed()) * Area / 2, upward),
        };
        _particles.Add(
            new(
                born,
                Life * Varied(),
                start,
                direction * Speed * Varied(),
                Varied(),
                Spin == 0 ? 0 : Signed() * 180,
                Object.LocalToWorld
            )
        );

        static float Signed() => Scatter.NextSingle() * 2 - 1;
        // Each call draws anew, so life, speed and size vary independently. A Variation of 0.3
        // gives factors from 0.7 to 1.3.
        float Varied() => 1 + Signed() * Variation;
    }

    /// <summary>Its state at birth. The rest follows from its age, so a particle that nobody sees costs nothing.</summary>
    private readonly record struct Particle(
        float Born,
        float Life,
        Vector3 Start,
        Vector3 Velocity,
        float Scale,
        float Angle,
        Matrix4x4 BirthPlace
    );
}
