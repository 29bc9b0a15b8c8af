namespace Fernreach.Client.Quests.Tasks;

/// <summary>The task table.</summary>
public partial class JxTaskDataMgr
{
    public static JxTaskDataMgr SharedInstance { get; } = new();

    public void LoadLocalData() => Pending.Feature();
}
