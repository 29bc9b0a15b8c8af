/*
 * Sells the packs of the current round for money, in whatever order the player likes. Offer prices
 * a requested order, and Deliver grants the pack once it is paid for and pushes a new List.
 * State.Bought joins the two: Offer refuses what it holds, and Describe marks it as bought.
 */
namespace Fernreach.Server.Economy.Shops;

public sealed class GiftPacksState() : SavedState("gift-packs")
{
    /// <summary>The goods ids that were bought this week.</summary>
    public HashSet<int> Bought { get; set; } = [];
}

/// <summary>The gift-bag mall: five packs a week, each sold once for money.</summary>
public sealed class GiftPacks : Feature<GiftPacksState>
{
    private const int OpeningLevel = EventCalendar.SeasonedLevel;

    /// <summary>
    /// These goods ids must stay apart from those of MysticGifts, as both classes hear the same
    /// orders and know their own by id.
    /// </summary>
    private static readonly PackRota Rota = new(860_000_000, 300600870, [1, 3, 5, 10, 20]);

    private bool IsOpen => Get<Profile>().State.Level >= OpeningLevel;

    private IEnumerable<int> OnSale => Rota.OnSale(Round.At(Now));

    [Handles(ProtocolId.E_GIFTBAG_MALL_7167)]
    [Renewed]
    private GiftMallSC List()
    {
        Require(IsOpen, $"That opens at level {OpeningLevel}.");
        GiftMallInfo sale = new() { activityDesc = "Each bundle can be bought once. New ones come every Monday." };
        sale.awards.AddRange(OnSale.Select(Describe));
        return new() { giftMallInfo = sale, surplusTime = (long)Get<EventCalendar>().RoundLeft.TotalMilliseconds };
    }

    private GiftMallAwardItem Describe(int goodsId)
    {
        var drop = Tables.Drop(Rota.DropOf(goodsId))!;
        // PlaceOf counts from 0, but the index and the picture count from 1, so place 0 shows
        // gift_pack_1.png.
        GiftMallAwardItem pack = new()
        {
            index = Rota.PlaceOf(goodsId) + 1,
            goodsId = goodsId,
            goodsName = drop.m_desc,
            goodsPrice = Rota.PriceOf(goodsId),
            bgPic = $"gift_pack_{Rota.PlaceOf(goodsId) + 1}.png",
            isHave = State.Bought.Contains(goodsId) ? 1 : 0,
        };
        pack.dropItem.AddRange(drop.m_dropInfoList.Select(entry => Inventory.Stack(entry.m_itemId, entry.m_amount)));
        return pack;
    }

    [Listens]
    private void Offer(OrderRequested order)
    {
        if (!IsOpen || !OnSale.Contains(order.GoodsId))
            return;
        Require(!State.Bought.Contains(order.GoodsId), "You have already bought that bundle.");
        order.Sell(Rota.PriceOf(order.GoodsId));
    }

    /// <summary>What is paid for is delivered, also when its week has ended meanwhile.</summary>
    [Listens]
    private void Deliver(OrderPaid order)
    {
        // Asks the whole rota and not OnSale, as the round may have turned between the order and
        // its payment.
        if (!Rota.Holds(order.GoodsId))
            return;
        Get<Inventory>().GrantDrop(Rota.DropOf(order.GoodsId));
        State.Bought.Add(order.GoodsId);
        // Ids of past rounds drop out here, so no weekly reset is needed. A pack paid for too late
        // is added above and removed again at once.
        State.Bought.IntersectWith(OnSale);
        Push(ProtocolId.E_GIFTBAG_MALL_7167, List());
    }

    [Listens]
    private void ShowButton(GatheringSwitches switches) => switches.Add(ActivityType.E_GiftBag_Mall, IsOpen);
}
