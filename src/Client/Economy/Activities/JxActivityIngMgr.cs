/*
 * Holds the activities' records and states, builds the two lists of entries from them and tracks
 * which entry is selected. Init binds the newest window and, if UI.m_ActivityOverData is set, asks
 * for the states, whose reply leads to SetActivityList. That fills both grids and selects an
 * entry, by the remembered name or through the tabs' broadcast to SelectBigType. Either way
 * OnClickActivityList draws the page. The two record dictionaries outlive the window, while
 * references to its widgets are dropped by ClearDictionaryDate.
 */
namespace Fernreach.Client.Economy.Activities;

/// <summary>Drives the activity centre, and keeps the records of the activities that the welfare window reads too.</summary>
public partial class JxActivityIngMgr() : JxBaseUIMgr(JxActivityIng.UIName)
{
    public readonly Dictionary<int, ActivityIngXml_1> m_ActivityIngXml_1 = [];
    public readonly Dictionary<int, ActivityIngXml_3> m_ActivityIngXml_3 = [];

    /// <summary>The entries of both lists, by their activities' positions.</summary>
    private readonly Dictionary<int, ToggleBtnUI> m_DicCardIcon = [];
    /// <summary>
    /// Filled in Init and emptied by ClearDictionaryDate, so that no message reaches the handlers
    /// while m_JxActivityIng is null.
    /// </summary>
    private readonly BusListeners _whileOpen = new();

    /// <summary>Null while the window is closed.</summary>
    private JxActivityIng? m_JxActivityIng;
    private bool isOpenToContinuLogin;

    /// <summary>The entry that the first tab returns to, the login days' entry, and the selected one.</summary>
    private ToggleBtnUI? m_curSelectActItem1,
        m_curFirstSelectItem,
        m_curClickSelectItem;

    /// <summary>The name of the activity that is on show. A new round has the same ones under other ids.</summary>
    private string? _openActivity;

    private static JxUISystem UI => JxUISystem.Instance;

    /// <summary>
    /// Compares XnlDate_1 of the values and does not use the dictionary's key. Null if the id is
    /// not listed.
    /// </summary>
    public ActivityIngXml_1? RecordOf(int activityId) =>
        m_ActivityIngXml_1.Values.FirstOrDefault(record => record.XnlDate_1 == activityId);

    public ActivityIngXml_3? StateOf(int activityId) =>
        m_ActivityIngXml_3.Values.FirstOrDefault(state => state.XnlDate_1 == activityId);

    public bool HasReward(ActivityIngXml_1 activity) => StateOf(activity.XnlDate_1)?.HasReward(activity) == true;

    /// <summary>Whether an activity belongs to the welfare page.</summary>
    [Unused]
    public bool GetClassByID(int activityId) => RecordOf(activityId)?.XnlDate_18 == (int)ActivityClass.E_WELFARE;

    /// <summary>
    /// The flag has to be set before the window opens. It survives Init and is used up at the end
    /// of the first SetActivityList.
    /// </summary>
    public void OpenActityToContinuLogin()
    {
        isOpenToContinuLogin = true;
        UI.ShowUI(JxActivityIng.UIName);
    }

    public override void Init()
    {
        // Without this, an Init that comes with no Close before it would add the listeners a
        // second time.
        ClearDictionaryDate();
        _whileOpen
            .AddReplies(OnActivityIngResp)
            .Add<bool>(JxMacro.E_ACTIVE_SELECT_BIG_TYPE, SelectBigType)
            .Add<int>(JxMacro.E_ACTIVE_UPDATE_STATE, UpdateAcitveState);
        // A window that is being replaced is still there until the frame ends; the new one is the last.
        m_JxActivityIng = UI.parentTran!.Children[^1].Require<JxActivityIng>();
        // This call and the next reach the widgets through m_JxActivityIng, so they must follow
        // its assignment.
        InitData();
        InitShowDate();
        if (UI.m_ActivityOverData)
            ActivityClaims.RequestStates();
    }

    public override void Close() => ClearDictionaryDate();

    public void CloseActivityIngUI() => UI.DelUI(JxActivityIng.UIName);

    /// <summary>
    /// Rankings by power and by species have icons of their own. Any other activity is named after
    /// its type: type 7 gives "Activity_7" and, when selected, "Activity_7s".
    /// </summary>
    private static (string, string) IconsOf(ActivityIngXml_1 activity) =>
        (activity.XnlDate_2, activity.XnlDate_15) switch
        {
            (ActivityKind.Ranking, ActivityKind.RankedByPower) => ("Rank_NoSelect_2", "Rank_Select_2"),
            (ActivityKind.Ranking, ActivityKind.RankedBySpecies) => ("NoSelect_5", "Select_5"),
            var (type, _) => ($"Activity_{type}", $"Activity_{type}s"),
        };

    private void InitData()
    {
        m_JxActivityIng!.m_CloseButton.OnClick(OnClickCloseButton);
        Page.m_buyBtn.OnClick(OnClickBuyJiJin);
        Claims.m_DicCard.Clear();
    }

    private void OnClickCloseButton() => CloseActivityIngUI();

    /// <summary>
    /// Runs at both ends of a window's life. It leaves isOpenToContinuLogin alone, because Init
    /// calls it after OpenActityToContinuLogin has set that flag.
    /// </summary>
    private void ClearDictionaryDate()
    {
        _whileOpen.Clear();
        m_DicCardIcon.Clear();
        Claims.Forget();
        m_JxActivityIng = null;
        (m_loopChargingPanel, _openActivity) = (null, null);
        m_curSelectActItem1 = m_curFirstSelectItem = m_curClickSelectItem = null;
    }

    private void SetActivityList()
    {
        var window = m_JxActivityIng!;
        m_DicCardIcon.Clear();
        // Must be null before the entries are added: AddEntry uses ??= for the first tab and would
        // otherwise keep an entry that has been destroyed.
        m_curSelectActItem1 = m_curFirstSelectItem = null;
        window.m_ShowScreenList1.Object.DestroyChildren();
        window.m_ShowScreenList2.Object.DestroyChildren();
        // One state with XnlDate_3 set is enough to list all the activities; with none, both lists
        // stay empty.
        if (m_ActivityIngXml_3.Values.Any(state => state.XnlDate_3))
            foreach (var activity in m_ActivityIngXml_1.Values)
                AddEntry(activity, activity.XnlDate_18 == 0 ? window.m_ShowScreenList1 : window.m_ShowScreenList2);
        window.m_ShowScreenList1.Arrange();
        window.m_ShowScreenList2.Arrange();
        var again = m_DicCardIcon.Values.FirstOrDefault(entry => entry.Activity!.XnlDate_4 == _openActivity);
        // A remembered entry decides the tab by its class. Without one the first tab opens, unless
        // the login days were asked for and have an entry. Init broadcasts the choice, so
        // SelectBigType may already select an entry and overwrite _openActivity, which is why the
        // remembered entry is looked up before this.
        window.m_bigActiveType.Init(
            again == null ? !isOpenToContinuLogin || m_curFirstSelectItem == null : again.Activity!.XnlDate_18 == 0
        );
        // Comes after Init to put the remembered entry back over whatever the broadcast selected.
        if (again != null)
            OnClickActivityList(again);
        // Cleared only now, because SelectBigType reads it during the broadcast.
        isOpenToContinuLogin = false;
    }

    private void AddEntry(ActivityIngXml_1 activity, Grid list)
    {
        var entry = list.AddRow(m_JxActivityIng!.m_entry, $"{activity.XnlDate_1}").Require<ToggleBtnUI>();
        var (icon, selectedIcon) = IconsOf(activity);
        entry.Activity = activity;
        entry.Show(activity.XnlDate_4, icon, selectedIcon);
        entry.OnClick(() => OnClickActivityList(entry));
        m_DicCardIcon[activity.XnlDate_3] = entry;
        // The first entry of class 0 becomes that tab's default. Of several login-days entries the
        // last one counts.
        if (activity.XnlDate_18 == 0)
            m_curSelectActItem1 ??= entry;
        else if (activity.XnlDate_2 == ActivityKind.LoginDays)
            m_curFirstSelectItem = entry;
    }

    /// <summary>
    /// Runs for a press and for a selection made by code. Setting m_curClickSelectItem also makes
    /// the next 6506 redraw the entries instead of rebuilding them.
    /// </summary>
    private void OnClickActivityList(ToggleBtnUI obj)
    {
        foreach (var entry in m_DicCardIcon.Values)
            entry.IsSelected = entry == obj;
        SetActivityShow(obj.Activity!.XnlDate_18, obj.Activity.XnlDate_3);
        (m_curClickSelectItem, _openActivity) = (obj, obj.Activity.XnlDate_4);
        if (obj.Activity.XnlDate_18 == 0)
            m_curSelectActItem1 = obj;
    }

    /// <summary>
    /// The second tab selects nothing by itself, so the page keeps what it showed, except when the
    /// window was opened for the login days.
    /// </summary>
    private void SelectBigType(bool isAcitveType)
    {
        if (
            (
                isAcitveType ? m_curSelectActItem1
                : isOpenToContinuLogin ? m_curFirstSelectItem
                : null
            ) is
            { } entry
        )
            OnClickActivityList(entry);
    }

    /// <summary>
    /// The type is ignored: a change of any activity redraws the page and all the dots.
    /// </summary>
    private void UpdateAcitveState(int activityType) => Redraw();

    private void Redraw()
    {
        Page.Refresh();
        SetActivityRedPoint();
    }

    private void SetActivityRedPoint()
    {
        foreach (var entry in m_DicCardIcon.Values)
            entry.HasReward = DotTable.IsLit(entry.Activity!);
        // The tabs' dots are counted over the records and not the entries, so they do not depend
        // on the lists having been built.
        var waiting = m_ActivityIngXml_1.Values.Where(DotTable.IsLit).ToList();
        m_JxActivityIng!.m_bigActiveType.SetTypeRed(
            waiting.Exists(activity => activity.XnlDate_18 == 0),
            waiting.Exists(activity => activity.XnlDate_18 != 0)
        );
    }
}
