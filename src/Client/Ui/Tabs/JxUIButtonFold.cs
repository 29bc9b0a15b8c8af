namespace Fernreach.Client.Ui.Tabs;

/// <summary>The icon of a fold button, which turns by an eighth with each click and back with the next.</summary>
public sealed class JxUIButtonFold : Component
{
    private const float TurnDegrees = 45;

    /// <summary>Turns per second.</summary>
    public float m_speed = 6;

    private bool m_foldOn;
    private bool m_startFold;
    private float m_elapsedTime;

    public void OnClick() => (m_foldOn, m_elapsedTime, m_startFold) = (!m_foldOn, 0, true);

    protected override void OnUpdate()
    {
        if (!m_startFold)
            return;
        m_elapsedTime += Clock.Delta * m_speed;
        var turned = Maths.Lerp(0, TurnDegrees, m_elapsedTime);
        Object.LocalEulerAngles = new Vector3(0, 0, m_foldOn ? -turned : turned - TurnDegrees);
        m_startFold = m_elapsedTime < 1;
    }
}
