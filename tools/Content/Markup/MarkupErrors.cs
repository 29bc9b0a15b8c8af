namespace Fernreach.Content.Markup;

/// <summary>Reports what the markup reader finds as mistakes of the content build.</summary>
public static class MarkupErrors
{
    public static void TryMarkup(this ContentBuild build, Action work)
    {
        try
        {
            work();
        }
        catch (MarkupException error)
        {
            build.Report(new(error.Place.File, error.Place.Line, error.Problem));
        }
    }
}
