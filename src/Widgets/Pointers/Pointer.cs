namespace Fernreach.Widgets.Pointers;

/// <summary>Routes the pointer and the wheel to the topmost hit box and scroll view under them.</summary>
public static class Pointer
{
    private static Gesture? _gesture;
    private static HitBox? _hovered;
    private static LastClick _lastClick = LastClick.None;
    private static KeptClick? _kept;
    private static (HitBox Box, Rect Area)? _rightHeld;
    private static bool _isInstalled;

    /// <summary>Raised for every click that something listens to and that is not silent.</summary>
    public static event Action<SceneObject>? Clicked;

    /// <summary>Raised for a click on a button that is off, with its <see cref="HitBox.Tip"/>.</summary>
    public static event Action<string>? Refused;

    /// <summary>In screen pixels from the bottom left.</summary>
    public static Vector2 Position => Input.PointerPosition;

    /// <summary>The object that the pointer went down on, until the frame after its release.</summary>
    public static SceneObject? Pressed => _gesture?.Box.OrNull()?.Object;

    /// <summary>Takes the click from a press on an object, or on what is in it, that has come to show something else.</summary>
    public static void ForgetPressOn(SceneObject changed)
    {
        if (Pressed?.IsInside(changed) == true)
            _gesture!.DropClick();
    }

    /// <summary>The topmost hit box at a screen pixel.</summary>
    public static HitBox? HitAt(Vector2 pixel) => WidgetPicker.Pick(pixel).Box;

    /// <summary>Covers and the ground answer taps too, but silently, and are not pointed out.</summary>
    public static PointerShape ShapeAt(Vector2 pixel) =>
        HitAt(pixel) switch
        {
            { } box when box.Get<TextInput>() != null => PointerShape.Text,
            { } box when IsPointedOut(box) => PointerShape.Hand,
            _ => PointerShape.Arrow,
        };

    /// <summary>Whether a press at a screen pixel would come too soon: on what the player has not seen yet, or on a button that rests.</summary>
    public static bool Ignores(Vector2 pixel) =>
        WidgetPicker.PickUnderCovers(pixel).Box is { } box
        && (
            PassingCover.HasJustAnswered(box)
            || _lastClick.IsFollowedAt(pixel) && !_lastClick.Repeats(box)
            || _lastClick.HasJustBrought(box, pixel)
        );

    internal static void Install()
    {
        if (_isInstalled)
            return;
        _isInstalled = true;
        GameLoop.Add(FramePhase.Input, Route);
        GameLoop.Resetting += () =>
            (_gesture, _hovered, _lastClick, _rightHeld, _kept) = (null, null, LastClick.None, null, null);
        GameLoop.Resetting += RestingTip.Reset;
    }

    /// <param name="spot">Where it was clicked, or <see cref="LastClick.Nowhere"/> for a key.</param>
    internal static void Click(HitBox box, Vector2 spot)
    {
        bool isDouble = _lastClick.IsFirstOf(box);
        _lastClick = new LastClick(box, LastClick.CaptionOf(box), spot, isDouble, Moment.Now);
        Visitors.Expect();
        if (!box.Silent && box.HearsClicks)
            Clicked?.Invoke(box.Object);
        box.SendClick();
        if (isDouble)
            box.SendDoubleClick();
    }

    internal static void Refuse(HitBox box) => Refused?.Invoke(Localization.Translate(box.Tip));

    /// <summary>Remembers a tap that was no click, as something has come over the box since the press.</summary>
    internal static void NoteTap(HitBox box) =>
        _lastClick = new LastClick(box, LastClick.CaptionOf(box), Position, IsSecond: true, Moment.Now);

    /// <summary>Clicks a button as soon as what covers it has gone.</summary>
    internal static void Keep(HitBox box) => Keep(box, Position, isByKey: false);

    /// <summary>As for a click, but for a key that stands for the button.</summary>
    internal static void KeepKey(HitBox box, Vector2 pixel)
    {
        if (_gesture is { IsOver: false })
            return;
        DropKept();
        Keep(box, pixel, isByKey: true);
    }

    private static void Keep(HitBox box, Vector2 pixel, bool isByKey)
    {
        if (IsPointedOut(box) && (box, LastClick.CaptionOf(box)) != PassingCover.Cause)
            _kept = new KeptClick(box, pixel, isByKey);
    }

    /// <summary>What a press at a pixel is the second half of, if it is that.</summary>
    internal static LastClick? FirstHalfAt(Vector2 pixel) => _lastClick.IsFollowedAt(pixel) ? _lastClick : null;

    /// <summary>What was clicked just now, and what stood on it then.</summary>
    internal static (HitBox? Box, string Caption) JustClicked =>
        _lastClick.Moment.IsRecent ? (_lastClick.Box, _lastClick.Caption) : default;

    /// <summary>A whole tap at once, unless the pointer is in the middle of one.</summary>
    internal static void Tap(HitBox box)
    {
        if (_gesture is { IsOver: false })
            return;
        DropKept();
        LetGo();
        box.SendPress(true);
        box.SendPress(false);
        Click(box, LastClick.Nowhere);
    }

    private static bool IsPointedOut(HitBox box) => box.Responds && (!box.Silent || box.Get<Button>() != null);

    private static void Route()
    {
        if (_gesture is { IsOver: true })
            _gesture = null;
        if (Input.PointerPressed)
            DropKept();
        else if (_kept?.Follow() == false)
            _kept = null;
        FollowRightButton();
        if (Input.PointerPressed)
            Press(WidgetPicker.Pick(Position));
        else if (Input.PointerHeld)
            _gesture?.Hold();
        else if (_gesture is not null)
            _gesture.Release();
        else if (Input.PointerDelta != Vector2.Zero)
            Hover(HitAt(Position));

        if (Input.Wheel != 0 && _gesture is null)
            WidgetPicker.Pick(Position).ScrollerFor(Axes.Vertical)?.Wheel(Input.Wheel);
        RestingTip.Follow(_hovered.OrNull());
        Shortcuts.Route();
    }

    // The tip may cover its icon, so leaving is judged by where the icon was.
    private static void FollowRightButton()
    {
        bool isPressed = Input.WasPressed(PointerButton.Right);
        if (isPressed || Input.PointerPressed || Input.Wheel != 0 || _rightHeld?.Area.Contains(Position) == false)
            LetGo();
        if (isPressed && !Input.PointerHeld && HitAt(Position) is { Responds: true } box)
        {
            if (box.HearsLongPress)
                box.SendLongPress();
            else if (box.TellsWhenHeld && ScreenQuery.RectOf(box.Object) is { } area)
            {
                _rightHeld = (box, area);
                box.SendPress(true);
            }
        }
    }

    private static void LetGo()
    {
        _rightHeld?.Box.SendPress(false);
        _rightHeld = null;
    }

    private static void DropKept()
    {
        _kept?.Drop();
        _kept = null;
    }

    private static void Press(Pick pick)
    {
        if (Ignores(Position))
            return;
        if (TextInput.Current is { } input && input.Object != pick.Box?.Object)
            input.Focused = false;
        if (pick == default || pick.Box is { } box && Visitors.IsUninvited(box.Object))
            return;
        _gesture = new Gesture(pick);
        _gesture.Begin();
    }

    private static void Hover(HitBox? box)
    {
        if (box == _hovered)
            return;
        _hovered?.SendHover(false);
        _hovered = box;
        box?.SendHover(true);
    }
}
