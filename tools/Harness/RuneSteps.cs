namespace Fernreach.Harness;

/// <summary>Runes and held items, for journeys and pictures.</summary>
public static class RuneSteps
{
    public static int RuneId(int suit, int slot, int star = 1) => 101000000 + 100 * (suit - 1) + 10 * (star - 1) + slot;

    /// <summary>Gives a creature new runes, already worn. It is the first creature unless another is named.</summary>
    public static void WearRunes(this Player player, int level, int[] runeIds, int creature = 0)
    {
        var (roster, spare) = (player.Get<Roster>(), player.Get<RuneBag>().State.Unworn);
        foreach (var runeId in runeIds)
        {
            player.Get<Inventory>().Grant(runeId, 1);
            spare[^1].runeLevel = level;
            roster.Edit(roster.All[creature].id).runes.Add(spare[^1]);
            spare.RemoveAt(spare.Count - 1);
        }
    }

    /// <summary>Puts an item into the first creature's paws, in place of any other.</summary>
    public static void HoldItem(this Player player, int itemId)
    {
        var roster = player.Get<Roster>();
        var held = roster.Edit(roster.All[0].id).equipments;
        held.Clear();
        held.Add(new() { itemId = itemId, pos = 1 });
    }

    /// <summary>Sets how many of some items the player has.</summary>
    public static void Own(this Player player, params (int ItemId, int Count)[] stacks)
    {
        var inventory = player.Get<Inventory>();
        foreach (var (itemId, count) in stacks)
        {
            inventory.Charge(itemId, inventory.Count(itemId));
            inventory.Grant(itemId, count);
        }
    }

    public static Game OpenRunes(this Game game) =>
        game.Run(() => JxCharacterWindow.Create()).Click("CharacterWindow/Runes").WaitFor("From the runes");

    public static Game OpenWorkshop(this Game game) => game.Click("Research").Click("Workshop").WaitFor("Break down");

    public static Game OpenFormulas(this Game game) => game.Click("Research").Click("Formulas");

    public static Game OpenTraits(this Game game) => game.Run(() => JxCharacterWindow.Create()).Click("Sprite_3");

    public static Game ShowItem(this Game game, int itemId) =>
        game.Run(() => JxShowItemInfoWindow.Create(JxItemDataMgr.SharedInstance.StackOrEmpty(itemId)));
}
