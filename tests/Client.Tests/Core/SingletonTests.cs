/*
 * Checks two shared helpers: the scene component of which the newest copy survives, and the event
 * queue that runs one event at a time.
 */
namespace Fernreach.Client.Tests.Core;

public sealed class SingletonTests : EngineTest
{
    [Fact]
    public void The_newest_shared_component_destroys_the_one_before()
    {
        var first = new SceneObject("first").Add<Shared>();
        var second = new SceneObject("second").Add<Shared>();

        Assert.Same(second, Shared.Instance);
        Assert.True(first.Object == null);

        second.Object.DestroyNow();
        Assert.Null(Shared.Instance);
    }

    [Fact]
    public void A_queued_event_waits_until_the_one_before_has_finished()
    {
        var queue = JxEventQueue.GetInstance(create: true);
        List<string> ran = [];

        // Push returns the number of events held, the running one included, and 0 for null. The
        // first event runs inside Push; the second waits for FinishToNext, which returns false
        // once nothing follows.
        Assert.Equal(1, queue.Push(() => Run("first")));
        Assert.Equal(2, queue.Push(() => Run("second")));
        Assert.Equal(0, queue.Push(null));
        Assert.Equal(["first"], ran);

        Assert.True(queue.FinishToNext());
        Assert.False(queue.FinishToNext());
        Assert.Equal(["first", "second"], ran);

        bool Run(string name)
        {
            ran.Add(name);
            return false;
        }
    }

    private sealed class Shared : SingletonMonoMgr<Shared>;
}
