namespace Fernreach.Client.App.Updates;

/// <summary>Joins names that come from a server or an archive to a folder without letting them leave it.</summary>
public static class SafePath
{
    /// <summary>The full path of <paramref name="name"/> below <paramref name="folder"/>, or null if it lies elsewhere.</summary>
    public static string? Inside(string folder, string? name)
    {
        if (string.IsNullOrEmpty(name) || name.Contains('\0'))
            return null;
        var root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        var path = Path.GetFullPath(name.Replace('\\', '/'), root);
        return path.Length > root.Length && path.StartsWith(root, StringComparison.Ordinal) ? path : null;
    }
}
