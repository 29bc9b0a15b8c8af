namespace Fernreach.Widgets.Scrolling;

/// <summary>Scrolls its panel towards a position, slowing down as it arrives.</summary>
public sealed class PanelSpring : Component
{
    private const float Arrived = 0.3f;

    /// <summary>The panel's local position at the end.</summary>
    public Vector2 Target { get; set; }
    public float Strength { get; set; } = 10;
    public Action? Finished { get; set; }

    public static PanelSpring Begin(Panel panel, Vector2 target, float strength = 10)
    {
        var spring = panel.Object.GetOrAdd<PanelSpring>();
        (spring.Target, spring.Strength, spring.Finished, spring.Enabled) = (target, strength, null, true);
        return spring;
    }

    /// <summary>Ends a running movement where it is, without its callback.</summary>
    public static void Stop(Panel panel) => panel.Get<PanelSpring>()?.Enabled = false;

    protected override void OnUpdate()
    {
        var left = Target - Object.LocalPosition.XY;
        Enabled = left.Length() > Arrived;
        Require<Panel>().ScrollBy(Enabled ? left * Easing.Spring(Strength, Clock.UnscaledDelta) : left);
        if (!Enabled)
            Finished?.Invoke();
    }
}
