namespace Fernreach.Dev.Checks;

/// <summary>A tutorial step waits for ever on a wrong path, so each must lead to something that a template makes.</summary>
public sealed class TutorialCheck : IContentCheck
{
    private const string CopyMark = "(Clone)";

    public void Run(CheckReport report)
    {
        var objects = Templates.Paths.SelectMany(ObjectsOf).ToLookup(found => found.Name);
        foreach (var step in GameTables.Load(Installation.PackagedFolder).Guide.m_stepList)
        {
            var path = step.m_compenontPath;
            if (path.Split('/') is not [var first, .. var rest] || !objects[first].Any(start => Leads(start, rest)))
                report.Faults.Add($"content/tables: tutorial step {step.m_id}: no template has the path '{path}'");
        }
    }

    private static IEnumerable<SceneObject> ObjectsOf(string template)
    {
        try
        {
            return Templates.Find(template)!.Prototype.Subtree(includeInactive: true);
        }
        catch (MarkupException)
        {
            // The check of the templates reports it.
            return [];
        }
    }

    private static bool Leads(SceneObject from, string[] names) =>
        names is not [var next, .. var rest]
        || from.Children.Any(child => child.Name == next && Leads(child, rest))
        || (rest is [] && from.Get<Grid>() != null && IsCellName(next, from));

    /// <summary>Code fills a grid with copies of a template or of a model cell nearby, and may number them. The tiles of the mode hub have the names of their styles.</summary>
    private static bool IsCellName(string name, SceneObject grid)
    {
        if (!name.EndsWith(CopyMark))
            return name is [.., >= '0' and <= '9'] || Enum.TryParse<enEnterWinStyle>(name, out _);
        var original = name[..^CopyMark.Length];
        return Templates.Find(original) != null || grid.Root.FindDeep(original) != null;
    }
}
