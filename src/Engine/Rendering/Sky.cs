namespace Fernreach.Engine.Rendering;

/// <summary>Sets the <see cref="Atmosphere"/> while it is enabled; afterwards the sky before it returns.</summary>
public sealed class Sky : Component
{
    private static readonly List<Sky> Active = [];

    public Color Zenith { get; set; } = Atmosphere.DayZenith;
    public Color Horizon { get; set; } = Atmosphere.DayHorizon;
    public float FogStart { get; set; } = 20;

    /// <summary>The distance at which nothing but fog is left; 0 for clear air.</summary>
    public float FogEnd { get; set; } = 90;

    protected override void OnEnable()
    {
        Active.Add(this);
        Atmosphere.Show(this);
    }

    protected override void OnDisable()
    {
        bool wasShown = Active[^1] == this;
        Active.Remove(this);
        if (wasShown)
            Atmosphere.Show(Active.LastOrDefault());
    }
}
