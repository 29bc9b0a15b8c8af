namespace Fernreach.Client.Util.Timers;

/// <summary>Hides its own object a set time after its first frame.</summary>
public class JxGODelayDeactive : Component
{
    public float m_delay = 1f;

    public static void Create(SceneObject go, float delay) => go.Add<JxGODelayDeactive>().m_delay = delay;

    protected override void OnStart() => CallLater(DelayToDeactive, m_delay);

    private void DelayToDeactive() => Object.SetActive(false);
}
