namespace Fernreach.Widgets.Scrolling;

/// <summary>On the content of a scroll view: after each drag, springs the view so that one child lies in its middle.</summary>
public sealed class CenterOnChild : Component
{
    public float Strength { get; set; } = 8;

    /// <summary>Called with the chosen child as the spring sets off.</summary>
    public Action<SceneObject>? Centered { get; set; }

    /// <summary>Called when the spring has arrived.</summary>
    public Action? Finished { get; set; }

    public SceneObject? Current { get; private set; }

    private ScrollView? View => GetInParents<ScrollView>();

    /// <summary>Centres the child that is nearest to the middle.</summary>
    public void Recenter() => Land(Vector2.Zero);

    public void CenterOn(SceneObject child)
    {
        if (View is not { } view)
            return;
        view.Stop();
        Current = child;
        var target = view.Object.LocalPosition.XY - OffsetOf(child, view);
        PanelSpring.Begin(view.Panel, target, Strength).Finished = () => Finished?.Invoke();
        Centered?.Invoke(child);
    }

    /// <summary>Centres the child that would be nearest to the middle after the content had moved on by a distance.</summary>
    internal void Land(Vector2 distance)
    {
        if (View is { } view && Candidates().MinBy(child => (OffsetOf(child, view) + distance).Length()) is { } nearest)
            CenterOn(nearest);
    }

    /// <summary>Centres the next child in a direction.</summary>
    public void Step(Vector2 direction)
    {
        var view = View!;
        var from = Current == null ? Vector2.Zero : OffsetOf(Current, view);
        float Ahead(SceneObject child) => Vector2.Dot(OffsetOf(child, view) - from, direction);
        if (Candidates().Where(child => Ahead(child) > 1).MinBy(Ahead) is { } next)
            CenterOn(next);
    }

    protected override void OnStart()
    {
        if (Current != null)
            return;
        if (Get<Arranger>() is { Enabled: true } pending)
            pending.Arrange();
        Recenter();
    }

    private static Vector2 OffsetOf(SceneObject child, ScrollView view)
    {
        var position = Vector2.Zero;
        for (var step = child; step is not null && step != view.Object; step = step.Parent)
            position = Vector2.Transform(position, Bounds2D.ToParent(step));
        return (position - view.Panel.ClipRect.Center) * view.Movement.Mask();
    }

    private IEnumerable<SceneObject> Candidates() => Object.Children.Where(child => child.IsActive && !child.IsDoomed);
}
