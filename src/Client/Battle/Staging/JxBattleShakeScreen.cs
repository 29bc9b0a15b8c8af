/*
 * Shakes its own object when a message asks for it: Shake stores the settings and books DoShake,
 * which runs Tremble. A new request replaces one still waiting, while a shake already running goes
 * on until the new one begins.
 */
namespace Fernreach.Client.Battle.Staging;

/// <summary>Shakes the camera rig when a heavy move lands.</summary>
public class JxBattleShakeScreen : BattleListener
{
    private const float UsualSeconds = 0.7f;
    private static readonly Vector3 UsualAmplitude = new(0.1f, 0.1f, 0);

    private Vector3 m_orgPos,
        m_shakePos;
    private float m_duration;

    /// <summary>Jolts an object about its place, less and less, and leaves it where it was.</summary>
    public static IEnumerator Tremble(SceneObject target, Vector3 amplitude, float seconds)
    {
        var rest = target.LocalPosition;
        // The offset shrinks with the time left: at amplitude 0.1 and halfway through, an axis
        // strays by at most 0.05. Zero seconds skip the loop, and with it the division.
        for (float left = seconds; left > 0; left -= Clock.Delta)
        {
            target.LocalPosition =
                rest
                + amplitude
                    * (left / seconds)
                    * new Vector3(Rng.Range(-1f, 1f), Rng.Range(-1f, 1f), Rng.Range(-1f, 1f));
            yield return null;
        }
        target.LocalPosition = rest;
    }

    public void Shake(float time, float delay, string? shakePos)
    {
        m_duration = time == 0 ? UsualSeconds : time;
        m_shakePos = string.IsNullOrEmpty(shakePos) ? UsualAmplitude : JxUtils.ParseVector3(shakePos);
        CancelCall(DoShake);
        CallLater(DoShake, delay);
    }

    protected override void OnStart()
    {
        m_orgPos = Object.Position;
        Listen<float, float, string?>(JxMacro.CST_BATTLE_SHAKE_SCREEN_BY_TIME, Shake);
    }

    private void DoShake()
    {
        StopAllRoutines();
        // A shake cut short never reaches its own reset. Without this line Tremble would take the
        // displaced position for its place of rest.
        Object.Position = m_orgPos;
        StartRoutine(Tremble(Object, m_shakePos, m_duration));
    }
}
