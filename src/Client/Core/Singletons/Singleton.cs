namespace Fernreach.Client.Core.Singletons;

/// <summary>Base of a plain shared object with hooks for its creation and removal.</summary>
public class Singleton<T>
    where T : Singleton<T>, new()
{
    protected static T? instance;

    /// <param name="create">Replaces a live instance with a new one.</param>
    public static T GetInstance(bool create = false)
    {
        if (instance != null && !create)
            return instance;
        instance?.Release();
        instance = new T();
        instance.OnCreate();
        return instance;
    }

    /// <summary>Drops whichever instance is the shared one.</summary>
    public void Release()
    {
        instance?.OnRemove();
        instance = null;
    }

    protected virtual void OnCreate() { }

    protected virtual void OnRemove() { }
}
