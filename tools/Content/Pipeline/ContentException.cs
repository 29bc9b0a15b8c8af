namespace Fernreach.Content.Pipeline;

/// <summary>A mistake in a source, worded as compilers do so that builds and editors link to the line.</summary>
public sealed class ContentException(string file, int line, string problem)
    : Exception($"{file}({line}): error CONTENT: {problem}");
