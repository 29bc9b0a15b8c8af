/*
 * Fills one row with either a daily task or a grade and remembers which, so that the button claims
 * the right one. Both F_Init overloads reduce their input to due or claimed and leave the button
 * and red dot to ShowState. The static checks apply the same IsDue rules to the manager's lists,
 * to tell whether a reward is waiting.
 */
namespace Fernreach.Client.Modes.League;

/// <summary>A daily task or a grade of the league, with its reward and the button that claims it.</summary>
public sealed class FairBattleTaskRewardItem : Component
{
    [Bound]
    private Label m_title = null!,
        m_taskProgress = null!,
        m_btnDesc = null!;

    [Bound]
    private Grid m_grid = null!;

    [Bound]
    private Button m_btn = null!;

    [Bound]
    private SceneObject m_redPoint = null!;

    private bool m_isDailyRewardBtn = true;
    private long m_taskId;
    private int m_btnRank;

    public static bool IsAnyTaskDue => JxFairBattleMgr.GetInstance().GetDailyRewardsList().Exists(IsDue);

    public static bool IsAnyGradeDue => JxFairBattleMgr.GetInstance().GetRankRewardList().Exists(IsDue);

    /// <summary>
    /// Reaching the target is not enough: a task that is already complete has been claimed and is
    /// no longer due.
    /// </summary>
    private static bool IsDue(TaskData task) => task.State == TaskState.TASK_STATE_RUN && task.IsReached;

    /// <summary>
    /// An entry in any state but Claimed is due. A grade that has not been reached has no entry, so
    /// callers test for null first.
    /// </summary>
    private static bool IsDue(IntMap state) => state.v != (int)LeagueRewardState.Claimed;

    public void F_Init(TaskData task)
    {
        (m_isDailyRewardBtn, m_taskId) = (true, task.id);
        m_title.Text = JxTaskDataMgr.SharedInstance.GetTaskItemInfo(task.taskId)?.questTarget ?? "";
        m_taskProgress.Text = $"({task.progress}/{task.target})";
        m_grid.ShowRewards(task.item?.rewardItems ?? []);
        ShowState(IsDue(task), isClaimed: task.State == TaskState.TASK_STATE_COMPLETE);
    }

    /// <param name="state">Null for a grade that has not been reached.</param>
    public void F_Init(int rank, IntMap? state)
    {
        (m_isDailyRewardBtn, m_btnRank) = (false, rank);
        m_taskProgress.SetActive(false);
        // A rank without a row in the table leaves the title, rewards and button as they are.
        if (JxFairBattleMgr.GetInstance().GetRankInfo(rank) is not { } grade)
            return;
        m_title.Text = Localization.Format("AthleticsLeague_Tips6", grade.m_rankName);
        m_grid.ShowDrop(grade.m_rankRewards);
        // No entry sets neither flag, which disables the button; an unclaimed entry is due; a
        // claimed one gets the label for received.
        ShowState(state != null && IsDue(state), isClaimed: state != null && !IsDue(state));
    }

    private void ShowState(bool isDue, bool isClaimed)
    {
        m_btnDesc.Key =
            isDue ? "TASK_CANGET"
            : isClaimed ? "HAD_RECEIVED"
            : "TASK_UNENABLE";
        m_btn.Interactable = m_redPoint.IsActive = isDue;
    }

    /// <summary>
    /// Only sends the request. The row keeps its look until the popup rebuilds its rows on
    /// UpdateRewardShowPanel.
    /// </summary>
    private void OnGetReward()
    {
        if (m_isDailyRewardBtn)
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_FairBattle_253003,
                new FairFightGetTaskRewardCS { taskId = m_taskId }
            );
        else
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_FairBattle_253004,
                new FairFightGetRankRewardCS { rank = m_btnRank }
            );
    }
}
