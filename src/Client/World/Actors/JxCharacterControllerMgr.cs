namespace Fernreach.Client.World.Actors;

/// <summary>The factory of the world's actors.</summary>
public partial class JxCharacterControllerMgr
{
    public static void CreateGrassPet(GrassCardInfoSC cards) => Pending.Feature();

    public static JxMainPlayerController? CreateMainPlayerEntity(PlayerSceneInfo info)
    {
        var place = new SceneObject("Player") { Position = new(info.x, info.y, info.z) };
        ModelAsset.Find(info.modelName)?.Instantiate(place);
        CameraMgr.SharedInstance.SetLookTarget(place);
        SceneScan.Instance?.HandleTile(place);
        return Pending.Feature<JxMainPlayerController?>(null);
    }

    public static JxOtherPlayerController? CreateOtherPlayerEntity(PlayerPosInfo position) =>
        Pending.Feature<JxOtherPlayerController?>(null);

    public static JxOtherPlayerController? CreateTeamMeberEntity(JxPlayerControllerBase captain, int playerId) =>
        Pending.Feature<JxOtherPlayerController?>(null);

    public static JxStatueController? CreateStatueEntity(StatueInfo info) => Pending.Feature<JxStatueController?>(null);

    public static JxEnemyController? CreateEnemyEntity(Enemy enemy) => Pending.Feature<JxEnemyController?>(null);

    public static JxEnemyController? CreateGulidWarEnemyEntity(Enemy enemy) =>
        Pending.Feature<JxEnemyController?>(null);
}
