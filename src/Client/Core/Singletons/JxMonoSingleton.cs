namespace Fernreach.Client.Core.Singletons;

/// <summary>Base of a shared component that is found in the scene or made on first use, and outlives scene loads.</summary>
public class JxMonoSingleton<T> : Component
    where T : JxMonoSingleton<T>, new()
{
    private static T? m_Instance;

    public static T Instance
    {
        get
        {
            if (m_Instance == null)
            {
                m_Instance = Scene.Find<T>() ?? new SceneObject(typeof(T).ToString()).Add<T>();
                m_Instance.Object.KeepAcrossScenes();
            }
            return m_Instance;
        }
    }

    protected override void OnAppQuit() => m_Instance = null;
}
