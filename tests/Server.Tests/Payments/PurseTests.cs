/*
 * Follows the weekly allowance of pretend money from too little for a $20 pack, through one
 * purchase, to its upper limit. Wish asks for the pack, Refusal returns the server's reason, and
 * Settle pays for an order.
 */
namespace Fernreach.Server.Tests.Payments;

public sealed class PurseTests : IDisposable
{
    private const int TwentyDollarPack = Mall.FirstPackId + 3;
    private readonly TestServer _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Pretend_money_comes_weekly_can_be_saved_up_and_runs_out()
    {
        _host.Server.Options.WeeklyAllowance = 10;
        var player = _host.Join(PreparedSave.WellStocked);
        Assert.Contains("you have $10 of pretend money. You get $10 more every Monday, up to $100.", Refusal(player));

        // A week adds $10 to the first $10. Placing an order takes nothing, so two can be placed
        // against the same $20, but only the first can be settled.
        _host.Now += TimeSpan.FromDays(7);
        var order = player.Ask<CreateOrderSC>(ProtocolId.E_CHARGING_GET_ORDER_ID_1801, Wish);
        var second = player.Ask<CreateOrderSC>(ProtocolId.E_CHARGING_GET_ORDER_ID_1801, Wish);
        Assert.EndsWith("|20", order.ext);
        Settle(player, order);
        Assert.Throws<Refusal>(() => Settle(player, second));
        Assert.Contains("you have $0", Refusal(player));

        // A thousand weeks would bring $10,000, but the purse stops at $100.
        _host.Now += TimeSpan.FromDays(7 * 1000);
        Assert.Equal(100, _host.Server.Edit(player.PlayerId, owner => owner.Get<Purse>().Money));
    }

    private static CreateOrderCS Wish => new() { goodsId = TwentyDollarPack };

    private static string Refusal(TestClient player) => player.Refused(ProtocolId.E_CHARGING_GET_ORDER_ID_1801, Wish);

    private void Settle(TestClient player, CreateOrderSC order) =>
        _host.Server.Edit(player.PlayerId, owner =>
            owner.Get<Orders>().Settle(order.orderId, order.ext!.Split('|')[0])
        );
}
