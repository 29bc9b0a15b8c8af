using System.Diagnostics;
using Fernreach.Content.Pipeline;

namespace Fernreach.Dev;

/// <summary>The working copy that this build was made from.</summary>
public static class Repository
{
    public static SourceTree Sources => new(Root);

    private static string Root => Path.GetFullPath(Path.Combine(Installation.Root, "../.."));

    /// <summary>Publishes the game as a self-contained folder and returns its executable.</summary>
    public static string Publish()
    {
        using var script = Process.Start(Path.Combine(Root, "scripts", "publish"));
        script.WaitForExit();
        return script.ExitCode == 0
            ? Path.Combine(Root, "artifacts", "publish", "Desktop", "release", "Fernreach.Desktop")
            : throw new InvalidOperationException("The game could not be published.");
    }
}
