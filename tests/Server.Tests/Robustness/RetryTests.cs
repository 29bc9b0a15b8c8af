/*
 * Sends requests under chosen keys to check when a repeat gets the stored answer and when it is
 * handled afresh. A repeat counts only if its key and its content both match, and it must still
 * count after a restart. The tests share nothing but _host, which xUnit builds anew with the class
 * for each test and Dispose ends.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Robustness;

/// <summary>A client that got no answer sends the same request again, with the same key.</summary>
public sealed class RetryTests : IDisposable
{
    private readonly TestServer _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_purchase_that_is_retried_after_a_restart_is_charged_once()
    {
        var client = _host.Join(PreparedSave.WellStocked);
        var goods = client.Ask<AdventurerShopSC>(E_RISKER_SHOP_MSG_1121).itmes[0].id;
        // Both purchases go out under the same key and differ only in num, so matching by key
        // alone would answer the second from the first and leave the gold unchanged.
        BuyItemCS one = new() { id = goods, num = 1 },
            two = new() { id = goods, num = 2 };
        var answer = client.Send(E_BUY_RISKER_ITEM_MSG_1122, one, key: "purchase");
        var gold = Gold();

        _host.Restart();
        Assert.Equal(Bodies(answer), Bodies(client.Send(E_BUY_RISKER_ITEM_MSG_1122, one, key: "purchase")));
        Assert.Equal(gold, Gold());

        client.Send(E_BUY_RISKER_ITEM_MSG_1122, two, key: "purchase");
        Assert.True(Gold() < gold);
        client.LogIn("Tamsin", TestServer.Password);
        // The login must leave no row in answers, not even one for itself.
        Assert.Equal(0, _host.Server.Dispatcher.Run(call => call.Database.Number("SELECT count(*) FROM answers")));

        int Gold() => _host.Server.Edit(client.PlayerId, player => player.Get<Inventory>().Count(ItemId.E_GOLD));
        static IEnumerable<byte[]> Bodies(List<ReplyFrame> frames) => frames.Select(frame => frame.Body);
    }

    [Fact]
    public void An_old_session_that_logs_in_does_not_lock_the_new_one_out()
    {
        var old = _host.Join(PreparedSave.NewPlayer);
        old.Send(E_HEART_BEAT_1000);
        TestClient next = new(_host) { PlayerId = old.PlayerId };
        next.LogIn("Tamsin", TestServer.Password);

        old.Ask<LoginWSC>(
            E_LOGIN_LOGIN_SERVER_10002,
            new LoginWCS { account = "Tamsin", password = TestServer.Password }
        );

        // The old session logged in last, yet the newer one must still be served.
        next.Ask<GetFormationsSC>(E_GET_FORMATIONS_1501);
    }

    [Fact]
    public void A_repeated_key_does_not_answer_another_request()
    {
        _host.Join(PreparedSave.NewPlayer);
        var client = new TestClient(_host);
        LoginWCS login = new() { account = "Tamsin", password = TestServer.Password },
            guess = new() { account = "Tamsin", password = "guess" };
        Assert.Equal(0, client.Send(E_LOGIN_LOGIN_SERVER_10002, login, key: "overheard")[0].Code);
        Assert.NotEqual(0, client.Send(E_LOGIN_LOGIN_SERVER_10002, guess, key: "overheard")[0].Code);
    }
}
