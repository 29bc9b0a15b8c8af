/*
 * Deals the day's tasks and counts the finished ones in taskCount. Each cumulative reward uses up
 * dailyQuestTotalCount of them and moves taskIndex on to the next reward. A new day first mails
 * what was earned and not claimed, then clears the counters and redraws the whole hand.
 */
namespace Fernreach.Server.Quests.Tasks;

/// <summary>The day's tasks, and the reward that is due for every few of them.</summary>
public sealed class DailyTasks()
    : RecurringTasks(TaskKind.TASK_TYPE_DAY, SystemType.E_DAYTASK, TaskState.TASK_STATE_RUN)
{
    protected override int HandSize => Rules.dailyQuestRefreshNum;

    private JxLocalDailyQuestInfo Rules => Tables.Tasks.m_dailyList.FirstOrDefault() ?? new();

    [Handles(ProtocolId.E_GET_AWARD_TOTLALTASK_8004)]
    private GetTaskTotalAwardSC ClaimCumulativeReward()
    {
        var (counters, needed) = (Tasks.EditCounters(), Rules.dailyQuestTotalCount);
        Require(needed > 0 && counters.taskCount >= needed, "Finish more daily tasks first.");
        // The surplus stays: 7 finished with 5 needed leave 2 towards the next reward.
        counters.taskCount -= needed;
        Get<Inventory>().GrantDrop(Rules.DropAt(counters.taskIndex++));
        return new() { taskCount = counters.taskCount };
    }

    [Listens]
    private void Count(TaskFinished finished)
    {
        if (finished.Task.Kind == TaskKind.TASK_TYPE_DAY)
            Tasks.EditCounters().taskCount++;
    }

    [Listens]
    private void Open(PlayerLevelled _) => Deal();

    [Listens]
    private void Renew(NewDay _)
    {
        SendWhatIsOwed();
        (Tasks.Counters.taskCount, Tasks.Counters.taskIndex) = (0, 0);
        Replace(task => true);
    }

    private void SendWhatIsOwed()
    {
        var drops = Unclaimed;
        int needed = Rules.dailyQuestTotalCount;
        // Unclaimed tasks count as finished too: 3 counted and 7 unclaimed make 10, so with 5
        // needed two cumulative rewards are added. If needed were 0, left would never shrink,
        // hence the test.
        for (int left = Tasks.Counters.taskCount + drops.Count; needed > 0 && left >= needed; left -= needed)
            drops.Add(Rules.DropAt(Tasks.Counters.taskIndex++));
        Get<Mailbox>()
            .SendUnclaimed("Unclaimed daily tasks", "You had done these, and not fetched what they pay.", drops);
    }
}
