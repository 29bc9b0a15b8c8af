using System.Collections.Concurrent;

namespace Fernreach.Engine.Assets;

/// <summary>
/// A file of named assets. A package holds no file handle and needs no closing; it is read once and shared until its
/// file changes, and each asset is decoded on first use. Names are matched without regard to case.
/// </summary>
public sealed class AssetPackage
{
    private static readonly ConcurrentDictionary<string, AssetPackage> Opened = [];

    private readonly List<Entry> _entries;
    private readonly (DateTime Written, long Length) _version;

    private AssetPackage(List<AssetData> assets, (DateTime, long) version) =>
        (_entries, _version) = (assets.ConvertAll(asset => new Entry(asset)), version);

    /// <summary>An asset, which gives up its stored form once it has been decoded.</summary>
    private sealed class Entry(AssetData stored)
    {
        private AssetData? _stored = stored;
        private object? _value;

        public string Name { get; } = stored.Name;

        public object Decode()
        {
            if (_stored is not null)
                (_value, _stored) = (AssetKinds.Decode(_stored), null);
            return _value!;
        }
    }

    /// <summary>The package at a path, or null when there is none. A damaged one throws <see cref="AssetException"/>.</summary>
    public static AssetPackage? Open(string path)
    {
        if (ShippedFile.IsPacked(path))
            return Opened.GetValueOrDefault(path) ?? Read(path, () => ShippedFile.OpenPacked(path)!, default);
        if (FindFile(path) is not { } file)
            return null;
        var version = (file.LastWriteTimeUtc, file.Length);
        return Opened.TryGetValue(file.FullName, out var known) && known._version == version
            ? known
            : Read(file.FullName, file.OpenRead, version);
    }

    /// <summary>The asset of that name, or null when there is none of type <typeparamref name="T"/>.</summary>
    public T? Load<T>(string name)
        where T : class =>
        _entries
            .Where(asset => asset.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
            .Select(Decode)
            .OfType<T>()
            .FirstOrDefault();

    /// <summary>The package's first asset.</summary>
    public T? LoadMain<T>()
        where T : class => _entries.Count > 0 ? Decode(_entries[0]) as T : null;

    public List<object> LoadAll() => [.. _entries.Select(Decode)];

    private static AssetPackage Read(string path, Func<Stream> open, (DateTime, long) version)
    {
        using var stream = open();
        var assets = PackageFormat.Read(stream) ?? throw new AssetException($"The package {path} is damaged.");
        return Opened[path] = new AssetPackage(assets, version);
    }

    private object Decode(Entry asset)
    {
        lock (_entries)
            return asset.Decode();
    }

    private static FileInfo? FindFile(string path)
    {
        var file = new FileInfo(path);
        if (file.Exists)
            return file;
        return FindIgnoringCase(file.FullName) is { } found && File.Exists(found) ? new FileInfo(found) : null;
    }

    private static string? FindIgnoringCase(string path)
    {
        if (Path.Exists(path))
            return path;
        if (Path.GetDirectoryName(path) is not { } parent || FindIgnoringCase(parent) is not { } folder)
            return null;
        var name = Path.GetFileName(path);
        return Directory.Exists(folder)
            ? Directory
                .EnumerateFileSystemEntries(folder)
                .FirstOrDefault(entry => Path.GetFileName(entry).Equals(name, StringComparison.OrdinalIgnoreCase))
            : null;
    }
}
