/*
 * Holds the list of groups, the tabs that filter it, and the lookups on which the details and the
 * lineup rest. A group's state comes from the hub's records: no record means locked, and the level
 * is worked out from the members instead of being stored. SetLocalUIData builds the rows of the
 * current tab and then shows its first open group. After an accepted change OnFettersResp updates
 * the record and restarts the routine, and ElfCenterRuning redraws rows, places and bonuses.
 */
using System.Collections;

namespace Fernreach.Client.Creatures.Bonds;

/// <summary>The tabs of the group page: all, special, attack and defence.</summary>
public enum FettersType
{
    /// <summary>
    /// These numbers differ from a group's own kinds, where special is 1; IsListed translates
    /// between them.
    /// </summary>
    FETTERS_TYPE_ALL = 1,
    FETTERS_TYPE_TX = 2,
    FETTERS_TYPE_JG = 3,
    FETTERS_TYPE_FY = 4,
    MAX = 5,
}

/// <summary>The page on which groups are filled with the player's creatures.</summary>
[ResearchTab(30, "RESEARCH_TAB_GROUPS", "JxFetters", Function = SystemType.E_FETTER)]
public partial class JxFettersRun : FacilityPage
{
    // A group's own kinds.
    private const int Special = 1,
        Attack = 2,
        Defence = 3;

    /// <summary>In the order of <see cref="FettersType"/>.</summary>
    [Bound]
    public List<SceneObject> m_tabs = [];

    [Bound]
    public ScrollView m_list = null!;

    [Bound]
    public Grid m_grid = null!;

    [Bound]
    public SceneObject m_entryPattern = null!;

    /// <summary>
    /// Rows of the current tab only, rebuilt whenever the tab changes.
    /// </summary>
    private readonly List<GroupEntry> _entries = [];
    private FettersType m_FettersType = FettersType.FETTERS_TYPE_ALL;
    /// <summary>
    /// Player levels that open the attack and the defence tab; 0 leaves a tab open from the start.
    /// </summary>
    private int m_TwoEnterLv;
    private int m_ThreeEnterLv;

    /// <summary>The member list that was last sent.</summary>
    private string info = "";

    protected override Callback<RspMsgCntx> ReplyHandler => OnFettersResp;
    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;
    private static int PlayerLevel => JxPlayer.sharedInstance.GetLv();

    /// <summary>Null while the group is locked.</summary>
    public static Group? GetGroup(int groupId) => Hub.m_FettersData.GetValueOrDefault(groupId);

    /// <summary>
    /// Computed from the present members on each call, so it follows every stored change. A group
    /// without a table row counts as level 0.
    /// </summary>
    public static int GetGroupLv(Group group) =>
        Table.Group(group.groupId) is { } row ? Table.GroupLevel(row, MembersOf(group)) : 0;

    /// <summary>
    /// The bar for joining is the condition of level 1; a group without one gives 0.
    /// </summary>
    public static int GetMinQuality(int groupId) => Table.ConditionOf(Table.Group(groupId), 1)?.m_qualityNeed ?? 0;

    public static int GetMinStar(int groupId) => Table.ConditionOf(Table.Group(groupId), 1)?.m_starNeed ?? 0;

    protected override void OnCreate()
    {
        (m_TwoEnterLv, m_ThreeEnterLv) = (OpeningLevel(Attack), OpeningLevel(Defence));
        // Has to follow the line above, because ShowOpen compares the player's level with both
        // opening levels.
        this.DrawFromStores(ShowOpen);
    }

    protected override void OnStart() => SetLocalUIData();

    protected override void OnEnable()
    {
        base.OnEnable();
        // Without rows the page has yet to be built by SetLocalUIData, which draws everything
        // itself. On a later enabling, the existing rows may be out of date.
        if (_entries.Count > 0)
            RestartRoutine();
    }

    protected override IEnumerator ElfCenterRuning()
    {
        yield return Wait.Seconds(SettleTime);
        _entries.ForEach(entry => entry.ShowState());
        // The rows are refreshed in any case; only the details need an open group.
        if (GetGroup(m_nowGrounpId) == null)
            yield break;
        SetRightDownUI(m_nowGrounpId);
        // Keeps the viewed level, so a change of members doesn't move the player to another one.
        SetRightUpUI(m_nowGrounpId, m_nowGrounpLv);
        Messenger.Broadcast(JxMacro.CST_UPDATE_TEAM_FORMATION);
    }

    /// <summary>By place; null where it is empty or its creature is gone.</summary>
    private static List<Card?> MembersOf(Group? group) => FormationText.Read(group?.info).ConvertAll(Store.GetPbCard);

    /// <summary>
    /// The first group of the kind speaks for its whole tab, and its first condition argument is
    /// taken as a player level. If there is no such group or unlock row, the result is 0.
    /// </summary>
    private static int OpeningLevel(int kind) =>
        Table.UnlockOf(Table.m_RbGroupList.Find(row => row.m_rbGroupType == kind))?.m_conditionArgs_1 ?? 0;

    private static void OpenRuleBtn(int groupId)
    {
        var unlock = Table.UnlockOf(Table.Group(groupId));
        // What the number means depends on the condition type: a player level, a count of
        // creatures, or the id of a task whose name is looked up. With 30 and PlayerLevel, the
        // text is formatted with 30.
        int need = unlock?.m_conditionArgs_1 ?? 0;
        JxQueryWindow.Tell(
            "GROUP_LOCKED",
            (GroupUnlock?)unlock?.m_conditionType_1 switch
            {
                GroupUnlock.PlayerLevel => Localization.Format("ACTIVITY_TITLE_579", need),
                GroupUnlock.CreatureCount => Localization.Format("ACTIVITY_TITLE_580", need),
                GroupUnlock.Task => Localization
                    .Get("ACTIVITY_TITLE_581")
                    .Replace("&", JxTaskDataMgr.SharedInstance.GetTaskInfo(need)?.questName),
                _ => "",
            }
        );
    }

    private void ShowOpen()
    {
        ShowLock(FettersType.FETTERS_TYPE_JG, PlayerLevel < m_TwoEnterLv);
        ShowLock(FettersType.FETTERS_TYPE_FY, PlayerLevel < m_ThreeEnterLv);
        _entries.ForEach(entry => entry.ShowState());
        // While the panel is empty, each redraw tries again, so a group that has opened meanwhile
        // gets shown. A group already on view is left alone.
        if (m_nowGrounpId == 0)
            ShowFirst();
    }

    /// <summary>
    /// The tabs count from 1 and the list from 0, so FETTERS_TYPE_JG, which is 3, is found at index
    /// 2.
    /// </summary>
    private SceneObject TabOf(FettersType type) => m_tabs[type - FettersType.FETTERS_TYPE_ALL];

    private void ShowLock(FettersType type, bool isLocked)
    {
        TabOf(type).Child("Lock").SetActive(isLocked);
        TabOf(type).Require<Sprite>().Grey = isLocked;
    }

    /// <summary>
    /// A group of an unlisted kind appears under all tabs, so it can't vanish from the page.
    /// </summary>
    private bool IsListed(JxRbGroupData group) =>
        m_FettersType == FettersType.FETTERS_TYPE_ALL
        || group.m_rbGroupType switch
        {
            Special => m_FettersType == FettersType.FETTERS_TYPE_TX,
            Attack => m_FettersType == FettersType.FETTERS_TYPE_JG,
            Defence => m_FettersType == FettersType.FETTERS_TYPE_FY,
            _ => true,
        };

    private void SetLocalUIData()
    {
        m_grid.Object.DestroyChildren();
        _entries.Clear();
        foreach (var group in Table.m_RbGroupList.Where(IsListed))
        {
            var entry = m_grid.AddRow(m_entryPattern, $"{group.m_groupId}").Require<GroupEntry>();
            entry.Show(group, Table.SpeciesOf(group));
            entry.OnClick(() => OnClickLeftZhBtn(entry));
            _entries.Add(entry);
        }
        m_grid.Arrange();
        m_list.ResetPosition();
        // The rows were replaced, so the selection has to be made anew among those of this tab.
        ShowFirst();
    }

    private void ShowFirst()
    {
        var first = _entries.Find(entry => entry.IsOpen);
        // Without an open group in the tab the id is 0, for which SetRightUI shows the empty
        // panel.
        SetRightUI(first?.GroupId ?? 0, first?.Level ?? 1, 0);
    }

    private void OnClickLeftZhBtn(GroupEntry entry)
    {
        if (entry.IsOpen)
            SetRightUI(entry.GroupId, entry.Level, 0);
        else
            OpenRuleBtn(entry.GroupId);
    }

    private void OnClickAllBtn() => ShowTab(FettersType.FETTERS_TYPE_ALL);

    private void OnClickSpecialBtn() => ShowTab(FettersType.FETTERS_TYPE_TX);

    private void OnClickAttackBtn()
    {
        // ShowLock only changes how a tab looks, so the level has to be checked on the click as
        // well.
        if (PlayerLevel < m_TwoEnterLv)
            OnClickAttack1Btn();
        else
            ShowTab(FettersType.FETTERS_TYPE_JG);
    }

    private void OnClickDefenseBtn()
    {
        if (PlayerLevel < m_ThreeEnterLv)
            OnClickDefense1Btn();
        else
            ShowTab(FettersType.FETTERS_TYPE_FY);
    }

    private void OnClickAttack1Btn() => JxPopupWindow.ShowText("ACTIVITY_TITLE_598", m_TwoEnterLv);

    private void OnClickDefense1Btn() => JxPopupWindow.ShowText("ACTIVITY_TITLE_599", m_ThreeEnterLv);

    private void ShowTab(FettersType type)
    {
        // A second click on the current tab would otherwise rebuild the list and lose the
        // selection and the scroll position.
        if (type == m_FettersType)
            return;
        // Set before the rebuild, because IsListed filters by it.
        m_FettersType = type;
        m_tabs.ForEach(tab => tab.Child("Checkmark").SetActive(tab == TabOf(type)));
        SetLocalUIData();
    }

    private void OnClickOpenRuleUIBtn() => JxTeamRuleWin.CreateWin().Init("GROUP_RULE");

    private void OnFettersResp(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_FETTERS_MSG_1742 || !msg.Accept())
            return;
        // The reply's content isn't read: the record is made from the list that SendPlace kept and
        // the group on view, so both must still be those of the request.
        Hub.StoreGroups([new() { groupId = m_nowGrounpId, info = info }]);
        RestartRoutine();
    }
}
