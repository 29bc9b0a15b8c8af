/*
 * Tests each map of the packaged tables and reports what is wrong, with the area's name in front.
 * Run first collects the areas that portals join to the first one, then chains six checks for each
 * area, which yield texts. Unreachable and Leaks ask Joins about grids from LandAndWater, where
 * boxes can be barred; Halts also follows the planned route step by step through FirstMet.
 * Unshipped looks up models and templates, while Restless and Mistold compare the hours at which
 * wild creatures are met.
 */
namespace Fernreach.Dev.Checks;

/// <summary>
/// Walks every map with the game's own route planner: all that is placed can be reached on foot or by surfing, nothing that
/// bars the way can be walked round, no guided walk is stopped by a barrier that is not in its way, and what the rows name is shipped. A list names a creature once for each patch that it
/// lives in, so it must keep the same hours in all of them, and those that the list tells.
/// </summary>
public sealed class MapCheck : IContentCheck
{
    private const int FirstStage = 110400101;

    /// <summary>In metres: how near the player must come to touch something.</summary>
    private const float Reach = 1f;

    /// <summary>In metres: the room a walker needs to slip past.</summary>
    private const float WalkerRadius = 0.4f;

    /// <summary>In cells: how far apart the places lie from which guided walks are tried.</summary>
    private const int StartSpacing = 8;

    public void Run(CheckReport report)
    {
        var tables = GameTables.Load(Installation.PackagedFolder);
        if (tables.Npc(FirstStage) is not { IsStage: true })
            report.Faults.Add($"content/maps: the first stage must be NPC {FirstStage}");
        var joined = JoinedTo(WorldIds.FirstArea, tables);
        foreach (var area in tables.Scene.m_CheckPointInfoList.Select(row => tables.Area(row.m_checkPointId)!))
        {
            var map = tables.Map(area.m_id);
            var faults = Unreachable(tables, area, map)
                .Concat(Leaks(tables, area, map))
                .Concat(Halts(area, map))
                .Concat(Unshipped(tables, area, map))
                .Concat(Restless(tables, area))
                .Concat(Mistold(tables, area));
            // An area without portals of its own is exempt: being cut off is a fault only for
            // areas that take part in the portal network.
            if (area.m_AreaPortalList.Count > 0 && !joined.Contains(area.m_id))
                faults = faults.Append("no portals lead here from the first town");
            foreach (var fault in faults)
                report.Faults.Add($"content/maps: {area.m_areaName}: {fault}");
        }
    }

    /// <summary>
    /// Follows portals in their own direction only: an area that leads out but is never led to is
    /// not joined.
    /// </summary>
    private static HashSet<int> JoinedTo(int first, GameTables tables)
    {
        HashSet<int> joined = [];
        for (var open = new Stack<int>([first]); open.TryPop(out var id); )
        {
            // Add refuses an id seen before, which ends circles such as 1 to 2 to 1.
            if (joined.Add(id))
                tables.Area(id)?.m_AreaPortalList.ForEach(portal => open.Push(portal.m_areaId));
        }
        return joined;
    }

    /// <summary>
    /// A patch of grass is judged by its first tile alone, so its list must not be empty.
    /// </summary>
    private static IEnumerable<string> Unreachable(GameTables tables, JxLocalRBAreaInfo area, RbLocalMap map)
    {
        (string What, string Where)[] places =
        [
            .. map.m_mapNpcList.Select(npc => ($"NPC {npc.m_npcId}", npc.m_localPosition)),
            .. map.m_portalList.Select(portal => (portal.m_portalName, portal.m_localPosition)),
            .. map.m_portalList.Select(portal => ($"the landing of {portal.m_portalName}", portal.m_subLocalPostion)),
            .. map.m_mapAreaGrassList.Select(patch => ($"grass {patch.m_areaId}", patch.m_grassList[0].m_localPostion)),
            .. map.m_HideInfo.Select(barrier => ($"barrier {barrier.m_name}", barrier.m_localPostion)),
            .. map.m_characterCentreList.Concat(map.m_DialogueInfo).Select(zone => (zone.m_name, zone.m_localPostion)),
            .. tables
                .Scene.m_PickUpItemList.Where(row => row.AreaId == area.m_id)
                .Select(row => ($"pick-up {row.m_id}", row.m_appearPos)),
        ];
        // Nothing is barred here, so places behind a closed barrier still count as reachable.
        var ground = LandAndWater(map);
        return places
            .Where(place => !Joins(ground, StartOf(area), JxUtils.ParseVector3(place.Where)))
            .Select(place => $"{place.What} cannot be reached");
    }

    private static IEnumerable<string> Leaks(GameTables tables, JxLocalRBAreaInfo area, RbLocalMap map)
    {
        foreach (var barrier in map.m_HideInfo)
        {
            // A barrier's name is the id of its row, which must exist. Where the row's reward is
            // no pick-up, nothing is tested.
            var guarded = tables.Scene.m_BarrierList.Find(row => $"{row.m_id}" == barrier.m_name)!.m_RewardId;
            var box = new Bounds(
                JxUtils.ParseVector3(barrier.m_localPostion),
                JxUtils.ParseVector3(barrier.m_colliderSize)
            );
            // With the barrier's box barred, any way left from the start to the prize leads round
            // it.
            if (
                tables.Scene.m_PickUpItemList.Find(row => row.m_id == guarded) is { } prize
                && Joins(LandAndWater(map, box), StartOf(area), JxUtils.ParseVector3(prize.m_appearPos))
            )
                yield return $"barrier {barrier.m_name} can be walked round";
        }
        // A box that is not turned to a road belongs to a trainer who stands beside it.
        foreach (
            var npc in map.m_mapNpcList.Where(npc =>
                npc is { m_subColliderSize: not null, m_subLocalEulerAngle: not null }
            )
        )
        {
            // The box is placed in the NPC's own frame: its offset turns with the NPC's heading,
            // and its own heading is added to that.
            var facing = Turn(JxUtils.ParseVector3(npc.m_localEulerAngle).Y);
            var back = facing * Turn(npc.m_subLocalEulerAngle!.y);
            var middle =
                JxUtils.ParseVector3(npc.m_localPosition)
                + Vector3.Transform(JxUtils.ParseVector3(npc.m_subLocalPosition), facing);
            var size = JxUtils.ParseVector3(npc.m_subColliderSize);
            // The two test points lie on either side of the box along its depth. Joins may shift
            // each by up to 1 m, so at 2 m or more from the middle neither can slip to the other
            // side. A depth of 3 puts them 3 m away, a depth of 0.5 puts them 2 m away.
            var step = Vector3.Transform(Vector3.Forward * Math.Max(size.Z, 2 * Reach), back);
            // Turning can make a size negative, hence the absolute value: a quarter turn swaps
            // width and depth and flips the sign of one.
            if (
                Joins(
                    LandAndWater(map, new Bounds(middle, Vector3.Abs(Vector3.Transform(size, back)))),
                    middle + step,
                    middle - step
                )
            )
                yield return $"NPC {npc.m_npcId} can be walked round";
        }
    }

    /// <summary>The walks to people and gates that end at a barrier, though one can get there without opening it.</summary>
    private static IEnumerable<string> Halts(JxLocalRBAreaInfo area, RbLocalMap map)
    {
        if (map.m_HideInfo.Count == 0)
            return [];
        // Two grids are needed: the walk is planned on one with a detour, and the other, with its
        // barriers barred, tells whether a free way exists.
        var (routes, open) = (MapNavigation.Build(map)!, MapNavigation.Build(map)!);
        routes.Detour = MapNavigation.BuildClearOf(map.m_HideInfo, map);
        // Takes away the second grid that LandAndWater would prefer, so a way that exists only
        // there is not held against the walk.
        open.Fallback = null;
        foreach (var barrier in map.m_HideInfo)
            open.SetWalkable(
                new Bounds(JxUtils.ParseVector3(barrier.m_localPostion), JxUtils.ParseVector3(barrier.m_colliderSize)),
                false,
                WalkerRadius
            );
        (string Name, Vector3 Place)[] goals =
        [
            .. map.m_mapNpcList.Select(npc => ($"NPC {npc.m_npcId}", JxUtils.ParseVector3(npc.m_localPosition))),
            .. map.m_portalList.Select(gate => (gate.m_portalName, JxUtils.ParseVector3(gate.m_localPosition))),
        ];
        // Whole division: 100 rows give 12 steps, at rows 0, 8 and so on up to 88.
        var starts =
            from row in Enumerable.Range(0, open.Rows / StartSpacing)
            from column in Enumerable.Range(0, open.Columns / StartSpacing)
            where open.IsWalkable(column * StartSpacing, row * StartSpacing)
            select open.CenterOf(column * StartSpacing, row * StartSpacing);
        // Joins is asked only once a barrier has stopped the walk. The halt is a fault only if the
        // barred grid still connects both ends.
        return from start in starts
            from goal in goals
            let barrier = FirstMet(map, routes, start, goal.Place)
            where barrier != null && Joins(open, start, goal.Place)
            select $"the walk from {start} to {goal.Name} is stopped by barrier {barrier.m_name}";
    }

    private static RbLocalMapTileData? FirstMet(RbLocalMap map, NavGrid routes, Vector3 from, Vector3 to)
    {
        const float Step = 0.1f;
        List<Vector3> corners = [];
        routes.FindPath(from, to, corners);
        // Only coming to a barrier ends a walk, and not leaving one.
        var left = StandsBy(from);
        foreach (var corner in corners)
        {
            // The loop relies on MoveTowards landing exactly on the corner instead of passing it.
            for (var way = from; way != corner; way = Vector3.MoveTowards(way, corner, Step))
            {
                // Within Reach of the goal the walk counts as arrived, so a barrier first met
                // there does not stop it.
                var met = StandsBy(way);
                if (met != null && met != left && Vector3.Distance(way, to) > Reach)
                    return met;
                // Becomes null once the walker is clear, so coming back to the barrier it started
                // in does count.
                left = met;
            }
            from = corner;
        }
        return null;

        RbLocalMapTileData? StandsBy(Vector3 point) =>
            map.m_HideInfo.Find(barrier =>
            {
                var box = MapNavigation.ReachOf(barrier);
                // Clamping the point to the box gives the box's nearest spot, or the point itself
                // when it is inside. A box that begins at x = 2 and a walker at x = 1.7 are 0.3
                // apart, less than 0.4, so they meet.
                return Vector3.GroundDistance(point, Vector3.Min(Vector3.Max(point, box.Min), box.Max)) < WalkerRadius;
            });
    }

    private static IEnumerable<string> Unshipped(GameTables tables, JxLocalRBAreaInfo area, RbLocalMap map)
    {
        var models = map
            .m_mapDataList.Select(tile => tile.m_name)
            .Concat(map.m_mapNpcList.Select(npc => tables.Npc(npc.m_npcId)!.m_NpcResName));
        var effects = map
            .m_effectList.Select(effect => effect.m_name)
            .Concat(map.m_NightEffectInfo.Select(effect => effect.m_name));
        var templates = effects.Select(name => $"Effects/Maps/{name}").Append(Templates.SceneFolder + area.m_battleMap);
        return models
            .Distinct()
            .Where(name => ModelAsset.Find(name) is null)
            .Concat(templates.Distinct().Where(path => Templates.Find(path) is null))
            .Select(name => $"there is no '{name}'");
    }

    /// <summary>
    /// Tips are grouped by species and not by enemy row, since several enemies can be of one
    /// species. Creatures without a weight row are left out.
    /// </summary>
    private static IEnumerable<string> Restless(GameTables tables, JxLocalRBAreaInfo area) =>
        from wild in tables.Scene.m_AppearPetList
        where wild.m_areaId == area.m_id
        let habit = tables.Scene.m_WeatherAppearWeight.Find(row => row.m_appearWeightId == wild.m_appearWeight)
        where habit != null
        let tip = JxInsMeetItem.TimeTip(habit.m_dayWeight, habit.m_nightWeight)
        group tip.Key by tables.Enemy(wild.m_id)!.m_petId into hours
        where hours.Distinct().Count() > 1
        select $"{tables.Species(hours.Key)!.m_name} has other hours in one patch than in another";

    /// <summary>
    /// Each comparison is true when hours and tip contradict each other. Catch_TimeTips_2 must not
    /// be met at noon and other tips must be; Catch_TimeTips_3 must not be met at midnight and
    /// other tips must be. A Catch_TimeTips_3 row without weight at noon gives false == false, a
    /// fault.
    /// </summary>
    private static IEnumerable<string> Mistold(GameTables tables, JxLocalRBAreaInfo area) =>
        from wild in tables.Scene.m_AppearPetList
        where wild.m_areaId == area.m_id
        let habit = tables.Scene.m_WeatherAppearWeight.Find(row => row.m_appearWeightId == wild.m_appearWeight)
        where habit != null
        let tip = JxInsMeetItem.TimeTip(habit.m_dayWeight, habit.m_nightWeight).Key
        where
            IsMet(habit, hour: 12) == (tip == "Catch_TimeTips_2")
            || IsMet(habit, hour: 0) == (tip == "Catch_TimeTips_3")
        select $"{tables.Species(tables.Enemy(wild.m_id)!.m_petId)!.m_name} is met at other hours than its row tells";

    private static bool IsMet(JxLocalWeatherAppearWeight habit, int hour) =>
        Wildlife.WeightOf(habit, hour, habit.m_weatherType) > 0;

    private static Quaternion Turn(float heading) =>
        Quaternion.CreateFromAxisAngle(Vector3.Up, float.DegreesToRadians(heading));

    internal static Vector3 StartOf(JxLocalRBAreaInfo area) => JxUtils.ParseVector3(area.m_checkPointTransferPos);

    /// <summary>
    /// Calls Build each time and bars the boxes in what it returns, so a result can serve several
    /// questions only if they share the same boxes, as in Unreachable.
    /// </summary>
    internal static NavGrid LandAndWater(RbLocalMap map, params Bounds[] barred)
    {
        var land = MapNavigation.Build(map)!;
        var ground = land.Fallback ?? land;
        foreach (var box in barred)
            ground.SetWalkable(box, false, WalkerRadius);
        return ground;
    }

    /// <summary>
    /// Either end may lie on a blocked cell, so both are first moved to walkable ground within 1 m.
    /// If there is none at one end, the two count as not joined.
    /// </summary>
    internal static bool Joins(NavGrid ground, Vector3 from, Vector3 to) =>
        ground.NearestWalkable(from, Reach) is { } start
        && ground.NearestWalkable(to, Reach) is { } end
        && ground.FindPath(start, end, []) == PathStatus.Complete;
}
