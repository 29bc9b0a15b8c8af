/*
 * Checks that an order is marked as paid only with the token handed out when it was placed. Two
 * ways lead there: a form posted to the server's /payments address, and a verification request
 * from the player's own client. Place creates the order on the server and returns its id and
 * token, and IsPaid reads the saved state afterwards.
 */
using System.Net;

namespace Fernreach.Server.Tests.Payments;

public sealed class OrderTests : IDisposable
{
    private readonly TestServer _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Goods_that_nobody_sells_cannot_be_ordered() =>
        Assert.Contains(
            "not for sale",
            _host
                .Join(PreparedSave.NewPlayer)
                .Refused(ProtocolId.E_CHARGING_GET_ORDER_ID_1801, new CreateOrderCS { goodsId = 1 })
        );

    [Fact]
    public async Task The_platform_settles_an_order_only_with_its_token()
    {
        var player = _host.Join(PreparedSave.NewPlayer);
        var order = Place(player);

        // A wrong token and an unknown order get the same answer, Forbidden. An id that is no
        // number or a body that cannot be parsed gets BadRequest.
        Assert.Equal(HttpStatusCode.Forbidden, await Report($"{order.orderId}", "guess"));
        Assert.Equal(HttpStatusCode.Forbidden, await Report($"{long.MaxValue}", order.ext));
        Assert.Equal(HttpStatusCode.BadRequest, await Report("first", order.ext));
        Assert.Equal(HttpStatusCode.BadRequest, await Post(Malformed()));
        Assert.False(IsPaid(player));

        Assert.Equal(HttpStatusCode.OK, await Report($"{order.orderId}", order.ext));
        // The same report may come twice and is answered with OK again.
        Assert.Equal(HttpStatusCode.OK, await Report($"{order.orderId}", order.ext));
        Assert.True(IsPaid(player));
    }

    [Fact]
    public void Only_its_owner_can_have_an_order_verified()
    {
        var (owner, other) = (_host.Join(PreparedSave.NewPlayer), _host.Join(PreparedSave.NewPlayer, "Rowan"));
        var order = Place(owner);
        // The token travels as the third of the fields separated by "|", after "7" and an empty
        // one.
        var verification = new VerifyOrderCS { orderId = order.orderId, ext = $"7||{order.ext}|fernreach|" };

        other.Refused(ProtocolId.E_CHARGING_AUTH_REQ_1803, verification);
        Assert.False(IsPaid(owner));
        owner.Send(ProtocolId.E_CHARGING_AUTH_REQ_1803, verification);
        Assert.True(IsPaid(owner));
    }

    private CreateOrderSC Place(TestClient client) =>
        _host.Server.Edit(client.PlayerId, player => player.Get<Orders>().Place(1));

    /// <summary>
    /// Looks at the first order only, which is enough as long as a test places one per player.
    /// </summary>
    private bool IsPaid(TestClient client) =>
        _host.Server.Edit(client.PlayerId, player => player.Get<Orders>().State.Orders[0].IsPaid);

    private static StringContent Malformed() =>
        new("--part\r\nno header")
        {
            Headers = { ContentType = new("multipart/form-data") { Parameters = { new("boundary", "part") } } },
        };

    private async Task<HttpStatusCode> Report(string order, string token)
    {
        using var form = new FormUrlEncodedContent(
            new Dictionary<string, string> { ["order"] = order, ["token"] = token }
        );
        return await Post(form);
    }

    private async Task<HttpStatusCode> Post(HttpContent form)
    {
        using var http = new HttpClient();
        return (
            await http.PostAsync(_host.Server.Url + "/payments", form, TestContext.Current.CancellationToken)
        ).StatusCode;
    }
}
