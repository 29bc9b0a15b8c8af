namespace Fernreach.Client.Util.Timers;

/// <summary>Starts a clip of its own object a set time after its first frame.</summary>
public class DelayToPlayAnimEx : Component
{
    private const float FadeSeconds = 0.2f;

    public ClipPlayer m_animation = null!;
    public string m_animName = "";
    public float m_delay;
    public bool m_isLoop;

    protected override void OnStart()
    {
        m_animation = Require<ClipPlayer>();
        CallLater(PlayAnim, m_delay);
    }

    private void PlayAnim()
    {
        m_animation.Stop();
        m_animation.CrossFade(m_animName, FadeSeconds);
        m_animation.Loop = m_isLoop;
    }
}
