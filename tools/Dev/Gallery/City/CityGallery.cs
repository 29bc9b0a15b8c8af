namespace Fernreach.Dev.Gallery.City;

/// <summary>The main screen and the maps.</summary>
public static class CityGallery
{
    private const int MeadowWay = 110700001,
        Hearthfell = 110600004;

    [Shown]
    public static void MainScreen() =>
        JxCityLastChat.Create([
            new()
            {
                playerInfo = new() { name = "Brannoch" },
                chatStr = "anyone for the quarry? {3}",
            },
        ]);

    [Shown(Seconds = 2)]
    public static void Encounters(Game game)
    {
        var patch = OnMeadowWay(game)
            .Read(() => JxSceneDataMgr.SharedInstance.GetAllGrassInfoByCheckPoint(MeadowWay)[0].m_grassId);
        game.Run(() =>
        {
            JxMainPlayerController.SharedInstance!.Object.Position = JxSceneMgr
                .Instance!.GetGrassArea(patch)!
                .Position with
            {
                Y = 0,
            };
            Messenger.Broadcast(JxMacro.E_SHOW_FRIEND_SHOP_CITY_BTN, true);
        });
    }

    [Shown]
    public static void AreaMap(Game game) => OnMeadowWay(game).Click("MiniMap/Frame");

    [Shown]
    public static void WorldMap() => JxWorldMapWindow.Create(MapWindowOpenType.WorldMap);

    [Shown]
    public static void Legends(Game game) =>
        game.Edit(player =>
            {
                var log = player.Get<TaskLog>();
                log.Finish(log.MainTask!);
                log.OfKind(TaskKind.TASK_TYPE_SIDE).ForEach(task => log.Finish(task));
                player.Get<Whereabouts>().MoveTo(Hearthfell);
            })
            .Restart()
            .OnFoot()
            .Run(WorldMap);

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

    private static Game OnMeadowWay(Game game) =>
        game.Run(() => JxSceneDataMgr.TransmitToTargetForSceneId(MeadowWay)).WaitFor("Meadow Way").OnFoot();
}
