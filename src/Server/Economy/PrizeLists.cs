namespace Fernreach.Server.Economy;

/// <summary>Reads drops as lists of prizes.</summary>
public static class PrizeLists
{
    public static List<JxLocalItemDrop.DropInfo> Prizes(this GameTables tables, int dropId) =>
        tables.Drop(dropId)!.m_dropInfoList;

    public static ItemMsg Stack(this JxLocalItemDrop.DropInfo prize) => Inventory.Stack(prize.m_itemId, prize.m_amount);

    public static List<ItemMsg> Stacks(this GameTables tables, int dropId) => tables.Prizes(dropId).ConvertAll(Stack);

    /// <summary>Picks one of the choices, each as often as its weight says.</summary>
    public static T Draw<T>(this Random random, IReadOnlyList<T> choices, Func<T, double> weight)
    {
        double left = random.NextDouble() * choices.Sum(weight);
        return choices.FirstOrDefault(choice => (left -= weight(choice)) < 0, choices[^1]);
    }

    /// <summary>Picks one prize, taking the chances as weights.</summary>
    public static ItemMsg Draw(this Random random, IReadOnlyList<JxLocalItemDrop.DropInfo> prizes) =>
        random.Draw(prizes, prize => prize.m_dropRate).Stack();
}
