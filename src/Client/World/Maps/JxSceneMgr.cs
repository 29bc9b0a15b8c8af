/*
 * Runs the life of a world scene: it loads the layout, builds the map in stages, starts the
 * position poll and takes everything down again. OnStart starts LoadMapProc, which makes the
 * parent objects, loads the layout's contents, waits for the NPCs, then lists the tiles and calls
 * Init for players and pick-ups. Only after that is RbMapDataMgr.MapLoadOk raised and the finish
 * broadcast. Server replies come in through NetworkProc while the component is enabled. ClearAll
 * stops the work and removes figures before a scene change, and OnDestroy gives up the shared
 * Instance.
 */
namespace Fernreach.Client.World.Maps;

/// <summary>Builds the map of a world scene from its layout file, and keeps track of everything on it.</summary>
public sealed partial class JxSceneMgr : Component
{
    /// <summary>
    /// The width and height of a map whose layout cannot be used.
    /// </summary>
    private const float DefaultExtent = 120f;
    private const float FirstPollDelay = 0.5f;
    private const float PollPeriod = 1.2f;
    private const float DungeonPollPeriod = 0.6f;

    public readonly List<MapTileData> m_MtdList = [];
    public float m_SceneWidth = DefaultExtent;
    public float m_SceneHeight = DefaultExtent;

    private List<JxLocalRBAreaInfo> m_checkPointList = [];
    private JxLocalRBAreaInfo? m_AreaInfo;
    /// <summary>
    /// The music last started from here. It keeps the same track from beginning again when the
    /// music is asked for twice.
    /// </summary>
    private string m_currBgmRes = "";
    private SceneObject? m_mapPrefRoot;
    private SceneObject m_staticParent = null!;
    private SceneObject m_grassesRoot = null!;

    /// <summary>Null outside world scenes.</summary>
    public static JxSceneMgr? Instance { get; private set; }

    /// <summary>The current check point.</summary>
    public int areaId { get; private set; } = JxSceneDataMgr.CST_FIRST_SCENE_ID;

    /// <summary>
    /// A null answer is not kept, so each read asks the store again until an area is found.
    /// </summary>
    public JxLocalRBAreaInfo? AreaInfo => m_AreaInfo ??= Store.GetCurrentAreaInfo();

    /// <summary>Pixels of the map picture to a unit of the world; -1 until a picture is known.</summary>
    public float ScaleX { get; private set; } = -1;
    public float ScaleY { get; private set; } = -1;

    /// <summary>The point of the world at the origin of the map picture.</summary>
    public SceneObject? HomePos { get; private set; }

    public SceneObject m_tileMapRoot { get; private set; } = null!;
    public SceneObject? m_NightEffectRoot { get; private set; }

    private static JxSceneDataMgr Store => JxSceneDataMgr.SharedInstance;

    /// <summary>Called before another scene is loaded.</summary>
    public static void ClearAllObjects()
    {
        // The flag is lowered even if there is no manager, so code that waits for the next map
        // cannot take the last one for ready.
        Instance?.ClearAll();
        RbMapDataMgr.MapLoadOk = false;
    }

    [Unused]
    public Vector3 TransPos(Vector3 point) => HomePos?.InverseTransformPoint(point) ?? point;

    /// <summary>
    /// A picture 1200 pixels wide on a map 120 units wide gives 10 pixels to a unit. The scene's
    /// width and height must be set first, because later changes to them do not alter the scale.
    /// </summary>
    public void SetMapScale(int areaX, int areaY) => (ScaleX, ScaleY) = (areaX / m_SceneWidth, areaY / m_SceneHeight);

    /// <summary>Night effects show only while the player has day and night switched on.</summary>
    public void ShowNightEffects(bool isNight) =>
        m_NightEffectRoot?.SetActive(isNight && JxAppManager.m_sceneDayNightSwitch > 0);

    public void PlayCurrentSceneBgmRes(bool loop = true, bool needReplay = false)
    {
        // An area with an empty m_bgmRes starts nothing, even when the new music is switched on
        // and m_newBgmRes has a value.
        if (AreaInfo is not { m_bgmRes.Length: > 0 } area)
            return;
        var wanted = JxSystemSettingWindow.IsNewMusic() ? area.m_newBgmRes : area.m_bgmRes;
        if (wanted == m_currBgmRes && !needReplay)
            return;
        m_currBgmRes = wanted;
        JxSoundMgr.PlayBgMsc(wanted, loop);
    }

    /// <summary>
    /// Lets the next PlayCurrentSceneBgmRes start its track even if it is the one played last.
    /// </summary>
    public void ClearBgmRes() => m_currBgmRes = "";

    public void LoadRbMapDataFromPb(string? mapName)
    {
        if (!string.IsNullOrEmpty(mapName))
            StartRoutine(LoadMapProc(mapName));
    }

    public void ClearAll()
    {
        // The scene lingers for a few frames behind the loading screen, and must not report itself ready in them.
        StopAllRoutines();
        // The poll ends before the figures go, so no more positions are asked for on behalf of a
        // scene that is being left.
        CancelCall(UpdatePlayer);
        GetSceneAllNpc().ForEach(npc => npc.Object.Destroy());
        RemoveScenePlayers();
        foreach (var kind in GrassTemplates.Keys)
            JxObjectPoolMgr.GetInstance().ClearPool(kind);
        JxUtils.DestroyGo(m_mapPrefRoot);
    }

    protected override void OnCreate()
    {
        Instance = this;
        (m_checkPointList, areaId, m_AreaInfo) = (
            Store.GetCurrentMapCheckPointList(),
            JxSceneDataMgr.currentCheckPointId,
            Store.GetCurrentAreaInfo()
        );
        this.WhileAlive.Add<int>(JxMacro.E_GULID_WAR_OPEN, SetGulidWarOpen);
        UIWeatherMgr.ResetGameTime();
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(NetworkProc);
        this.WhileEnabled.Add(JxMacro.CST_UPDATE_TITLE, ChangePlayerTitle);
        this.WhileEnabled.Add<int, bool>(JxMacro.CST_ENTER_CHECK_POINT, EnterCheckPoint);
        this.WhileEnabled.Add<bool, bool>(JxMacro.E_SCENE_SWITCH_BG_MUSIC, PlayCurrentSceneBgmRes);
        this.WhileEnabled.Add(JxMacro.CST_SCENE_CLEAR_BGM_RES, ClearBgmRes);
    }

    protected override void OnStart()
    {
        // The scene id names both the layout and the scene's root object, so the two must agree;
        // if the object is missing, setting the layer is skipped.
        var mapName = $"{JxSceneDataMgr.currentSceneId}";
        PlayCurrentSceneBgmRes();
        LoadRbMapDataFromPb(mapName);
        m_mapPrefRoot = Scene.Find("/" + mapName);
        m_mapPrefRoot?.SetLayerRecursively(JxTagLayer.Layer_Scene);
    }

    protected override void OnDestroy()
    {
        m_sceneNpcInfoList.ForEach(npc => npc.Clear());
        // The next scene's manager may already have put itself into Instance. Clearing without
        // this check would wipe that manager and its walking grid.
        if (ReferenceEquals(Instance, this))
            (Instance, NavGrid.Current) = (null, null);
    }

    private IEnumerator LoadMapProc(string mapName)
    {
        var map = RbMapDataMgr.LocalMapInfo = RbMapDataMgr.ReadBpMapInfo(mapName);
        // A missing layout, or one without a positive width, is reported and replaced by an empty
        // map of 120 by 120, so that loading still reaches its end.
        if (map is not { m_sceneWidth: > 0 })
        {
            Log.Warning($"Map {mapName} has no layout, so it is built empty.");
            JxLoginWindow.ReportUnreadable(Localization.Format("MAP_DAMAGED", mapName));
            map = new() { m_sceneWidth = DefaultExtent, m_sceneHeight = DefaultExtent };
        }
        // Comes before the loaders, which attach their objects to the parents made here. The
        // yields between the stages spread the work over frames.
        TileMapInit();
        yield return null;
        LoadMapOtherInfo(map);
        yield return null;
        // The NPC routine runs beside this one; going on early would announce a map whose NPC list
        // is incomplete.
        while (!m_initNpcListFin)
            yield return null;
        GamePoolsMgr.instance.CreateMapTilePools(mapName);
        PrepareMapTilesPosition(map);
        yield return null;
        Init();
        yield return null;
        // Subscribed only now, so an enemy list is not handled while the map is half built.
        this.WhileEnabled.Add<List<Enemy>?, bool, bool>(JxMacro.E_UPDATE_ENEMY_LIST, UpdateEnemyList);
        yield return null;
        // Raised before the broadcast, so that listeners who check it find the map ready.
        RbMapDataMgr.MapLoadOk = true;
        Messenger.Broadcast(JxMacro.SCENE_MAP_LOAD_FINISHED, mapName);
    }

    private void TileMapInit()
    {
        RbMapDataMgr.MapLoadOk = false;
        m_tileMapRoot = new SceneObject("Map");
        m_NightEffectRoot = new SceneObject("NightEffectRoot");
        // Hidden from the start; ShowNightEffects decides when they appear.
        m_NightEffectRoot.SetActive(false);
        m_staticParent = new SceneObject("static");
        m_grassesRoot = new SceneObject("GrassesRoot", m_tileMapRoot);
    }

    private void PrepareMapTilesPosition(RbLocalMap map)
    {
        foreach (var tile in map.m_mapDataList)
        {
            var place = Placement.Of(tile);
            m_MtdList.Add(new(tile.m_name, place.Position, place.Scale, place.Angles));
        }
    }

    private void Init()
    {
        JxTeamDataMgr.Instance.SetDataNull();
        // The parent must exist before UpdatePickUpItem, which instantiates the pick-ups under it.
        m_PickUpItemParent = new SceneObject("PickUpItem");
        UpdatePlayerInfo();
        UpdatePickUpItem(Store.PickUpList);
        // The first request goes out after 0.5 seconds. After that an area of type
        // SceneType_Duplicate asks every 0.6 seconds, twice as often as the 1.2 elsewhere.
        CallRepeating(
            UpdatePlayer,
            FirstPollDelay,
            Store.IsCurAreaType(AreaType.SceneType_Duplicate) ? DungeonPollPeriod : PollPeriod
        );
        HttpMgr.HttpCmdRequest(ProtocolId.E_RANKING_TITLE_LIST_2203);
        CreateTaskEff();
    }

    private static void UpdatePlayerInfo() => Store.PlayerInfoList.ForEach(CreateCharacter);

    private static void CreateTaskEff() => JxTaskController.GetInstance().F_SetPickUpTaskEff();

    private void LoadSceneBasePos(RbLocalMap map)
    {
        // A layout without a base position leaves HomePos as it was. The size is set before
        // SetMapScale, which divides by it.
        if (map.m_BasePos != null)
            HomePos = new SceneObject("BasePoint") { Position = JxUtils.ParseVector3(map.m_BasePos) };
        (m_SceneWidth, m_SceneHeight) = (map.m_sceneWidth, map.m_sceneHeight);
        // If the mini map has no picture yet, the scale stays unset until SetMapScale is called
        // with one.
        if (JxMiniMapMgr.Instance?.MapTex2D is { } picture)
            SetMapScale(picture.Width, picture.Height);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        // Accept is part of each case's condition, so a message that it turns down matches no case
        // and is ignored.
        switch (msg.msgType)
        {
            case ProtocolId.E_GetScenePlayerInfoCS_2002 when msg.Accept(out ScenePlayerInfoSC players):
                UpdatePlayerShowInfo(players.playerSceneInfo);
                break;
            case ProtocolId.E_PickupItemCS_2009 when msg.Accept(out PickupItemSC found) && found.card != null:
                JxPetShow.Create(found.card, PetPanelType.PetGetPanel, false, false);
                break;
            case ProtocolId.E_UnlockBarrierCS_2016 when msg.Accept(out UnlockBarrierSC opened):
                if (Store.GetOneBarrierInfo(opened.barrierId) is { } barrier)
                    StartRoutine(DoUnLockBarrier(barrier));
                // Independent of the lookup above: an answer resets the interaction even when the
                // barrier is unknown, while a message that is no answer leaves it alone.
                if (msg.IsAnswer)
                    Messenger.Broadcast<bool, SceneObject?>(JxMacro.SetInteractive, false, null);
                break;
            case ProtocolId.E_STATUE_INFO_2014 when msg.Accept(out GetStatuesSC statues):
                // The list may have been sent for a map that the player has left since.
                CreateStatue(statues.infos.FindAll(statue => CheckContainCheckPoint(statue.areaId)));
                break;
            case ProtocolId.E_TEMA_CHANGE_STATE_251031 when msg.Accept(out TeamChangeFollowSC change):
                TeamStateChange(change);
                break;
        }
    }
}
