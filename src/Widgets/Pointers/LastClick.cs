namespace Fernreach.Widgets.Pointers;

/// <summary>
/// The last click. Many people double-click everything, and the second half must not press what the first one has brought there: for as long as
/// a double click takes, a press at the same spot counts only on the same button with the same words.
/// </summary>
/// <param name="Spot">The pixel, or <see cref="Nowhere"/> after a key.</param>
internal readonly record struct LastClick(HitBox? Box, string Caption, Vector2 Spot, bool IsSecond, Moment Moment)
{
    /// <summary>In design units: how far the hand may slip between two clicks.</summary>
    private const float Slip = 16;

    /// <summary>Kept, as the button may be gone by the next click.</summary>
    private bool WasOnButton { get; } = Box?.Get<Button>() != null;

    public static readonly Vector2 Nowhere = new(float.NaN);

    public static LastClick None => new(null, "", Nowhere, false, Moment.Never);

    /// <summary>Whether another click on a box makes a double click of this one.</summary>
    public bool IsFirstOf(HitBox box) => Box == box && !IsSecond && Moment.IsWithinDoubleClick;

    /// <summary>Whether a press here and now is the second half of a double click.</summary>
    public bool IsFollowedAt(Vector2 pixel) => Moment.IsRecent && IsAt(pixel);

    /// <summary>Whether the second half may count on a box. Whoever goes back goes one step, and not out of the window around a page too.</summary>
    public bool Repeats(HitBox box) =>
        Box == box && Caption == CaptionOf(box) && !box.Once && box.Shortcut != Shortcut.Back;

    /// <summary>
    /// Whether a button has come where the click was, or has got other words, so lately that a slower second click would press it unseen. What asked
    /// the server brings it only with the answer. The same goes for whatever a button has brought, be it a row, an icon or a cover; a row that is
    /// clicked may build all rows anew, and takes the next click at once.
    /// </summary>
    public bool HasJustBrought(HitBox box, Vector2 pixel) =>
        (WasOnButton || box.Get<Button>() != null)
        && (Box != box || Caption != CaptionOf(box))
        && (Moment.IsTooShortToTakeIn || PassingCover.HasJustAnswered(this))
        && IsAt(pixel);

    private bool IsAt(Vector2 pixel) => Vector2.Distance(Spot, pixel) < Slip * WindowRoot.PixelsPerUnit;

    public static string CaptionOf(HitBox box) => box.Get<Button>()?.Text ?? "";
}
