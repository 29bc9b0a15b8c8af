/*
 * Lists the achievements and shows the reward for their points below. Create fills the panel once
 * through UpdateInfo; after that, two messages redraw it while it is alive, one for everything and
 * one for the reward part alone. A claim goes to the task controller and changes nothing here
 * directly.
 */
namespace Fernreach.Client.Quests.Panels;

/// <summary>All achievements in a list, above the ladder of rewards for their points.</summary>
public sealed class JxAchShowPanel : Component
{
    private const float RewardScale = 0.9f;

    [Bound]
    private Grid m_AchItemGrid = null!;

    [Bound]
    private Grid m_AchRewardGrid = null!;

    [Bound]
    private Slider m_AchSlider = null!;

    [Bound]
    private Label m_AchNeedLabel = null!;

    [Bound]
    private Button m_AchRewardBtn = null!;

    [Bound]
    private SceneObject _redPoint = null!;

    public static void Create(SceneObject parent) =>
        ResourceMgr.CreateUiPrefab<JxAchShowPanel>("AchPanel", parent).UpdateInfo();

    public void UpdateInfo()
    {
        JxTaskItem.FillGrid(
            m_AchItemGrid,
            JxCommon.PREFAB_PATH_ACHITEM,
            JxTaskController.GetInstance().GetTaskDataByType(TaskKind.TASK_TYPE_ACH)
        );
        UpdateRewardInfo();
    }

    /// <summary>
    /// The subscriptions belong to WhileAlive, so no matching removal is written here. The second
    /// message spares the rebuild of the achievement rows.
    /// </summary>
    protected override void OnCreate() =>
        this
            .WhileAlive.Add(JxMacro.CST_UPDATE_ACH_INFO, UpdateInfo)
            .Add(JxMacro.CST_UODATE_ACH_REWARD_INFO, UpdateRewardInfo);

    private void UpdateRewardInfo()
    {
        // Read anew on each redraw, so the text, slider, button and drop reflect one and the same
        // state of the points.
        var reward = CumulativeReward.Achievement;
        (m_AchNeedLabel.Text, m_AchSlider.Value) = (reward.PointsText, reward.Fraction);
        m_AchRewardBtn.ShowClaim(reward.CanClaim, reward.CanClaim ? "JxDRAGONCORRIDOR_TITLE_26" : "UN_FINISH");
        _redPoint.SetActive(reward.CanClaim);
        m_AchRewardGrid.ShowDrop(reward.DropId, RewardScale);
    }

    private void OnClickRewardBtn() => JxTaskController.GetInstance().GetAchAward();
}
