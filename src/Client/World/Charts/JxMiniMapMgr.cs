namespace Fernreach.Client.World.Charts;

/// <summary>The small map on the main screen.</summary>
public partial class JxMiniMapMgr : Component
{
    public static JxMiniMapMgr? Instance => Pending.Feature<JxMiniMapMgr?>(null);

    public Texture? MapTex2D => Pending.Feature<Texture?>(null);

    public void SetMapAreaName(string name) => Pending.Feature();

    public void SetMapSprite(string icon) => Pending.Feature();
}
