namespace Fernreach.Engine.Assets;

/// <summary>Where the compiled content is: beside a published executable, or in the build output of a working copy.</summary>
public static class Installation
{
    public const string PackageFileName = "game";
    public const string PackagedFolderName = PackageFileName + "!assets";
    public const string BuiltInFolderName = "builtin";

    /// <summary>The file that holds those of both folders in a published game, where they would be thousands.</summary>
    public const string PackedFileName = "files";

    private static Lazy<PackedFiles?> _packed = new(OpenPacked);

    public static string Root
    {
        get;
        set => (field, _packed) = (value, new(OpenPacked));
    } = Locate();

    /// <summary>False when the program has been started without the folder that belongs to it.</summary>
    public static bool IsComplete => File.Exists(PackageFile);

    internal static PackedFiles? Packed => _packed.Value;

    /// <summary>The application package, a zip file. Its path followed by "!assets" is <see cref="PackagedFolder"/>.</summary>
    public static string PackageFile => Path.Combine(Root, PackageFileName);

    /// <summary>The files that ship with the game and that a downloaded copy may replace.</summary>
    public static string PackagedFolder => Path.Combine(Root, PackagedFolderName);

    public static string BuiltInFolder => Path.Combine(Root, BuiltInFolderName);

    private static PackedFiles? OpenPacked()
    {
        var path = Path.Combine(Root, PackedFileName);
        return File.Exists(path) ? new PackedFiles(path) : null;
    }

    private static string Locate()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var candidate = Path.Combine(folder.FullName, "content");
            if (File.Exists(Path.Combine(candidate, PackageFileName)))
                return candidate;
        }
        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
