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

    /// <summary>Reports a change of power to the notice, if a screen has put one up. None of the game's screens does.</summary>
    public static void Create(int oldVal, int newVal) => m_self.OrNull()?.Show(oldVal, newVal);

    public void Show(int oldVal, int newVal)
    {
        Object.SetActive(true);
        StopAllRoutines();
        m_uiPanel.Alpha = 1;
        m_addPowerLabel.Object.SetActive(oldVal < newVal);
        m_subPowerLabel.Object.SetActive(oldVal >= newVal);
        (m_addPowerLabel.Text, m_subPowerLabel.Text) = ($"+{newVal - oldVal}", $"-{oldVal - newVal}");
        StartRoutine(Count(oldVal, newVal));
    }

    protected override void OnCreate() => m_self = this;

    private IEnumerator Count(int value, int target)
    {
        var distance = Math.Abs(target - value);
        var step = distance > LongestCount ? distance / LongestCount + 1 : 1;
        m_currPowerLabel.Text = $"{value}";
        do
        {
            yield return null;
            value += Math.Clamp(target - value, -step, step);
            m_currPowerLabel.Text = $"{value}";
        } while (value != target);
        yield return Wait.Seconds(StaySeconds);
        for (; m_uiPanel.Alpha > 0; m_uiPanel.Alpha -= Clock.Delta)
            yield return null;
        Object.SetActive(false);
    }
}
