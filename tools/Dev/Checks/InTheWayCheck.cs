namespace Fernreach.Dev.Checks;

/// <summary>Finds screens that lie over the windows without being marked as in the player's way: news would come while they are read.</summary>
public sealed class InTheWayCheck : IContentCheck
{
    /// <summary>What is always on screen lies no higher than this.</summary>
    private const float HighestWorldDepth = 7;

    public void Run(CheckReport report)
    {
        foreach (var path in Templates.Paths)
            if (ScreensOf(path).Exists(screen => !screen.InTheWay && screen.Camera.Depth > HighestWorldDepth))
                report.Faults.Add($"{path}: the screen lies over the windows, and needs in-the-way=\"true\".");
    }

    private static List<WindowRoot> ScreensOf(string path)
    {
        try
        {
            return Templates.Find(path)!.Prototype.GetAllInChildren<WindowRoot>(includeInactive: true);
        }
        catch (MarkupException)
        {
            // TemplateCheck says what is wrong with it.
            return [];
        }
    }
}
