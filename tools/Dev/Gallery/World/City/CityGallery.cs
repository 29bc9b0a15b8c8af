/*
 * Shows the main city screen at various levels and with various buttons, together with the area,
 * world and branch maps. Scenes that depend on saved progress edit the player, restart so that the
 * client loads the change, and then go on foot. Others alter only the client's data and broadcast
 * a message so that the screen redraws. OnMeadowWay and AtLevel hold the steps that several scenes
 * share.
 */
namespace Fernreach.Dev.Gallery.World.City;

/// <summary>The main screen and the maps.</summary>
public static class CityGallery
{
    private const int MeadowWay = 110700001,
        Hearthfell = 110600004;
    /// <summary>
    /// Distance kept from the middle of a grass patch, so that the hero stands next to it and not
    /// in it.
    /// </summary>
    private const float BesideGrass = 6;

    [Shown]
    public static void MainScreen() =>
        JxCityLastChat.Create([
            new()
            {
                playerInfo = new() { name = "Brannoch" },
                chatStr = "anyone for the quarry? {3}",
            },
        ]);

    [Shown(Save = PreparedSave.FirstRoute, OwnDeeds = ["TaskPage/Tasks/", "1_TaskButton/RedPoint"])]
    public static void ReadyTasks(Game game) =>
        game.Edit(player =>
            {
                // Raises every daily task's progress to its own target, so a task with target 3
                // gets progress 3. The tasks are thus ready to be claimed but not yet finished,
                // and the restart brings this to the screen.
                var log = player.Get<TaskLog>();
                log.OfKind(TaskKind.TASK_TYPE_DAY).ForEach(task => log.Edit(task).progress = task.target);
            })
            .Restart()
            .OnFoot();

    [Shown(Seconds = 4)]
    public static void Encounters(Game game)
    {
        // The patch id is read after arriving on Meadow Way, and the first patch of the list is
        // used; an empty list would throw.
        var patch = OnMeadowWay(game)
            .Read(() => JxSceneDataMgr.SharedInstance.GetAllGrassInfoByCheckPoint(MeadowWay)[0].m_grassId);
        game.Run(() =>
        {
            // The with expression binds tighter than the plus, so the height is set to 0 first and
            // the sideways shift is added after. A patch at height 2 thus puts the hero at height
            // 0, 6 to the right.
            JxMainPlayerController.SharedInstance!.Object.Position =
                JxSceneMgr.Instance!.GetGrassArea(patch)!.Position with { Y = 0 } + Vector3.Right * BesideGrass;
            Messenger.Broadcast(JxMacro.E_SHOW_FRIEND_SHOP_CITY_BTN, true);
        });
    }

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void FirstSteps(Game game) => AtLevel(game, 1);

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void Level6(Game game) => AtLevel(game, 6);

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void Level12(Game game) => AtLevel(game, 12);

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void Level24(Game game) => AtLevel(game, 24);

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void Level50(Game game) => AtLevel(game, 50);

    [Shown(Save = PreparedSave.FirstRoute, Seconds = 1, OwnDeeds = ["CityUIRoot/News/"])]
    public static void News(Game game) =>
        game.Run(() =>
        {
            // Changes the level in the client only, without touching the save, so the game sees a
            // level gained during play. The broadcast afterwards tells listeners to read the new
            // value.
            JxPlayer.sharedInstance.SetLv(13);
            Messenger.Broadcast(JxMacro.CST_UPDATE_PLAYER_DATA);
        });

    [Shown]
    public static void Offers(Game game) => game.Click("Offers");

    [Shown]
    public static void Today(Game game) => game.Click("Today");

    [Shown]
    public static void OtherFunctions(Game game) => game.Click("MoreButton");

    /// <summary>
    /// Folds the buttons and unfolds them again, so the scene shows the way back.
    /// </summary>
    [Shown(Seconds = 1)]
    public static void Folded(Game game) => game.Click("FoldBtn").Click("UnfoldBtn");

    /// <summary>
    /// The restart comes after the bots are added, so that the player logs in to a world that
    /// already has them.
    /// </summary>
    [Shown(Seconds = 6)]
    public static void AmongBots(Game game) => game.WithBots().Restart().OnFoot();

    /// <summary>The screen at its fullest.</summary>
    [Shown(Seconds = 4, OwnDeeds = ["Rechargebtns/LoginReward/"])]
    public static void Busy(Game game) => OnMeadowWay(game).ShowEveryCityButton().Run(MainScreen);

    [Shown(Seconds = 4)]
    public static void GuildWar(Game game)
    {
        game.OnFoot()
            .Run(() =>
            {
                // Takes the first creature that appears on Meadow Way and uses its real enemy
                // record, so id, pet and level belong together.
                var enemy = WildCreature
                    .Of(JxSceneDataMgr.SharedInstance.GetAppearPetListByAreaId(MeadowWay)[0].m_id)!
                    .Enemy;
                // The marked point is the first row of the world list, and the same id goes into
                // the data and the last broadcast, which must agree.
                int pointId = JxSceneDataMgr.SharedInstance.GetRbWorldList()[0].m_id;
                // Stands in for what the server would send: one open point with one enemy.
                JxUIDataMgr.Instance.m_gulidWarPetData = new()
                {
                    isOpen = 1,
                    info =
                    {
                        new()
                        {
                            checkPointId = pointId,
                            enemy =
                            {
                                new()
                                {
                                    enemyId = enemy.m_id,
                                    petId = enemy.m_petId,
                                    level = enemy.m_lv,
                                },
                            },
                        },
                    },
                };
                JxAppManager.m_gulidOverTime = 1500;
                // Both messages go out after the data and the remaining time are set, because
                // listeners read those when they redraw.
                Messenger.Broadcast(JxMacro.E_SHOW_FRIEND_SHOP_CITY_BTN, true);
                Messenger.Broadcast(JxMacro.CST_HIDE_GULIDWAR_SHOW, true, pointId);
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
                // Finishes the main task and the side tasks, then moves the player to Hearthfell,
                // all in one edit before the restart. The world map is opened last, on the state
                // loaded from that edit.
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
        // Uses the first area of the special type; First throws if the map list has none.
        var area = JxSceneDataMgr.SharedInstance.MapInfoList.First(info => info.m_areaType == MapAreaType.Special);
        JxBranchMapWindow.Create(
            JxBranchMapDataMgr.Instance.GetBranchMapInfo(area.m_areaId)!,
            BranchMapOpenType.Current
        );
    }

    [Shown]
    public static void ModeHub(Game game) => game.Click("Adventure");

    /// <summary>
    /// Writes the level to the saved profile, not to the client, so the restart is needed for the
    /// screen to show what that level unlocks.
    /// </summary>
    private static void AtLevel(Game game, int level) =>
        game.Edit(player => player.Get<Profile>().State.Level = level).Restart().OnFoot();

    /// <summary>
    /// Starts the journey and waits for the area's name to appear, so callers can rely on the new
    /// scene being there when they read from it.
    /// </summary>
    private static Game OnMeadowWay(Game game) =>
        game.Run(() => JxSceneDataMgr.TransmitToTargetForSceneId(MeadowWay)).WaitFor("Meadow Way").OnFoot();
}
