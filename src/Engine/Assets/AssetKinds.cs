/*
 * Maps the kind stored with an asset to the function that builds its object. AssetPackage calls
 * Decode when an entry is first needed and keeps the result.
 */
using System.Collections.Concurrent;
using System.Text;

namespace Fernreach.Engine.Assets;

/// <summary>The decoders that turn stored assets into objects. Layers above the engine register their own at start-up.</summary>
public static class AssetKinds
{
    public const string Bytes = "bytes";
    public const string Text = "text";

    private static readonly ConcurrentDictionary<string, Func<AssetData, object>> Decoders = new()
    {
        [Bytes] = asset => asset.Bytes,
        [Text] = asset => Encoding.UTF8.GetString(asset.Bytes),
        [ModelFile.Kind] = asset => ModelFile.Read(asset.Bytes),
        [PackageManifest.Kind] = asset => PackageManifest.Read(asset.Bytes),
        [SoundClip.Kind] = SoundClip.Read,
    };

    /// <summary>
    /// Registering a kind again replaces its decoder, built-in ones included, but entries already
    /// decoded keep their object.
    /// </summary>
    public static void Register(string kind, Func<AssetData, object> decode) => Decoders[kind] = decode;

    internal static object Decode(AssetData asset)
    {
        // Kinds must match in case, unlike asset names.
        if (!Decoders.TryGetValue(asset.Kind, out var decode))
            throw new AssetException($"The asset \"{asset.Name}\" is of the unknown kind \"{asset.Kind}\".");
        return decode(asset);
    }
}
