using System.Text.RegularExpressions;

namespace Fernreach.Dev.Checks;

/// <summary>Verifies that nobody waits for the player in a loop of their own, which would go on after a sign-out.</summary>
public sealed partial class AttentionCheck : IContentCheck
{
    public void Run(CheckReport report)
    {
        foreach (var file in report.Sources.Files("src/Client", "*.cs"))
            if (OwnLoop().IsMatch(file.ReadText()))
                report.Faults.Add(
                    $"{file.RelativePath} waits for the player by itself: Attention.WhenFree and the like do so, until a sign-out"
                );
    }

    [GeneratedRegex(@"\b(?:while|Wait\.(?:Until|While)) ?\([^;{}]*?\b(?:Attention\.\w|IsInBattleScene\b)")]
    private static partial Regex OwnLoop();
}
