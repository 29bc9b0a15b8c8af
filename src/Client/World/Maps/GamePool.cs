namespace Fernreach.Client.World.Maps;

/// <summary>Ready-made copies of one object. They wait far outside the view and are handed out in turn.</summary>
public class GamePool<T>
    where T : Component
{
    private static readonly Vector3 WaitingPlace = new(10000f);

    private readonly Queue<T> mGamePools = [];
    private T? mOrigin;
    private bool mAuto;
    private SceneObject? mParent;
    private string mName = "";

    /// <summary>Fills the pool with <paramref name="max"/> objects, of which the origin is the first.</summary>
    /// <param name="auto">Whether the empty pool makes another copy.</param>
    public void Init(SceneObject parent, string name, T? origin, int max, bool auto)
    {
        if (max < 1 || origin == null)
            return;
        (mParent, mName, mOrigin, mAuto) = (parent, name, origin, auto);
        origin.Object.Name = name;
        Recycle(origin);
        for (var count = 1; count < max; count++)
            mGamePools.Enqueue(CreateObject(origin));
    }

    public T CreateObject(T origin)
    {
        var copy = origin.Instantiate(mParent);
        (copy.Object.Name, copy.Object.Position, copy.Object.LocalScale) = (mName, WaitingPlace, Vector3.One);
        return copy;
    }

    /// <summary>The next object, which the caller places; null when none is left.</summary>
    public T? Pop() =>
        mGamePools.TryDequeue(out var next) ? next
        : mAuto && mOrigin != null ? CreateObject(mOrigin)
        : null;

    public void Recycle(T? item)
    {
        if (item == null)
            return;
        mGamePools.Enqueue(item);
        item.Object.Position = WaitingPlace;
        item.Object.Parent = mParent;
    }

    /// <summary>Destroys the waiting objects; those handed out are their holders' business.</summary>
    public void DestroyPool()
    {
        while (mGamePools.TryDequeue(out var item))
            item.Object.Destroy();
    }
}
