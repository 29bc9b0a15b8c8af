namespace Fernreach.Client.World.Scenes;

/// <summary>The store of the world: its tables, and the player's place in it as the server last reported.</summary>
public partial class JxSceneDataMgr
{
    public const int CST_FIRST_SCENE_ID = WorldIds.FirstArea;
    public const int CST_CHAMPION_SCENE_ID = TowerRules.AreaId;
    public const float playerMoveSpeed = 6f;
    public const string SaveType_Joystick = "Joystick";

    /// <summary>How many other players the world shows.</summary>
    public static int playerDisplayCount;

    /// <summary>Whether other players are polled and shown at all.</summary>
    public static bool isShowAll = true;

    /// <summary>The goods of the map that the player was last asked to buy.</summary>
    public static int m_lockMapId;

    /// <summary>The area to enter once that map is bought.</summary>
    public static int m_isComingToMapId;

    /// <summary>Where the journey that awaits confirmation leads.</summary>
    public JxLocalRBAreaInfo? targetAreaInfo;

    public List<RankingTitle> rangKingList = [];

    private static JxSceneDataMgr? m_self;
    private static bool m_IsJoystick = true;

    private readonly List<int> m_AreaRewardIdList = [];
    private readonly List<int> m_RecordSceneIdList = [];
    private int m_CurrentSceneId = CST_FIRST_SCENE_ID;
    private int m_currentCheckPointId;
    private List<int> m_UnLockBarriersIds = [];

    public JxSceneDataMgr() =>
        new BusListeners()
            .AddReplies(NetworkProc)
            .Add(JxMacro.CST_LOAD_SCENE_FINISH, LoadSceneFinish)
            .Add<bool>(JxMacro.BuyMapSuccess, BuyMapSuccessEvent)
            .Add(JxMacro.E_UPDATE_BRANCH_MAP, UpdateBranchMap);

    /// <summary>What a marker on the mini map stands for.</summary>
    public enum TargetType
    {
        None,
        Npc,
        Player,
        OtherPlayer,
    }

    public static JxSceneDataMgr SharedInstance => m_self ??= new();

    public static int currentSceneId
    {
        get => SharedInstance.m_CurrentSceneId;
        set => SharedInstance.m_CurrentSceneId = value;
    }

    public static int currentCheckPointId
    {
        get => SharedInstance.m_currentCheckPointId;
        set => SharedInstance.m_currentCheckPointId = value;
    }

    public static bool isJoystick
    {
        get => m_IsJoystick;
        set
        {
            m_IsJoystick = value;
            Preferences.SetInt(SaveType_Joystick, value ? 0 : -1);
        }
    }

    public SceneObject? PickUpPrefab => MapObjects.Prototype("Prefabs/PickUpItem/PickUp_PetBall");

    /// <summary>Whether the player is asked before a journey.</summary>
    public bool IsShowTransmitTips { get; set; } = true;

    /// <summary>The creatures that can no longer be caught.</summary>
    public List<int> SetUnCatchPetList { get; set; } = [];

    /// <summary>The statues of the scene.</summary>
    public List<JxStatueControllerEntity> Temps { get; set; } = [];

    public List<PlayerSceneInfo> PlayerInfoList { get; private set; } = [];
    public List<PickupItem> PickUpList { get; private set; } = [];
    public List<int> UnLockBarriersIds => m_UnLockBarriersIds;

    private static string TransmitTipsKey => $"{JxPlayer.sharedInstance.GetId()}";

    public static void ClearState()
    {
        m_self?.m_AreaRewardIdList.Clear();
        m_self?.m_RecordSceneIdList.Clear();
        m_self?._surfedBeforeTransmit = null;
    }

    public void GetAreaRewardList(string? areaStr) => ReadIds(areaStr, m_AreaRewardIdList);

    public void GetRecordSceneIdList(string? sceneStr) => ReadIds(sceneStr, m_RecordSceneIdList);

    [Unused]
    public bool CheckReceiveAreaReward() => m_AreaRewardIdList.Contains(m_CurrentSceneId);

    [Unused]
    public bool CheckRecordScene(int checkPointId) => m_RecordSceneIdList.Contains(checkPointId);

    public void UpdataBarrierIdList(int id)
    {
        if (!m_UnLockBarriersIds.Contains(id))
            m_UnLockBarriersIds.Add(id);
    }

    public void SetTransmitTipsShow() => IsShowTransmitTips = Preferences.GetInt(TransmitTipsKey) == 0;

    /// <param name="isDisplay">Whether "Don't ask again" is ticked.</param>
    public void CheckNoLongerDisplay(bool isDisplay)
    {
        Preferences.SetInt(TransmitTipsKey, isDisplay ? 1 : 0);
        IsShowTransmitTips = !isDisplay;
    }

    private static void ReadIds(string? text, List<int> ids)
    {
        ids.Clear();
        ids.AddRange((text ?? "").Split('_').Select(JxUtils.ParseInt).Where(id => id != 0));
    }
}
