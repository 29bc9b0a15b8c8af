namespace Fernreach.Widgets.Pointers;

/// <summary>
/// Part of a screen that takes the pointer only while the game is busy with something. What is clicked under it meanwhile is clicked as soon
/// as it has gone: see <see cref="KeptClick"/>.
/// </summary>
public sealed class PassingCover : Component
{
    private static int _count;
    private static Moment _gone = Moment.Never;

    static PassingCover() => GameLoop.Resetting += () => (_count, _gone, Cause) = (0, Moment.Never, default);

    public static bool IsAny => _count > 0;

    /// <summary>
    /// The button whose click the game is busy with, if it is that, and its words. Clicking it again is mere impatience, unless it says
    /// something else now, as a switch does.
    /// </summary>
    internal static (HitBox? Box, string Caption) Cause { get; private set; }

    /// <summary>
    /// Whether a button still rests after its click, as the player has not seen yet what has come of it: the next step is dearer, and the next
    /// in the row is somebody else. The ground never rests, nor what else is silent, or nobody could walk on at once.
    /// </summary>
    internal static bool HasJustAnswered(HitBox box) => !IsAny && _gone.IsRecent && !box.Silent && Cause.Box == box;

    /// <summary>Whether the answer to a click has been on the screen too shortly to be taken in.</summary>
    internal static bool HasJustAnswered(LastClick click) =>
        !IsAny && _gone.IsTooShortToTakeIn && Cause == (click.Box, click.Caption);

    protected override void OnEnable()
    {
        // One often takes over from another.
        if (_count++ == 0 && (Pointer.JustClicked is { Box: not null } || !_gone.IsRecent))
            Cause = Pointer.JustClicked;
    }

    protected override void OnDisable()
    {
        _count--;
        _gone = Moment.Now;
    }
}
