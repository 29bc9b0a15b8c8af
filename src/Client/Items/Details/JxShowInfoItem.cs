/*
 * Shows one source of an item as a row with a name, an icon and a lock state, and takes the player
 * there on a click. Fill makes the rows, and Create looks the id up as a fixed source, then as a
 * game mode, then as a stage, and keeps what it finds. OnClick works from that: a locked row tells
 * why, and an open one calls Go, whose window id is broadcast so that other windows can react.
 */
namespace Fernreach.Client.Items.Details;

/// <summary>One place where an item can be got; a click goes there.</summary>
public class JxShowInfoItem : Component, IClickHandler
{
    private const string StageIcon = "RB2_Icon_Level";
    private const string BattleIcon = "RB2_Icon_BattleArea";
    private const string BoxIcon = "RB2_Icon_Box";

    /// <summary>No level opens the shop for whoever comes to it from an item.</summary>
    private const GameSystem OpenShop = (GameSystem)10016;

    /// <summary>How the rows of the fixed sources look, and which mode they lead to. The others belong to the item.</summary>
    private static readonly Dictionary<ItemSource, (string NameKey, string Icon, GameSystem System)> Places = new()
    {
        [ItemSource.DailyBoss] = ("PVE_FOUR", BattleIcon, GameSystem.DailyBoss),
        [ItemSource.Capsules] = ("CAPSULE_EGG", "RB2_Icon_Integral", GameSystem.Summoning),
        [ItemSource.Expedition] = ("ACTIVITY_TITLE_128", StageIcon, GameSystem.ChampionTower),
        [ItemSource.Hall] = ("ROAD_MUSEUM_TITLE", StageIcon, GameSystem.ElementHalls),
        [ItemSource.RareCreatures] = ("SUPER_PET_COMING", StageIcon, GameSystem.RareVisitors),
        [ItemSource.Arena] = ("ACTIVITY_TITLE_130", BattleIcon, GameSystem.Arena),
        [ItemSource.LiveMatches] = ("ACTIVITY_TITLE_131", BattleIcon, GameSystem.RankedDuels),
        [ItemSource.Shop] = ("SHOP", BoxIcon, OpenShop),
        [ItemSource.Chests] = ("BACKPACK_CHEST_GET", BoxIcon, GameSystem.None),
        [ItemSource.TeamDungeon] = ("DUP_BATTLE_NAME", "RB2_Icon_Double", GameSystem.DuoDungeon),
        [ItemSource.Events] = ("ACTIVITY_TITLE_875", "RB2_Icon_Coin", GameSystem.None),
        [ItemSource.Trials] = ("PATH_ANIMA_TEST", StageIcon, GameSystem.Trials),
        [ItemSource.GoldZone] = ("ACTIVITY_TITLE_939", StageIcon, GameSystem.TreasureGrounds),
        [ItemSource.ExpZone] = ("ACTIVITY_TITLE_940", StageIcon, GameSystem.PracticeGrounds),
        [ItemSource.StoneStudy] = ("STONE_STUDY_SOURCE", "RB2_Icon_Decompose", GameSystem.Research),
        [ItemSource.Decomposing] = ("NG_Pet_Decompose_One", "RB2_Icon_Decompose", GameSystem.None),
    };

    [Bound]
    public Sprite m_areaIcon = null!;

    [Bound]
    public Sprite m_iconBg = null!;

    [Bound]
    public Label m_areaNameLabel = null!;

    private OnClickBack? clickBack;
    private int m_npcId;
    /// <summary>
    /// Null for a stage. Go tests the sources with a case of their own first, so for those, such as
    /// Shop, this serves only the lock and its level.
    /// </summary>
    private Destination? _mode;
    /// <summary>
    /// Set when the id is neither a fixed source nor a game mode. Go counts on it in its last case.
    /// </summary>
    private JxLocalNpc? m_npcInfo;
    private JxLocalItemInfo? m_curItemInfo;
    /// <summary>
    /// Starts as E_LOCK, the enum's zero value. A row whose id matches nothing thus stays grey and
    /// locked, and OnClick does not reach Go, which would need m_npcInfo.
    /// </summary>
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

    /// <param name="npcId">An <see cref="ItemSource"/>, a <see cref="GameSystem"/> or a stage.</param>
    public void Create(int npcId, JxLocalItemInfo? itemInfo)
    {
        (m_npcId, m_curItemInfo) = (npcId, itemInfo);
        // Fixed sources come first, so a number that is a key of Places is not looked up as a game
        // mode or a stage.
        if (Places.TryGetValue((ItemSource)npcId, out var place))
        {
            _mode = Destinations.Find(place.System);
            Show(Localization.Get(place.NameKey), place.Icon);
            // A place without a destination has nothing that could lock it and counts as open.
            m_lockType = LockOf(_mode is null or { IsOpen: true });
            m_activityOpenLv = _mode?.Level ?? -1;
        }
        else if ((_mode = Destinations.Find((GameSystem)npcId)) != null)
        {
            Show(_mode.Name, StageIcon);
            (m_lockType, m_activityOpenLv) = (LockOf(_mode.IsOpen), _mode.Level);
        }
        else if ((m_npcInfo = JxSceneDataMgr.SharedInstance.GetNpcInfo(npcId)) is { } stage)
        {
            Show(stage.m_name, StageIcon);
            // A stage needs both its chapter unlocked and IsPassLevel to hold for it. No level is
            // stored, so a locked one gives the general message.
            m_lockType = LockOf(
                JxInstanceDataMgr.SharedInstance.IsChapterUnLock(stage.m_areaId)
                    && JxInstanceDataMgr.SharedInstance.IsPassLevel(stage.m_id)
            );
        }
        m_areaIcon.Grey = m_iconBg.Grey = m_lockType == LOCKTYPE.E_LOCK;
    }

    public void SetCallBack(OnClickBack? cb) => clickBack = cb;

    public void OnClick()
    {
        // A place that opens at level 30 shows ACTIVITY_TITLE_586 with 30; at -1 there is no level
        // to name, and LOCK_SYSTEM is shown.
        if (m_lockType == LOCKTYPE.E_LOCK)
            JxPopupWindow.ShowText(m_activityOpenLv == -1 ? "LOCK_SYSTEM" : "ACTIVITY_TITLE_586", m_activityOpenLv);
        else if (Go() is { } windowId)
        {
            // Despite the message's name, Go has already run here, and the id is that of the
            // window it opened.
            Messenger.Broadcast(JxMacro.HideBeforeOpeningWindow, windowId);
            Messenger.Broadcast(JxMacro.E_GETPATH_CLOSE_OTHER_WIN);
        }
        else
            return;
        // Runs after a locked row's message as well as after a window was opened. Only a null from
        // Go returns before it.
        clickBack?.Invoke();
    }

    private static LOCKTYPE LockOf(bool isOpen) => isOpen ? LOCKTYPE.E_UNLOCK : LOCKTYPE.E_LOCK;

    /// <summary>Goes there and gives the id of the window that it opens, or null if there is none.</summary>
    private int? Go() =>
        (ItemSource)m_npcId switch
        {
            ItemSource.Shop => Open(
                () => JxRiskerShopWindow.CreateFor(m_curItemInfo),
                JxWindowID.E_WINDOW_ID_RISKERSHOP
            ),
            ItemSource.Chests => OpenChests(m_curItemInfo ?? new()),
            ItemSource.Events => Tell("ITEM_FROM_FINDS"),
            ItemSource.StoneStudy => Open(JxResearch.Open<JxPropertyStudyRun>, JxWindowID.E_WINDOW_ID_RESEARCH),
            ItemSource.Decomposing => Open(JxCharacterWindow.CreateForComputer, JxWindowID.E_WINDOW_ID_CHARACTER),
            _ when _mode != null => Open(_mode.Open, _mode.Window),
            _ => OpenStage(m_npcInfo!),
        };

    /// <summary>
    /// Turns the window into the number that OnClick broadcasts, once create has run.
    /// </summary>
    private static int Open(Action create, JxWindowID window)
    {
        create();
        return (int)window;
    }

    /// <summary>For a source that has no window of its own.</summary>
    private static int? Tell(string textKey)
    {
        JxPopupWindow.ShowText(textKey);
        // The null makes OnClick stop before its broadcasts and the callback.
        return null;
    }

    /// <summary>
    /// With at least one chest the click counts as opening a window. With none the player gets a
    /// hint, and the null ends OnClick early.
    /// </summary>
    private static int? OpenChests(JxLocalItemInfo item)
    {
        if (IsBoxCanOpen(item))
            return Open(() => JxChestPanel.Announce(item), JxWindowID.E_WINDOW_ID_CHARACTER);
        JxChestPanel.TellWhatToLookFor(item);
        return null;
    }

    /// <summary>
    /// A stage whose area is unknown opens nothing but still gives a number, E_WINDOW_ID_MAX, so
    /// OnClick goes on to its broadcasts and the callback.
    /// </summary>
    private static int OpenStage(JxLocalNpc stage) =>
        JxSceneDataMgr.SharedInstance.GetAreaInfo(stage.m_areaId) is { } area
            ? Open(() => JxInstancePrepareWindow.Create(area, stage), JxWindowID.E_WINDOW_ID_PVE_CHALLENGE)
            : (int)JxWindowID.E_WINDOW_ID_MAX;

    private void Show(string name, string icon)
    {
        (m_areaNameLabel.Text, m_areaIcon.SpriteName) = (name, icon);
        // Has to follow the new sprite name, since the native size depends on the sprite.
        m_areaIcon.SetNativeSize();
    }
}
