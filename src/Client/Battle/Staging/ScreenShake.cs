/*
 * Shakes an object by bouncing an offset between plus and minus the amplitude on each axis.
 * StartShake sets the speeds and a budget of zero crossings; each OnLateUpdate lets Swing move the
 * axes, pays for the crossings and stops when the budget is spent.
 */
namespace Fernreach.Client.Battle.Staging;

/// <summary>Swings its object to and fro on up to three axes, losing speed at every turn.</summary>
[Unused]
public class ScreenShake : GameBehaviour
{
    private const float UsualCycleTime = 0.02f;

    public float MagX,
        MagY,
        MagZ,
        Duration,
        CycleTime,
        Resistance;
    private int m_cycles;
    private Vector3 m_mag,
        m_speed;

    public bool m_started { get; private set; }

    /// <param name="resistance">Must stay below the starting speed, or the swings never cross the middle again.</param>
    public void StartShake(float magX, float magY, float magZ, float duration, float cycleTime, float resistance)
    {
        // The signs choose the first direction. Amplitude 3 and cycle time 0.02 give speed 300, so
        // one crossing to the next takes 0.02 seconds before resistance. The budget has one extra
        // because the first step, leaving zero, counts as a crossing.
        var amplitude = new Vector3(magX, magY, magZ);
        if (amplitude == Vector3.Zero)
            return;
        (MagX, MagY, MagZ) = (Math.Abs(magX), Math.Abs(magY), Math.Abs(magZ));
        (Duration, CycleTime, Resistance) = (duration, cycleTime > 0 ? cycleTime : UsualCycleTime, resistance);
        (m_speed, m_mag) = (2 * amplitude / CycleTime, Vector3.Zero);
        (m_cycles, m_started) = ((int)MathF.Round(duration / CycleTime) + 1, true);
    }

    public void OnLateUpdate(float deltaTime)
    {
        if (!m_started)
            return;
        int acrossX = Swing(ref m_mag.X, ref m_speed.X, MagX, deltaTime);
        int acrossOthers =
            Swing(ref m_mag.Y, ref m_speed.Y, MagY, deltaTime) + Swing(ref m_mag.Z, ref m_speed.Z, MagZ, deltaTime);
        // X sets the count; Y and Z together cost at most one, and only in frames where X did not
        // cross.
        m_cycles -= acrossX > 0 ? acrossX : Math.Min(acrossOthers, 1);
        if (m_cycles < 1)
            (m_started, m_mag) = (false, Vector3.Zero);
        Object.LocalPosition += Object.TransformDirection(m_mag);
    }

    /// <returns>How often the offset crossed zero.</returns>
    private int Swing(ref float offset, ref float speed, float amplitude, float deltaTime)
    {
        // An idle axis would stay at zero and count a crossing every frame.
        if (amplitude <= 0)
            return 0;
        float previous = offset;
        offset += speed * deltaTime;
        for (int crossings = 0; ; )
        {
            if (previous * offset <= 0)
                crossings++;
            // Landing exactly on the peak reflects onto itself; the equality test ends what would
            // be an endless loop.
            if (Math.Abs(offset) < amplitude || previous == offset)
                return crossings;
            // Overshoot is mirrored: at amplitude 3, offset 4 becomes 2, and speed 300 with
            // resistance 10 becomes -290.
            int side = Math.Sign(offset);
            (speed, previous) = (side * Resistance - speed, side * amplitude);
            offset = 2 * previous - offset;
        }
    }
}
