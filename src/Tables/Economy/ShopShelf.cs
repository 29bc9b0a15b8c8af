namespace Fernreach.Tables.Economy;

/// <summary>A shelf of a shop: a drop that lists the wares which are sold for one currency.</summary>
public sealed record ShopShelf(int DropId, ItemId Currency)
{
    /// <summary>What a bargain of the adventurer shop costs, of its usual price.</summary>
    public const int BargainPercent = 80;

    /// <summary>The shelves of the adventurer shop, whose amounts are the prices.</summary>
    public static IReadOnlyList<ShopShelf> All { get; } =
    [new(300600030, ItemId.E_GOLD), new(300600031, ItemId.E_CRYSTAL)];
}
