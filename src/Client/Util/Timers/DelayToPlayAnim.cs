namespace Fernreach.Client.Util.Timers;

/// <summary>Holds a clip player still for a set time after its first frame.</summary>
public class DelayToPlayAnim : Component
{
    public ClipPlayer? m_animator;
    public float m_delay;

    protected override void OnStart()
    {
        m_animator?.Enabled = false;
        CallLater(PlayAnim, m_delay);
    }

    private void PlayAnim() => m_animator.OrNull()?.Enabled = true;
}
