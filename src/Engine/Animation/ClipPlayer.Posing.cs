/*
 * Turns the moment of a clip into local positions, rotations and scales. Show records the moment
 * and marks the pose stale; Pose, called at once or on demand, samples it into one offset per
 * joint, mixes in the moment that a fade started from, and lets each joint apply the result to its
 * rest values. Bind connects the tracks of a clip to joints, which all clips of the player share.
 */
namespace Fernreach.Engine.Animation;

public sealed partial class ClipPlayer
{
    /// <summary>
    /// ClipState.Joints holds indices into this list, so joints are only added at the end; removing
    /// or reordering them would make bound clips move the wrong objects.
    /// </summary>
    private readonly List<Joint> _joints = [];

    /// <summary>
    /// Holds its own copy of the time, already wrapped for a loop. Stop rewinds the state, yet a
    /// later Pose still gives the last moment shown.
    /// </summary>
    [NotCopied]
    private (ClipState? State, float Time) _shown;

    /// <summary>
    /// The moment on show when the fade began. Its time stands still while the new clip runs.
    /// </summary>
    [NotCopied]
    private (ClipState? State, float Time) _fading;

    [NotCopied]
    private float _fadeLength;

    /// <summary>
    /// Counts down to 0 in OnUpdate. It is above 0 only if _fadeLength is too, so the division in
    /// Pose never divides by zero.
    /// </summary>
    [NotCopied]
    private float _fadeLeft;

    [NotCopied]
    private bool _isPoseStale;

    /// <summary>
    /// Whether the objects move on every frame. Models move only when they are drawn, which makes those out of view
    /// free; time, ends and events are the same either way.
    /// </summary>
    public bool AlwaysPoses { get; set; } = true;

    /// <summary>Brings the objects to the pose of the present time, for reading the place of a bone out of view.</summary>
    public void Pose()
    {
        if (!_isPoseStale)
            return;
        _isPoseStale = false;
        Span<Offset> pose = stackalloc Offset[_joints.Count];
        Sample(_shown, pose);
        if (_fadeLeft > 0)
        {
            Span<Offset> old = stackalloc Offset[_joints.Count];
            Sample(_fading, old);
            // The old pose's share shrinks as time runs out: with 0.3 of 0.4 seconds left it
            // counts for 0.75.
            for (int i = 0; i < pose.Length; i++)
                pose[i] = Offset.Blend(pose[i], old[i], _fadeLeft / _fadeLength);
        }
        for (int i = 0; i < pose.Length; i++)
            _joints[i].Apply(pose[i]);
    }

    /// <summary>
    /// Must come before Show, which overwrites _shown with the new clip.
    /// </summary>
    private void BeginFade(float seconds) => (_fading, _fadeLength, _fadeLeft) = (_shown, seconds, seconds);

    private void Show(ClipState state)
    {
        // A loop at 5 seconds of a 2-second clip shows second 1. Without a loop the time is not
        // wrapped, so the end shows the last key and not the first.
        _shown = (state, Loops(state) ? Maths.Repeat(state.Time, state.Length) : state.Time);
        _isPoseStale = true;
        if (AlwaysPoses)
            Pose();
    }

    private static void Sample((ClipState? State, float Time) moment, Span<Offset> pose)
    {
        // The neutral offset leaves a joint at rest. Joints that this clip does not drive
        // therefore return to rest, and with no state at all the first fade starts from the rest
        // pose.
        pose.Fill(new(Vector3.Zero, Quaternion.Identity, Vector3.One));
        if (moment.State is not { } state)
            return;
        for (int i = 0; i < state.Joints.Length; i++)
        {
            if (state.Joints[i] < 0)
                continue;
            var track = state.Clip.Tracks[i];
            var value = track.Sample(moment.Time);
            // Each track replaces only its own channel, so the position, rotation and scale tracks
            // of one object add up to a single offset.
            ref var offset = ref pose[state.Joints[i]];
            offset = track.Channel switch
            {
                ClipChannel.Position => offset with { Position = value },
                ClipChannel.Rotation => offset with { Rotation = Quaternion.Euler(value) },
                _ => offset with { Scale = value },
            };
        }
    }

    private int[] Bind(Clip clip) => Array.ConvertAll(clip.Tracks, Bind);

    private int Bind(ClipTrack track)
    {
        // A track without keys must get -1, because sampling it would read a key that is not
        // there. The result stays in the cached ClipState, so a target is looked up once per clip.
        if (track.Keys.Length == 0 || (Object.Find(track.Target) ?? Object.FindDeep(track.Target)) is not { } target)
            return -1;
        int index = _joints.FindIndex(joint => joint.Target == target);
        if (index < 0)
        {
            index = _joints.Count;
            _joints.Add(new Joint(target));
        }
        _joints[index].Drive(track.Channel);
        return index;
    }

    private readonly record struct Offset(Vector3 Position, Quaternion Rotation, Vector3 Scale)
    {
        public static Offset Blend(Offset a, Offset b, float t) =>
            new(
                Vector3.Lerp(a.Position, b.Position, t),
                Quaternion.Lerp(a.Rotation, b.Rotation, t),
                Vector3.Lerp(a.Scale, b.Scale, t)
            );
    }

    /// <summary>An object that clips move, with the rest value of each channel that they drive. The others are left to the game.</summary>
    [Copied]
    private sealed class Joint(SceneObject target)
    {
        private Vector3? _restPosition;
        private Quaternion? _restRotation;
        private Vector3? _restScale;

        public SceneObject Target => target;

        public void Drive(ClipChannel channel)
        {
            // Only the first binding records a rest value. A clip bound later may find the object
            // already moved, and taking that pose as rest would shift everything after it.
            if (channel == ClipChannel.Position)
                _restPosition ??= target.LocalPosition;
            else if (channel == ClipChannel.Rotation)
                _restRotation ??= target.LocalRotation;
            else
                _restScale ??= target.LocalScale;
        }

        public void Apply(in Offset offset)
        {
            // A channel without a rest value is driven by no bound clip and is not written.
            // Otherwise the offset always starts from rest, so nothing builds up over frames: a
            // rest scale of 2 with a factor of 1.5 gives 3 each time.
            if (_restPosition is { } position)
                target.LocalPosition = position + offset.Position;
            if (_restRotation is { } rotation)
                target.LocalRotation = rotation * offset.Rotation;
            if (_restScale is { } scale)
                target.LocalScale = scale * offset.Scale;
        }
    }
}
