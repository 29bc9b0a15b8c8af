/*
 * Runs the tabbed window: it asks for the activity states, rebuilds the tabs and their red dots
 * from each reply, and creates a page the first time its tab is chosen. A tab passes its page
 * index to OnClickPagrBtn, which finds the model and shows the page cached under that model's
 * activity id. Each state list also goes into ModelActivityState, from which pages redraw after a
 * claim. Pages whose activity has left the list are destroyed.
 */
namespace Fernreach.Client.Economy.Activities.Pages;

/// <summary>The tabbed activity window. Its tabs, pages and states are matched by activity id.</summary>
public sealed class ActivityView : JxUIWindow
{
    [Bound]
    public SceneObject m_ActivityParent = null!;

    private readonly Dictionary<int, SceneObject> pageCache = [];

    /// <summary>By activity id, in the order of the last reply: whether it has a step to claim.</summary>
    private readonly Dictionary<int, bool> dateRed = [];
    private ActivityViewUI activity = null!;

    /// <summary>
    /// ActivityStateClass drops the award states of a closed activity, so such an activity gets no
    /// dot.
    /// </summary>
    public static bool IshaveRed(ActivityStateClass state) => state.awardState.Contains(AwardState.Ready);

    /// <summary>
    /// All pages are hidden before the model is looked up, so an index without a model leaves the
    /// window empty.
    /// </summary>
    public void OnClickPagrBtn(int pageIndex)
    {
        foreach (var page in pageCache.Values)
            page.SetActive(false);
        if (ModelFactory.F_GetModelProduct(pageIndex) is not { } model)
            return;
        // Only a page that was really made is cached; for a null result CreatePage is tried again
        // at the next click.
        if ((pageCache.GetValueOrDefault(model.activityId) ?? CreatePage(model)) is { } shown)
            (pageCache[model.activityId] = shown).SetActive(true);
    }

    protected override void OnCreate()
    {
        activity = new(Object, OnClickPagrBtn);
        Object.Child("btn_return").OnClick(ActivityViewUI.OnCloseWindowButtonClick);
    }

    /// <summary>
    /// The tabs come with the first reply, but this already records index 0, which Setbtn then
    /// selects.
    /// </summary>
    protected override void OnStart() => activity.F_OnClickCallBack(0);

    protected override void OnEnable()
    {
        // A page broadcasts the update event after a claim, and that makes the window ask for
        // fresh states.
        this.WhileEnabled.AddReplies(OnActivityCenterResponse)
            .Add<int>(JxMacro.E_ACTIVE_UPDATE_STATE, UpdateAcitveRedPointState);
        OnReqActivityStateSend();
    }

    private static void OnReqActivityStateSend() => ActivityClaims.RequestStates();

    /// <summary>
    /// The type is ignored because one request brings the states of all activities.
    /// </summary>
    private static void UpdateAcitveRedPointState(int activityType) => OnReqActivityStateSend();

    /// <summary>
    /// A model that matches no arm gives null. A ranking gets a page only when it ranks by power.
    /// </summary>
    private SceneObject? CreatePage(ModelActivity model) =>
        model switch
        {
            ModelCcumulativeRecharge => ViewManager.CreateItem<CcumulativePageView>(
                new CcumulativeChargePage(model),
                m_ActivityParent
            ),
            ModelSevenDay => ViewManager.CreateItem<SevenPageView>(new SevenPage(model), m_ActivityParent),
            ModelPower => ViewManager.CreateItem<PowerPageView>(new PowerPage(model), m_ActivityParent),
            ModelDropCharge => ViewManager.CreateItem<DropChargeView>(new DropChargePage(model), m_ActivityParent),
            ModelIntegral => ViewManager.CreateItem<IntegralPageView>(new IntegralPage(model), m_ActivityParent),
            ModelBattleRank { activitySpeArgs: ActivityKind.RankedByPower } =>
                ViewManager.CreateItem<BattleRankPageView>(new BattleRankPage(model), m_ActivityParent),
            _ => null,
        };

    private void OnActivityCenterResponse(RspMsgCntx msg)
    {
        ActivityClaims.ShowNewCreatures(msg);
        if (msg is { msgType: ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6506, Ok: true })
            OnReqActivityStateReceive(msg.Read<GetActivityStateSC>());
    }

    private void OnReqActivityStateReceive(GetActivityStateSC reply)
    {
        dateRed.Clear();
        foreach (var state in reply.activityState.Select(state => new ActivityStateClass(state)))
        {
            dateRed[state.activityId] = IshaveRed(state);
            ModelActivityState.AddState(state);
        }
        // Setbtn destroys and remakes the tabs, so the dots must be set after it.
        activity.Setbtn([.. dateRed.Keys]);
        activity.F_SetRedPoint(dateRed);
        // A new week has begun, with others in the places of some activities.
        bool isShownGone = false;
        // The ids are copied to a list first because the loop removes entries from the dictionary
        // they come from.
        foreach (int id in pageCache.Keys.Except(dateRed.Keys).ToList())
        {
            pageCache.Remove(id, out var page);
            // This is read before Destroy, and once true it stays true for the remaining pages.
            isShownGone |= page!.IsActive;
            page.Destroy();
        }
        if (isShownGone)
            activity.ShowPage();
    }
}
