/*
 * Deals requests that run from the start and are met by handing over creatures, which TaskLog
 * takes and counts as progress. The reward is claimed through TaskLog, and only then does
 * catchCount rise. Unmet requests can be swapped for a price that depends on how many swaps the
 * day has seen.
 */
namespace Fernreach.Server.Quests.Tasks;

/// <summary>The day's requests for creatures, which are handed over for good.</summary>
public sealed class CatchRequests()
    : RecurringTasks(TaskKind.TASK_TYPE_CATCH, SystemType.E_PET_CATCH, TaskState.TASK_STATE_RUN)
{
    /// <summary>A finished request keeps its place, so the hand is also the day's limit.</summary>
    protected override int HandSize => int.Parse(Tables.TypedValue(TypedConstant.CatchTaskLimit)!.m_nums);

    [Handles(ProtocolId.E_REFRESH_TASK_8011)]
    private RefreshCatchTaskCS Swap(RefreshCatchTaskCS request)
    {
        var unwanted = Unmet(request.taskId);
        var times = ++Tasks.EditCounters().catchRefreshCount;
        Require(times <= Get<VipStanding>().Privileges.m_catchQuestTime, "You cannot swap any more requests today.");
        var prices = PricesAt(times);
        Get<Inventory>().Charge(prices.m_catchQuestChallengeID, prices.m_catchQuestPrice);
        // The old request's row is drawn again only if too few others fit, since Deal sorts it
        // last.
        Replace(task => task == unwanted);
        return request;
    }

    [Handles(ProtocolId.E_TASK_COMMINT_PET_8012)]
    private CatchTaskSubmitCardSC HandOver(CatchTaskSubmitCardCS request)
    {
        Require(request.cardIds.Count > 0, "Choose a creature first.");
        Tasks.TakeCreatures(Unmet(request.taskId), request.cardIds);
        var reply = new CatchTaskSubmitCardSC();
        reply.cardIds.AddRange(request.cardIds);
        return reply;
    }

    [Listens]
    private void Count(TaskFinished finished)
    {
        if (finished.Task.Kind == TaskKind.TASK_TYPE_CATCH)
            Tasks.EditCounters().catchCount++;
    }

    [Listens]
    private void Open(PlayerLevelled _) => Deal();

    /// <summary>A request that some of its creatures have already gone to is kept.</summary>
    [Listens]
    private void Renew(NewDay _)
    {
        // Has to come before Replace, which takes the met requests out of the log.
        Get<Mailbox>()
            .SendUnclaimed("Unclaimed catch requests", "You had met these, and not fetched what they pay.", Unclaimed);
        (Tasks.Counters.catchCount, Tasks.Counters.catchRefreshCount) = (0, 0);
        // Met and untouched requests go: 0 of 3 is replaced, while 1 of 3 stays and fills a place
        // in the new hand.
        Replace(task => task.IsReached || task.progress == 0);
    }

    private TaskData Unmet(long id) =>
        Held.Find(task => task.id == id && !task.IsReached) ?? throw new Refusal("That request is no longer open.");
}
