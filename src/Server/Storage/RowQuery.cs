using System.Linq.Expressions;
using Microsoft.Data.Sqlite;

namespace Fernreach.Server.Storage;

/// <summary>
/// Some rows of a list, picked and sorted by the database. It sees what its own transaction has changed. Rows that
/// sort alike come in the order of their ids, falling if the last key falls.
/// </summary>
public class RowQuery<T>
    where T : SavedRow, new()
{
    private const int Unlimited = -1;

    private Expression[] _conditions = [];
    private (Expression Key, string Direction)[] _order = [];
    private int _skipped;
    private int _limit = Unlimited;

    private protected RowQuery() => List = (RowList<T>)this;

    private RowQuery(RowQuery<T> other) =>
        (List, _conditions, _order, _skipped, _limit) = (
            other.List,
            other._conditions,
            other._order,
            other._skipped,
            other._limit
        );

    private RowList<T> List { get; }

    /// <param name="condition">
    /// Comparisons of stored properties, joined by &amp;&amp;, || and !. Also <c>list.Contains(row.Property)</c> for a
    /// list or a set, and <c>row.Text.Contains(part)</c>, which ignores the case of plain letters.
    /// </param>
    public RowQuery<T> Where(Expression<Func<T, bool>> condition) =>
        With(copy => copy._conditions = [.. _conditions, condition.Body]);

    /// <summary>Adds a key, which decides among rows that the earlier keys leave alike.</summary>
    public RowQuery<T> OrderBy<TKey>(Expression<Func<T, TKey>> key, bool descending = false) =>
        With(copy => copy._order = [.. _order, (key.Body, descending ? " DESC" : "")]);

    /// <inheritdoc cref="OrderBy"/>
    public RowQuery<T> OrderByDescending<TKey>(Expression<Func<T, TKey>> key) => OrderBy(key, descending: true);

    public RowQuery<T> Skip(int count) => With(copy => copy._skipped = Math.Max(count, 0));

    public RowQuery<T> Take(int count) => With(copy => copy._limit = Math.Max(count, 0));

    public List<T> ToList() =>
        Run(
            sql => Select("id, version, json", sql),
            row => List.Track(row.GetInt64(0), row.GetInt32(1), row.GetString(2))
        );

    public T? FirstOrDefault() => Take(1).ToList().FirstOrDefault();

    public int Count() =>
        Run(sql => $"SELECT count(*) FROM ({Select("id", sql, sorted: false)})", row => row.GetInt32(0))[0];

    public bool Any() => Take(1).Count() > 0;

    public void RemoveAll() =>
        Run(sql => $"DELETE FROM {List.Table} WHERE id IN ({Select("id", sql)}) RETURNING id", row => row.GetInt64(0))
            .ForEach(List.Forget);

    private RowQuery<T> With(Action<RowQuery<T>> change)
    {
        var copy = new RowQuery<T>(this);
        change(copy);
        return copy;
    }

    private List<TResult> Run<TResult>(Func<RowSql, string> write, Func<SqliteDataReader, TResult> read)
    {
        List.Save();
        var sql = new RowSql();
        return List.Database.Query(write(sql), read, [.. sql.Values]);
    }

    private string Select(string columns, RowSql sql, bool sorted = true)
    {
        var filter = string.Join(" AND ", _conditions.Select(sql.Of).DefaultIfEmpty("1"));
        var order = sorted
            ? $"ORDER BY {string.Concat(_order.Select(by => $"{sql.Of(by.Key)}{by.Direction}, "))}id{_order.LastOrDefault().Direction}"
            : "";
        return FormattableString.Invariant(
            $"SELECT {columns} FROM {List.Table} WHERE {filter} {order} LIMIT {_limit} OFFSET {_skipped}"
        );
    }
}
