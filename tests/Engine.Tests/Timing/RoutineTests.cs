/*
 * Tests routines and delayed calls against a clock that GameLoop moves on in known steps, so the
 * expected counts and times can be worked out by hand. The probe is merely a component to run them
 * on, and _count collects their effect.
 */
namespace Fernreach.Engine.Tests.Timing;

public class RoutineTests : EngineTest
{
    private readonly Component _host;
    private int _count;

    public RoutineTests() => _host = new SceneObject().Add<Probe>();

    [Fact]
    public void A_routine_takes_its_first_step_at_once_and_is_stopped_by_method()
    {
        _host.StartRoutine(CountBy(1));
        _host.StartRoutine(CountBy(10));
        Assert.Equal(11, _count);
        // Disabling the component does not stop its routines, unlike deactivating the object: this
        // frame brings the count from 11 to 22.
        _host.Enabled = false;
        GameLoop.Step();
        // Stopping by method ends both routines, whatever arguments they were started with.
        _host.StopRoutine(CountBy);
        GameLoop.Step();
        Assert.Equal(22, _count);
    }

    [Fact]
    public void A_routine_dies_with_deactivation_and_does_not_start_on_an_inactive_object()
    {
        _host.StartRoutine(CountBy(1));
        _host.SetActive(false);
        // The refused routine comes back already done and has not taken its first step, so 10 is
        // never added. Activating the object again does not revive the first one.
        Assert.True(_host.StartRoutine(CountBy(10)).IsDone);
        _host.SetActive(true);
        GameLoop.Step();
        Assert.Equal(1, _count);
    }

    [Fact]
    public void A_routine_can_restart_itself()
    {
        _host.StartRoutine(Restarting);
        GameLoop.StepFor(1f, step: 0.1f);
        Assert.Equal(11, _count);

        IEnumerator Restarting()
        {
            _count++;
            yield return null;
            // The running routine stops itself and starts anew, which counts at once. The old one
            // must not go on to the -100. One start and ten frames give 11.
            _host.StopRoutine(Restarting);
            _host.StartRoutine(Restarting);
            yield return null;
            _count = -100;
        }
    }

    [Fact]
    public void Waits_follow_their_own_clocks_and_nest()
    {
        List<float> times = [];
        Clock.TimeScale = 2f;
        _host.StartRoutine(Outer());
        GameLoop.StepFor(3f, step: 0.1f);
        // Game time runs twice as fast: one game second ends at 0.5, a real second later it is
        // 1.5, and game time 4 is reached at 2. The waits are nested both as a bare iterator and
        // as a started routine.
        Assert.Equal([0.5f, 1.5f, 2f], times);
        Assert.Equal((6f, 3f, 30), (Clock.Time, Clock.RealTime, Clock.FrameCount));

        IEnumerator Outer()
        {
            yield return Note(Wait.Seconds(1f));
            yield return _host.StartRoutine(Note(Wait.RealSeconds(1f)));
            yield return Note(Wait.Until(() => Clock.Time >= 4f));
        }

        IEnumerator Note(Wait wait)
        {
            yield return wait;
            times.Add(Clock.UnscaledTime);
        }
    }

    [Fact]
    public void Delayed_calls_fire_on_inactive_objects_until_cancelled_or_destroyed()
    {
        _host.SetActive(false);
        // Fires at 1, 1.5 and 2 seconds, three times before it is cancelled.
        _host.CallRepeating(Count, 1f, 0.5f);
        _host.CallLater(() => _count += 100, 3f);
        GameLoop.StepFor(2f, step: 0.1f);
        _host.CancelCall(Count);
        Assert.False(_host.IsCallPending(Count));
        // Destroys the object at 2.7 seconds, before the call due at 3 could add its 100.
        _host.Object.Destroy(0.7f);
        GameLoop.StepFor(2f);
        Assert.Equal(3, _count);
    }

    private void Count() => _count++;

    /// <summary>
    /// Counts before it first yields, so starting it already adds one step.
    /// </summary>
    private IEnumerator CountBy(int step)
    {
        while (true)
        {
            _count += step;
            yield return null;
        }
    }
}
