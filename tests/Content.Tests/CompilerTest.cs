namespace Fernreach.Content.Tests;

/// <summary>Tests that write a few sources into a folder of their own and compile them.</summary>
public abstract class CompilerTest : IDisposable
{
    protected string Root { get; } = Directory.CreateTempSubdirectory("fernreach-content").FullName;

    protected string Packaged => $"{Root}/out/{Installation.PackagedFolderName}";

    public void Dispose() => Directory.Delete(Root, recursive: true);

    protected void Write(string path, params string[] lines)
    {
        Directory.CreateDirectory(Path.GetDirectoryName($"{Root}/{path}")!);
        File.WriteAllText($"{Root}/{path}", string.Join('\n', lines));
    }

    /// <returns>The errors.</returns>
    protected List<string> Run(params IContentStep[] steps) =>
        new ContentCompiler(new SourceTree(Root), $"{Root}/out", $"{Root}/cache", TextWriter.Null).Compile([.. steps]);

    /// <summary>Compiles the tables with these hooks only, so that a few rows make a whole data set.</summary>
    protected List<string> RunTables(params ITableHook[] hooks) => Run(new SomeHooks(hooks));

    private sealed class SomeHooks(ITableHook[] hooks) : IContentStep
    {
        public IEnumerable<string> Inputs => [];

        public void Build(ContentBuild build) => new TableBuild(build).Run([.. hooks]);
    }
}
