using System.Text.RegularExpressions;
using Fernreach.Content.Pipeline;

namespace Fernreach.Dev.Checks;

/// <summary>What a check reads and where it reports.</summary>
public sealed class CheckReport(SourceTree sources)
{
    private List<(SourceFile File, string Text)>? code;
    private List<Atlas>? atlases;

    public SourceTree Sources => sources;
    public SortedSet<string> Faults { get; } = new(StringComparer.Ordinal);

    /// <summary>Printed, but no reason to fail.</summary>
    public SortedSet<string> Warnings { get; } = new(StringComparer.Ordinal);

    /// <summary>Whether any shipped atlas holds a sprite of that name.</summary>
    public bool HasSprite(string name)
    {
        atlases ??= Directory
            .GetFiles(
                Installation.PackagedFolder,
                Path.GetFileName(AtlasFile.PackageOf("*")),
                SearchOption.AllDirectories
            )
            .Select(file => AssetPackage.Open(file)!.LoadMain<Atlas>())
            .Append(WidgetAssets.SharedAtlas)
            .OfType<Atlas>()
            .ToList();
        return atlases.Exists(atlas => atlas.Contains(name));
    }

    /// <summary>Reports each name that the pattern's "name" group finds in the game's code and that does not exist.</summary>
    public void RequireInCode(Regex pattern, string kind, Func<string, bool> exists)
    {
        code ??= [.. sources.Files("src/Client", "*.cs").Select(file => (file, file.ReadText()))];
        foreach (var (file, text) in code)
        foreach (
            var name in pattern
                .Matches(text)
                .SelectMany(match => match.Groups["name"].Captures)
                .Where(name => !exists(name.Value))
        )
            Faults.Add(
                $"{file.RelativePath}:{text.AsSpan(0, name.Index).Count('\n') + 1}: there is no {kind} '{name.Value}'"
            );
    }
}
