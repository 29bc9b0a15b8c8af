namespace Fernreach.Dev.Checks;

/// <summary>
/// Nobody misses a scene that leads up to something: wherever the player may be when its task begins, or arrives later, its zone lies on every way
/// to what the task asks for, and that cannot be done before. Whoever stands in the zone has entered it.
/// </summary>
public sealed class ScenePlaceCheck : IContentCheck
{
    /// <summary>In metres: how far from somebody a player may stand while they talk.</summary>
    private const float Earshot = 3f;

    public void Run(CheckReport report)
    {
        var tables = GameTables.Load(Installation.PackagedFolder);
        foreach (var scene in tables.Tasks.m_DialogueList.Where(row => row.m_TaskId != 0))
            if (FaultOf(scene, tables) is { } fault)
                report.Faults.Add($"content/maps: the scene {scene.m_ScriptName} {fault}");
    }

    private static string? FaultOf(JxLocalDialogueInfo scene, GameTables tables)
    {
        var places =
            from row in tables.Scene.m_CheckPointInfoList
            let map = tables.Map(row.m_checkPointId)
            let zone = map.m_DialogueInfo.Find(zone => zone.m_name.EndsWith($"_{scene.m_Id}"))
            where zone != null
            select (Area: tables.Area(row.m_checkPointId)!, map, zone);
        if (places.FirstOrDefault() is not { zone: { } place } found)
            return "has no zone on any map";

        var task = tables.Task(scene.m_TaskId)!;
        var goals = GoalsOf(task, found.map, tables);
        if (goals.Count == 0)
            return "plays where nothing leads to what its task asks for";

        // What the player can do and where they can be just before the task begins.
        var before = tables.Task(task.preQuestId)!;
        var open = CellsFrom(
            ArrivalsDuring(before, found.Area, found.map, tables),
            MapCheck.LandAndWater(found.map, [.. BarriersDuring(before, found.map, tables)])
        );
        var stage = task.conditionType == TaskConditions.WinStage ? tables.Npc(task.conditionArgs) : null;
        if (
            stage != null
            && (
                stage.m_areaId == found.Area.m_id
                    ? goals.Exists(goal => open.Contains(goal))
                    : IsOpenDuring(before, tables.Area(stage.m_areaId)!.m_unlockCondition, tables)
            )
        )
            return "has a task that can be done before it begins";

        // A task that names nobody is handed in from anywhere.
        var ground = MapCheck.LandAndWater(found.map);
        var starts = (
            before.completeNpc == 0 ? open : open.Intersect(Around(before.completeNpc, found.map, ground))
        ).Concat(ArrivalsDuring(task, found.Area, found.map, tables).Select(ground.CellAt));
        var box = new Bounds(JxUtils.ParseVector3(place.m_localPostion), JxUtils.ParseVector3(place.m_colliderSize));
        var past = CellsFrom(
            goals.Select(goal => ground.CenterOf(goal.Column, goal.Row)),
            MapCheck.LandAndWater(found.map, [box, .. BarriersDuring(task, found.map, tables)])
        );
        return starts.FirstOrDefault(past.Contains) is { Column: > 0 } cell
            ? $"is missed by whoever comes from {ground.CenterOf(cell.Column, cell.Row)}"
            : null;
    }

    /// <summary>Where the task leads on this map: to somebody here, or out by a portal.</summary>
    private static List<(int Column, int Row)> GoalsOf(JxLocalTaskInfo task, RbLocalMap map, GameTables tables)
    {
        var ground = MapCheck.LandAndWater(map);
        return Around(task.conditionArgs, map, ground) is { Count: > 0 } here
            ? here
            :
            [
                .. map
                    .m_portalList.Where(portal => AreaBehind(portal) == tables.Npc(task.conditionArgs)?.m_areaId)
                    .Select(portal => ground.CellAt(JxUtils.ParseVector3(portal.m_localPosition))),
            ];
    }

    private static int AreaBehind(RbMapPortalInfo portal) => JxUtils.ParseInt(portal.m_portalName.Split('_')[^1]);

    private static bool IsOpenDuring(JxLocalTaskInfo task, int conditionId, GameTables tables) =>
        tables.Scene.m_UnLockConditionList.Find(row => row.m_id == conditionId)?.IsMet(task.questId, int.MaxValue)
        != false;

    /// <summary>The barriers across roads that the story has not cleared yet.</summary>
    private static IEnumerable<Bounds> BarriersDuring(JxLocalTaskInfo task, RbLocalMap map, GameTables tables) =>
        from barrier in map.m_HideInfo
        let row = tables.Scene.m_BarrierList.Find(row => $"{row.m_id}" == barrier.m_name)
        where row.m_RewardId == 0 && !IsOpenDuring(task, row.m_UnLockId, tables)
        select new Bounds(JxUtils.ParseVector3(barrier.m_localPostion), JxUtils.ParseVector3(barrier.m_colliderSize));

    /// <summary>Where travellers arrive, by the map and by the portals of their neighbours.</summary>
    private static IEnumerable<Vector3> ArrivalsDuring(
        JxLocalTaskInfo task,
        JxLocalRBAreaInfo area,
        RbLocalMap map,
        GameTables tables
    ) =>
        map
            .m_portalList.Where(portal =>
                IsOpenDuring(task, tables.Area(AreaBehind(portal))!.m_unlockCondition, tables)
            )
            .Select(portal => JxUtils.ParseVector3(portal.m_subLocalPostion))
            .Prepend(MapCheck.StartOf(area));

    private static List<(int Column, int Row)> Around(int npcId, RbLocalMap map, NavGrid ground) =>
        map.m_mapNpcList.Find(npc => npc.m_npcId == npcId) is not { } npc
            ? []
            :
            [
                .. from column in Enumerable.Range(0, ground.Columns)
                from row in Enumerable.Range(0, ground.Rows)
                where
                    ground.IsWalkable(column, row)
                    && Vector3.GroundDistance(ground.CenterOf(column, row), JxUtils.ParseVector3(npc.m_localPosition))
                        < Earshot
                select (column, row),
            ];

    private static HashSet<(int Column, int Row)> CellsFrom(IEnumerable<Vector3> places, NavGrid ground)
    {
        HashSet<(int Column, int Row)> cells = [];
        for (var next = new Stack<(int Column, int Row)>(places.Select(ground.CellAt)); next.TryPop(out var cell); )
        {
            var (column, row) = cell;
            if (!ground.IsWalkable(column, row) || !cells.Add(cell))
                continue;
            foreach (var step in (ReadOnlySpan<int>)[-1, 1])
            {
                next.Push((column + step, row));
                next.Push((column, row + step));
            }
        }
        return cells;
    }
}
