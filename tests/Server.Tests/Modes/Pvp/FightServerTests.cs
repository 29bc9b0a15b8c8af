/*
 * Plays battles between test clients over two channels: searches and results travel over a
 * TestClient's game connection, the battle itself over a TestFighter's connection to the fight
 * port. The common path is Duel: Search enters both players, Pass moves the host's clock and ticks
 * the dispatcher, Invitation reads the pushed match result, and Connect and Join take a seat. Step
 * or Command then plays, and Outcome reads the result pushed back to the game connection. Work
 * done outside the test's thread is awaited with SpinWait in real time, not on the host's clock.
 */
using System.Net;
using System.Net.Sockets;
using Microsoft.Data.Sqlite;
using static Fernreach.Protocol.ProtocolId;
using static Fernreach.Tables.Modes.JxBattleActionType;

namespace Fernreach.Server.Tests.Modes.Pvp;

public sealed class FightServerTests : IDisposable
{
    private const int Won = 1;
    private const int Lost = 2;
    /// <summary>
    /// Goes into skillId of a CHANGE_RB command to mark a switch after a faint; an ordinary switch
    /// in these tests carries -1 instead.
    /// </summary>
    private const int AfterFaint = -2;

    private readonly TestServer _host = new();
    private readonly List<TestFighter> _links = [];
    private readonly TestClient _ann;
    private readonly TestClient _bob;

    public FightServerTests() =>
        (_ann, _bob) = (_host.Join(PreparedSave.WellStocked, "Ann"), _host.Join(PreparedSave.WellStocked, "Bob"));

    public void Dispose()
    {
        // Some tests have already disposed a link that is still in this list, so a TestFighter
        // must bear being disposed twice.
        _links.ForEach(link => link.Dispose());
        _host.Dispose();
    }

    [Fact]
    public void A_withdrawn_search_meets_nobody_and_a_second_one_is_refused()
    {
        Search(_ann);
        Assert.Throws<Refusal>(() => Search(_ann));
        Assert.Equal(1, _ann.Ask<PVPCancelRequestMatchSC>(E_REAL_PVP_CANCEL_MATCH_1903).state);
        Search(_bob);
        // Ann has withdrawn, so Bob waits alone and two seconds bring neither a result. He stays
        // in the queue and is the one Ann meets when she searches again below.
        Pass(2);
        Assert.Empty(Pushes(_ann, E_REAL_PVP_MATCH_RESULT_1902).Concat(Pushes(_bob, E_REAL_PVP_MATCH_RESULT_1902)));

        Search(_ann);
        Pass(1);
        var invitation = Invitation(_ann);
        // Once an opponent is found the cancellation comes too late: state is 0 instead of 1, and
        // the invitation remains valid.
        Assert.Equal(0, _ann.Ask<PVPCancelRequestMatchSC>(E_REAL_PVP_CANCEL_MATCH_1903).state);
        Assert.Equal(0, Connect(invitation).LogIn().Code);
        // An invitation admits one login; a second connection that presents the same one is turned
        // away.
        Assert.NotEqual(0, Connect(invitation).LogIn().Code);
    }

    [Fact]
    public void A_port_that_was_taken_during_a_restart_is_replaced_by_another()
    {
        _host.Server.StopListening();
        // A foreign listener now holds the port the server used before, so Listen has to settle on
        // another. The invitation names the port to connect to, so the login below succeeds only
        // if the new one is announced.
        using var other = new TcpListener(IPAddress.Loopback, _host.Server.Fights.Port);
        other.Start();
        _host.Server.Listen();
        Search(_ann);
        Search(_bob);
        Pass(2);
        Assert.Equal(0, Connect(Invitation(_ann)).LogIn().Code);
    }

    [Fact]
    public void Connections_that_keep_silent_leave_room_for_the_invited()
    {
        Search(_ann);
        Search(_bob);
        Pass(2);
        var invitation = Invitation(_ann);
        // These links never log in, and _links keeps their client ends open until Dispose, so the
        // last connection must be served in spite of them.
        for (var silent = 0; silent < 1010; silent++)
            Connect(invitation);
        Assert.Equal(0, Connect(invitation).LogIn().Code);
    }

    [Fact]
    public void Whoever_searches_alone_meets_a_bot_of_like_strength()
    {
        _host.WithBots();
        var newcomer = _host.Join(PreparedSave.FirstRoute, "Cid");
        Search(newcomer);
        // The search is still unanswered after two seconds; by the sixth a bot has taken the other
        // seat.
        Pass(2);
        Assert.Empty(Pushes(newcomer, E_REAL_PVP_MATCH_RESULT_1902));
        Pass(4);

        var link = Connect(Invitation(newcomer)).Join(newcomer.PlayerId);
        link.Next<PVPReadySC>(E_REAL_PVP_READY_TO_PLAY_10012);
        // Sides begins with the link's own side, so index 1 is the opponent.
        Assert.EndsWith("(bot)", link.Sides[1].name);
        Assert.InRange(
            link.Sides[1].fightingCapacity,
            link.Own.fightingCapacity * 0.7,
            link.Own.fightingCapacity * 1.3
        );
    }

    [Fact]
    public void A_step_takes_one_sound_command_from_each_side()
    {
        var (ann, bob) = Duel();
        var (lead, second) = (ann.Own.defCards[0], ann.Own.defCards[1]);
        // The first command names a creature of Bob's, the second one of Ann's that Hp reports as
        // fainted, and the third a mega form before MegaEvolvedInBattle has been raised for it.
        PVPActionCS[] unsound =
        [
            new() { type = (int)CHANGE_RB, cardId = bob.Own.defCards[1].id },
            new() { type = (int)CHANGE_RB, cardId = second.id },
            new() { type = (int)USE_SKILL, isMega = true },
        ];
        // A refused command does not use up the step, so Ann can still give a sound one below.
        Assert.All(unsound, command => Assert.NotEqual(0, ann.Command(command, Hp).Next().Code));
        // The stones of an apex form are not spent on a creature that is not there.
        var refusal = Assert.Throws<Refusal>(() =>
            _host.Server.Edit(_ann.PlayerId, player =>
                player.Raise(new MegaEvolvedInBattle(player.Get<Roster>().Grant(lead.cardId, lead.level)))
            )
        );
        Assert.Contains("not in this battle", refusal.Message);

        _host.Server.Edit(_ann.PlayerId, player => player.Raise(new MegaEvolvedInBattle(lead)));
        ann.Command(
            new()
            {
                type = (int)USE_SKILL,
                skillId = (int)SkillId.Tackle,
                isMega = true,
            },
            Hp
        );
        // Ann's sound command already stands for this step, so another is refused. Bob's command
        // then completes the step.
        Assert.NotEqual(0, ann.Command(Of(USE_SKILL), Hp).Next().Code);
        bob.Command(Of(USE_SKILL), Hp);

        var step = bob.Next<PVPRoundActionsSC>(E_REAL_PVP_ACTION_LIST_10014);
        var action = step.actions.Single(action => action.actionBattleIndex == ann.Own.battleIndex);
        // The list has one action per side, and Ann's is still Tackle with the mega form, so the
        // refused second command has not replaced it.
        Assert.Equal((2, (int)SkillId.Tackle, true), (step.actions.Count, action.skillId, action.isMega));

        // Both links must report the same HP, or the match is void; that is why Bob's command uses
        // this function too.
        int Hp(Card card) => card.id == second.id ? 0 : 10;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_snapshots_decide_who_won_and_each_side_is_settled_once(bool bothFall)
    {
        var (ann, bob) = Duel();
        // The first snapshot has Ann's creatures at 10 and Bob's at 3. With bothFall all stand at
        // 0 in the second, and Ann still wins, so the final snapshot alone does not decide.
        Step(ann, bob, USE_SKILL, card => IsAnns(card) ? 10 : 3);
        Step(ann, bob, TURN_END, card => IsAnns(card) && !bothFall ? 10 : 0);
        // Both sides claim a win, twice each and Bob first. The claims must not sway the result,
        // and Outcome fails if a side is sent more than one.
        foreach (var link in new[] { bob, ann, bob, ann })
            link.Send(E_REAL_PVP_BATTLE_END_10021, new PVPBattleEndCS { result = Won }).Sync();

        Assert.Equal((Won, 0), Outcome(_ann));
        Assert.Equal((Lost, 0), Outcome(_bob));

        // Compares ids, so that a card gets the same answer whichever link reports it.
        bool IsAnns(Card card) => ann.Own.defCards.Exists(own => own.id == card.id);
    }

    [Fact]
    public void A_match_over_midnight_belongs_to_the_day_on_which_it_began()
    {
        // The clock stands at 23:59:56. Duel passes one second, so the match begins at 23:59:57,
        // and Pass(5) carries it to 00:00:02 of the next day before the first step.
        _host.Now = new(_host.Now.Date.AddDays(1).AddSeconds(-4), _host.Now.Offset);
        var (ann, bob) = Duel<RankedLadder>();
        Pass(5);
        Step(ann, bob, USE_SKILL, _ => 10);
        Step(ann, bob, TURN_END, card => ann.Own.defCards.Exists(own => own.id == card.id) ? 10 : 0);
        foreach (var link in new[] { bob, ann })
            link.Send(E_REAL_PVP_BATTLE_END_10021, new PVPBattleEndCS { result = Won }).Sync();

        Assert.Equal((Won, 0), Outcome(_ann));
        // The match counted against the day before, so the new day still has its 10 challenges.
        Assert.Equal(10, _ann.Ask<PVPBattleSC>(E_REAL_PVP_GET_INFO_1911).remainingChallengeTimes);
        // 86400 seconds are one day, after which the day of the match has brought one reward
        // letter and no second.
        Pass(86400);
        Assert.Single(_ann.Ask<GetMailSC>(E_RECHARGE_MAILBOX_MSG_5101).mailList, mail =>
            mail.title.Contains("daily reward")
        );
    }

    [Theory]
    [InlineData("hangs up")]
    [InlineData("loses the network")]
    [InlineData("falls silent")]
    [InlineData("falls silent as the clock is put back")]
    [InlineData("logs in again")]
    public void Whoever_leaves_loses(string how)
    {
        var (ann, bob) = Duel();
        // Bob claims the win before he goes, which must not save him from losing.
        bob.Send(E_REAL_PVP_BATTLE_END_10021, new PVPBattleEndCS { result = Won }).Sync();
        if (how == "hangs up")
            bob.Dispose();
        else if (how == "loses the network")
        {
            // Bob says nothing on his game connection after this either. If he did, the match
            // would be void, as the case "loses only the link" shows below.
            Break(bob);
            Pass(11);
        }
        else if (how == "logs in again")
            _bob.Send(E_READ_PLAYER_ALL_DATA_1005);
        else
        {
            if (how != "falls silent")
            {
                _host.Now -= TimeSpan.FromDays(1);
                // Has the server handle a request while the clock stands a day earlier, before
                // time moves on again.
                _ann.Send(E_GET_FORMATIONS_1501);
            }
            // Ann speaks after 20 seconds and Bob does not. When 12 more have passed he has been
            // silent for 32 and she for only 12, so he alone counts as gone.
            Pass(20);
            ann.Sync();
            Pass(12);
        }
        Assert.True(SpinWait.SpinUntil(() => !IsBusy(_ann), TimeSpan.FromSeconds(30)));

        // A match that ends by leaving has loseCause 1 for winner and loser alike; one that was
        // fought out has 0.
        Assert.Equal((Won, 1), Outcome(_ann));
        if (how != "logs in again")
            Assert.Equal((Lost, 1), Outcome(_bob));
    }

    [Fact]
    public void A_loss_by_leaving_is_told_once_even_if_the_server_restarts_before_the_return()
    {
        var (_, bob) = Duel();
        bob.Dispose();
        // A restart voids a match that is still running, so the loss must be settled first. Ann
        // being free again is the sign of that.
        Assert.True(SpinWait.SpinUntil(() => !IsBusy(_ann), TimeSpan.FromSeconds(30)));
        _host.Restart();

        // Bob learns of his loss among the replies to his next login, so the notice has outlasted
        // the restart.
        Assert.Single(_bob.Send(E_READ_PLAYER_ALL_DATA_1005), frame => frame.Id == E_REAL_PVP_BATTLE_RESULT_1904);

        for (var second = 0; second < 3; second++)
        {
            Pass(1);
            Assert.Empty(Pushes(_bob, E_REAL_PVP_BATTLE_RESULT_1904));
        }
        // That the notice was delivered must be saved as well, or this restart would bring it
        // back.
        _host.Restart();
        Assert.Empty(Pushes(_bob, E_REAL_PVP_BATTLE_RESULT_1904));
    }

    [Theory]
    [InlineData("never joins")]
    [InlineData("sees other HP")]
    [InlineData("is a step ahead")]
    [InlineData("loses only the link")]
    [InlineData("restart")]
    public void A_match_that_cannot_be_trusted_is_void(string why)
    {
        if (why == "never joins")
        {
            Search(_ann, _bob);
            var ann = Connect(Invitation(_ann)).Join(_ann.PlayerId);
            // Bob has not taken his seat, so the battle has not begun and Ann's command is
            // refused.
            Assert.NotEqual(0, ann.Command(Of(USE_SKILL)).Next().Code);
            ann.Sync();
            Pass(30);
            _ann.Send(E_GET_FORMATIONS_1501);
            Pass(20);
        }
        else if (why == "loses only the link")
        {
            // Only the fight link breaks; Bob's game connection still sends a request a second
            // later. That makes the match void instead of lost to him.
            Break(Duel().Bob);
            Pass(1);
            _bob.Send(E_GET_FORMATIONS_1501);
            Pass(1);
        }
        else if (why == "restart")
        {
            Duel();
            _host.Restart();
        }
        else
        {
            var (ann, bob) = Duel();
            ann.Command(Of(USE_SKILL)).Sync();
            // Ann has sent USE_SKILL with the default HP. Bob either answers with TURN_END, which
            // is another step, or reports 9 for each creature. With null the TestFighter uses its
            // own default.
            bob.Command(Of(why == "is a step ahead" ? TURN_END : USE_SKILL), why == "sees other HP" ? _ => 9 : null)
                .Sync();
        }

        // A void match is announced with a code other than 0, and it must leave both players free
        // to search again.
        Assert.NotEqual(0, Assert.Single(Pushes(_ann, E_REAL_PVP_BATTLE_RESULT_1904)).Code);
        Assert.False(IsBusy(_ann) || IsBusy(_bob));
    }

    [Fact]
    public void While_the_saves_are_locked_a_battle_waits_and_then_goes_on()
    {
        var (ann, bob) = Duel();
        // Pooling is off so that leaving the block really closes the connection and gives up its
        // lock.
        using (var other = new SqliteConnection($"Data Source={_host.Database};Pooling=False"))
        {
            other.Open();
            // BeginTransaction takes SQLite's write lock at once, even though nothing is written
            // here.
            using var hold = other.BeginTransaction();
            ann.Command(Of(USE_SKILL));
            // The first error shows that the server has run into the lock, so Bob's command
            // arrives while it is already held up.
            Assert.True(SpinWait.SpinUntil(() => _host.Errors.Count > 0, TimeSpan.FromSeconds(10)));
            bob.Command(Of(USE_SKILL));
            // Longer than anybody may be silent.
            for (var wait = 0; wait < 3; wait++)
            {
                // Three rounds make 120 seconds on the host's clock, but only about three in real
                // time. Each tick gives the server a chance to count somebody as silent, which it
                // must not do here.
                _host.Now += TimeSpan.FromSeconds(40);
                Thread.Sleep(1000);
                _host.Server.Dispatcher.Tick();
            }
        }
        _host.Errors.Clear();
        Thread.Sleep(1000);
        Pass(1);
        // Both commands were sent before or during the lock and neither is repeated, so two
        // actions in the list mean that none was lost.
        foreach (var link in new[] { ann, bob })
            Assert.Equal(2, link.Next<PVPRoundActionsSC>(E_REAL_PVP_ACTION_LIST_10014).actions.Count);
        Step(ann, bob, TURN_END, hp: null);
    }

    [Fact]
    public void A_search_that_could_not_be_saved_has_not_begun()
    {
        // 13 is SQLite's result code for a full database or disk.
        const int diskFull = 13;
        Assert.Throws<StorageException>(() => _host.Server.Edit(_ann.PlayerId, player =>
            {
                // The search succeeds in memory before the exception ends the edit, so IsBusy is
                // false below only if that change has been undone.
                player.Get<Matchmaking>().Search<Friendly>();
                throw new SqliteException("database or disk is full", diskFull);
            }));
        _host.Errors.Clear();
        Thread.Sleep(1000);
        Assert.False(IsBusy(_ann));
        // A second search while one is running is refused, so this also shows that nothing of the
        // failed one is left.
        Search(_ann, _bob);
        Connect(Invitation(_ann)).Join(_ann.PlayerId);
    }

    [Fact]
    public void The_countdown_to_the_servers_end_costs_nobody_a_match_and_lets_none_begin()
    {
        Duel();
        var (cid, dot) = (_host.Join(PreparedSave.WellStocked, "Cid"), _host.Join(PreparedSave.WellStocked, "Dot"));
        Search(cid);
        _host.Server.AnnounceClosing(15);
        // Cid was still searching, so the announcement ends the search with a result of code 1
        // instead of an invitation.
        Assert.Equal(
            1,
            CmdSerializer
                .Deserialize<PVPMatchResultSC>(Assert.Single(Pushes(cid, E_REAL_PVP_MATCH_RESULT_1902)).Body)
                .code
        );
        Assert.Contains("about to close", Assert.Throws<Refusal>(() => Search(dot)).Message);

        // The clients leave at its end, one before the other.
        _bob.Send(E_READ_PLAYER_ALL_DATA_1005);
        Pass(14);
        Assert.Empty(Pushes(_ann, E_REAL_PVP_BATTLE_RESULT_1904));

        _host.Restart();
        // The restart voids the match, and each player is told so once, with a code other than 0,
        // at the next login.
        foreach (var client in new[] { _ann, _bob })
            Assert.NotEqual(
                0,
                Assert
                    .Single(client.Send(E_READ_PLAYER_ALL_DATA_1005), frame =>
                        frame.Id == E_REAL_PVP_BATTLE_RESULT_1904
                    )
                    .Code
            );
        Search(_ann, _bob);
        Invitation(_ann);
    }

    [Fact]
    public void Neither_strangers_nor_a_hostile_player_can_break_a_match()
    {
        var (ann, bob) = Duel();
        // A fixed seed keeps the forged input the same from run to run.
        Forger forger = new(seed: 1);
        ProtocolId[] ids =
        [
            E_HEART_BEAT_1000,
            .. Enum.GetValues<ProtocolId>()
                .Where(id => (int)id is > 10000 and < 10040 && id != E_REAL_PVP_TEAMS_INFO_10011),
        ];
        Type[] records =
        [
            .. CmdSerializer.KnownTypes.Where(type =>
                type.Namespace == typeof(PVPLoginCS).Namespace && type.Name.EndsWith("CS")
            ),
        ];
        foreach (var id in ids)
        {
            // An invitation made by hand with nothing but the address, for connections that belong
            // to no match.
            PVPMatchResultSC door = new() { host = "127.0.0.1", port = _host.Server.Fights.Port };
            Connect(door).SendRaw([1, .. forger.Noise()]);
            Connect(door).SendRaw(FightFrames.EncodeRequest(id, forger.Noise(), BodyScrambler.None));
            // These frames come over Ann's own joined link and in its scrambling, so they get as
            // far as the battle's handlers. Each id is paired with each client record, fitting or
            // not.
            foreach (var record in records)
                ann.SendRaw(FightFrames.EncodeRequest(id, forger.Record(record), BodyScrambler.FightLink)).Drain();
        }
        // Clears what has piled up on Bob's link, so that the next action list he reads belongs to
        // the commands below.
        bob.Drain();
        // The step still completes with one command from each side, so none of the forged frames
        // has counted as a move.
        ann.Command(Of(USE_SKILL));
        bob.Command(Of(USE_SKILL)).Next<PVPRoundActionsSC>(E_REAL_PVP_ACTION_LIST_10014);
    }

    [Theory]
    [InlineData(TeamType.E_TYPE_PVE, 75, 14, 8)]
    [InlineData(TeamType.E_TYPE_REAL_PVP, 75, 14, 30)]
    public void A_simulated_player_has_a_match_for_each_creature_that_is_old_enough(
        TeamType type,
        params int[] expected
    )
    {
        const int species = 170100004;
        // The entry's levels are served from the highest down: 77 meets 75, 11 meets 14 and 10
        // meets 8. For E_TYPE_REAL_PVP the level 8 creature is passed over, so 10 gets 30, the
        // nearest of those left.
        var levels = _host.Server.Edit(_ann.PlayerId, player =>
        {
            var roster = player.Get<Roster>();
            var entry = new PVPPlayer();
            entry.defCards.AddRange(new[] { 10, 77, 11 }.Select(level => roster.Grant(species, level)));
            var own = new[] { 30, 32, 34, 75, 8, 14 }.Select(level => roster.Grant(species, level)).ToList();
            // The filter own.Contains keeps out the creatures of the save and the three granted
            // for the entry, which are in the same roster.
            return player.Get<Matchmaking>().TeamToMatch(entry, type, own.Contains).ConvertAll(card => card.level);
        });
        Assert.Equal(expected, levels);
    }

    [Fact]
    public void A_simulated_player_answers_in_kind_and_runs_out_of_PP()
    {
        var pp = 0;
        _host.Server.Dispatcher.Run(call =>
        {
            var (own, other) = (call.GetPlayer(_ann.PlayerId), call.GetPlayer(_bob.PlayerId));
            var (entry, standIn) = (own.Get<Friendly>().Enter(), other.Get<Friendly>().Enter());
            // The lead's moves are replaced by three known ones, of which the simulated player is
            // expected to choose only Tackle.
            standIn.defCards[0].skills.Clear();
            other
                .Get<Roster>()
                .Learn(standIn.defCards[0], [(int)SkillId.BatonPass, (int)SkillId.SpitUp, (int)SkillId.Tackle]);
            pp = call.Tables.Move((int)SkillId.Tackle)!.m_ppVal;
            // The second entrant is marked as simulated and plays Bob's team, so no link for Bob
            // is needed.
            own.Get<Matchmaking>().Start<Friendly>([new Entrant(entry, false), new(standIn, true)]);
        });
        var ann = Connect(Invitation(_ann)).Join(_ann.PlayerId);
        ann.Next<PVPReadySC>(E_REAL_PVP_READY_TO_PLAY_10012);
        var foes = ann.Sides[1].defCards;

        // One answer for each PP of Tackle uses the move up. The next step therefore brings
        // Struggle, although Ann switches in it instead of attacking.
        Assert.All(Enumerable.Range(0, pp), _ => Assert.Equal((int)SkillId.Tackle, Answer(Of(USE_SKILL)).skillId));
        Assert.Equal((int)SkillId.Struggle, Answer(new() { type = (int)CHANGE_RB, skillId = -1 }).skillId);
        Assert.Equal((int)TURN_END, Answer(Of(TURN_END)).type);
        // The simulated player's creature still stands, so it sends out nobody and cardId is 0.
        // With foes[0] reported at 0 HP it sends out foes[1].
        Assert.Equal(0, Answer(new() { type = (int)CHANGE_RB, skillId = AfterFaint }).cardId);
        Assert.Equal(
            foes[1].id,
            Answer(new() { type = (int)CHANGE_RB, skillId = AfterFaint }, fainted: foes[0]).cardId
        );

        // Ann's command alone completes a step here, because the server supplies the other action;
        // hers comes first in the list, the simulated player's second.
        PVPAction Answer(PVPActionCS command, Card? fainted = null) =>
            ann.Command(command, card => card == fainted ? 0 : 10)
                .Next<PVPRoundActionsSC>(E_REAL_PVP_ACTION_LIST_10014)
                .actions[1];
    }

    private static PVPActionCS Of(JxBattleActionType type) => new() { type = (int)type };

    private static void Step(TestFighter one, TestFighter other, JxBattleActionType type, Func<Card, int>? hp)
    {
        // Both commands go out before either link is read, because the action list comes only when
        // both sides have moved.
        TestFighter[] both = [one.Command(Of(type), hp), other.Command(Of(type), hp)];
        Assert.All(both, link => link.Next<PVPRoundActionsSC>(E_REAL_PVP_ACTION_LIST_10014));
    }

    /// <summary>
    /// Pushed frames arrive together with the reply to a request, so a plain query for the
    /// formations is sent to collect them.
    /// </summary>
    private static List<ReplyFrame> Pushes(TestClient client, ProtocolId id) =>
        client.Send(E_GET_FORMATIONS_1501).FindAll(frame => frame.Id == id);

    internal static PVPMatchResultSC Invitation(TestClient client) =>
        CmdSerializer.Deserialize<PVPMatchResultSC>(Assert.Single(Pushes(client, E_REAL_PVP_MATCH_RESULT_1902)).Body);

    private static (int Result, int LoseCause) Outcome(TestClient client)
    {
        // Single makes this a check as well: it fails if the player was told of no result or of
        // two.
        var frame = Assert.Single(Pushes(client, E_REAL_PVP_BATTLE_RESULT_1904));
        var result = CmdSerializer.Deserialize<PVPBattleResult>(frame.Body);
        return (result.result, result.loseCause);
    }

    private void Break(TestFighter link)
    {
        // The port is noted before the reset because it is the key by which the server's record of
        // the connection is then watched. The method returns once that record is gone.
        int port = link.Port;
        link.Reset();
        Assert.True(SpinWait.SpinUntil(() => _host.Server.Fights.TrafficOf(port) == null, TimeSpan.FromSeconds(30)));
    }

    private bool IsBusy(TestClient client) =>
        _host.Server.Edit(client.PlayerId, player => player.Get<Matchmaking>().IsBusy);

    private void Search(params TestClient[] clients) => Search<Friendly>(clients);

    private void Search<TMode>(params TestClient[] clients)
        where TMode : Feature, IMatchMode
    {
        foreach (var client in clients)
            _host.Server.Edit(client.PlayerId, player => player.Get<Matchmaking>().Search<TMode>());
        if (clients.Length > 1)
            Pass(1);
    }

    private void Pass(int seconds)
    {
        // The clock jumps in one go and is followed by a single tick, so a long pause is not the
        // same as many short ones.
        _host.Now += TimeSpan.FromSeconds(seconds);
        _host.Server.Dispatcher.Tick();
    }

    private TestFighter Connect(PVPMatchResultSC invitation)
    {
        // Keeps the link for Dispose. It is connected but not logged in, so LogIn or Join has to
        // follow before it can play.
        _links.Add(new(invitation));
        return _links[^1];
    }

    private (TestFighter Ann, TestFighter Bob) Duel() => Duel<Friendly>();

    private (TestFighter Ann, TestFighter Bob) Duel<TMode>()
        where TMode : Feature, IMatchMode
    {
        Search<TMode>(_ann, _bob);
        // Building the array runs the lazy Select to its end, so both have joined before either is
        // asked for the ready frame, which would not come with one seat empty.
        TestFighter[] both =
        [
            .. new[] { _ann, _bob }.Select(client => Connect(Invitation(client)).Join(client.PlayerId)),
        ];
        Assert.All(both, link => link.Next<PVPReadySC>(E_REAL_PVP_READY_TO_PLAY_10012));
        return (both[0], both[1]);
    }

    /// <summary>
    /// A bare match mode that keeps no score or daily count. Settle only pushes the seat's result,
    /// so the number of those frames shows how often a side was settled.
    /// </summary>
    private sealed class Friendly : Feature, IMatchMode
    {
        public PVPPlayer Enter() => Get<Matchmaking>().Present(Get<Formations>().Members());

        public PVPPlayer StandIn(Player person, PVPPlayer entry) =>
            Get<Matchmaking>().Present(Get<Matchmaking>().TeamToMatch(entry, TeamType.E_TYPE_PVE));

        public void Settle(Match match, Seat seat) => Push(E_REAL_PVP_BATTLE_RESULT_1904, seat.Result(battleType: 1));
    }
}
