/*
 * Covers invitation codes: entering one, claiming rewards for it, the letters that bring one, and
 * bots that enter one. Page reads a player's own code and list of invited players, and the code is
 * then entered by someone else. Letters and bots depend on the clock, so those tests move it and
 * then send a heartbeat or call Tick to let the server act.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Social.Invitations;

public sealed class InvitingTests : IDisposable
{
    private readonly TestServer _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_player_enters_one_code_of_a_stranger_and_its_owner_claims_each_tier_once()
    {
        var (tamsin, odo) = (_host.Join(PreparedSave.FirstRoute), _host.Join(PreparedSave.FirstRoute, "Odo"));
        var (hers, his) = (Page(tamsin).myId!, Page(odo).myId!);
        var (first, second) = (new GetInvRewardCS { id = 411 }, new GetInvRewardCS { id = 412 });
        tamsin.Refused(E_INVITE_REWARD_252081, first);
        // Refused are his own code, an empty one, one that belongs to nobody here and hers with a
        // letter too many. None of these uses up his single entry.
        foreach (var code in new[] { his, "", "AAAAAA", hers + "A" })
            odo.Refused(E_INVITE_REWARD_252080, new InCodeCS { code = code });
        // Typed in as a gift code, an invitation code gets a message of its own, which changes
        // once he has entered one.
        Assert.Contains("invitation code", odo.Refused(E_EXCHANGE_CDKEY_MSG_6101, new SendCDKeyCS { cdkey = hers }));

        // Spaces around the code and small letters are accepted.
        odo.Ask<InCodeSC>(E_INVITE_REWARD_252080, new InCodeCS { code = $" {hers.ToLowerInvariant()} " });
        odo.Refused(E_INVITE_REWARD_252080, new InCodeCS { code = hers });
        Assert.Contains("already", odo.Refused(E_EXCHANGE_CDKEY_MSG_6101, new SendCDKeyCS { cdkey = hers }));
        // Two players cannot invite each other: Odo came by her code, so she may not enter his.
        tamsin.Refused(E_INVITE_REWARD_252080, new InCodeCS { code = his });

        tamsin.Ask<GetInvRewardSC>(E_INVITE_REWARD_252081, first);
        Assert.False(tamsin.Received<InviteRewardRedPointSC>(E_INVITE_REWARD_252082).show);
        tamsin.Refused(E_INVITE_REWARD_252081, first);
        // The second tier depends on how far the invited player has come. It is refused until Odo
        // reaches level 20.
        tamsin.Refused(E_INVITE_REWARD_252081, second);
        _host.Server.Edit(odo.PlayerId, player => player.Get<Levels>().RaiseTo(20));
        tamsin.Ask<GetInvRewardSC>(E_INVITE_REWARD_252081, second);
    }

    [Fact]
    public void A_letter_with_a_code_that_is_thrown_away_comes_again_the_next_day_until_one_is_entered()
    {
        var (tamsin, odo) = (_host.Join(PreparedSave.FirstRoute), _host.Join(PreparedSave.FirstRoute, "Odo"));
        _host.Server.Edit(tamsin.PlayerId, player =>
        {
            player.Get<Levels>().RaiseTo(20);
            // Names Odo as the inviter, so the letters to Tamsin carry his code.
            player.Get<BotCodes>().State.InviterId = odo.PlayerId;
        });

        // On the first day the letter is thrown away, so the second day brings a new one. That is
        // kept, so the third day must not add another. It is then thrown away too, so only the
        // entered code can explain why none comes on the fourth.
        foreach (bool isKept in new[] { false, true, false })
        {
            Assert.Single(Tomorrow());
            if (!isKept)
                tamsin.Send(E_RECHARGE_MAILBOX_MSG_5103, new CloseMsgCS { msgId = Codes()[0] });
        }
        tamsin.Ask<InCodeSC>(E_INVITE_REWARD_252080, new InCodeCS { code = Page(odo).myId! });
        Assert.Empty(Tomorrow());

        List<long> Tomorrow()
        {
            _host.Now += TimeSpan.FromDays(1);
            tamsin.Send(E_HEART_BEAT_1000);
            return Codes();
        }

        List<long> Codes() =>
            _host.Server.Edit(tamsin.PlayerId, player =>
                player
                    .Get<Mailbox>()
                    .All.FindAll(letter => letter.Body.Contains(InvitationCode.Of(odo.PlayerId)))
                    .ConvertAll(letter => letter.Id)
            );
    }

    [Fact]
    public void A_bot_enters_the_code_of_its_first_friend_and_leaves_it_at_that()
    {
        _host.WithBots();
        var (tamsin, odo) = (_host.Join(PreparedSave.FirstRoute), _host.Join(PreparedSave.FirstRoute, "Odo"));
        foreach (var friend in new[] { tamsin, odo })
        {
            _host.Server.Dispatcher.Run(call =>
            {
                var bot = call.Get<Population>().In(call.GetPlayer(friend.PlayerId).RealmId).First();
                // Clears the inviter so that the friend's own state is the same in both rounds.
                call.GetPlayer(friend.PlayerId).Get<BotCodes>().State.InviterId = 0;
                bot.Raise(new Befriended(friend.PlayerId));
            });
            // The bot does not act at once on the event. Eleven seconds and a tick give it the
            // chance.
            _host.Now += TimeSpan.FromSeconds(11);
            _host.Server.Dispatcher.Tick();
        }
        Assert.Equal((1, 0), (Page(tamsin).info1.Count, Page(odo).info1.Count));
        // The counts alone would not show a second attempt that was refused. The server's log
        // would, so it must hold no such line.
        Assert.DoesNotContain(_host.Told, line => line.Contains("came to nothing"));
    }

    private static InvCodeSC Page(TestClient client) => client.Ask<InvCodeSC>(E_INVITE_REWARD_252079);
}
