/*
 * Binds a task to a card and draws what the kinds of card share. Create makes the prefab and calls
 * Init, which looks up the table row, stores it with the task and redraws through ResetView. Init
 * may run again on the same card with another task, so ResetView and its overrides must set
 * whatever depends on the task.
 */
namespace Fernreach.Client.Quests.Journal;

/// <summary>A card of the task window.</summary>
public abstract class JxTaskItemBase : Component
{
    private const float RewardScale = 0.9f;

    [Bound]
    protected Button GoBtn = null!;
    protected TaskData mTaskData = null!;
    protected JxTaskModel mTaskInfo = null!;

    [Bound]
    private Label TaskNameLabel = null!;

    [Bound]
    private Label TaskTargetLabel = null!;

    [Bound]
    private Grid RewardGrid = null!;

    /// <returns>Null when the task has no table row.</returns>
    public static JxTaskItemBase? Create(string resName, SceneObject parent, TaskData? data)
    {
        var card = ResourceMgr.CreateUiPrefab<JxTaskItemBase>(resName, parent);
        if (card.Init(data))
            return card;
        card.Object.Destroy();
        return null;
    }

    public virtual bool Init(TaskData? data)
    {
        // A failed lookup returns before the fields change, so the card still holds its earlier
        // task and texts. Whoever gets false has to hide or destroy it.
        if (JxTaskModel.Of(data) is not { } model)
            return false;
        (mTaskData, mTaskInfo) = (data!, model);
        ResetView();
        return true;
    }

    protected override void OnCreate() => GoBtn.OnClick(OnHandleTask);

    protected virtual void OnHandleTask() => TaskActions.GoTo(mTaskData);

    protected virtual void ResetView()
    {
        TaskNameLabel.Text = mTaskInfo.questName;
        TaskTargetLabel.Text = Localization.Format(
            "TASK_TARGET_DESC",
            mTaskInfo.questTarget,
            mTaskData.progress,
            mTaskData.target
        );
        RewardGrid.ShowDrop(mTaskInfo.questDrop, RewardScale);
    }
}
