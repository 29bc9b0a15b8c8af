namespace Fernreach.Client.Quests.Tasks;

/// <summary>Lists the tasks that a person offers.</summary>
public class JxTaskListPanel : Component
{
    public static JxTaskListPanel? Create(List<TaskData> tasks, SceneObject parent, Vector3 position) =>
        Pending.Feature<JxTaskListPanel?>(null);

    public void ShowInfo(List<TaskData> tasks) => Pending.Feature();
}
