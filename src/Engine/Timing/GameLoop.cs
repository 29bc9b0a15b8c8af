using System.Collections.Concurrent;

namespace Fernreach.Engine.Timing;

/// <summary>Runs frames. Whoever calls it, the desktop window or a test, is the main thread.</summary>
public static class GameLoop
{
    public const float DefaultStep = 1f / 30f;

    private static readonly Action?[] Systems = new Action?[Enum.GetValues<FramePhase>().Length];
    private static readonly ConcurrentQueue<Action> Posted = [];

    /// <summary>Raised by <see cref="Reset"/>, for systems that keep state of their own.</summary>
    public static event Action? Resetting;

    /// <summary>From any thread: runs a system in every frame from now on, resets included.</summary>
    public static void Add(FramePhase phase, Action system)
    {
        lock (Systems)
            Systems[(int)phase] += system;
    }

    public static void Remove(FramePhase phase, Action system)
    {
        lock (Systems)
            Systems[(int)phase] -= system;
    }

    /// <summary>From any thread: runs an action on the main thread when the next frame begins.</summary>
    public static void Post(Action action) => Posted.Enqueue(action);

    /// <summary>Runs one frame, as long as the time that the clock's source says has passed.</summary>
    public static void RunFrame()
    {
        Clock.BeginFrame();
        Input.BeginFrame();
        for (int left = Posted.Count; left > 0 && Posted.TryDequeue(out var action); left--)
            Log.Guard(action);
        Scene.AdvanceLoads();
        StepLists.StartNewcomers();
        RunSystems(FramePhase.Input);
        while (Clock.NextFixedStep())
        {
            StepLists.Run(RecurringStep.Fixed);
            RunSystems(FramePhase.FixedStep);
            Routine.ResumeAll(FramePhase.FixedStep);
        }
        StepLists.Run(RecurringStep.Update);
        DelayedCalls.RunDue();
        Routine.ResumeAll(FramePhase.AfterUpdate);
        RunSystems(FramePhase.AfterUpdate);
        StepLists.Run(RecurringStep.Late);
        StepLists.StartNewcomers();
        RunSystems(FramePhase.AfterLateUpdate);
        Routine.ResumeAll(FramePhase.EndOfFrame);
        Destroyable.DestroyDoomed();
        RunSystems(FramePhase.EndOfFrame);
    }

    /// <summary>Advances a stepped clock and runs one frame.</summary>
    public static void Step(float seconds = DefaultStep)
    {
        var time =
            Clock.Source as SteppedTime ?? throw new InvalidOperationException("The clock is not a stepped one.");
        time.Advance(seconds);
        RunFrame();
    }

    /// <summary>Steps frames until that many seconds have passed.</summary>
    public static void StepFor(float seconds, float step = DefaultStep)
    {
        for (int frames = Maths.CeilToInt(seconds / step - 1e-3f); frames > 0; frames--)
            Step(step);
    }

    /// <summary>Destroys everything and returns the engine to its state at start-up, on a new stepped clock.</summary>
    public static void Reset()
    {
        Scene.Reset();
        Destroyable.DestroyDoomed();
        DelayedCalls.Reset();
        Posted.Clear();
        Clock.Reset();
        Log.GuardEach(Resetting);
    }

    private static void RunSystems(FramePhase phase) => Log.GuardEach(Systems[(int)phase]);
}
