namespace Fernreach.Dev.Checks;

/// <summary>Verifies that no picture of the gallery would overwrite another.</summary>
public sealed class GalleryCheck : IContentCheck
{
    public void Run(CheckReport report)
    {
        foreach (var (name, count) in GalleryEntry.All().CountBy(entry => entry.Name))
        {
            if (count > 1)
                report.Faults.Add($"tools/Dev/Gallery: {count} entries are called {name}");
        }
    }
}
