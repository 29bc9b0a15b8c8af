using System.Collections.Concurrent;

namespace Fernreach.Engine.Assets;

/// <summary>Assets that are part of the application and never updated, found by path without regard to case.</summary>
public static class BuiltInAssets
{
    private const string Extension = ".asset";
    private static readonly ConcurrentDictionary<string, AssetPackage?> Known = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The asset at a path such as "Effects/UI/Sparkle", or null when there is none of that type.</summary>
    public static T? Load<T>(string path)
        where T : class => Find(path)?.LoadMain<T>();

    public static bool Exists(string path) => Find(path) != null;

    /// <summary>The name, inside the built-in folder, of the file that holds the asset at <paramref name="path"/>.</summary>
    public static string FileNameOf(string path) => path.Trim('/').ToLowerInvariant() + Extension;

    private static AssetPackage? Find(string path) =>
        Known.GetOrAdd(path, static path =>
            AssetPackage.Open(Path.Combine(Installation.BuiltInFolder, FileNameOf(path)))
        );
}
