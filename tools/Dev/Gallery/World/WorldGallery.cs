/*
 * Shows the open world: the town, hours and weather, spots on the first route, and what is laid
 * over the map on a journey. Entries that take a Game steer it from outside, by clicks, edits and
 * restarts, and wait until the client has caught up. Those without one call the client's classes
 * directly. Visit takes world coordinates as they are, and ShowWeather serves both kinds of
 * weather.
 */
namespace Fernreach.Dev.Gallery.World;

public static class WorldGallery
{
    private const int FirstRoute = 110700001;

    [Shown]
    public static void Town() { }

    /// <summary>
    /// Goes through the settings as a player would, then sets the hour. The wait ends when the
    /// client itself reads 22, since the edit alone does not tell that the change has arrived.
    /// </summary>
    [Shown(Seconds = 3)]
    public static void Night(Game game) =>
        game.Click("PortraitButton")
            .Click("BtnScene")
            .Click("DayNightToggle")
            .Click("SystemSettingPopupWindow/CloseButton")
            .Edit(player => player.Get<Skies>().SetHour(22))
            .WaitFor(() => UIWeatherMgr.GetCurrentHour() == 22);

    [Shown]
    public static void BattleByNight(Game game)
    {
        // Comes first, so that it is already night in the client when the fight begins.
        Night(game);
        game.FightWild();
    }

    [Shown(Seconds = 3)]
    public static void Rain(Game game) => ShowWeather(game, Skies.Rain);

    [Shown(Seconds = 3)]
    public static void Hail(Game game) => ShowWeather(game, Skies.Hail);

    [Shown]
    public static void Grass(Game game) =>
        Visit(game, 27, 11).Run(() => JxSceneMgr.Instance!.EnterCheckPoint(110810001, true));

    [Shown]
    public static void Barrier(Game game) => Visit(game, 9.2f, 32.2f);

    [Shown]
    public static void BehindATree(Game game) =>
        Visit(game, 22, 7)
            .Run(() =>
            {
                var hero = JxMainPlayerController.SharedInstance!;
                // Each tree offers one spot beside it: a tree at (20, 0, 6) gives (20.8, 0, 8.5).
                // Spots that cannot be walked on drop out, and the one nearest to the hero wins.
                // If none is left, MinBy throws.
                var spot = Scene
                    .FindAll<TilePosition>()
                    .Where(tile => tile.Object.Tag == JxTagLayer.TreeTag)
                    .Select(tree => tree.Object.Position + new Vector3(0.8f, 0, 2.5f))
                    .Where(NavGrid.Current!.IsWalkable)
                    .MinBy(place => Vector3.Distance(place, hero.Object.Position));
                hero.SetPosition(spot, 180);
            });

    [Shown]
    public static void Portal(Game game) => Visit(game, 22, 7);

    [Shown(Seconds = 0.7f)]
    public static void Surfing() => WindowPopupBase.F_Create<SurfingAnimationPanel>(new WP_SurfingAnimation());

    [Shown(Seconds = 0.2f, HidesTexts = true, IsInert = true)]
    public static void Flash() => JxTriggerRbScreenFlash.Create(null);

    [Shown]
    public static void TravelQuestion()
    {
        // Only asks: the journey itself is handed over as a callback.
        var store = JxSceneDataMgr.SharedInstance;
        store.AskBeforeTransmit(store.GetAreaInfo(FirstRoute), store.TransmitToTarget, null);
    }

    [Shown(IsInert = true)]
    public static void Markers()
    {
        var root = ResourceMgr.CreateUiPrefab("Map/MarkerRoot")!;
        BlankScreen.Behind(root);
        // Keeps the marker made last, to which the tips are then attached, so there must be at
        // least one checkpoint.
        SceneObject? last = null;
        foreach (var (index, area) in JxSceneDataMgr.SharedInstance.GetAllCheckPointInfo().Take(2).Index())
        {
            last = JxTransmitPoint.Create(JxTransmitInfo.Create(area, isWorld: true), root, index)!.Object;
            // Sets the two markers side by side, at -360 and -160.
            last.LocalPosition = new(-360 + 200 * index, 0, 0);
        }
        ResourceMgr.CreateUiPrefab<JxTransmitTips>("Map/TransmitTips", root).Show(FirstRoute, last!);
    }

    private static Game Visit(Game game, float x, float z) =>
        game.Edit(player => player.Get<Whereabouts>().MoveTo(FirstRoute, x, z)).Restart();

    /// <summary>
    /// Waits for the client to show the weather that was set, so an entry does not end under the
    /// old sky.
    /// </summary>
    private static void ShowWeather(Game game, int weather) =>
        game.Edit(player => player.Get<Skies>().SetWeather(WorldIds.FirstArea, weather))
            .WaitFor(() => UIWeatherMgr.GetCurrentWeather() == weather);
}
