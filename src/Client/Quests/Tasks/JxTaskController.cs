namespace Fernreach.Client.Quests.Tasks;

/// <summary>The store of the player's tasks.</summary>
public partial class JxTaskController : Singleton<JxTaskController>
{
    public TaskData? GetMainTask() => Pending.Feature<TaskData?>(null);

    public bool IsHasAdShow { get; set; }

    public bool Open(TaskWindowOpenType openType) => Pending.Feature(false);

    public void ClearDatas() => Pending.Feature();

    public bool CheckAchRedPoint() => Pending.Feature(false);
}
