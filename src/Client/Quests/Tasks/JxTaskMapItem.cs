/*
 * Leaves every member to Pending.Feature, passing null or 0 where a result is due; the nullable
 * types oblige callers to handle no marker and no task.
 */
namespace Fernreach.Client.Quests.Tasks;

/// <summary>The marker of a task on a map.</summary>
public class JxTaskMapItem : Component
{
    public static JxTaskMapItem? Create(SceneObject parent, Vector3 position, JxSceneNpcInfo npc, TaskData task) =>
        Pending.Feature<JxTaskMapItem?>(null);

    public void ChangeItem(bool openClick, float scale) => Pending.Feature();

    public int GetNpcId() => Pending.Feature(0);

    public TaskData? UpdataTaskData() => Pending.Feature<TaskData?>(null);
}
