/*
 * Holds the rows touched so far, each with the JSON last known to be stored, and writes back those
 * whose JSON has since changed. Queries call Save before they run, so the database filters on
 * current values, and pass what they read through Track.
 */
namespace Fernreach.Server.Storage;

internal interface IRowList
{
    void Save();
}

/// <summary>
/// A list with a row for each entry, as one transaction sees it. A row is read once, changed in place, and written if
/// it differs.
/// </summary>
public sealed class RowList<T> : RowQuery<T>, IRowList
    where T : SavedRow, new()
{
    private static readonly T Blank = new();

    private readonly OrderedDictionary<long, (T Row, string Stored)> _touched = [];

    internal RowList(Database database) => Database = database;

    internal Database Database { get; }
    internal string Table { get; } = Schema.TableOf(Blank);

    /// <summary>Stores a row and gives it its id.</summary>
    public T Add(T row)
    {
        var json = SaveFormat.Write(row);
        row.Id = Database.Query(
            $"INSERT INTO {Table} (version, json) VALUES ($1, $2) RETURNING id",
            added => added.GetInt64(0),
            row.Version,
            json
        )[0];
        _touched[row.Id] = (row, json);
        return row;
    }

    public T? Find(long id) =>
        _touched.TryGetValue(id, out var known) ? known.Row : Where(row => row.Id == id).FirstOrDefault();

    public void Remove(T row)
    {
        // Forgetting the row keeps a later Save from trying to update it.
        Database.Execute($"DELETE FROM {Table} WHERE id = $1", row.Id);
        Forget(row.Id);
    }

    void IRowList.Save() => Save();

    internal void Save()
    {
        // An index is used because SetAt changes the dictionary, which would break a foreach over
        // it.
        for (var i = 0; i < _touched.Count; i++)
        {
            var (id, (row, stored)) = _touched.GetAt(i);
            var json = SaveFormat.Write(row);
            if (json == stored)
                continue;
            Database.Execute($"UPDATE {Table} SET json = $1 WHERE id = $2", json, id);
            _touched.SetAt(i, (row, json));
        }
    }

    internal T Track(long id, int version, string json)
    {
        // One id keeps one instance, so callers that already hold the row share its changes.
        if (_touched.TryGetValue(id, out var known))
            return known.Row;
        var row = SaveFormat.Read(Blank, version, json);
        row.Id = id;
        _touched[id] = (row, json);
        return row;
    }

    internal void Forget(long id) => _touched.Remove(id);
}
