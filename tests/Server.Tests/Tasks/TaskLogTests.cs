/*
 * Tests the task log from several sides: the first task and the choice of a starter, the order of
 * the story, the rewards that dialogue promises, and the cost of a tick. The first test goes
 * through client requests, the second works on the player's TaskLog inside Server.Edit, and the
 * third reads only the game tables. The last one counts the memory allocated on its own thread.
 */
using System.Text.RegularExpressions;
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Tasks;

public sealed partial class TaskLogTests : IDisposable
{
    /// <summary>
    /// A valid starter, while the next id up is refused as one.
    /// </summary>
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
        // The same hand-in is sent three times: refused without a starter, paid once, then refused
        // as already done.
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
        // Reads the reply that the hand-in above has just received, so the finished task and its
        // successor must come in the same update, in that order. Another request in between would
        // replace the frames.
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
            // Makes an earlier task unfinished, as if it had been added to the story after the
            // player passed it. Finishing task 10 must then lead to 11 and not back to 5.
            log.State.Finished.Remove(story[5]);

            log.Finish(log.MainTask!);
            Assert.Equal(story[11], log.MainTask!.taskId);
            // After the last task of the story there is no main task at all.
            log.SkipStoryTo(story[^1]);
            log.Finish(log.MainTask!);
            Assert.Null(log.MainTask);
        });
    }

    [Fact]
    public void Whatever_people_hand_over_in_words_is_in_the_reward()
    {
        var tables = _host.Server.Dispatcher.Tables;
        // Collects a pair of task and noun for each phrase of giving in the dialogue before a
        // task. The pattern captures one word, so "have my last smoke pod" yields "smoke". Nouns
        // that occur in no item name are dropped, since they are mere figures of speech or things
        // that cannot be owned.
        var gifts = tables
            .Tasks.m_taskList.SelectMany(task => Words(task.questDialogBefore), (task, words) => (task, words))
            .SelectMany(
                said => HandedOver().Matches(said.words),
                (said, gift) => (said.task, Noun: gift.Groups[1].Value)
            )
            .Where(gift => tables.Items.m_itemList.Exists(item => IsIn(item, gift.Noun)))
            .ToList();
        // Assert.All passes on an empty list, so one known gift proves that the search still finds
        // something.
        Assert.Contains("compass", gifts.Select(gift => gift.Noun));
        Assert.All(gifts, gift =>
            Assert.Contains(tables.Stacks(gift.task.questDrop), stack => IsIn(tables.Item(stack.itemId)!, gift.Noun))
        );

        IEnumerable<string> Words(int id)
        {
            // Follows the chain of chat lines until an id has no row. A chain that led back to
            // itself would never end.
            for (; tables.StoryChat.Find(row => row.m_StoryChatId == id) is { } line; id = line.m_NextStoryChatId)
                yield return line.m_ChatContent;
        }

        // Compares whole words without regard to case, so "bell" matches "Old Bell" but not
        // "Bellows".
        static bool IsIn(JxLocalItemInfo item, string noun) =>
            item.m_name.Split(' ').Contains(noun, StringComparer.OrdinalIgnoreCase);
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
        // One tick goes uncounted, so that work done only the first time does not weigh on the
        // average.
        Tick();

        // Counts this thread alone, which is enough for what the dispatcher does within the call
        // to Tick.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Ticks; i++)
            Tick();

        // The limit is an average per tick. Spread over the 300 stored creatures, it is 1,000
        // bytes for each.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / Ticks, 0, 300_000);

        void Tick()
        {
            // The clock moves with each tick, so that work due by time can come up as it would in
            // play.
            _host.Now += TimeSpan.FromSeconds(1);
            _host.Server.Dispatcher.Tick();
        }
    }

    /// <summary>"Take the bell", "have my last smoke pod".</summary>
    [GeneratedRegex(@"\b(?:take|have|gets) (?:a|the|this|my)(?: last)? (\w+)", RegexOptions.IgnoreCase)]
    private static partial Regex HandedOver();
}
