namespace Fernreach.Engine.Animation;

/// <summary>What a track changes.</summary>
public enum ClipChannel : byte
{
    /// <summary>An offset from the rest position.</summary>
    Position,

    /// <summary>Euler angles in degrees, on top of the rest rotation.</summary>
    Rotation,

    /// <summary>A factor on the rest scale.</summary>
    Scale,
}

/// <summary>A value at a time in seconds.</summary>
public readonly record struct Keyframe(float Time, Vector3 Value);

/// <summary>The keys, in order of time, of one channel of the descendant named <paramref name="Target"/> (empty: the player's own object).</summary>
public sealed record ClipTrack(string Target, ClipChannel Channel, Keyframe[] Keys)
{
    /// <summary>A smooth curve through the keys that never overshoots one.</summary>
    public Vector3 Sample(float time)
    {
        int next = 0;
        while (next < Keys.Length && Keys[next].Time <= time)
            next++;
        if (next == 0 || next == Keys.Length)
            return Keys[Math.Max(next - 1, 0)].Value;

        Keyframe from = Keys[next - 1],
            to = Keys[next];
        float span = to.Time - from.Time,
            t = (time - from.Time) / span,
            rest = 1 - t;
        return Vector3.Lerp(from.Value, to.Value, t * t * (3 - 2 * t))
            + (Slope(next - 1) * rest - Slope(next) * t) * (t * rest * span);
    }

    // The harmonic mean of the slopes on both sides; level at the ends and wherever the value turns back.
    private Vector3 Slope(int key)
    {
        if (key == 0 || key == Keys.Length - 1)
            return Vector3.Zero;
        Vector3 before = Chord(key - 1),
            after = Chord(key);
        return new(Blend(before.X, after.X), Blend(before.Y, after.Y), Blend(before.Z, after.Z));

        static float Blend(float a, float b) => a * b > 0 ? 2 * a * b / (a + b) : 0;
    }

    private Vector3 Chord(int key) =>
        (Keys[key + 1].Value - Keys[key].Value) / Math.Max(Keys[key + 1].Time - Keys[key].Time, 1e-6f);
}
