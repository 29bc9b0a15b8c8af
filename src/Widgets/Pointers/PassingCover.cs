namespace Fernreach.Widgets.Pointers;

/// <summary>
/// Part of a screen that takes the pointer only while the game is busy with something. What is clicked under it meanwhile is clicked as soon
/// as it has gone: see <see cref="KeptClick"/>.
/// </summary>
public sealed class PassingCover : Component
{
    private static int _count;
    private static int _lastFrame;

    static PassingCover() => GameLoop.Resetting += () => (_count, _lastFrame, Cause) = (0, 0, default);

    public static bool IsAny => _count > 0;

    /// <summary>
    /// The button whose click the game is busy with, if it is that, and its words. Clicking it again is mere impatience, unless it says
    /// something else now, as a switch does.
    /// </summary>
    internal static (HitBox? Box, string Caption) Cause { get; private set; }

    protected override void OnEnable()
    {
        // One often takes over from another.
        if (_count++ == 0 && Clock.FrameCount - _lastFrame > 1)
            Cause = Pointer.JustClicked;
    }

    protected override void OnDisable()
    {
        _count--;
        _lastFrame = Clock.FrameCount;
    }
}
