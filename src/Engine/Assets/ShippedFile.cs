namespace Fernreach.Engine.Assets;

/// <summary>
/// Reads files by path, wherever they are: those of the <see cref="Installation"/> may be packed into one, and all
/// others lie in their folders.
/// </summary>
public static class ShippedFile
{
    public static bool Exists(string path) => IsPacked(path) || File.Exists(path);

    public static byte[] ReadAllBytes(string path)
    {
        using var packed = OpenPacked(path);
        if (packed is null)
            return File.ReadAllBytes(path);
        var bytes = new byte[packed.Length];
        packed.ReadExactly(bytes);
        return bytes;
    }

    internal static bool IsPacked(string path) =>
        Installation.Packed is { } files && NameOf(path) is { } name && files.Has(name);

    internal static Stream? OpenPacked(string path) =>
        Installation.Packed is { } files && NameOf(path) is { } name ? files.Open(name) : null;

    private static string? NameOf(string path)
    {
        path = Path.GetFullPath(path);
        return path.StartsWith(Installation.Root, StringComparison.Ordinal)
            ? path[Installation.Root.Length..].Replace('\\', '/').TrimStart('/')
            : null;
    }
}
