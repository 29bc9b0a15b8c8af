/*
 * Reads a layout and builds everything in it at once under a new "Map" root. Init makes the roots,
 * LoadMapOtherInfo adds NPCs, portals, fishing spots, effects, walls and patrol areas directly
 * below "Map", and LoadMapTiles sorts the tiles into the "static" and "dynamic" children. The
 * roots are kept in static fields, so Init must run before LoadMapTiles. Listeners learn of the
 * finished map through a message sent by a timer shortly afterwards.
 */
namespace Fernreach.Client.World.Maps;

// Building a whole map in one call, with every tile in place. The world scene streams its tiles instead.
public static partial class RbMapDataMgr
{
    private const string GrassBushTile = "RB_Caochong_01";
    private const float FinishDelay = 0.03f;

    /// <summary>
    /// Subtracted from tile positions only: a tile recorded at (512, 0, 490) ends up at (12, 0,
    /// -10), while NPCs, portals and walls keep their recorded positions.
    /// </summary>
    private static readonly Vector3 TileOffset = new(500, 0, 500);
    /// <summary>
    /// Lowers both tile roots slightly, so tiles lie 0.06 below the objects that hang directly on
    /// the map root.
    /// </summary>
    private static readonly Vector3 TileRootPosition = new(0, -0.06f, 0);

    private static SceneObject? m_staticParent;
    private static SceneObject? m_dynamicParent;
    private static string m_currMapName = "";

    public static SceneObject? MapParent { get; private set; }

    /// <summary>
    /// Holds the tiles that came from GamePoolsMgr; bushes copied from the grass template are not
    /// added.
    /// </summary>
    [Unused]
    public static List<SceneObject> TileObjects { get; } = [];

    /// <returns>False only for an empty name; a missing file leaves the roots empty.</returns>
    [Unused]
    public static bool LoadRbMapDataFromPb(string? mapName)
    {
        if (string.IsNullOrEmpty(mapName))
            return false;
        LocalMapInfo = ReadBpMapInfo(mapName);
        var root = Init();
        // Without a layout the two tile roots stay empty and no finished message is scheduled,
        // since LoadMapTiles starts that timer.
        if (LocalMapInfo is { } map)
        {
            LoadMapOtherInfo(map, root);
            LoadMapTiles(map, mapName);
        }
        return true;
    }

    [Unused]
    public static void UnloadMaps() => JxUtils.DestroyGo(MapParent);

    private static SceneObject Init()
    {
        // Comes before any NPC is built, because LoadNpcInfo asks the same manager for each NPC's
        // row.
        JxSceneDataMgr.SharedInstance.LoadLocalSceneData();
        MapLoadOk = false;
        MapParent = new SceneObject("Map");
        m_staticParent = new SceneObject("static", MapParent) { LocalPosition = TileRootPosition };
        m_dynamicParent = new SceneObject("dynamic", MapParent) { LocalPosition = TileRootPosition };
        return MapParent;
    }

    private static void DelayToSendMapFinishedMsg() =>
        Messenger.Broadcast(JxMacro.SCENE_MAP_LOAD_FINISHED, m_currMapName);

    private static void LoadMapOtherInfo(RbLocalMap map, SceneObject root)
    {
        map.m_mapNpcList.ForEach(npc => LoadNpcInfo(npc, root));
        map.m_portalList.ForEach(portal => LoadPortalInfo(portal, root));
        map.m_fishList.ForEach(spot => LoadFishInfo(spot, root));
        MapObjects.LoadSceneEffect(map, root);
        map.m_airWallList.ForEach(wall => LoadAirWall(wall, root));
        MapObjects.LoadPatrolInfo(map, root);
    }

    private static void LoadPortalInfo(RbMapPortalInfo portal, SceneObject root) =>
        MapObjects.Portal("Effects/Common/RB_Eff_SceneEff_Portal", portal, Placement.Of(portal), root);

    private static void LoadNpcInfo(RbMapNpcInfo record, SceneObject root)
    {
        // The pattern fails for a missing row as well as for a champion, so both are left out of
        // the map.
        if (
            JxSceneDataMgr.SharedInstance.GetNpcInfo(record.m_npcId)
            is not { m_type: not (int)NpcType.NpcType_Champion } row
        )
            return;
        var npc = MapObjects
            .Marker($"{record.m_npcId}", JxTagLayer.NpcTag, Placement.Of(record), root)
            .WithBox(record.m_colliderCenter, record.m_colliderSize);
        // A zero size means that the NPC has no second trigger. Otherwise a child carries it,
        // because it needs a tag of its own.
        if (!PbVector3IsEmpty(record.m_subColliderSize))
        {
            MapObjects
                .Marker("npcsub", JxTagLayer.NpcEvent, Placement.At(Vector3.Zero), npc)
                .WithBox(PbVector3ToVector3(record.m_subColliderCenter), PbVector3ToVector3(record.m_subColliderSize));
        }
        // The model is a child at the NPC's origin, so it follows the marker's position, rotation
        // and scale.
        if (JxAvatarMgr.SharedInstance.CreateAvatar(row.m_NpcResName, 0, false) is { } model)
            Placement.At(Vector3.Zero).Apply(model, npc).Name = "NPC";
    }

    private static void LoadFishInfo(RbMapFishInfo spot, SceneObject root)
    {
        var place = Placement.At(PbVector3ToVector3(spot.m_localPosition), PbVector3ToVector3(spot.m_localEulerAngle));
        MapObjects
            .Marker("Fish", JxTagLayer.FishTag, place, root)
            .WithBox(Vector3.Zero, PbVector3ToVector3(spot.m_colliderSize))
            .Add<JxFishPlatform>()
            .SetDir(spot.m_fishDir);
    }

    private static void LoadAirWall(RbMapAirWallInfo wall, SceneObject root)
    {
        var place = Placement.At(
            JxUtils.ParseVector3(wall.m_localPosition),
            JxUtils.ParseVector3(wall.m_localEulerAngle)
        );
        // Unlike the other boxes made here this one is no trigger, so it is solid.
        MapObjects
            .Marker("airwall", JxTagLayer.AirWallTag, place, root)
            .WithBox(wall.m_colliderCenter, wall.m_colliderSize, isTrigger: false);
    }

    private static void LoadMapTiles(RbLocalMap map, string mapName)
    {
        m_currMapName = mapName;
        Dictionary<string, Material> materials = [];
        foreach (var record in map.m_mapDataList)
        {
            var place = Placement.Of(record);
            place = place with { Position = place.Position - TileOffset };
            // If the grass template cannot be loaded, Create gives null and the record falls
            // through to the pooled tile of the same name.
            if (
                record.m_name == GrassBushTile
                && MapObjects.Create("SpriteAnimations/GrassParent", m_dynamicParent) is { } bush
            )
                (place with { Scale = Vector3.One }).Apply(bush, m_dynamicParent).Name = record.m_name;
            else if (GamePoolsMgr.LoadTile(record.m_name) is { } tile)
            {
                // The tag on the loaded tile, not the record, decides its root: grass, doors and
                // houses go under "dynamic", the rest under "static".
                var moves = tile.Tag is JxTagLayer.GrassTag or JxTagLayer.DoorTag or JxTagLayer.HouseTag;
                place.Apply(tile, moves ? m_dynamicParent : m_staticParent).Name = record.m_name;
                if (tile.Tag == JxTagLayer.TreeTag)
                    tile.Get<Collider>()?.Enabled = false;
                // One dictionary serves the whole loop, so materials can be shared between tiles
                // and not just within one.
                GamePoolsMgr.ShareMaterials(tile, materials);
                TileObjects.Add(tile);
            }
        }
        // The delay lets this call return before listeners hear that the map is finished.
        JxTimerMgr.StartTimer(JxTimerID.E_LOAD_MAP_FINISHED, FinishDelay, DelayToSendMapFinishedMsg);
    }
}
