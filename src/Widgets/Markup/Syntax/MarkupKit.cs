/*
 * Collects the entries of kit files in three tables and answers lookups from them. Add has to run
 * for the kit files before templates are expanded, because lookups see just what has been
 * registered so far. Definitions and styles are handed out as the stored nodes themselves, so
 * callers must not take attributes from them.
 */
using System.Text.RegularExpressions;

namespace Fernreach.Widgets.Markup.Syntax;

/// <summary>What all templates share: the theme's colours, sizes and styles, and the elements defined in kit files.</summary>
public sealed partial class MarkupKit
{
    public const string RootTag = "Kit";

    private readonly Dictionary<string, MarkupNode> definitions = [];
    private readonly Dictionary<string, MarkupNode> styles = [];
    private readonly Dictionary<string, string> values = [];

    /// <summary>Adds the contents of one file whose root is <c>Kit</c>.</summary>
    public void Add(MarkupNode file)
    {
        // Require removes what it reads, so it works on copies. What is left on a Define is its
        // parameters with their defaults, and on a Style the attributes it sets.
        foreach (var entry in file.Children.Select(child => child.ShallowCopy()))
        {
            switch (entry.Tag)
            {
                case "Define":
                    Register(definitions, entry.Require("tag"), entry);
                    break;
                // Colours and sizes share one table, so a colour and a size cannot have the same
                // name.
                case "Color" or "Size":
                    Register(values, entry.Require("name"), entry.Require("value").Text);
                    break;
                case "Style":
                    var name = entry.Require("name");
                    // A style "big" for "Label Button" is stored as "Label.big" and "Button.big",
                    // both leading to the same node.
                    foreach (string tag in entry.Require("for").Words)
                        Register(styles, name.With($"{tag}.{name.Text}"), entry);
                    break;
                default:
                    throw entry.Source.Error($"a kit holds Define, Style, Color and Size, not <{entry.Tag}>");
            }
        }
    }

    public MarkupNode? Definition(string tag) => definitions.GetValueOrDefault(tag);

    public MarkupNode Style(string tag, MarkupValue name)
    {
        if (styles.TryGetValue($"{tag}.{name.Text}", out var style))
            return style;
        var known = styles.Keys.Where(key => key.StartsWith(tag + ".")).Select(key => key[(tag.Length + 1)..]);
        throw name.Error($"<{tag}> has no style '{name.Text}' (it has: {string.Join(", ", known)})");
    }

    /// <summary>Replaces each <c>$name</c> by the theme's colour or size of that name.</summary>
    public string FillValues(string text) =>
        text.Contains('$')
            ? ValueName().Replace(text, match => values.GetValueOrDefault(match.Groups[1].Value, match.Value))
            : text;

    /// <summary>Reads a theme colour or RRGGBB[AA], with an optional opacity in per cent: "deep/60".</summary>
    public Color ReadColor(MarkupValue value)
    {
        // "deep/60" looks up "deep" and sets the alpha to 60 / 100 = 0.6. A first part that is no
        // theme name is itself read as hex.
        string[] parts = value.Text.Split('/');
        string hex = values.GetValueOrDefault(parts[0], parts[0]).TrimStart('#');
        if (!Color.TryParse(hex, out var color))
            throw value.Error($"'{value.Text}' is neither a theme colour nor RRGGBB");
        return parts.Length > 1 ? color.WithAlpha(value.With(parts[1]).Number / 100) : color;
    }

    private static void Register<T>(Dictionary<string, T> table, MarkupValue name, T entry)
    {
        if (!table.TryAdd(name.Text, entry))
            throw name.Error($"'{name.Text}' is defined twice");
    }

    /// <summary>
    /// In "$deep/60" the name ends before the slash. An unknown name stays in the text, dollar sign
    /// included.
    /// </summary>
    [GeneratedRegex(@"\$([a-z][\w]*)")]
    private static partial Regex ValueName();
}
