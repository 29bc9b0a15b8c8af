namespace Fernreach.Client.Items.Details;

/// <summary>One place where an item can be got; a click goes there.</summary>
public class JxShowInfoItem : Component, IClickHandler
{
    private const string StageIcon = "RB2_Icon_Level";
    private const string BattleIcon = "RB2_Icon_BattleArea";
    private const string BoxIcon = "RB2_Icon_Box";
    private const int NoWindow = 10010;

    private static readonly Dictionary<ItemSource, Place> Places = new()
    {
        [ItemSource.DailyBoss] = new("PVE_FOUR", BattleIcon, 800300006, _ => Open(JxWindowID.E_WINDOW_ID_EVERYDAYBOSS)),
        [ItemSource.Capsules] = new("CAPSULE_EGG", "RB2_Icon_Integral", 800300013, _ =>
            Open(() => JxUISystem.Instance.ShowUI(JxLightTemple.UIName), 14)
        ),
        [ItemSource.Expedition] = new("ACTIVITY_TITLE_128", StageIcon, 800300016, _ =>
            Open(JxWindowID.E_WINDOW_JxElfexpedition)
        ),
        [ItemSource.Hall] = new("ROAD_MUSEUM_TITLE", StageIcon, 800300018, _ => Open(JxPVPRoadMuseumWindow.Create, 44)),
        [ItemSource.RareCreatures] = new("SUPER_PET_COMING", StageIcon, 800300023, _ =>
            Open(JxWindowID.E_WINDOW_ID_PETBREAK)
        ),
        [ItemSource.Arena] = new("ACTIVITY_TITLE_130", BattleIcon, 800300007, _ =>
            Open(JxWindowID.E_WINDOW_ID_VIRTUAL_PVP)
        ),
        [ItemSource.LiveMatches] = new("ACTIVITY_TITLE_131", BattleIcon, 800300008, _ =>
            Open(JxRealPvpWindow.Create, 29)
        ),
        [ItemSource.Shop] = new("SHOP", BoxIcon, 800300009, item => Open(() => JxRiskerShopWindow.CreateFor(item), 7)),
        [ItemSource.Chests] = new("BACKPACK_CHEST_GET", BoxIcon, 0, OpenChests),
        [ItemSource.TeamDungeon] = new("DUP_BATTLE_NAME", "RB2_Icon_Double", 800300025, _ =>
            Open(() => JxCreateTeamPanel.CreateWin(), 59)
        ),
        [ItemSource.Events] = new("ACTIVITY_TITLE_875", "RB2_Icon_Coin", 0, _ => Tell("ITEM_FROM_FINDS")),
        [ItemSource.Trials] = new("PATH_ANIMA_TEST", StageIcon, 800300028, _ => 62),
        [ItemSource.GoldZone] = new("ACTIVITY_TITLE_939", StageIcon, 800300031, _ =>
            OpenZone(JxDupCoinOrExpWindow.InstanceType.Coin)
        ),
        [ItemSource.ExpZone] = new("ACTIVITY_TITLE_940", StageIcon, 800300033, _ =>
            OpenZone(JxDupCoinOrExpWindow.InstanceType.Exp)
        ),
        [ItemSource.StoneStudy] = new("STONE_STUDY_SOURCE", "RB2_Icon_Decompose", 0, _ =>
            Open(JxResearch.Open<JxPropertyStudyRun>, (int)JxWindowID.E_WINDOW_ID_RESEARCH)
        ),
        [ItemSource.Decomposing] = new("NG_Pet_Decompose_One", "RB2_Icon_Decompose", 0, _ =>
            Open(() => JxCharacterWindow.CreateForComputer(), (int)JxWindowID.E_WINDOW_ID_CHARACTER)
        ),
    };

    [Bound]
    public Sprite m_areaIcon = null!;

    [Bound]
    public Sprite m_iconBg = null!;

    [Bound]
    public Label m_areaNameLabel = null!;

    private OnClickBack? clickBack;
    private Place? m_place;
    private JxLocalNpc? m_npcInfo;
    private JxLocalItemInfo? m_curItemInfo;
    private LOCKTYPE m_lockType;

    /// <summary>The player level that opens a locked place; -1 where something else locks it.</summary>
    private int m_activityOpenLv = -1;

    public delegate void OnClickBack();

    private enum LOCKTYPE
    {
        E_LOCK,
        E_UNLOCK,
    }

    /// <summary>Replaces a grid's rows with one for each source. The chests among them belong to the chest row.</summary>
    public static void Fill(
        Grid grid,
        Func<SceneObject, JxShowInfoItem> makeRow,
        List<int> sources,
        JxLocalItemInfo item
    )
    {
        grid.Object.DestroyChildren();
        foreach (var source in sources.Where(id => JxItemDataMgr.SharedInstance.GetDynamicChestInfo(id) == null))
        {
            var row = makeRow(grid.Object);
            row.Object.SetActive(true);
            row.Create(source, item);
        }
        grid.Arrange();
    }

    public static bool IsBoxCanOpen(JxLocalItemInfo info) => JxChestPanel.ChestsOf(info).Count > 0;

    /// <param name="npcId">An <see cref="ItemSource"/> or a stage.</param>
    public void Create(int npcId, JxLocalItemInfo? itemInfo)
    {
        m_curItemInfo = itemInfo;
        if (Places.TryGetValue((ItemSource)npcId, out m_place))
        {
            Show(Localization.Get(m_place.NameKey), m_place.Icon);
            m_lockType = LockOf(m_place.SystemId == 0 || JxUIDataMgr.Instance.GetActivityOpenLv(m_place.SystemId));
            m_activityOpenLv = m_place.SystemId == 0 ? -1 : JxUIDataMgr.Instance.GetActivityOpenLvNum(m_place.SystemId);
        }
        else if ((m_npcInfo = JxSceneDataMgr.SharedInstance.GetNpcInfo(npcId)) is { } stage)
        {
            Show(stage.m_name, StageIcon);
            m_lockType = LockOf(
                JxInstanceDataMgr.SharedInstance.IsChapterUnLock(stage.m_areaId)
                    && JxInstanceDataMgr.SharedInstance.IsPassLevel(stage.m_id)
            );
            m_areaIcon.Grey = m_iconBg.Grey = m_lockType == LOCKTYPE.E_LOCK;
        }
    }

    public void SetCallBack(OnClickBack? cb) => clickBack = cb;

    public void OnClick()
    {
        if (m_lockType == LOCKTYPE.E_LOCK)
            JxPopupWindow.ShowText(m_activityOpenLv == -1 ? "LOCK_SYSTEM" : "ACTIVITY_TITLE_586", m_activityOpenLv);
        else if ((m_place == null ? OpenStage(m_npcInfo!) : m_place.Go(m_curItemInfo)) is { } windowId)
        {
            Messenger.Broadcast(JxMacro.HideBeforeOpeningWindow, windowId);
            Messenger.Broadcast(JxMacro.E_GETPATH_CLOSE_OTHER_WIN);
        }
        else
            return;
        clickBack?.Invoke();
    }

    private static LOCKTYPE LockOf(bool isOpen) => isOpen ? LOCKTYPE.E_UNLOCK : LOCKTYPE.E_LOCK;

    private static int Open(JxWindowID window) => Open(() => JxUIWindowMgr.CreateWindow(window), (int)window);

    private static int Open(Action create, int windowId)
    {
        create();
        return windowId;
    }

    /// <summary>For a source that has no window of its own.</summary>
    private static int? Tell(string textKey)
    {
        JxPopupWindow.ShowText(textKey);
        return null;
    }

    private static int? OpenChests(JxLocalItemInfo? item) =>
        item != null && IsBoxCanOpen(item)
            ? Open(() => JxChestPanel.ShowChestsOf(item), (int)JxWindowID.E_WINDOW_ID_CHARACTER)
            : Tell("BACKPACK_CHEST_NULL");

    private static int OpenZone(JxDupCoinOrExpWindow.InstanceType type) =>
        Open(() => JxDupCoinOrExpWindow.Open(type), (int)JxWindowID.E_WINDOW_ID_COINOREXPUI);

    private static int OpenStage(JxLocalNpc stage) =>
        JxSceneDataMgr.SharedInstance.GetAreaInfo(stage.m_areaId) is { } area
            ? Open(() => JxInstancePrepareWindow.Create(area, stage), 24)
            : NoWindow;

    private void Show(string name, string icon)
    {
        (m_areaNameLabel.Text, m_areaIcon.SpriteName) = (name, icon);
        m_areaIcon.SetNativeSize();
    }

    /// <param name="SystemId">The function whose level opens it; 0 for always open.</param>
    /// <param name="Go">Goes there and gives the id of the window that it opened, or null if it refused.</param>
    private sealed record Place(string NameKey, string Icon, int SystemId, Func<JxLocalItemInfo?, int?> Go);
}
