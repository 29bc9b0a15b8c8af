namespace Fernreach.Client.Ui.Lists;

/// <summary>Makes rows, cells and badges from a pattern that lies hidden in a template.</summary>
public static class Patterns
{
    /// <summary>A shown copy that keeps the pattern's place and scale.</summary>
    public static SceneObject ShowCopy(this SceneObject pattern, SceneObject? parent, string? name = null) =>
        Show(pattern.Instantiate(parent), name);

    /// <inheritdoc cref="ShowCopy(SceneObject, SceneObject?, string?)"/>
    public static T ShowCopy<T>(this T pattern, SceneObject? parent, string? name = null)
        where T : Component
    {
        var copy = pattern.Instantiate(parent);
        Show(copy.Object, name);
        return copy;
    }

    /// <summary>A shown copy at its parent's origin, at scale one.</summary>
    public static SceneObject CopyUnder(this SceneObject pattern, SceneObject parent, string? name = null) =>
        Show(pattern.Instantiate(parent).AttachTo(parent), name);

    private static SceneObject Show(SceneObject copy, string? name)
    {
        copy.Name = name ?? copy.Name;
        copy.SetActive(true);
        return copy;
    }
}
