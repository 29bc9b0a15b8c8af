namespace Fernreach.Widgets.Layout;

/// <summary>Measures the room that groups of widgets take.</summary>
public static class Bounds2D
{
    /// <summary>The rectangle around the shown widgets on and below an object, in its own space or in another's.</summary>
    public static Rect Of(SceneObject top, SceneObject? relativeTo = null)
    {
        Rect? bounds = null;
        var toTarget =
            relativeTo is null || relativeTo == top
                ? Matrix3x2.Identity
                : (top.LocalToWorld * relativeTo.WorldToLocal).Flat();
        Include(top, toTarget, ref bounds);
        return bounds ?? Rects.Of(toTarget.Translation, Vector2.Zero);
    }

    /// <summary>The rectangle around the children of an object in its space, or null when they show nothing.</summary>
    internal static Rect? OfChildren(SceneObject parent)
    {
        Rect? bounds = null;
        IncludeChildren(parent, Matrix3x2.Identity, ref bounds);
        return bounds;
    }

    // Local transforms are chained, so that a window can be measured while it is still scaled to nothing.
    internal static Matrix3x2 ToParent(SceneObject child) =>
        (
            Matrix4x4.CreateScale(child.LocalScale)
            * Matrix4x4.CreateFromQuaternion(child.LocalRotation)
            * Matrix4x4.CreateTranslation(child.LocalPosition)
        ).Flat();

    private static void Include(SceneObject current, in Matrix3x2 toTarget, ref Rect? bounds)
    {
        var clip = current.Get<Panel>() is { Clips: true } panel ? panel.ClipRect : (Rect?)null;
        if ((clip ?? (current.Get<Widget>() is { Enabled: true } widget ? widget.LocalRect : null)) is { } own)
            bounds = bounds?.Union(own.Through(toTarget)) ?? own.Through(toTarget);
        if (clip is null)
            IncludeChildren(current, toTarget, ref bounds);
    }

    private static void IncludeChildren(SceneObject parent, in Matrix3x2 toTarget, ref Rect? bounds)
    {
        foreach (var child in parent.Children)
            if (child.IsActive && !child.IsDoomed)
                Include(child, ToParent(child) * toTarget, ref bounds);
    }
}
