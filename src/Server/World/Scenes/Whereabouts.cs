namespace Fernreach.Server.World.Scenes;

public sealed class WhereaboutsState() : SavedState("whereabouts")
{
    /// <summary>0 until the player first enters the world.</summary>
    public int AreaId { get; set; }
    public float X { get; set; }
    public float Z { get; set; }
    public float Heading { get; set; }
    public bool IsSurfing { get; set; }
    public List<int> Visited { get; set; } = [];
}

/// <summary>Where a player is, and how they get elsewhere.</summary>
public sealed class Whereabouts : Feature<WhereaboutsState>
{
    public int AreaId => State.AreaId == 0 ? WorldIds.FirstArea : State.AreaId;

    private Spot Spot => new(Player.Id, Player.RealmId, State.AreaId, State.X, State.Z, State.Heading);

    /// <summary>Whether the player meets an unlock condition. One that the table lacks is met.</summary>
    public bool Meets(int conditionId)
    {
        if (Tables.Scene.m_UnLockConditionList.FindLast(row => row.m_id == conditionId) is not { } condition)
            return true;
        var facts = new ConditionTested(condition);
        Player.Raise(facts);
        return condition.IsMet(facts.MainTaskId, Get<Profile>().State.Level)
            && (condition.m_unLockCost == 0 || facts.IsBought);
    }

    /// <summary>Refuses unless the player may enter an area, and says what is missing.</summary>
    /// <param name="name">The player's, when the text is for somebody else.</param>
    public void RequireEntry(JxLocalRBAreaInfo area, string? name = null)
    {
        var condition = Tables.Scene.m_UnLockConditionList.FindLast(row => row.m_id == area.m_unlockCondition);
        Require(
            Meets(area.m_unlockCondition),
            name == null && condition?.AwaitsLevel(Get<TaskLog>().MainTask?.taskId, Get<Profile>().State.Level) == true
                ? $"{area.m_areaName} opens at level {condition.m_lvCondition}."
                : $"{area.m_areaName} is not open to {name ?? "you"} yet."
        );
        Require(
            Get<BranchMaps>().Admits(area.m_id),
            name == null
                ? $"You need today's entry to {area.m_areaName}. The world map sells it."
                : $"{name} needs today's entry to {area.m_areaName}."
        );
    }

    /// <summary>Puts the player at an area's arrival point, without telling the client.</summary>
    public void MoveTo(int areaId)
    {
        var area = Tables.Area(areaId) ?? throw new Refusal("There is no such place.");
        MoveTo(areaId, area.m_checkPointTransferPos?.x ?? 0, area.m_checkPointTransferPos?.z ?? 0);
        State.IsSurfing = area.m_isWaterPos;
    }

    public void MoveTo(int areaId, float x, float z)
    {
        (State.AreaId, State.X, State.Z) = (areaId, x, z);
        if (!State.Visited.Contains(areaId))
            State.Visited.Add(areaId);
        Player.Raise(new AreaEntered(areaId));
    }

    /// <summary>Where the others stand who are in the same area, people online and bots. It reads nobody's save.</summary>
    public List<Spot> Neighbours()
    {
        var (spots, areaId) = (Call.InMemory<Spots>(), AreaId);
        List<Spot> found = [];
        // Plain loops, because every client asks once a second, and a town may hold a thousand.
        foreach (var id in Call.OnlineIds)
            AddIfNear(id);
        foreach (var id in Call.InMemory<TownBots>())
            AddIfNear(id);
        Player.Raise(new NeighboursFound(areaId, found));
        return found;

        void AddIfNear(int id)
        {
            if (!spots.TryGetValue(id, out var spot))
                spot = Call.GetPlayer(id).Get<Whereabouts>().Spot;
            if (spot.AreaId == areaId && spot.RealmId == Player.RealmId && id != Player.Id)
                found.Add(spot);
        }
    }

    public override void Flush()
    {
        var spot = Spot;
        Call.AfterCommit(() => Call.InMemory<Spots>()[Player.Id] = spot);
    }

    /// <summary>Tells the others in the area of a change that they can see.</summary>
    public void PushToScene(ProtocolId id, object message)
    {
        foreach (var other in Neighbours())
            Call.GetPlayer(other.PlayerId).Push(id, message);
    }

    /// <summary>Makes the client load the area, even if it is there already.</summary>
    public void SendScene()
    {
        var finds = Get<Finds>();
        finds.OpenRoads();
        var scene = new SceneSC
        {
            sceneId = AreaId,
            recordSceneIds = string.Join('_', State.Visited),
            playerSceneInfo = { Get<Presence>().Describe() },
        };
        scene.pickupItem.AddRange(finds.LyingAbout());
        scene.areaBarrier.AddRange(finds.State.OpenBarriers);
        Push(ProtocolId.E_GetSceneCS_2001, scene);
        Player.Raise(new SceneSent(AreaId));
    }

    [AtLogin(LoginPhase.Scene)]
    private void Resume()
    {
        // In an older save the player may have been ahead of the story, where nobody would battle them and whence they could not come back.
        var wasAhead = State.Visited.RemoveAll(id => !Meets(Tables.Area(id)?.m_unlockCondition ?? 0)) > 0;
        if (
            wasAhead
            || Tables.Area(State.AreaId) == null
            || !Tables.Map(AreaId).Covers(State.X, State.Z)
            || !Get<BranchMaps>().Admits(AreaId)
        )
        {
            MoveTo(WorldIds.FirstArea);
            State.Heading = 180;
        }
        SendScene();
    }

    [Handles(ProtocolId.E_EnterSceneCS_2005)]
    private void Enter(EnterSceneCS request)
    {
        if (request.sceneId == 0)
            ReturnToWorld();
        else
        {
            var area = Tables.Area(request.sceneId);
            Require(
                area != null && Tables.Map(area.m_id).Covers(request.x, request.z) && float.IsFinite(request.dir),
                "There is no such place."
            );
            RequireEntry(area);
            var wish = new AreaRequested(area);
            Player.Raise(wish);
            if (wish.Delay != null)
            {
                Call.ReplyWithError(wish.Delay);
                return;
            }
            MoveTo(area.m_id, request.x, request.z);
            State.Heading = request.dir;
        }
        SendScene();
    }

    private void ReturnToWorld()
    {
        // The dungeon takes its players back by itself, and their clients follow when they have seen the result.
        if (
            (AreaType)Tables.Area(AreaId)!.m_areaType
            is not (AreaType.SceneType_Champion or AreaType.SceneType_Duplicate)
        )
            return;
        Player.Raise(new AreaRequested(Tables.Area(WorldIds.FirstArea)!));
        MoveTo(WorldIds.FirstArea);
    }

    [Handles(ProtocolId.E_MoveCS_2003, CanRepeat = true)]
    private void Move(MoveCS request)
    {
        // A step that was under way while the area changed belongs to the old map.
        if (
            request.checkPointId == AreaId
            && Tables.Map(AreaId).Covers(request.x, request.z)
            && float.IsFinite(request.dir)
        )
            (State.X, State.Z, State.Heading) = (request.x, request.z, request.dir);
    }

    [Handles(ProtocolId.E_ChangeSurfPet_1445)]
    private ChangeSurfPetSC Surf(ChangeSurfPetCS request)
    {
        Require(request.petId is 0 or WorldIds.SurfingCreature, "That creature cannot carry you over water.");
        // Asked for on a map from which the player has been led away meanwhile.
        if (Player.Awaits(ProtocolId.E_GetSceneCS_2001))
            request.petId = State.IsSurfing ? WorldIds.SurfingCreature : 0;
        var change = new ChangeSurfPetSC { playerId = Player.Id, petId = request.petId };
        if (State.IsSurfing != (request.petId != 0))
            PushToScene(ProtocolId.E_ChangeSurfPet_1445, change);
        State.IsSurfing = request.petId != 0;
        return change;
    }
}
