/*
 * Sells the packs of the calendar's current round for money, one after the other. Offer answers an
 * order request with a price or a refusal, Deliver grants the pack once it is paid for, and List
 * shows the round's packs and which are bought. State.Bought links them: Deliver fills it, and the
 * other two read it.
 */
namespace Fernreach.Server.Economy.Gifts;

public sealed class MysticGiftsState() : SavedState("mystic-gifts")
{
    /// <summary>The goods ids that were bought this week.</summary>
    public HashSet<int> Bought { get; set; } = [];
}

/// <summary>Five packs a week, sold for money and only in their order.</summary>
public sealed class MysticGifts : Feature<MysticGiftsState>
{
    private static readonly PackRota Rota = new(970_000_000, 300126550, [1, 2, 5, 10, 15]);

    private EventCalendar Calendar => Get<EventCalendar>();

    private bool IsOpen => Calendar.Admits(Audience.Seasoned);

    private IEnumerable<int> OnSale => Rota.OnSale(Calendar.Round);

    [Handles(ProtocolId.E_MYSTICG_GIFT_7161)]
    [Renewed]
    private SecretGiftSC List()
    {
        Calendar.RequireAdmitted(Audience.Seasoned);
        SecretGiftInfo offer = new()
        {
            activityDesc = "Each gift that you buy unwraps the next. New ones come every Monday.",
        };
        foreach (int goodsId in OnSale)
        {
            SecretGiftAwardItem pack = new()
            {
                index = Rota.PlaceOf(goodsId) + 1,
                goodsId = goodsId,
                goodsName = Tables.Drop(Rota.DropOf(goodsId))!.m_desc,
                goodsPrice = Rota.PriceOf(goodsId),
                isHave = State.Bought.Contains(goodsId) ? 1 : 0,
            };
            pack.dropItem.AddRange(Tables.Stacks(Rota.DropOf(goodsId)));
            offer.awards.Add(pack);
        }
        return new() { secretGiftInfo = offer, surplusTime = (long)Calendar.RoundLeft.TotalMilliseconds };
    }

    [Listens]
    private void Offer(OrderRequested order)
    {
        // Other features hear the same requests, so an id that is not on sale here is passed over,
        // not refused.
        if (!IsOpen || !OnSale.Contains(order.GoodsId))
            return;
        Require(!State.Bought.Contains(order.GoodsId), "You have already bought that gift.");
        // Except keeps the order of OnSale, so with the first two bought only the third passes.
        // The check above leaves at least the requested id, so First finds one.
        Require(order.GoodsId == OnSale.Except(State.Bought).First(), "Buy the gifts before it first.");
        order.Sell(Rota.PriceOf(order.GoodsId));
    }

    /// <summary>What is paid for is delivered, also when its week has ended meanwhile.</summary>
    [Listens]
    private void Deliver(OrderPaid order)
    {
        if (!Rota.Holds(order.GoodsId))
            return;
        Get<Inventory>().GrantDrop(Rota.DropOf(order.GoodsId));
        // Intersecting with OnSale drops the ids of past rounds, which serves as the weekly reset.
        // A pack paid for too late is delivered but not remembered.
        State.Bought = [.. State.Bought.Append(order.GoodsId).Intersect(OnSale)];
        Push(ProtocolId.E_MYSTICG_GIFT_7161, List());
    }

    [Listens]
    private void ShowButton(GatheringSwitches switches) =>
        switches.Add(ActivityType.E_MYSTERY_PACKAGE, IsOpen, order: 5);
}
