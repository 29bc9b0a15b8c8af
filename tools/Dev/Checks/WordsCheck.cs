/*
 * Searches what the player reads for words that the game has replaced, and reports each with the
 * name to use instead. Run covers the text files, then quoted sentences in the tables and the
 * server's code, and passes both to Look; the templates are only searched for buttons with the
 * bare confirm text.
 */
using System.Text.RegularExpressions;

namespace Fernreach.Dev.Checks;

/// <summary>Finds second names for what has one already. The list of names is in docs/content.md.</summary>
public sealed partial class WordsCheck : IContentCheck
{
    /// <summary>
    /// Each Word is a piece of a regular expression, matched in any case. Where a word is also used
    /// rightly, the entry includes its neighbours: 'your room is' is caught, and 'room' alone is
    /// not.
    /// </summary>
    private static readonly (string Word, string Name)[] Replaced =
    [
        ("malls?", "Crystal Shop"),
        ("backpacks?", "bag"),
        ("errands?", "missions"),
        ("mega", "apex"),
        ("sign(ed)? in", "log in"),
        ("sign-ins?", "daily gift"),
        (@"half as \w+ again", "1.5 times"),
        ("HP", "health"),
        ("promot(e|ing)", "upgrade"),
        ("head titles?", "a badge that is worn"),
        ("mystic gifts", "mystery gifts"),
        ("pedlars?", "trader"),
        ("arena notes?", "Arena Vouchers"),
        ("potions?", "Drop of Insight"),
        ("collections|this collection", "set"),
        ("(choose a|current|all) servers?", "realm"),
        ("(your|this|free|another) rooms? (of|is|with)", "nest"),
    ];

    /// <summary>Words that names of people and places may hold.</summary>
    private static readonly (string Word, string Name)[] ReplacedInTexts =
    [
        ("captains?", "leader"),
        ("forg(e[ds]?|ing)", "make"),
    ];

    public void Run(CheckReport report)
    {
        // A line is cut at the first ' = ' only, so the text may contain another. The written-out
        // line break becomes a space, because in '\nHP' the letter n would join the word and hide
        // it from the search.
        foreach (var file in report.Sources.Files("content/text", "*.txt"))
        foreach (var line in file.ReadLines())
            if (!line.StartsWith("//", StringComparison.Ordinal) && line.Split(" = ", 2) is [var key, var text])
                Look(
                    text.Replace(@"\n", " ", StringComparison.Ordinal),
                    [.. Replaced, .. ReplacedInTexts],
                    $"{file.RelativePath}: {key}"
                );

        // The stricter list is left out here, since these sentences may hold names of people and
        // places. Each line is searched by itself, so a quotation that runs over several lines is
        // not found.
        foreach (
            var file in report
                .Sources.Files("content/tables", "*.yaml")
                .Concat(report.Sources.Files("src/Server", "*.cs"))
        )
        foreach (var line in file.ReadLines())
        foreach (var sentence in Sentence().Matches(line).Select(match => match.Value))
            Look(sentence, Replaced, $"{file.RelativePath}: {sentence}");

        foreach (var file in report.Sources.Files("content/templates", "*.xml"))
        foreach (var (index, line) in file.ReadLines().Index())
            if (line.Contains("\"@CONFIRM\"", StringComparison.Ordinal))
                report.Faults.Add($"{file.RelativePath}({index + 1}): this button does not say what it does.");

        // Reports at most one fault for each entry and text, quoting the first match as it is
        // written there.
        void Look(string text, (string Word, string Name)[] replaced, string place)
        {
            foreach (var (word, name) in replaced)
                if (Regex.Match(text, $@"\b{word}\b", RegexOptions.IgnoreCase) is { Success: true } found)
                    report.Faults.Add($"{place} says \"{found.Value}\" for \"{name}\".");
        }
    }

    /// <summary>In quotes, and written for the player: it begins with a capital and has several words.</summary>
    [GeneratedRegex("(?<=\")[A-Z][^\"]* [^\"]*(?=\")")]
    private static partial Regex Sentence();
}
