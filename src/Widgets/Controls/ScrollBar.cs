namespace Fernreach.Widgets.Controls;

/// <summary>Shows which part of a scroll view's content is in view, and moves it. It fades out while everything fits.</summary>
public sealed class ScrollBar : Slider
{
    private const float ShortestBar = 0.08f;

    private float _grip;

    public ScrollBar() => Direction = SliderDirection.TopToBottom;

    /// <summary>The length of the bar as a share of its track.</summary>
    public float BarSize { get; set; } = 1;

    /// <summary>The view that it moves, whether the player or code sets its value.</summary>
    internal ScrollView? View { get; set; }

    private protected override (float Start, float Length) Span => (Value * (1 - BarSize), BarSize);

    internal void Show(float amount, float shownShare)
    {
        BarSize = Math.Max(shownShare, ShortestBar);
        SetSilently(amount);
        Object.SetAlpha(shownShare < 1 ? 1 : 0);
    }

    private protected override void MoveTo(float share, bool isPress)
    {
        if (isPress)
            _grip = share - Span.Start is >= 0 and var grip && grip <= BarSize ? grip : BarSize / 2;
        if (BarSize < 1)
            Value = (share - _grip) / (1 - BarSize);
    }

    private protected override void Announce()
    {
        View.OrNull()?.SetAmount(Value, Value);
        base.Announce();
    }
}
