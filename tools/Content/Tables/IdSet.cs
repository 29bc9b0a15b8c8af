namespace Fernreach.Content.Tables;

/// <summary>The ids that one kind of row defines.</summary>
public sealed class IdSet(TableBuild build, string kind, HashSet<int> ids)
{
    /// <summary>The ids that any record so far has named.</summary>
    public HashSet<int> Used { get; } = [];

    /// <summary>
    /// Checks that what every record of a type names is defined. Ids below 1 mean none, and a kind without any rows
    /// belongs to a feature that is not in the game, so nothing is held against it.
    /// </summary>
    public IdSet UsedBy<T>(Func<T, IEnumerable<int>> named)
        where T : class
    {
        foreach (var row in ids.Count == 0 ? [] : build.All<T>())
        foreach (var id in named(row).Where(id => id > 0 && !ids.Contains(id)))
            build.Report(row, $"there is no {kind} {id}");
        Used.UnionWith(build.All<T>().SelectMany(named));
        return this;
    }
}
