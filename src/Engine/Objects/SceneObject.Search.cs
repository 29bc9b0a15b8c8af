namespace Fernreach.Engine.Objects;

// Every search skips what has been told to be destroyed.
public sealed partial class SceneObject
{
    /// <summary>Finds a descendant by a path such as "Frame/Title", inactive ones included.</summary>
    public SceneObject? Find(string path) =>
        path.Length == 0 ? this : FindAmong(_children, path, includeInactive: true);

    public T? Find<T>(string path)
        where T : class => Find(path)?.Get<T>();

    /// <summary>Like <see cref="Find(string)"/>, for a path that the template must have.</summary>
    public SceneObject Child(string path) =>
        Find(path) ?? throw new InvalidOperationException($"{Path} has no child '{path}'.");

    public T Child<T>(string path)
        where T : class => Child(path).Require<T>();

    /// <summary>The first descendant of that name at any depth, inactive ones included.</summary>
    public SceneObject? FindDeep(string name)
    {
        foreach (var child in _children)
            if (!child.DestroyRequested && (child.Name == name ? child : child.FindDeep(name)) is { } found)
                return found;
        return null;
    }

    /// <summary>The first component of a class or interface.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in _components)
            if (component is T match && IsFindable(component))
                return match;
        return null;
    }

    public Component? Get(Type type) =>
        _components.Find(component => type.IsInstanceOfType(component) && IsFindable(component));

    /// <summary>Like <see cref="Get{T}"/>, for a component that must be there.</summary>
    public T Require<T>()
        where T : class => Get<T>() ?? throw new InvalidOperationException($"{Path} has no {typeof(T).Name}.");

    public List<T> GetAll<T>()
        where T : class => [.. _components.Where(IsFindable).OfType<T>()];

    /// <summary>Looks on this object, active or not, and then below it, depth first.</summary>
    public T? GetInChildren<T>(bool includeInactive = false)
        where T : class
    {
        if (Get<T>() is { } own)
            return own;
        foreach (var child in _children)
            if (child.IsSearched(includeInactive) && child.GetInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    public List<T> GetAllInChildren<T>(bool includeInactive = false)
        where T : class
    {
        List<T> found = [];
        CollectInChildren(found, includeInactive);
        return found;
    }

    /// <summary>Appends to a list of the caller's, for code that runs every frame.</summary>
    public void CollectInChildren<T>(List<T> found, bool includeInactive = false)
        where T : class
    {
        foreach (var component in _components)
            if (component is T match && IsFindable(component))
                found.Add(match);
        foreach (var child in _children)
            if (child.IsSearched(includeInactive))
                child.CollectInChildren(found, includeInactive);
    }

    /// <summary>Looks on this object and then up through its ancestors.</summary>
    public T? GetInParents<T>(bool includeInactive = true)
        where T : class =>
        (includeInactive || IsActiveInHierarchy ? Get<T>() : null) ?? _parent?.GetInParents<T>(includeInactive);

    /// <summary>This object and its descendants, parents first.</summary>
    public List<SceneObject> Subtree(bool includeInactive = false)
    {
        List<SceneObject> found = [];
        Visit(this);
        return found;

        void Visit(SceneObject node)
        {
            found.Add(node);
            foreach (var child in node._children)
                if (child.IsSearched(includeInactive))
                    Visit(child);
        }
    }

    /// <summary>Calls the method of that name, with the argument or with none, on each component that has one.</summary>
    /// <returns>Whether any component had it. An inactive object receives nothing.</returns>
    public bool Send(string method, object? argument = null)
    {
        if (!IsActiveInHierarchy)
            return false;
        bool received = false;
        foreach (var component in _components.ToArray())
            received |= !component.IsDestroyed && Messages.Deliver(component, method, argument);
        return received;
    }

    /// <summary>Sends a message to this object and all its active descendants.</summary>
    public void Broadcast(string method, object? argument = null)
    {
        foreach (var node in Subtree())
            node.Send(method, argument);
    }

    internal bool IsSearched(bool includeInactive) => !DestroyRequested && (includeInactive || _active);

    internal static SceneObject? FindAmong(List<SceneObject> candidates, ReadOnlySpan<char> path, bool includeInactive)
    {
        int slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        foreach (var candidate in candidates)
        {
            if (!candidate.IsSearched(includeInactive) || !name.SequenceEqual(candidate.Name))
                continue;
            if (
                (slash < 0 ? candidate : FindAmong(candidate._children, path[(slash + 1)..], includeInactive)) is
                { } found
            )
                return found;
        }
        return null;
    }

    private static bool IsFindable(Component component) => !component.DestroyRequested;
}
