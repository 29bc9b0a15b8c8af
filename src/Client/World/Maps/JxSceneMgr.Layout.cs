/*
 * Turns the lists of a map's layout into scene objects: NPC markers, portals, trigger boxes,
 * walls, barriers, surfaces and counters. LoadMapOtherInfo drives the loaders once the parent
 * objects exist, and they fill the fields that the lookup methods read. NPCs arrive over several
 * frames through LoadNpcInfo, which raises m_initNpcListFin when the last one is in. Barriers are
 * also kept by number, because the walking grid plans a detour round those still active and must
 * be replanned when one falls.
 */
namespace Fernreach.Client.World.Maps;

// The objects made from the layout's lists. Most are invisible volumes that the player knows by their tags.
public sealed partial class JxSceneMgr
{
    private const int NpcsPerFrame = 3;

    /// <summary>The creatures at home on every map that has patrol areas.</summary>
    private static readonly List<string> s_roamers = ["rb_monster_tuftle", "rb_monster_dormo"];

    /// <summary>
    /// Grows over several frames while LoadNpcInfo runs, so a lookup made before m_initNpcListFin
    /// is true can miss an NPC that is still to come.
    /// </summary>
    private readonly List<JxSceneNpcInfo> m_sceneNpcInfoList = [];
    private readonly List<SceneObject> m_portalList = [];
    /// <summary>
    /// Keyed by the number parsed from the record's name. A broken barrier stays in here but is
    /// inactive, so presence alone does not mean that it still blocks the way; IsStanding checks
    /// both.
    /// </summary>
    private readonly Dictionary<int, SceneObject> m_BarriersObj = [];
    private List<SceneObject> m_interactiveObjectList = [];
    /// <summary>
    /// Each patrol area with the x and z of its local scale, which GetPatrolPoint takes as the full
    /// width and depth, not half of them.
    /// </summary>
    private Dictionary<SceneObject, Vector2> m_PatrolAreaDict = [];
    /// <summary>
    /// LoadMapProc waits for this before it goes on to the tiles and the players.
    /// </summary>
    private bool m_initNpcListFin;

    /// <summary>
    /// Hands out the live list, so a caller that loops over it must not call RemoveNpc inside the
    /// loop.
    /// </summary>
    public List<JxSceneNpcInfo> GetAllNpcSceneInfo() => m_sceneNpcInfoList;

    /// <summary>The controllers of the placed NPCs that are near enough to have one.</summary>
    public List<JxNpcControllerBase> GetSceneAllNpc() =>
        [.. m_sceneNpcInfoList.Select(npc => npc.GetNpcController().OrNull()).OfType<JxNpcControllerBase>()];

    /// <summary>
    /// Null has two meanings here: no such NPC on the map, or one that has no controller at the
    /// moment.
    /// </summary>
    public JxNpcControllerBase? GetNpcController(int npcId) => GetSceneNpcInfo(npcId)?.GetNpcController().OrNull();

    public JxSceneNpcInfo? GetSceneNpcInfo(int npcId) => m_sceneNpcInfoList.Find(npc => npc.CheckSelf(npcId));

    public JxSceneNpcInfo? GetSceneNpcInfo(string npcModelName) =>
        m_sceneNpcInfoList.Find(npc => npc.CheckSelf(npcModelName));

    public JxSceneNpcInfo? GetSceneNpcInfo(SceneObject go)
    {
        // A guided walk asks on every frame, so no closure is made.
        foreach (var npc in m_sceneNpcInfoList)
            if (npc.CheckSelf(go))
                return npc;
        return null;
    }

    [Unused]
    public void ShowOrHideSceneNpc(int npcId, bool show) => GetNpcController(npcId)?.Object.SetActive(show);

    /// <summary>Takes an NPC off this map for good.</summary>
    /// <returns>Where it was placed; null if it is not here.</returns>
    public Vector3? RemoveNpc(int npcId)
    {
        // The NPC leaves the list before the broadcast, so a listener that looks it up no longer
        // finds it. The marker is destroyed after the broadcast, so listeners still receive a live
        // object.
        if (GetSceneNpcInfo(npcId) is not { } npc)
            return null;
        m_sceneNpcInfoList.Remove(npc);
        npc.Clear();
        Messenger.Broadcast(JxMacro.CST_ROLE_DESTROY, npc.Placement, npcId);
        npc.Placement.Destroy();
        return npc.GetBasePosition();
    }

    /// <summary>
    /// The count covers only NPCs that have a controller, in list order. A count above their number
    /// takes them all, and zero takes none.
    /// </summary>
    public void FastSkillNpcData(int count)
    {
        foreach (var npc in GetSceneAllNpc().Take(count))
            npc.FastSkillNpc();
    }

    [Unused]
    public string? GetFirstPortalName() => m_portalList.FirstOrDefault()?.Name;

    /// <summary>
    /// LoadTrigger names each object after its area id, and the match is on exact text: id 7 finds
    /// "7" but not "07".
    /// </summary>
    public SceneObject? GetInteractiveObject(int id) => m_interactiveObjectList.Find(target => target.Name == $"{id}");

    /// <summary>A random spot, as x and z, in a random patrol area; the origin on a map with none.</summary>
    public Vector2 GetPatrolPoint()
    {
        if (m_PatrolAreaDict.Count == 0)
            return Vector2.Zero;
        var (area, extent) = Rng.Pick(m_PatrolAreaDict.ToList());
        // Taking 0.5 from the draw centres the offset on the area. With an extent of 10 by 4,
        // draws of 0.75 and 0.5 give a spot 2.5 along x from the centre and 0 along z. The offset
        // follows the world's axes, whatever way the area is turned.
        return area.Position.XZ + extent * new Vector2(Rng.Value - 0.5f, Rng.Value - 0.5f);
    }

    private static SceneObject CreateCollider(
        string name,
        string? tag,
        SceneObject parent,
        RbLocalMapTileData record,
        bool isTrigger = true
    ) =>
        MapObjects
            .Marker(name, tag, Placement.Of(record), parent)
            .WithBox(record.m_colliderCenter, record.m_colliderSize, isTrigger);

    /// <summary>
    /// Only the position is taken from the record's placement, so that its scale does not stretch
    /// the sphere and m_radius alone sets the reach.
    /// </summary>
    private static void LoadGrassTrigger(RbLocalMapTileData record) =>
        MapObjects
            .Marker(record.m_name, JxTagLayer.GrassAreaTrigger, Placement.At(Placement.Of(record).Position), null)
            .Add<SphereCollider>(sphere => (sphere.Radius, sphere.IsTrigger) = (record.m_radius, true));

    private static void LoadRoamer(string modelName)
    {
        // A species without character data, or a prefab that cannot be made, is passed over and
        // the map loads without that roamer.
        if (JxCharacterDataMgr.SharedInstance.GetLocalCharacter(modelName) is { } species)
            ResourceMgr.CreateBuiltIn("Prefabs/Player/PatrolNpc")?.Require<JxPatrolNpc>().Init(species, species.m_name);
    }

    private static void LoadWalls(RbLocalMap map)
    {
        var walls = new SceneObject("AirWalls");
        map.m_AirWallList.ForEach(wall => CreateCollider("AirWall", null, walls, wall, isTrigger: false));
        var blocks = new SceneObject("CameraBlocks");
        // Here the record decides whether the box is solid: a block marked m_isStatic becomes a
        // trigger, any other stops what runs into it.
        map.m_CameraBlockList.ForEach(block =>
            CreateCollider("CameraBlock", null, blocks, block, block.m_isStatic).Layer = JxTagLayer.Layer_CameraBlock
        );
        // Must be set before PlanRoundBarriers runs, since that hangs its detour on
        // NavGrid.Current and does nothing while it is null.
        NavGrid.Current = MapNavigation.Build(map);
    }

    /// <summary>
    /// Needs the parents made by TileMapInit. The order matters in places: patrol areas come before
    /// the roamers, and walls and barriers before PlanRoundBarriers.
    /// </summary>
    private void LoadMapOtherInfo(RbLocalMap map)
    {
        // Lowered before the routine starts. Were it lowered afterwards, a routine that had
        // already finished would have its true overwritten, and LoadMapProc would wait for ever.
        m_initNpcListFin = false;
        StartRoutine(LoadNpcInfo(map));
        map.m_portalList.ForEach(LoadPortal);
        m_PatrolAreaDict = MapObjects
            .LoadPatrolInfo(map, m_tileMapRoot)
            .ToDictionary(area => area, area => area.LocalScale.XZ);
        MapObjects.LoadSceneEffect(map, m_tileMapRoot);
        m_grassAreaList = map.m_grassAreaInfoList.ConvertAll(LoadGrassArea);
        map.m_areaTriggerList.ForEach(box => LoadTrigger(box, JxTagLayer.AreaTrigger));
        m_areaGrassList = map.m_mapAreaGrassList;
        map.m_GrassAreaTriggerList.ForEach(LoadGrassTrigger);
        m_interactiveObjectList = map.m_InteractiveObjectList.ConvertAll(box =>
            LoadTrigger(box, JxTagLayer.InteractiveObject)
        );
        LoadWalls(map);
        // Without patrol areas GetPatrolPoint answers with the origin, so no roamers are made on
        // such a map.
        if (m_PatrolAreaDict.Count > 0)
            s_roamers.ForEach(LoadRoamer);
        map.m_DialogueInfo.ForEach(box => CreateCollider(box.m_name, JxTagLayer.Dialogue, m_staticParent, box));
        map.m_HideInfo.ForEach(LoadBarrier);
        PlanRoundBarriers(map);
        map.m_NightEffectInfo.ForEach(LoadNightEffect);
        LoadSurfaces(map.m_WaterInfo, JxTagLayer.Water, JxTagLayer.Layer_Water);
        LoadSurfaces(map.m_GroundInfo, JxTagLayer.GroundTag, JxTagLayer.Layer_Ground);
        LoadSceneBasePos(map);
        LoadCounters(map.m_characterCentreList, "CharacterCentres", JxTagLayer.CharacterCentre);
        LoadCounters(map.m_friendShopList, "FriendShops", JxTagLayer.FriendShop);
    }

    private IEnumerator LoadNpcInfo(RbLocalMap map)
    {
        foreach (var (index, record) in map.m_mapNpcList.Index())
        {
            // An NPC that the store has no row for gets neither a marker nor a list entry.
            if (Store.GetNpcInfo(record.m_npcId) is not { } row)
                continue;
            var marker = MapObjects.Marker(
                $"{record.m_npcId}",
                JxTagLayer.NpcCreateTriggerTag,
                Placement.Of(record),
                m_tileMapRoot
            );
            m_sceneNpcInfoList.Add(new(record, row, marker));
            // Pauses after indexes 3, 6, 9 and so on, so the first batch holds four records and
            // later ones three. A record skipped above never reaches this test: if index 3 has no
            // row, the batch runs on to index 6.
            if (index > 0 && index % NpcsPerFrame == 0)
                yield return null;
        }
        m_initNpcListFin = true;
    }

    private void LoadPortal(RbMapPortalInfo record)
    {
        // The recorded scale is replaced by one, so the portal effect keeps its own size. A portal
        // that cannot be made is left out of m_portalList.
        var place = Placement.Of(record) with { Scale = Vector3.One };
        if (MapObjects.Portal("Effects/Maps/RB_Eff_SceneEff_Portal", record, place, m_tileMapRoot) is { } portal)
            m_portalList.Add(portal);
    }

    /// <summary>
    /// The collider centre is recorded as two numbers only, x and y, and z is filled in as 0.
    /// </summary>
    private SceneObject LoadGrassArea(RbMapGrassAreaInfo area) =>
        MapObjects
            .Marker($"{area.m_id}", JxTagLayer.GrassArea, Placement.Of(area), m_staticParent)
            .WithBox(
                new Vector3(JxUtils.ParseVector2(area.m_colliderCenter), 0),
                JxUtils.ParseVector3(area.m_colliderSize)
            );

    private SceneObject LoadTrigger(RbMapAreaTriggerInfo box, string tag) =>
        MapObjects
            .Marker(box.m_areaId, tag, Placement.Of(box), m_staticParent)
            .WithBox(JxUtils.ParseVector3(box.m_colliderCenter), JxUtils.ParseVector3(box.m_colliderSize));

    /// <summary>
    /// CreateCollider gives the solid box at its recorded size; the second WithBox call passes the
    /// same centre with the size multiplied by BarrierReach.
    /// </summary>
    private void LoadBarrier(RbLocalMapTileData record)
    {
        var barrier = CreateCollider(record.m_name, JxTagLayer.HideObj, m_staticParent, record, isTrigger: false)
            .WithBox(
                JxUtils.ParseVector3(record.m_colliderCenter),
                JxUtils.ParseVector3(record.m_colliderSize) * MapNavigation.BarrierReach
            );
        // If two records share a number, the first keeps the entry, and the later object is not
        // found by number.
        m_BarriersObj.TryAdd(JxUtils.ParseInt(record.m_name), barrier);
        barrier.Add<UIInteractiveBarrier>().LoadBarrierEntity(record.m_name, barrier);
    }

    /// <summary>Guided walks go round the barriers that still stand, wherever there is another way.</summary>
    private void PlanRoundBarriers(RbLocalMap map)
    {
        var standing = map.m_HideInfo.FindAll(IsStanding);
        // With nothing standing the detour is set back to null, as happens when the last barrier
        // breaks. The right-hand side is not worked out at all when there is no grid.
        NavGrid.Current?.Detour = standing.Count > 0 ? MapNavigation.BuildClearOf(standing, map) : null;
    }

    /// <summary>
    /// DoUnLockBarrier only deactivates a barrier, so the active state is what separates a standing
    /// one from a broken one.
    /// </summary>
    private bool IsStanding(RbLocalMapTileData record) =>
        m_BarriersObj.TryGetValue(JxUtils.ParseInt(record.m_name), out var barrier) && barrier.IsActive;

    /// <summary>Whether a road that the story has not opened yet is the only way to a place from where the area begins.</summary>
    public bool IsRoadClosed(Vector3 place) =>
        (AreaInfo, RbMapDataMgr.LocalMapInfo) is ({ } area, { } map)
        && MapNavigation.IsBarred(
            JxUtils.ParseVector3(area.m_checkPointTransferPos),
            place,
            map.m_HideInfo.FindAll(record =>
                IsStanding(record) && Store.GetOneBarrierInfo(JxUtils.ParseInt(record.m_name)) is { m_RewardId: 0 }
            ),
            map
        );

    /// <summary>
    /// The effects hang under m_NightEffectRoot, which starts inactive, so they stay hidden until
    /// ShowNightEffects turns the root on.
    /// </summary>
    private void LoadNightEffect(RbLocalMapTileData record)
    {
        if (MapObjects.Create(MapObjects.EffectFolder + record.m_name, m_NightEffectRoot) is { } effect)
            Placement.Of(record).Apply(effect, m_NightEffectRoot).Tag = JxTagLayer.Effect;
    }

    /// <summary>
    /// The box is one unit in size, so the scale in the record's placement alone decides how large
    /// the surface is.
    /// </summary>
    private void LoadSurfaces(List<RbLocalMapTileData> records, string tag, int layer)
    {
        foreach (var record in records)
            MapObjects
                .Marker(record.m_name, tag, Placement.Of(record), m_staticParent)
                .WithBox(Vector3.Zero, Vector3.One)
                .Layer = layer;
    }

    /// <summary>
    /// The tag also serves as the name of each box, so the boxes in a group differ only by their
    /// place.
    /// </summary>
    private void LoadCounters(List<RbLocalMapTileData> records, string groupName, string tag)
    {
        var group = new SceneObject(groupName, m_tileMapRoot);
        records.ForEach(record => CreateCollider(tag, tag, group, record));
    }
}
