namespace Fernreach.Widgets.Sprites;

/// <summary>A plain rectangle of colour: backdrops, dimming and rules.</summary>
public sealed class Box : Widget
{
    /// <summary>When set, the box fades from its colour at the top to this one, whose alpha multiplies the widget's.</summary>
    public Color? BottomColor { get; set; }

    protected internal override void Draw(DrawList list, in Matrix3x2 toScreen, float alpha)
    {
        var top = Shade(Color, alpha);
        list.AddRect(
            null,
            DrawnRect,
            Rects.Unit,
            BottomColor is { } bottom ? Shade(bottom, alpha * bottom.A) : top,
            top,
            toScreen
        );
    }
}
