namespace Fernreach.Client.Ui.Motion;

/// <summary>Once, at the start: evens out the scale of a clipping panel and fits its clip region to the screen.</summary>
public sealed class SubPanelPosition : Component
{
    /// <summary>The way the panel scrolls; it is fitted across that.</summary>
    public ScreenDirection screenDirection;

    /// <summary>The screen height (horizontal) or width (vertical) in pixels that the clip region was made for.</summary>
    public float size;

    public enum ScreenDirection
    {
        horizontal,
        vertical,
    }

    protected override void OnStart()
    {
        var isHorizontal = screenDirection == ScreenDirection.horizontal;
        var even = new Vector3(isHorizontal ? Object.WorldScale.X : Object.WorldScale.Y);
        if (!Vector3.Any(Object.WorldScale, 0))
            Rescale(even / Object.WorldScale);
        Require<Panel>().Size *= isHorizontal
            ? new Vector2(1, Screen.Height / size)
            : new Vector2(Screen.Width / size, 1);
    }

    // The content is scaled back, so that it keeps its place and size on the screen.
    private void Rescale(Vector3 factor)
    {
        Object.LocalScale *= factor;
        if (Object.Children is [var content, ..])
            (content.LocalScale, content.LocalPosition) = (content.LocalScale / factor, content.LocalPosition / factor);
    }
}
