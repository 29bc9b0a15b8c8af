/*
 * Deals bounties as offers that lie in the task log in state NOTRECEIVE until the player takes
 * one, which sets it running. At most one runs at a time, and taking another puts the first back
 * among the offers. Handing in and buying off both end in Pay, which counts towards the daily
 * number and deals a new hand once the old one is used up. A new day mails unclaimed rewards,
 * resets both counters and redraws all but an unfinished running bounty.
 */
namespace Fernreach.Server.Quests.Tasks;

/// <summary>A few bounties are on offer, of which the player works on one at a time, up to a number a day.</summary>
public sealed class Bounties()
    : RecurringTasks(TaskKind.TASK_TYPE_REWARD, SystemType.E_BOUNTY_MISSION, TaskState.TASK_STATE_NOTRECEIVE)
{
    protected override int HandSize => Rules.m_rewardRefreshNum;

    private JxLocalRewardConfig Rules => Tables.Tasks.m_rewardConfig ?? new();
    private TaskData? Taken => Held.Find(task => task.State == TaskState.TASK_STATE_RUN);
    private bool HasAnyLeftToday => Tasks.Counters.optionalCount < Rules.m_rewardFinishNum;

    /// <summary>Taking a bounty gives up the one taken before.</summary>
    [Handles(ProtocolId.E_RENOUNCE_REWARD_TASK_8006)]
    private void AcceptOrRenounce(AcquireOptionalTaskCS request)
    {
        // Task ids count up from 1, so 0 names no bounty and stands for giving up the taken one.
        if (request.index == 0)
        {
            GiveUp(RequireTaken());
            return;
        }
        var wanted = Held.Find(task => task.id == request.index && task.State == TaskState.TASK_STATE_NOTRECEIVE);
        Require(wanted != null, "That bounty is not on offer.");
        RequireAnyLeftToday();
        // GiveUp refuses when the taken bounty is done, so a reward that is due is not lost by
        // taking another.
        if (Taken is { } taken)
            GiveUp(taken);
        Tasks.Start(wanted);
    }

    [Handles(ProtocolId.E_FINISH_REWARD_TASK_8007)]
    private CompleteOptionalTaskSC HandIn()
    {
        var task = RequireTaken();
        Require(task.IsReached, "That bounty is not done yet.");
        return Pay(task);
    }

    [Handles(ProtocolId.E_QUICK_FINISH_TASK_8009)]
    private CompleteOptionalTaskSC BuyOff()
    {
        var task = RequireTaken();
        if (!task.IsReached)
            Get<Inventory>().Charge(ItemId.E_CRYSTAL, PricesAt(Tasks.RowOf(task).questQuality).m_fastfFinishStarPrice);
        return Pay(task);
    }

    [Handles(ProtocolId.E_REFRESH_REWARD_TASK_8008)]
    private void Refresh()
    {
        Get<Levels>().RequireOpen(SystemType.E_BOUNTY_MISSION);
        RequireAnyLeftToday();
        Get<Inventory>()
            .Charge(ItemId.E_CRYSTAL, PricesAt(++Tasks.EditCounters().optionalRefreshCount).m_rewardQuestPrice);
        ReplaceOffers();
    }

    [Listens]
    private void Open(PlayerLevelled _) => Deal();

    [Listens]
    private void Renew(NewDay _)
    {
        // Read before Replace removes the done bounties. They do not pass through Finish here, so
        // the deed is counted below instead.
        var done = Unclaimed;
        Get<Mailbox>().SendUnclaimed("An unclaimed bounty", "You had done it, and not fetched what it pays.", done);
        // Feats ask for finished bounties, and that it was.
        Tasks.Advance(TaskConditions.FinishBounty, amount: done.Count);
        (Tasks.Counters.optionalCount, Tasks.Counters.optionalRefreshCount) = (0, 0);
        Replace(task => task.State != TaskState.TASK_STATE_RUN || task.IsReached);
    }

    private CompleteOptionalTaskSC Pay(TaskData task)
    {
        Tasks.EditCounters().optionalCount++;
        var reply = new CompleteOptionalTaskSC();
        reply.award.AddRange(Tasks.Finish(task));
        // Finished bounties still held do not count as offers, and an empty hand passes the test
        // too.
        if (HasAnyLeftToday && Held.TrueForAll(held => held.State == TaskState.TASK_STATE_COMPLETE))
            ReplaceOffers();
        return reply;
    }

    /// <summary>
    /// Keeps the running bounty: with a hand of 4 and one running, 3 are drawn.
    /// </summary>
    private void ReplaceOffers() => Replace(task => task.State != TaskState.TASK_STATE_RUN);

    private void GiveUp(TaskData task)
    {
        Require(!task.IsReached, "That bounty is done. Claim its reward first.");
        Tasks.Edit(task).State = TaskState.TASK_STATE_NOTRECEIVE;
        task.progress = 0;
    }

    private TaskData RequireTaken() => Taken ?? throw new Refusal("You have not taken a bounty.");

    private void RequireAnyLeftToday() => Require(HasAnyLeftToday, "You have finished all of today's bounties.");
}
