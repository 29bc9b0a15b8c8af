namespace Fernreach.Client.Util.Lists;

/// <summary>The walks on which the searches of the data lists are built. A visitor returns true to go on.</summary>
internal static class ListWalk
{
    /// <returns>The index at which the visitor stopped, or the count.</returns>
    public static int Up<T>(List<T> list, Func<T, int, bool> visit)
    {
        var count = list.Count;
        for (var index = 0; index < count; index++)
            if (!visit(list[index], index))
                return index;
        return count;
    }

    /// <returns>The index at which the visitor stopped, or -1.</returns>
    public static int Down<T>(List<T> list, Func<T, int, bool> visit)
    {
        for (var index = list.Count - 1; index >= 0; index--)
            if (!visit(list[index], index))
                return index;
        return -1;
    }
}
