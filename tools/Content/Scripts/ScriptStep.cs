using System.Text;

namespace Fernreach.Content.Scripts;

/// <summary>Ships the scripts of the scripted scenes, scrambled.</summary>
public sealed class ScriptStep : IContentStep
{
    private const string Folder = "content/scripts";
    private const string Opening = "UICinema(true)";
    private const string Closing = "UICinema(false)";

    public IEnumerable<string> Inputs => [Folder, "src/Protocol/shared-settings.json"];

    public void Build(ContentBuild build) => build.ForEach(build.Files(Folder, "*.scene"), file =>
        {
            var commands = file.ReadLines()
                .Index()
                .Where(line => line.Item is [var first, ..] && char.IsAsciiLetter(first))
                .ToList();
            // Without the overlay a scene cannot advance and has no skip button, so the player would be locked in.
            if (commands is not [(_, Opening), .., (_, Closing)])
                throw file.Error(1, $"a scene begins with {Opening} and ends with {Closing}");
            if (commands[1..^1].Find(line => line.Item.StartsWith("UICinema")) is (var index, not null))
                throw file.Error(index + 1, "the overlay stays open until the last line");
            build.WriteFile(
                $"{TableFiles.Folder}{file.Name}.pb",
                DataScrambler.Text.Applied(Encoding.UTF8.GetBytes(file.ReadText()))
            );
        });
}
