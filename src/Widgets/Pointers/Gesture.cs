namespace Fernreach.Widgets.Pointers;

/// <summary>One press of the pointer, from going down to coming up, and what it turns out to be.</summary>
internal sealed class Gesture(Pick pick)
{
    private const float DragThreshold = 8;
    private const float LongPressSeconds = 0.5f;

    private readonly Vector2 _start = Pointer.Position;
    private readonly float _startTime = Clock.UnscaledTime;
    private readonly float _pixelsPerUnit = WindowRoot.Of((pick.Box ?? (Component)pick.Area!).Object)?.Scale
        ?? WindowRoot.PixelsPerUnit;

    /// <summary>What the player sees there, and means.</summary>
    private readonly Pick _meant = PassingCover.IsAny ? WidgetPicker.PickUnderCovers(Pointer.Position) : pick;
    private readonly LastClick? _firstHalf = Pointer.FirstHalfAt(Pointer.Position);
    private Vector2 _last = Pointer.Position;
    private ScrollView? _scroller;
    private bool _isDragging;
    private bool _canClick = true;

    public HitBox? Box { get; } = pick.Box is { IsDeaf: false } ? pick.Box : null;
    public bool IsOver { get; private set; }

    /// <summary>The second half of a double click does not ask: the first may have switched the button off.</summary>
    private bool IsRefused =>
        _canClick
        && _firstHalf == null
        && pick.Box is { IsOff: true, Tip.Length: > 0 } off
        && Pointer.HitAt(Pointer.Position) == off;

    public void Begin()
    {
        // A press on a list that is still flying only catches it.
        if (pick.ScrollerFor(Axes.Both) is { IsFlying: true } flying)
        {
            flying.Catch();
            _canClick = false;
        }
        Box?.SendPress(true);
    }

    public void DropClick() => _canClick = false;

    public void Hold()
    {
        var way = (Pointer.Position - _start) / _pixelsPerUnit;
        if (!_isDragging && way.Length() > DragThreshold)
            StartDrag(Math.Abs(way.X) > Math.Abs(way.Y) ? Axes.Horizontal : Axes.Vertical);
        if (_isDragging)
        {
            Drag();
        }
        else if (
            _canClick
            && Clock.UnscaledTime - _startTime >= LongPressSeconds
            && Box is { IsActiveAndEnabled: true, HearsLongPress: true }
        )
        {
            _canClick = false;
            Box.SendLongPress();
        }
    }

    public void Release()
    {
        IsOver = true;
        if (_isDragging)
        {
            _scroller.OrNull()?.EndDrag();
            if (Box != null)
                WidgetPicker.Pick(Pointer.Position, ignored: Box.Object).Box?.SendDrop(Box.Object);
            Box?.SendDragEnd();
        }
        var target =
            _canClick && Box != null && (_meant.Box == Box || _meant.Box is { Responds: true }) ? _meant.Box : null;
        var isClick = target != null && WidgetPicker.PickUnderCovers(Pointer.Position).Box == target;
        var isCovered = isClick && PassingCover.IsAny && Pointer.HitAt(Pointer.Position) != target;
        Box?.SendPress(false);
        if (IsRefused)
            Pointer.Refuse(pick.Box!);
        if (target == null)
            return;
        if (!isClick)
        {
            // What the press alone has brought, as a card that tells about the box, must not get the second half either.
            if (!_isDragging)
                Pointer.NoteTap(target);
            return;
        }
        // What the first half has asked for may come between the press and the release of the second.
        if (_firstHalf?.Repeats(target) == false || PassingCover.HasJustAnswered(target))
            return;
        if (isCovered)
            Pointer.Keep(target);
        else
            Pointer.Click(target, Pointer.Position);
    }

    private void StartDrag(Axes direction)
    {
        _isDragging = true;
        _scroller = pick.ScrollerFor(direction);
        // A slip of the hand on a plain button is still a click.
        _canClick &= _meant.ScrollerFor(direction) is null && _meant.Box is not { HearsDrags: true };
        _scroller?.BeginDrag();
        Box?.SendDragStart();
    }

    private void Drag()
    {
        var delta = (Pointer.Position - _last) / _pixelsPerUnit;
        _last = Pointer.Position;
        _scroller.OrNull()?.Drag(delta);
        if (delta != Vector2.Zero)
            Box?.SendDrag(delta);
    }
}
