namespace Fernreach.Widgets;

/// <summary>A layer of a window: it raises, fades and, if asked, clips everything below it.</summary>
public sealed class Panel : Component
{
    /// <summary>Added to the depths of the panels above; outranks the depth of any widget.</summary>
    public int Depth { get; set; }

    public float Alpha
    {
        get;
        set => field = Math.Clamp(value, 0, 1);
    } = 1;

    public bool Clips { get; set; }

    /// <summary>Centre x, centre y, width and height of the clip window before scrolling.</summary>
    public Vector4 ClipRegion { get; set; } = new(0, 0, Screen.DesignWidth, Screen.DesignHeight);

    /// <summary>How far scrolling has moved the clip window over the content.</summary>
    public Vector2 ClipOffset { get; set; }

    /// <summary>The width of the band in which content fades out towards the edges.</summary>
    public Vector2 Softness { get; set; }
    public float CornerRadius { get; set; }

    public Vector2 Size
    {
        get => new(ClipRegion.Z, ClipRegion.W);
        set => ClipRegion = ClipRegion with { Z = value.X, W = value.Y };
    }

    public float Width => ClipRegion.Z;
    public float Height => ClipRegion.W;

    /// <summary>The clip window in the panel's own space.</summary>
    public Rect ClipRect => Rect.FromCenter(ClipRegion.AsVector2() + ClipOffset, Size);

    /// <summary>Moves the content while the clip window stays where it is on the screen.</summary>
    public void ScrollBy(Vector2 distance)
    {
        Object.LocalPosition += new Vector3(distance, 0);
        ClipOffset -= distance;
    }

    public void ScrollTo(Vector2 position) => ScrollBy(position - Object.LocalPosition.AsVector2());

    /// <summary>Stops any movement and sets both position and clip offset to zero.</summary>
    public void ScrollToOrigin()
    {
        Get<ScrollView>()?.Stop();
        PanelSpring.Stop(this);
        Object.LocalPosition = Vector3.Zero;
        ClipOffset = Vector2.Zero;
    }
}
