/*
 * Pays for league matches: daily tasks are judged by the counts in LeagueMatches' state, and grade
 * rewards by the best grade reached there. Claims from the client go through PayOnce, which notes
 * the claim, grants the drop and sends the list again. At a new day Renew mails what was done but
 * not claimed, then moves today's counts to the day before. CountLate adds to those counts when a
 * match ends after its day.
 */
namespace Fernreach.Server.Modes.League;

public sealed class LeagueRewardsState() : SavedState("league-rewards")
{
    public List<int> TasksClaimedToday { get; set; } = [];
    public List<int> GradesClaimed { get; set; } = [];
}

/// <summary>The league's daily tasks, and the reward that each grade pays once.</summary>
public sealed class LeagueRewards : Feature<LeagueRewardsState>
{
    /// <summary>The second argument of a task that counts wins; the others count matches.</summary>
    private const int OnlyWins = 1;

    private LeagueState Record => Get<LeagueMatches>().State;

    private IEnumerable<JxLocalTaskInfo> Tasks =>
        Tables.Tasks.m_taskList.Where(row => row.questType == (int)TaskKind.TASK_TYPE_LEAGUE);

    /// <summary>Adds a match to the day before. Nobody can claim its tasks any more, so one that this completes comes by mail.</summary>
    public void CountLate(bool isWin)
    {
        // The list must be made before the counts grow, as a lazy query would be judged by the new
        // ones and find nothing. With 2 matches before and a target of 3, the task is open here
        // and reached below, so it is mailed; one reached earlier is not mailed again.
        var open = Tasks.Where(row => !WasReached(row)).ToList();
        Record.MatchesBefore++;
        Record.WinsBefore += isWin ? 1 : 0;
        SendUnclaimed(open.Where(WasReached));

        bool WasReached(JxLocalTaskInfo row) =>
            (row.conditionArgs2 == OnlyWins ? Record.WinsBefore : Record.MatchesBefore) >= row.conditionArgsNum;
    }

    [Handles(ProtocolId.E_FairBattle_253002)]
    [Renewed]
    private FairFightTasksSC List()
    {
        var reply = new FairFightTasksSC();
        reply.tasks.AddRange(Tasks.Select(Describe));
        // Lists each grade up to the best one, not the present one. BestGrade begins at 1, so the
        // first grade's reward is due from the start.
        for (int grade = 1; grade <= Record.BestGrade; grade++)
        {
            var state = State.GradesClaimed.Contains(grade) ? LeagueRewardState.Claimed : LeagueRewardState.Due;
            reply.rewardStates.Add(new() { k = grade, v = (int)state });
        }
        return reply;
    }

    [Handles(ProtocolId.E_FairBattle_253003)]
    private void ClaimTask(FairFightGetTaskRewardCS request)
    {
        var row = Tasks.FirstOrDefault(row => row.questId == request.taskId)
            ?? throw new Refusal("There is no such task.");
        Require(Describe(row).IsReached, "That task is not done yet.");
        PayOnce(State.TasksClaimedToday, row.questId, row.questDrop);
    }

    [Handles(ProtocolId.E_FairBattle_253004)]
    private void ClaimGrade(FairFightGetRankRewardCS request)
    {
        Get<Levels>().RequireOpen(SystemType.E_LEAGUE);
        // The range also guards the table lookup below, where grade 1 is row 0.
        Require(request.rank >= 1 && request.rank <= Record.BestGrade, "You have not reached that grade.");
        PayOnce(State.GradesClaimed, request.rank, Tables.FairBattle.m_rankRewards[request.rank - 1].m_rankRewards);
    }

    /// <summary>Ends the day for the matches, too: what they have earned must be known before they are forgotten.</summary>
    [Listens]
    private void Renew(NewDay _)
    {
        // Takes tasks that are reached but not marked as claimed. Describe reads both the claims
        // and today's counts, so this must come before they are cleared.
        SendUnclaimed(Tasks.Where(row => Describe(row) is { State: TaskState.TASK_STATE_RUN, IsReached: true }));
        State.TasksClaimedToday.Clear();
        (Record.MatchesBefore, Record.WinsBefore) = (Record.MatchesToday, Record.WinsToday);
        Record.MatchesToday = Record.WinsToday = 0;
    }

    private void SendUnclaimed(IEnumerable<JxLocalTaskInfo> tasks) =>
        Get<Mailbox>()
            .SendUnclaimed(
                "Unclaimed League tasks",
                "You had done these, and not fetched what they pay.",
                tasks.Select(row => row.questDrop)
            );

    private void PayOnce(List<int> claimed, int key, int dropId)
    {
        Require(!claimed.Contains(key), "You have claimed that already.");
        // Noted before the list is pushed, so that the client sees the reward as claimed. The key
        // is a task id or a grade, depending on the list passed in.
        claimed.Add(key);
        Get<Inventory>().GrantDrop(dropId);
        Push(ProtocolId.E_FairBattle_253002, List());
    }

    private TaskData Describe(JxLocalTaskInfo row)
    {
        // Only today's counts matter here; the day before is left to CountLate. Progress stops at
        // the target, so 5 matches for a task of 3 show as 3.
        int count = row.conditionArgs2 == OnlyWins ? Record.WinsToday : Record.MatchesToday;
        var task = new TaskData
        {
            id = row.questId,
            taskId = row.questId,
            type = row.questType,
            target = row.conditionArgsNum,
            progress = Math.Min(count, row.conditionArgsNum),
            item = new(),
        };
        if (State.TasksClaimedToday.Contains(row.questId))
            task.State = TaskState.TASK_STATE_COMPLETE;
        task.item.rewardItems.AddRange(Get<Inventory>().Roll(row.questDrop));
        return task;
    }
}
