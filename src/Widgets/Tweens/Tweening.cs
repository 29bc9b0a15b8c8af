/*
 * Starts tweens as components on the target's object. Prepare finds or adds the component and
 * clears settings left from earlier use; Begin then takes the current value as the start and runs
 * it. TweenValue and TweenPath bring their own start and call Restart themselves. Delay, Repeat
 * and Finished belong on the returned tween, since the next start resets them.
 */
namespace Fernreach.Widgets.Tweens;

/// <summary>Starts a tween from the present value. It replaces the object's tween of the same kind, callback included.</summary>
public static class Tweening
{
    public static PositionTween TweenPosition(
        this Destroyable target,
        Vector3 to,
        float seconds,
        Ease ease = Ease.Linear,
        bool inWorld = false
    )
    {
        var tween = Prepare<PositionTween>(target, seconds, ease);
        // Must precede Begin, which reads the starting value in whichever space this selects.
        tween.InWorld = inWorld;
        return Begin(tween, to);
    }

    public static ScaleTween TweenScale(this Destroyable target, Vector3 to, float seconds, Ease ease = Ease.Linear) =>
        Begin(Prepare<ScaleTween>(target, seconds, ease), to);

    /// <summary>
    /// Angles are interpolated as plain numbers, not by the shortest way: from 350, a target of 10
    /// turns back by 340 degrees, while 370 goes on by 20.
    /// </summary>
    public static RotationTween TweenRotation(
        this Destroyable target,
        Vector3 to,
        float seconds,
        Ease ease = Ease.Linear
    ) => Begin(Prepare<RotationTween>(target, seconds, ease), to);

    public static ColorTween TweenColor(this Destroyable target, Color to, float seconds, Ease ease = Ease.Linear) =>
        Begin(Prepare<ColorTween>(target, seconds, ease), to);

    public static AlphaTween TweenAlpha(this Destroyable target, float to, float seconds, Ease ease = Ease.Linear) =>
        Begin(Prepare<AlphaTween>(target, seconds, ease), to);

    public static SizeTween TweenSize(this Destroyable target, Vector2 to, float seconds, Ease ease = Ease.Linear) =>
        Begin(Prepare<SizeTween>(target, seconds, ease), to);

    public static NumberTween TweenValue(
        this Destroyable target,
        float from,
        float to,
        float seconds,
        Action<float> changed,
        Ease ease = Ease.Linear
    )
    {
        var tween = Prepare<NumberTween>(target, seconds, ease);
        (tween.From, tween.To, tween.Changed) = (from, to, changed);
        // Calls the callback with the starting number before this method returns.
        tween.Restart();
        return tween;
    }

    /// <summary>Flies through world points, on the game clock.</summary>
    public static PathTween TweenPath(this Destroyable target, Vector3[] points, float seconds, Ease ease = Ease.Linear)
    {
        var tween = Prepare<PathTween>(target, seconds, ease);
        (tween.Points, tween.Unscaled) = (points, false);
        // Puts the object on the first point at once, wherever it stood.
        tween.Restart();
        return tween;
    }

    /// <summary>Stops all tweens of an object where they are, without their callbacks.</summary>
    public static void StopTweens(this Destroyable target) =>
        target.Owner().GetAll<Tween>().ForEach(tween => tween.Enabled = false);

    private static T Prepare<T>(Destroyable target, float seconds, Ease ease)
        where T : Tween, new()
    {
        // Added disabled, so that it cannot run before Restart enables it.
        var tween = target.Owner().Get<T>() ?? target.Owner().Add<T>(added => added.Enabled = false);
        (tween.Duration, tween.Ease, tween.Delay, tween.Repeat) = (seconds, ease, 0, TweenRepeat.Once);
        (tween.Finished, tween.PlayOnEnable) = (null, false);
        return tween;
    }

    private static T Begin<T, TValue>(T tween, TValue to)
        where T : Tween<TValue>
        where TValue : struct
    {
        (tween.From, tween.To) = (tween.Value, to);
        tween.Restart();
        // Shows the end value now instead of at the next update, which still ends the tween and
        // calls Finished.
        if (tween.Duration <= 0)
            tween.Sample(1);
        return tween;
    }
}
