namespace Fernreach.Tables.Quests;

public enum TaskKind
{
    Main = 1,
    Daily = 2,
    Achievement = 3,
    Bounty = 4,
    Side = 6,
    World = 7,
    Area = 8,
    Catch = 12,
}

public enum TaskState
{
    Running = 0,
    Finished = 1,
    Locked = 2,
    Offered = 3,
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
        public bool LeavesWhenFinished => task.Kind is TaskKind.Main or TaskKind.Side or TaskKind.World;
    }
}
