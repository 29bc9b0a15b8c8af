namespace Fernreach.Client.Util.Pools;

/// <summary>Keeps hidden objects for reuse, oldest first, in one list per kind.</summary>
public class JxObjectPoolMgr : Singleton<JxObjectPoolMgr>
{
    private const int maxCount = 20;

    private static readonly Vector3 WaitingPlace = new(5000f);

    private readonly Dictionary<ObjectPoolType, List<SceneObject>> m_ObjectPool = [];
    private SceneObject m_ObjectPoolParent = null!;

    public enum ObjectPoolType
    {
        Character,
        Pet,
        TaskItem,
        Grass1,
        Grass2,
        Grass3,
        Grass4,
        NormalNpc,
        BlockNpc,
        TaskMapShowItem,
    }

    public void SaveObject(ObjectPoolType type, SceneObject go)
    {
        if (!m_ObjectPool.TryGetValue(type, out var pool))
            m_ObjectPool[type] = pool = [];
        pool.Add(go);
        go.SetActive(false);
        go.Parent = m_ObjectPoolParent;
        go.LocalPosition = WaitingPlace;
    }

    [Unused]
    public void SaveObject(ObjectPoolType type, List<SceneObject> objects) =>
        objects.ForEach(go => SaveObject(type, go));

    /// <summary>Takes out and shows the oldest object of that name, or of any name when none is given.</summary>
    public SceneObject? GetObject(ObjectPoolType type, string? name = "")
    {
        if (!m_ObjectPool.TryGetValue(type, out var pool))
            return null;
        pool.RemoveAll(go => go.IsDoomed);
        if (pool.Find(go => string.IsNullOrEmpty(name) || go.Name == name) is not { } found)
            return null;
        pool.Remove(found);
        found.SetActive(true);
        return found;
    }

    /// <summary>Takes out up to <paramref name="count"/> objects.</summary>
    [Unused]
    public List<SceneObject> GetObjects(ObjectPoolType type, int count, string? name = "") =>
        [.. Enumerable.Range(0, count).Select(_ => GetObject(type, name)).OfType<SceneObject>()];

    /// <summary>Destroys the newest objects of every pool that has grown too large.</summary>
    public void CheckReachMax()
    {
        foreach (var type in m_ObjectPool.Keys)
            ClearPool(type, maxCount);
    }

    /// <summary>Destroys all but the oldest <paramref name="keep"/> objects of a pool.</summary>
    public void ClearPool(ObjectPoolType type, int keep = 0)
    {
        if (!m_ObjectPool.TryGetValue(type, out var pool) || pool.Count <= keep)
            return;
        JxUtils.DestroyGoList(pool[keep..]);
        pool.RemoveRange(keep, pool.Count - keep);
    }

    [Unused]
    public void ClearAllPool()
    {
        foreach (var type in m_ObjectPool.Keys)
            ClearPool(type);
    }

    protected override void OnCreate()
    {
        m_ObjectPoolParent = new SceneObject("ObjectPool");
        m_ObjectPoolParent.KeepAcrossScenes();
    }
}
