namespace Fernreach.Widgets.Pointers;

/// <summary>What lies under a pixel: the topmost hit box, and the topmost scroll view above that box.</summary>
internal readonly record struct Pick(HitBox? Box, ScrollView? Area)
{
    /// <summary>The view that a movement here scrolls: the innermost along that axis, else the innermost that can move at all.</summary>
    public ScrollView? ScrollerFor(Axes direction)
    {
        var first = Area ?? RelayedView();
        ScrollView? other = null;
        for (var view = first; view != null; view = view.Object.Parent?.GetInParents<ScrollView>())
        {
            if (!view.CanMove)
                continue;
            if ((view.Movement & direction) != 0)
                return view;
            other ??= view;
        }
        return other;
    }

    private ScrollView? RelayedView()
    {
        if (Box == null || Box.KeepsDrag)
            return null;
        var relay = Box.Get<DragRelay>();
        return relay is { Enabled: false } ? null : relay?.Target.OrNull() ?? Box.GetInParents<ScrollView>();
    }
}

/// <summary>Finds what the pointer reaches.</summary>
internal static class WidgetPicker
{
    private static readonly WidgetList Everything = new();

    public static Pick Pick(Vector2 pixel, SceneObject? ignored = null) => Pick(pixel, ignored, seesThrough: false);

    /// <summary>What the pointer would reach if no <see cref="PassingCover"/> lay over it.</summary>
    public static Pick PickUnderCovers(Vector2 pixel) => Pick(pixel, ignored: null, PassingCover.IsAny);

    public static Pick Pick(
        ReadOnlySpan<PlacedPart> parts,
        Vector2 pixel,
        SceneObject? ignored = null,
        bool seesThrough = false
    )
    {
        ScrollView? area = null;
        for (var i = parts.Length - 1; i >= 0; i--)
        {
            ref readonly var placed = ref parts[i];
            if (ignored is not null && placed.Part.Object.IsInside(ignored))
                continue;
            if (
                placed.Part is HitBox box
                && placed.Covers(box.LocalRect, pixel)
                && !(seesThrough && box.GetInParents<PassingCover>() != null)
            )
                return new Pick(box, area);
            if (area is null && placed.Part is ScrollView view && placed.Covers(view.Panel.ClipRect, pixel))
                area = view;
        }
        return new Pick(null, area);
    }

    private static Pick Pick(Vector2 pixel, SceneObject? ignored, bool seesThrough)
    {
        Everything.CollectScreen();
        var pick = Pick(Everything.Items, pixel, ignored, seesThrough);
        Everything.Clear();
        return pick;
    }
}
