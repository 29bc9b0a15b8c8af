/*
 * Plays applications, confirmations, refusals and blocks between a few players, and checks that
 * friendships arise once and that limits hold on both sides. An application can be closed by its
 * receiver's answer or by a crossing application from the receiver. Tamsin and Odo join in the
 * constructor and Wren where a third party is needed. Tie writes rows directly to bring a list
 * near its limit without joining dozens of players.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Social.Friends;

public sealed class FriendshipTests : IDisposable
{
    private readonly TestServer _host = new();
    private readonly TestClient _tamsin,
        _odo;

    public FriendshipTests() =>
        (_tamsin, _odo) = (_host.Join(PreparedSave.WellStocked), _host.Join(PreparedSave.WellStocked, "Odo"));

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Crossing_applications_make_one_friendship_which_outlives_the_server()
    {
        _tamsin.Refused(E_APPLY_FRIENDS_MSG_5203, To(_tamsin));
        // The search offers Odo as the one other player. Once an application to him is waiting,
        // the same search must no longer offer him.
        Assert.Single(_tamsin.Ask<FindFriendSC>(E_SEARCH_FRIENDS_MSG_5202, new FindFriendCS()).friendList);
        _tamsin.Ask<ApplyFriendSC>(E_APPLY_FRIENDS_MSG_5203, To(_odo));
        _tamsin.Refused(E_APPLY_FRIENDS_MSG_5203, To(_odo));
        Assert.Empty(_tamsin.Ask<FindFriendSC>(E_SEARCH_FRIENDS_MSG_5202, new FindFriendCS()).friendList);
        // Odo applies while Tamsin's application to him waits. This counts as his consent, and the
        // same reply empties his list of waiting applications.
        _odo.Ask<ApplyFriendSC>(E_APPLY_FRIENDS_MSG_5203, To(_tamsin));
        Assert.Empty(_odo.Received<GetFriendMsgSC>(E_WAIT_FRIEND_MSG_5204).msgList);

        _host.Now += TimeSpan.FromHours(3);
        _host.Restart();
        // The order of these two lines matters. Odo has been silent for three hours, 10,800
        // seconds, while Tamsin has just been heard from by the time he asks.
        Assert.Equal(3 * 3600, Assert.Single(FriendsOf(_tamsin)).offtime);
        Assert.Equal(0, Assert.Single(FriendsOf(_odo)).offtime);
    }

    [Fact]
    public void Anothers_application_cannot_be_answered_and_the_refusal_brings_the_true_list()
    {
        var id = _tamsin.Ask<ApplyFriendSC>(E_APPLY_FRIENDS_MSG_5203, To(_odo)).sendMsg!.msgId;
        var wren = _host.Join(PreparedSave.WellStocked, "Wren");

        wren.Refused(E_REFUSE_FRIEND_MSG_5206, new RejectFriendMsgCS { msgId = id });
        // Even a refused answer brings the list of waiting applications, so a client with a wrong
        // list is put right.
        Assert.Empty(wren.Received<GetFriendMsgSC>(E_WAIT_FRIEND_MSG_5204).msgList);
        wren.Refused(E_CONFIRM_FRIEND_MSG_5207, new ConfirmFriendMsgCS { msgId = id });
        // The sender cannot confirm her own application. That Odo still can shows that the failed
        // attempts left it in place.
        _tamsin.Refused(E_CONFIRM_FRIEND_MSG_5207, new ConfirmFriendMsgCS { msgId = id });
        _odo.Ask<ConfirmFriendMsgSC>(E_CONFIRM_FRIEND_MSG_5207, new ConfirmFriendMsgCS { msgId = id });
    }

    [Fact]
    public void A_full_list_on_either_side_stops_a_friendship_and_keeps_the_application()
    {
        var id = _tamsin.Ask<ApplyFriendSC>(E_APPLY_FRIENDS_MSG_5203, To(_odo)).sendMsg!.msgId;
        // With room for one friend, the crossing applications of Wren and Tamsin fill both their
        // lists, while Odo's stays empty.
        _host.Server.Dispatcher.Tables.UserData.m_localfriendInfo!.m_maxFriend = 1;
        var wren = _host.Join(PreparedSave.WellStocked, "Wren");
        wren.Send(E_APPLY_FRIENDS_MSG_5203, To(_tamsin));
        _tamsin.Send(E_APPLY_FRIENDS_MSG_5203, To(wren));

        // Odo has room, but Tamsin does not. The application is kept, so it can be confirmed once
        // she has.
        Assert.StartsWith(
            "That player's",
            _odo.Refused(E_CONFIRM_FRIEND_MSG_5207, new ConfirmFriendMsgCS { msgId = id })
        );
        Assert.Single(_odo.Received<GetFriendMsgSC>(E_WAIT_FRIEND_MSG_5204).msgList);
        Assert.StartsWith("Your list", wren.Refused(E_APPLY_FRIENDS_MSG_5203, To(_odo)));
        Assert.Empty(FriendsOf(_odo));
    }

    [Fact]
    public void Nobody_asks_a_player_whom_they_block_nor_one_who_has_too_many_requests()
    {
        _tamsin.Block(_odo);
        Assert.StartsWith("Unblock", _tamsin.Refused(E_APPLY_FRIENDS_MSG_5203, To(_odo)));
        // Lifts the block so that the next refusal can only come from the number of requests.
        _tamsin.Block(_odo, isBlocked: false);
        Tie(50, TieKind.Application, to: _odo);
        Assert.Contains("too many requests", _tamsin.Refused(E_APPLY_FRIENDS_MSG_5203, To(_odo)));
    }

    [Fact]
    public void A_player_blocks_another_once_and_no_more_than_a_hundred()
    {
        Assert.Contains("yourself", _tamsin.Refused(E_SEND_BLACKLIST_MSG_5003, Blocking(_tamsin)));
        // 99 strangers and Odo make 100. Blocking Odo again is refused as a repeat, and Wren would
        // be the 101st.
        Tie(99, TieKind.Block, from: _tamsin);
        _tamsin.Block(_odo);
        Assert.Contains("already", _tamsin.Refused(E_SEND_BLACKLIST_MSG_5003, Blocking(_odo)));
        var wren = _host.Join(PreparedSave.FirstRoute, "Wren");
        Assert.Contains("at most 100", _tamsin.Refused(E_SEND_BLACKLIST_MSG_5003, Blocking(wren)));
    }

    /// <summary>Adds ties with strangers, who stand on the side that is not given.</summary>
    private void Tie(int count, TieKind kind, TestClient? from = null, TestClient? to = null) =>
        _host.Server.Dispatcher.Run(call =>
        {
            // With a count of 50 and only the receiver given, the senders are 1000 to 1049. No
            // such players exist; the limits only need the rows.
            for (var stranger = 1000; stranger < 1000 + count; stranger++)
                call.Rows<Tie>()
                    .Add(
                        new()
                        {
                            FromId = from?.PlayerId ?? stranger,
                            ToId = to?.PlayerId ?? stranger,
                            Kind = kind,
                        }
                    );
        });

    private static SetBlacklistCS Blocking(TestClient other) => new() { playerId = other.PlayerId, enable = 1 };

    private static ApplyFriendCS To(TestClient other) => new() { friendId = other.PlayerId };

    private static List<FriendData> FriendsOf(TestClient client) =>
        client.Ask<GetFriendListSC>(E_GET_FRIENDS_MSG_5201).friendList;
}
