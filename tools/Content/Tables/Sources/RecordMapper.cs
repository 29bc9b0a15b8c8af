/*
 * Turns parsed source nodes into typed records by reflection. Feed follows a path into a table
 * object until it meets a list, a record or a single value; AddRows creates the records of a list,
 * and Fill puts values into them. Set finds the field for a key, and Read picks between a scalar,
 * a list and a nested record, the last two leading back to AddRows and Fill. Filled records are
 * entered in the shared origins, so that messages can point to their source.
 */
using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Fernreach.Content.Tables.Sources;

/// <summary>Fills records from YAML, and notes where each came from.</summary>
internal sealed partial class RecordMapper(
    Vocabulary vocabulary,
    Dictionary<object, Origin> origins,
    Action<ContentException> report
)
{
    private const string RepeatKey = "for";
    private static readonly string[] ListKeys = ["defaults", "columns", "rows"];

    /// <summary>Adds a section to the part of a table at <paramref name="path"/>. Lists grow, so files can share them.</summary>
    public void Feed(object target, string[] path, SourceNode key, SourceNode value)
    {
        if (path is [var name, .. var rest])
        {
            var field = RecordShape.Of(target.GetType()).Find(name) ?? throw Unknown(key, target, name);
            if (!IsScalar(field.PropertyType))
                Feed(Existing(target, field), rest, key, value);
            else if (rest is [var beyond, ..])
                throw key.Error($"'{name}' has no field '{beyond}'");
            else
                Set(target, field, value);
        }
        else if (target is IList list)
            AddRows(list, value);
        else
        {
            // The path has ended at a record, so each key starts a path of its own, and a dotted
            // key such as a.b goes two levels down.
            foreach (var entry in value.Entries)
                Feed(target, entry.Key.Text.Split('.'), entry.Key, entry.Value);
        }
    }

    /// <summary>Appends a plain list of rows, or the rows of a block with defaults and columns.</summary>
    public void AddRows(IList list, SourceNode node, PropertyInfo? field = null)
    {
        var type = list.GetType().GenericTypeArguments[0];
        if (IsScalar(type))
        {
            // A single value counts as a list of one. An error in an item is not caught here and
            // ends the whole list.
            foreach (var item in node.IsList ? node.Items : [node])
                list.Add(Scalar(type, item, field));
            return;
        }

        if (node.IsMap && node.Entries.FirstOrDefault(entry => !ListKeys.Contains(entry.Key.Text)).Key is { } stray)
            throw stray.Error($"expected a list, or {string.Join(", ", ListKeys)}; not '{stray.Text}'");
        foreach (var row in (node["rows"] ?? node).Items.SelectMany(Repeat))
        {
            try
            {
                var record = Activator.CreateInstance(type)!;
                // Defaults go in first so that the row overrides them, and take the row's counter
                // so that both are evaluated for the same count. The second Fill also replaces the
                // origin with the row's.
                if (node["defaults"] is { } defaults)
                    Fill(record, defaults with { Counter = row.Counter });
                Fill(record, row, node["columns"]);
                list.Add(record);
            }
            catch (ContentException error) when (row.Counter == null)
            {
                // A bad plain row is reported and left out, and the rows after it are still read.
                // A repeated row lets its error escape, so a mistake under 1..100 ends the loop at
                // once and is not reported for each count.
                report(error);
            }
        }
    }

    private IEnumerable<SourceNode> Repeat(SourceNode row)
    {
        if (row[RepeatKey] is not { } range)
            return [row];
        if (range.Text.Split("..") is not [var from, var to])
            throw range.Error("expected a range such as 1..100");
        // Both ends may be formulas, are cut to whole numbers and are included: 1..3 gives rows 1,
        // 2 and 3, while 5..4 gives none.
        var (first, last) = ((int)vocabulary.Evaluate(from, range), (int)vocabulary.Evaluate(to, range));
        return Enumerable.Range(first, Math.Max(0, last - first + 1)).Select(n => row with { Counter = n });
    }

    private void Fill(object record, SourceNode node, SourceNode? columns = null)
    {
        origins[record] = node.Origin;
        var shape = RecordShape.Of(record.GetType());
        // The inline record is a separate object, so it needs an origin of its own.
        if (shape.Inline != null)
            origins[Existing(record, shape.Inline)] = node.Origin;
        if (node.IsList)
        {
            FillByPosition(record, node, columns);
            return;
        }
        foreach (var (key, value) in node.Entries.Where(entry => entry.Key.Text != RepeatKey))
            Set(record, key, value);
    }

    /// <summary>Values go to the columns, or else to the fields in their order. A map after the columns names further fields.</summary>
    private void FillByPosition(object record, SourceNode node, SourceNode? columns)
    {
        var keys = columns?.Items.ToList();
        var fields = RecordShape.Of(record.GetType()).Fields;
        var count = keys?.Count ?? fields.Count;
        foreach (var (index, value) in node.Items.Index())
        {
            // With two columns, the row [7, 8, {a: 3}] fills both and then field a. A shorter row
            // leaves the remaining fields at their defaults.
            if (index >= count)
                Fill(record, value.IsMap ? value : throw value.Error($"expected at most {count} values"));
            else if (keys != null)
                Set(record, keys[index], value);
            else
                Set(record, fields[index], value);
        }
    }

    private void Set(object record, SourceNode key, SourceNode value)
    {
        // Skipped before the lookup, which would otherwise take it for a field.
        if (key.Text == Vocabulary.NameKey)
            return;
        var shape = RecordShape.Of(record.GetType());
        // Tested before the fields, because the keys of a dictionary are data and not properties.
        // A key that is already there has its value replaced.
        if (record is IDictionary entries)
        {
            var types = record.GetType().GenericTypeArguments;
            entries[Scalar(types[0], key, null)] = Read(types[1], null, value, null);
        }
        else if (shape.Find(key.Text) is { } field)
            Set(record, field, value);
        else if (shape.Inline != null)
            Set(Existing(record, shape.Inline), key, value);
        else
            throw Unknown(key, record, key.Text);
    }

    private void Set(object record, PropertyInfo field, SourceNode value)
    {
        var result = Read(field.PropertyType, field.GetValue(record), value, field);
        // A collection without a setter was filled in place by Read, so nothing is left to store.
        if (field.CanWrite)
            field.SetValue(record, result);
    }

    /// <summary>Over a default, a list is replaced and a record is completed.</summary>
    private object Read(Type type, object? current, SourceNode node, PropertyInfo? field)
    {
        if (IsScalar(type))
            return Scalar(type, node, field);
        current ??= Activator.CreateInstance(type)!;
        if (current is IList list)
        {
            // Drops what the defaults put in: a default of 1, 2 and a row value of 3 leave just 3.
            list.Clear();
            AddRows(list, node, field);
        }
        else
            Fill(current, node);
        return current;
    }

    private object Scalar(Type type, SourceNode node, PropertyInfo? field)
    {
        // Convert.ChangeType cannot convert to a nullable type, so the inner type is used.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string))
            return Placeholder()
                .Replace(node.Text, match => $"{vocabulary.Evaluate(match.Groups[1].Value, node):0.####}");

        var number = vocabulary.Evaluate(node.Text, node, type.IsEnum ? type : FieldKinds.Of(field));
        if (type == typeof(float) || type == typeof(double) || type == typeof(bool))
            return Convert.ChangeType(number, type);

        // A formula's result is rounded, but a fraction written out is a mistake.
        var whole = Math.Round(number, MidpointRounding.AwayFromZero);
        // The limit is 2147483647 on both sides of zero, so -2147483648 is refused too. A plain
        // 2.5 is refused, while a formula that comes to 2.5 is stored as 3.
        if (Math.Abs(whole) > int.MaxValue || (whole != number && double.TryParse(node.Text, out _)))
            throw node.Error($"'{node.Text}' is not a 32-bit whole number");
        // IsDefined needs a value of the enum's underlying type, so an enum read here must be
        // based on int. Combined flags without a member of their own are refused.
        if (type.IsEnum && !Enum.IsDefined(type, (int)whole))
            throw node.Error($"'{node.Text}' is not a {type.Name}");
        return type.IsEnum ? Enum.ToObject(type, (int)whole) : Convert.ChangeType(whole, type);
    }

    private static object Existing(object record, PropertyInfo field)
    {
        if (field.GetValue(record) == null)
            field.SetValue(record, Activator.CreateInstance(field.PropertyType));
        return field.GetValue(record)!;
    }

    private static bool IsScalar(Type type) => type.IsValueType || type == typeof(string);

    private static ContentException Unknown(SourceNode key, object record, string name) =>
        key.Error($"{record.GetType().Name} has no field '{name}'");

    /// <summary>
    /// The match is lazy, so a placeholder ends at the nearest closing brace and one text can hold
    /// several.
    /// </summary>
    [GeneratedRegex(@"\$\{(.+?)\}")]
    private static partial Regex Placeholder();
}
