using Fernreach.Content.Pipeline;

namespace Fernreach.Dev;

/// <summary>The working copy that this build was made from.</summary>
public static class Repository
{
    public static SourceTree Sources => new(Path.GetFullPath(Path.Combine(Installation.Root, "../..")));
}
