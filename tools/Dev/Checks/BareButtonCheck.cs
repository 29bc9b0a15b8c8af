/*
 * Walks every object of every template and reports a button whose hit box has an empty tip and for
 * which IconOfBare returns an icon.
 */
namespace Fernreach.Dev.Checks;

/// <summary>Finds buttons that show nothing but an icon and tell a resting pointer nothing either.</summary>
public sealed class BareButtonCheck : IContentCheck
{
    public void Run(CheckReport report)
    {
        foreach (var part in Templates.Paths.SelectMany(PartsOf))
            if (part.Get<Button>() != null && part.Get<HitBox>() is { Tip: "" } && IconOfBare(part) is { } icon)
                report.Faults.Add($"{part.Path}: {icon} has no text ICON_..., and the button no tip.");
    }

    private static IEnumerable<SceneObject> PartsOf(string path)
    {
        try
        {
            // A template that does not parse contributes no parts, so the check carries on with
            // the others.
            return Templates.Find(path)!.Prototype.Subtree();
        }
        catch (MarkupException)
        {
            // TemplateCheck says what is wrong with it.
            return [];
        }
    }

    /// <summary>
    /// Null means there is nothing to report: the button has a label, even an inactive one, or no
    /// "icon_" sprite, or at least one icon with a known meaning. Otherwise the first icon is
    /// named.
    /// </summary>
    private static string? IconOfBare(SceneObject button)
    {
        if (button.GetInChildren<Label>(includeInactive: true) != null)
            return null;
        var icons = button
            .GetAllInChildren<Sprite>(includeInactive: true)
            .Select(sprite => sprite.SpriteName)
            .Where(name => name.StartsWith("icon_", StringComparison.Ordinal))
            .ToList();
        return icons.Exists(icon => RestingTip.MeaningOf(icon) != null) ? null : icons.FirstOrDefault();
    }
}
