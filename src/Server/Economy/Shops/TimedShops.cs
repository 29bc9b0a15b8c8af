using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Economy.Shops;

public sealed class TimedShopsState() : SavedState("timed-shops")
{
    /// <summary>By the number of the privilege that limits each shop's renewals.</summary>
    public Dictionary<int, ShopStock> Stocks { get; set; } = [];
}

/// <summary>What one shop offers a player, and until when.</summary>
public sealed class ShopStock
{
    public List<ShopItem> Offers { get; set; } = [];
    public DateTimeOffset Renews { get; set; }

    /// <summary>Paid renewals today.</summary>
    public int Renewals { get; set; }
}

/// <summary>
/// The VIP, honour, medal, wild and material shops. A list is renewed only when it is asked for, so that the offers on the screen
/// can always be bought.
/// </summary>
public sealed class TimedShops : Feature<TimedShopsState>
{
    private const int OffersPerList = 8;
    private const int BargainEvery = 4;
    private static readonly int[] BargainPercents = [70, 80, 90];
    private static readonly TimeSpan Interval = TimeSpan.FromHours(4);

    /// <summary>The VIP panel asks for a renewal when its own clock says that time is up, which may be a little early.</summary>
    internal static readonly TimeSpan Grace = TimeSpan.FromSeconds(2);

    /// <summary>The offers of a shop that closes, which are drawn anew each time that it opens.</summary>
    internal List<ShopItem> OffersUntil(DateTimeOffset closing, TimedShop shop)
    {
        if (IsDue(StockOf(shop)))
            Draw(shop, closing);
        return StockOf(shop).Offers;
    }

    internal void Buy(TimedShop shop, Predicate<ShopItem> isWanted)
    {
        var offer = StockOf(shop).Offers.Find(isWanted);
        Require(offer != null, "That is no longer for sale.");
        Require(offer.num > 0, "That is sold out.");
        Require(Get<VipStanding>().Level >= offer.vipLevelRequire, $"That needs VIP {offer.vipLevelRequire}.");
        Get<Inventory>()
            .Charge(shop.Shelves.First(shelf => (int)PriceTypeOf(shelf) == offer.pType).Currency, offer.discountPrice);
        Get<Inventory>().GrantIfRoom(offer.itemId, offer.num);
        Player.Raise(new ItemBought(offer.itemId, offer.num));
        offer.num = 0;
    }

    [Handles(E_VIP_SHOP_MSG_1231)]
    [Renewed]
    private VipShopSC ListVip()
    {
        var stock = Current(TimedShop.Vip);
        VipShopSC list = new() { refreshTimes = stock.Renewals, remainingTime = SecondsLeft(stock) };
        list.itmes.AddRange(stock.Offers);
        return list;
    }

    [Handles(E_GET_HONOR_SHOP_MSG_1608)]
    [Renewed]
    private ArenaShopSC ListHonour()
    {
        var stock = Current(TimedShop.Honour);
        ArenaShopSC list = new() { refreshTimes = stock.Renewals, remainingRefreshTime = SecondsLeft(stock) };
        list.itmes.AddRange(stock.Offers);
        return list;
    }

    [Handles(E_GET_REAL_PVP_SHOP_1612)]
    [Renewed]
    private PvpShopSC ListMedal()
    {
        var stock = Current(TimedShop.Medal);
        PvpShopSC list = new() { refreshTimes = stock.Renewals, remainingRefreshTime = SecondsLeft(stock) };
        list.itmes.AddRange(stock.Offers);
        return list;
    }

    [Handles(E_GET_TWELVESTARTSHOP_1271)]
    [Renewed]
    private ZodiacShopSC ListWild()
    {
        var stock = Current(TimedShop.Wild);
        ZodiacShopSC list = new() { refreshTimes = stock.Renewals, remainingRefreshTime = SecondsLeft(stock) };
        list.itmes.AddRange(stock.Offers);
        return list;
    }

    [Handles(E_MATERIAL_GET_SHOP_1234)]
    [Renewed]
    private GetMaterialShopSC ListMaterial()
    {
        var stock = Current(TimedShop.Material);
        GetMaterialShopSC list = new() { refreshTimes = stock.Renewals, remainingRefreshTime = SecondsLeft(stock) };
        list.itmes.AddRange(stock.Offers);
        return list;
    }

    [Handles(E_UPDATE_VIP_SHOP_1233)]
    private void RenewVip() => Renew(TimedShop.Vip, E_VIP_SHOP_MSG_1231, ListVip);

    [Handles(E_REFRESH_SHOP_MSG_1609)]
    private void RenewHonour() => Renew(TimedShop.Honour, E_GET_HONOR_SHOP_MSG_1608, ListHonour);

    [Handles(E_REFRESH_SHOP_MSG_1613)]
    private void RenewMedal() => Renew(TimedShop.Medal, E_GET_REAL_PVP_SHOP_1612, ListMedal);

    [Handles(E_REFRESH_MSG_1272)]
    private void RenewWild() => Renew(TimedShop.Wild, E_GET_TWELVESTARTSHOP_1271, ListWild);

    [Handles(E_MATERIAL_REFRESH_SHOP_1235)]
    private void RenewMaterial() => Renew(TimedShop.Material, E_MATERIAL_GET_SHOP_1234, ListMaterial);

    [Handles(E_BUY_VIP_ITEM_1232)]
    private void BuyVip(VipShopBuyCS request) => Buy(TimedShop.Vip, offer => offer.id == request.id);

    [Handles(E_BUY_ITEM_MSG_1610)]
    private void BuyHonour(ArenaShopBuyItemCS request) =>
        Buy(TimedShop.Honour, offer => offer.itemId == request.itemId);

    [Handles(E_BUY_ITEM_MSG_1614)]
    private void BuyMedal(PvpShopBuyItemCS request) => Buy(TimedShop.Medal, offer => offer.itemId == request.itemId);

    [Handles(E_BUY_STARTITEM_MSG_1273)]
    private void BuyWild(ZodiacShopBuyItemCS request) => Buy(TimedShop.Wild, offer => offer.itemId == request.itemId);

    [Handles(E_MATERIAL_BUY_SHOP_1236)]
    private void BuyMaterial(MaterialShopBuyItemCS request)
    {
        Buy(TimedShop.Material, offer => offer.id == request.id);
        Push(E_MATERIAL_GET_SHOP_1234, ListMaterial());
    }

    [Listens]
    private void AllowRenewals(NewDay _)
    {
        foreach (var stock in State.Stocks.Values)
            stock.Renewals = 0;
    }

    private static PriceType PriceTypeOf(ShopShelf shelf) =>
        shelf.Currency == ItemId.E_CRYSTAL ? PriceType.Crystal : PriceType.Gold;

    private ShopStock StockOf(TimedShop shop) =>
        State.Stocks.TryGetValue((int)shop.Allowance, out var stock)
            ? stock
            : State.Stocks[(int)shop.Allowance] = new();

    private bool IsDue(ShopStock stock) => stock.Renews <= Now + Grace;

    /// <summary>Rounded up, so that the client's countdown never ends first.</summary>
    private int SecondsLeft(ShopStock stock) => (int)Math.Ceiling((stock.Renews - Now).TotalSeconds);

    private ShopStock Current(TimedShop shop)
    {
        if (IsDue(StockOf(shop)))
            Draw(shop, Now + Interval);
        return StockOf(shop);
    }

    /// <summary>Free and uncounted when the list's time is up.</summary>
    private void Renew(TimedShop shop, ProtocolId listId, Func<object> list)
    {
        var stock = StockOf(shop);
        if (!IsDue(stock))
        {
            var prices = Tables.Vip.PricesAt(++stock.Renewals);
            Require(
                prices != null && stock.Renewals <= Get<VipStanding>().Privileges.TimesAllowed(shop.Allowance),
                "You have no renewals left today."
            );
            Get<Inventory>().Charge(shop.RenewalCurrency, prices.PriceOf(shop.RenewalPrice));
        }
        Draw(shop, Now + Interval);
        Push(listId, list());
    }

    private void Draw(TimedShop shop, DateTimeOffset renews)
    {
        var wares = shop.Shelves.SelectMany(shelf =>
            Tables
                .Drop(shelf.DropId)!
                .m_dropInfoList.Select(ware => (Shelf: shelf, Item: ware.m_itemId, Count: ware.m_amount))
        );
        var stock = StockOf(shop);
        // Offers are numbered on from list to list, so that a purchase from an old list cannot hit a new offer.
        int lastId = stock.Offers.LastOrDefault()?.id ?? 0;
        stock.Offers =
        [
            .. wares
                .OrderBy(_ => Random.Next())
                .DistinctBy(ware => ware.Item)
                .Take(OffersPerList)
                .Select(ware => Offer(shop, ware.Shelf, Tables.Item(ware.Item)!, ware.Count, ++lastId)),
        ];
        stock.Renews = renews;
    }

    private ShopItem Offer(TimedShop shop, ShopShelf shelf, JxLocalItemInfo item, int count, int id)
    {
        // What the supply shop sells has one usual price, from which a bargain is counted everywhere.
        int price =
            Get<AdventurerShop>().UsualPrice(item.m_id, shelf.Currency) * count
            ?? TimedShop.PriceOf(item, count, shelf.Currency);
        bool isVip = shop == TimedShop.Vip,
            isBargain =
                isVip || shop == TimedShop.Trader || (shop != TimedShop.Material && Random.Next(BargainEvery) == 0);
        return new()
        {
            id = id,
            itemId = item.m_id,
            num = count,
            pType = (int)PriceTypeOf(shelf),
            price = price,
            discountPrice = isBargain
                ? Math.Max(1, price * BargainPercents[Random.Next(BargainPercents.Length)] / 100)
                : price,
            vipLevelRequire = isVip ? Math.Max(1, item.m_qulity - (int)ItemQuality.E_GREEN) : 0,
            // Shown, and not asked for: the rarer the goods, the higher the rank that they belong to.
            needArenaLevel =
                shop == TimedShop.Honour || shop == TimedShop.Medal ? item.m_qulity - (int)ItemQuality.E_WHITE : 0,
        };
    }
}
