namespace Fernreach.Client.Util.Timers;

/// <summary>Hides an object a set time after each time this component is enabled.</summary>
public class UnactiveAfterTime : Component
{
    public SceneObject? m_whichOne;
    public float lifetime;

    protected override void OnEnable() => CallLater(Unactive, lifetime);

    private void Unactive() => JxUtils.ActiveGameObject(m_whichOne, false);
}
