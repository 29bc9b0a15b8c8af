namespace Fernreach.Dev.Gallery.City;

/// <summary>The main screen and the maps.</summary>
public static class CityGallery
{
    [Shown]
    public static void MainScreen() =>
        JxCityLastChat.Create([
            new()
            {
                playerInfo = new() { name = "Brannoch" },
                chatStr = "anyone for the quarry? {3}",
            },
        ]);

    [Shown(Save = PreparedSave.FirstRoute, Seconds = 2)]
    public static void Encounters(Game game) =>
        game.Run(() =>
        {
            int grassId = JxSceneDataMgr
                .SharedInstance.GetAllGrassInfoByCheckPoint(JxSceneDataMgr.currentSceneId)[0]
                .m_grassId;
            JxMainPlayerController.SharedInstance!.Object.Position = JxSceneMgr
                .Instance!.GetGrassArea(grassId)!
                .Position with
            {
                Y = 0,
            };
            Messenger.Broadcast(JxMacro.E_SHOW_FRIEND_SHOP_CITY_BTN, true);
        });

    [Shown]
    public static void AreaMap(Game game) => game.Click("MiniMap/Frame");

    [Shown]
    public static void WorldMap() => JxWorldMapWindow.Create(MapWindowOpenType.WorldMap);

    [Shown]
    public static void BranchMap()
    {
        var area = JxSceneDataMgr.SharedInstance.MapInfoList.First(info => info.m_areaType == MapAreaType.Special);
        JxBranchMapWindow.Create(
            JxBranchMapDataMgr.Instance.GetBranchMapInfo(area.m_areaId)!,
            BranchMapOpenType.Current
        );
    }

    [Shown]
    public static void ModeHub(Game game) => game.Click("Adventure");
}
