/*
 * Builds the VIP lounge from a list of activities and switches between their panels. F_Create
 * wraps the list in a WP_VIPActivityData, SetData unwraps it, and SetMode makes a button and,
 * where the template has one, a panel for each activity. A press goes through OnClickBtn to
 * ChangeTitle, which shows one panel and hides the rest. OnNetMeg runs SetMode again when a reply
 * brings activities that are not yet shown. m_AllPanel and m_AllBtn must hold the same keys,
 * because ChangeTitle uses the keys of one to index the other.
 */
namespace Fernreach.Client.Economy.Activities.Lounge;

/// <summary>Opens the lounge.</summary>
public sealed class WP_VIPActivityData : WindowPopupModeBase
{
    public List<Activity> allActivity = [];

    public override string v_PrefabPath => "Activity/UIVIPActivityPopup";
}

/// <summary>The lounge: a panel for each VIP activity, behind a button that is locked below the activity's VIP level.</summary>
public sealed class JxUIVIPActivityPopup : ListeningPopup
{
    [Bound]
    private SceneObject m_Btn = null!;

    [Bound]
    private Grid m_BtnGrid = null!;

    [Bound]
    private Dictionary<enVIPActiveType, UIActivityPanelBase> m_AllClonePanel = [];

    /// <summary>
    /// The value is null for an activity whose type has no panel in the template; such an activity
    /// still has its button.
    /// </summary>
    private readonly Dictionary<Activity, UIActivityPanelBase?> m_AllPanel = [];
    private readonly Dictionary<Activity, UIActivityBtn> m_AllBtn = [];

    /// <summary>The name of the activity whose panel is in view, which outlasts the week.</summary>
    private string? _shown;

    /// <summary>The types of activity that the lounge has a panel for.</summary>
    public enum enCSActivityType
    {
        /// <summary>
        /// The values are those of ActivityKind, so that PanelFor can cast an activity's type
        /// straight to this enum.
        /// </summary>
        Accumulative = ActivityKind.TopUpTotal,
        Single = ActivityKind.SingleTopUp,
        VIPEndless = ActivityKind.TopUpLoop,
        Exchange = ActivityKind.TopUpPoints,
        VIPGift = ActivityKind.VipGifts,
    }

    /// <summary>The panels of the template.</summary>
    public enum enVIPActiveType
    {
        /// <summary>
        /// Starting at -1 makes VIPGift 0 and Single 5.
        /// </summary>
        None = -1,
        VIPGift,
        VIPFund,
        Accumulative,
        Exchange,
        VIPEndless,
        Single,
    }

    public static void F_Create(List<Activity> activities) =>
        F_Create<JxUIVIPActivityPopup>(new WP_VIPActivityData { allActivity = activities });

    /// <summary>
    /// A level equal to the required one unlocks: with unlockVipLevel 3, level 2 is locked and
    /// level 3 is open. The lounge's dot and the tier panels use this same test.
    /// </summary>
    public static bool IsLocked(Activity activity) => JxPlayer.sharedInstance.GetVipLv() < activity.unlockVipLevel;

    public override void SetData(WindowPopupModeBase data) => SetMode(((WP_VIPActivityData)data).allActivity);

    public void OnClickClose() => F_Close();

    protected override void NetworkProc(RspMsgCntx msg) => OnNetMeg(msg);

    private static enVIPActiveType PanelFor(int type) =>
        (enCSActivityType)type switch
        {
            enCSActivityType.Accumulative => enVIPActiveType.Accumulative,
            enCSActivityType.Single => enVIPActiveType.Single,
            enCSActivityType.VIPEndless => enVIPActiveType.VIPEndless,
            enCSActivityType.Exchange => enVIPActiveType.Exchange,
            enCSActivityType.VIPGift => enVIPActiveType.VIPGift,
            _ => enVIPActiveType.None,
        };

    private static bool RedPointShowState(Activity activity) => DotTable.IsLit(activity);

    /// <summary>
    /// Ids must be unique within a list, because the panels are looked up by id and a repeated one
    /// makes ToDictionary throw on the next call.
    /// </summary>
    private void SetMode(List<Activity> list)
    {
        // What runs on in a new week stays as it is.
        var old = m_AllPanel.ToDictionary(entry => entry.Key.activityId, entry => entry.Value);
        m_AllPanel.Clear();
        m_AllBtn.Clear();
        m_BtnGrid.Object.DestroyChildren();
        // Rows are added in this order, so the activities with the lowest VIP level come first.
        foreach (var activity in list.OrderBy(activity => activity.unlockVipLevel))
        {
            // Remove takes each panel that is still needed out of old, so what is left there after
            // the loop belongs to activities that have gone and is destroyed. A stored null counts
            // as found, so a type without a panel is not logged again.
            if (!old.Remove(activity.activityId, out var panel))
                panel = CreateActivityPanel(activity);
            panel?.F_SetMode(activity);
            m_AllPanel[activity] = panel;
            m_AllBtn[activity] = CreateActivityBtn(activity);
        }
        foreach (var panel in old.Values)
            panel?.Object.Destroy();
        this.DrawFromStores(UpdateBtnState);
        // True sorts above false, so MaxBy picks the activity named _shown, or the first entry if
        // none has that name. The count is checked because MaxBy throws on an empty dictionary of
        // this kind. Going through OnClickBtn keeps the lock test, so a locked choice shows the
        // message and no panel is selected.
        if (m_AllBtn.Count > 0)
            OnClickBtn(m_AllBtn.MaxBy(entry => entry.Key.activityName == _shown).Value);
    }

    private UIActivityPanelBase? CreateActivityPanel(Activity activity)
    {
        if (!m_AllClonePanel.TryGetValue(PanelFor(activity.activityType), out var pattern))
        {
            Log.Error($"The lounge has no page for activities of type {activity.activityType}.");
            return null;
        }
        // The copy goes beside its pattern, under the same parent.
        return pattern.Instantiate(pattern.Object.Parent);
    }

    private UIActivityBtn CreateActivityBtn(Activity activity) =>
        new(m_BtnGrid.AddRow(m_Btn, $"{activity.activityId}"), OnClickBtn);

    /// <summary>The mark stays on the panel that is in view when a locked button is pressed.</summary>
    private void OnClickBtn(UIActivityBtn btn)
    {
        var activity = m_AllBtn.First(entry => entry.Value == btn).Key;
        if (IsLocked(activity))
            JxPopupWindow.ShowText("ACTIVITY_TITLE_745");
        else
            ChangeTitle(activity);
    }

    /// <summary>
    /// Visits each entry, so that the panel and the button selected before are switched off in the
    /// same pass.
    /// </summary>
    private void ChangeTitle(Activity shown)
    {
        _shown = shown.activityName;
        foreach (var (activity, panel) in m_AllPanel)
        {
            panel?.F_SetVisible(activity == shown);
            m_AllBtn[activity].F_SetSelectState(activity == shown);
        }
    }

    private void UpdateBtnState()
    {
        foreach (var (activity, button) in m_AllBtn)
            button.F_SetMode(
                new()
                {
                    v_IsLock = IsLocked(activity),
                    v_BtnName = activity.activityName ?? "",
                    v_LockLabel = Localization.Format("VIP_Activity_4", activity.unlockVipLevel),
                    v_isCanGet = RedPointShowState(activity),
                }
            );
    }

    /// <summary>
    /// Only an id that is not yet shown causes a rebuild. With 1, 2 and 3 on view, a list of 1, 2
    /// and 4 rebuilds, while a list of 1 and 2, or an empty one, leaves the lounge as it is.
    /// </summary>
    private void OnNetMeg(RspMsgCntx msg)
    {
        ActivityClaims.ShowNewCreatures(msg);
        // A new week's activities have new ids, and their states follow their list.
        if (
            msg is { msgType: ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6506, Ok: true }
            && JxLocalActivityDataMgr.Instance().GetVIPAllActivityData() is { } listed
            && !listed.TrueForAll(IsShown)
        )
            SetMode(listed);

        bool IsShown(Activity activity) => m_AllBtn.Keys.Any(shown => shown.activityId == activity.activityId);
    }
}
