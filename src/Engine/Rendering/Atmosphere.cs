namespace Fernreach.Engine.Rendering;

/// <summary>How fog thickens with distance.</summary>
public enum FogMode
{
    None,
    Linear,
    Exponential,
    ExponentialSquared,
}

/// <summary>Distance fog. Linear fog uses the start and the end, the other kinds the density.</summary>
public readonly record struct Fog(FogMode Mode, Color Color, float Density = 0, float Start = 0, float End = 0);

/// <summary>The sky and fog of the world. A scene declares them with a <see cref="Sky"/>; code may change them.</summary>
public static class Atmosphere
{
    internal static readonly Color DayZenith = Color.FromRgb(0x74BFF2);
    internal static readonly Color DayHorizon = Color.FromRgb(0xCBE8F0);

    static Atmosphere() => GameLoop.Resetting += () => Show(null);

    public static Color Zenith { get; set; } = DayZenith;

    /// <summary>In fog the horizon takes the fog's colour, so that far ground melts into it.</summary>
    public static Color Horizon { get; set; } = DayHorizon;
    public static Fog Fog { get; set; }

    internal static void Show(Sky? sky)
    {
        Zenith = sky?.Zenith ?? DayZenith;
        Horizon = sky?.Horizon ?? DayHorizon;
        Fog = sky?.FogEnd > 0 ? new(FogMode.Linear, sky.Horizon, Start: sky.FogStart, End: sky.FogEnd) : default;
    }
}
