/*
 * Chooses one job by the number and first word of the arguments, and returns 0 when it is done, 1
 * when compiling found errors and 2 when no pattern fits.
 */
using System.IO.Compression;

switch (args)
{
    // What scripts/publish needs beyond the compiled content.
    case ["pack", var file, .. var folders]:
        PackedFiles.Write(file, folders);
        return 0;
    case ["zip", var file, var folder]:
        ZipFile.CreateFromDirectory(folder, file, CompressionLevel.Optimal, includeBaseDirectory: true);
        return 0;
    case ["mac-icon", var repository, var file]:
        File.WriteAllBytes(file, MacIcon.Draw(new SourceTree(Path.GetFullPath(repository))));
        return 0;
    case ["licenses", var packages, var texts, var file]:
        File.WriteAllText(file, LicenseList.Write(File.ReadAllLines(packages), texts));
        return 0;
    // Tried after the named jobs: "pack out" packs no folders, but "zip out" is too short for zip
    // and so compiles a repository called "zip".
    case [var repository, var output]:
        return Compile(repository, Path.TrimEndingDirectorySeparator(Path.GetFullPath(output)));
    default:
        Console.Error.WriteLine("usage: Fernreach.Content REPOSITORY OUTPUT");
        return 2;
}

static int Compile(string repository, string output)
{
    // Compile's caller has trimmed the trailing separator, so the default for "out/" lies beside
    // the output as "out-cache", not inside it.
    var cache = Environment.GetEnvironmentVariable("FERNREACH_CONTENT_CACHE") ?? output + "-cache";
    var compiler = new ContentCompiler(new SourceTree(Path.GetFullPath(repository)), output, cache, Console.Out);
    var errors = compiler.Compile(ContentCompiler.FindSteps());
    errors.ForEach(Console.Error.WriteLine);
    return errors.Count == 0 ? 0 : 1;
}
