namespace Fernreach.Client.Quests.Tasks;

/// <summary>The store of the player's tasks.</summary>
public partial class JxTaskController : Singleton<JxTaskController>
{
    public TaskData? GetMainTask() => Pending.Feature<TaskData?>(null);

    public bool IsHasAdShow { get; set; }

    public bool Open(TaskWindowOpenType openType) => Pending.Feature(false);

    public void ClearDatas() => Pending.Feature();

    public bool CheckAchRedPoint() => Pending.Feature(false);

    public bool IsActiveTaskPanel { get; set; }

    public int CanTransmitTaskId => Pending.Feature(0);

    public bool IsCanTransmit() => Pending.Feature(true);

    public JxLocalTaskInfo? GetTaskInfo(int taskId) => Pending.Feature<JxLocalTaskInfo?>(null);

    public void F_SetPickUpTaskEff() => Pending.Feature();
}
