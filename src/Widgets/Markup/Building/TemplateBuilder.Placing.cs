/*
 * Turns the finished layout boxes into local positions, component sizes, screen anchors and
 * depths. Place runs the steps in a fixed order: Fit records an origin for each object,
 * ShareParentOrigin changes some of them, and only then are positions written as the difference
 * between an object's origin and its parent's. Anchors and depths follow once everything stands in
 * its place.
 */
namespace Fernreach.Widgets.Markup.Building;

internal sealed partial class TemplateBuilder
{
    /// <summary>Where the layout puts each object's origin, measured from the template's centre with y up.</summary>
    private readonly Dictionary<SceneObject, Vector2> origins = [];

    /// <summary>
    /// Boxes count y downwards and objects count it upwards.
    /// </summary>
    private static Vector2 Upright(Vector2 point) => new(point.X, -point.Y);

    private void Place(List<Element> elements)
    {
        var placed = elements.FindAll(element => element is { Box: not null, Object: not null });
        foreach (var element in placed)
            origins[element.Object!] = Fit(element, element.Box!);
        // Needs all origins recorded, and must end before positions are written, because children
        // measure theirs from the origin changed here.
        placed.ForEach(ShareParentOrigin);
        foreach (var element in placed)
        {
            var made = element.Object!;
            var shift = element.Node.Take("pos") is { } position ? ValueReader.ReadVector3(position, 0) : default;
            made.LocalPosition =
                shift + (made == root ? default : new Vector3(origins[made] - OriginOf(made.Parent!), 0));
        }
        elements.ForEach(Anchor);
        KeepWrittenOrder(placed.FindAll(element => element.Widget != null || Containers.ContainsKey(element.Node.Tag)));
    }

    /// <summary>
    /// An object without an origin of its own counts as lying at that of its nearest ancestor with
    /// one.
    /// </summary>
    private Vector2 OriginOf(SceneObject made) =>
        origins.TryGetValue(made, out var origin) ? origin : OriginOf(made.Parent!);

    /// <summary>Code that rewinds a scroll view by zeroing its position needs a panel that starts at zero.</summary>
    private void ShareParentOrigin(Element element)
    {
        if (element.Node.Take("origin") is not { } origin)
            return;
        var made = element.Object!;
        if (origin.Text != "parent" || element.Widget != null || made == root)
            throw origin.Error("origin=\"parent\" is for a Panel or Node inside the template");
        // The clip centre takes up what the origin gives away: a panel at (30, -10) under a parent
        // at (0, 0) moves to (0, 0) and its clip centre shifts by (30, -10), so the same area
        // stays visible.
        made.Get<Panel>()?.ClipRegion += new Vector4(origins[made] - OriginOf(made.Parent!), 0, 0);
        origins[made] = OriginOf(made.Parent!);
    }

    /// <summary>Hands an element's components their sizes and says where its origin is.</summary>
    private static Vector2 Fit(Element element, LayoutBox box)
    {
        var share = element.Pivot.Fraction();
        // Pivot fractions count y from the bottom, hence 1 - share.Y. A box at (10, 20) of size
        // (100, 40) with the fraction (0, 1) has its origin at (10, -20).
        var origin = Upright(box.Position + box.Size * new Vector2(share.X, 1 - share.Y));
        foreach (var component in element.Components)
        {
            switch (component)
            {
                case Widget widget:
                    (widget.Size, widget.Pivot) = (box.Size, element.Pivot);
                    break;
                case Panel panel:
                    panel.ClipRegion = new((new Vector2(0.5f) - share) * box.Size, box.Size.X, box.Size.Y);
                    break;
                case HitBox hitBox when element.Widget == null:
                    (hitBox.Size, hitBox.Center) = (box.Size, (new Vector2(0.5f) - share) * box.Size);
                    break;
                case Table table:
                    (table.Columns, table.Padding) = (box.Flow == Flow.Row ? 0 : 1, box.Gap);
                    origin = Upright(box.Position + box.Padding.Start);
                    break;
                case Grid grid when box.Cell != Vector2.Zero:
                    (grid.CellWidth, grid.CellHeight) = (box.Cell.X + box.Gap.X, box.Cell.Y + box.Gap.Y);
                    grid.PerLine = box.IsOneLine ? 0 : box.Columns;
                    origin = Upright(box.FirstCell);
                    // Grid spreads its cells around its pivot, so the origin moves by the same
                    // share of the full line. Four columns 90 apart, centred, shift it by 3 * 90 *
                    // 0.5 = 135: a full line still starts at the first cell, and a shorter one
                    // stays in the middle.
                    if (box.IsOneLine && box.Align[LayoutBox.X] is { } side and (Placing.Center or Placing.End))
                    {
                        grid.Pivot = side == Placing.Center ? Pivot.Top : Pivot.TopRight;
                        origin.X += (box.Columns - 1) * grid.CellWidth * grid.Pivot.Fraction().X;
                    }
                    break;
            }
        }
        return origin;
    }

    /// <summary>What is docked in a screen follows that edge when the window has another shape than the design.</summary>
    private static void Anchor(Element screen)
    {
        if (screen.Node.Take("screen")?.Flag != true)
            return;
        foreach (var docked in screen.Children.Where(child => child.Box?.Dock is not (null or Dock.Center)))
        {
            var box = docked.Box!;
            bool Fills(int axis) => box.Dock == Dock.Fill || box.Wanted[axis].Kind == ExtentKind.Share;

            var objects = docked.Subtree().Select(element => element.Object).OfType<SceneObject>().Distinct().ToList();
            // The docked element may be mere layout with several objects below it. Just the
            // outermost ones get an anchor, since an object inside another already moves with it.
            foreach (var top in objects.Where(made => !objects.Exists(other => other != made && made.IsInside(other))))
            {
                var anchor = top.Add<ScreenAnchor>();
                anchor.Side = box.Dock == Dock.Fill ? Pivot.Center : (Pivot)box.Dock!;
                if (top == docked.Object)
                    anchor.Stretch =
                        (Fills(LayoutBox.X) ? Axes.Horizontal : 0) | (Fills(LayoutBox.Y) ? Axes.Vertical : 0);
            }
        }
    }

    /// <summary>Things are drawn in hierarchy order. Where names that are paths have changed it, depths restore the written one.</summary>
    private void KeepWrittenOrder(List<Element> elements)
    {
        var order = root.Subtree(includeInactive: true).Index().ToDictionary(entry => entry.Item, entry => entry.Index);
        int DepthOf(SceneObject? made) => made == null ? 0 : (made.Get<Widget>()?.Depth ?? 0) + DepthOf(made.Parent);

        var drawn = new List<Element>();
        foreach (var element in elements)
        {
            var made = element.Object!;
            // Earlier objects inside this one are passed over: raising it would raise them equally
            // and never close the gap.
            foreach (
                var earlier in drawn.Where(earlier =>
                    earlier.Box!.Overlaps(element.Box!) && !earlier.Object!.IsInside(made)
                )
            )
            {
                // Equal depths suffice if the hierarchy already draws this object later; otherwise
                // it needs one more. An earlier depth of 2 against 0 here lacks 2, or 3 when the
                // earlier object comes later in the hierarchy.
                int lacking = DepthOf(earlier.Object) - DepthOf(made) + (order[earlier.Object!] > order[made] ? 1 : 0);
                if (lacking > 0)
                    (made.Get<Widget>() ?? made.Add<Widget>(widget => widget.Size = default)).Depth += lacking;
            }
            if (element.Widget is Graphic or Box)
                drawn.Add(element);
        }
    }
}
