namespace Fernreach.Journeys.World;

public static class WorldSteps
{
    public const int Town = WorldIds.FirstArea;
    public const int FirstRoute = 110700001;

    /// <summary>Waits until an area's map is built and the loading screen has gone.</summary>
    public static Game InArea(this Game game, int areaId) =>
        game.WaitFor(() =>
            Scene.Name == $"{areaId}"
            && RbMapDataMgr.MapLoadOk
            && !AsyncLoadingScene.mStaIsLoadingNow
            && !HttpMgr.IsBusy
        );

    public static Game TravelTo(this Game game, int areaId) =>
        game.Run(() => JxSceneDataMgr.TransmitToTargetForSceneId(areaId)).InArea(areaId);
}
