namespace Fernreach.Client.World.Charts;

/// <summary>The tabs of the map window.</summary>
public enum MapWindowOpenType
{
    WorldMap,
    AreaMap,
}

/// <summary>The full-screen map: the world or the player's area, and beside it what is to be found in an area.</summary>
public sealed class JxWorldMapWindow : JxUIWindow
{
    [Bound]
    private JxWorldMapAreaPanel AreaPanel = null!;

    [Bound]
    private JxWorldMapWorldPanel WorldPanel = null!;

    [Bound]
    private JxMapAreaInfoPanel AreaInfoPanel = null!;

    // The marks of the two tabs.
    [Bound]
    private SceneObject WorldBtn = null!,
        AreaBtn = null!;

    public static void Create(MapWindowOpenType openType) =>
        JxUIWindowMgr
            .CreateWindow(JxWindowID.E_WINODW_ID_WORLD_MAP, "WorldMapWindow")
            ?.Require<JxWorldMapWindow>()
            .SetTab(openType);

    public static void OnCloseWindow() => JxUIWindowMgr.CloseWindow(JxWindowID.E_WINODW_ID_WORLD_MAP);

    /// <summary>Closes the map when an order to walk or travel was accepted.</summary>
    public static void CloseIf(bool? isUnderWay)
    {
        if (isUnderWay == true)
            OnCloseWindow();
    }

    public void SetTab(MapWindowOpenType openType)
    {
        bool isArea = openType == MapWindowOpenType.AreaMap;
        AreaBtn.IsActive = AreaPanel.Object.IsActive = isArea;
        WorldBtn.IsActive = WorldPanel.Object.IsActive = !isArea;
        int sceneId = JxSceneDataMgr.currentSceneId;
        if (isArea)
            AreaInfoPanel.Show(
                sceneId,
                JxSceneDataMgr.SharedInstance.GetMapInfo(sceneId)?.m_areaType ?? MapAreaType.Field,
                null
            );
        else
            WorldPanel.Show(ClickAreaCallBack, 0);
    }

    private void ClickAreaCallBack(int areaId, JxLocalRBAreaInfo? areaInfo, MapAreaType areaType) =>
        AreaInfoPanel.Show(areaId, areaType, areaInfo);
}
