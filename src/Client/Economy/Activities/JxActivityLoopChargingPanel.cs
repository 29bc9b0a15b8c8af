/*
 * Builds the page of the top-up loop from the shared activity store. Create finds the loop and its
 * state and makes the prefab, and Show adds a row for each step. The rows send their own claims
 * and hear the replies, while the panel itself redraws only the two progress labels.
 */
namespace Fernreach.Client.Economy.Activities;

/// <summary>The activity centre's page for the top-up loop, whose steps can be earned over and over.</summary>
public sealed class JxActivityLoopChargingPanel : Component
{
    [Bound]
    public Label m_label = null!,
        m_redeayChongLabel = null!;

    [Bound]
    public SceneObject m_rewardItemPref = null!;

    [Bound]
    public Grid m_uiTableCS = null!;

    /// <summary>Null if no loop is listed, or it has no state.</summary>
    public static JxActivityLoopChargingPanel? Create(SceneObject parent)
    {
        var store = JxLocalActivityDataMgr.Instance();
        var activity = store
            .GetActivityListData()
            ?.activityList.Find(one => one.activityType == ActivityKind.TopUpLoop);
        // Tested before the prefab is made, so that a null result leaves nothing under the parent.
        if (activity == null || store.GetActivityState(activity.activityId) is not { } state)
            return null;
        var panel = ResourceMgr.CreateUiPrefab<JxActivityLoopChargingPanel>("ActivityLoopChargingPanel", parent);
        panel.Show(activity, state);
        return panel;
    }

    public void Show(Activity activityInfo, ActivityState stateInfo)
    {
        // Zip ends with the shorter list, so a reward without a requirement gets no row. Index 3
        // becomes "RewardItem_03".
        foreach (var (index, (reward, need)) in activityInfo.rewardDrops.Zip(activityInfo.rewardRequire).Index())
            m_uiTableCS
                .AddRow(m_rewardItemPref, $"RewardItem_{index:d2}")
                .Require<JxActivityLoopCharingRewardItem>()
                .Show(activityInfo.activityId, index, reward, stateInfo, need);
        // The state is looked up again at each draw; the one from the opening serves only if the
        // store has none.
        this.DrawFromStores(() =>
            ShowProgress(
                JxLocalActivityDataMgr.Instance().GetActivityState(activityInfo.activityId) ?? stateInfo,
                activityInfo.activitySpeArgs
            )
        );
    }

    private void ShowProgress(ActivityState state, int turns)
    {
        m_label.Text = Localization.Format("VIP_Activity_3", state.ext, turns);
        m_redeayChongLabel.Text = Localization.Format("REDAY_CONT_SHUIJING_1", state.progress);
    }
}
