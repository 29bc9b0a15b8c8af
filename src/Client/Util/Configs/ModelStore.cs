namespace Fernreach.Client.Util.Configs;

/// <summary>Models by id, loaded on first use; <typeparamref name="B"/> is the concrete manager.</summary>
public abstract class ModelStore<T, B>
    where T : class
    where B : ModelStore<T, B>, new()
{
    protected static B? instance;

    public List<T> m_modelList = [];
    protected Dictionary<int, T> m_modelMap = [];

    public static B GetInstance()
    {
        if (instance == null)
        {
            instance = new B();
            instance.InitLoad();
        }
        return instance;
    }

    public abstract bool InitLoad();

    public virtual T? Get(int id) => m_modelMap.GetValueOrDefault(id);
}
