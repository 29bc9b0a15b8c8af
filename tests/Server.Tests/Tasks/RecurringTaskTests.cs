/*
 * Tests the tasks that come back: bounties, which are taken on and paid up to a daily limit, and
 * catch requests, which can be swapped and are replaced at midnight. The tests act as a client
 * through requests and read the outcome with Listed, which asks the server anew. Where play would
 * take too long, they change the player's state through Server.Edit or move the host's clock.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Tasks;

public sealed class RecurringTaskTests : IDisposable
{
    /// <summary>
    /// The swap test relies on the first catch request not asking for this creature.
    /// </summary>
    private const int Kilnail = 170100004;

    private readonly TestServer _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Nothing_is_paid_before_it_is_earned()
    {
        var player = _host.Join(PreparedSave.FirstRoute);
        player.Refused(E_GET_AWARD_TOTLALTASK_8004);
        player.Refused(E_GET_AWARD_TOTLALACH_8005);
        player.Refused(E_QUICK_FINISH_TASK_8009);
        // Request 8006 takes a bounty on, whatever its name says: it carries the id of an offer,
        // and the next test can finish a bounty only after it. Here the bounty is taken but not
        // met, so neither its own request nor the one for ordinary tasks may pay it.
        var bounty = Listed(player, TaskKind.TASK_TYPE_REWARD)[0];
        player.Send(E_RENOUNCE_REWARD_TASK_8006, new AcquireOptionalTaskCS { index = bounty.id });
        player.Refused(E_FINISH_REWARD_TASK_8007);
        player.Refused(E_COMPLETE_TASK_8002, new CompleteTaskCS { id = bounty.id });
    }

    [Fact]
    public void Bounties_are_renewed_until_the_days_limit_and_each_is_paid_once()
    {
        var player = _host.Join(PreparedSave.WellStocked);
        // Five bounties use up the day's limit. After that both a sixth bounty and a refresh of
        // the offers are refused.
        for (var done = 0; done < 5; done++)
        {
            player.Send(E_RENOUNCE_REWARD_TASK_8006, NextOffer());
            Assert.NotEmpty(player.Ask<CompleteOptionalTaskSC>(E_QUICK_FINISH_TASK_8009).award);
            // The quick finish has paid already, so the usual way must find nothing left to pay.
            player.Refused(E_FINISH_REWARD_TASK_8007);
        }
        player.Refused(E_RENOUNCE_REWARD_TASK_8006, NextOffer());
        player.Refused(E_REFRESH_REWARD_TASK_8008);

        // Asks for the list on each call, since the offers change as bounties are finished. First
        // throws when no offer is open, so the refusal after the loop also shows that one is still
        // listed.
        AcquireOptionalTaskCS NextOffer() =>
            new()
            {
                index = Listed(player, TaskKind.TASK_TYPE_REWARD)
                    .First(task => task.State == TaskState.TASK_STATE_NOTRECEIVE)
                    .id,
            };
    }

    [Fact]
    public void A_request_is_swapped_for_a_different_one_and_takes_no_other_creature()
    {
        var player = _host.Join(PreparedSave.WellStocked);
        var before = Listed(player, TaskKind.TASK_TYPE_CATCH);
        var stranger = 0L;
        _host.Server.Edit(player.PlayerId, owner => stranger = owner.Get<Roster>().Grant(Kilnail, 5).id);
        player.Refused(
            E_TASK_COMMINT_PET_8012,
            new CatchTaskSubmitCardCS { taskId = before[0].id, cardIds = { stranger } }
        );

        // The requests name a task by id, its entry in the player's list. The check below compares
        // taskId, the quest behind the entry, because a new entry could still hold the same quest.
        player.Send(E_REFRESH_TASK_8011, new RefreshCatchTaskCS { taskId = before[0].id });
        var after = Listed(player, TaskKind.TASK_TYPE_CATCH);
        Assert.Equal(before.Count, after.Count);
        Assert.DoesNotContain(after, task => task.taskId == before[0].taskId);
    }

    [Fact]
    public void A_request_met_before_midnight_is_paid_by_mail_and_takes_no_place_of_the_new_day()
    {
        var player = _host.Join(PreparedSave.WellStocked);
        _host.Server.Edit(player.PlayerId, owner =>
        {
            // Makes the request met but leaves it unclaimed, which is the state that midnight has
            // to deal with.
            var met = owner.Get<TaskLog>().OfKind(TaskKind.TASK_TYPE_CATCH)[0];
            owner.Get<TaskLog>().Edit(met).progress = met.target;
        });
        // No tick is run after the clock moves, so the new day must show in the answer to the next
        // request.
        _host.Now += TimeSpan.FromDays(1);

        var today = Listed(player, TaskKind.TASK_TYPE_CATCH);
        // Five requests without progress show that the met one did not stay behind in one of the
        // places.
        Assert.Equal(5, today.Count);
        Assert.All(today, task => Assert.Equal(0, task.progress));
        var letters = _host.Server.Edit(player.PlayerId, owner => owner.Get<Mailbox>().All.ToList());
        // Exactly one letter may have this title, and it must carry items.
        Assert.NotEmpty(Assert.Single(letters, letter => letter.Title == "Unclaimed catch requests").Items);
    }

    private static List<TaskData> Listed(TestClient player, TaskKind kind) =>
        player.Ask<GetTaskListSC>(E_GET_TASKLIST_8001).taskList.FindAll(task => task.Kind == kind);
}
