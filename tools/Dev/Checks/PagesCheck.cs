/*
 * Resolves the Markdown links of README.md, the first pages and the pages under docs, and reports
 * each target that no source file matches. Only links in the first pages count as leading a
 * newcomer on, so a docs page linked just from README.md or another docs page is reported too.
 */
using System.Text.RegularExpressions;

namespace Fernreach.Dev.Checks;

/// <summary>Verifies that the first pages lead to every other, and that no link between them leads nowhere.</summary>
public sealed partial class PagesCheck : IContentCheck
{
    private static readonly string[] FirstPages = ["CONTRIBUTING.md", "docs/architecture.md"];

    public void Run(CheckReport report)
    {
        var pages = report.Sources.Files("docs", "*.md");
        var known = FirstPages.ToHashSet();
        foreach (var page in FirstPages.Append("README.md").SelectMany(path => report.Sources.Files(path)).Union(pages))
        foreach (var link in Link().Matches(page.ReadText()).Select(match => match.Groups["path"].Value))
        {
            // A link is resolved against its page as a file URI, then loses the leading slash:
            // '../README.md' in docs/architecture.md becomes 'README.md'.
            var target = new Uri(new Uri($"file:///{page.RelativePath}"), link).AbsolutePath[1..];
            if (report.Sources.Files(target) is [])
                report.Faults.Add($"{page.RelativePath} links to {target}, which does not exist");
            else if (FirstPages.Contains(page.RelativePath))
                known.Add(target);
        }
        report.Faults.UnionWith(
            pages
                .Where(page => !known.Contains(page.RelativePath))
                .Select(page => $"{page.RelativePath}: newcomers find no link to it; add one to docs/architecture.md")
        );
    }

    /// <summary>
    /// The path may hold no colon and may not be empty, so web addresses and links to a mere anchor
    /// do not match.
    /// </summary>
    [GeneratedRegex(@"\]\((?<path>[^)#:\s]+)(?:#[^)]*)?\)")]
    private static partial Regex Link();
}
