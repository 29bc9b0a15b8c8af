/*
 * Runs the seven-day goals from the day a player becomes settled until a deadline two weeks later.
 * Deeds and measured standings pass through Raise, which stores progress and marks the row as
 * changed; Flush then sends the changed rows together. Players claim tasks, and the number claimed
 * unlocks the grand rewards. FirstDay is the switch for it all: Begin sets it, Day derives from
 * it, and End mails what is unclaimed before clearing it.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Economy.Activities;

public sealed class SevenTargetsState() : SavedState("seven-targets")
{
    /// <summary>Set while the targets run.</summary>
    public DateOnly? FirstDay { get; set; }

    /// <summary>By the task's table id.</summary>
    public Dictionary<int, int> Progress { get; set; } = [];
    /// <summary>
    /// Task ids. The size of this set is what the milestones are compared with.
    /// </summary>
    public HashSet<int> Claimed { get; set; } = [];

    /// <summary>The milestones whose grand reward has been taken.</summary>
    public HashSet<int> Rewarded { get; set; } = [];
}

[Stored("seven-targets-end")]
public sealed record SevenTargetsEnd : Deadline;

/// <summary>
/// Five tasks for each of a settled player's first seven days, with a second week to finish them in. They are the task
/// rows that have a label. Deeds count for all days, and even before the targets run, or whoever has just done such a thing
/// twice would read that it was never done.
/// </summary>
public sealed class SevenTargets : Feature<SevenTargetsState>
{
    private const int Days = 7;
    private const int DaysToFinish = 14;
    private const int TasksPerDay = 5;
    private const int FirstGrandDrop = 300126341;
    private const int ButtonPlace = 1;

    /// <summary>
    /// Numbers of claimed tasks. The last is all 35, Days times TasksPerDay. A milestone's index
    /// also picks its drop, so 20, at index 2, uses FirstGrandDrop + 2.
    /// </summary>
    private static readonly int[] Milestones = [5, 12, 20, 28, 35];

    /// <summary>
    /// Rows to send at the next Flush. As a set it sends a row once, however often it was raised in
    /// between.
    /// </summary>
    private readonly HashSet<JxLocalTaskInfo> _changed = [];

    /// <summary>
    /// Table order matters: each run of five rows is one day's tasks, here and in the list that
    /// Describe sends.
    /// </summary>
    private List<JxLocalTaskInfo> Rows => field ??= Tables.Tasks.m_taskList.FindAll(row => row.questLabel > 0);

    /// <summary>From 1; 0 while the targets do not run.</summary>
    private int Day =>
        State.FirstDay is { } first
            ? Math.Clamp(Get<EventCalendar>().Today.DayNumber - first.DayNumber + 1, 1, Days)
            : 0;

    /// <summary>
    /// Only days already open count: on day 2 these are the first ten rows. It is evaluated anew at
    /// each use, so a row drops out as soon as its id is in Claimed.
    /// </summary>
    private IEnumerable<JxLocalTaskInfo> Claimable =>
        Rows.Take(Day * TasksPerDay).Where(row => Describe(row).IsReached && !State.Claimed.Contains(row.questId));

    /// <summary>
    /// Evaluated anew at each use, so a reply built after a change to Claimed or Rewarded shows the
    /// new states.
    /// </summary>
    private IEnumerable<TargetActivityReward> GrandRewards =>
        Milestones.Select(
            (count, index) =>
                new TargetActivityReward
                {
                    count = count,
                    item = Prizes.Of(Get<Inventory>().Roll(FirstGrandDrop + index)),
                    state =
                        State.Rewarded.Contains(count) ? AwardState.Claimed
                        : State.Claimed.Count >= count ? AwardState.Ready
                        : AwardState.Unmet,
                }
        );

    public override void Flush()
    {
        // Deeds done before the targets run are stored but not sent.
        if (Day == 0)
            _changed.Clear();
        if (_changed.Count == 0)
            return;
        TargetActivityTaskUpdateSC update = new();
        // AddRange reads the set at once, so it must come before the Clear.
        update.tasks.AddRange(_changed.Select(Describe));
        _changed.Clear();
        Push(E_SEVEN_TARGET_UPDATE_TASK_251105, update);
        if (update.tasks.Exists(task => task.IsReached))
            Push(E_SEVEN_TARGET_MAIN_RED_251106, RedDot());
    }

    [Handles(E_SEVEN_TARGET_INFO_251101)]
    [Renewed]
    private TargetActivityInfoSC Describe()
    {
        RequireRunning();
        TargetActivityInfoSC info = new()
        {
            date = Day,
            remainTime = (int)(Player.Deadlines.DueAt(new SevenTargetsEnd()) - Now)!.Value.TotalSeconds,
            topRewardInfo = new() { currentCount = State.Claimed.Count },
        };
        info.topRewardInfo.rewards.AddRange(GrandRewards);
        // The creature shown is the first item of the last milestone's reward, so that drop must
        // yield an item.
        info.topRewardInfo.petId = Get<Inventory>().Row(GrandRewards.Last().item!.rewardItems[0].itemId).m_characterId;
        foreach (var rows in Rows.Chunk(TasksPerDay))
        {
            // The day is one more than the entries already added, so rows 6 to 10 become day 2.
            info.tasks.Add(new() { day = info.tasks.Count + 1 });
            info.tasks[^1].tasks.AddRange(rows.Select(Describe));
        }
        return info;
    }

    [Handles(E_SEVEN_TARGET_MAIN_RED_251106)]
    private TargetActivityRedPointSC RedDot() =>
        new() { show = Day > 0 && (Claimable.Any() || GrandRewards.Any(reward => reward.state == AwardState.Ready)) };

    [Handles(E_SEVEN_TARGET_GET_REWARD_251103)]
    private TargetActivityGetTaskRewardSC Claim(TargetActivityGetTaskRewardCS request)
    {
        RequireRunning();
        var row = Rows.Find(row => row.questId == request.taskId) ?? throw new Refusal("There is no such task.");
        Require(!State.Claimed.Contains(row.questId), "You have already claimed that.");
        // Claimable tests both the goal and the day, hence the double wording. The test for a
        // claimed task comes first because Claimable leaves those out too.
        Require(Claimable.Contains(row), "That goal is not reached yet, or its day has not come.");
        State.Claimed.Add(row.questId);
        // Progress has not changed, but the row's state has, so Flush must send it again.
        _changed.Add(row);
        Get<Inventory>().GrantDrop(row.questDrop);
        TargetActivityGetTaskRewardSC reply = new() { currentCount = State.Claimed.Count };
        reply.rewards.AddRange(GrandRewards);
        return reply;
    }

    [Handles(E_SEVEN_TARGET_END_GIFT_251102)]
    private TargetActivityGetRewardSC Claim(TargetActivityGetRewardCS request)
    {
        RequireRunning();
        var reward = GrandRewards.FirstOrDefault(reward => reward.count == request.index)
            ?? throw new Refusal("There is no such reward.");
        Require(reward.state != AwardState.Claimed, "You have already claimed that.");
        Require(reward.state == AwardState.Ready, "You have not earned that yet.");
        // Must come before the red dot and the reply, which would otherwise still show this reward
        // as ready.
        State.Rewarded.Add(reward.count);
        Get<Inventory>().Grant(reward.item!.rewardItems);
        // The way out may be a walk to one of the goals, and then nobody asks for it.
        Push(E_SEVEN_TARGET_MAIN_RED_251106, RedDot());
        TargetActivityGetRewardSC reply = new();
        reply.rewards.AddRange(GrandRewards);
        return reply;
    }

    private void RequireRunning() => Require(Day > 0, "That event is over, or not yet open.");

    /// <summary>
    /// A task reads as complete only once it is claimed. One that is reached but unclaimed stays in
    /// the running state with its progress at the target.
    /// </summary>
    private TaskData Describe(JxLocalTaskInfo row) =>
        new()
        {
            id = row.questId,
            taskId = row.questId,
            type = row.questType,
            progress = State.Progress.GetValueOrDefault(row.questId),
            target = row.conditionArgsNum,
            State = State.Claimed.Contains(row.questId) ? TaskState.TASK_STATE_COMPLETE : TaskState.TASK_STATE_RUN,
            item = Prizes.Of(Get<Inventory>().Roll(row.questDrop)),
        };

    /// <summary>
    /// Progress never falls and stops at the target. With a target of 10 and 8 kept, a deed of 5
    /// stores 10; after that nothing changes and nothing is sent.
    /// </summary>
    private void Raise(JxLocalTaskInfo row, int progress)
    {
        progress = Math.Min(progress, row.conditionArgsNum);
        if (progress <= State.Progress.GetValueOrDefault(row.questId))
            return;
        State.Progress[row.questId] = progress;
        _changed.Add(row);
    }

    /// <summary>
    /// Takes whole standings from the task log, where Count adds single amounts. Raise keeps the
    /// higher value, so measuring repeatedly does no harm.
    /// </summary>
    private void Measure()
    {
        if (Day > 0)
            Rows.ForEach(row => Raise(row, Get<TaskLog>().StandingFor(row.conditionType)));
    }

    [Listens]
    private void Measure(TimePassed _) => Measure();

    /// <summary>The tasks of the day that opens may be done already.</summary>
    [Renewed]
    private void SendDot()
    {
        if (Day > 0)
            Push(E_SEVEN_TARGET_MAIN_RED_251106, RedDot());
    }

    [Listens]
    private void Count(DeedDone deed)
    {
        // Without a running event, deeds count only for a player who is not yet settled. Simulated
        // players and those whose targets have ended are left out.
        if (Day == 0 && (Player.IsBot || Get<EventCalendar>().Admits(Audience.Settled)))
            return;
        foreach (var row in Rows.Where(row => row.conditionType == deed.Condition))
            Raise(row, State.Progress.GetValueOrDefault(row.questId) + deed.Amount);
    }

    [Listens]
    private void Begin(AudienceJoined joined)
    {
        if (joined.Audience != Audience.Settled || Player.IsBot)
            return;
        var calendar = Get<EventCalendar>();
        State.FirstDay = calendar.Today;
        // Ends at the start of the day 14 days on, so the first day counts as one of the fourteen.
        Player.Deadlines.Set(new SevenTargetsEnd(), calendar.StartOf(calendar.Today.AddDays(DaysToFinish)));
        // Needs FirstDay set, since Measure does nothing while Day is 0.
        Measure();
    }

    /// <summary>Finished tasks count as claimed, and so also towards the grand rewards.</summary>
    [Listens]
    private void End(SevenTargetsEnd _)
    {
        // The list must be fixed before the ids join Claimed, or Claimable would no longer yield
        // these rows and their prizes would be lost. GrandRewards is read afterwards, so that it
        // counts them.
        var finished = Claimable.ToList();
        State.Claimed.UnionWith(finished.Select(row => row.questId));
        List<ItemMsg> owed =
        [
            .. finished.SelectMany(row => Get<Inventory>().Roll(row.questDrop)),
            .. GrandRewards
                .Where(reward => reward.state == AwardState.Ready)
                .SelectMany(reward => reward.item!.rewardItems),
        ];
        // FirstDay is cleared only after the prizes are gathered, because Claimable is empty once
        // Day is 0. The switches are refreshed last, so that the button sees the event as over.
        if (owed.Count > 0)
            Get<Mailbox>().Send("Seven-Day Goals", "Time is up. Here is what you earned and had not claimed.", owed);
        (State.FirstDay, State.Progress, State.Claimed) = (null, [], []);
        Get<Switches>().Refresh();
    }

    [Listens]
    private void ShowButton(GatheringSwitches switches) =>
        switches.Add(ActivityType.E_SEVEN_TARGET, Day > 0, ButtonPlace);
}
