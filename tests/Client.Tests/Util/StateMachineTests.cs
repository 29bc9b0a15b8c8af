/*
 * Checks the order of calls in StateMachine and the delivery of delayed telegrams between
 * entities. The states write a mark for each call into one shared list, so a whole run reads as a
 * single line. The telegram test needs an EntityMessageManager in the scene, and controls whether
 * the receiver can be found by registering and removing it.
 */
namespace Fernreach.Client.Tests.Util;

public sealed class StateMachineTests : EngineTest
{
    private List<string> Calls { get; } = [];

    [Fact]
    public void States_exit_before_the_next_enters_and_the_global_one_runs_first_and_listens_last()
    {
        var machine = new StateMachine<List<string>>(Calls);
        machine.SetGlobalState(new Noting("g"));
        machine.ChangeState(new Noting("a"));
        machine.ChangeState(new Noting("b"));
        // Null is refused with a fault and changes nothing: b stays current and a stays previous,
        // so the next call leads from b back to a.
        machine.ChangeState(null);
        machine.ChangeToPrevState();
        machine.SMUpdate();

        // Both states return false, so the telegram passes from a on to the global state and the
        // result is false.
        Assert.False(machine.HandleMessage(new Telegram(0, 0, 0, 0, null)));
        Assert.Equal("+g +a -a +b -b +a g a a? g?", string.Join(' ', Calls));
        Assert.Contains("no state", Assert.Single(TakeFaults()).Message);
    }

    [Fact]
    public void Delayed_telegrams_arrive_in_the_order_sent_and_wait_for_an_absent_receiver()
    {
        new SceneObject().Add<EntityMessageManager>();
        var entity = new SceneObject().Add<Receiver>();
        entity.SetId();
        // The receiver isn't registered yet when this is sent, and message 0 never arrives. A
        // telegram waits only if its receiver was known at sending.
        EntityMessageManager.SendMsg(0.1f, 0, entity.GetId(), 0, null);
        EntityManager.Instance().RegisterEntity(entity);
        EntityMessageManager.SendMsg(0.9f, 0, entity.GetId(), 2, null);
        // Due before the previous one, yet delivered after it, because the order of sending
        // decides.
        EntityMessageManager.SendMsg(0.5f, 0, entity.GetId(), 3, null);
        EntityMessageManager.SendMsg(0, entity.GetId(), 1, null);

        EntityManager.Instance().RemoveEntity(entity);
        // Both delays run out while the receiver is absent. The telegrams are kept and arrive in
        // the first step after it returns.
        GameLoop.StepFor(2f);
        Assert.Equal([1], entity.Received);
        EntityManager.Instance().RegisterEntity(entity);
        GameLoop.Step();
        Assert.Equal([1, 2, 3], entity.Received);
    }

    private sealed class Receiver : BaseGameEntity
    {
        public List<int> Received { get; } = [];

        public override bool HandleMessage(Telegram telegram)
        {
            Received.Add(telegram.mMsgId);
            return true;
        }
    }

    /// <summary>
    /// Marks its calls by sign: + for entering, - for leaving, ? for a message, and the bare name
    /// for an update.
    /// </summary>
    private sealed class Noting(string name) : State<List<string>>
    {
        public override void Enter(List<string> type) => type.Add("+" + name);

        public override void Execute(List<string> type) => type.Add(name);

        public override void Exit(List<string> type) => type.Add("-" + name);

        public override bool OnMessage(List<string> type, Telegram telegram)
        {
            type.Add(name + "?");
            return false;
        }
    }
}
