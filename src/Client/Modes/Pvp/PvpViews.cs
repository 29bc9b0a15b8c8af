namespace Fernreach.Client.Modes.Pvp;

/// <summary>What the windows of the contests draw alike.</summary>
public static class PvpViews
{
    public static string BadgeOf(int level) => level > 0 ? $"40010000{level}N" : "";

    /// <summary>A place in a ranking, where 0 is none.</summary>
    public static string PlaceText(int ranking) => ranking > 0 ? $"{ranking}" : Localization.Get("ACTIVITY_TITLE_512");

    /// <summary>Replaces a grid's content by six creature slots, empty beyond the team's end.</summary>
    public static void ShowTeam(this Grid grid, IReadOnlyList<Card> team) =>
        grid.ShowCreatures(team, FormationText.Places);

    public static List<JxUICharacterBaseSlot> ShowCreatures(this Grid grid, IReadOnlyList<Card> cards, int places)
    {
        grid.Object.DestroyChildren();
        List<JxUICharacterBaseSlot> slots = [];
        for (int place = 0; place < places; place++)
        {
            var slot = JxUICharacterBaseSlot.Create(cards.ElementAtOrDefault(place), grid.Object);
            slot.Object.Name = $"slot_{place:d2}";
            slot.HideNameLabel(true);
            slot.SetLongPressable(false);
            slots.Add(slot);
        }
        grid.Arrange();
        return slots;
    }

    /// <summary>Replaces a grid's content by the icons of a drop.</summary>
    public static void ShowDrop(this Grid grid, int dropId)
    {
        grid.Object.DestroyChildren();
        foreach (var stack in GoodsOf(dropId))
            JxRegnRun.Create(grid.Object, stack);
        grid.Arrange();
    }

    public static IEnumerable<ItemMsg> GoodsOf(int dropId) =>
        TaskDisplay.Stacks(JxItemDataMgr.SharedInstance.GetDropInfo(dropId)?.m_dropInfoList ?? []);
}
