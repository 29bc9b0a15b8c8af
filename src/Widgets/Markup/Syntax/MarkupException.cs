namespace Fernreach.Widgets.Markup.Syntax;

/// <summary>The place in a source file where something was written.</summary>
public readonly record struct SourceLine(string File, int Line)
{
    public MarkupException Error(string message) => new(this, message);

    public override string ToString() => $"{File}:{Line}";
}

/// <summary>A mistake in a template, the kit or the theme. The message starts with its file and line.</summary>
public sealed class MarkupException(SourceLine place, string problem) : Exception($"{place}: {problem}")
{
    public SourceLine Place => place;
    public string Problem => problem;
}
