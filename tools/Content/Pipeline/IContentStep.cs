namespace Fernreach.Content.Pipeline;

/// <summary>
/// One kind of content. Every class that implements this is found and run, in parallel with the others, whenever one of
/// its inputs has changed. What it wrote last time and does not write again is removed.
/// </summary>
public interface IContentStep
{
    /// <summary>
    /// The files and folders, from the repository root, that decide the output: the sources, and any code that the step
    /// leans on outside its own folder of this project (which always counts).
    /// </summary>
    IEnumerable<string> Inputs { get; }

    void Build(ContentBuild build);
}
