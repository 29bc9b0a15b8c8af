namespace Fernreach.Client.Util.Timers;

/// <summary>Starts a clip of its own object a set time after its first frame.</summary>
public class DelayToPlayAnimEx : Component
{
    private const float FadeSeconds = 0.2f;

    public string m_animName = "";
    public float m_delay;
    public bool m_isLoop;

    protected override void OnStart() => CallLater(PlayAnim, m_delay);

    private void PlayAnim()
    {
        var player = Require<ClipPlayer>();
        player.Stop();
        player.CrossFade(m_animName, FadeSeconds);
        player.Loop = m_isLoop;
    }
}
