using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Fernreach.Content.Pipeline;

/// <summary>What a step reads from and writes to. Safe to use from several threads.</summary>
public sealed class ContentBuild(SourceTree sources, string outputFolder, string cacheFolder, string codeFingerprint)
{
    /// <summary>The packaged folder of the templates and effects that the manifest lists.</summary>
    public const string ListedFolder = "/AssetBundles/AllABS/";

    private const string DataFolder = "/Xml/RC2/";

    /// <summary>Review mode and the substitute models each read a data folder of their own. Ours all hold the same.</summary>
    private static readonly string[] DataFolders = [DataFolder, "/Xml/RC3/", "/Xml/RC4/"];

    private readonly ConcurrentDictionary<string, bool> _written = [];
    private readonly ConcurrentDictionary<string, string[]> _listed = [];
    private readonly ConcurrentDictionary<string, bool> _unpacked = [];
    private readonly ConcurrentQueue<string> _errors = [];

    public SourceTree Sources => sources;

    internal List<string> Errors => [.. _errors.Order()];

    /// <summary>The files below a folder such as "content/models", in a fixed order.</summary>
    public List<SourceFile> Files(string folder, string pattern = "*") => sources.Files(folder, pattern);

    /// <summary>Works through items in parallel. A mistake in one is reported and does not hide those in the others.</summary>
    public void ForEach<T>(IEnumerable<T> items, Action<T> compile) =>
        Parallel.ForEach(items, item => Try(() => compile(item)));

    /// <summary>Runs <paramref name="work"/>, reporting instead of throwing a mistake in a source.</summary>
    public void Try(Action work)
    {
        try
        {
            work();
        }
        catch (ContentException error)
        {
            Report(error);
        }
    }

    /// <summary>Fails the build, but lets the step go on to find more mistakes.</summary>
    public void Report(ContentException error) => _errors.Enqueue(error.Message);

    /// <summary>Ships a file under a name such as "/Xml/RC2/items.pb".</summary>
    /// <param name="unpack">Also puts it in the archive that the first run unpacks into the player's data folder.</param>
    public void WriteFile(string name, byte[] bytes, bool unpack = false)
    {
        foreach (var copy in DataFolders.Select(folder => name.Replace(DataFolder, folder).TrimStart('/')).Distinct())
        {
            Write($"{Installation.PackagedFolderName}/{copy}", bytes);
            if (unpack)
                _unpacked[copy] = true;
        }
    }

    /// <summary>Ships a package under a name such as "/AssetBundles/Atlases/ItemAtlas_01.assetbundle".</summary>
    public void WritePackage(string name, params IReadOnlyList<AssetData> assets) =>
        WriteFile(name, PackageFormat.Write(assets));

    /// <summary>Ships a package in <see cref="ListedFolder"/> and enters it in the manifest.</summary>
    public void WriteListedPackage(
        string package,
        IReadOnlyList<AssetData> assets,
        params IEnumerable<string> dependencies
    )
    {
        package = package.ToLowerInvariant();
        WritePackage(ListedFolder + package, assets);
        _listed[package] = [.. dependencies.Select(name => name.ToLowerInvariant())];
    }

    /// <summary>Ships an asset that <see cref="BuiltInAssets"/> finds under the asset's name.</summary>
    public void WriteBuiltIn(AssetData asset) =>
        Write($"{Installation.BuiltInFolderName}/{BuiltInAssets.FileNameOf(asset.Name)}", PackageFormat.Write(asset));

    /// <summary>
    /// The result of slow work, remembered between builds. <paramref name="key"/> must hold everything that decides the
    /// result, such as the source's text, except the step's own code.
    /// </summary>
    public byte[] Cached(string key, Func<byte[]> compute)
    {
        var digest = SHA1.HashData(Encoding.UTF8.GetBytes(codeFingerprint + key));
        var path = Path.Combine(cacheFolder, Convert.ToHexStringLower(digest));
        if (File.Exists(path))
            return File.ReadAllBytes(path);
        var bytes = compute();
        OutputFile.Write(path, bytes);
        return bytes;
    }

    internal StepRecord Record(string fingerprint) =>
        new(fingerprint, [.. _written.Keys], new(_listed), [.. _unpacked.Keys]);

    private void Write(string path, byte[] bytes)
    {
        if (!_written.TryAdd(path, true))
            throw new ContentException(path, 1, "two sources produce this file");
        OutputFile.Write(Path.Combine(outputFolder, path), bytes);
    }
}
