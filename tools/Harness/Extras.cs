/*
 * Builds records and actors around the main player, who must already exist for whatever takes an
 * offset. Passerby and Patrol create their actor in the scene, while the other builders only
 * return data for the caller to hand on.
 */
namespace Fernreach.Harness;

/// <summary>Actors that the stand-in server does not send, placed at an offset from the player. Use it inside the client.</summary>
public static class Extras
{
    /// <summary>
    /// Shared by the position report and the player details, so that both describe one person. Two
    /// strangers made here have the same id.
    /// </summary>
    public const int StrangerId = 9001;
    public const int DormoMount = 140100001;

    private const int Kilnail = 170100004,
        Calderax = 170100006;

    public static int SomeTitle =>
        JxPersonalityDataMgr.SharedInstance.Data.m_badgeInfoList.First(row => row.m_titleResource != 0).m_badgeId;

    /// <summary>
    /// Read anew at each use, so an offset counts from where the player stands at that moment.
    /// </summary>
    private static Vector3 Here => JxMainPlayerController.SharedInstance!.Object.Position;

    public static PlayerSceneInfo Stranger(int mountId = 0, string name = "Wren", string look = "ranger") =>
        new()
        {
            id = StrangerId,
            name = name,
            modelName = $"rbg_hero_{look}",
            followingPetId = Kilnail,
            mountingPetId = mountId,
        };

    /// <summary>Another player whom the scene does not list, so that the next poll leaves them be.</summary>
    public static JxOtherPlayerController Passerby(Vector3 offset, string name = "Wren", string look = "ranger")
    {
        // The report creates the entity at its place first, and Init then supplies the name and
        // look under the same id.
        var player = JxCharacterControllerMgr.CreateOtherPlayerEntity(Report(offset))!;
        player.Init(Stranger(name: name, look: look));
        return player;
    }

    /// <summary>
    /// Only X and Z of the offset count: with the player at X 10, an offset of X 3 gives 13.
    /// </summary>
    public static PlayerPosInfo Report(Vector3 offset) =>
        new()
        {
            id = StrangerId,
            x = Here.X + offset.X,
            z = Here.Z + offset.Z,
            dir = 180,
        };

    public static StatueInfo Statue(Vector3 offset, int mountId = 0) =>
        new()
        {
            playerSceneInfo = Stranger(mountId),
            x = Here.X + offset.X,
            z = Here.Z + offset.Z,
            direction = 180,
        };

    public static Enemy Enemy(int id, Vector3 offset) =>
        new()
        {
            id = id,
            enemyId = Sparring.Calderax,
            petId = Calderax,
            x = Here.X + offset.X,
            z = Here.Z + offset.Z,
        };

    /// <summary>
    /// Takes no offset and sets no position, so placing the creature is left to the caller.
    /// </summary>
    public static JxPatrolNpc Patrol()
    {
        var creature = ResourceMgr.CreateBuiltIn("Prefabs/Player/PatrolNpc")!.Require<JxPatrolNpc>();
        var species = JxCharacterDataMgr.SharedInstance.GetLocalCharacter(Kilnail)!;
        creature.Init(species, species.m_name);
        return creature;
    }
}
