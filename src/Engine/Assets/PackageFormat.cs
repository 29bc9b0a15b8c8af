/*
 * Writes and reads the layout that AssetPackage loads: a 25-byte header of signature and SHA-1
 * digest, then a count and the assets in order. Read checks the digest of the whole body before it
 * parses any of it, and needs a seekable stream because it hashes to the end and then goes back.
 */
using System.Security.Cryptography;

namespace Fernreach.Engine.Assets;

/// <summary>The bytes of a package: a signature, a digest of the rest, then name, kind and bytes of each asset.</summary>
public static class PackageFormat
{
    private static ReadOnlySpan<byte> Signature => "FRPK\x01"u8;
    private static int HeaderLength => Signature.Length + SHA1.HashSizeInBytes;

    public static byte[] Write(params IReadOnlyList<AssetData> assets)
    {
        using var body = new MemoryStream();
        using var writer = new BinaryWriter(body);
        writer.Write(assets.Count);
        foreach (var asset in assets)
        {
            writer.Write(asset.Name);
            writer.Write(asset.Kind);
            writer.Write(asset.Bytes.Length);
            writer.Write(asset.Bytes);
        }
        var bytes = body.ToArray();
        return [.. Signature, .. SHA1.HashData(bytes), .. bytes];
    }

    /// <summary>The assets in a file, or null when it is not a whole, undamaged package.</summary>
    public static List<AssetData>? Read(Stream file)
    {
        Span<byte> header = stackalloc byte[HeaderLength];
        if (file.ReadAtLeast(header, HeaderLength, throwOnEndOfStream: false) < HeaderLength)
            return null;
        // The stream stands just after the header here, so HashData takes in exactly the body that
        // Write hashed.
        if (!header.StartsWith(Signature) || !header.EndsWith(SHA1.HashData(file)))
            return null;

        file.Position = HeaderLength;
        using var reader = new BinaryReader(file);
        var assets = new List<AssetData>();
        try
        {
            // A count of zero gives an empty list, not null.
            for (var left = reader.ReadInt32(); left > 0; left--)
            {
                var (name, kind, length) = (reader.ReadString(), reader.ReadString(), reader.ReadInt32());
                // Must come before ReadBytes, which returns a shorter array when the stream ends
                // early and throws an exception not caught below when the length is negative.
                if (length < 0 || length > file.Length - file.Position)
                    return null;
                assets.Add(new AssetData(name, kind, reader.ReadBytes(length)));
            }
        }
        catch (Exception error) when (error is IOException or FormatException)
        {
            return null;
        }
        return assets;
    }
}
