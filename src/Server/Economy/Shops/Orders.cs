namespace Fernreach.Server.Economy.Shops;

/// <summary>A player's latest orders.</summary>
public sealed class OrderState() : SavedState("order")
{
    public int Placed { get; set; }
    public List<PaymentOrder> Orders { get; set; } = [];
}

/// <summary>One purchase for real money. Only the digest of its payment token is kept.</summary>
public sealed record PaymentOrder(long Id, int GoodsId, string TokenDigest)
{
    public int Price { get; set; }
    public bool IsPaid { get; set; }
}

/// <summary>
/// The player wants to buy goods. The feature that sells them calls <see cref="Sell"/>, or refuses. For goods that the
/// <see cref="Mall"/> lists with their price, setting <see cref="IsForSale"/> is enough.
/// </summary>
public sealed record OrderRequested(int GoodsId) : GameEvent
{
    public bool IsForSale { get; set; }
    public int? Price { get; private set; }

    public void Sell(int price) => (IsForSale, Price) = (true, price);
}

/// <summary>
/// Raised once for every paid order, whoever sells the goods: the seller delivers them, and whatever rewards spending
/// counts the price. The VIP points have been credited by then.
/// </summary>
public sealed record OrderPaid(int GoodsId, int Price) : GameEvent;

/// <summary>
/// Orders for real money. An order's reply carries a token; whoever presents it, the platform at
/// <see cref="PaymentEndpoint"/> or the client in a verification, has paid.
/// </summary>
public sealed class Orders : Feature<OrderState>
{
    /// <summary>An order's id is the player's id followed by a running number below this.</summary>
    private const long OrdersPerPlayer = 1_000_000;
    private const int OrdersKept = 50;
    private const int VipPointsPerCoin = 60;
    private const int TokenField = 2;

    public static int PlayerOf(long orderId) => (int)Math.Clamp(orderId / OrdersPerPlayer, 0, int.MaxValue);

    /// <summary>Opens an order without asking whether the goods are for sale.</summary>
    public CreateOrderSC Place(int goodsId, int price = 0)
    {
        var token = Secret.Create();
        var order = new PaymentOrder(
            Player.Id * OrdersPerPlayer + ++State.Placed % OrdersPerPlayer,
            goodsId,
            Secret.Digest(token)
        )
        {
            Price = price,
        };
        State.Orders = [.. State.Orders.TakeLast(OrdersKept - 1), order];
        return new() { orderId = order.Id, ext = token };
    }

    /// <summary>Marks an order as paid. Being told twice is no error, and delivers nothing more.</summary>
    public void Settle(long orderId, string? token)
    {
        var order = State.Orders.Find(order => order.Id == orderId && order.TokenDigest == Secret.Digest(token));
        Require(order != null, "That payment belongs to no order.");
        if (order.IsPaid)
            return;
        // An order from before orders had prices is one for the mall's goods.
        int price = order.Price > 0 ? order.Price : Get<Mall>().PriceOf(order.GoodsId);
        Get<Purse>().Pay(price);
        order.IsPaid = true;
        Get<VipStanding>().Credit(price * VipPointsPerCoin);
        Player.Raise(new OrderPaid(order.GoodsId, price));
        Push(
            ProtocolId.E_CHARGING_NOTIFY_1804,
            new OrderFinishSC
            {
                orderId = orderId,
                goodsId = order.GoodsId,
                price = price,
            }
        );
    }

    [Handles(ProtocolId.E_CHARGING_GET_ORDER_ID_1801)]
    private CreateOrderSC Create(CreateOrderCS request)
    {
        var wish = new OrderRequested(request.goodsId);
        Player.Raise(wish);
        int price = wish.Price ?? Get<Mall>().PriceOf(request.goodsId);
        Require(wish.IsForSale && price > 0, "That is not for sale.");
        Get<Purse>().RequireFor(price);
        var reply = Place(request.goodsId, price);
        // The platform tells the player what is left, and keeps the token.
        if (Get<Purse>().Money is { } money)
            reply.ext += $"|{money}";
        return reply;
    }

    [Handles(ProtocolId.E_CHARGING_AUTH_REQ_1803)]
    private void Verify(VerifyOrderCS request) =>
        Settle(request.orderId, request.ext.Split('|').ElementAtOrDefault(TokenField));
}
