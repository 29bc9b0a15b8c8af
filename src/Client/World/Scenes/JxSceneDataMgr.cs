namespace Fernreach.Client.World.Scenes;

/// <summary>The store of the world's state.</summary>
public partial class JxSceneDataMgr
{
    public const int CST_FIRST_SCENE_ID = 110600001;

    /// <summary>How many other players the world shows.</summary>
    public static int playerDisplayCount;

    private static JxSceneDataMgr? m_self;

    private int m_CurrentSceneId = CST_FIRST_SCENE_ID;
    private int m_currentCheckPointId;
    private List<int> m_UnLockBarriersIds = [];

    public static JxSceneDataMgr SharedInstance => m_self ??= new();

    public void SetTransmitTipsShow() => Pending.Feature();

    public static int currentSceneId;

    public void ClearState() => Pending.Feature();

    public void SetUnCatchPetList(List<int> petIds) => Pending.Feature();

    public bool IsShowTransmitTips { get; set; } = true;

    public void CheckNoLongerDisplay(bool isDisplay) => Pending.Feature();
}
