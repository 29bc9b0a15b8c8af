/*
 * Works out whether a VIP activity has something to claim, and shows the dot on the lounge's
 * button. HasReward is the rule for a single activity and picks its test by type, while
 * CheckResPoint only reads the result for the whole lounge from DotTable. OnEnable passes
 * CheckResPoint to DrawFromStores.
 */
namespace Fernreach.Client.Economy.Activities.Lounge;

/// <summary>The dot on the button that leads to the lounge.</summary>
public sealed class JxVIPBtnRedPoint : Component
{
    [Bound]
    public SceneObject v_RedPoint = null!;

    /// <summary>
    /// The tests run in order: a locked activity or one without a stored state gives false before
    /// its type is looked at, as does a type not listed here.
    /// </summary>
    public static bool HasReward(Activity activity) =>
        !JxUIVIPActivityPopup.IsLocked(activity)
        && JxUISystem.Instance.m_JxActivityIngMgr.StateOf(activity.activityId) is { } state
        && activity.activityType switch
        {
            ActivityKind.SingleTopUp => Single_RedPointState(state),
            ActivityKind.TopUpPoints => Exchange_RedPointState(state, activity),
            ActivityKind.TopUpTotal => Accumulative_RedPointState(state),
            ActivityKind.TopUpLoop => Endless_RedPointState(state),
            ActivityKind.VipGifts => VIPGift_RedPointState(state),
            _ => false,
        };

    public void CheckResPoint() => v_RedPoint.SetActive(DotTable.IsLit(Dot.Lounge));

    protected override void OnEnable() => this.DrawFromStores(CheckResPoint);

    /// <summary>
    /// The entries are read as numbers waiting: 0, 0, 2 lights the dot and 0, 0, 0 does not.
    /// </summary>
    private static bool Single_RedPointState(ActivityIngXml_3 state) => state.XmlDate.Any(waiting => waiting > 0);

    private static bool Endless_RedPointState(ActivityIngXml_3 state) => Single_RedPointState(state);

    private static bool Accumulative_RedPointState(ActivityIngXml_3 state) => state.XmlDate.Contains(AwardState.Ready);

    private static bool VIPGift_RedPointState(ActivityIngXml_3 state) => Accumulative_RedPointState(state);

    /// <summary>
    /// This test also needs the activity, from which the record that the state is checked against
    /// is built.
    /// </summary>
    private static bool Exchange_RedPointState(ActivityIngXml_3 state, Activity activity) =>
        state.HasReward(new(activity, 0));
}
