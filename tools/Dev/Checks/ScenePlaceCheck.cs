namespace Fernreach.Dev.Checks;

/// <summary>
/// Nobody gets past a scene that leads up to something: its zone lies on every way from where its task begins, and from where
/// travellers arrive, to what the task asks for, and the player is outside it when the task begins.
/// </summary>
public sealed class ScenePlaceCheck : IContentCheck
{
    /// <summary>In metres: how far from somebody a player may stand while they talk.</summary>
    private const float Earshot = 1.5f;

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

        var box = new Bounds(JxUtils.ParseVector3(place.m_localPostion), JxUtils.ParseVector3(place.m_colliderSize));
        var task = tables.Tasks.m_taskList.Find(row => row.questId == scene.m_TaskId)!;
        var before = tables.Tasks.m_taskList.Find(row => row.questId == task.preQuestId);
        var goals = GoalsOf(task, found.map, tables);
        if (goals.Count == 0)
            return "plays where nothing leads to what its task asks for";

        var open = MapCheck.LandAndWater(found.map);
        var barred = MapCheck.LandAndWater(found.map, box);
        var starts = EndsOf(before, found.map).Where(open.IsWalkable).ToList();
        if (starts.Exists(start => !barred.IsWalkable(start)))
            return "has its zone where its task begins, so that nobody enters it";
        return starts
            .Append(MapCheck.StartOf(found.Area))
            .Any(start => goals.Exists(goal => open.IsWalkable(goal) && MapCheck.Joins(barred, start, goal)))
            ? "can be walked round"
            : null;
    }

    /// <summary>Where the task leads on this map: to somebody here, or out by a portal.</summary>
    private static List<Vector3> GoalsOf(JxLocalTaskInfo task, RbLocalMap map, GameTables tables) =>
        Around(task.conditionArgs, map) is { Count: > 0 } here
            ? here
            :
            [
                .. map
                    .m_portalList.Where(portal =>
                        portal.m_portalName.EndsWith($"_{tables.Npc(task.conditionArgs)?.m_areaId}")
                    )
                    .Select(portal => JxUtils.ParseVector3(portal.m_localPosition)),
            ];

    /// <summary>Where the player may be on this map when a task is finished.</summary>
    private static List<Vector3> EndsOf(JxLocalTaskInfo? task, RbLocalMap map)
    {
        if (task == null)
            return [];
        if (map.m_grassAreaInfoList.Find(patch => patch.m_id == task.conditionArgs2) is not { } grass)
            return Around(task.completeNpc != 0 ? task.completeNpc : task.conditionArgs, map);
        var (middle, size) = (JxUtils.ParseVector3(grass.m_localPosition), JxUtils.ParseVector3(grass.m_colliderSize));
        return
        [
            .. from x in Enumerable.Range(0, (int)size.X + 1)
            from z in Enumerable.Range(0, (int)size.Z + 1)
            select middle + new Vector3(x - size.X / 2, 0, z - size.Z / 2),
        ];
    }

    private static List<Vector3> Around(int npcId, RbLocalMap map) =>
        map.m_mapNpcList.Find(npc => npc.m_npcId == npcId) is not { } npc
            ? []
            :
            [
                .. Enumerable
                    .Range(0, 8)
                    .Select(eighth => (MathF.Sin(eighth * MathF.PI / 4), MathF.Cos(eighth * MathF.PI / 4)))
                    .Select(way =>
                        JxUtils.ParseVector3(npc.m_localPosition) + new Vector3(way.Item1, 0, way.Item2) * Earshot
                    ),
            ];
}
