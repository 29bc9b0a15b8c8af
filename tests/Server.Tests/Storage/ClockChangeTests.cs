/*
 * Tests that timed things go on working after the clock has run ahead and is put back. Each test
 * uses something up or collects it at the later time, moves the clock back, and checks that it
 * renews in the usual time and is not paid twice. MoveClock changes the time either under the
 * running server or across a restart, and both ways end with a heartbeat. Pass lets ordinary time
 * go by.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Storage;

/// <summary>The clock was ahead, and all was used that comes back with time.</summary>
public sealed class ClockChangeTests : IDisposable
{
    private const int RoughStone = 100500021;

    private readonly TestServer _host = new();
    private readonly TestClient _client;

    public ClockChangeTests() => _client = _host.Join(PreparedSave.WellStocked);

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// 0.25 is six hours, which is longer than the shop's four-hour refresh but shorter than a day.
    /// </summary>
    [Theory]
    [InlineData(20, false)]
    [InlineData(20, true)]
    [InlineData(0.25, true)]
    public void What_fills_up_or_renews_goes_on_when_the_clock_is_put_back(double daysAhead, bool whileOff)
    {
        MoveClock(TimeSpan.FromDays(daysAhead), whileOff);
        var cardEnds = Read(player => player.Get<MonthCards>().DaysLeft(MonthCardType.ToEnjoy));
        _host.Server.Edit(_client.PlayerId, player =>
        {
            // Clears the last day of signing in, so that the award can be claimed at the advanced
            // time.
            player.Get<DailySignIn>().State.LastDay = default;
            // Energy and vigour are spent here so that there is something to fill up again later.
            player.Get<Inventory>().Charge(ItemId.E_ACTION_POWER, 20);
            player.Get<Inventory>().Charge(ItemId.E_TIRED, 5);
            player.Deadlines.Set(new Bell("parcel"), _host.Now.AddHours(1));
        });
        _client.Ask<SummonHeroSC>(E_RECHARGE_HERO_ONE_MSG_7201, new SummonHeroCS { mode = SummonPool.Gold.Mode });
        _client.Ask<StartRoughTrainingSC>(
            E_RECHARGE_PROPERTY_MSG_9503,
            new StartRoughTrainingCS { itemId = 1, roughId = RoughStone }
        );
        _client.Ask<GetLoginAwardSC>(E_RECHARGE_REGN_MSG_6302);
        var offers = MedalShop().itmes.ConvertAll(offer => offer.id);
        var (energy, vigour) = (Held(ItemId.E_ACTION_POWER), Held(ItemId.E_TIRED));

        // From here on, whatever was stored with a time lies up to 20 days in the future and must
        // not wait for that day.
        MoveClock(TimeSpan.FromDays(-daysAhead), whileOff);
        // The wait for new offers must be within the shop's own four hours, not four hours plus
        // the days that the clock was ahead.
        Assert.InRange(MedalShop().remainingRefreshTime, 1, 4 * 60 * 60);
        Assert.True(Read(player => player.Get<MonthCards>().DaysLeft(MonthCardType.ToEnjoy)) >= cardEnds);

        // The parcel was due one hour after the advanced time. It must ring one hour after the
        // clock was put back.
        Pass(TimeSpan.FromHours(1));
        Assert.True(Held(ItemId.E_ACTION_POWER) > energy);
        Assert.True(Held(ItemId.E_TIRED) > vigour);
        Assert.Equal(["parcel"], Read(player => player.Get<Doorbell>().State.Lines));

        // With the hour before, this makes the four hours after which all the offers must have
        // changed.
        Pass(TimeSpan.FromHours(3));
        Assert.DoesNotContain(MedalShop().itmes, offer => offers.Contains(offer.id));

        // A day later the daily things must be free again: the count of trainings starts at 0, the
        // stone can be collected and the sign-in award claimed.
        Pass(TimeSpan.FromDays(1));
        Assert.Equal(0, Read(player => player.Get<StoneStudy>().State.StartsToday));
        _client.Ask<GetFeatureStoneSC>(E_RECHARGE_PROPERTY_MSG_9506, new GetFeatureStoneCS { itemId = 1 });
        _client.Ask<GetLoginAwardSC>(E_RECHARGE_REGN_MSG_6302);
        Assert.NotNull(
            Read(player => player.Deadlines.DueAt(new RoundEnded(player.Get<EventCalendar>().Round.Number)))
        );
        // The gold must not fall, which shows that the summon used up at the advanced time is free
        // again.
        var gold = Held(ItemId.E_GOLD);
        _client.Ask<SummonHeroSC>(E_RECHARGE_HERO_ONE_MSG_7201, new SummonHeroCS { mode = SummonPool.Gold.Mode });
        Assert.True(Held(ItemId.E_GOLD) >= gold);
    }

    [Fact]
    public void The_week_has_its_notice_though_a_later_one_was_told()
    {
        // With Told at 0 no week counts as announced, so the first check is sure to have something
        // to send.
        Read(player => player.Get<RoundNews>().State.Told = 0);
        MoveClock(TimeSpan.FromDays(20), whileOff: false);
        Assert.True(IsNoticeSent());

        MoveClock(TimeSpan.FromDays(-20), whileOff: false);

        Assert.True(IsNoticeSent());
        // The notice for the week returned to comes once. Asking again in the same week sends
        // nothing.
        Assert.False(IsNoticeSent());

        bool IsNoticeSent()
        {
            Read(player => player.Get<RoundNews>().Announce());
            return _client.Send(E_HEART_BEAT_1000).Exists(frame => frame.Id == E_GET_NOIICE_MSG_6507);
        }
    }

    [Fact]
    public void A_week_that_comes_round_again_pays_its_prizes_and_its_allowance_once()
    {
        _host.Server.Options.WeeklyAllowance = 10;
        Assert.Equal(10, Read(player => player.Get<Purse>().Money));
        _client.Ask<TurntableSC>(E_RECHARGE_LUCKWHEEL_MSG_7123);
        // The purse starts with this week's 10, and 14 days add two weeks: 10 + 2 * 10 = 30. The
        // clock then goes back and passes the same two weeks again, which must add neither money
        // nor a second prize letter.
        for (var round = 0; round < 2; round++)
        {
            MoveClock(TimeSpan.FromDays(14), whileOff: false);
            Assert.Equal(30, Read(player => player.Get<Purse>().Money));
            Assert.Single(Read(player => player.Get<Mailbox>().All.ToList()), letter =>
                letter.Title == "The luck wheel"
            );
            if (round == 0)
                MoveClock(TimeSpan.FromDays(-14), whileOff: false);
            Assert.Equal(30, Read(player => player.Get<Purse>().Money));
        }
        // This week has not been reached before, so it pays: 30 + 10 = 40.
        Pass(TimeSpan.FromDays(7));
        Assert.Equal(40, Read(player => player.Get<Purse>().Money));
    }

    private PvpShopSC MedalShop() => _client.Ask<PvpShopSC>(E_GET_REAL_PVP_SHOP_1612);

    private int Held(ItemId item) => Read(player => player.Get<Inventory>().Count(item));

    /// <summary>
    /// Runs as an edit, so a change made inside the function is kept, such as setting Told to 0.
    /// </summary>
    private T Read<T>(Func<Player, T> read) => _host.Server.Edit(_client.PlayerId, read);

    private void Pass(TimeSpan time)
    {
        _host.Now += time;
        _client.Send(E_HEART_BEAT_1000);
    }

    private void MoveClock(TimeSpan by, bool whileOff)
    {
        if (whileOff)
        {
            _host.Now += by;
            _host.Restart();
        }
        // The time was already moved if the server was off, so only the heartbeat is still to be
        // sent.
        Pass(whileOff ? TimeSpan.Zero : by);
    }
}
