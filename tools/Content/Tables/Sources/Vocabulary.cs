/*
 * Resolves the names, enum members and formulas that sources write where a number is expected.
 * Collect must first have seen every section, because it only stores each name with its
 * unevaluated node. Evaluate then works a value out on demand, going back through Named whenever
 * one name's value mentions another. That is why a name may be used before the place that defines
 * it.
 */
using System.Text.RegularExpressions;

namespace Fernreach.Content.Tables.Sources;

/// <summary>The names that sources may write in place of numbers.</summary>
public sealed partial class Vocabulary
{
    /// <summary>A section of free names and their values.</summary>
    public const string SectionName = "names";

    /// <summary>In a row, gives a name to the row's first value, which is its id.</summary>
    public const string NameKey = "as";

    private static readonly Dictionary<string, Type> Enums = typeof(GameTables)
        .Assembly.GetExportedTypes()
        .Where(type => type.IsEnum && !type.IsNested)
        .ToDictionary(type => type.Name);

    private readonly Dictionary<string, SourceNode> _names = [];
    /// <summary>
    /// Names whose values are being worked out at this moment, which is how Named notices a circle.
    /// </summary>
    private readonly HashSet<string> _resolving = [];
    private readonly Dictionary<Type, ILookup<string, int>> _members = [];

    /// <summary>The id that a name or number stands for, for hooks that read sources of their own.</summary>
    /// <param name="kind">An enumeration whose members may be named without it.</param>
    public int IdOf(string text, Origin origin, Type? kind = null) => (int)Evaluate(text, origin, null, kind);

    internal double Evaluate(string text, SourceNode node, Type? kind = null) =>
        Evaluate(text, node.Origin, node.Counter, kind);

    internal void Collect(Section section)
    {
        if (section.Name != SectionName)
        {
            CollectRowNames(section.Value);
            return;
        }
        foreach (var (key, value) in section.Value.Entries)
            Define(key, value);
    }

    private double Evaluate(string text, Origin origin, int? counter, Type? kind)
    {
        try
        {
            // The first match wins: a member of the expected enum, then a collected name, then
            // Kind.Member. Outside a repeated row the counter is null, so "n" is reported as
            // unknown.
            return new Formula(text, name => name switch
                {
                    "n" => counter,
                    "true" => 1,
                    "false" => 0,
                    _ => Member(kind, name) ?? Named(name, origin) ?? Qualified(name),
                } ?? throw origin.Error($"nothing is called '{name}'")).Evaluate();
        }
        catch (FormatException)
        {
            // The build catches only ContentException around each piece of work, so a malformed
            // formula has to become one, with its line.
            throw origin.Error($"'{text}' is not a number, a name or a formula");
        }
    }

    /// <summary>
    /// The id is the first entry whose key is not "as", wherever "as" stands: both {as: fox, id: 7}
    /// and {id: 7, as: fox} give fox = 7.
    /// </summary>
    private void CollectRowNames(SourceNode node)
    {
        if (
            node[NameKey] is { } name
            && node.Entries.FirstOrDefault(entry => entry.Key.Text != NameKey).Value is { } id
        )
            Define(name, id);

        // Rows may also be plain lists under a shared "columns" list. With columns [id, as], the
        // row [7, fox] gives fox = 7; with "as" in front, the id is the second value. Rows too
        // short to hold a name are passed over.
        var column = node["columns"]?.Items.Select(key => key.Text).ToList().IndexOf(NameKey) ?? -1;
        foreach (var row in column >= 0 ? node["rows"]?.Items.Where(row => row.IsList) ?? [] : [])
        {
            if (row.Items.ToList() is { Count: > 1 } values && column < values.Count)
                Define(values[column], values[column == 0 ? 1 : 0]);
        }

        // Goes on into every child, since rows can be nested at any depth; single values end the
        // descent.
        if (node.IsList || node.IsMap)
        {
            foreach (var child in node.IsList ? node.Items : node.Entries.Select(entry => entry.Value))
                CollectRowNames(child);
        }
    }

    private void Define(SourceNode name, SourceNode value)
    {
        if (!_names.TryAdd(name.Text, value))
            throw name.Error($"the name '{name.Text}' is already given at {_names[name.Text].Origin}");
    }

    private double? Named(string name, Origin origin)
    {
        if (!_names.TryGetValue(name, out var value))
            return null;
        // With a = b and b = a, evaluating a adds a, then b, and the second a is refused here
        // instead of recursing without end.
        if (!_resolving.Add(name))
            throw origin.Error($"'{name}' is defined by itself");
        try
        {
            // Evaluated with the defining node's origin and no expected enum, so a member inside
            // it must be written as Kind.Member.
            return Evaluate(value.Text, value);
        }
        finally
        {
            _resolving.Remove(name);
        }
    }

    private int? Qualified(string name) =>
        name.Split('.') is [var kind, var member] ? Member(Enums.GetValueOrDefault(kind), member) : null;

    /// <summary>Finds a member by its exact name, or else ignoring case, underscores and a prefix such as "E_".</summary>
    private int? Member(Type? kind, string name)
    {
        if (kind == null)
            return null;
        if (Enum.IsDefined(kind, name))
            return (int)Enum.Parse(kind, name);
        if (!_members.TryGetValue(kind, out var members))
            _members[kind] = members = Enum.GetNames(kind).ToLookup(Plain, member => (int)Enum.Parse(kind, member));
        // The cast to a nullable type makes "no match" null; otherwise it would be 0, which could
        // pass for a real id.
        return members[Plain(name)].Cast<int?>().FirstOrDefault();
    }

    private static string Plain(string name) => Decoration().Replace(name, "").ToLowerInvariant();

    /// <summary>
    /// Longer prefixes come first: E_TYPE_FIRE becomes "fire", whereas trying E_ first would leave
    /// "typefire".
    /// </summary>
    [GeneratedRegex("^(E_TYPE_|E_|SceneType_|NpcType_)|_")]
    private static partial Regex Decoration();
}
