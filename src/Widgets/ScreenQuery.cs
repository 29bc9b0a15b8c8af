namespace Fernreach.Widgets;

/// <summary>A text on the screen.</summary>
/// <param name="Rect">The part of its letters that is not clipped away, in pixels.</param>
/// <param name="FontSize">The size of its letters, in pixels.</param>
/// <param name="IsFading">It reaches into the soft edge of its panel, or something lies over part of it.</param>
/// <param name="IsCovered">Something drawn later, such as a popup's dimming, lies over all of it.</param>
public readonly record struct ShownText(
    Label Label,
    string Text,
    Rect Rect,
    float FontSize,
    bool IsFading,
    bool IsCut,
    bool IsCovered
);

/// <summary>A hit box that answers taps, and a pixel at which the pointer reaches it.</summary>
public readonly record struct Tappable(HitBox Box, Vector2 Point);

/// <summary>What a player sees and can tap, from back to front. Pixels are those of <see cref="Input"/>.</summary>
public static class ScreenQuery
{
    private const float CoveringAlpha = 0.35f;
    private const float DimmingAlpha = 0.05f;

    // A box that takes more of the screen than this is a backdrop, not the button of a text in front of it.
    private const float LargestButtonShare = 0.25f;

    private static readonly WidgetList Covering = new();
    private static readonly float[] Probes = [0.5f, 0.25f, 0.75f, 0.04f, 0.96f];

    public static List<ShownText> Texts()
    {
        var parts = Collect();
        var texts = new List<ShownText>();
        for (var i = 0; i < parts.Length; i++)
        {
            if (parts[i].Part is not Label label || string.IsNullOrWhiteSpace(label.PlainText))
                continue;
            if (parts[i].OnScreen(label.PrintedRect) is { IsEmpty: false } rect)
                texts.Add(
                    new ShownText(
                        label,
                        label.PlainText,
                        rect,
                        label.Layout.Format.Size * label.DrawnScale(parts[i].ToScreen),
                        IsFading(label.PrintedRect.Through(parts[i].ToScreen), parts[i].Clip)
                            || IsTouched(rect, parts.AsSpan(i + 1)),
                        label.IsCut,
                        IsCovered(rect, parts.AsSpan(i + 1))
                    )
                );
        }
        return texts;
    }

    /// <param name="underCovers">As if there were no <see cref="PassingCover"/>.</param>
    public static List<Tappable> Tappables(bool underCovers = false)
    {
        var parts = Collect();
        if (underCovers)
            parts = Array.FindAll(parts, placed => placed.Part.GetInParents<PassingCover>() == null);
        var found = new List<Tappable>();
        foreach (var placed in parts)
            if (
                placed.Part is HitBox { Responds: true } box
                && Probe(parts, placed.OnScreen(box.LocalRect), hit => hit == box) is { } point
            )
                found.Add(new Tappable(box, point));
        return found;
    }

    /// <summary>The pictures on the screen, with the part of each that is not clipped away.</summary>
    /// <param name="includesCovered">Also those that something else hides.</param>
    public static List<(Widget Widget, Rect Rect)> Pictures(bool includesCovered)
    {
        var parts = Collect();
        var pictures = new List<(Widget, Rect)>();
        for (var i = 0; i < parts.Length; i++)
            if (
                parts[i] is { Part: Graphic { Source: not null } picture, Alpha: >= CoveringAlpha }
                && RectOf(parts[i]) is { IsEmpty: false } rect
                && (includesCovered || !IsCovered(rect, parts.AsSpan(i + 1)))
            )
                pictures.Add((picture, rect));
        return pictures;
    }

    /// <summary>A pixel on an object at which a tap reaches it or the button that it belongs to; null when there is none.</summary>
    public static Vector2? TapPoint(SceneObject target)
    {
        var parts = Collect();
        if (target.Get<HitBox>() is { } own && (own.Responds || own.IsDeaf || !own.Enabled))
            return own.Responds && RectOf(parts, target) is { } area ? Probe(parts, area, hit => hit == own) : null;
        if (RectOf(parts, target) is not { } rect)
            return null;
        return Probe(parts, rect, hit =>
            hit.Responds && (hit.Object.IsInside(target) || IsButtonOf(parts, hit, target))
        );
    }

    /// <summary>The rectangle of an object's hit box or widget, else around those below it; null when none is shown.</summary>
    public static Rect? RectOf(SceneObject target) => RectOf(Collect(), target);

    /// <summary>
    /// Adds the pixels that a window's texts and pictures cover, without the large ones, such as its backdrop. Cheap
    /// enough to be asked several times a second.
    /// </summary>
    public static void AddCovered(WindowRoot window, List<Rect> areas)
    {
        window.Collect(Covering);
        foreach (ref readonly var placed in Covering.Items)
        {
            if (placed.Alpha < CoveringAlpha || placed.Part is not (Box or Graphic { Source: not null } or Label))
                continue;
            var area = placed.Part is Label label ? placed.OnScreen(label.PrintedRect) : RectOf(placed);
            var share = area.Size / Screen.Size;
            if (!area.IsEmpty && share.X * share.Y < LargestButtonShare)
                areas.Add(area);
        }
        Covering.Clear();
    }

    private static PlacedPart[] Collect()
    {
        var list = new WidgetList();
        list.CollectScreen();
        return list.Items.ToArray();
    }

    private static Rect? RectOf(PlacedPart[] parts, SceneObject target)
    {
        var shown = parts.Where(placed => placed.Part.Object.IsInside(target) && !RectOf(placed).IsEmpty).ToList();
        var own = shown
            .Where(placed => placed.Part.Object == target)
            .OrderBy(placed => placed.Part is not HitBox)
            .Take(1)
            .ToList();
        return shown.Count == 0
            ? null
            : (own.Count > 0 ? own : shown).Select(RectOf).Aggregate((all, next) => all.Union(next));
    }

    private static Rect RectOf(PlacedPart placed) =>
        placed.Part switch
        {
            HitBox box => placed.OnScreen(box.LocalRect),
            Widget widget => placed.OnScreen(widget.LocalRect),
            ScrollView view => placed.OnScreen(view.Panel.ClipRect),
            _ => default,
        };

    private static bool IsButtonOf(PlacedPart[] parts, HitBox box, SceneObject target)
    {
        var above = target.GetInParents<HitBox>();
        if (above == box || above is { Enabled: false })
            return above == box;
        var size = RectOf(Array.Find(parts, placed => placed.Part == box)).Size / Screen.Size;
        return box.Object.Parent is { } parent && target.IsInside(parent) && size.X * size.Y < LargestButtonShare;
    }

    private static Vector2? Probe(PlacedPart[] parts, Rect rect, Func<HitBox, bool> accepts)
    {
        if (rect.IsEmpty)
            return null;
        foreach (var y in Probes)
        foreach (var x in Probes)
            if (
                rect.At(new Vector2(x, y)) is var point
                && WidgetPicker.Pick(parts, point).Box is { } hit
                && accepts(hit)
            )
                return point;
        return null;
    }

    private static bool IsFading(Rect rect, in ClipArea clip) =>
        clip.Softness != Vector2.Zero
        && Rect.FromMinMax(clip.Mask.Min + clip.Softness, clip.Mask.Max - clip.Softness) is var clear
        && !(clear.Grow(1).Contains(rect.Min) && clear.Grow(1).Contains(rect.Max));

    private static bool IsCovered(Rect rect, ReadOnlySpan<PlacedPart> later)
    {
        foreach (var placed in later)
            if (
                IsSolid(placed, CoveringAlpha)
                && RectOf(placed).Grow(1) is var cover
                && cover.Contains(rect.Min)
                && cover.Contains(rect.Max)
            )
                return true;
        return false;
    }

    private static bool IsTouched(Rect rect, ReadOnlySpan<PlacedPart> later)
    {
        foreach (var placed in later)
            if (IsSolid(placed, DimmingAlpha) && RectOf(placed).Overlaps(rect))
                return true;
        return false;
    }

    // Only a surface that also stops the pointer counts: frames and highlights are mostly see-through.
    private static bool IsSolid(in PlacedPart placed, float leastAlpha) =>
        placed.Part is Box or Graphic { Source: not null }
        && placed.Alpha >= leastAlpha
        && (placed.Part is Box || placed.Part.Get<HitBox>() is { Enabled: true });
}
