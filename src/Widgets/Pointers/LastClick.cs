namespace Fernreach.Widgets.Pointers;

/// <summary>
/// The last click. Many people double-click everything, and the second half must not press what the first one has brought there: for as long as
/// a double click takes, a press at the same spot counts only on the same button with the same words.
/// </summary>
/// <param name="Spot">The pixel, or <see cref="Nowhere"/> after a key.</param>
internal readonly record struct LastClick(HitBox? Box, string Caption, Vector2 Spot, bool IsSecond)
{
    private const float DoubleClickSeconds = 0.35f;

    /// <summary>A window that takes long to open holds up the clock's next frame, and the second half with it.</summary>
    private const int DoubleClickFrames = 2;

    /// <summary>In design units: how far the hand may slip between two clicks.</summary>
    private const float Slip = 16;

    public static readonly Vector2 Nowhere = new(float.NaN);

    private readonly float _time = Clock.UnscaledTime;
    private readonly int _frame = Clock.FrameCount;

    public bool IsOfThisFrameOrLast => Box is not null && Clock.FrameCount - _frame <= 1;

    private bool IsRecent =>
        Box is not null
        && (Clock.UnscaledTime - _time < DoubleClickSeconds || Clock.FrameCount - _frame <= DoubleClickFrames);

    /// <summary>Whether another click on a box makes a double click of this one.</summary>
    public bool IsFirstOf(HitBox box) => Box == box && !IsSecond && Clock.UnscaledTime - _time < DoubleClickSeconds;

    /// <summary>Whether a press here and now is the second half of a double click.</summary>
    public bool IsFollowedAt(Vector2 pixel) =>
        IsRecent && Vector2.Distance(Spot, pixel) < Slip * WindowRoot.PixelsPerUnit;

    public bool Was(HitBox box) => Box == box && Caption == CaptionOf(box);

    public static string CaptionOf(HitBox box) => box.Get<Button>()?.Text ?? "";
}
