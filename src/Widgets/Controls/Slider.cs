namespace Fernreach.Widgets.Controls;

/// <summary>The way in which a bar grows.</summary>
public enum SliderDirection
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,
}

/// <summary>A bar that shows a value from 0 to 1. With a hit box on its object the player can set it.</summary>
public class Slider : Component, IPressHandler, IDragHandler
{
    [Copied]
    private float _value = 1;

    /// <summary>The widget of the full bar, of which the value's share is drawn.</summary>
    public Widget? Fill { get; set; }

    /// <summary>The widget behind the fill.</summary>
    public Widget? Track { get; set; }

    /// <summary>Kept at the end of the fill.</summary>
    public SceneObject? Thumb { get; set; }
    public SliderDirection Direction { get; set; }

    /// <summary>How many different values there are; 0 for any.</summary>
    public int Steps { get; set; }

    /// <summary>Called on every change, whoever made it.</summary>
    public Action<float>? Changed { get; set; }

    /// <summary>Called when the player lets go.</summary>
    public Action? Released { get; set; }

    public float Value
    {
        get => _value;
        set
        {
            var before = _value;
            SetSilently(value);
            if (_value != before)
                Announce();
        }
    }

    private bool IsVertical => Direction is SliderDirection.BottomToTop or SliderDirection.TopToBottom;
    private bool IsInverted => Direction is SliderDirection.RightToLeft or SliderDirection.TopToBottom;
    private Widget? Bar => Fill ?? Track ?? Get<Widget>();

    /// <summary>Sets the value without calling any handler.</summary>
    public void SetSilently(float value)
    {
        value = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
        _value = Steps > 1 ? MathF.Round(value * (Steps - 1)) / (Steps - 1) : value;
        if (Object is { IsPrototype: false })
            Refresh();
    }

    void IPressHandler.OnPress(bool isDown)
    {
        if (isDown)
            FollowPointer(isPress: true);
        else
            Released?.Invoke();
    }

    void IDragHandler.OnDrag(Vector2 delta) => FollowPointer(isPress: false);

    /// <summary>The part of the bar that is drawn, as shares of its length.</summary>
    private protected virtual (float Start, float Length) Span => (0, Value);

    /// <summary>The player holds the bar at a share of its length.</summary>
    private protected virtual void MoveTo(float share, bool isPress) => Value = share;

    private protected virtual void Announce() => Changed?.Invoke(_value);

    protected override void OnEnable()
    {
        Get<HitBox>()?.KeepsDrag = true;
        Refresh();
    }

    protected override void OnStart() => Refresh();

    private void Refresh()
    {
        var (start, length) = Span;
        var low = IsInverted ? 1 - start - length : start;
        if (Fill is Graphic { Mode: GraphicMode.Filled } filled)
            filled.FillAmount = length;
        else
            Fill?.DrawnShare = IsVertical ? new Rect(0, low, 1, length) : new Rect(low, 0, length, 1);
        if (Thumb is not { Parent: { } parent } || Bar is not { } bar)
            return;
        var tip = IsInverted ? low : low + length;
        var point = bar.LocalRect.At(IsVertical ? new Vector2(0.5f, tip) : new Vector2(tip, 0.5f));
        if (Matrix3x2.Invert(ToSlider(parent), out var toParent))
            Thumb.PlaceAt(Vector2.Transform(point, ToSlider(bar.Object) * toParent));
    }

    // World positions would not do: they all coincide while a window is still scaled to nothing.
    private Matrix3x2 ToSlider(SceneObject? part) =>
        part is null || part == Object ? Matrix3x2.Identity : Bounds2D.ToParent(part) * ToSlider(part.Parent);

    private void FollowPointer(bool isPress)
    {
        if (Bar is not { } bar || WindowRoot.Of(Object) is not { } root)
            return;
        var share =
            (bar.Object.InverseTransformPoint(root.ToWorld(Pointer.Position)).XY - bar.LocalRect.Min) / bar.Size;
        var along = IsVertical ? share.Y : share.X;
        MoveTo(IsInverted ? 1 - along : along, isPress);
    }
}
