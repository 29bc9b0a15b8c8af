namespace Fernreach.Widgets;

/// <summary>Operations on whole objects, callable on an object or on any of its components.</summary>
public static class WidgetExtensions
{
    /// <summary>The alpha of the object's panel, else of its widget, else 1.</summary>
    public static float GetAlpha(this Destroyable target) =>
        target.Owner().Get<Panel>()?.Alpha ?? target.Owner().Get<Widget>()?.Alpha ?? 1;

    /// <summary>Fades an object with everything below it. One with neither panel nor widget is given a panel.</summary>
    public static void SetAlpha(this Destroyable target, float alpha)
    {
        var owner = target.Owner();
        if (owner.Get<Panel>() is null && owner.Get<Widget>() is { } widget)
            widget.Alpha = alpha;
        else
            owner.GetOrAdd<Panel>().Alpha = alpha;
    }

    internal static SceneObject Owner(this Destroyable target) => target as SceneObject ?? ((Component)target).Object;

    /// <summary>Moves an object within the plane of its parent.</summary>
    internal static void PlaceAt(this SceneObject target, Vector2 position) =>
        target.LocalPosition = position.WithZ(target.LocalPosition.Z);

    /// <summary>1 along each of the axes, else 0.</summary>
    internal static Vector2 Mask(this Axes axes) =>
        new((axes & Axes.Horizontal) != 0 ? 1 : 0, (axes & Axes.Vertical) != 0 ? 1 : 0);
}
