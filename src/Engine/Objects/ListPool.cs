namespace Fernreach.Engine.Objects;

/// <summary>Scratch lists for code that may be re-entered and must not allocate. Each thread has its own.</summary>
public static class ListPool<T>
{
    [ThreadStatic]
    private static Stack<List<T>>? _spare;

    public static List<T> Rent() => _spare is not null && _spare.TryPop(out var list) ? list : [];

    public static void Return(List<T> list)
    {
        list.Clear();
        (_spare ??= []).Push(list);
    }
}
