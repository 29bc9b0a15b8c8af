namespace Fernreach.Engine.Effects;

/// <summary>Where particles are born and which way they leave.</summary>
public enum EmitterShape
{
    /// <summary>Anywhere inside <see cref="ParticleEmitter.Radius"/>, outwards.</summary>
    Sphere,

    /// <summary>On the surface of that sphere, outwards; with a negative speed they gather.</summary>
    Shell,

    /// <summary>On a level circle, outwards.</summary>
    Ring,

    /// <summary>On a level disc, upwards within <see cref="ParticleEmitter.Spread"/>.</summary>
    Cone,

    /// <summary>Anywhere inside <see cref="ParticleEmitter.Area"/>, upwards within the spread.</summary>
    Box,
}

/// <summary>Emits and draws particles. It starts afresh whenever it is enabled. Lengths follow the object's scale.</summary>
public sealed partial class ParticleEmitter : Renderer
{
    public float Delay { get; set; }

    /// <summary>Seconds of emitting, or the length of one round of a loop.</summary>
    public float Duration { get; set; } = 1;
    public bool Loop { get; set; }

    /// <summary>Starts as if it had been running for a while, as weather should.</summary>
    public bool Prewarm { get; set; }
    public bool PlayOnEnable { get; set; } = true;
    public float PlaybackSpeed { get; set; } = 1;

    /// <summary>Particles a second.</summary>
    public float Rate { get; set; }

    /// <summary>Particles at the start of each round.</summary>
    public int Burst { get; set; }
    public int MaxParticles { get; set; } = 400;

    public EmitterShape Shape { get; set; }
    public float Radius { get; set; } = 0.1f;
    public Vector3 Area { get; set; } = Vector3.One;

    /// <summary>Degrees.</summary>
    public float Spread { get; set; } = 15;

    /// <summary>Whether particles stay behind when the object moves.</summary>
    public bool WorldSpace { get; set; }

    public float Life { get; set; } = 0.6f;
    public float Speed { get; set; } = 1;

    /// <summary>An acceleration in the world's directions: gravity, or wind.</summary>
    public Vector3 Force { get; set; }

    /// <summary>How quickly the starting speed dies away, per second.</summary>
    public float Drag { get; set; }

    /// <summary>Degrees a second around the emitter's up axis.</summary>
    public float Orbit { get; set; }

    /// <summary>Degrees a second, either way; spinning particles start at any angle.</summary>
    public float Spin { get; set; }

    /// <summary>How much life, speed and size differ between particles, from 0 to 1.</summary>
    public float Variation { get; set; } = 0.3f;

    public ParticleLook Look { get; set; }

    /// <summary>Replaces the look.</summary>
    public Texture? Texture { get; set; }
    public float Size { get; set; } = 0.3f;

    /// <summary>The size at the end of life, as a factor.</summary>
    public float Growth { get; set; } = 1;

    /// <summary>Above 0, a particle points along its flight and is this many times as long as wide.</summary>
    public float Stretch { get; set; }

    /// <summary>Lies level in place of facing the viewer: ripples and shock waves.</summary>
    public bool Flat { get; set; }

    /// <summary>
    /// How far below the object the ground lies. Large particles fade out towards it, as they would show a straight edge where they stand in it.
    /// </summary>
    public float? Ground { get; set; }
    public Color Color { get; set; } = Color.White;
    public Color? EndColor { get; set; }
    public bool Additive { get; set; }

    /// <summary>Takes the colour of the scene's light, as haze does, in place of glowing by itself.</summary>
    public bool Lit { get; set; }

    /// <summary>The shares of its life over which a particle fades in and out.</summary>
    public float FadeIn { get; set; } = 0.08f;
    public float FadeOut { get; set; } = 0.4f;
}
