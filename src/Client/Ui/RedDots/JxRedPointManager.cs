namespace Fernreach.Client.Ui.RedDots;

/// <summary>A tree of named red dots. A node is lit while it, or any node below it, has its flag set.</summary>
public sealed class JxRedPointManager<T> : Singleton<JxRedPointManager<T>>
    where T : notnull
{
    private readonly Dictionary<T, JxRedValue> map = [];

    public bool Register(T id, T? parent, bool enable)
    {
        Register0(id, parent).enable = enable;
        return true;
    }

    /// <summary>Creates a node or moves it under another parent, keeping its flag.</summary>
    public JxRedValue Register0(T id, T? parent)
    {
        var node = map[id] = Get(id) ?? new JxRedValue { id = id };
        node.parent = parent;
        return node;
    }

    [Unused]
    public bool Unregister(T id) => map.Remove(id);

    public JxRedValue? Get(T id) => map.GetValueOrDefault(id);

    /// <summary>False when there is no such node.</summary>
    [Unused]
    public bool SetEnable(T id, bool enable)
    {
        Get(id)?.enable = enable;
        return map.ContainsKey(id);
    }

    public bool IsEnabled(T id) => IsEnabled0(id) || IsChildEnabled(id);

    /// <summary>The node's own flag.</summary>
    public bool IsEnabled0(T id) => Get(id) is { enable: true };

    public bool IsChildEnabled(T id) => IsChildEnabled0(id, id);

    /// <param name="rootId">The node asked about, at which a cycle of parents ends.</param>
    public bool IsChildEnabled0(T id, T rootId)
    {
        foreach (var node in map.Values)
            if (
                id.Equals(node.parent) && (node.enable || (!node.id.Equals(rootId) && IsChildEnabled0(node.id, rootId)))
            )
                return true;
        return false;
    }

    /// <summary>One node. Its parent need not be registered.</summary>
    public sealed class JxRedValue
    {
        public required T id;
        public bool enable;
        public T? parent;
    }
}
