namespace Fernreach.Engine.Animation;

/// <summary>How one <see cref="ClipPlayer"/> plays one clip. A time set before playing is where it starts.</summary>
public sealed class ClipState
{
    internal ClipState(Clip clip, int[] joints) => (Clip, Joints) = (clip, joints);

    public Clip Clip { get; }
    public string Name => Clip.Name;
    public float Length => Clip.Length;

    /// <summary>Negative plays it backwards.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Seconds played; it keeps counting through the rounds of a loop.</summary>
    public float Time { get; set; }

    /// <summary><see cref="Time"/> in lengths of the clip.</summary>
    public float NormalizedTime
    {
        get => Length > 0 ? Time / Length : 1;
        set => Time = value * Length;
    }

    /// <summary>Whether it repeats; none leaves that to the player, and then to the clip.</summary>
    public bool? Loop { get; set; }

    /// <summary>For each track the index of the joint that it moves, or -1.</summary>
    internal int[] Joints { get; }
}
