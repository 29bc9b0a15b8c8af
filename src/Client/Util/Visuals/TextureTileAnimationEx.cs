namespace Fernreach.Client.Util.Visuals;

/// <summary>Steps through a grid of cells in its renderer's texture, left to right and top row first. No cell is skipped.</summary>
public class TextureTileAnimationEx : Component
{
    public int XTile = 1;
    public int YTile = 1;
    public float interval = 0.05f;
    public bool loop = true;

    /// <summary>Animates the material that the renderer shares instead of a copy of its own.</summary>
    public bool share;

    private Material? material;
    private float m_timer;
    private int index;

    protected override void OnEnable() => (m_timer, index) = (interval, 0);

    protected override void OnStart()
    {
        material = share ? Require<SurfaceRenderer>().SharedMaterial : Require<SurfaceRenderer>().Material;
        material?.TextureScale = new Vector2(1f / XTile, 1f / YTile);
    }

    protected override void OnUpdate()
    {
        m_timer -= Clock.Delta;
        if (m_timer >= 0)
            return;
        if (index < XTile * YTile - 1)
            index++;
        else if (loop)
            index = 0;
        else
            Enabled = false;
        m_timer = Math.Max(interval, Clock.Delta);
        material?.TextureOffset = new Vector2(index % XTile, YTile - 1 - index / XTile) / new Vector2(XTile, YTile);
    }
}
