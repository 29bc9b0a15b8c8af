namespace Fernreach.Widgets.Layout;

/// <summary>Keeps an object that was laid out for the design size at its distance from a screen edge on any screen shape.</summary>
public sealed class ScreenAnchor : Component
{
    [Copied]
    private Vector2 _extra;

    public Pivot Side { get; set; } = Pivot.Center;

    /// <summary>The axes along which the object's widget, panel and hit box grow with the screen.</summary>
    public Axes Stretch { get; set; }

    protected override void OnEnable() => Follow();

    protected override void OnLateUpdate() => Follow();

    // Only the change is applied, so that game code can move the object too.
    private void Follow()
    {
        var extra = WindowRoot.Of(Object)?.Size - new Vector2(Screen.DesignWidth, Screen.DesignHeight) ?? _extra;
        var change = extra - _extra;
        if (change == Vector2.Zero)
            return;
        _extra = extra;
        var (growth, widget) = (change * Stretch.Mask(), Get<Widget>());
        var middle = new Vector2(0.5f);
        var shift =
            (change - growth) * (Side.Fraction() - middle) + growth * ((widget?.Pivot.Fraction() ?? middle) - middle);
        Object.LocalPosition += shift.WithZ();
        widget?.Size += growth;
        Get<Panel>()?.Size += growth;
        if (Get<HitBox>() is { FollowsWidget: false } box)
            box.Size += growth;
    }
}
