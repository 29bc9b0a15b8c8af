namespace Fernreach.Client.Util.Visuals;

/// <summary>Shows the cell of its renderer's texture that the game clock has reached, bottom row first.</summary>
public class UvAnimator : Component
{
    public float tileX = 24f;
    public float tileY = 1f;
    public float fps = 10f;

    protected override void OnUpdate()
    {
        if (Get<SurfaceRenderer>() is not { SharedMaterial: not null } renderer)
            return;
        var cell = (int)(fps * Clock.Time) % (int)(tileX * tileY);
        renderer.Material.TextureScale = new Vector2(1f / tileX, 1f / tileY);
        renderer.Material.TextureOffset =
            new Vector2((int)(cell % tileX), (int)(cell / tileX)) * renderer.Material.TextureScale;
    }
}
