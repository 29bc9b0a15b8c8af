/*
 * Gathers the records of all steps into one manifest package and one nested archive. It reads the
 * files to unpack back from the packaged folder, so every step must have finished writing first.
 * Records of skipped steps must be passed as well, or their packages would drop out of both.
 */
using System.IO.Compression;

namespace Fernreach.Content.Pipeline;

/// <summary>Writes what depends on every step: the manifest, and the archive that the first run unpacks.</summary>
internal static class ApplicationPackage
{
    private const string ManifestName = "AllABS";
    private const string InnerArchive = "assets/ARes/InnerRes.zip";

    // A fixed date keeps the archive's bytes the same for the same content.
    private static readonly DateTimeOffset EntryDate = new(2020, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public static void Write(string outputFolder, IReadOnlyList<StepRecord> steps)
    {
        var packaged = Path.Combine(outputFolder, Installation.PackagedFolderName);
        var manifest = new PackageManifest();
        foreach (var (package, dependencies) in steps.SelectMany(step => step.Listed))
            manifest.Add(package, dependencies);
        OutputFile.Write(
            packaged + ContentBuild.ListedFolder + ManifestName,
            PackageFormat.Write(new AssetData(ManifestName, PackageManifest.Kind, manifest.Write()))
        );

        // The names come from dictionary keys, which have no fixed order; sorting them keeps the
        // archive's bytes stable.
        var unpacked = steps.SelectMany(step => step.Unpacked).Order(StringComparer.Ordinal);
        var inner = Zip(unpacked.Select(name => (name, File.ReadAllBytes(Path.Combine(packaged, name)))));
        OutputFile.Write(Path.Combine(outputFolder, Installation.PackageFileName), Zip([(InnerArchive, inner)]));
    }

    private static byte[] Zip(IEnumerable<(string Name, byte[] Bytes)> files)
    {
        using var buffer = new MemoryStream();
        // The inner block ends before the buffer is read because disposing the archive writes the
        // zip's directory, without which it cannot be opened.
        using (var archive = new ZipArchive(buffer, ZipArchiveMode.Create))
        {
            foreach (var (name, bytes) in files)
            {
                var entry = archive.CreateEntry(name, CompressionLevel.Fastest);
                // The date has to be set before the entry is opened for writing; afterwards the
                // archive refuses it.
                entry.LastWriteTime = EntryDate;
                using var stream = entry.Open();
                stream.Write(bytes);
            }
        }
        return buffer.ToArray();
    }
}
