namespace Fernreach.Server.Quests.Tasks;

/// <summary>A kind of task that is drawn from the table anew each day, once its function is open to the player.</summary>
public abstract class RecurringTasks(TaskKind kind, SystemType function, TaskState dealtAs) : Feature
{
    protected TaskLog Tasks => Get<TaskLog>();
    protected List<TaskData> Held => Tasks.OfKind(kind);

    /// <summary>How many the player holds at a time.</summary>
    protected abstract int HandSize { get; }

    /// <summary>The rewards of the tasks that are done and not claimed.</summary>
    protected List<int> Unclaimed =>
        Held.FindAll(task => task.State == TaskState.TASK_STATE_RUN && task.IsReached)
            .ConvertAll(task => Tables.Task(task.taskId)?.questDrop ?? 0);

    private int Level => Get<Profile>().State.Level;

    protected JxLocalVipTimeToPriceData PricesAt(int times) =>
        Tables.Vip.PricesAt(times) ?? throw new Refusal("You cannot do that again today.");

    /// <summary>Draws tasks until the hand is full.</summary>
    protected void Deal(List<int>? avoided = null)
    {
        if (Level < Get<Levels>().OpeningLevel(function))
            return;
        var held = Held;
        var drawn = Tables
            .Tasks.m_taskList.Where(row =>
                row.questType == (int)kind
                && row.questNeedLv <= Level
                && !held.Exists(task => task.taskId == row.questId)
            )
            .OrderBy(row => avoided?.Contains(row.questId) == true)
            .ThenBy(_ => Random.Next())
            .Take(HandSize - held.Count);
        foreach (var row in drawn.OrderBy(row => row.questId).ToList())
            Tasks.Give(row, dealtAs);
    }

    /// <summary>Swaps some of the held tasks for others, different ones as far as the table has them.</summary>
    protected void Replace(Predicate<TaskData> match)
    {
        var old = Held.FindAll(match);
        Tasks.Remove(old.Contains);
        Deal(old.ConvertAll(task => task.taskId));
        if (old.Count > 0)
            Tasks.SendAll();
    }
}
