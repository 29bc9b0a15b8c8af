/*
 * Places what a map lists on its land: portals, patches of tall grass, pick-ups, barriers, zones
 * and effects. Write calls one method here for each kind, after WriteArea has added the map's own
 * portal list. Portals, grass and barriers get a row in the scene table and an entry in the map's
 * layout, tied together by an id or a name, while zones and effects go to the layout alone.
 * Positions come from the grid, and the tufts of grass also draw from the writer's shared Random.
 */
namespace Fernreach.Content.Maps;

// What is placed on the land.
internal sealed partial class LayoutWriter
{
    /// <summary>A guided walk ends a step before the middle of the patch.</summary>
    private const float ShallowGrass = 3;

    /// <summary>In cells: far enough that an arrival does not touch the portal again.</summary>
    private const float ArrivalGap = 2f;

    /// <summary>Tufts appear this far from their patch, which is out of sight.</summary>
    private const float GrassSight = 24f;
    private const float TuftJitter = 0.3f;
    private const float GrassRate = 0.06f;
    private const float TriggerHeight = 3f;
    private const int GuardablePickUp = 1;

    private static readonly Vector3 PortalSize = new(3.6f, 4, 3.6f);

    /// <summary>
    /// Map 3's portal to map 7 is Portal_3_7 and aims at Portal_7_3, the name that its twin gives
    /// itself. Only the two maps go into it, so two portals from one map to the same neighbour
    /// would share a name.
    /// </summary>
    private static string PortalName(int from, int to) => $"Portal_{from}_{to}";

    private void WritePortal(PortalSource portal, List<MapSource> allMaps)
    {
        var hasTwin = allMaps.Exists(other =>
            other.Area.m_id == portal.To && other.Portals.Exists(back => back.To == Id)
        );
        build.Require(hasTwin, portal, $"map {portal.To} has no portal that leads back");
        var arrival = portal.Arrive ?? Inwards(portal.At);
        build.Require(!grid[arrival].Solid, portal, "players would arrive in a solid cell");

        var row = build.From(
            portal,
            new JxLocalAreaPortal.AreaPortal
            {
                m_portalName = PortalName(Id, portal.To),
                m_areaId = portal.To,
                m_targetPortalName = PortalName(portal.To, Id),
            }
        );
        map.Area.m_AreaPortalList.Add(row);
        // The last list is this map's own, added by WriteArea, so no other map's list may be added
        // before the portals are written.
        _scene.m_AreaPortalList[^1].m_AreaPortalList.Add(row);
        _layout.m_portalList.Add(
            new()
            {
                m_portalName = row.m_portalName,
                m_localPosition = grid.PointOf(portal.At).Text(),
                m_localScale = Records.One,
                m_colliderSize = PortalSize.Text(),
                m_subLocalPostion = grid.PointOf(arrival).Text(),
                m_IsTpWater = grid[arrival].Water,
            }
        );
    }

    /// <summary>
    /// Steps away from the nearest edge. On a grid of 40 columns and 30 rows, a portal at column 1,
    /// row 12 has gaps of 1, 38, 12 and 17, so players arrive at column 3, row 12. In a tie MinBy
    /// takes the first entry, so columns win over rows.
    /// </summary>
    private Spot Inwards(Spot spot)
    {
        (float Gap, int Columns, int Rows)[] edges =
        [
            (spot.Column, 1, 0),
            (grid.Columns - 1 - spot.Column, -1, 0),
            (spot.Row, 0, 1),
            (grid.Rows - 1 - spot.Row, 0, -1),
        ];
        var nearest = edges.MinBy(edge => edge.Gap);
        return new()
        {
            Column = spot.Column + nearest.Columns * ArrivalGap,
            Row = spot.Row + nearest.Rows * ArrivalGap,
        };
    }

    private void WriteGrass()
    {
        // Each cell of tall grass has to be claimed by exactly one entry. A patch leaves this set
        // once it is claimed, so a second entry on it fails the subset test, and whatever is left
        // at the end belongs to no entry.
        var unclaimed = grid.Cells().Where(cell => grid[cell.Column, cell.Row].Tuft != null).ToHashSet();
        foreach (var grass in map.Grass)
        {
            var patch = grid.Patch(MapGrid.CellOf(grass.At), terrain => terrain.Tuft != null);
            if (patch.Count == 0 || !patch.IsSubsetOf(unclaimed))
                throw build.OriginOf(grass).Error("there is no patch of its own here");
            unclaimed.ExceptWith(patch);
            WritePatch(grass, patch);
            WriteWild(grass);
        }
        build.Require(
            unclaimed.Count == 0,
            map,
            $"the tall grass at {unclaimed.FirstOrDefault()} is not listed under grass"
        );
    }

    private void WritePatch(GrassSource grass, HashSet<(int Column, int Row)> patch)
    {
        // One box goes round the whole patch, so a bent patch also takes in the corner where no
        // grass grows. Aggregate would throw on an empty patch, which WriteGrass has already
        // turned away.
        var box = grid.Boxes((column, row) => patch.Contains((column, row))).Aggregate((all, next) => all.Union(next));
        var size = box.Max - box.Min;
        build.Require(
            Math.Min(size.X, size.Z) > ShallowGrass,
            grass,
            "a guided walk would end beside so narrow a patch"
        );
        _scene.m_GrassInfoList.Add(
            build.From(
                grass,
                new JxLocalRbGrassInfo
                {
                    m_grassId = grass.Id,
                    m_belongCheckPoint = Id,
                    m_appearRate = GrassRate,
                    m_obvious = grass.Obvious,
                    m_visible = true,
                }
            )
        );
        _layout.m_grassAreaInfoList.Add(
            new()
            {
                m_id = grass.Id,
                m_localPosition = box.Center.Text(),
                m_localScale = Records.One,
                m_colliderCenter = "0,0",
                m_colliderSize = box.Size.WithY(TriggerHeight).Text(),
            }
        );

        var sphere = Records.Tile($"{grass.Id}", box.Center);
        // The cast drops the fraction: extents of length 5.7 give a radius of 29.
        sphere.m_radius = (int)(box.Extents.Length() + GrassSight);
        _layout.m_GrassAreaTriggerList.Add(sphere);

        var group = new RbMapAreaGrasses { m_areaId = grass.Id };
        float[] quarters = [-0.25f, 0.25f];
        // Four tufts go to a cell, each a quarter of a cell from its middle both ways. The cells
        // are sorted because a set promises no order, and each tuft takes its draws from the
        // shared Random in turn.
        group.m_grassList.AddRange(
            from cell in patch.Order()
            from across in quarters
            from down in quarters
            select Records.Tile(
                grid[cell.Column, cell.Row].Tuft!,
                grid.PointOf(cell.Column + across, cell.Row + down) + Stray(TuftJitter),
                Spread(180)
            )
        );
        _layout.m_mapAreaGrassList.Add(group);
    }

    private void WritePickUp(PickUpSource pickUp)
    {
        _scene.m_PickUpItemList.Add(
            build.From(
                pickUp,
                new JxLocalPickUpItem
                {
                    m_id = pickUp.Id,
                    AreaId = Id,
                    m_type = GuardablePickUp,
                    m_modelName = "orb",
                    m_appearPos = grid.PointOf(pickUp.At).Text(),
                }
            )
        );
        // The row above names no drop, so the shared id is what ties the two together. A pick-up
        // without items gets no drop row.
        AddDrop(pickUp, pickUp.Id, pickUp.Items);
    }

    private void WriteBarrier(BarrierSource barrier)
    {
        _scene.m_BarrierList.Add(
            build.From(
                barrier,
                new JxLocalBarrier
                {
                    m_id = barrier.Id,
                    m_areaId = Id,
                    m_ResName = barrier.Model,
                    m_UnLockId = barrier.Condition,
                    m_RewardId = barrier.Guards,
                }
            )
        );
        // One that stands between two columns closes both, or a rider gets past it.
        int columns = float.IsInteger(barrier.At.Column) ? 1 : 2;
        // At column 7.5 the box covers the whole of columns 7 and 8. A row between two others is
        // not widened like this.
        Vector3 size = new(columns * MapGrid.CellSize, MapGrid.CellSize, MapGrid.CellSize);
        _layout.m_HideInfo.Add(Records.Box($"{barrier.Id}", grid.PointOf(barrier.At), size));
    }

    private void WriteZone(ZoneSource zone)
    {
        var (position, size) = (grid.PointOf(zone.At), zone.Size.WithHeight(TriggerHeight));
        if (zone.Kind == ZoneKind.Patrol)
            _layout.m_patrolList.Add(new() { m_localPosition = position.Stored(), m_colliderSize = size.Stored() });
        else if (zone.Kind == ZoneKind.InteractiveObject)
            _layout.m_InteractiveObjectList.Add(
                new()
                {
                    m_areaId = $"{zone.Id}",
                    m_localPosition = position.Stored(),
                    m_localScale = Vector3.One.Stored(),
                    m_colliderSize = size.Stored(),
                }
            );
        else
        {
            // A kind without a case of its own lands in the last list, so a new ZoneKind needs a
            // case here unless it belongs there.
            var list = zone.Kind switch
            {
                ZoneKind.Dialogue => _layout.m_DialogueInfo,
                ZoneKind.FriendShop => _layout.m_friendShopList,
                _ => _layout.m_characterCentreList,
            };
            list.Add(Records.Box($"{zone.Kind}_{zone.Id}", position, size));
        }
    }

    private void WriteEffect(EffectSource effect)
    {
        // Night effects share the list that Place fills with the glow of props.
        if (effect.Night)
            _layout.m_NightEffectInfo.Add(Records.Tile(effect.Name, grid.PointOf(effect.At)));
        else
            _layout.m_effectList.Add(
                new() { m_name = effect.Name, m_localPosition = grid.PointOf(effect.At).Stored() }
            );
    }
}
