/*
 * Shows the hero and other actors in the world: walking, riding, on water, fishing, beside other
 * players, enemies and statues. Scenes either steer the game with keys and clicks or call the
 * scene's controllers directly. Those that look up positions do so with Read or Run, inside the
 * game, and only then walk or place the player. Hero and Pond are computed on each use, so they
 * need a loaded scene with a main player or a map.
 */
namespace Fernreach.Dev.Gallery.World.Actors;

public static class ActorsGallery
{
    private const int Dormo = 170100012,
        Wispel = 170100055;

    /// <summary>
    /// Offset from the pond's centre to a spot where the hero can stand and fish.
    /// </summary>
    private static readonly Vector3 NorthBank = new(-0.6f, 0, 2.5f);

    private static JxMainPlayerController Hero => JxMainPlayerController.SharedInstance!;

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void Walking(Game game) => game.OnFoot().Hold([Key.A, Key.S], 0.4f);

    [Shown]
    public static void Riding(Game game) => game.OnFoot().Run(() => Hero.ChangeRide(Dormo)).Hold(Key.D, 0.25f);

    [Shown]
    public static void Floating(Game game) => game.OnFoot().Run(() => Hero.ChangeRide(Wispel)).Hold(Key.D, 0.2f);

    [Shown(Seconds = 2)]
    public static void Surfing() => Hero.OnWater();

    /// <summary>
    /// A second player joins, puts on a mount and a badge and walks off, so that the first player's
    /// view of all this can be seen.
    /// </summary>
    [Shown]
    public static void Neighbour(Game game)
    {
        var friend = game.OnFoot().Join(PreparedSave.WellStocked, "Wren").OnFoot();
        friend.Click("Collection").Click("Mounts").Click("Ride").WaitFor("Dismount");
        friend.Click("BadgeHeadBtn").Click("Wear a badge").Click("Pathfinder").Click("Wear").Click("BackButton");
        // Tuple elements are evaluated from left to right, and the position is read after the walk
        // has ended, so spot is where the friend came to rest.
        var (id, spot) = (friend.PlayerId, friend.OnFoot().Hold([Key.D, Key.S], 0.5f).PlayerPosition());
        // While the friend's controller does not exist yet, the comparison is between null and a
        // number, which is false, so the wait goes on. It ends once the friend is seen within 0.2
        // of the spot.
        game.WaitFor(() => JxSceneMgr.Instance!.GetControllerById(id)?.CheckTargetDistance(spot) < 0.2f);
    }

    [Shown]
    public static void ShopCounter(Game game) =>
        game.OnFoot().WalkToNpc(game.Read(() => JxSceneMgr.Instance!.AreaInfo!.m_shopNpc));

    [Shown(Seconds = 3)]
    public static void Clinic(Game game) =>
        game.OnFoot()
            .WalkTo(game.Read(() => Scene.FindWithTag(JxTagLayer.CharacterCentre)!.Position))
            .Click("Interact")
            .HearOut();

    /// <summary>
    /// The item's position is read first; the walk then stops within 1 of it, near enough for
    /// Interact to appear.
    /// </summary>
    [Shown(Seconds = 1.4f)]
    public static void PickingUp(Game game)
    {
        var item = game.OnFoot().Read(() => Scene.Find<JxPickUpItemController>()!.Object.Position);
        game.WalkTo(item, within: 1).Click("Interact");
    }

    [Shown]
    public static void FieldEnemies()
    {
        var kept = Extras.Enemy(1, new(0.8f, 0, -4.5f));
        // Replaces the enemy id given by the helper with that of a trainer, so that the two
        // enemies differ in kind as well as in the call that adds them.
        kept.enemyId = TalkingSteps.FirstTrainer;
        JxSceneMgr.Instance!.AddEnemy([kept]);
        JxSceneMgr.Instance.AddGulidWarWaEnemy([Extras.Enemy(2, new(4.3f, 0, -2))]);
    }

    [Shown]
    public static void Statue() => JxStatueControllerEntity.CreateStatue([Extras.Statue(new(3, 0, -2))]);

    [Shown]
    public static void Party(Game game) =>
        game.OnFoot()
            .Run(() =>
            {
                // The team state is set on the hero before a member is attached to follow them.
                Hero.SetTeamState(true, true, null);
                JxSceneMgr
                    .Instance!.CreateAddTeamMeber(Hero, Extras.StrangerId)!
                    .Init(Extras.Stranger(Extras.DormoMount));
            })
            .Hold(Key.D, 0.8f);

    [Shown]
    public static void PlayerButtons()
    {
        var stranger = Extras.Passerby(new(1.8f, 0, 0));
        stranger.GetNameController!.ShowPlayerHeadTitle(Extras.SomeTitle);
        stranger.GetNameController!.ShowPlayerTitle(1);
        stranger.ShowInteractionBtn([stranger]);
        Extras
            .Passerby(new(4, 0, -3.4f), "Medlar", "mariner")
            .GetNameController!.ShowTopChat("Has anybody seen the miller today?");
    }

    [Shown]
    public static void Patrol(Game game) =>
        game.OnFoot()
            .Run(() =>
            {
                Extras.Patrol();
            })
            .Hold(Key.D, 0.6f);

    /// <summary>
    /// Stands the hero on the bank, turned to 140 degrees, then adds the rod model before playing
    /// the idle animation that goes with it.
    /// </summary>
    [Shown]
    public static void Fishing()
    {
        Hero.SetPosition(Pond + NorthBank - new Vector3(0, 0, 0.2f), 140);
        var look = Hero.GetInChildren<JxEntityAppearence>()!;
        look.AddFishModle();
        look.PlayAnimation("fish_idle", true);
    }

    [Shown(Seconds = 1.6f)]
    public static void Angler(Game game) =>
        game.TalkTo(TalkingSteps.Angler).HearOut().Click("QueryWindow_UI_Root/Confirm");

    [Shown(Seconds = 2)]
    public static void OpenGrass(Game game)
    {
        // Picks the first grass patch marked as obvious; First throws if the scene data has none.
        var patch = game.Read(() => JxSceneDataMgr.SharedInstance.m_grassInfoList.First(row => row.m_obvious));
        // Travel takes time, so the chain waits until the current scene is the patch's own before
        // going on foot.
        game.Run(() => JxSceneDataMgr.TransmitToTargetForSceneId(patch.m_belongCheckPoint))
            .WaitFor(() => JxSceneDataMgr.currentSceneId == patch.m_belongCheckPoint)
            .OnFoot();
        // The grass area can be looked up only once its scene is loaded. The player is put 5 to
        // the right of its position, beside the patch.
        game.PlaceAt(game.Read(() => JxSceneMgr.Instance!.GetGrassArea(patch.m_grassId)!.Position) + Vector3.Right * 5);
    }

    [Shown(IsInert = true)]
    public static void ModelViewer() => ResourceMgr.CreateUiPrefab("Dev/MainHeroChecker");

    /// <summary>
    /// Takes the water area with the largest scale on the local map, so small puddles are passed
    /// over, and sets the height to 0 to give a point on the ground plane. A map without water info
    /// cannot be used.
    /// </summary>
    private static Vector3 Pond =>
        Placement
            .Of(RbMapDataMgr.LocalMapInfo!.m_WaterInfo.MaxBy(water => Placement.Of(water).Scale.Length())!)
            .Position.WithY(0);

    /// <summary>
    /// Marks the hero as on water before moving them, so that the new position is already treated
    /// as water.
    /// </summary>
    private static void OnWater(this JxMainPlayerController hero)
    {
        hero.m_IsTpWater = true;
        hero.SetPosition(Pond, 120);
    }
}
