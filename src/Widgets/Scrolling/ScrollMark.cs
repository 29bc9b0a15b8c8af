namespace Fernreach.Widgets.Scrolling;

/// <summary>On the object of a vertical scroll view: a thin bar at its right edge that shows how much there is to read.</summary>
public sealed class ScrollMark : Widget
{
    private const float Thickness = 4;
    private const float ShortestShare = 0.12f;

    private static readonly Color Tint = Color.FromRgb(0xB4B2A8);

    // Around the origin, yet over the clip window wherever scrolling has taken it.
    public override Vector2 Size => Window.Size + 2 * Vector2.Abs(Window.Center);

    private Rect Window => Get<Panel>()?.ClipRect ?? default;

    protected internal override void Draw(DrawList list, in Matrix3x2 toScreen, float alpha)
    {
        if (Get<ScrollView>() is not { CanMove: true } view)
            return;
        var track = view.View;
        var share = Math.Clamp(track.Height / view.ContentBounds.Height, ShortestShare, 1);
        var height = track.Height * share;
        var top = track.YMax - (track.Height - height) * view.Amount.Y;
        var color = Shade(Tint, alpha);
        var bar = new Rect(track.XMax - Thickness, top - height, Thickness, height);
        list.AddRect(null, bar, Rects.Unit, color, color, toScreen);
    }
}
