/*
 * Drives scene objects through creation, activation, frames, searches, messages, scene loads and
 * destruction. Most tests hang probes on objects; the probes write their steps into the shared
 * journal, and Expect compares what has gathered there and empties it, so each call covers the
 * steps since the last one. xUnit builds a new instance for each test, so the journal starts
 * empty. Tests that pass a probe a list of its own keep its steps out of the comparison.
 */
namespace Fernreach.Engine.Tests.Objects;

public class LifecycleTests : EngineTest
{
    private readonly List<string> _journal = [];

    /// <summary>
    /// Destroy only marks the object, so the probe still differs from null and lives through one
    /// more frame before it is disabled and destroyed. The step lasts FixedDelta so that a fixed
    /// step falls due in it. Afterwards the C# reference is still there but compares equal to null,
    /// and OrNull turns it into a real null, which "is" needs.
    /// </summary>
    [Fact]
    public void Steps_come_in_order_and_destruction_waits_for_the_end_of_the_frame()
    {
        var probe = Probe.On(new("a"), _journal);
        Expect("a.create a.enable");
        probe.Object.Destroy();
        Assert.False(probe == null);
        GameLoop.Step(Clock.FixedDelta);
        Expect("a.start a.fixed a.update a.late a.disable a.destroy");
        Assert.True(probe == null && probe!.Object == null && probe.OrNull() is null);
    }

    [Fact]
    public void Components_wake_on_first_activation_parents_first_and_disabled_ones_are_only_created()
    {
        var parent = new SceneObject("parent") { IsActive = false };
        // The child's probe is added before the parent's, so the order found below comes from the
        // hierarchy and not from the order of adding.
        var child = Probe.On(new("child", parent), _journal);
        child.Enabled = false;
        Probe.On(parent, _journal);
        Expect("");
        parent.IsActive = true;
        Expect("parent.create parent.enable child.create");
        child.Enabled = true;
        parent.IsActive = false;
        Expect("child.enable parent.disable child.disable");
        // Both flags are the child's own: an inactive parent disables the child without changing
        // either.
        Assert.True(child.Enabled && child.Object.IsActive);
    }

    [Fact]
    public void What_is_put_off_until_a_component_ends_runs_once_even_if_it_never_woke()
    {
        // Both probes get journals of their own, so _journal holds nothing but what the callbacks
        // write.
        var shown = Probe.On(new("shown"), []);
        var asleep = Probe.On(new("asleep") { IsActive = false }, []);
        foreach (var probe in new[] { shown, asleep })
        {
            probe.WhenDisabled(() => _journal.Add($"{probe.Object.Name}.off"));
            probe.WhenDestroyed(() => _journal.Add($"{probe.Object.Name}.gone"));
        }
        // The copy is destroyed without a word, so callbacks registered on a component do not pass
        // to its copies.
        shown.Object.Instantiate().DestroyNow();
        Expect("");
        // The first disabling uses the callback up. Destroying the object below disables the probe
        // again, yet "shown.off" is not repeated.
        shown.Enabled = false;
        shown.Enabled = true;
        Expect("shown.off");
        shown.Object.DestroyNow();
        // This probe was never enabled, so its destruction has to run both callbacks, the one for
        // disabling first.
        asleep.Object.DestroyNow();
        // Registered after the end, a callback runs at once instead of being lost.
        shown.WhenDestroyed(() => _journal.Add("late"));
        Expect("shown.gone asleep.off asleep.gone late");
    }

    [Fact]
    public void An_object_that_hides_itself_on_creation_leaves_its_children_asleep()
    {
        var root = SceneObject.CreatePrototype("root");
        // During is called from within the create step, so the root turns inactive before it would
        // be enabled. Neither its enable nor the child's create may follow, and at the end there
        // is no disable, because nothing was enabled.
        Probe.On(root, _journal).During = _ => root.IsActive = false;
        Probe.On(new("child", root), _journal);
        root.EnterScene();
        root.DestroyNow();
        Expect("root.create root.destroy");
    }

    [Fact]
    public void An_exception_is_logged_with_its_path_and_the_frame_goes_on()
    {
        // The failed assertion throws from inside OnUpdate. The good probe is made later and still
        // has to get its update in the same frame.
        Probe.On(new("bad", new("root")), []).During = step => Assert.NotEqual("update", step);
        Probe.On(new("good"), _journal);
        GameLoop.Step();
        Assert.Contains("good.update", _journal);
        Assert.Contains("root/bad", Assert.Single(TakeFaults()).Message);
    }

    [Fact]
    public void Switching_objects_during_a_pass_updates_nobody_twice_or_after_being_disabled()
    {
        var first = Probe.On(new("first"), _journal);
        var second = Probe.On(new("second"), _journal);
        first.During = step =>
        {
            if (step != "update")
                return;
            // The second probe has not had its turn yet and must lose it. The first is switched
            // off and on during its own turn and must not get another. Its line is already written
            // by then, because the probe records a step before it calls During.
            second.Object.DestroyNow();
            first.Enabled = false;
            first.Enabled = true;
        };
        GameLoop.Step();
        Assert.Equal(["first.update"], _journal.Where(line => line.EndsWith("update")));
    }

    [Fact]
    public void Searches_see_inactive_children_and_skip_doomed_ones()
    {
        var root = new SceneObject("root");
        // Two siblings share the name "row": one is doomed but still there until the frame ends,
        // the other is inactive. The path has to pass over the first and go on into the second.
        var doomed = Probe.On(new("row", root), []);
        var hidden = Probe.On(new("cell", new("row", root) { IsActive = false }), []);
        doomed.Object.Destroy();
        Assert.Same(hidden.Object, root.Find("row/cell"));
        Assert.Null(root.GetInChildren<Probe>());
        Assert.Equal([hidden], root.GetAllInChildren<Probe>(includeInactive: true));
        Assert.Null(Scene.Find("cell"));
        Assert.Same(hidden.Object, Scene.Find("row/cell", includeInactive: true));
        // The leading slash ties the path to the top level, and "row" lies under "root".
        Assert.Null(Scene.Find("/row", includeInactive: true));
    }

    [Fact]
    public void Children_can_be_removed_while_they_are_enumerated()
    {
        var root = new SceneObject();
        for (int i = 0; i < 5; i++)
            _ = new SceneObject("row", root);
        // Each pass takes a child out of the collection being walked, which would make a plain
        // List enumerator throw.
        foreach (var child in root.Children)
            child.DestroyNow();
        Assert.Equal(0, root.ChildCount);
    }

    [Fact]
    public void A_message_reaches_private_methods_of_active_objects_with_or_without_its_argument()
    {
        var receiver = new SceneObject().Add<Receiver>();
        // Ping takes no argument and is called all the same, so the total is 5 + 1 = 6. The text
        // does not fit Take's int and gives false, and the Ping to the inactive object adds
        // nothing.
        Assert.True(receiver.Object.Send("Take", 5) && receiver.Object.Send("Ping", 5));
        Assert.False(receiver.Object.Send("Take", "five"));
        receiver.SetActive(false);
        receiver.Object.Send("Ping");
        Assert.Equal(6, receiver.Total);
    }

    [Fact]
    public void A_scene_load_replaces_all_but_the_survivors_and_an_additive_one_nothing()
    {
        var town = SceneObject.CreatePrototype("Town");
        _ = new SceneObject("Well", town);
        Scene.Source = name => name == "Town" ? town : null;
        var old = new SceneObject("Old");
        new SceneObject("Kept").KeepAcrossScenes();

        var load = Scene.LoadInBackground("Town");
        // Holds the load at ReadyProgress, and the old scene stays alive until activation is
        // allowed.
        load.AllowActivation = false;
        GameLoop.StepFor(1f);
        Assert.Equal((SceneLoad.ReadyProgress, false), (load.Progress, old.IsDestroyed));
        load.AllowActivation = true;
        Scene.Load("Town", additive: true);
        // The source returns null for this name, which gives the one fault and leaves the town in
        // place. The two Wells come from the background load and the additive one; the prototype's
        // children become roots, while "Town" itself does not.
        Scene.Load("Nowhere");
        GameLoop.StepFor(1f);

        Assert.Equal(("Town", 1f), (Scene.Name, load.Progress));
        Assert.Equal(["Kept", "Well", "Well"], Scene.Roots.Select(root => root.Name));
        Assert.Single(TakeFaults());
    }

    [Fact]
    public void Five_thousand_idle_objects_allocate_nothing_per_frame()
    {
        for (int i = 0; i < 5000; i++)
            new SceneObject().Add<Receiver>();
        var busy = new SceneObject().Add<Receiver>();
        busy.StartRoutine(Forever());
        busy.CallRepeating(() => busy.Total++, 0f, 0.1f);
        busy.Object.Add<CharacterMover>();
        new SceneObject().Add<BoxCollider>().IsTrigger = true;
        // A warm-up second, so that compiling and the growth of buffers fall before the
        // measurement.
        GameLoop.StepFor(1f);

        long before = GC.GetAllocatedBytesForCurrentThread();
        GameLoop.StepFor(2f);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        static IEnumerator Forever()
        {
            while (true)
                yield return null;
        }
    }

    private void Expect(string steps)
    {
        Assert.Equal(steps, string.Join(' ', _journal));
        _journal.Clear();
    }

    private sealed class Receiver : Component
    {
        public int Total;

        protected override void OnUpdate() => Object.LocalPosition = Vector3.Zero;

        /// <summary>
        /// Send finds this method and Ping by name, so renaming either breaks the test, not the
        /// build.
        /// </summary>
        private void Take(int amount) => Total += amount;

        private void Ping() => Total++;
    }
}
