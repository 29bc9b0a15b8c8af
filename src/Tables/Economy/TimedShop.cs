namespace Fernreach.Tables.Economy;

/// <summary>
/// A shop that draws a few offers from its shelves and renews them by the clock. A shelf is a drop whose amounts are the
/// sizes of the stacks; their prices follow from the items' rows.
/// </summary>
/// <param name="Allowance">The privilege that limits the early renewals of a day.</param>
/// <param name="RenewalPrice">The column that prices them, in <paramref name="RenewalCurrency"/>.</param>
public sealed record TimedShop(
    VipTypePermission Allowance,
    VipTypePermission RenewalPrice,
    ItemId RenewalCurrency,
    IReadOnlyList<ShopShelf> Shelves
)
{
    /// <summary>A shop asks this many times what the backpack pays.</summary>
    private const int Margin = 4;

    private static readonly Dictionary<ItemId, int> WorthInGold = new()
    {
        [ItemId.E_GOLD] = 1,
        [ItemId.E_CRYSTAL] = 100,
        [ItemId.E_PVP_BOOK] = 25,
        [ItemId.E_REAL_PVP_REWARD] = 50,
        [ItemId.E_STAR_CLASTIC] = 50,
    };

    public static TimedShop Vip { get; } =
        new(
            VipTypePermission.E_VIPSHOP,
            VipTypePermission.E_VIPSHOP,
            ItemId.E_CRYSTAL,
            [new(300600860, ItemId.E_GOLD), new(300600861, ItemId.E_CRYSTAL)]
        );

    public static TimedShop Honour { get; } =
        new(
            VipTypePermission.E_ARENASHOP,
            VipTypePermission.E_ARENASHOP,
            ItemId.E_PVP_BOOK,
            [new(300600862, ItemId.E_PVP_BOOK)]
        );

    public static TimedShop Medal { get; } =
        new(
            VipTypePermission.E_REAL_PVP_SHOP,
            VipTypePermission.E_ZODIACSHOP,
            ItemId.E_REAL_PVP_REWARD,
            [new(300600863, ItemId.E_REAL_PVP_REWARD)]
        );

    public static TimedShop Material { get; } =
        new(
            VipTypePermission.E_MATERIAL_SHOP,
            VipTypePermission.E_MATERIAL_SHOP,
            ItemId.E_CRYSTAL,
            [new(300600864, ItemId.E_GOLD), new(300600865, ItemId.E_CRYSTAL)]
        );

    public static TimedShop Wild { get; } =
        new(
            VipTypePermission.E_ZODIAC,
            VipTypePermission.E_ZODIAC,
            ItemId.E_CRYSTAL,
            [new(300600866, ItemId.E_STAR_CLASTIC)]
        );

    /// <summary>The Wandering Trader. His list lasts for a visit and is never renewed early, so his allowance only tells his stock from the others'.</summary>
    public static TimedShop Trader { get; } =
        new(
            VipTypePermission.E_TRADE,
            VipTypePermission.E_TRADE,
            ItemId.E_CRYSTAL,
            [new(300600867, ItemId.E_GOLD), new(300600868, ItemId.E_CRYSTAL)]
        );

    public static IReadOnlyList<TimedShop> OpenToAll { get; } = [Material, Wild, Honour, Medal];

    public static IReadOnlyList<TimedShop> All { get; } = [Vip, Trader, .. OpenToAll];

    /// <summary>What one of a shop's currency is worth in gold; 0 for what no shop takes.</summary>
    public static int WorthOf(int currency) => WorthInGold.GetValueOrDefault((ItemId)currency);

    public static int PriceOf(JxLocalItemInfo item, int count, ItemId currency) =>
        Math.Max(1, Margin * item.m_sellPrice * count / WorthInGold[currency]);
}
