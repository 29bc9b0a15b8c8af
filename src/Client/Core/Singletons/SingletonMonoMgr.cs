namespace Fernreach.Client.Core.Singletons;

/// <summary>Base of a shared component of which the newest wins: creating one destroys the object of the one before.</summary>
public class SingletonMonoMgr<T> : GameBehaviour
    where T : SingletonMonoMgr<T>
{
    private static T? m_instance;

    [Unused]
    public static T? Instance => m_instance;

    protected override void OnCreate()
    {
        m_instance.OrNull()?.Object.DestroyNow();
        m_instance = (T)this;
    }

    protected override void OnDestroy()
    {
        if (m_instance == this)
            m_instance = null;
    }
}
