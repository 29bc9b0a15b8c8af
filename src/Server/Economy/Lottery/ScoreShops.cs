/*
 * Lists and sells goods, limited offers and creatures for E_INTEGRAL points, each kind from its
 * own drop table. The three list methods turn shelf entries into messages, and the three buying
 * methods hand their shelf to Buy, which checks, charges and grants. The limited offers also
 * follow the calendar's round: it picks their set, and State.Bought counts purchases until Restock
 * clears it.
 */
namespace Fernreach.Server.Economy.Lottery;

public sealed class ScoreShopsState() : SavedState("score-shops")
{
    /// <summary>How often each limited offer was bought in this round.</summary>
    public Dictionary<int, int> Bought { get; set; } = [];
}

/// <summary>The three shops that take the temple's points. Each shelf is a drop whose amounts are prices; an entry's id is its item's.</summary>
public sealed class ScoreShops : Feature<ScoreShopsState>
{
    private const int GoodsShelf = 300126502;
    private const int OfferShelf = 300126503;
    private const int CreatureShelf = 300126504;
    private const int OffersPerRound = 3;
    private const int PurchasesPerOffer = 2;

    private Round Round => Get<EventCalendar>().Round;

    private JxLocalItemDrop.DropInfo[] Offers
    {
        get
        {
            // Cuts the shelf into sets of three in table order, of which the round picks one.
            // Seven entries would make sets of 3, 3 and 1.
            var sets = Tables.Prizes(OfferShelf).Chunk(OffersPerRound).ToList();
            return sets[Round.Turn(sets.Count)];
        }
    }

    private int Left(int offer) => PurchasesPerOffer - State.Bought.GetValueOrDefault(offer);

    /// <summary>
    /// The item's id serves as the ware's id too, which is why Buy can look up a request's order
    /// among the item ids.
    /// </summary>
    private static ShopItem Describe(JxLocalItemDrop.DropInfo ware, int left = 0) =>
        new()
        {
            id = ware.m_itemId,
            itemId = ware.m_itemId,
            num = 1,
            price = ware.m_amount,
            discountPrice = ware.m_amount,
            gashaponScoreLimit = left,
        };

    [Handles(ProtocolId.E_EGGSHOP_MATCH_251001)]
    [Renewed]
    private GashaponScoreShopSC ListGoods()
    {
        GashaponScoreShopSC shop = new();
        shop.items.AddRange(Tables.Prizes(GoodsShelf).Select(ware => Describe(ware)));
        return shop;
    }

    [Handles(ProtocolId.E_EGGSHOP_MATCH_251003)]
    [Renewed]
    private GashaponScoreLimitShopSC ListOffers()
    {
        GashaponScoreLimitShopSC shop = new()
        {
            shopId = Round.Number,
            residueTime = (long)Get<EventCalendar>().RoundLeft.TotalMilliseconds,
        };
        shop.items.AddRange(Offers.Select(ware => Describe(ware, Left(ware.m_itemId))));
        return shop;
    }

    [Handles(ProtocolId.E_EGGSHOP_MATCH_251005)]
    [Renewed]
    private GashaponScorePetShopSC ListCreatures()
    {
        GashaponScorePetShopSC shop = new();
        foreach (var ware in Tables.Prizes(CreatureShelf))
        {
            // The client is shown the species behind the item's m_characterId, so this shelf may
            // hold only items that lead to one. The order stays the item's id, as BuyCreature
            // expects.
            var species = Tables.Species(Tables.Item(ware.m_itemId)!.m_characterId)!;
            shop.shopItems.Add(
                new()
                {
                    order = ware.m_itemId,
                    petId = species.m_id,
                    generation = species.m_rare - (int)PetRare.NORMAL,
                    scoreCost = ware.m_amount,
                }
            );
        }
        return shop;
    }

    [Handles(ProtocolId.E_EGGSHOP_MATCH_251002)]
    private void BuyGoods(BuyGashaponScoreShopItemCS request) =>
        Buy(Tables.Prizes(GoodsShelf), request.order, request.num);

    [Handles(ProtocolId.E_EGGSHOP_MATCH_251004)]
    private void BuyOffer(BuyGashaponScoreLimitShopItemCS request)
    {
        // ListOffers sends the round's number as shopId, so a purchase from last round's list is
        // refused.
        Require(request.shopId == Round.Number, "That offer has ended.");
        Require(request.num <= Left(request.order), "That is sold out.");
        Buy(Offers, request.order, request.num);
        Get<EventCalendar>().TakePart();
        // Written only after Buy has gone through, so a refused purchase uses up nothing. Buy also
        // stops zero and negative amounts, which pass the check against Left.
        State.Bought[request.order] = State.Bought.GetValueOrDefault(request.order) + request.num;
    }

    [Handles(ProtocolId.E_EGGSHOP_MATCH_251006)]
    private void BuyCreature(BuyGashaponScorePetShopItemCS request) =>
        Buy(Tables.Prizes(CreatureShelf), request.order, request.num);

    private void Buy(IEnumerable<JxLocalItemDrop.DropInfo> shelf, int itemId, int count)
    {
        Get<Levels>().RequireOpen(Temple.Function);
        var ware = shelf.FirstOrDefault(ware => ware.m_itemId == itemId);
        Require(ware != null, "That is not for sale.");
        Require(count > 0, "That is not a valid amount.");
        // The price is the shelf's, not the request's. It is widened to long before multiplying,
        // as 3,000 points times 1,000,000 would overflow an int.
        Get<Inventory>().Charge(ItemId.E_INTEGRAL, (long)ware.m_amount * count);
        Get<Inventory>().GrantIfRoom(itemId, count);
    }

    /// <summary>
    /// Bought is keyed by item id alone, so old counts would otherwise limit an item that returns
    /// in a later round.
    /// </summary>
    [Listens]
    private void Restock(RoundEnded _) => State.Bought.Clear();
}
