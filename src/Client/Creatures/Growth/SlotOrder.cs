namespace Fernreach.Client.Creatures.Growth;

/// <summary>The orders in which the growth panels list creatures.</summary>
internal static class SlotOrder
{
    /// <summary>Lets the player choose the order, which is by quality at first.</summary>
    /// <returns>Puts a new list into the chosen order.</returns>
    public static Action Offer(DropDown select, Action byQuality, Action byLevel, Action byStars)
    {
        Action[] orders = [byQuality, byLevel, byStars];
        select.Items = ["GROWTH_SORT_Quality", "GROWTH_SORT_Lv", "GROWTH_SORT_Star"];
        select.Index = 0;
        select.Changed = _ => Apply();
        return Apply;

        void Apply() => orders[select.Index]();
    }

    /// <summary>The grid goes by its children's names, so these carry the new order.</summary>
    public static void Sort(List<JxUICharacterBaseSlot> slots, Grid grid, Action<List<JxUICharacterBaseSlot>> order)
    {
        order(slots);
        foreach (var (index, slot) in slots.Index())
            slot.Object.Name = $"slot{index:d3}";
        grid.Arrange();
    }
}
