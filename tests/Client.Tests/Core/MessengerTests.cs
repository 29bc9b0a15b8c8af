/*
 * Checks whom Messenger reaches when listeners change during a broadcast, expect another argument
 * type or are registered twice. Calls notes the order in which they ran. Messenger is static, so
 * Dispose empties it before the base class tears down the engine.
 */
namespace Fernreach.Client.Tests.Core;

public sealed class MessengerTests : EngineTest
{
    private const JxMacro Event = JxMacro.E_FOCUS;

    private List<string> Calls { get; } = [];

    public override void Dispose()
    {
        Messenger.Cleanup();
        base.Dispose();
    }

    [Fact]
    public void Changes_during_a_broadcast_count_from_the_next_one()
    {
        Callback second = () => Calls.Add("second");
        Messenger.AddListener(Event, () =>
        {
            Calls.Add("first");
            Messenger.RemoveListener(Event, second);
            Messenger.AddListener(Event, () => Calls.Add("added"));
        });
        Messenger.AddListener(Event, second);

        // The first broadcast still reaches "second", although "first" has just removed it. The
        // second reaches "added" once, because the listener added during that round has to wait.
        Messenger.Broadcast(Event);
        Messenger.Broadcast(Event);

        Assert.Equal(["first", "second", "first", "added"], Calls);
    }

    [Fact]
    public void A_listener_of_another_shape_is_passed_over_and_logged_as_a_fault()
    {
        Messenger.AddListener<long>(Event, _ => Calls.Add("long"));
        Messenger.AddListener<int>(Event, value => Calls.Add($"int {value}"));

        // The 7 is an int and is not widened for the long listener.
        Messenger.Broadcast(Event, 7);

        Assert.Equal(["int 7"], Calls);
        Assert.Contains("E_FOCUS, where one of 2 ", Assert.Single(TakeFaults()).Message);
    }

    [Fact]
    public void A_listener_added_twice_needs_two_removals()
    {
        Messenger.AddListener<string>(Event, Calls.Add);
        Messenger.AddListener<string>(Event, Calls.Add);
        // Delegates are equal when target and method are. The Add of another list therefore
        // removes nothing, while a fresh Calls.Add further down does match.
        Messenger.RemoveListener<string>(Event, new List<string>().Add);
        Messenger.Broadcast(Event, "both");
        Messenger.RemoveListener<string>(Event, Calls.Add);
        Messenger.Broadcast(Event, "one");

        Assert.Equal(["both", "both", "one"], Calls);
    }
}
