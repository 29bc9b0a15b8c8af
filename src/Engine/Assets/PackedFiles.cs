using System.IO.MemoryMappedFiles;

namespace Fernreach.Engine.Assets;

/// <summary>
/// Many files in one: a signature, the place of the index, the files' bytes and the index. Names are relative, with
/// forward slashes, and matched without regard to case. Equal files are stored once.
/// </summary>
public sealed class PackedFiles
{
    private readonly Dictionary<string, (long Start, int Length)> _places = new(StringComparer.OrdinalIgnoreCase);
    private readonly MemoryMappedFile _file;

    /// <exception cref="InvalidDataException">The file is damaged, or has not been copied to its end.</exception>
    public PackedFiles(string path)
    {
        using (var reader = new BinaryReader(File.OpenRead(path)))
        {
            var file = reader.BaseStream;
            if (!reader.ReadBytes(Signature.Length).AsSpan().SequenceEqual(Signature))
                throw new InvalidDataException($"{path} is damaged.");
            long index = reader.ReadInt64();
            if (index >= file.Length)
                throw new InvalidDataException($"{path} is not whole.");
            file.Position = index;
            for (int left = reader.ReadInt32(); left > 0; left--)
                _places[reader.ReadString()] = (reader.ReadInt64(), reader.ReadInt32());
        }
        _file = MemoryMappedFile.CreateFromFile(path, FileMode.Open, null, 0, MemoryMappedFileAccess.Read);
    }

    private static ReadOnlySpan<byte> Signature => "FRPF\x01"u8;

    /// <summary>Packs everything below some folders, under names that begin with the folder's own.</summary>
    public static void Write(string path, params IEnumerable<string> folders)
    {
        using var writer = new BinaryWriter(File.Create(path));
        writer.Write(Signature);
        writer.Write(0L);
        var known = new Dictionary<string, (long, int)>();
        var places = new List<(string Name, (long Start, int Length) Place)>();
        foreach (var folder in folders.Select(Path.GetFullPath))
        foreach (
            var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        )
        {
            var bytes = File.ReadAllBytes(file);
            var digest = Convert.ToHexString(System.Security.Cryptography.SHA256.HashData(bytes));
            if (!known.TryGetValue(digest, out var place))
            {
                known[digest] = place = (writer.BaseStream.Position, bytes.Length);
                writer.Write(bytes);
            }
            places.Add((Path.GetRelativePath(Path.GetDirectoryName(folder)!, file).Replace('\\', '/'), place));
        }
        long index = writer.BaseStream.Position;
        writer.Write(places.Count);
        foreach (var (name, (start, length)) in places)
        {
            writer.Write(name);
            writer.Write(start);
            writer.Write(length);
        }
        writer.Seek(Signature.Length, SeekOrigin.Begin);
        writer.Write(index);
    }

    public bool Has(string name) => _places.ContainsKey(name);

    /// <summary>Null when there is no such file. Any number of threads may read at once.</summary>
    public Stream? Open(string name) =>
        !_places.TryGetValue(name, out var place) ? null
        : place.Length == 0 ? Stream.Null
        : _file.CreateViewStream(place.Start, place.Length, MemoryMappedFileAccess.Read);
}
