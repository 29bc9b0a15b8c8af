/*
 * Shows experience as a bar and as text, either at once or through a routine that moves the bar
 * over several frames. oldExp links the calls: it holds the value from which the next animated run
 * starts.
 */
namespace Fernreach.Client.Creatures.Details;

/// <summary>An experience bar with its figures, set at once or run up to a new value.</summary>
public class ExpController : Component
{
    // In bars a second.
    private const float FillSpeed = 2;
    private const float SettleSpeed = 5;

    [Bound]
    public Label m_Exp = null!;

    [Bound]
    public Slider m_ExpProgress = null!;
    private float oldExp;

    public void F_SetModel(int current, int total, bool isAnimated, bool bIsLvUp, int old)
    {
        // A run still in progress would otherwise go on overwriting the bar.
        StopAllRoutines();
        if (isAnimated)
        {
            StartRoutine(Animate(current, total, bIsLvUp));
            return;
        }
        (m_ExpProgress.Value, m_Exp.Text, oldExp) = (Share(current, total), $"{current}/{total}", old);
    }

    /// <summary>
    /// A total of zero gives a full bar and avoids the division.
    /// </summary>
    private static float Share(float exp, int total) => total > 0 ? exp / total : 1;

    private IEnumerator Animate(int current, int total, bool isLevelUp)
    {
        // On a level-up the bar first fills to its end, then starts again from 0 towards current.
        if (isLevelUp)
            yield return Run(oldExp, total, total, FillSpeed);
        yield return Run(isLevelUp ? 0 : oldExp, current, total, SettleSpeed);
        (m_Exp.Text, oldExp) = ($"{current}/{total}", current);
    }

    private IEnumerator Run(float from, float to, int total, float speed)
    {
        // The time does not depend on the distance: speed 2 takes about half a second. The pass
        // that takes t beyond 1 is clamped, so the bar ends exactly on the target.
        for (var t = 0f; t <= 1; )
        {
            t += speed * Clock.Delta;
            m_ExpProgress.Value = Share(Maths.Lerp(from, to, Maths.Clamp01(t)), total);
            yield return null;
        }
    }
}
