using System.IO.Compression;

namespace Fernreach.Client.App.Updates;

/// <summary>Unpacks the zip archives in which resources are shipped. Runs on worker threads.</summary>
public static class ResourceArchive
{
    public const int Unpacked = 1;
    public const int Failed = -1;
    public const int Empty = -2;

    private const int ChunkSize = 2048;

    /// <summary>Unpacks over the files of a folder. An archive with an entry outside it is refused as a whole.</summary>
    /// <returns><see cref="Unpacked"/>, <see cref="Empty"/>, or <see cref="Failed"/> when stopped.</returns>
    /// <exception cref="InvalidDataException">The archive is damaged or refused.</exception>
    public static int Unpack(string zipPath, string folder, Action<double> progress, CancellationToken stop = default)
    {
        var total = JxUtils.GetDecompressedFileSize(zipPath, folder);
        if (total == 0)
            return Empty;
        using var archive = ZipFile.OpenRead(zipPath);
        var targets = archive
            .Entries.Where(entry => entry.FullName != "./")
            .Select(entry => (entry, TargetOf(entry, folder)))
            .ToList();
        long written = 0;
        foreach (var (entry, path) in targets.TakeWhile(_ => !stop.IsCancellationRequested))
            Extract(entry, path, length => progress((double)(written += length) / total), stop);
        return stop.IsCancellationRequested ? Failed : Unpacked;
    }

    public static string TargetOf(ZipArchiveEntry entry, string folder) =>
        SafePath.Inside(folder, entry.FullName)
        ?? throw new InvalidDataException($"The entry \"{entry.FullName}\" lies outside the data folder.");

    /// <summary>Writes one entry. The file it replaces stays whole until the new one is complete.</summary>
    public static void Extract(ZipArchiveEntry entry, string path, Action<int> copied, CancellationToken stop = default)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        if (entry.Name.Length == 0)
            return;
        var unfinished = path + ".unpacking";
        using (var source = entry.Open())
        using (var target = File.Create(unfinished))
        {
            var chunk = new byte[ChunkSize];
            while (!stop.IsCancellationRequested && source.Read(chunk) is > 0 and var length)
            {
                target.Write(chunk, 0, length);
                copied(length);
            }
            target.Flush(flushToDisk: true);
        }
        if (stop.IsCancellationRequested)
            File.Delete(unfinished);
        else
            File.Move(unfinished, path, overwrite: true);
    }
}
