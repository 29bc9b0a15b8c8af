namespace Fernreach.Tables.Economy;

/// <summary>A shelf of the adventurer shop: a drop whose amounts are the prices, in one currency.</summary>
public sealed record ShopShelf(int DropId, ItemId Currency)
{
    public static IReadOnlyList<ShopShelf> All { get; } =
    [new(300600030, ItemId.E_GOLD), new(300600031, ItemId.E_CRYSTAL)];
}
