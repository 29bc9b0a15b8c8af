/*
 * Turns a map's source and grid into table rows and layout entries: the area itself, its walls,
 * shores, water and scenery, and then its portals, people, grass and other placements. Write is
 * the way in, and the order of its steps matters. WriteArea comes first because portals go into
 * the list it adds, and the walls of shores and listed props must exist before scenery is
 * scattered over the grid, as IsBuiltOn looks them up. The scene table gathers the rows of many
 * maps, while the layout and the Random serve this one.
 */
namespace Fernreach.Content.Maps;

/// <summary>Writes one map's layout and its rows of the scene table. This file has the land itself.</summary>
internal sealed partial class LayoutWriter(TableBuild build, Legend legend, MapSource map, MapGrid grid)
{
    private const string SolidWall = "Wall";
    private const float WallHeight = 3f;
    private const float ShoreThickness = 0.1f;
    private const float SurfaceThickness = 0.1f;

    /// <summary>How far a prop of the grid strays from the middle of its cell, and from its usual size.</summary>
    private const float PropJitter = 0.45f,
        PropSizeSpread = 0.15f;

    /// <summary>The size of the picture "world_map", from whose middle markers are placed.</summary>
    private static readonly Vector2 ChartSize = new(1100, 720);

    private readonly RbLocalMap _layout = build.Tables.Map(map.Area.m_id);
    private readonly JxLocalSceneInfo _scene = build.Tables.Scene;
    /// <summary>
    /// Seeded with the map's id, so the same source gives the same draws. Scenery draws before
    /// grass does, so one more draw in WriteScenery moves every tuft as well.
    /// </summary>
    private readonly Random _random = new(map.Area.m_id);

    private int Id => map.Area.m_id;

    public void Write(List<MapSource> allMaps)
    {
        WriteArea();
        if (map.Area.m_displayWorldMap)
            WriteChartMarker();
        WriteWalls();
        WriteWater();
        WriteScenery();
        map.Portals.ForEach(portal => WritePortal(portal, allMaps));
        map.Npcs.ForEach(WriteNpc);
        // WriteWild points its creatures at this drop by the map's id, or at 0 if there are no
        // spoils.
        AddDrop(map, Id, map.Spoils);
        WriteGrass();
        map.PickUps.ForEach(WritePickUp);
        map.Barriers.ForEach(WriteBarrier);
        map.Zones.ForEach(WriteZone);
        map.Effects.ForEach(WriteEffect);
    }

    /// <summary>
    /// A draw of 0.75 with a reach of 180 gives 90, and a draw of 0 gives -180.
    /// </summary>
    private float Spread(float reach) => (_random.NextSingle() * 2 - 1) * reach;

    private Vector3 Stray(float reach) => new(Spread(reach), 0, Spread(reach));

    private void WriteArea()
    {
        var (area, start) = (map.Area, grid.PointOf(map.Start));
        build.Require(!grid[map.Start].Solid, map, "the start lies in a solid cell");
        (area.m_areaResName, area.m_areaPortalListId) = (Id, Id);
        if (area.m_worldId == 0)
            area.m_worldId = Id;
        (area.m_checkPointTransferPos, area.m_isWaterPos) = (start.Stored(), grid[map.Start].Water);
        area.m_areaIcon = $"area_{Id}";
        if (area.m_newBgmRes.Length == 0)
            area.m_newBgmRes = area.m_bgmRes;

        // The game pairs these two lists by position.
        _scene.m_RBAreaInfoList.Insert(_scene.m_CheckPointInfoList.Count, area);
        // This has to come after the insertion: with four check points in the list, the area went
        // in at index 4, and its check point now takes index 4 too.
        _scene.m_CheckPointInfoList.Add(
            new()
            {
                m_checkPointId = Id,
                m_checkPointName = area.m_areaName,
                m_belongArea = Id,
                m_areaWeatherLibraryId = (int)map.Climate,
            }
        );
        _scene.m_AreaPortalList.Add(new() { m_areaPortalListId = Id });

        (_layout.m_BasePos, _layout.m_sceneWidth, _layout.m_sceneHeight) = (
            new() { x = grid.Corner.X, z = grid.Corner.Y },
            grid.Width,
            grid.Depth
        );
        (_layout.m_centerX, _layout.m_centerY) = (grid.Corner.X + grid.Width / 2, grid.Corner.Y + grid.Depth / 2);
        _layout.m_bornList.Add(new() { m_localPosition = start.Text() });
        foreach (var place in map.Visitors)
        {
            build.Require(grid[place] is { Solid: false, Water: false }, map, "a visitor cannot stand there");
            _layout.m_bornList.Add(new() { m_localPosition = grid.PointOf(place).Text() });
        }
    }

    /// <summary>
    /// Turns a chart position counted from the top left into one counted from the middle with y
    /// upwards: column 700, row 100 becomes x 150, y 260. The first patch with a legendary creature
    /// supplies the hint, which stays null if there is none. HintAt works out the enemy's id with
    /// WildId, so the enemy's row need not exist yet.
    /// </summary>
    private void WriteChartMarker() =>
        build.Tables.WorldMap.m_mapInfoList.Add(
            new()
            {
                m_areaId = Id,
                m_areaType = (AreaType)map.Area.m_areaType switch
                {
                    AreaType.SceneType_Town => MapAreaType.Town,
                    AreaType.SceneType_Special => MapAreaType.Special,
                    _ => MapAreaType.Field,
                },
                m_pos = new() { x = map.Chart.Column - ChartSize.X / 2, y = ChartSize.Y / 2 - map.Chart.Row },
                m_scale = Vector3.One.Stored(),
                m_mythicalAnimalsInfo = map.Grass.Select(HintAt).FirstOrDefault(hint => hint != null),
            }
        );

    /// <summary>
    /// The height in the given size is replaced, so callers may leave it at 0.
    /// </summary>
    private void AddWall(string name, Vector3 position, Vector3 size) =>
        _layout.m_AirWallList.Add(Records.Box(name, position, size.WithY(WallHeight)));

    private void WriteWalls()
    {
        // The extra ring of cells outside the grid counts as solid, which closes the map in along
        // its edges.
        foreach (var box in grid.Boxes((column, row) => !grid.Holds(column, row) || grid[column, row].Solid, margin: 1))
            AddWall(SolidWall, box.Center, box.Size);
    }

    private void WriteWater()
    {
        (int Columns, int Rows)[] sides = [(1, 0), (-1, 0), (0, 1), (0, -1)];
        // A run is one cell thick towards the land, since the next cell that way is no longer
        // water. Half a cell outward puts the wall on the shoreline, and the subtraction thins
        // that one cell to ShoreThickness while the run keeps its length.
        foreach (var (across, down) in sides)
        {
            // Rows grow towards negative z, hence the minus.
            var outward = new Vector3(across, 0, -down);
            foreach (
                var run in grid.Boxes(
                    (column, row) => grid[column, row].Water && grid[column + across, row + down].IsLand
                )
            )
                AddWall(
                    RbLocalMap.ShoreWall,
                    run.Center + outward * MapGrid.CellSize / 2,
                    run.Size - Vector3.Abs(outward) * (MapGrid.CellSize - ShoreThickness)
                );
        }

        bool IsBank(int column, int row) =>
            grid[column, row].IsLand && sides.Any(side => grid[column + side.Columns, row + side.Rows].Water);
        _layout.m_WaterInfo.AddRange(Surfaces("Water", (column, row) => grid[column, row].Water));
        _layout.m_GroundInfo.AddRange(Surfaces("Ground", IsBank));
    }

    /// <summary>
    /// With its centre at -0.05 and a thickness of 0.1, a surface has its top at height 0.
    /// </summary>
    private IEnumerable<RbLocalMapTileData> Surfaces(string name, Func<int, int, bool> belongs) =>
        grid.Boxes(belongs)
            .Select(box =>
                Records.Tile(name, box.Center.WithY(-SurfaceThickness / 2), scale: box.Size.WithY(SurfaceThickness))
            );

    private void WriteScenery()
    {
        foreach (var prop in map.Props)
            Place(prop.Model, grid.PointOf(prop.At), prop.Turn, prop.Scale, prop);
        foreach (var (column, row) in grid.Cells(MapGrid.Margin))
        {
            var terrain = grid[column, row];
            // Half the trees are enough where nobody can go.
            var isThinned = !grid.IsNearOpenGround(column, row) && (column + row) % 2 == 0;
            // Cells that are bare or thinned out take no draw, and a chance of 1 always passes
            // because NextSingle stays below 1.
            if (terrain.Props.Count == 0 || isThinned || _random.NextSingle() >= terrain.Chance)
                continue;
            var isInTheWay = !grid[column, row - 1].Solid || !grid[column, row - 2].Solid;
            var models = isInTheWay && terrain.Low.Count > 0 ? terrain.Low : terrain.Props;
            var (model, point) = (models[_random.Next(models.Count)], grid.PointOf(column, row));
            if (terrain.Chance < 1 && IsBuiltOn(point))
                continue;
            var (turn, scale) = (terrain.Turn ?? Spread(180), 1f);
            if (terrain.Turn is null)
                (point, scale) = (point + Stray(PropJitter), 1 + Spread(PropSizeSpread));
            Place(model, point, turn, scale, terrain, isWalledIn: terrain.Solid);
        }
    }

    /// <summary>
    /// Only the walls of shores and props count. Scenery in solid cells stands inside the SolidWall
    /// boxes, and would be refused there if those counted too. One more cell on the size keeps the
    /// point half a cell clear on each side.
    /// </summary>
    private bool IsBuiltOn(Vector3 point) =>
        _layout.m_AirWallList.Exists(wall =>
            wall.m_name != SolidWall
            && new Bounds(
                Records.Point(wall.m_localPostion),
                Records.Point(wall.m_colliderSize) + new Vector3(MapGrid.CellSize)
            ).Contains(point)
        );

    private void Place(string model, Vector3 point, float turn, float scale, object source, bool isWalledIn = false)
    {
        var scenery = legend.Scenery.Find(each => each.Models.Contains(model))
            ?? throw build.OriginOf(source).Error($"the scenery list has no '{model}'");
        _layout.m_mapDataList.Add(Records.Tile(model, point, turn, new(scale)));
        if (scenery.Glow is { } glow)
            _layout.m_NightEffectInfo.Add(Records.Tile(glow, point));
        // Solid cells already have their wall from WriteWalls. The model and its glow are placed
        // either way.
        if (isWalledIn || scenery.Footprint is not { } footprint)
            return;
        // A turn of 90 gives 1 and a turn of -90 gives -1, whose remainder is -1, so the test is
        // against 0 and not for 1. The wall itself is not turned: at 30 degrees the footprint is
        // used as it stands.
        var isSideways = Maths.RoundToInt(turn / 90) % 2 != 0;
        var size = isSideways ? new Vector3(footprint.Depth, 0, footprint.Width) : footprint.WithHeight(0);
        AddWall(model, point, size * scale);
    }
}
