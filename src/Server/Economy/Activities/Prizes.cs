namespace Fernreach.Server.Economy.Activities;

public static class Prizes
{
    /// <summary>Stacks in the form in which a message shows a prize.</summary>
    public static DropItems Of(IEnumerable<ItemMsg> stacks)
    {
        DropItems prize = new();
        prize.rewardItems.AddRange(stacks);
        return prize;
    }
}
