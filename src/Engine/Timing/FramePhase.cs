namespace Fernreach.Engine.Timing;

/// <summary>The moments of a frame at which a system can run, in their order.</summary>
public enum FramePhase
{
    /// <summary>Input is fresh and new components have started: pointer routing.</summary>
    Input,

    /// <summary>After each round of fixed steps: triggers.</summary>
    FixedStep,

    /// <summary>After updates, delayed calls and routines: agents, clips, tweens.</summary>
    AfterUpdate,

    /// <summary>After late updates: layout, particles.</summary>
    AfterLateUpdate,

    /// <summary>After the doomed are destroyed: the scene is as it will be drawn.</summary>
    EndOfFrame,
}
