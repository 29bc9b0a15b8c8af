/*
 * Checks the two sort orders of the task list and the chaining of conversation lines, both on data
 * chosen to upset them: a target of zero and a loop.
 */
namespace Fernreach.Client.Tests.Tasks;

public sealed class TaskStoreTests
{
    [Fact]
    public void Both_orders_cope_with_every_mix_of_states_and_an_empty_target()
    {
        TaskData[] tasks =
        [
            Task(1, TaskState.TASK_STATE_COMPLETE, 2, 2),
            Task(2, TaskState.TASK_STATE_RUN, 1, 2),
            Task(3, TaskState.TASK_STATE_NOTRECEIVE, 0, 1),
            Task(4, TaskState.TASK_STATE_RUN, 0, 0),
            Task(5, TaskState.TASK_STATE_RUN, 2, 3),
            Task(6, TaskState.TASK_STATE_NOTRECEIVE, 0, 1),
        ];
        // Running tasks lead by share done, 2/3 before 1/2 before the empty target, then the
        // unreceived ones with the higher id first, and the complete one last.
        Assert.Equal([5, 2, 4, 6, 3, 1], tasks.Order(JxTaskController.SortTaskList).Select(task => task.id));
        // Here state matters only for the complete task: 3, 4 and 6 all stand at no progress and
        // follow by rising id.
        Assert.Equal([5, 2, 3, 4, 6, 1], tasks.Order(JxTaskController.NewSortTaskList).Select(task => task.id));

        static TaskData Task(long id, TaskState state, int progress, int target) =>
            new()
            {
                id = id,
                state = (int)state,
                progress = progress,
                target = target,
            };
    }

    [Fact]
    public void A_conversation_that_loops_ends_before_it_repeats()
    {
        var chats = new JxStoryChatDataMgr([
            new()
            {
                m_StoryChatId = 1,
                m_ChatContent = "a",
                m_NextStoryChatId = 2,
            },
            new()
            {
                m_StoryChatId = 2,
                m_ChatContent = "b",
                m_NextStoryChatId = 1,
            },
        ]);
        Assert.Equal(["a", "b"], chats.GetDialogContent(1));
        Assert.Empty(chats.GetDialogContent(3));
    }
}
