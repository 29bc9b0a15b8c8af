namespace Fernreach.Client.Quests.Tasks;

/// <summary>The tabs that can carry a red point.</summary>
public enum enTaskTab
{
    COM_TASK_TAB = 1,
    DAY_TASK_TAB = 3,
    AREA_TASK_TAB = 4,
    REWARD_TASK_TAB = 5,
    ACH_TASK_TAB = 6,
    PET_CATCH_TAB = 12,
}
