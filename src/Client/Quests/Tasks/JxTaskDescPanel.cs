namespace Fernreach.Client.Quests.Tasks;

/// <summary>Describes one task beside the talk that leads to it.</summary>
public class JxTaskDescPanel : Component
{
    public static JxTaskDescPanel? Create(TaskData task, SceneObject parent, Vector3 position) =>
        Pending.Feature<JxTaskDescPanel?>(null);

    public void ShowInfo(TaskData task) => Pending.Feature();
}
