namespace Fernreach.Client.Quests.Tasks;

/// <summary>The window with all of the player's tasks.</summary>
public partial class JxTaskWindow : JxUIWindow
{
    public void SetView(TaskWindowOpenType openType) => Pending.Feature();
}
