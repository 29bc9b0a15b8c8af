namespace Fernreach.Client.World.Maps;

/// <summary>Derives from a layout where one can walk, and where one can get by surfing as well.</summary>
public static class MapNavigation
{
    /// <summary>How far routes keep from walls: about a walker's radius.</summary>
    private const float Clearance = 0.4f;

    /// <summary>A barrier can be opened, and stops a guided walk, from within this many times its size.</summary>
    public const float BarrierReach = 1.5f;

    /// <summary>Within this distance of whoever stands close to a barrier there is free ground on their own side of it.</summary>
    private const float BesideBarrier = 2f;

    /// <summary>The grid of the land. Routes cross the water only where no other leads.</summary>
    public static NavGrid? Build(RbLocalMap map)
    {
        if (map.m_sceneWidth <= 0 || map.m_sceneHeight <= 0)
            return null;
        var corner = JxUtils.ParseVector3(map.m_BasePos);
        var area = new Rect(corner.X, corner.Z, map.m_sceneWidth, map.m_sceneHeight);
        var (land, anywhere) = (new NavGrid(area), new NavGrid(area));
        foreach (var wall in map.m_AirWallList.Where(wall => wall.m_name != RbLocalMap.ShoreWall))
        {
            var box = new Bounds(JxUtils.ParseVector3(wall.m_localPostion), JxUtils.ParseVector3(wall.m_colliderSize));
            land.SetWalkable(box, false, Clearance);
            anywhere.SetWalkable(box, false, Clearance);
        }
        foreach (var water in map.m_WaterInfo.Select(Placement.Of))
            land.SetWalkable(new Bounds(water.Position, water.Scale), false);
        land.Fallback = map.m_WaterInfo.Count > 0 ? anywhere : null;
        return land;
    }

    /// <summary>The land on which no barrier stops a guided walk.</summary>
    /// <param name="barriers">Those that still stand.</param>
    public static NavGrid? BuildClearOf(IEnumerable<RbLocalMapTileData> barriers, RbLocalMap map)
    {
        var land = Build(map);
        if (land == null)
            return null;
        land.Fallback = null;
        // A route may touch the rim of a free cell.
        float margin = Clearance + land.CellSize / MathF.Sqrt(2);
        foreach (var barrier in barriers)
            land.SetWalkable(ReachOf(barrier), false, margin);
        return land;
    }

    /// <summary>Whether barriers lie on the place itself, or on every way to it from another one, over land or water.</summary>
    public static bool IsBarred(Vector3 from, Vector3 to, List<RbLocalMapTileData> barriers, RbLocalMap map)
    {
        if (barriers.Count == 0 || Build(map) is not { } land)
            return false;
        var ground = land.Fallback ?? land;
        foreach (var barrier in barriers)
        {
            var solid = new Bounds(
                JxUtils.ParseVector3(barrier.m_localPostion),
                JxUtils.ParseVector3(barrier.m_colliderSize)
            );
            if (solid.Contains(to.WithY(solid.Center.Y)))
                return true;
            ground.SetWalkable(solid, false, Clearance);
        }
        // A route to a place close to a barrier may end on its other side.
        return ground.FindPath(from, ground.NearestWalkable(to, BesideBarrier) ?? to, []) == PathStatus.Partial;
    }

    public static Bounds ReachOf(RbLocalMapTileData barrier) =>
        new(JxUtils.ParseVector3(barrier.m_localPostion), JxUtils.ParseVector3(barrier.m_colliderSize) * BarrierReach);
}
