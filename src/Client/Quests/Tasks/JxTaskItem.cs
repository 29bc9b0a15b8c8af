namespace Fernreach.Client.Quests.Tasks;

/// <summary>A row that stands for one task.</summary>
public partial class JxTaskItem : Component
{
    [Bound]
    public Label m_TaskName = null!;

    protected TaskData m_data = null!;
    protected JxTaskModel m_model = null!;

    public static bool CheckIsInCurrentTask(int taskId) => Pending.Feature(false);

    /// <summary>Whether a task can be handed in. With <paramref name="isCheck"/> a plain visit to a known NPC can.</summary>
    public static bool CheckTaskComponent(TaskData? data, bool isCheck) =>
        data != null
        && (
            data.IsReached
            || (
                isCheck
                && JxTaskModel.Of(data) is { IsPlainVisit: true } model
                && JxSceneDataMgr.SharedInstance.GetNpcInfo(model.conditionArgs) != null
            )
        );

    /// <returns>False when the task or its row is missing.</returns>
    public virtual bool InitWith(TaskData? data)
    {
        if (JxTaskModel.Of(data) is not { } model)
            return false;
        (m_data, m_model) = (data!, model);
        ChangeContext();
        return true;
    }

    protected virtual void ChangeContext() => Pending.Feature();

    protected virtual void OnClickItem() => Pending.Feature();
}
