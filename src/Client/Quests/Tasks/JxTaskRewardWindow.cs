namespace Fernreach.Client.Quests.Tasks;

/// <summary>Shows what a task has paid.</summary>
public partial class JxTaskRewardWindow : Component
{
    public static void Create(List<JxLocalItemDrop.DropInfo> rewards, Callback? finished) => Pending.Feature();
}
