namespace Fernreach.Client.Quests.Tasks;

/// <summary>The task tracker of the main screen.</summary>
public partial class JxTaskCityShowPanel : Component
{
    public static void ShowTaskPanel() => Pending.Feature();
}
