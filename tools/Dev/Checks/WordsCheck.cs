using System.Text.RegularExpressions;

namespace Fernreach.Dev.Checks;

/// <summary>Finds second names for what has one already. The list of names is in docs/content.md.</summary>
public sealed class WordsCheck : IContentCheck
{
    private static readonly (string Word, string Name)[] Replaced =
    [
        ("malls?", "Crystal Shop"),
        ("backpacks?", "bag"),
        ("errands?", "missions"),
        ("captains?", "leader"),
        ("mega", "apex"),
        ("sign(ed)? in", "log in"),
        (@"half as \w+ again", "1.5 times"),
    ];

    public void Run(CheckReport report)
    {
        foreach (var file in report.Sources.Files("content/text", "*.txt"))
        foreach (var line in file.ReadLines())
        {
            if (line.StartsWith("//", StringComparison.Ordinal) || line.Split(" = ", 2) is not [var key, var text])
                continue;
            foreach (var (word, name) in Replaced)
                if (Regex.Match(text, $@"\b{word}\b", RegexOptions.IgnoreCase) is { Success: true } found)
                    report.Faults.Add($"{file.RelativePath}: {key} says \"{found.Value}\" for \"{name}\".");
        }
    }
}
