namespace Fernreach.Client.Util.Lists;

/// <summary>Searches and walks over plain lists, and two comparers. A limit of 0 or less means no limit.</summary>
public static class ListUtils
{
    public delegate bool DFilter<T>(T data, int index);

    /// <returns>True to go on walking.</returns>
    public delegate bool DAction<T>(T data, int index);

    public interface IFilter<T>
    {
        bool check(T data, int index);
    }

    public interface IAction<T>
    {
        bool action(T data, int index);
    }

    [Unused]
    public static int compare(int a, int b) => a.CompareTo(b);

    [Unused]
    public static int compare(float a, float b) =>
        a > b ? 1
        : a == b ? 0
        : -1;

    /// <returns>Null for a missing or empty list.</returns>
    [Unused]
    public static List<T>? FindAll<T>(List<T>? list, DFilter<T> filter, int maxCount = 0) =>
        list is null or [] ? null : [.. list.Where(filter.Invoke).Take(maxCount > 0 ? maxCount : list.Count)];

    [Unused]
    public static List<T>? FindAll<T>(List<T>? list, IFilter<T> filter, int maxCount = 0) =>
        FindAll(list, filter.check, maxCount);

    [Unused]
    public static T? FindOne<T>(List<T>? list, DFilter<T> filter) =>
        FindAll(list, filter, 1) is [var first] ? first : default;

    [Unused]
    public static T? FindOne<T>(List<T>? list, IFilter<T> filter) => FindOne(list, filter.check);

    /// <summary>Walks the records that are not null, up to and including index <paramref name="maxCount"/>.</summary>
    /// <returns>The index at which the walk stopped, or the count.</returns>
    public static int Action<T>(List<T>? list, DAction<T> action, int maxCount = 0) =>
        ListWalk.Up(list ?? [], (data, index) =>
            (data is null || action(data, index)) && (maxCount <= 0 || index < maxCount)
        );

    public static int Action<T>(List<T>? list, IAction<T> action, int maxCount = 0) =>
        Action(list, action.action, maxCount);

    /// <summary>Walks the records that are not null from the last to the first.</summary>
    /// <returns>The index at which the walk stopped, or -1.</returns>
    [Unused]
    public static int ActionD<T>(List<T>? list, DAction<T> action) =>
        ListWalk.Down(list ?? [], (data, index) => data is null || action(data, index));

    /// <returns>How many records were removed.</returns>
    [Unused]
    public static int RemoveAll<T>(List<T>? list, DFilter<T> filter)
    {
        var index = 0;
        return list?.RemoveAll(data => filter(data, index++)) ?? 0;
    }
}
