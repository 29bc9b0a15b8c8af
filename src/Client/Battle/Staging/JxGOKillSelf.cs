namespace Fernreach.Client.Battle.Staging;

/// <summary>Destroys its object some time after it starts.</summary>
public class JxGOKillSelf : Component
{
    public float m_delay = 1;

    public static void Create(SceneObject go, float delay) => go.Add<JxGOKillSelf>().m_delay = delay;

    protected override void OnStart() => Object.Destroy(m_delay);
}
