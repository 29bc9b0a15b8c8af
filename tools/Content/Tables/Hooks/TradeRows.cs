namespace Fernreach.Content.Tables.Hooks;

/// <summary>
/// Prices every item and species for the auction house, and binds what may not be traded. A row that states its own
/// <c>startingPrice</c> or <c>isBinding</c> keeps it.
/// </summary>
public sealed class TradeRows : ITableHook
{
    /// <summary>Below this a step of the price would be 0.</summary>
    private const int LeastPrice = 20;
    private const int PercentOfSellPrice = 150;
    private const int GoldPerCrystal = 150;

    private static readonly int[] PriceByRarity = [200, 400, 700, 1200, 3500, 10000];

    /// <summary>After every item row.</summary>
    public int Order => 960;

    public void Derive(TableBuild build)
    {
        foreach (
            var item in build.Tables.Items.m_itemList.Where(item => item is { m_isBinding: false, m_startingPrice: 0 })
        )
        {
            var species = item.Kind == ItemType.E_CARD ? build.Tables.Species(item.m_characterId) : null;
            int worth =
                species != null ? PriceByRarity[Math.Clamp(species.m_rare, 1, PriceByRarity.Length) - 1]
                : IsTraded(item) ? Math.Max(LeastPrice, item.m_sellPrice * PercentOfSellPrice / 100)
                : 0;
            int price = Math.Min(worth, HighestFloor(build.Tables, item));
            item.m_isBinding = price < Math.Max(LeastPrice, item.m_sellPrice);
            item.m_startingPrice = item.m_isBinding ? 0 : price;
            if (species != null)
                item.m_auctionCouponCost = Math.Max(0, species.m_rare - (int)PetRare.SPECIAL);
        }
    }

    public void Check(TableBuild build)
    {
        foreach (var item in build.Tables.Items.m_itemList.Where(item => !item.m_isBinding))
            build.Require(
                item.m_startingPrice >= Math.Max(LeastPrice, item.m_sellPrice)
                    && item.m_startingPrice <= HighestFloor(build.Tables, item),
                item,
                "with this starting price a round trip through the auction house would make gold"
            );
        foreach (
            var shelf in TimedShop
                .All.SelectMany(shop => shop.Shelves)
                .Select(shelf => build.Tables.Drop(shelf.DropId))
                .OfType<JxLocalItemDrop>()
        )
            build.Require(
                shelf.m_dropInfoList.TrueForAll(ware => build.Tables.Item(ware.m_itemId)?.m_sellPrice > 0),
                shelf,
                "a shop prices its wares by their sell price, so each needs one"
            );
    }

    /// <summary>Containers and treasures are worth what they turn into, and quest items belong to their quest.</summary>
    private static bool IsTraded(JxLocalItemInfo item) =>
        item is { TakesRoom: true, m_sellPrice: > 0 }
        && item.Kind
            is not (
                ItemType.E_CHEST
                or ItemType.E_DYNAMIC_CHEST
                or ItemType.E_CONSUMABLE_ITEM
                or ItemType.E_TRADE
                or ItemType.E_TASK_PROP
            );

    /// <summary>The floor at which simulated players still pay no more than the adventurer shop asks on a good day.</summary>
    private static int HighestFloor(GameTables tables, JxLocalItemInfo item) =>
        (
            from shelf in ShopShelf.All
            from ware in tables.Drop(shelf.DropId)?.m_dropInfoList ?? []
            where ware.m_itemId == item.m_id
            let gold = ware.m_amount * (shelf.Currency == ItemId.E_GOLD ? 1 : GoldPerCrystal)
            select gold * ShopShelf.BargainPercent / AuctionTerms.RivalryPercent
        )
            .DefaultIfEmpty(int.MaxValue)
            .Min();
}
