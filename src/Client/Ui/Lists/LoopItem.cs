namespace Fernreach.Client.Ui.Lists;

/// <summary>One row of a loop list, with a fixed number of cells that are made once and bound again and again.</summary>
public sealed class LoopItem : Component
{
    public Grid ItemGrid = null!;

    public static LoopItem Create(SceneObject parent, string prefabName, int count, int width)
    {
        var row = new SceneObject("LoopItem", parent).Add<LoopItem>();
        row.Init(prefabName, count, width);
        return row;
    }

    public void Init(string prefabName, int count, int width)
    {
        ItemGrid ??= new SceneObject("ItemGrid", Object).Add<Grid>();
        // Cells keep their columns when others are hidden, so the grid never lays them out.
        ItemGrid.Enabled = false;
        if (count == 0)
            return;
        ItemGrid.CellWidth = width;
        for (var column = 0; column < count; column++)
            ResourceMgr
                .CreateUiPrefab(prefabName)
                ?.AttachTo(ItemGrid.Object).LocalPosition = new Vector3(width * column, 0, 0);
    }

    public void Show() => Object.IsActive = true;

    public void Hide()
    {
        Object.IsActive = false;
        HideCells();
    }

    public void HideCells()
    {
        foreach (var cell in ItemGrid.Object.Children)
            cell.IsActive = false;
    }

    /// <summary>The components of a kind on the cells, in order.</summary>
    public List<T> GetChild<T>()
        where T : class => [.. ItemGrid.Object.Children.Select(cell => cell.Get<T>()).OfType<T>()];

    /// <summary>Shows a line of data: binds one cell per element and hides the others. No data hides the row.</summary>
    public void Fill<TItem, TData>(List<TData>? line, Callback<TItem, TData>? bind)
        where TItem : Component
    {
        // Its cells are the same ones as before, and a click was meant for what they showed.
        Pointer.ForgetPressOn(Object);
        if (line is not { Count: > 0 })
        {
            Hide();
            return;
        }
        Show();
        foreach (var (column, cell) in GetChild<TItem>().Index())
        {
            var isUsed = column < line.Count && line[column] is not null;
            if (isUsed)
                bind?.Invoke(cell, line[column]);
            cell.SetActive(isUsed);
        }
    }
}
