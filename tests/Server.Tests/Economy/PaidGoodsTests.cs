/*
 * Follows goods bought for money from the order to the delivery, through the same messages that a
 * client sends. Order asks for an order, and Pay sends it back for verification; a test may let
 * time pass or repeat the payment between the two. The checks cover what is delivered, what counts
 * towards VIP standing and when a further order is refused.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Economy;

public sealed class PaidGoodsTests : IDisposable
{
    private readonly TestServer _host = new();

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(1002, 5)]
    [InlineData(2205, 45)]
    [InlineData(9001, 1)]
    public void A_paid_order_counts_once_whoever_sells_the_goods(int goodsId, int price)
    {
        var player = _host.Join(PreparedSave.FirstRoute);
        var order = Order(player, goodsId);

        Pay(player, order);
        // The notice is read before the order is paid again, because the second payment must bring
        // none.
        var notice = player.Received<OrderFinishSC>(E_CHARGING_NOTIFY_1804);
        Pay(player, order);

        Assert.Equal((goodsId, (float)price), (notice.goodsId, notice.price));
        Assert.DoesNotContain(player.Frames, frame => frame.Id == E_CHARGING_NOTIFY_1804);
        // Each unit of price gives 60 points, so 45 gives 2700; counting the repeat would give
        // 5400.
        Assert.Equal(60 * price, _host.Server.Edit(player.PlayerId, paid => paid.Get<VipStanding>().State.Points));
    }

    [Fact]
    public void A_pack_is_sold_once_and_in_its_week_but_is_delivered_whenever_it_is_paid()
    {
        var player = _host.Join(PreparedSave.WellStocked);
        var packs = Packs(player);
        // This order is placed within the pack's week and left open, so that it can be paid after
        // the week is over.
        var late = Order(player, packs[1].goodsId);
        Pay(player, Order(player, packs[0].goodsId));
        Assert.Contains(
            "already bought",
            player.Refused(E_CHARGING_GET_ORDER_ID_1801, new CreateOrderCS { goodsId = packs[0].goodsId })
        );

        _host.Now += TimeSpan.FromDays(14);
        // Two weeks later a new order for an old pack is refused, yet the open one is still
        // delivered in full.
        player.Refused(E_CHARGING_GET_ORDER_ID_1801, new CreateOrderCS { goodsId = packs[2].goodsId });
        Pay(player, late);

        Assert.Equal(
            packs[1].dropItem.Select(stack => (stack.itemId, stack.itemCount)),
            player
                .Received<UpdataItemMsgSC>(E_UPDATE_BACKPACK_7002)
                .itemList.Select(stack => (stack.itemId, stack.itemCount))
        );
        Assert.All(Packs(player), pack => Assert.Equal(0, pack.isHave));
    }

    [Fact]
    public void A_map_is_sold_once()
    {
        const int Map = 5100;
        // Makes a map cost these goods before the player joins, so that the order below buys that
        // map.
        _host.Server.Dispatcher.Tables.Scene.m_UnLockConditionList[0].m_unLockCost = Map;
        var player = _host.Join(PreparedSave.WellStocked);
        Pay(player, Order(player, Map));

        Assert.Contains(
            "already own",
            player.Refused(E_CHARGING_GET_ORDER_ID_1801, new CreateOrderCS { goodsId = Map })
        );
    }

    [Fact]
    public void Neither_a_card_nor_its_gift_is_given_for_the_asking()
    {
        var player = _host.Join(PreparedSave.WellStocked);

        player.Refused(E_RECHARGE_MONTHCARD_MSG_7105, new BugMonthCardCS { goodsId = 1 });
        player.Refused(E_MONTH_CARDGIFT_GET_7136, new ReceiveMonthCardGiftCS { giftId = (int)MonthCardGiftType.Month });
    }

    private static List<GiftMallAwardItem> Packs(TestClient player) =>
        player.Ask<GiftMallSC>(E_GIFTBAG_MALL_7167).giftMallInfo!.awards;

    private static CreateOrderSC Order(TestClient player, int goodsId) =>
        player.Ask<CreateOrderSC>(E_CHARGING_GET_ORDER_ID_1801, new CreateOrderCS { goodsId = goodsId });

    /// <summary>
    /// Sends the order's ext behind a prefix, so the server has to take the message apart before it
    /// can match the order.
    /// </summary>
    private static void Pay(TestClient player, CreateOrderSC order) =>
        player.Send(E_CHARGING_AUTH_REQ_1803, new VerifyOrderCS { orderId = order.orderId, ext = $"7||{order.ext}" });
}
