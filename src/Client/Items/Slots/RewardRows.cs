namespace Fernreach.Client.Items.Slots;

/// <summary>Shows a reward as a row of item icons.</summary>
public static class RewardRows
{
    /// <summary>Replaces the grid's content by one icon for each stack.</summary>
    public static void ShowRewards(this Grid grid, IEnumerable<ItemMsg> stacks)
    {
        grid.Object.DestroyChildren();
        foreach (var stack in stacks)
            JxRegnRun.Create(grid.Object, stack);
        grid.Arrange();
    }
}
