/*
 * Keeps markers on the small map for the player, other actors and a single task. OnCreate loads
 * the map picture, on which all markers depend, and OnEnable listens for actors that come and go.
 * MarkInhabitants adds those who were there earlier, at the start and again when a map has loaded.
 * Actor markers are kept in m_MapItemDict by the object they follow, while the task marker is kept
 * apart and replaced as tasks change.
 */
using TargetType = Fernreach.Client.World.Scenes.JxSceneDataMgr.TargetType;

namespace Fernreach.Client.World.Charts;

/// <summary>The small map on the main screen, with the area's name and its weather.</summary>
public sealed class JxMiniMapMgr : Component
{
    // The template draws the map at two fifths of its size.
    private const float MarkerScale = 0.7f,
        TaskMarkerScale = 1.5f;
    private const int PlayerDepth = 30;
    private static readonly Vector3 BackButtonPlace = new(-94, -85, 0);

    [Bound]
    private Picture m_MiniMap = null!;

    [Bound]
    private SceneObject mapItemGo = null!,
        npcListBtn = null!,
        nullAreaBg = null!,
        EmptyTips = null!,
        m_gulidWarTip = null!;

    [Bound]
    private Label m_areaNameLabel = null!;

    [Bound]
    private Sprite m_cityMapSp = null!,
        m_WeatherSp = null!;

    /// <summary>
    /// Keys are compared by reference, so an entry is found whatever equality SceneObject itself
    /// defines.
    /// </summary>
    private readonly Dictionary<SceneObject, SceneObject> m_MapItemDict = new(ReferenceEqualityComparer.Instance);
    private SceneObject? m_backToLastPosBtn;

    /// <summary>Only one task is marked: that of the character handled last, which is the story's if it leads to anybody here.</summary>
    private JxTaskMapItem? _taskMarker;

    public static JxMiniMapMgr? Instance { get; private set; }

    /// <summary>
    /// Null when the area has no picture. No markers are made then, and the notice for an empty map
    /// is shown instead.
    /// </summary>
    public Texture? MapTex2D { get; private set; }

    public void SetMapAreaName(string areaName) => m_areaNameLabel.Text = areaName;

    public void SetMapSprite(string iconName) => m_cityMapSp.SpriteName = iconName;

    public void SetWeather(string weatherID) => m_WeatherSp.SpriteName = $"weather_{weatherID}";

    public void SetGulidWarPos(bool show) => m_gulidWarTip.SetActive(show);

    /// <summary>
    /// The choice is also stored on the player, from where OnCreate restores the button when this
    /// screen is built anew.
    /// </summary>
    public void SeekToPvpNpc(int npcId, bool active)
    {
        JxMainPlayerController.SharedInstance?.m_isShowBackToLastPosBtn = active;
        m_backToLastPosBtn?.SetActive(active);
    }

    public static void OnClickNpcList() => JxPVEPreparePanel.Create(null);

    public void OnClickBackToLastPos()
    {
        if (JxMainPlayerController.MayGo())
            JxMainPlayerController.SharedInstance?.BackToLastPos();
    }

    public void CreateMapItem(SceneObject? target, TargetType type)
    {
        // The same actor can arrive both by event and through MarkInhabitants; the lookup keeps it
        // to one marker.
        if (target == null || MapTex2D == null || m_MapItemDict.ContainsKey(target))
            return;
        var marker = m_MapItemDict[target] = mapItemGo.Instantiate(m_MiniMap.Object);
        (marker.Name, marker.LocalScale, marker.IsActive) = (target.Name, Vector3.One * MarkerScale, true);
        var follower = marker.Require<JxPlayerOnAreaMap>();
        (follower.isMiniMap, follower.Target) = (true, target);
        // Called once the target and the kind of map are set, as it works from them.
        follower.Follow();
        var sprite = marker.Require<Sprite>();
        // Kinds without a sprite of their own keep the one from the template.
        sprite.SpriteName = type switch
        {
            TargetType.Player => "Map_Current",
            TargetType.OtherPlayer => "other_player",
            TargetType.Npc => "npc",
            _ => sprite.SpriteName,
        };
        // The rest is for the player alone: a depth of its own, and the component that follows the
        // map's centre.
        if (type != TargetType.Player)
            return;
        sprite.Depth = PlayerDepth;
        marker.Add<JxOnMapCenter>().IsFollow = true;
    }

    /// <summary>
    /// The id is not used; it is there because the event carries it. The marker may have been
    /// destroyed already, hence OrNull.
    /// </summary>
    public void ClearMapItem(SceneObject? target, int targetId)
    {
        if (target is not null && m_MapItemDict.Remove(target, out var marker))
            marker.OrNull()?.Destroy();
    }

    [Unused]
    public void EnableOrDisableItem(SceneObject? target, bool isEnable)
    {
        if (target is not null)
            m_MapItemDict.GetValueOrDefault(target)?.SetActive(isEnable);
    }

    /// <summary>
    /// Goes over a copy of the keys, because ClearMapItem removes entries on the way.
    /// </summary>
    [Unused]
    public void ClearAll() => m_MapItemDict.Keys.ToList().ForEach(target => ClearMapItem(target, 0));

    /// <summary>
    /// Each character with a task to show replaces the marker of the one before, so the last in the
    /// list keeps it.
    /// </summary>
    public void CreateTaskItemShow() => JxSceneMgr.Instance?.GetAllNpcSceneInfo().ForEach(CreateTaskMapItem);

    public void CreateTaskMapItem(JxSceneNpcInfo npc)
    {
        // A character without a task to show leaves the present marker alone.
        if (MapTex2D == null || npc.GetTaskMapShow() is not { } task)
            return;
        _taskMarker.OrNull()?.Object.Destroy();
        _taskMarker = JxTaskMapItem.Create(m_MiniMap.Object, MapProjection.ToMap(npc.GetBasePosition()), npc, task);
        _taskMarker?.ChangeItem(false, TaskMarkerScale);
        _taskMarker?.GetInChildren<Label>()?.Object.SetActive(false);
    }

    public void UpDateTaskItemShow(JxSceneNpcInfo npc)
    {
        // If the marker belongs to somebody else, this character takes it over, provided there is
        // a task to show. If it is their own, it is updated in place, or removed once no task data
        // is left.
        if (_taskMarker == null || !npc.CheckSelf(_taskMarker.GetNpcId()))
            CreateTaskMapItem(npc);
        else if (_taskMarker.UpdataTaskData() == null)
        {
            _taskMarker.Object.Destroy();
            _taskMarker = null;
        }
    }

    protected override void OnCreate()
    {
        Instance = this;
        MapTex2D = MapProjection.LoadInto(m_MiniMap);
        nullAreaBg.IsActive = EmptyTips.IsActive = MapTex2D == null;
        npcListBtn.OnClick(OnClickNpcList);
        npcListBtn.SetActive(!JxSceneDataMgr.SharedInstance.IsCurAreaType(AreaType.SceneType_Duplicate));
        m_backToLastPosBtn = ResourceMgr.CreateBuiltIn("CityPrefab/BackToLastPos")?.AttachTo(Object);
        m_backToLastPosBtn?.LocalPosition = BackButtonPlace;
        m_backToLastPosBtn?.SetActive(JxMainPlayerController.SharedInstance?.m_isShowBackToLastPosBtn == true);
        m_backToLastPosBtn?.OnClick(OnClickBackToLastPos);
        if (JxSceneDataMgr.SharedInstance.GetAreaInfo(JxSceneDataMgr.currentCheckPointId) is { } area)
        {
            SetMapAreaName(area.m_areaName);
            SetMapSprite(area.m_areaIcon);
        }
        this.WhileAlive.Add<int, bool>(JxMacro.E_SEEK_TO_PVP_NPC, SeekToPvpNpc);
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.Add<SceneObject, TargetType>(JxMacro.CST_ROLE_CREATE, CreateMapItem);
        this.WhileEnabled.Add<SceneObject, int>(JxMacro.CST_ROLE_DESTROY, ClearMapItem);
        this.WhileEnabled.Add<string>(JxMacro.SCENE_MAP_LOAD_FINISHED, _ => MarkInhabitants());
        this.WhileEnabled.Add<string>(JxMacro.E_WEATHER_CHANGE, SetWeather);
        this.WhileEnabled.Add<JxSceneNpcInfo>(JxMacro.CST_MAP_SHOW_TASK_ITEM, FollowTasks);
    }

    protected override void OnStart()
    {
        SetWeather($"{UIWeatherMgr.GetCurrentWeather()}");
        MarkInhabitants();
    }

    protected override void OnDestroy()
    {
        // A newer screen may have put itself here before this one is destroyed, and its entry must
        // not be wiped.
        if (ReferenceEquals(Instance, this))
            Instance = null;
    }

    private void FollowTasks(JxSceneNpcInfo changed)
    {
        // The change may have removed the marker, in which case everybody is searched for another
        // task. The story comes last, so that it wins over whatever was marked before.
        UpDateTaskItemShow(changed);
        if (_taskMarker == null)
            CreateTaskItemShow();
        MarkStory();
    }

    private void MarkStory()
    {
        var people = JxSceneMgr.Instance?.GetAllNpcSceneInfo() ?? [];
        // Takes the first character who shows a main task. If there is none, the marker stays with
        // whoever has it.
        if (people.Find(npc => npc.GetTaskMapShow()?.Kind == TaskKind.TASK_TYPE_MAIN) is { } npc)
            UpDateTaskItemShow(npc);
    }

    /// <summary>The screen may be made before or after the map, so it cannot count on hearing of everybody.</summary>
    private void MarkInhabitants()
    {
        // May run repeatedly, since CreateMapItem skips those already marked. The scene gets the
        // picture's size before any marker is placed, and the story is marked last so that it
        // keeps the task marker.
        if (MapTex2D == null || JxSceneMgr.Instance is not { } scene)
            return;
        scene.SetMapScale(MapTex2D.Width, MapTex2D.Height);
        CreateMapItem(JxMainPlayerController.SharedInstance?.Object, TargetType.Player);
        scene.GetAllNpcSceneInfo().ForEach(npc => CreateMapItem(npc.Placement, TargetType.Npc));
        CreateTaskItemShow();
        MarkStory();
    }
}
