namespace Fernreach.Server.App.Updates;

/// <summary>
/// The archives on offer: "update-N.zip" (resource updates) and "extra-N.zip" (what a small package leaves out) in the
/// server's downloads folder, N being the version that the archive brings.
/// </summary>
public static class ResourcePackages
{
    public const string Updates = "update-";
    public const string Extras = "extra-";
    public const string UrlPath = "/downloads";

    public static string FolderOf(ServerOptions options) => Path.Combine(options.DataFolder, "downloads");

    /// <summary>The archives of one kind, oldest first.</summary>
    public static IEnumerable<(int Version, string FileName)> List(ServerOptions options, string kind)
    {
        var folder = new DirectoryInfo(FolderOf(options));
        return (folder.Exists ? folder.GetFiles(kind + "*.zip") : [])
            .Select(file =>
                (
                    Version: int.TryParse(Path.GetFileNameWithoutExtension(file.Name)[kind.Length..], out var version)
                        ? version
                        : 0,
                    FileName: file.Name
                )
            )
            .Where(archive => archive.Version > 0)
            .Order();
    }
}
