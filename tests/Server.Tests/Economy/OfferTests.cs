/*
 * Plays clients against a test server to pin the terms of summons, wheels, shops, gifts, rankings
 * and paid offers. A test joins one or more prepared saves, sends protocol requests, moves the
 * host's clock where days or weeks matter, and then checks replies, refusals or the state behind
 * them. Edit reaches past the protocol into a player's features, and Pay uses it to place and
 * settle an order at once. The host is shared within a test only, so the order of its clock moves,
 * edits and requests decides what each assertion sees.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Economy;

/// <summary>The rules of the temple, the wheels and the gifts that no window shows.</summary>
public sealed class OfferTests : IDisposable
{
    /// <summary>
    /// xUnit builds the class anew for each test, so a clock moved or a payment made in one test
    /// does not reach another.
    /// </summary>
    private readonly TestServer _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_newcomer_is_refused_everything_but_what_the_main_screen_asks()
    {
        var player = _host.Join(PreparedSave.NewPlayer);

        Assert.Contains("level 8", player.Refused(E_RECHARGE_HERO_ONE_MSG_7201, new SummonHeroCS { mode = 1 }));
        // The four refusals must name Bram, so a refusal for some other reason fails the test.
        Assert.All(
            [
                E_RECHARGE_REGN_MSG_6302,
                E_RECHARGE_LUCKWHEEL_MSG_7123,
                E_MYSTICG_GIFT_7161,
                E_RECHARGE_RECHARGERANK_MSG_7153,
            ],
            id => Assert.Contains("Bram", player.Refused(id))
        );
        // These three must be answered even for a newcomer, and with empty values: state 1, gifts
        // over for today and no recharges.
        Assert.Equal(1, player.Ask<GetLoginCountSC>(E_RECHARGE_REGN_MSG_6301).getState);
        Assert.True(player.Ask<OnlineGiftInfoSC>(E_GET_ONLINE_REWARD_INFO_6305).isOverToday);
        Assert.Equal(0, player.Ask<DdGiftPackSC>(E_EVERYDAYGIFT_LIST_MSG_7112).rechargeCount);
    }

    [Fact]
    public void A_play_gift_that_the_day_is_too_short_for_is_not_announced()
    {
        var player = _host.Join(PreparedSave.WellStocked);
        // Midnight is taken in the host's own offset, because the day turns by that clock and not
        // by UTC.
        var midnight = new DateTimeOffset(_host.Now.Date.AddDays(1), _host.Now.Offset);
        _host.Now = midnight - TimeSpan.FromMinutes(9);
        // With three gifts claimed and 46 minutes played, the gift at 40 can be had now. Nine more
        // minutes make 55 at most before midnight, which is too few for the one that follows.
        Edit(player, late =>
            (late.Get<OnlineGifts>().State.Claimed, late.Get<OnlineGifts>().State.Played) = (
                3,
                TimeSpan.FromMinutes(46)
            )
        );
        Assert.False(Describe().isOverToday);
        // The reply to the claim already has to say that the next gift is out of reach, and the
        // later question has to agree with it.
        Assert.True(
            player
                .Ask<GetOnlineGiftSC>(E_GET_ONLINE_REWARD_6306, new GetOnlineGiftCS { progress = 40 })
                .next!.isOverToday
        );
        Assert.True(Describe().isOverToday);

        _host.Now = midnight;
        // Midnight starts the gifts over: the next is the one at 2 minutes again, although 46 had
        // been played the day before.
        Assert.Equal((2, false), (Describe().progress, Describe().isOverToday));

        OnlineGiftInfoSC Describe() => player.Ask<OnlineGiftInfoSC>(E_GET_ONLINE_REWARD_INFO_6305);
    }

    [Fact]
    public void A_new_day_has_other_bargains_than_those_renewed_the_day_before()
    {
        var player = _host.Join(PreparedSave.WellStocked);
        var first = Bargains();
        // The renewal is paid for or granted within the same day, so the first two lists differ by
        // the renewal alone.
        player.Send(E_UPDATE_ADVENTURE_SHOPPING_LIST_ITEM_1123);
        var renewed = Bargains();
        _host.Now += TimeSpan.FromDays(1);
        // The set keeps three entries only if the lists differ pairwise. A new day that fell back
        // to the first list, or kept the renewed one, would leave two.
        Assert.Equal(3, new HashSet<string> { first, renewed, Bargains() }.Count);

        // Writes the ids of the wares below their usual price as one text, in the order of the
        // reply, so that whole lists can be compared as set members.
        string Bargains() =>
            string.Join(
                ' ',
                player
                    .Ask<AdventurerShopSC>(E_RISKER_SHOP_MSG_1121)
                    .itmes.Where(ware => ware.discountPrice < ware.price)
                    .Select(ware => ware.itemId)
            );
    }

    [Fact]
    public void Claims_that_are_early_repeated_out_of_range_or_stale_are_refused()
    {
        var player = _host.Join(PreparedSave.WellStocked);
        // The grant keeps a lack of E_INTEGRAL from being the reason that a claim in the score
        // shop is refused.
        Edit(player, rich => rich.Get<Inventory>().Grant(ItemId.E_INTEGRAL, 5000));
        // The cases borrow a real item and shop id from this reply. One less than the shop id is a
        // stale list, and the same item asked of the other shop's message is not for sale there.
        var offers = player.Ask<GashaponScoreLimitShopSC>(E_EGGSHOP_MATCH_251003);
        var gifts = player.Ask<SecretGiftSC>(E_MYSTICG_GIFT_7161).secretGiftInfo!.awards;
        (ProtocolId Id, object? Request, string Reason)[] cases =
        [
            (E_RECHARGE_REGN_MSG_6302, null, "already had today"),
            (E_GET_ONLINE_REWARD_6306, new GetOnlineGiftCS { progress = 2 }, "not ready"),
            (E_GET_ONLINE_REWARD_6306, new GetOnlineGiftCS { progress = 60 }, "not your next"),
            (E_EVERYDAYGIFT_GIFT_MSG_7113, new DdGiftPackCollectCS { index = 0 }, "not earned"),
            (E_EVERYDAYGIFT_GIFT_MSG_7113, new DdGiftPackCollectCS { index = -1 }, "not earned"),
            (E_RECHARGE_RECHARGERANK_MSG_7157, new TurnRebatingRotaryTableCS { recharge = 1 }, "no spin"),
            (E_CHARGING_GET_ORDER_ID_1801, new CreateOrderCS { goodsId = gifts[1].goodsId }, "before it"),
            (E_RECHARGE_HERO_TEN_MSG_7202, new SummonHeroTenCS { mode = 3 }, "no such egg"),
            (
                E_EGGSHOP_MATCH_251004,
                new BuyGashaponScoreLimitShopItemCS
                {
                    order = offers.items[0].id,
                    num = 1,
                    shopId = offers.shopId - 1,
                },
                "ended"
            ),
            (
                E_EGGSHOP_MATCH_251004,
                new BuyGashaponScoreLimitShopItemCS
                {
                    order = offers.items[0].id,
                    num = 3,
                    shopId = offers.shopId,
                },
                "sold out"
            ),
            (
                E_EGGSHOP_MATCH_251004,
                new BuyGashaponScoreLimitShopItemCS
                {
                    order = offers.items[0].id,
                    num = -1,
                    shopId = offers.shopId,
                },
                "valid amount"
            ),
            (
                E_EGGSHOP_MATCH_251002,
                new BuyGashaponScoreShopItemCS { order = offers.items[0].id, num = 1 },
                "not for sale"
            ),
        ];

        // Each refusal must contain its own reason, so a claim that is turned down by the wrong
        // rule fails too.
        Assert.All(cases, claim => Assert.Contains(claim.Reason, player.Refused(claim.Id, claim.Request)));
    }

    [Fact]
    public void A_spin_whose_reply_is_lost_is_paid_for_once()
    {
        var player = _host.Join(PreparedSave.WellStocked);

        player.Send(E_RECHARGE_LUCKWHEEL_MSG_7123, key: "spin");
        // The same key marks this as the first request sent again, so it must not use up a second
        // spin.
        player.Send(E_RECHARGE_LUCKWHEEL_MSG_7123, key: "spin");

        Assert.Equal(
            LuckWheel.SpinsPerRound - 1,
            player.Ask<TurntableInfoSC>(E_RECHARGE_LUCKWHEEL_MSG_7120).countSurplus
        );
    }

    [Fact]
    public void A_summons_whose_reply_is_lost_is_made_once()
    {
        var player = _host.Join(PreparedSave.WellStocked);
        // Reads the count from the inventory itself, so the check does not lean on what the
        // summons replied.
        int Points() => _host.Server.Edit(player.PlayerId, own => own.Get<Inventory>().Count(ItemId.E_INTEGRAL));
        int before = Points();
        SummonHeroCS request = new() { mode = SummonPool.Gold.Mode };

        player.Send(E_RECHARGE_HERO_ONE_MSG_7201, request, key: "summons");
        player.Send(E_RECHARGE_HERO_ONE_MSG_7201, request, key: "summons");

        // Two sends under one key may add the pool's points once; a second summons would add them
        // twice.
        Assert.Equal(before + SummonPool.Gold.Points, Points());
    }

    [Fact]
    public void A_round_that_ends_while_the_server_is_off_mails_its_prizes_and_rebates_once()
    {
        var player = _host.Join(PreparedSave.WellStocked);
        // The payment comes first, so that the round has something to rebate and to rank when it
        // ends.
        Pay(player, pack: 5);
        for (int spin = 0; spin < LuckWheel.SpinsPerRound; spin++)
            player.Ask<TurntableSC>(E_RECHARGE_LUCKWHEEL_MSG_7123);
        // The round is used up before the clock moves, which gives the last check its meaning: the
        // spins can only be back because a new round began.
        Assert.Contains("no spins left", player.Refused(E_RECHARGE_LUCKWHEEL_MSG_7123));

        for (int start = 0; start < 2; start++)
        {
            // The clock moves before the restart with no request between, so the start has to find
            // the ended round. The second pass starts once more and must not mail the same prizes
            // again.
            _host.Now += TimeSpan.FromDays(10);
            _host.Restart();
        }

        var titles = _host.Server.Edit(player.PlayerId, back =>
            back.Get<Mailbox>().All.ConvertAll(letter => letter.Title)
        );
        // Single fails on none as well as on two, so a lost letter and a repeated one are both
        // caught.
        Assert.All(
            ["The luck wheel", "Your rebates", "Top patrons", "Top patrons of all realms", "Top spenders"],
            title => Assert.Single(titles, title)
        );
        Assert.Equal(
            LuckWheel.SpinsPerRound,
            _host.Server.Edit(player.PlayerId, back => back.Get<LuckWheel>().SpinsLeft)
        );
    }

    [Fact]
    public void Each_weeks_wheel_has_prizes_that_the_realm_hears_of()
    {
        var listener = _host.Join(PreparedSave.WellStocked, "Odo");
        TestClient[] players =
        [
            .. Enumerable.Range(0, 4).Select(number => _host.Join(PreparedSave.WellStocked, $"P{number}")),
        ];
        // The clock moves after each pass, so three successive weeks are tried, each with its own
        // count.
        for (int week = 0; week < 3; week++, _host.Now += TimeSpan.FromDays(7))
        {
            int told = 0;
            foreach (var player in players)
            {
                // This heartbeat collects news that is still waiting for the listener, so the next
                // one brings what this player's spins caused.
                listener.Send(E_HEART_BEAT_1000);
                for (int spin = 0; spin < LuckWheel.SpinsPerRound; spin++)
                    player.Ask<TurntableSC>(E_RECHARGE_LUCKWHEEL_MSG_7123);
                told += listener
                    .Send(E_HEART_BEAT_1000)
                    .Where(frame => frame.Id == E_MARQUEE_CONTENT_MSG_5006)
                    .Sum(frame =>
                        CmdSerializer.Deserialize<GetNoticeSC>(frame.Body).noticeMsgs.Count(news => news.loopCount > 0)
                    );
            }
            // At least one prize a week must be told, but not every spin. Four players make four
            // rounds of spins, so the upper bound comes to SpinsPerRound.
            Assert.InRange(told, 1, players.Length * LuckWheel.SpinsPerRound / 4);
        }
    }

    [Fact]
    public void A_day_earns_one_daily_pack_and_they_start_over_when_all_are_claimed()
    {
        var player = _host.Join(PreparedSave.WellStocked);
        for (int day = 0; day < 7; day++)
        {
            Pay(player, pack: 0);
            // The second payment of a day must not earn another pack: the count is 1 on the first
            // day and 7 on the last, not 14.
            Pay(player, pack: 0);
            Assert.Equal(day + 1, player.Ask<DdGiftPackSC>(E_EVERYDAYGIFT_LIST_MSG_7112).rechargeCount);
            player.Ask<DdGiftPackCollectSC>(E_EVERYDAYGIFT_GIFT_MSG_7113, new DdGiftPackCollectCS { index = day });
            // The pack was claimed just above, so asking for it again has to be refused.
            player.Refused(E_EVERYDAYGIFT_GIFT_MSG_7113, new DdGiftPackCollectCS { index = day });
            _host.Now += TimeSpan.FromDays(1);
        }

        // The loop has moved the clock past the seventh claim, so this is the eighth day and every
        // pack must read as unclaimed.
        Assert.All(player.Ask<DdGiftPackSC>(E_EVERYDAYGIFT_LIST_MSG_7112).packInfo, pack =>
            Assert.Equal(0, pack.collectState)
        );
    }

    [Fact]
    public void What_is_done_on_the_day_and_in_the_week_that_an_offer_opens_counts_before_it_does()
    {
        var player = _host.Join(PreparedSave.FirstRoute);
        // Twelve heartbeats a minute apart build up play time while the offers are still closed;
        // the gifts at 2 and 10 minutes are claimed from it below.
        for (int minute = 0; minute < 12; minute++, _host.Now += TimeSpan.FromMinutes(1))
            player.Send(E_HEART_BEAT_1000);
        Pay(player, pack: 1);
        Edit(player, spender => spender.Get<Inventory>().Charge(ItemId.E_CRYSTAL, 100));
        // Only now do story and level open the offers. Paying and spending were done in earlier
        // edits, so what they counted for must have been kept.
        Edit(player, spender =>
        {
            spender.Get<TaskLog>().SkipStoryTo(int.MaxValue);
            spender.Get<Levels>().RaiseTo(EventCalendar.SeasonedLevel);
        });

        var frames = player.Send(E_HEART_BEAT_1000);

        Assert.Contains(frames, frame => frame.Id == E_GET_ONLINE_REWARD_INFO_6305);
        // The last such frame holds the newest state, and its single item stems from the one
        // payment.
        Assert.Single(
            CmdSerializer
                .Deserialize<RebatingRotaryTableSC>(
                    frames.Last(frame => frame.Id == E_RECHARGE_RECHARGERANK_MSG_7156).Body
                )
                .items
        );
        foreach (int minutes in (int[])[2, 10])
            player.Ask<GetOnlineGiftSC>(E_GET_ONLINE_REWARD_6306, new GetOnlineGiftCS { progress = minutes });
        Assert.Equal(5, player.Ask<DdGiftPackSC>(E_EVERYDAYGIFT_LIST_MSG_7112).tdRechargeNum);
        // The amounts are the 100 crystals spent and the 5 paid before the opening, and the runs
        // must come in this order.
        Edit(player, seasoned =>
            Assert.Equal(
                [("Market Week", 100), ("Top-Up Trail", 5)],
                from run in seasoned.Get<ActivityBook>().Running
                where run.Plan.Name is "Market Week" or "Top-Up Trail"
                select (run.Plan.Name, run.Progress.Amount)
            )
        );
    }

    /// <summary>It says that it is always below the usual price, and what that was.</summary>
    [Fact]
    public void The_VIP_shop_takes_its_discounts_from_the_prices_of_the_supply_shop()
    {
        var player = _host.Join(PreparedSave.WellStocked);
        // Prices are kept per pair of item and pType, and ToDictionary would throw if the shop
        // listed a pair twice.
        var usual = player
            .Ask<AdventurerShopSC>(E_RISKER_SHOP_MSG_1121)
            .itmes.ToDictionary(ware => (ware.itemId, ware.pType), ware => ware.price);

        int compared = 0;
        // Five days are held against the prices of the first, so the usual price may not change
        // from day to day.
        for (int day = 0; day < 5; day++, _host.Now += TimeSpan.FromDays(1))
            foreach (var offer in player.Ask<VipShopSC>(E_VIP_SHOP_MSG_1231).itmes)
            {
                Assert.True(offer.discountPrice < offer.price);
                if (!usual.TryGetValue((offer.itemId, offer.pType), out int price))
                    continue;
                // The offer's price covers its whole amount: three of a ware that usually costs 20
                // must show 60.
                Assert.Equal(price * offer.num, offer.price);
                compared++;
            }
        // Offers without a counterpart are skipped, so this keeps the test from passing when
        // nothing was compared.
        Assert.NotEqual(0, compared);
    }

    [Fact]
    public void Bots_fill_the_rankings()
    {
        var player = _host.WithBots().Join(PreparedSave.WellStocked);

        Assert.NotEmpty(player.Ask<TurntableRankSC>(E_RECHARGE_LUCKWHEEL_MSG_7121).turntableRankList);
        Assert.NotEmpty(
            player
                .Ask<RechargeRankingInfoSC>(E_RECHARGE_RECHARGERANK_MSG_7150, new RechargeRankingInfoCS())
                .rankingInfo!.items
        );
    }

    private void Edit(TestClient player, Action<Player> change) => _host.Server.Edit(player.PlayerId, change);

    /// <summary>
    /// Settles with the ext that the order itself carries, without any message from the client.
    /// Pack 0 is the first pack, and larger numbers count on from its goods id.
    /// </summary>
    private void Pay(TestClient player, int pack) => Edit(player, buyer =>
        {
            var order = buyer.Get<Orders>().Place(Mall.FirstPackId + pack);
            buyer.Get<Orders>().Settle(order.orderId, order.ext);
        });
}
