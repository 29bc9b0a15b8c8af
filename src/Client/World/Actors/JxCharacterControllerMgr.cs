/*
 * Builds the players, statues, enemies, NPCs and pets of the world from prefab templates. Each
 * public method chooses a template, a place and a controller, then hands the data record to the
 * controller's Init or to a similar setup call. Spawn, CreateOtherPlayer and CreateEnemy hold the
 * steps that several of them share. A missing template travels through the null-conditional calls
 * as null, so the later steps are skipped and callers must check the result.
 */
namespace Fernreach.Client.World.Actors;

/// <summary>The factory of the world's actors. Each method gives null when its template is missing.</summary>
public static partial class JxCharacterControllerMgr
{
    internal const string PlayerTemplate = "Prefabs/Player/PlayerEntity";

    private const string StatueTemplate = "Prefabs/Player/StatueEntity";
    /// <summary>
    /// Shared by NPCs and enemies; the controller added afterwards makes the difference.
    /// </summary>
    private const string CommonTemplate = "Prefabs/Player/CommonEntity";
    private const string PetTemplate = "Prefabs/Player/PetEntity";

    /// <summary>
    /// Actors face +z, so half a turn about the vertical axis makes an enemy face -z.
    /// </summary>
    private static readonly Vector3 FacingTheView = new(0, 180, 0);

    public static JxMainPlayerController? CreateMainPlayerEntity(PlayerSceneInfo info) =>
        JxMainPlayerController.Create(info);

    /// <summary>It has no looks until its scene record arrives.</summary>
    public static JxOtherPlayerController? CreateOtherPlayerEntity(PlayerPosInfo position) =>
        CreateOtherPlayer(
            position.id,
            Placement.At(new(position.x, position.y, position.z), Vector3.Up * position.dir)
        );

    public static JxOtherPlayerController? CreateTeamMeberEntity(JxPlayerControllerBase captain, int playerId)
    {
        // Starts on the captain's own spot and heading, so the member has a sensible place before
        // SetTeamState ties it to the captain.
        var member = CreateOtherPlayer(playerId, Placement.At(captain.Object.Position, captain.Object.EulerAngles));
        member?.SetTeamState(true, false, captain);
        return member;
    }

    public static JxStatueController? CreateStatueEntity(StatueInfo info)
    {
        var statue = ResourceMgr.CreateBuiltIn(StatueTemplate)?.Add<JxStatueController>();
        statue?.Init(info);
        return statue;
    }

    public static JxEnemyController? CreateEnemyEntity(Enemy enemy) => CreateEnemy(enemy, JxEnemyController.FieldStyle);

    public static JxEnemyController? CreateGulidWarEnemyEntity(Enemy enemy) =>
        CreateEnemy(enemy, JxEnemyController.GuildWarStyle);

    /// <summary>A holder with the controller, the figure and, for one who bars the road, the volume that it guards.</summary>
    public static JxNpcControllerBase? CreateNpcEntity(
        RbMapNpcInfo placement,
        SceneObject? rootParent,
        List<TaskData> tasks
    )
    {
        // Looked up before anything is built, so an unknown id leaves no empty holder in the
        // scene.
        if (JxSceneDataMgr.SharedInstance.GetNpcInfo(placement.m_npcId) is not { } npc)
        {
            JxCommon.DebugForEditor($"There is no NPC {placement.m_npcId}.");
            return null;
        }
        // Placed at zero: of the placement record, only the NPC id and the fields of the guarded
        // volume are used here.
        var holder = MapObjects.Marker($"{npc.m_id}", JxTagLayer.NpcTag, Placement.At(Vector3.Zero), rootParent);
        holder.Layer = JxTagLayer.Layer_Npc;
        // The collider size alone decides the kind: with a size the NPC bars the road, without one
        // it is a normal NPC and the other volume fields are ignored.
        var isBlock = !RbMapDataMgr.PbVector3IsEmpty(placement.m_subColliderSize);
        var controller = CreateNpcEntity(holder, npc, isBlock, tasks);
        if (controller != null && isBlock)
        {
            var guarded = new Placement(
                Vector(placement.m_subLocalPosition),
                Vector(placement.m_subLocalEulerAngle),
                Vector(placement.m_subLocalScale)
            );
            // A child of the holder, so the recorded position, angles and scale count from the
            // holder and not from the world.
            MapObjects
                .Marker("npcsub", JxTagLayer.NpcEvent, guarded, holder)
                .WithBox(Vector(placement.m_subColliderCenter), Vector(placement.m_subColliderSize));
        }
        return controller;

        static Vector3 Vector(PbVector3? record) => RbMapDataMgr.PbVector3ToVector3(record);
    }

    public static JxNpcControllerBase? CreateNpcEntity(
        SceneObject parent,
        JxLocalNpc npc,
        bool isBlock,
        List<TaskData> tasks
    )
    {
        // The figure becomes a child while the controller goes on the parent, so the parent is the
        // object that stands for the NPC. Without a figure no controller is added.
        if (MapObjects.Create(CommonTemplate, parent) is not { } figure)
            return null;
        figure.Name = $"{npc.m_id}";
        JxNpcControllerBase controller = isBlock
            ? parent.Add<JxBlockNpcController>()
            : parent.Add<JxNormalNpcController>();
        controller.Init(npc, figure, tasks);
        return controller;
    }

    /// <param name="owner">Whom it follows; null for a wild one.</param>
    public static JxPetController? CreatePetEntity(int petId, JxPlayerControllerBase? owner)
    {
        // Id 0 means no pet and gives null without loading anything. The pet template already
        // carries its controller, hence Get here where the other actors use Add.
        var pet = petId == 0 ? null : ResourceMgr.CreateBuiltIn(PetTemplate)?.Get<JxPetController>();
        pet?.Init(petId, owner);
        return pet;
    }

    internal static SceneObject? Spawn(string template, Placement place) =>
        ResourceMgr.CreateBuiltIn(template) is { } actor ? place.Apply(actor, null) : null;

    /// <summary>
    /// Placed and named before the controller is added, so whatever the controller does on being
    /// added finds both in order. The name is the player's id in digits: player 42 becomes "42".
    /// </summary>
    private static JxOtherPlayerController? CreateOtherPlayer(int playerId, Placement place)
    {
        var figure = Spawn(PlayerTemplate, place);
        figure?.Name = $"{playerId}";
        return figure?.Add<JxOtherPlayerController>();
    }

    /// <summary>
    /// The style goes on to Init, where it settles the model's size, the plate's text and height,
    /// and how a click is answered.
    /// </summary>
    private static JxEnemyController? CreateEnemy(Enemy enemy, int style)
    {
        var controller = Spawn(CommonTemplate, Placement.At(new(enemy.x, enemy.y, enemy.z), FacingTheView))
            ?.Add<JxEnemyController>();
        controller?.Init(enemy, style);
        return controller;
    }
}
