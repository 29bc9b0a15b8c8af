using System.Collections;
using ProtoBuf;

namespace Fernreach.Content.Tables;

/// <summary>The tables while they are compiled, and where each row came from.</summary>
public sealed class TableBuild
{
    private readonly List<TableFile> _files = [];
    private readonly List<Section> _unclaimed = [];
    private readonly Dictionary<object, Origin> _origins = new(ReferenceEqualityComparer.Instance);
    private readonly RecordMapper _mapper;
    private readonly Lazy<ILookup<Type, object>> _records;
    private bool _unreadable;

    public TableBuild(ContentBuild content)
    {
        Content = content;
        Tables = new(Open);
        _mapper = new(Vocabulary, _origins, ReportUnreadable);
        _records = new(() => _files.SelectMany(file => Walk(Tables.Root(file), null)).ToLookup(row => row.GetType()));
    }

    public ContentBuild Content { get; }

    /// <summary>Every file asked for here is shipped, map layouts and profiles included.</summary>
    public GameTables Tables { get; }

    public Vocabulary Vocabulary { get; } = new();

    public void Run(IReadOnlyList<ITableHook> hooks)
    {
        ReadSources();
        foreach (var hook in hooks)
            Try(() => hook.Derive(this));
        foreach (var section in _unclaimed)
            ReportUnreadable(section.Key.Error($"there is no table or section '{section.Name}'"));

        // A row that could not be read would be reported again by everything that refers to it.
        if (_unreadable)
            return;
        foreach (var hook in hooks)
            Try(() => hook.Check(this));
        foreach (var file in _files)
        {
            var isLayout = file.RootType == typeof(RbLocalMap);
            Content.WriteFile(file.Path, DataScrambler.PackTable(Tables.Root(file)), unpack: isLayout);
        }
    }

    /// <summary>Claims the top-level sections called <paramref name="name"/> and reads their rows as any class.</summary>
    public List<T> Section<T>(string name)
    {
        List<T> rows = [];
        foreach (var section in _unclaimed.Where(section => section.Name == name))
            Try(() => _mapper.AddRows(rows, section.Value));
        _unclaimed.RemoveAll(section => section.Name == name);
        return rows;
    }

    /// <summary>Makes mistakes in a derived row point at the row it was derived from.</summary>
    public T From<T>(object source, T derived)
        where T : class => _origins.TryGetValue(source, out var origin) ? From(origin, derived) : derived;

    /// <summary>Makes mistakes in a derived row point at a line of any source.</summary>
    public T From<T>(Origin origin, T derived)
        where T : class
    {
        _origins[derived] = origin;
        return derived;
    }

    public Origin OriginOf(object row) => _origins.GetValueOrDefault(row) ?? new(TableStep.SourceFolder, 1);

    /// <summary>Fails the build at the line of a row, and goes on.</summary>
    public void Report(object row, string problem) => Content.Report(OriginOf(row).Error(problem));

    public void Require(bool condition, object row, string problem)
    {
        if (!condition)
            Report(row, problem);
    }

    /// <summary>Every record of a type, however deep it is nested. For checks only.</summary>
    public IEnumerable<T> All<T>() => _records.Value[typeof(T)].Cast<T>();

    /// <summary>The ids of one kind of row, for checking what refers to them.</summary>
    public IdSet Ids<T>(string kind, IEnumerable<T> rows, Func<T, int> id) => new(this, kind, [.. rows.Select(id)]);

    /// <summary>An area's own rows come before those that its features add.</summary>
    private IEnumerable<SourceFile> SourcesIn(string folder) =>
        Content
            .Files(folder, "*.yaml")
            .OrderBy(file => Path.GetDirectoryName(file.RelativePath), StringComparer.Ordinal);

    private void ReadSources()
    {
        List<Section> sections = [];
        foreach (var file in TableStep.SourceFolders.SelectMany(SourcesIn))
            Try(() => sections.AddRange(Sources.Section.ReadAll(file)));
        foreach (var section in sections)
            Try(() => Vocabulary.Collect(section));

        var roots = TableFiles.All.ToDictionary(
            file => file.Key,
            file => Tables.Root(file.Value),
            StringComparer.OrdinalIgnoreCase
        );
        foreach (var section in sections.Where(section => section.Name != Vocabulary.SectionName))
        {
            var path = section.Name.Split('.');
            if (roots.TryGetValue(path[0], out var root))
                Try(() => _mapper.Feed(root, path[1..], section.Key, section.Value));
            else
                _unclaimed.Add(section);
        }
    }

    private object Open(TableFile file)
    {
        lock (_files)
            _files.Add(file);
        return file.NewRoot();
    }

    /// <summary>Lists the records at and below a value. One without an origin takes its owner's.</summary>
    private IEnumerable<object> Walk(object? value, Origin? origin)
    {
        if (value is IList list)
            return list.Cast<object>().SelectMany(row => Walk(row, origin));
        if (value is not Extensible)
            return [];
        if (origin != null)
            _origins.TryAdd(value, origin);
        origin = _origins.GetValueOrDefault(value);
        return RecordShape
            .Of(value.GetType())
            .Fields.Where(field => !field.PropertyType.IsValueType && field.PropertyType != typeof(string))
            .SelectMany(field => Walk(field.GetValue(value), origin))
            .Prepend(value);
    }

    private void Try(Action work)
    {
        try
        {
            work();
        }
        catch (ContentException error)
        {
            ReportUnreadable(error);
        }
    }

    private void ReportUnreadable(ContentException error)
    {
        _unreadable = true;
        Content.Report(error);
    }
}
