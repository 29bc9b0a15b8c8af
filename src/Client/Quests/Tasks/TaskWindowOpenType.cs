namespace Fernreach.Client.Quests.Tasks;

/// <summary>The tabs of the task window.</summary>
public enum TaskWindowOpenType
{
    NONE = 0,
    CURRENT = 1,
    NOT_ACCEPTED = 2,
    DAILT = 3,
    REWARD = 4,
    ACHIEVEMENT = 5,
}
