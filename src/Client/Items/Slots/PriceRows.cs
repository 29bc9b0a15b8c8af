namespace Fernreach.Client.Items.Slots;

public static class PriceRows
{
    /// <summary>Replaces the grid's content by one material slot for each stack of a price.</summary>
    public static void ShowPrice(this Grid grid, SceneObject pattern, IEnumerable<(int ItemId, int Count)> price)
    {
        grid.Object.DestroyChildren();
        foreach (var (itemId, count) in price)
            grid.AddCopy<JxUIBreakMatSlot>(pattern).Create(JxItemDataMgr.SharedInstance.StackOrEmpty(itemId), count);
        grid.Arrange();
    }
}
