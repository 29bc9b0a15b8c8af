/*
 * Fills a fixed row of tabs with world tasks and shows the aim, drop and claim button of the
 * chosen one. UpdateInfo hands each tab its task together with ClickWorldItem as callback. A tap
 * on a tab, or UpdateInfo's own choice, runs ClickWorldItem, which stores the task with its model
 * and redraws through ResetView. The finish text and the task content take turns: showing one
 * hides the other.
 */
namespace Fernreach.Client.Quests.Panels;

/// <summary>World tasks, one tab for each area, with the target and rewards of the chosen one.</summary>
public sealed class JxWorldTaskPanel : Component
{
    private const float RewardScale = 0.9f;

    [Bound]
    private List<JxWorldTaskItem> m_worldTaskList = [];

    [Bound]
    private SceneObject m_taskContent = null!;

    [Bound]
    private Label m_taskContentLabel = null!;

    [Bound]
    private SceneObject m_FinishTips = null!;

    [Bound]
    private Label m_finishTipsLabel = null!;

    [Bound]
    private Grid m_rewardGrid = null!;

    [Bound]
    private Button m_goBtn = null!;

    private TaskData? m_taskData;
    private JxTaskModel? m_taskModel;

    public void UpdateInfo(List<TaskData>? tasks)
    {
        // Tasks beyond the number of tabs are dropped, and the choice below sees only the listed
        // ones: with 3 tabs and 5 tasks, the last 2 cannot be chosen. Null counts as an empty
        // list.
        var listed = (tasks ?? []).Take(m_worldTaskList.Count).ToList();
        // Surplus tabs get null, which empties them. This must come before ClickWorldItem, since
        // ResetView asks each tab what it holds.
        foreach (var (index, tab) in m_worldTaskList.Index())
            tab.InitTask(listed.ElementAtOrDefault(index), ClickWorldItem);
        // The task chosen before keeps its place, matched by id and even when complete by now;
        // otherwise the first unfinished one is taken. Without a task or its model the finish text
        // appears.
        if (
            (
                listed.Find(task => task.id == m_taskData?.id)
                ?? listed.Find(task => task.State != TaskState.TASK_STATE_COMPLETE)
            )
                is { } chosen
            && JxTaskModel.Of(chosen) is { } model
        )
            ClickWorldItem(chosen, model);
        else
            SetFinishContent(ReasonForNone());
    }

    public void SetFinishContent(string text)
    {
        m_finishTipsLabel.Text = text;
        m_FinishTips.SetActive(true);
        m_taskContent.SetActive(false);
    }

    private static string ReasonForNone()
    {
        var openingId = JxUIDataMgr.Instance.GetActiveOpenQuestId((int)GameSystem.WorldTasks);
        // If the running main task is 115 and the opening quest 120, 120 is not yet finished and
        // the text names it. A finished quest, or one without a model, leads to the general text.
        return
            !JxTaskController.GetInstance().CheckMainTaskFinish(openingId)
            && JxTaskModelManager.GetInstance().Get(openingId) is { } opening
            ? Localization.Format("TASK_CONDITION_2", opening.questName)
            : Localization.Get("TASK_WOELD_TASK_FINISH_TIPS");
    }

    private void ClickWorldItem(TaskData task, JxTaskModel model)
    {
        (m_taskData, m_taskModel) = (task, model);
        ResetView();
    }

    public void ResetView()
    {
        if (m_taskData is not { } task || m_taskModel is not { } model)
            return;
        m_worldTaskList.ForEach(tab => tab.ShowSelected(!tab.IsNull() && tab.GetId() == task.id));
        m_FinishTips.SetActive(false);
        m_taskContent.SetActive(true);
        m_taskContentLabel.Text = TaskDisplay.Aim(task, model);
        m_rewardGrid.ShowDrop(model.questDrop, RewardScale);
        var isFinish = JxTaskItem.CheckRedPoint(task);
        m_goBtn.ShowClaim(isFinish, isFinish ? "TXT_GET_AWARD" : "TASK_UN_FINISH");
    }

    private void OnClickGo() => TaskActions.GoTo(m_taskData!);
}

/// <summary>A tab of the <see cref="JxWorldTaskPanel"/>, with the icon of its task's area.</summary>
public sealed class JxWorldTaskItem : JxTaskItem
{
    [Bound]
    private Sprite m_areaIcon = null!;

    [Bound]
    private HitBox m_clickCollider = null!;

    [Bound]
    private SceneObject _selection = null!;

    private Callback<TaskData, JxTaskModel>? m_clickItemCallBack;

    /// <summary>
    /// The hit box doubles as the record of whether the tab holds a task, so switching it off for
    /// another reason would make the tab count as empty.
    /// </summary>
    public bool IsNull() => !m_clickCollider.Enabled;

    public void InitTask(TaskData? task, Callback<TaskData, JxTaskModel>? callback)
    {
        m_clickItemCallBack = callback;
        // InitWith's result switches both the icon and the hit box, and the next line reads it
        // back through IsNull, so the order matters.
        m_clickCollider.Enabled = m_areaIcon.Object.IsActive = InitWith(task);
        m_TaskName.Text = IsNull() ? Localization.Get("NONE") : "";
    }

    public void ShowSelected(bool isSelected) => _selection.SetActive(isSelected);

    protected override void ChangeContext() =>
        m_areaIcon.SpriteName = JxSceneDataMgr.SharedInstance.GetAreaInfo(m_model.questBlockId)?.m_areaIcon ?? "";

    protected override void OnClickItem() => m_clickItemCallBack?.Invoke(m_data, m_model);
}
