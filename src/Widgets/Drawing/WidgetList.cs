using System.Runtime.InteropServices;

namespace Fernreach.Widgets.Drawing;

/// <summary>A widget, hit box, scroll view or renderer with everything that it inherits from the objects above it.</summary>
internal struct PlacedPart
{
    public Component Part;
    public Matrix4x4 WorldToScreen;
    public ClipArea Clip;
    public float Alpha;
    public bool Grey;
    public bool IsOff;
    public int PanelDepth;
    public int Depth;

    public readonly Matrix3x2 ToScreen => (Part.Object.LocalToWorld * WorldToScreen).Flat();

    /// <summary>What can be seen of a rectangle in the part's own space, in screen pixels.</summary>
    public readonly Rect OnScreen(Rect local) => local.Through(ToScreen).Intersect(Clip.Bounds);

    public readonly bool Covers(Rect local, Vector2 pixel) =>
        Clip.Bounds.Contains(pixel)
        && Matrix3x2.Invert(ToScreen, out var toLocal)
        && local.Contains(Vector2.Transform(pixel, toLocal));
}

/// <summary>
/// The visible parts of windows from back to front. Drawing, the pointer and the tools all read this one order.
/// It is gathered afresh for each use, into memory that is kept.
/// </summary>
/// <param name="showsFeedback">Whether pressed buttons sink, which must not move their hit boxes.</param>
internal sealed class WidgetList(bool showsFeedback = false)
{
    private const float Invisible = 0.002f;

    // Shadows and outlines reach this far beyond their widgets.
    private const float Overhang = 32;

    private readonly List<PlacedPart> _parts = [];
    private readonly List<(int PanelDepth, int Depth, int Index)> _keys = [];
    private readonly List<PlacedPart> _sorted = [];
    private readonly List<Renderer> _models = [];
    private Camera? _windowCamera;

    public ReadOnlySpan<PlacedPart> Items => CollectionsMarshal.AsSpan(_sorted);

    public void Clear() => _sorted.Clear();

    /// <summary>Replaces the contents with all that is on the screen, camera by camera.</summary>
    public void CollectScreen()
    {
        Clear();
        foreach (var camera in Camera.All)
        {
            if (camera.Canvas is WindowRoot root)
                root.Collect(this);
            else if (camera.Target is null && WindowRoot.Of(camera.Object) is null)
                WorldWidgets.Collect(camera, this);
        }
    }

    /// <summary>Adds a subtree in front of what is there.</summary>
    public void Add(SceneObject top, in Matrix4x4 worldToScreen, Camera camera)
    {
        _windowCamera = camera.Canvas is WindowRoot ? camera : null;
        Visit(
            top,
            new PlacedPart
            {
                WorldToScreen = worldToScreen,
                Clip = ClipArea.None.Within(camera.PixelRect),
                Alpha = 1,
            }
        );
        _keys.Sort();
        foreach (var key in _keys)
            _sorted.Add(_parts[key.Index]);
        _keys.Clear();
        _parts.Clear();
    }

    public void Draw(DrawList list)
    {
        var (clip, parts) = (list.Clip, _sorted.Count);
        for (var i = 0; i < parts; i++)
        {
            ref readonly var placed = ref Items[i];
            (list.Clip, list.Grey) = (placed.Clip, placed.Grey);
            if (placed.Part is Widget widget)
                DrawWidget(list, widget, placed);
            else if (placed.Part is Renderer)
                i = DrawModels(list, i);
        }
        (list.Clip, list.Grey) = (clip, false);
    }

    private static void DrawWidget(DrawList list, Widget widget, in PlacedPart placed)
    {
        var toScreen = placed.ToScreen;
        if (widget is Polygon || widget.LocalRect.Grow(Overhang).Through(toScreen).Overlaps(placed.Clip.Bounds))
        {
            widget.IsOff = placed.IsOff;
            widget.Draw(list, toScreen, placed.Alpha);
        }
    }

    /// <summary>Draws a run of renderers together, so that they hide each other by distance, and returns its last index.</summary>
    private int DrawModels(DrawList list, int first)
    {
        var parts = Items;
        var next = first;
        for (
            ;
            next < parts.Length && parts[next].Part is Renderer renderer && parts[next].Clip == parts[first].Clip;
            next++
        )
            _models.Add(renderer);
        list.AddModels(CollectionsMarshal.AsSpan(_models), parts[first].WorldToScreen, parts[first].Alpha);
        _models.Clear();
        return next - 1;
    }

    private void Visit(SceneObject current, PlacedPart state)
    {
        var (ownAlpha, hasWidget) = (1f, false);
        foreach (var component in current.Components)
        {
            switch (component)
            {
                case WindowRoot root when root.Camera != _windowCamera:
                case Camera camera when camera != _windowCamera:
                    return;
                case Panel panel:
                    Enter(panel, ref state);
                    break;
                case Widget widget when !hasWidget:
                    (ownAlpha, hasWidget) = (widget.Enabled ? widget.Alpha : 1, true);
                    state.Depth += widget.Depth;
                    break;
                case Button button:
                    if (button.OffSprite.Length > 0)
                        state.IsOff |= button.LooksOff;
                    else
                        state.Grey |= button.LooksOff;
                    if (showsFeedback)
                        button.Sink(ref state.WorldToScreen);
                    break;
            }
        }
        if (state.Alpha < Invisible)
            return;
        foreach (var component in current.Components)
            if (component.IsActiveAndEnabled)
                Place(component, state);
        state.Alpha *= ownAlpha;
        foreach (var child in current.Children)
            if (child.IsActive)
                Visit(child, state);
    }

    private static void Enter(Panel panel, ref PlacedPart state)
    {
        state.PanelDepth += panel.Depth;
        state.Alpha *= panel.Enabled ? panel.Alpha : 0;
        if (!panel.Clips)
            return;
        state.Part = panel;
        var rect = panel.ClipRect.Through(state.ToScreen);
        var scale = panel.Height > 0 ? rect.Height / panel.Height : 0;
        state.Clip = state.Clip.Within(rect, panel.Softness * scale, panel.CornerRadius * scale);
    }

    private void Place(Component component, in PlacedPart state)
    {
        var alpha = state.Alpha * (component is Widget widget ? widget.Alpha : 1);
        // A model in a window stands on a drawn disc, which has a shadow of its own.
        var takesPart =
            component is Widget or HitBox or ScrollView
            || (component is Renderer and not BlobShadow && _windowCamera?.Sees(component.Object.Layer) == true);
        if (!takesPart || alpha < Invisible)
            return;
        _keys.Add((state.PanelDepth, state.Depth, _parts.Count));
        _parts.Add(state with { Part = component, Alpha = alpha });
    }
}
