using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Tasks;

public sealed class TaskLogTests : IDisposable
{
    private const int Kilnail = 170100004;

    private readonly TestServer _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void The_starter_is_given_once_and_its_task_is_paid_once_and_replaced_in_one_update()
    {
        var player = _host.Join(PreparedSave.NewPlayer);
        var task = player
            .Ask<GetTaskListSC>(E_GET_TASKLIST_8001)
            .taskList.Single(task => task.Kind == TaskKind.TASK_TYPE_MAIN);
        var handIn = new CompleteTaskCS { id = task.id };
        // A creature from elsewhere does not stand in for the starter.
        player.Ask<SendCDKeySC>(E_EXCHANGE_CDKEY_MSG_6101, new SendCDKeyCS { cdkey = "tuftle" });
        player.Refused(E_COMPLETE_TASK_8002, handIn);
        player.Refused(E_CREATE_PLAYER_1006, new SelectRoleCS { selectedFormationIds = { Kilnail + 1 } });

        var choice = new SelectRoleCS { selectedFormationIds = { Kilnail } };
        player.Send(E_CREATE_PLAYER_1006, choice);
        Assert.True(player.Received<GetCardsSC>(E_GET_CHARACTER_LIST_1401).isAdd);
        player.Refused(E_CREATE_PLAYER_1006, choice);

        Assert.NotEmpty(player.Ask<CompleteTaskSC>(E_COMPLETE_TASK_8002, handIn).award);
        var update = player
            .Received<GetTaskListSC>(E_UPDATE_TASKLIST_8003)
            .taskList.Where(task => task.Kind == TaskKind.TASK_TYPE_MAIN);
        Assert.Equal([TaskState.TASK_STATE_COMPLETE, TaskState.TASK_STATE_RUN], update.Select(task => task.State));
        player.Refused(E_COMPLETE_TASK_8002, handIn);
    }

    [Fact]
    public void The_story_never_goes_back_to_a_task_that_was_added_behind_the_player()
    {
        var player = _host.Join(PreparedSave.FirstRoute);
        _host.Server.Edit(player.PlayerId, owner =>
        {
            var log = owner.Get<TaskLog>();
            int[] story = [.. log.Story.Select(row => row.questId)];
            log.SkipStoryTo(story[10]);
            log.State.Finished.Remove(story[5]);

            log.Finish(log.MainTask!);
            Assert.Equal(story[11], log.MainTask!.taskId);
            log.SkipStoryTo(story[^1]);
            log.Finish(log.MainTask!);
            Assert.Null(log.MainTask);
        });
    }

    [Fact]
    public void The_ticks_do_not_go_through_a_large_storage()
    {
        const int Ticks = 10;
        var player = _host.Join(PreparedSave.FirstRoute);
        _host.Server.Edit(player.PlayerId, owner =>
        {
            for (int i = 0; i < 300; i++)
                owner.Get<Roster>().Grant(Kilnail, 5, present: false);
        });
        Tick();

        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Ticks; i++)
            Tick();

        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / Ticks, 0, 300_000);

        void Tick()
        {
            _host.Now += TimeSpan.FromSeconds(1);
            _host.Server.Dispatcher.Tick();
        }
    }
}
