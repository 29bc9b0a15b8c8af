/*
 * Throws requests at a test server that a well-behaved client would not send, and checks that
 * handlers log no errors, that another player's stored states stay as they were and that sessions
 * survive. The tests join players, send through their clients, then judge by the returned frames,
 * the host's logs or the states table. One test walks the handler registry with forged bodies,
 * while two others use Pester to pile up news for a player who stays silent meanwhile. Snapshots
 * come after the joins and before the barrage, so the order of those steps matters.
 */
namespace Fernreach.Server.Tests.Robustness;

/// <summary>Every handler, present and future, meets random bytes, absurd values and another player's ids.</summary>
public sealed class HostileRequestTests : IDisposable
{
    /// <summary>
    /// Twelve rounds make two of noise, five of records without plausible values (2, 4, 6, 8, 10)
    /// and five with them (3, 5, 7, 9, 11).
    /// </summary>
    private const int Rounds = 12;

    /// <summary>Leaves room for the frame's head. A longer request would reach no handler.</summary>
    private const int LongestBody = StandInServer.MaxRequestBytes - 64;

    /// <summary>They would end the session or the visit to the auction house.</summary>
    private static readonly ProtocolId[] WaysOut =
    [
        ProtocolId.E_CHANGE_OR_EXIT_GS_1009,
        ProtocolId.E_READ_PLAYER_ALL_DATA_1005,
    ];

    /// <summary>
    /// xUnit builds the class anew for each test, so no test meets players or log lines left by
    /// another.
    /// </summary>
    private readonly TestServer _host = new();
    private readonly Forger _forger = new(seed: 7);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_refusal_is_logged_with_its_request_player_and_reason_and_not_for_each_repetition()
    {
        var player = _host.Join(PreparedSave.FirstRoute, "Odo");
        // The same impossible sale is sent three times, yet Assert.Single below fails on two
        // matching lines as well as on none.
        for (var time = 0; time < 3; time++)
            player.Send(ProtocolId.E_SELL_ITEM_7003, new SellItemCS { itemId = 1 });
        var line = Assert.Single(_host.Told, line => line.Contains("E_SELL_ITEM_7003"));
        // The reason after the colon is left open, so its wording may change without breaking
        // this.
        Assert.StartsWith($"E_SELL_ITEM_7003 of player {player.PlayerId} is refused: ", line);
    }

    [Fact]
    public void No_request_breaks_a_handler_or_touches_another_players_things()
    {
        var victim = _host.Join(PreparedSave.WellStocked, "Odo");
        var theirs = CreatureIds(victim);
        var attacker = _host.Join(PreparedSave.WellStocked, "Brannoch");
        attacker.EnterAuction();
        // Taken once both players are in, so that whatever joining writes does not count as a
        // change.
        var before = StatesOf(victim);

        // The registry itself is walked, so a newly registered handler is tried without an edit
        // here.
        foreach (var (id, handler) in Registry.Handlers.Where(entry => !WaysOut.Contains(entry.Key)))
        {
            // Rebuilt for each handler, because earlier requests may have changed what the
            // attacker owns.
            int[][] plausible =
            [
                [0, 1, 2, 3],
                [victim.PlayerId, .. theirs],
                OwnCreatures(attacker),
                OwnItems(attacker),
            ];
            // A handler without a parameter gets one round of noise. Record is reached from round
            // 2 on, so its parameter cannot be null there.
            for (var round = 0; round < (handler.Parameter == null ? 1 : Rounds); round++)
            {
                var body =
                    round < 2 ? _forger.Noise() : _forger.Record(handler.Parameter!, round % 2 == 0 ? [] : plausible);
                var frames = attacker.SendBytes(id, [.. body.Take(LongestBody)]);
                // Checked after each request, so a failure stops at the handler that ended the
                // session.
                Assert.DoesNotContain(frames, frame => frame.Id == ProtocolId.E_SESSION_EXPIRED_101);
            }
        }

        // Errors gather over the whole loop. The message keeps one for each distinct first line,
        // so a fault repeated by many requests is shown once.
        Assert.True(
            _host.Errors.Count == 0,
            string.Join("\n\n", _host.Errors.DistinctBy(error => error.Split('\n')[0]))
        );
        Assert.Equal(before, StatesOf(victim));
        // Skipped in the loop as a way out, and sent now so that a backpack is reported after the
        // forged requests.
        attacker.Send(ProtocolId.E_READ_PLAYER_ALL_DATA_1005);
        Assert.All(attacker.Received<GetBackpackSC>(ProtocolId.E_GET_BACKPACK_7001).itemList, item =>
            Assert.True(item.itemCount >= 0)
        );
    }

    /// <summary>Whoever has more waiting for them than their outbox holds must sign in again.</summary>
    [Theory]
    [InlineData("surfing")]
    [InlineData("friend requests")]
    [InlineData("rings")]
    [InlineData("challenges")]
    public void No_flood_of_news_ends_another_players_session(string flood)
    {
        // Each call to Pester sends two requests, so one flood makes 1,100 while the victim sends
        // nothing.
        const int Times = 550;
        var victim = _host.Join(PreparedSave.WellStocked, "Odo");
        var attacker = _host.Join(PreparedSave.WellStocked, "Brannoch");
        for (var time = 0; time < Times; time++)
            Pester(attacker, victim, flood);

        var news = victim.Send(ProtocolId.E_HEART_BEAT_1000);
        Assert.DoesNotContain(news, frame => frame.Id == ProtocolId.E_SESSION_EXPIRED_101);
        // Without this the test would also pass if the flood had never got through.
        Assert.True(news.Count > 1, "The flood has not reached the other player.");
    }

    [Fact]
    public void News_of_many_kinds_from_several_players_displaces_neither_the_session_nor_a_friends()
    {
        const int Times = 100;
        var victim = _host.Join(PreparedSave.WellStocked, "Odo");
        var friend = _host.Join(PreparedSave.WellStocked, "Tamsin");
        // Sent before the flood and never withdrawn, so it is the oldest news waiting and the
        // first to go if old news made room for new.
        friend.Send(ProtocolId.E_APPLY_FRIENDS_MSG_5203, new ApplyFriendCS { friendId = victim.PlayerId });
        foreach (var name in (string[])["Brannoch", "Hesper", "Wick"])
        {
            var attacker = _host.Join(PreparedSave.WellStocked, name);
            foreach (var flood in (string[])["surfing", "friend requests", "rings", "challenges"])
                for (var time = 0; time < Times; time++)
                    Pester(attacker, victim, flood);
        }

        var news = victim.Send(ProtocolId.E_HEART_BEAT_1000);
        var requests = news.FindAll(frame => frame.Id == ProtocolId.E_GET_RECVFRIEND_MSG_5210)
            .ConvertAll(frame => CmdSerializer.Deserialize<RecvFriendMsgSC>(frame.Body).friendMsg!.friendId);
        // The attackers' requests may be in the list too, hence a search and not a comparison.
        Assert.Contains(friend.PlayerId, requests);
    }

    /// <summary>Does something and takes it back.</summary>
    private static void Pester(TestClient attacker, TestClient victim, string how)
    {
        // A name without a case does nothing, so a new flood needs one here as well as its
        // InlineData.
        switch (how)
        {
            case "surfing":
                foreach (var creature in (int[])[WorldIds.SurfingCreature, 0])
                    attacker.Send(ProtocolId.E_ChangeSurfPet_1445, new ChangeSurfPetCS { petId = creature });
                break;
            case "friend requests":
                var sent = attacker.Ask<ApplyFriendSC>(
                    ProtocolId.E_APPLY_FRIENDS_MSG_5203,
                    new ApplyFriendCS { friendId = victim.PlayerId }
                );
                attacker.Send(
                    ProtocolId.E_REFUSE_FRIEND_MSG_5206,
                    new RejectFriendMsgCS { msgId = sent.sendMsg!.msgId }
                );
                break;
            case "rings":
                attacker.Ask<SetupRingSC>(ProtocolId.E_CREATE_RING_5252, new SetupRingCS { levelLimitMax = 100 });
                attacker.Send(ProtocolId.E_QUIT_RING_5253);
                break;
            case "challenges":
                attacker.Send(ProtocolId.E_FRIEND_FIGHT_5230, new FriendFightCS { targetId = victim.PlayerId });
                // Each challenge is cancelled before the next is made, which is why the first
                // entry is taken as the current one.
                var challenge = attacker.Received<FriendFightStatusSC>(ProtocolId.E_FRIEND_FIGHT_STATES_5231);
                attacker.Send(
                    ProtocolId.E_FRIEND_FIGHT_REPLY_5232,
                    new FriendFightReplyCS { indexId = challenge.askMsg[0].indexId, replyType = (int)ReplyType.Cancel }
                );
                break;
        }
    }

    private static int[] CreatureIds(TestClient client) =>
        [.. client.Received<GetCardsSC>(ProtocolId.E_GET_CHARACTER_LIST_1401).cards.Select(card => (int)card.id)];

    /// <summary>
    /// Reads the server's own roster, not what the client was sent, and copies the ids before the
    /// edit ends.
    /// </summary>
    private int[] OwnCreatures(TestClient client) =>
        _host.Server.Edit(client.PlayerId, player => player.Get<Roster>().All.Select(card => (int)card.id).ToArray());

    private int[] OwnItems(TestClient client) =>
        _host.Server.Edit(client.PlayerId, player => player.Get<Inventory>().State.Counts.Keys.ToArray());

    /// <summary>
    /// The order by name keeps rows in the same places, so two snapshots can be compared entry by
    /// entry.
    /// </summary>
    private List<string> StatesOf(TestClient client) =>
        _host.Server.Dispatcher.Run(call =>
            call.Database.Query(
                "SELECT json FROM states WHERE owner = $1 ORDER BY name",
                row => row.GetString(0),
                client.PlayerId
            )
        );
}
