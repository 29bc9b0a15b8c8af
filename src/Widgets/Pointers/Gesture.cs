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
    private Vector2 _last = Pointer.Position;
    private ScrollView? _scroller;
    private bool _isDragging;
    private bool _canClick = true;

    public HitBox? Box { get; } = pick.Box is { IsDeaf: false } ? pick.Box : null;
    public bool IsOver { get; private set; }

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
        var isClick = _canClick && Box != null && Pointer.HitAt(Pointer.Position) == Box;
        Box?.SendPress(false);
        if (isClick && Box != null)
            Pointer.Click(Box);
    }

    private void StartDrag(Axes direction)
    {
        _isDragging = true;
        _scroller = pick.ScrollerFor(direction);
        // A slip of the hand on a plain button is still a click.
        _canClick &= _scroller is null && Box is not { HearsDrags: true };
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
