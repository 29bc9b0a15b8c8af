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
    public bool IsPaid { get; set; }
}

/// <summary>The player wants to buy goods. The feature that sells them sets <see cref="IsForSale"/>, or refuses.</summary>
public sealed record OrderRequested(int GoodsId) : GameEvent
{
    public bool IsForSale { get; set; }
}

/// <summary>Raised once per order. The feature that sells the goods grants them and pushes the result.</summary>
public sealed record OrderPaid(int GoodsId) : GameEvent;

/// <summary>
/// Orders for real money. An order's reply carries a token; whoever presents it, the platform at
/// <see cref="PaymentEndpoint"/> or the client in a verification, has paid.
/// </summary>
public sealed class Orders : Feature<OrderState>
{
    /// <summary>An order's id is the player's id followed by a running number below this.</summary>
    private const long OrdersPerPlayer = 1_000_000;
    private const int OrdersKept = 50;
    private const int TokenField = 2;

    public static int PlayerOf(long orderId) => (int)Math.Clamp(orderId / OrdersPerPlayer, 0, int.MaxValue);

    /// <summary>Opens an order without asking whether the goods are for sale.</summary>
    public CreateOrderSC Place(int goodsId)
    {
        var token = Secret.Create();
        var order = new PaymentOrder(
            Player.Id * OrdersPerPlayer + ++State.Placed % OrdersPerPlayer,
            goodsId,
            Secret.Digest(token)
        );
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
        order.IsPaid = true;
        Player.Raise(new OrderPaid(order.GoodsId));
    }

    [Handles(ProtocolId.E_CHARGING_GET_ORDER_ID_1801)]
    private CreateOrderSC Create(CreateOrderCS request)
    {
        var wish = new OrderRequested(request.goodsId);
        Player.Raise(wish);
        Require(wish.IsForSale, "That is not for sale.");
        return Place(request.goodsId);
    }

    [Handles(ProtocolId.E_CHARGING_AUTH_REQ_1803)]
    private void Verify(VerifyOrderCS request) =>
        Settle(request.orderId, request.ext.Split('|').ElementAtOrDefault(TokenField));
}
