/*
 * Animates a changed number in stages. Show resets the labels and picks a direction, Count moves
 * the figure by one step a frame, and DoHideAnim waits, fades and switches the object off. A new
 * Show stops the running stage, so calls may overlap. The static Create reaches the instance last
 * stored by OnCreate and does nothing without one.
 */
namespace Fernreach.Client.Creatures.Details;

/// <summary>Counts a power figure from its old value to its new one and fades away.</summary>
public class JxCombatPowerUpdateWindow : Component
{
    private const int LongestCount = 30;
    private const float StaySeconds = 0.5f;
    private static JxCombatPowerUpdateWindow? m_self;

    [Bound]
    public Label m_currPowerLabel = null!;

    [Bound]
    public Label m_addPowerLabel = null!;

    [Bound]
    public Label m_subPowerLabel = null!;

    [Bound]
    public Panel m_uiPanel = null!;

    private int m_oldValue;
    private int m_newValue;
    private int m_currValue;

    /// <summary>Reports a change of power to the notice, if a screen has put one up. None of the game's screens does.</summary>
    public static void Create(int oldVal, int newVal) => m_self.OrNull()?.Show(oldVal, newVal);

    public void Show(int oldVal, int newVal)
    {
        Object.SetActive(true);
        StopAllRoutines();
        // An earlier fade, finished or cut short, leaves the alpha lower.
        m_uiPanel.Alpha = 1;
        (m_oldValue, m_newValue) = (oldVal, newVal);
        m_addPowerLabel.SetActive(false);
        m_subPowerLabel.SetActive(false);
        StartRoutine(oldVal < newVal ? DoAddCounterAnim() : DoSubCounterAnim());
    }

    protected override void OnCreate() => m_self = this;

    private IEnumerator DoAddCounterAnim() => Count(m_addPowerLabel, '+');

    private IEnumerator DoSubCounterAnim() => Count(m_subPowerLabel, '-');

    private IEnumerator Count(Label difference, char sign)
    {
        var distance = Math.Abs(m_newValue - m_oldValue);
        // Keeps the count within 30 steps: a distance of 30 takes 30 steps of 1, 31 takes 16 steps
        // of at most 2, and 100 takes 25 steps of 4.
        var step = distance > LongestCount ? distance / LongestCount + 1 : 1;
        difference.SetActive(true);
        (difference.Text, m_currPowerLabel.Text, m_currValue) = ($"{sign}{distance}", $"{m_oldValue}", m_oldValue);
        do
        {
            yield return null;
            // The clamp serves both directions and shortens the last step, so the figure lands
            // exactly on the new value and the loop ends.
            m_currValue += Math.Clamp(m_newValue - m_currValue, -step, step);
            m_currPowerLabel.Text = $"{m_currValue}";
        } while (m_currValue != m_newValue);
        StartRoutine(DoHideAnim);
    }

    private IEnumerator DoHideAnim()
    {
        yield return Wait.Seconds(StaySeconds);
        // The alpha drops by the time each frame took, so the fade does not depend on the frame
        // rate.
        for (; m_uiPanel.Alpha > 0; m_uiPanel.Alpha -= Clock.Delta)
            yield return null;
        Object.SetActive(false);
    }
}
