namespace Fernreach.Client.Ui.Motion;

/// <summary>Plays numbered pictures on its object's sprite, with a blank pause after each round.</summary>
public sealed class JxEffectAnimationController : Component
{
    /// <summary>Seconds per picture.</summary>
    public float m_Delta = 0.1f;

    /// <summary>How much longer than a picture the pause lasts.</summary>
    public float m_StopTime = 0.15f;

    /// <summary>The number of pictures, plus one for the pause.</summary>
    public int m_Total = 1;

    /// <summary>The pictures' names without their numbers.</summary>
    public string m_SpriteName = "";

    private Sprite m_Sprite = null!;
    private float m_LastTime;
    private int m_Index;

    protected override void OnCreate() => m_Sprite = Require<Sprite>();

    protected override void OnUpdate()
    {
        if (Clock.Time - m_LastTime < m_Delta)
            return;
        var step = m_Index++ % m_Total;
        var isPause = step == m_Total - 1;
        m_LastTime = Clock.Time + (isPause ? m_StopTime : 0);
        m_Sprite.Alpha = isPause ? 0 : 1;
        if (!isPause)
            m_Sprite.SpriteName = m_SpriteName + step;
    }
}
