namespace Fernreach.Content.Pipeline;

/// <param name="FullPath">Where the file is.</param>
/// <param name="RelativePath">Its path from the repository root, with forward slashes.</param>
public sealed record SourceFile(string FullPath, string RelativePath)
{
    /// <summary>The file name without its extension.</summary>
    public string Name => Path.GetFileNameWithoutExtension(FullPath);

    public string ReadText() => File.ReadAllText(FullPath);

    public string[] ReadLines() => File.ReadAllLines(FullPath);

    public ContentException Error(int line, string problem) => new(RelativePath, line, problem);
}
