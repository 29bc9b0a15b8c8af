namespace Fernreach.Client.Ui.Motion;

/// <summary>A button that steps the speed of the whole game through one, two and three times real time.</summary>
public sealed class JxSpeedUpBtn : Component, IClickHandler
{
    private const int Fastest = 3;

    [Bound]
    public Label m_btnLabel = null!;

    private int m_speed = 1;

    public void OnClick()
    {
        m_speed = m_speed % Fastest + 1;
        Clock.TimeScale = m_speed;
        m_btnLabel.Text = $"Sp X{m_speed}";
    }
}
