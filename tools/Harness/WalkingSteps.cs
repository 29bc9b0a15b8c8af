namespace Fernreach.Harness;

/// <summary>Steps that walk the world with the keys, as a player would.</summary>
public static class WalkingSteps
{
    private const float WalkPatience = 60f;

    /// <summary>A little more than one frame's stride.</summary>
    private const float Near = 0.35f;

    /// <summary>The sine of 22.5 degrees, beyond which the next of the eight directions is the nearer.</summary>
    private const float Lean = 0.38f;

    private static JxMainPlayerController Hero => JxMainPlayerController.SharedInstance!;

    private static bool IsHeldUp =>
        JxBattleManager.IsInBattleScene()
        || !JxTopDialog.IsInIdle()
        || Hero.GetState()
            is CharacterState.BATTLE
                or CharacterState.TRANSMIT
                or CharacterState.BACKING
                or CharacterState.DIALOG;

    public static Vector3 PlayerPosition(this Game game) => game.Read(() => Hero.Object.Position);

    /// <summary>Puts the player somewhere on this map without walking.</summary>
    public static Game PlaceAt(this Game game, Vector3 point, float heading = 180) =>
        game.Run(() => Hero.SetPosition(point, heading)).Step(2);

    /// <summary>Walks around obstacles to a point. A battle, a portal or a guard ends the walk early.</summary>
    public static Game WalkTo(this Game game, Vector3 point, float within = Near) =>
        game.WaitFor(() => !SteerTowards(point, within), WalkPatience, $"the walk to {point}").Step();

    /// <summary>Walks until the talk button of an NPC is in reach.</summary>
    public static Game WalkToNpc(this Game game, int npcId) =>
        game.WalkTo(
            game.Read(() => JxSceneMgr.Instance!.GetSceneNpcInfo(npcId)!.GetNpcPosition().Position),
            within: 1.1f
        );

    /// <summary>Walks into this map's portal to an area, and waits until the player can walk on there.</summary>
    public static Game WalkThroughPortal(this Game game, int areaId) =>
        game.WalkTo(game.Read(() => JxSceneMgr.FindPortal(JxSceneMgr.Instance!.GetTransmitName(areaId))!.Position))
            .WaitFor(() => JxSceneDataMgr.currentSceneId == areaId)
            .OnFoot();

    /// <summary>Waits until nothing keeps the player from walking.</summary>
    public static Game OnFoot(this Game game) =>
        game.WaitFor(() =>
            JxMainPlayerController.m_finishTransmit
            && !AsyncLoadingScene.mStaIsLoadingNow
            && !HttpMgr.IsBusy
            && Joystick.SharedInstance is { IsWithinReach: true }
            && !IsHeldUp
        );

    /// <summary>Walks into tall grass, makes sure of an encounter, and waits for the battle's first command.</summary>
    public static Game WalkIntoGrass(this Game game, int grassId = 0) => game.StirGrass(grassId).AtCommand();

    /// <summary>Walks into tall grass until the player stops for an encounter, which may still be refused.</summary>
    /// <param name="grassId">By default the nearest patch with hidden creatures, on the first route if this map has none.</param>
    public static Game StirGrass(this Game game, int grassId = 0)
    {
        if (grassId == 0 && game.Read(NearestGrass) == 0)
            game.WalkThroughPortal(game.Read(() => JxSceneMgr.Instance!.AreaInfo!.m_AreaPortalList[0].m_areaId));
        int patch = grassId == 0 ? game.Read(NearestGrass) : grassId;
        var centre = game.Read(() => JxSceneMgr.Instance!.GetGrassArea(patch)!.Position);
        game.OnFoot().Run(() => Hero.AbsoluteTriggerPet());

        // To and fro, in case the player stands among the tufts already.
        for (float side = 1; game.Read(() => Hero.IsEncounterForced); side = -side)
        {
            var turn = centre + Vector3.Right * side;
            game.WaitFor(() => !SteerTowards(turn, Hero.IsEncounterForced ? Near : float.MaxValue), WalkPatience);
            if (!game.Read(JxTeamsData.IsPveFormationUsable))
                break;
        }
        return game.Step();
    }

    private static int NearestGrass() =>
        JxSceneDataMgr
            .SharedInstance.GetAllGrassInfoByCheckPoint(JxSceneDataMgr.currentSceneId)
            .Where(row => row is { m_obvious: false, m_visible: true })
            .MinBy(row => Hero.CheckTargetDistance(JxSceneMgr.Instance!.GetGrassArea(row.m_grassId)))
            ?.m_grassId
        ?? 0;

    /// <summary>Holds the keys that lead towards a point; false, with all let go, once the walk is over.</summary>
    private static bool SteerTowards(Vector3 point, float within)
    {
        List<Vector3> corners = [];
        NavGrid.Current?.FindPath(Hero.Object.Position, point, corners);
        var goesOn = !IsHeldUp && Hero.CheckTargetDistance(point) > within;
        var next = corners.FirstOrDefault(corner => Hero.CheckTargetDistance(corner) > Near, point);
        var way = goesOn ? (next - Hero.Object.Position).WithY(0).Normalized : Vector3.Zero;
        Input.FeedKey(Key.D, way.X > Lean);
        Input.FeedKey(Key.A, way.X < -Lean);
        Input.FeedKey(Key.W, way.Z > Lean);
        Input.FeedKey(Key.S, way.Z < -Lean);
        return goesOn;
    }
}
