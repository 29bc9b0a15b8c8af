/*
 * Holds the player's task records in the list inherited from JxDataList and finds them by instance
 * id, by taskId or by kind. AddOrReplace is what keeps ids unique, since a record with a known id
 * takes the old one's place.
 */
namespace Fernreach.Client.Quests.Tasks;

/// <summary>Task records, kept by instance id.</summary>
public sealed class JxTaskList : JxDataList<TaskData>
{
    /// <returns>True when a record was replaced.</returns>
    public bool AddOrReplace(TaskData task)
    {
        // FindIndex gives -1 when no held record has this id; only then is the task appended.
        var index = list.FindIndex(held => held.id == task.id);
        if (index < 0)
            list.Add(task);
        else
            list[index] = task;
        return index >= 0;
    }

    public void RemoveOfId(long id) => list.RemoveAll(task => task.id == id);

    public TaskData? FindOfId(long id) => FindOne(task => task.id == id);

    public TaskData? FindOfTaskId(int taskId) => FindOne(task => task.taskId == taskId);

    public List<TaskData> FindAllOfType(TaskKind type) => FindAll(task => task.Kind == type);

    /// <summary>
    /// Sorts in place by ascending id: the given list, or the held records when none is given.
    /// </summary>
    public void Sort(List<TaskData>? tasks = null) => (tasks ?? list).Sort((x, y) => x.id.CompareTo(y.id));

    public void ClearAll() => Clear();

    public override string ToString() =>
        string.Concat(
            list.Select(task =>
                $"\n id={task.id} taskId={task.taskId} type={task.type} state={task.state} progress={task.progress}"
            )
        );
}
