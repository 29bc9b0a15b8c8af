/*
 * Checks two timer managers: TimerMgr, which knows a timer by its callback and is advanced by
 * hand, and JxTimerMgr, which knows it by id and runs as a component on the game clock. Callbacks
 * write to a shared list, where the order and number of entries are compared.
 */
namespace Fernreach.Client.Tests.Util;

public sealed class TimerTests : EngineTest
{
    private List<string> Calls { get; } = [];

    [Fact]
    public void A_callback_has_one_timer_which_fires_only_beyond_its_interval()
    {
        TimerMgr.StartTimer(Tick, 5f, repeat: true);
        TimerMgr.StartTimer(Tick, 1f, repeat: true);
        for (var step = 1; step <= 6; step++)
        {
            Calls.Add($"{step}");
            TimerMgr.FixUpdate(0.5f);
        }
        TimerMgr.StopTimer(Tick);
        TimerMgr.FixUpdate(9f);

        // Two steps make exactly 1 second, which is not beyond the interval, so the tick comes in
        // step 3. Counting restarts from 0 then; carrying the extra 0.5 over would bring the
        // second tick in step 5.
        Assert.Equal("1 2 3 tick 4 5 6 tick", string.Join(' ', Calls));
    }

    [Fact]
    public void Stopping_and_starting_between_two_steps_leaves_the_new_timer_running()
    {
        TimerMgr.StartTimer(Tick, 1f);
        TimerMgr.FixUpdate(0.9f);
        TimerMgr.StopTimer(Tick);
        TimerMgr.StartTimer(Tick, 1f);
        TimerMgr.FixUpdate(0.9f);
        // Time kept from the stopped timer would make 1.8 seconds and fire here.
        Assert.Empty(Calls);
        TimerMgr.FixUpdate(0.9f);
        TimerMgr.FixUpdate(9f);
        Assert.Single(Calls);
    }

    [Fact]
    public void An_id_replaces_its_timer_and_a_one_shot_can_start_itself_again()
    {
        new SceneObject().Add<JxTimerMgr>();
        JxTimerMgr.StartTimer(JxTimerID.E_UNKOWN_1, 0.5f, () => Calls.Add("replaced"));
        JxTimerMgr.StartTimer(JxTimerID.E_UNKOWN_1, 1f, () =>
        {
            Calls.Add("first");
            // Started from within its own callback, so the manager must not clear the id after the
            // callback returns.
            JxTimerMgr.StartTimer(JxTimerID.E_UNKOWN_1, 1f, Tick);
        });

        Clock.TimeScale = 0f;
        GameLoop.StepFor(5f);
        Assert.Empty(Calls);
        Clock.TimeScale = 1f;
        GameLoop.StepFor(5f);
        Assert.Equal(["first", "tick"], Calls);
    }

    private void Tick() => Calls.Add("tick");
}
