namespace Fernreach.Client.Ui.Lists;

/// <summary>Fills a grid with copies of a hidden pattern.</summary>
public static class GridFilling
{
    /// <summary>Appends a shown copy. The grid arranges itself at the end of the frame.</summary>
    public static T AddCopy<T>(this Grid grid, SceneObject pattern)
        where T : Component
    {
        var copy = pattern.CopyUnder(grid.Object);
        grid.ArrangeLater();
        return copy.Require<T>();
    }

    /// <summary>Removes the rows, and keeps the hidden pattern that lies among them.</summary>
    public static void DropCopies(this Grid grid, SceneObject pattern)
    {
        foreach (var row in grid.Object.Children.Where(row => row != pattern))
            row.Destroy();
    }

    /// <summary>Appends a shown, named copy that keeps the pattern's scale.</summary>
    public static SceneObject AddRow(this Grid grid, SceneObject pattern, string name)
    {
        var row = pattern.ShowCopy(grid.Object, name);
        grid.ArrangeLater();
        return row;
    }
}
