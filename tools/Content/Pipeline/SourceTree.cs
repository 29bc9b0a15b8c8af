using System.Security.Cryptography;
using System.Text;

namespace Fernreach.Content.Pipeline;

/// <summary>The repository as the compiler reads it.</summary>
public sealed class SourceTree(string root)
{
    /// <summary>The file at <paramref name="path"/>, or the files anywhere below that folder, in a fixed order.</summary>
    public List<SourceFile> Files(string path, string pattern = "*")
    {
        var full = Path.Combine(root, path);
        var found =
            File.Exists(full) ? [full]
            : Directory.Exists(full) ? Directory.GetFiles(full, pattern, SearchOption.AllDirectories)
            : [];
        return
        [
            .. found
                .Select(file => new SourceFile(file, Path.GetRelativePath(root, file).Replace('\\', '/')))
                .OrderBy(file => file.RelativePath, StringComparer.Ordinal),
        ];
    }

    /// <summary>A digest of the names and bytes of everything at the given paths.</summary>
    public string Fingerprint(IEnumerable<string> paths)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA1);
        foreach (var file in paths.SelectMany(path => Files(path)))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(file.RelativePath));
            hash.AppendData(File.ReadAllBytes(file.FullPath));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}
