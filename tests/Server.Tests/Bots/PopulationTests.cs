/*
 * Tests the bots that populate realms: how they are created, named, grown, matched as opponents,
 * placed in towns and given turns. Bots reads or changes a realm's population inside a dispatcher
 * call, and time passes by moving the TestServer's clock before Tick or LetBotsCatchUp. Errands is
 * a feature made for these tests, whose turn is refused until its in-memory Log is switched on.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Bots;

public sealed class PopulationTests : IDisposable
{
    private readonly TestServer _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Ticks_fill_the_realms_that_have_people_once_even_across_a_restart()
    {
        _host.Join(PreparedSave.FirstRoute);
        Assert.Empty(Bots(bot => bot.Id));
        _host.Server.Options.HasBots = true;
        _host.Server.Dispatcher.Tick();
        // One tick creates some bots but not all, so the restart below falls in the middle of the
        // filling, and the total must still come to PerRealm rather than more.
        Assert.InRange(Bots(bot => bot.Id).Count, 1, Population.PerRealm - 1);
        _host.Restart();
        _host.WithBots();

        var bots = Bots(bot => (bot.Name, bot.Get<Profile>().State.Level, Team: bot.Get<Formations>().Members()));
        Assert.Equal((Population.PerRealm, 5, 100), (bots.Count, bots[0].Level, bots[^1].Level));
        Assert.All(bots, bot =>
        {
            Assert.Matches(@"^\w{3,10} \(bot\)$", bot.Name);
            Assert.InRange(bot.Team.Count, 2, 6);
            Assert.All(bot.Team, card => Assert.True(card.level <= bot.Level && card.hp > 0 && card.skills.Count > 0));
        });
        Assert.All(bots[0].Team, card =>
            Assert.Equal(1, _host.Server.Dispatcher.Tables.Species(card.cardId)!.m_petRank)
        );
        // Realm 2 has no player yet. Its bots appear after the visitor has logged in by both
        // steps: the login server hands out a code, which the game server takes as the account
        // together with srvId 2.
        Assert.Empty(Bots(bot => bot.Id, realmId: 2));

        var visitor = new TestClient(_host);
        var login = visitor.Ask<LoginWSC>(
            E_LOGIN_LOGIN_SERVER_10002,
            new LoginWCS { account = "Tamsin", password = TestServer.Password }
        );
        visitor.Send(E_LOGIN_GAME_SERVER_1001, new LoginCS { account = login.code, srvId = 2 });
        _host.Server.Dispatcher.LetBotsCatchUp();
        Assert.Equal(Population.PerRealm, Bots(bot => bot.Id, realmId: 2).Count);
    }

    [Fact]
    public void Nobody_can_be_a_bot_or_the_post_office()
    {
        var client = _host.WithBots().Join(PreparedSave.WellStocked);
        foreach (var name in new[] { "Tamsin (bot)", "Fernreach Post", "fernreach_post." })
            client.Refused(E_CONFIRM_RENAME_MSG_6002, new ResetNameCS { resetName = name });
        foreach (var password in new[] { "", "x" })
            client.Refused(E_LOGIN_LOGIN_SERVER_10002, new LoginWCS { account = "bot:1:0", password = password });
    }

    [Fact]
    public void They_catch_and_grow_by_the_clock_but_never_outgrow_the_newcomers()
    {
        _host.WithBots();
        var before = Bots(Growth);

        // Four visits of ten days make 40 days. Over that whole time the first bot may gain 1 to
        // 10 levels, so a level a day would fail.
        for (var visit = 0; visit < 4; visit++)
        {
            _host.Now += TimeSpan.FromDays(10);
            _host.Server.Dispatcher.LetBotsCatchUp();
        }

        var after = Bots(Growth);
        Assert.InRange(after[0].Level, before[0].Level + 1, before[0].Level + 10);
        Assert.True(after[0].Strength > before[0].Strength);
        // Zip pairs the bots by position, so the population has to come back in the same order.
        Assert.All(before.Zip(after), bot => Assert.InRange(bot.Second.Creatures, bot.First.Creatures + 1, 16));

        static (int Level, int Creatures, int Strength) Growth(Player bot) =>
            (bot.Get<Profile>().State.Level, bot.Get<Roster>().All.Count, Population.StrengthOf(bot));
    }

    [Fact]
    public void An_opponent_is_of_like_strength()
    {
        var client = _host.WithBots().Join(PreparedSave.WellStocked);
        _host.Server.Dispatcher.Run(call =>
        {
            var player = call.GetPlayer(client.PlayerId);
            var (own, rivals) = (Population.StrengthOf(player), call.Get<Population>().Like(player, 3));
            Assert.Equal(3, rivals.Distinct().Count());
            Assert.All(rivals, rival => Assert.InRange(Population.StrengthOf(rival), own * 0.5, own * 1.5));
            // With an own strength of 1000, all three rivals must lie between 500 and 1500, while
            // the first is held to 750 to 1250.
            Assert.InRange(Population.StrengthOf(rivals[0]), own * 0.75, own * 1.25);
        });
    }

    [Fact]
    public void Each_has_the_portrait_of_its_figure_in_older_saves_too()
    {
        _host.WithBots();
        // The read delegate is used to write here: the assignment gives all bots of the realm the
        // same icon, which must be put right after the restart.
        Bots(bot => bot.Get<Profile>().State.IconId = "23");
        _host.Restart();
        _host.WithBots();

        var looks = Bots(bot => bot.Get<PublicProfile>().Brief());
        Assert.All(looks, bot => Assert.Equal(bot.modelName, bot.iconUrl));
        Assert.True(looks.DistinctBy(bot => bot.modelName).Count() > 2);
    }

    [Fact]
    public void Some_stand_in_every_town()
    {
        var client = _host.WithBots().Join(PreparedSave.WellStocked);
        foreach (var area in _host.Server.Dispatcher.Tables.Scene.m_RBAreaInfoList)
        {
            _host.Server.Edit(client.PlayerId, player => player.Get<Whereabouts>().MoveTo(area.m_id));
            var seen = client.Ask<ScenePosInfoSC>(E_GetScenePosInfoCS_2004).playerPosInfo.Count;
            Assert.True(
                area.m_areaType == (int)AreaType.SceneType_Town ? seen is 2 or 3 : seen == 0,
                $"{seen} in {area.m_areaName}"
            );
        }
    }

    [Fact]
    public void Every_town_has_somebody_who_takes_a_challenge()
    {
        _host.WithBots().Join(PreparedSave.WellStocked);
        var open = Bots(bot => (Area: bot.Get<Whereabouts>().State.AreaId, bot.Get<FriendlyDuels>().IsOpen));
        foreach (var town in _host.Server.Dispatcher.Tables.Scene.m_RBAreaInfoList)
        {
            if (town.m_areaType == (int)AreaType.SceneType_Town)
                Assert.Contains((town.m_id, true), open);
        }
    }

    [Fact]
    public void They_take_turns_only_while_somebody_is_online_and_the_rules_bind_them()
    {
        var client = _host.WithBots().Join(PreparedSave.FirstRoute);
        _host.Server.Dispatcher.Run(call => call.InMemory<Errands.Log>().IsOn = true);
        var log = _host.Server.Dispatcher.Run(call => call.InMemory<Errands.Log>());

        Pass(seconds: 200, () => client.Send(E_HEART_BEAT_1000));
        Assert.InRange(log.Turns, 6, 20);
        // A gift code counts once for each bot, and a turn that is refused leaves nothing behind.
        Assert.Equal(
            Bots(bot => bot.Get<GiftCodes>().State.Redeemed.Count),
            Bots(bot => bot.Get<Errands>().State.Lines.Count)
        );
        Assert.Contains(1, Bots(bot => bot.Get<GiftCodes>().State.Redeemed.Count));

        // Without heartbeats the client stops counting as online after a while. These 60 seconds
        // let that happen before the turns are noted, and the 200 after them must add none.
        Pass(seconds: 60);
        var turns = log.Turns;
        Pass(seconds: 200);
        Assert.Equal(turns, log.Turns);
    }

    /// <summary>
    /// Moves the clock, then lets the client act, then ticks, so that a heartbeat arrives at the
    /// new time before the server hands out turns.
    /// </summary>
    private void Pass(int seconds, Action? everyStep = null)
    {
        for (var passed = 0; passed < seconds; passed += 5)
        {
            _host.Now += TimeSpan.FromSeconds(5);
            everyStep?.Invoke();
            _host.Server.Dispatcher.Tick();
        }
    }

    private List<T> Bots<T>(Converter<Player, T> read, int realmId = 1) =>
        _host.Server.Dispatcher.Run(call => call.Get<Population>().In(realmId).ConvertAll(read));
}

/// <summary>A feature in which bots act, once a test has switched it on.</summary>
public sealed class Errands : Feature<Diary>
{
    [BotTurn(EverySeconds = 15)]
    private void RedeemCode()
    {
        var log = Call.InMemory<Log>();
        Require(log.IsOn, "Not in this test.");
        // Written before the code is sent, so that a refused code shows whether the line is taken
        // back with the rest of the turn.
        State.Lines.Add("redeemed");
        // Odd turns send NONSENSE and even ones TUFTLE. The count is kept in memory and outlasts a
        // refused turn; were it undone too, it would be 1 each time and TUFTLE would not be sent.
        var reply = Player.Ask<SendCDKeySC>(
            E_EXCHANGE_CDKEY_MSG_6101,
            new SendCDKeyCS { cdkey = ++log.Turns % 2 == 0 ? "TUFTLE" : "NONSENSE" }
        );
        Assert.NotEqual(0, reply.cardId);
    }

    public sealed class Log
    {
        public bool IsOn { get; set; }
        public int Turns { get; set; }
    }
}
