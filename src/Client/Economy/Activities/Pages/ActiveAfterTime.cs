namespace Fernreach.Client.Economy.Activities.Pages;

/// <summary>Shows an object a while after this one is shown.</summary>
public sealed class ActiveAfterTime : Component
{
    public SceneObject? m_whichOne;
    public float delay;

    protected override void OnEnable()
    {
        m_whichOne?.SetActive(false);
        CallLater(Active, delay);
    }

    protected override void OnDisable() => m_whichOne.OrNull()?.SetActive(false);

    private void Active() => m_whichOne.OrNull()?.SetActive(true);
}
