/*
 * Drives friendly challenges, sparring rings and the counting of wins against a test server, with
 * Ann, Bob and Cat as clients. xUnit builds a new instance per test, so each test has its own
 * server, clock and three players. A test sends protocol messages and checks what comes back: the
 * answer to a request, a message read from those a client has received, or a fragment of a
 * refusal's text. Time passes only where a test moves the host's clock, which is how a player
 * comes to count as gone.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Modes.Challenges;

public sealed class SparringTests : IDisposable
{
    private readonly TestServer _host = new();
    private readonly TestClient _ann,
        _bob,
        _cat;

    /// <summary>
    /// The field initialiser for the server runs before this body, so Join can already use it.
    /// </summary>
    public SparringTests() => (_ann, _bob, _cat) = (Join("Ann"), Join("Bob"), Join("Cat"));

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Only_the_one_who_was_challenged_may_accept_and_only_once()
    {
        _ann.Send(E_FRIEND_FIGHT_5230, new FriendFightCS { targetId = _bob.PlayerId });
        // The server chooses the challenge's number, so it has to be read from the status Ann
        // receives before anyone can reply to it.
        int id = _ann.Received<FriendFightStatusSC>(E_FRIEND_FIGHT_STATES_5231).askMsg[0].indexId;

        Assert.Contains("not yours", _cat.Refused(E_FRIEND_FIGHT_REPLY_5232, Reply(id, ReplyType.Accept)));
        // None of the refused replies may use up or alter the challenge: Bob's acceptance below
        // still has to succeed after them.
        _cat.Refused(E_FRIEND_FIGHT_REPLY_5232, Reply(id, ReplyType.Cancel));
        _ann.Refused(E_FRIEND_FIGHT_REPLY_5232, Reply(id, ReplyType.Accept));
        _ann.Refused(E_FRIEND_FIGHT_REPLY_5232, Reply(id, ReplyType.Ready));
        _bob.Send(E_HEART_BEAT_1000);
        _bob.Send(E_FRIEND_FIGHT_REPLY_5232, Reply(id, ReplyType.Accept));

        Assert.Equal("Ann", _bob.Received<FriendFightStatusSC>(E_FRIEND_FIGHT_STATES_5231).askMsg[0].pvpInfo!.name);
        _bob.Refused(E_FRIEND_FIGHT_REPLY_5232, Reply(id, ReplyType.Accept));
        // Acceptance ties Bob to Ann, so a third player's challenge now fails as well.
        Assert.Contains("busy", _cat.Refused(E_FRIEND_FIGHT_5230, new FriendFightCS { targetId = _bob.PlayerId }));
    }

    [Fact]
    public void A_friendly_win_counts_for_nothing_and_one_on_a_ladder_or_in_a_hall_for_badges_and_the_profile()
    {
        // The pair is the wins in the badges and in the profile. Each mode gets a different
        // winner, so that no count carries over from the mode before.
        Assert.Equal((0, 0), WinsAfter<FriendlyDuels>(_ann));
        Assert.Equal((1, 1), WinsAfter<RankedLadder>(_bob));
        Assert.Equal((1, 1), WinsAfter<Halls>(_cat));

        (int, int) WinsAfter<TMode>(TestClient winner)
            where TMode : Feature, IMatchMode
        {
            // The mode's name serves as the loser's name, which keeps the three losers apart on
            // one server.
            var loser = _host.Join(PreparedSave.WellStocked, typeof(TMode).Name);
            return _host.Server.Dispatcher.Run(call =>
            {
                var player = call.GetPlayer(winner.PlayerId);
                var match = player.Get<Matchmaking>().Start<TMode>(player, call.GetPlayer(loser.PlayerId));
                match.Seats[0].Place = 1;
                // Raising the event directly stands for playing the match out, so only the
                // handling of a settled match is tested here. The winner is given first to Start
                // and is taken to hold seat 0.
                player.Raise(new MatchSettled(match, match.Seats[0]));
                return (player.Get<Badges>().State.Wins, player.Get<Profile>().State.PvpWins);
            });
        }
    }

    [Fact]
    public void Nobody_is_challenged_who_is_new_away_in_the_vault_or_wants_no_challenges()
    {
        var (dee, toBob) = (_host.Join(PreparedSave.FirstRoute, "Dee"), new FriendFightCS { targetId = _bob.PlayerId });
        Assert.Contains("too new", _ann.Refused(E_FRIEND_FIGHT_5230, new FriendFightCS { targetId = dee.PlayerId }));
        _bob.Send(E_SHIELD_INVITE_5233, new FriendFightShieldCS { shield = true });
        Assert.Contains("takes no challenges", _ann.Refused(E_FRIEND_FIGHT_5230, toBob));
        // A message without the flag set lowers the shield again, so the next refusal can only
        // come from the block, though its wording is the same.
        _bob.Send(E_SHIELD_INVITE_5233, new FriendFightShieldCS());
        _bob.Block(_ann);
        Assert.Contains("takes no challenges", _ann.Refused(E_FRIEND_FIGHT_5230, toBob));
        _host.Server.Edit(_bob.PlayerId, player => player.Get<Whereabouts>().MoveTo(DungeonRules.AreaId));
        // Cat asks from here on, because Ann is still blocked and would be refused for that.
        Assert.Contains("is busy", _cat.Refused(E_FRIEND_FIGHT_5230, toBob));
        // Bob sends nothing for five minutes. He is still in the vault, yet being offline is now
        // the reason given.
        _host.Now += TimeSpan.FromMinutes(5);
        Assert.Contains("not online", _cat.Refused(E_FRIEND_FIGHT_5230, toBob));
    }

    [Fact]
    public void Whoever_searches_for_a_match_meanwhile_is_not_ready_in_the_room()
    {
        _ann.Send(E_FRIEND_FIGHT_5230, new FriendFightCS { targetId = _bob.PlayerId });
        int id = _ann.Received<FriendFightStatusSC>(E_FRIEND_FIGHT_STATES_5231).askMsg[0].indexId;
        _bob.Send(E_FRIEND_FIGHT_REPLY_5232, Reply(id, ReplyType.Accept));
        // Bob is already in the room when he starts the search, so the check has to be made again
        // at Ready and not only at acceptance.
        _bob.Send(E_REAL_PVP_MATCH_1901, new PVPRequestMatchCS { type = (int)LadderMatch.Ranked });

        Assert.Contains("in a match", _bob.Refused(E_FRIEND_FIGHT_REPLY_5232, Reply(id, ReplyType.Ready)));
    }

    /// <summary>
    /// With true Ann, who sent the challenge, blocks Bob; with false Bob blocks her. Bob's late
    /// acceptance has to fail both ways.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_block_ends_a_challenge_that_waits(bool byHost)
    {
        _ann.Send(E_FRIEND_FIGHT_5230, new FriendFightCS { targetId = _bob.PlayerId });
        int id = _ann.Received<FriendFightStatusSC>(E_FRIEND_FIGHT_STATES_5231).askMsg[0].indexId;

        (byHost ? _ann : _bob).Block(byHost ? _bob : _ann);

        Assert.Contains("over", _bob.Refused(E_FRIEND_FIGHT_REPLY_5232, Reply(id, ReplyType.Accept)));
    }

    [Fact]
    public void A_ring_takes_one_guest_and_neither_sends_nor_stores_its_password()
    {
        const string Password = "toadflax";
        // A lowest level of 30 above a highest of 20 leaves nobody who could enter.
        _ann.Refused(E_CREATE_RING_5252, new SetupRingCS { levelLimitMin = 30, levelLimitMax = 20 });
        int id = _ann.Ask<SetupRingSC>(
            E_CREATE_RING_5252,
            new SetupRingCS { levelLimitMax = 100, password = Password }
        ).ring!.ringId;

        var listed = _bob.Ask<RingListInfoSC>(E_GET_RING_LIST_INFO_5250, new RingListInfoCS { page = 1 });
        Assert.True(listed.rings.Single().mlock);
        // The whole serialized message is searched, so the password would be found in whichever
        // text field it had slipped into.
        Assert.DoesNotContain(Password, System.Text.Encoding.UTF8.GetString(CmdSerializer.Serialize(listed)));
        Assert.DoesNotContain(
            Password,
            _host.Server.Dispatcher.Run(call =>
                System.Text.Json.JsonSerializer.Serialize(call.Rows<RingRoom>().Find(id))
            )
        );
        // Quick entry sends no password, and the one ring on the list is locked.
        _bob.Refused(E_QUICK_ENTER_RING_5255);

        Assert.Contains(
            "not the ring's password",
            _bob.Refused(E_CHALLENGE_RING_5254, new ChallengeRingCS { ringId = id, password = "foxglove" })
        );
        var entry = new ChallengeRingCS { ringId = id, password = Password };
        _ann.Block(_bob);
        // The password is right this time: the host's block outweighs it.
        Assert.Contains("closed to you", _bob.Refused(E_CHALLENGE_RING_5254, entry));
        _ann.Block(_bob, isBlocked: false);
        _bob.Ask<ChallengeRingSC>(E_CHALLENGE_RING_5254, entry);
        // Cat knows the password too, but Bob has taken the only guest's place.
        Assert.Contains("already", _cat.Refused(E_CHALLENGE_RING_5254, entry));
        _cat.Refused(E_RING_READY_5260, new ReadyToRingCS { ringId = id, ready = false });
    }

    [Fact]
    public void A_restart_of_the_server_strands_nobody_in_a_ring()
    {
        int id = _ann.Ask<SetupRingSC>(E_CREATE_RING_5252, new SetupRingCS { levelLimitMax = 100 }).ring!.ringId;
        _bob.Ask<ChallengeRingSC>(E_CHALLENGE_RING_5254, new ChallengeRingCS { ringId = id });

        _host.Restart();

        // They are as they were, unless one of them does not come back.
        _ann.Send(E_HEART_BEAT_1000);
        // This is answered only if Bob still belongs to the ring after the restart.
        _bob.Ask<ReadyToRingSC>(E_RING_READY_5260, new ReadyToRingCS { ringId = id, ready = false });
        // Both are silent for 40 seconds, but Ann speaks first afterwards, and it is Bob who is
        // put out. His own next message tells him so with ring 0.
        _host.Now += TimeSpan.FromSeconds(40);
        _ann.Send(E_HEART_BEAT_1000);
        Assert.Equal(_bob.PlayerId, _ann.Received<QuitRingSC>(E_QUIT_RING_5253).playerId);
        _bob.Send(E_HEART_BEAT_1000);
        Assert.Equal(0, _bob.Received<RingFightReadyStatus>(E_RING_READY_STATUS_5259).ringId);
    }

    [Fact]
    public void A_bots_ring_is_on_offer_again_once_its_guest_has_vanished()
    {
        _host.WithBots();
        int id = Listed(_ann)[0];
        _ann.Ask<ChallengeRingSC>(E_CHALLENGE_RING_5254, new ChallengeRingCS { ringId = id });
        Assert.DoesNotContain(id, Listed(_bob));

        // Ann neither leaves nor sends anything; her silence alone has to free the ring.
        _host.Now += TimeSpan.FromMinutes(5);

        Assert.Contains(id, Listed(_bob));
    }

    /// <summary>
    /// Reads the first page only, which is enough for the few rings a test has.
    /// </summary>
    private static List<int> Listed(TestClient client) =>
        client
            .Ask<RingListInfoSC>(E_GET_RING_LIST_INFO_5250, new RingListInfoCS { page = 1 })
            .rings.ConvertAll(ring => ring.ringId);

    private static FriendFightReplyCS Reply(int id, ReplyType type) => new() { indexId = id, replyType = (int)type };

    private TestClient Join(string name) => _host.Join(PreparedSave.WellStocked, name);
}
