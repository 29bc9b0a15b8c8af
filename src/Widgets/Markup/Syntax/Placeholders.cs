using System.Text.RegularExpressions;

namespace Fernreach.Widgets.Markup.Syntax;

/// <summary>The <c>{name}</c> placeholders of definitions, repeats and sprite families.</summary>
public static partial class Placeholders
{
    /// <summary>Fills the placeholders that <paramref name="lookup"/> knows and leaves the others as they are.</summary>
    public static string Fill(string text, Func<string, string?> lookup) =>
        text.Contains('{') ? Pattern().Replace(text, match => lookup(match.Groups[1].Value) ?? match.Value) : text;

    /// <summary>Reads <c>each="a 1, b 2" as="name size"</c>: one set of values a row. The last name takes the rest of its row.</summary>
    public static List<Dictionary<string, string>> Rows(MarkupValue each, string[] names)
    {
        const StringSplitOptions tidy = StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries;
        var rows = new List<Dictionary<string, string>>();
        foreach (string row in each.Text.Split(',', tidy))
        {
            string[] cells = row.Split(' ', names.Length, tidy);
            if (cells.Length != names.Length)
                throw each.Error($"'{row}' does not give a value for each of: {string.Join(' ', names)}");
            rows.Add(names.Zip(cells).ToDictionary());
        }
        return rows;
    }

    [GeneratedRegex(@"\{([A-Za-z][\w-]*)\}")]
    private static partial Regex Pattern();
}
