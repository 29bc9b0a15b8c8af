/*
 * Puts two or more players on one server and checks that the load, mistakes or refusals of one
 * leave the others' answers, logins and positions as they were. Time is moved by hand through
 * _host.Now, so minutes of polling pass at once; only the flood test uses real threads and real
 * waiting. Where a test calls Restart, what is read afterwards must come from storage and not from
 * memory.
 */
using System.Net;
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Robustness;

/// <summary>What one player does, or many do, must not harm another.</summary>
public sealed class SharingTests : IDisposable
{
    private readonly TestServer _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_purchase_that_is_retried_after_much_other_traffic_is_charged_once()
    {
        // The stored answer has to survive both pressures: 5000 requests by another player, then
        // 600 rounds of three requests by the buyer, spread over ten minutes of server time.
        const int RequestsOfOthers = 5000,
            SecondsOfPolling = 600;
        var buyer = _host.Join(PreparedSave.WellStocked);
        var other = _host.Join(PreparedSave.NewPlayer, "Odo");
        var purchase = new BuyItemCS { id = buyer.Ask<AdventurerShopSC>(E_RISKER_SHOP_MSG_1121).itmes[0].id, num = 1 };
        var before = Gold();
        var answer = buyer.Send(E_BUY_RISKER_ITEM_MSG_1122, purchase, key: "purchase");
        var after = Gold();
        Assert.True(after < before);

        for (var request = 0; request < RequestsOfOthers; request++)
            other.Send(request % 2 == 0 ? E_GetScenePosInfoCS_2004 : E_BUY_RISKER_ITEM_MSG_1122);
        for (var second = 0; second < SecondsOfPolling; second++)
        {
            _host.Now += TimeSpan.FromSeconds(1);
            buyer.Send(E_GetScenePosInfoCS_2004);
            buyer.Send(E_MoveCS_2003, new MoveCS());
            buyer.Send(E_HEART_BEAT_1000);
        }

        Assert.Equal(Bodies(answer), Bodies(buyer.Send(E_BUY_RISKER_ITEM_MSG_1122, purchase, key: "purchase")));
        Assert.Equal(after, Gold());
        // A heartbeat that names a missed key brings that answer's frames first and its own after
        // them, hence the Take.
        Assert.Equal(Bodies(answer), Bodies(buyer.Send(E_HEART_BEAT_1000, missed: "purchase")).Take(answer.Count));
        // The same key named by another player must not bring out the buyer's answer.
        Assert.DoesNotContain(other.Send(E_HEART_BEAT_1000, missed: "purchase"), frame =>
            frame.Id == E_BUY_RISKER_ITEM_MSG_1122
        );

        int Gold() => _host.Server.Edit(buyer.PlayerId, player => player.Get<Inventory>().Count(ItemId.E_GOLD));
        static IEnumerable<byte[]> Bodies(List<ReplyFrame> frames) => frames.Select(frame => frame.Body);
    }

    [Fact]
    public void Whoever_asks_for_much_at_once_waits_for_it_alone()
    {
        const int Flood = 60;
        var (greedy, other) = (_host.Join(PreparedSave.WellStocked), _host.Join(PreparedSave.NewPlayer, "Odo"));
        using var isHeld = new ManualResetEventSlim();
        using var release = new ManualResetEventSlim();
        // Occupies the dispatcher so that all later requests pile up behind it. LongRunning asks
        // for a thread outside the pool, since this task and the flood block while they wait.
        var hold = Task.Factory.StartNew(
            () =>
                _host.Server.Dispatcher.Run(_ =>
                {
                    isHeld.Set();
                    release.Wait();
                }),
            TaskCreationOptions.LongRunning
        );
        // Without this wait some of the flood could run before the dispatcher is held.
        isHeld.Wait();
        var flood = Enumerable
            .Range(0, Flood)
            .Select(_ =>
                Task.Factory.StartNew(() => greedy.Send(E_READ_PLAYER_ALL_DATA_1005), TaskCreationOptions.LongRunning)
            )
            .ToList();
        // Gives the 60 requests time to queue before the other player's heartbeat; the later pause
        // does the same for the heartbeat before the queue is released.
        Thread.Sleep(500);
        // Yields how many of the flood were finished when the heartbeat was answered. The limit is
        // 60 * 5 / 6 = 50, where strict order of arrival would give about 60.
        var before = Task.Factory.StartNew(
            () =>
            {
                other.Send(E_HEART_BEAT_1000);
                return flood.Count(request => request.IsCompleted);
            },
            TaskCreationOptions.LongRunning
        );
        Thread.Sleep(1000);
        release.Set();

        // On a busy machine some more are answered before this one has read its reply. Last in the queue, it would come after them all.
        Assert.InRange(before.Result, 0, Flood * 5 / 6);
        Task.WaitAll([hold, .. flood]);
    }

    [Fact]
    public void Wrong_passwords_make_their_account_wait_longer_and_longer_and_no_other()
    {
        var client = _host.Join(PreparedSave.NewPlayer);
        for (var guess = 0; guess < 5; guess++)
            Assert.Contains("is wrong", Try("guess"));
        // After five wrong guesses even the right password has to wait, while Odo can still join.
        Assert.Contains("Too many", Try(TestServer.Password));
        _host.Join(PreparedSave.NewPlayer, "Odo");

        _host.Now += TimeSpan.FromSeconds(2);
        Assert.Contains("is wrong", Try("guess"));
        // The guess after the first two seconds made the wait longer than two seconds. The one
        // refused here as too many adds nothing, because two seconds later the right password is
        // let in.
        _host.Now += TimeSpan.FromSeconds(2);
        Assert.Contains("Too many", Try("guess"));
        _host.Now += TimeSpan.FromSeconds(2);
        client.LogIn("Tamsin", TestServer.Password);
        // The login has cleared the count: one new wrong guess no longer delays the right
        // password.
        Assert.Contains("is wrong", Try("guess"));
        client.LogIn("Tamsin", TestServer.Password);

        // The name is in lower case here and capitalised in LogIn, so guesses must count against
        // the account however it is spelt.
        string Try(string password) =>
            client.Refused(E_LOGIN_LOGIN_SERVER_10002, new LoginWCS { account = "tamsin", password = password });
    }

    [Fact]
    public void Neighbours_are_seen_where_they_are_after_a_refused_move_and_after_a_restart()
    {
        var (one, other) = (_host.Join(PreparedSave.FirstRoute), _host.Join(PreparedSave.FirstRoute, "Odo"));
        other.Send(
            E_MoveCS_2003,
            new MoveCS
            {
                checkPointId = WorldIds.FirstArea,
                x = 12,
                z = 14,
            }
        );
        // The empty name is refused only after the move has been flushed, so the refusal has to
        // undo changes that were already written, and neighbours must still see 12, 14.
        Assert.Throws<Refusal>(() => _host.Server.Edit(other.PlayerId, player =>
            {
                player.Get<Whereabouts>().MoveTo(WorldIds.FirstArea, 1, 1);
                player.Flush();
                player.Get<Profile>().Rename("");
            }));
        Assert.Equal([(12f, 14f)], Seen());

        _host.Restart();
        // After a restart a player is not shown until they send something; the heartbeat then
        // brings them back at their stored position.
        Assert.Empty(Seen());
        other.Send(E_HEART_BEAT_1000);
        Assert.Equal([(12f, 14f)], Seen());

        IEnumerable<(float, float)> Seen() =>
            one.Ask<ScenePosInfoSC>(E_GetScenePosInfoCS_2004).playerPosInfo.Select(seen => (seen.x, seen.z));
    }

    [Fact]
    public void A_trainer_who_stands_nowhere_fights_only_where_sparring_is_allowed()
    {
        var (client, coach) = (_host.Join(PreparedSave.FirstRoute), new StartLevelCS { levelId = 110900028 });
        client.Ask<StartLevelSC>(E_START_BATTLE_1202, coach);
        // The same fight was accepted before, so the refusal after the restart comes from this
        // setting.
        _host.AllowsSparring = false;
        _host.Restart();
        client.Refused(E_START_BATTLE_1202, coach);
    }

    [Fact]
    public void A_request_far_larger_than_any_honest_one_is_turned_away()
    {
        var client = _host.Join(PreparedSave.NewPlayer);
        // The 20,000 bytes are turned away with an HTTP status, not with a game refusal.
        var error = Assert.Throws<HttpRequestException>(() => client.SendBytes(E_BATTLE_RESULT_1203, new byte[20_000]));
        Assert.Equal(HttpStatusCode.RequestEntityTooLarge, error.StatusCode);
    }
}
