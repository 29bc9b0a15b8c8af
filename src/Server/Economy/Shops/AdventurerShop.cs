namespace Fernreach.Server.Economy.Shops;

public sealed class AdventurerShopState() : SavedState("adventurershop")
{
    /// <summary>Paid refreshes today.</summary>
    public int Refreshes { get; set; }

    /// <summary>Those of earlier days. The bargains go on from the last that the player has seen.</summary>
    public int PastRefreshes { get; set; }
}

/// <summary>The player has bought something in a shop.</summary>
public sealed record ItemBought(int ItemId, int Count) : GameEvent;

/// <summary>The shop for orbs, medicine and supplies. Nothing runs out; a few offers are cheaper each day.</summary>
public sealed class AdventurerShop : Feature<AdventurerShopState>
{
    private const int MostAtOnce = 999;
    private const int BargainEvery = 5;
    private const int MostOffers = 1000;

    /// <summary>What one of an item costs here without a bargain, if it is sold for this currency.</summary>
    public int? UsualPrice(int itemId, ItemId currency) =>
        ShopShelf
            .All.Where(shelf => shelf.Currency == currency)
            .SelectMany(shelf => Tables.Drop(shelf.DropId)!.m_dropInfoList)
            .FirstOrDefault(ware => ware.m_itemId == itemId)
            ?.m_amount;

    [Handles(ProtocolId.E_RISKER_SHOP_MSG_1121)]
    private AdventurerShopSC List()
    {
        AdventurerShopSC shop = new();
        int turn = DateOnly.FromDateTime(Now.DateTime).DayNumber + State.PastRefreshes + State.Refreshes;
        foreach (var (drop, currency) in ShopShelf.All)
        foreach (var ware in Tables.Drop(drop)!.m_dropInfoList)
        {
            int place = shop.itmes.Count + 1;
            shop.itmes.Add(
                new()
                {
                    // Other bargains have other ids, so that a purchase at yesterday's price is refused.
                    id = turn * MostOffers + place,
                    itemId = ware.m_itemId,
                    num = 1,
                    pType = (int)(currency == ItemId.E_GOLD ? PriceType.Gold : PriceType.Crystal),
                    price = ware.m_amount,
                    discountPrice =
                        place > 1 && (place + turn) % BargainEvery == 0
                            ? ware.m_amount * ShopShelf.BargainPercent / 100
                            : ware.m_amount,
                    orderId = State.Refreshes,
                }
            );
        }
        return shop;
    }

    /// <summary>A request without a count buys one.</summary>
    [Handles(ProtocolId.E_BUY_RISKER_ITEM_MSG_1122)]
    private void Buy(BuyItemCS request)
    {
        var offer = List().itmes.Find(offer => offer.id == request.id);
        Require(offer != null, "That is not for sale at this price any more.");
        Require(request.num is >= 0 and <= MostAtOnce, $"You can buy 1 to {MostAtOnce} at a time.");
        int count = Math.Max(request.num, 1);
        Get<Inventory>()
            .Charge(
                offer.pType == (int)PriceType.Gold ? ItemId.E_GOLD : ItemId.E_CRYSTAL,
                (long)offer.discountPrice * count
            );
        Get<Inventory>().GrantIfRoom(offer.itemId, count);
        Player.Raise(new ItemBought(offer.itemId, count));
    }

    [Handles(ProtocolId.E_UPDATE_ADVENTURE_SHOPPING_LIST_ITEM_1123)]
    private void Refresh()
    {
        var prices = Tables.Vip.PricesAt(++State.Refreshes);
        Require(
            prices != null && State.Refreshes <= Get<VipStanding>().Privileges.m_riskerShopRefreshTimes,
            "The shop has no other bargains today."
        );
        Get<Inventory>().Charge(prices.m_riskerShopId, prices.m_riskerShopPrice);
        Send();
    }

    /// <summary>Battles sell orbs from this list.</summary>
    [AtLogin(LoginPhase.Collections)]
    [Renewed]
    private void Send() => Push(ProtocolId.E_RISKER_SHOP_MSG_1121, List());

    [Listens]
    private void ChangeBargains(NewDay _) =>
        (State.PastRefreshes, State.Refreshes) = (State.PastRefreshes + State.Refreshes, 0);
}
