namespace Fernreach.Tables.Quests;

public enum TaskKind
{
    TASK_TYPE_MAIN = 1,
    TASK_TYPE_DAY = 2,
    TASK_TYPE_ACH = 3,

    /// <summary>A bounty.</summary>
    TASK_TYPE_REWARD = 4,

    /// <summary>A guild task.</summary>
    TASK_TYPE_SOCIATY = 5,
    TASK_TYPE_SIDE = 6,
    TASK_TYPE_WORLD = 7,
    TASK_TYPE_AREA = 8,
    TASK_TYPE_CATCH = 12,

    /// <summary>Kept by the league, and never in the task log.</summary>
    TASK_TYPE_LEAGUE = 19,
}

public enum TaskState
{
    TASK_STATE_RUN = 0,
    TASK_STATE_COMPLETE = 1,
    TASK_STATE_LOCK = 2,

    /// <summary>On offer, and not yet accepted.</summary>
    TASK_STATE_NOTRECEIVE = 3,
}

/// <summary>Typed views of a task record's numbers.</summary>
public static class TaskDataViews
{
    extension(TaskData task)
    {
        public TaskKind Kind => (TaskKind)task.type;

        public TaskState State
        {
            get => (TaskState)task.state;
            set => task.state = (int)value;
        }

        public bool IsReached => task.progress >= task.target;

        /// <summary>Whether the task is dropped once it is finished, instead of staying on as a record.</summary>
        public bool LeavesWhenFinished =>
            task.Kind is TaskKind.TASK_TYPE_MAIN or TaskKind.TASK_TYPE_SIDE or TaskKind.TASK_TYPE_WORLD;
    }
}
