namespace Fernreach.Widgets.Tweens;

/// <summary>How a tween spreads its way over its time.</summary>
public enum Ease
{
    Linear,
    In,
    Out,
    InOut,
    OutCubic,
    OutQuart,
    InBack,
    OutBack,
    OutBounce,
    OutElastic,
}

/// <summary>The curves behind <see cref="Ease"/>.</summary>
public static class Easing
{
    private const float Overshoot = 1.7f;

    /// <summary>The share of the way covered at a share <paramref name="t"/> of the time; exact at both ends.</summary>
    public static float Apply(this Ease ease, float t) =>
        t is <= 0 or >= 1
            ? Math.Clamp(t, 0, 1)
            : ease switch
            {
                Ease.In => t * t,
                Ease.Out => 1 - (1 - t) * (1 - t),
                Ease.InOut => t * t * (3 - 2 * t),
                Ease.OutCubic => 1 - MathF.Pow(1 - t, 3),
                Ease.OutQuart => 1 - MathF.Pow(1 - t, 4),
                Ease.InBack => Back(t),
                Ease.OutBack => 1 - Back(1 - t),
                Ease.OutBounce => 1 - MathF.Abs(MathF.Cos(t * t * 3.5f * MathF.PI)) * MathF.Pow(1 - t * t, 3),
                Ease.OutElastic => 1 - MathF.Pow(2, -10 * t) * MathF.Cos(t * MathF.Tau / 0.3f),
                _ => t,
            };

    /// <summary>The share of the remaining way that a spring covers in one step, whatever the frame rate.</summary>
    public static float Spring(float strength, float seconds) => 1 - MathF.Exp(-strength * seconds);

    private static float Back(float t) => t * t * ((Overshoot + 1) * t - Overshoot);
}
