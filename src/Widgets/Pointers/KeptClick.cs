namespace Fernreach.Widgets.Pointers;

/// <summary>
/// A click on a button that was seen but could not answer, as a <see cref="PassingCover"/> lay over it. The button stays down until it can
/// be reached, and then has its click; unless it goes or says something else, or the player presses something else. A key that stood for the
/// button is kept as well, but only for the windows that were open then.
/// </summary>
internal sealed class KeptClick
{
    private const float Patience = 6;

    private readonly HitBox _box;
    private readonly string _caption;
    private readonly Vector2 _pixel;
    private readonly float _start = Clock.UnscaledTime;
    private readonly int? _windows;
    private bool _isFree;

    public KeptClick(HitBox box, Vector2 pixel, bool isByKey)
    {
        (_box, _caption, _pixel) = (box, LastClick.CaptionOf(box), pixel);
        _windows = isByKey ? WindowFrame.Changes : null;
        ShowPressed(true);
    }

    /// <summary>Gives the button its click if it can have it now.</summary>
    /// <returns>Whether the click is still to come.</returns>
    public bool Follow()
    {
        bool isLost =
            _box is not { IsActiveAndEnabled: true, Responds: true }
            || _caption != LastClick.CaptionOf(_box)
            || Clock.UnscaledTime - _start > Patience
            || _windows is { } windows && windows != WindowFrame.Changes;
        // What the game was busy with may open something in the next frame.
        bool wasFree = _isFree;
        _isFree = !isLost && !PassingCover.IsAny && Pointer.HitAt(_pixel) == _box;
        if (!isLost && !(wasFree && _isFree))
            return true;
        Drop();
        if (!isLost)
            Pointer.Click(_box, _windows is null ? _pixel : LastClick.Nowhere);
        return false;
    }

    public void Drop() => ShowPressed(false);

    private void ShowPressed(bool isDown) => (_box.OrNull()?.Get<Button>() as IPressHandler)?.OnPress(isDown);
}
