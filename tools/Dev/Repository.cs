using System.Diagnostics;
using System.Formats.Tar;
using System.IO.Compression;
using Fernreach.Content.Pipeline;

namespace Fernreach.Dev;

/// <summary>The working copy that this build was made from.</summary>
public static class Repository
{
    public static SourceTree Sources => new(Root);

    /// <summary>The file in which the measured pace leaves the teams with which trainers were met.</summary>
    public static string TeamsOfPace => Path.Combine(Root, "artifacts", "met-teams");

    private static string Root => Path.GetFullPath(Path.Combine(Installation.Root, "../.."));

    /// <summary>Packs the game as it is given away, unpacks that in a folder and returns the program.</summary>
    public static string Publish(string folder)
    {
        using var script = Process.Start(
            new ProcessStartInfo(Path.Combine(Root, "scripts", "publish")) { RedirectStandardOutput = true }
        )!;
        var archive = script.StandardOutput.ReadToEnd().Trim();
        script.WaitForExit();
        if (script.ExitCode != 0)
            throw new InvalidOperationException("The game could not be published.");
        Directory.CreateDirectory(folder);
        using var unpacked = new GZipStream(File.OpenRead(archive), CompressionMode.Decompress);
        TarFile.ExtractToDirectory(unpacked, folder, overwriteFiles: false);
        return Path.Combine(Directory.GetDirectories(folder).Single(), "Fernreach");
    }
}
