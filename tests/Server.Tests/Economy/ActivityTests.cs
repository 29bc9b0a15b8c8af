/*
 * Tests the activities, passes, daily gifts and seven-day targets through the claims and purchases
 * of a client. Buy pays for goods with an order and its verification, and Claim finds the id of a
 * running activity by its name and builds the request for one reward. The tests on unclaimed
 * rewards move the host's clock past a day or a round, sometimes restart the server, and then look
 * in the mailbox. Most of them act for the well-stocked player of the constructor, and some join a
 * fresh player whose level or progress is lower.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Economy;

public sealed class ActivityTests : IDisposable
{
    private const int FiveCoins = 1002;
    private const int HundredCoins = 1008;

    private readonly TestServer _host = new();
    private readonly TestClient _player;

    public ActivityTests() => _player = _host.Join(PreparedSave.WellStocked);

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData("Top-Up Trail", 2, "not earned")]
    [InlineData("Top-Up Trail", 0, "no such reward")]
    [InlineData("Top-Up Trail", 5, "no such reward")]
    [InlineData("Baker's Dozen", 1, "not earned")]
    [InlineData("Mill Wheel", 2, "not earned")]
    [InlineData("Token Stall", 3, "more points")]
    [InlineData("Glass Cabinet", 1, "VIP 4")]
    [InlineData("Collectors' Cup", 1, "by mail")]
    [InlineData("Login Gift", 2, "not earned")]
    [InlineData("Mealtimes", 2, "no such reward")]
    [InlineData("Acorn Fund", 1, "Buy the fund")]
    [InlineData("VIP Gifts", 1, "Buy that gift")]
    [InlineData("Double Crystals", 1, "no such reward")]
    public void A_claim_that_is_early_or_out_of_range_is_refused_and_changes_nothing(
        string name,
        int index,
        string reason
    )
    {
        // The small purchase comes first, so the reasons in the table are those of a player who
        // has paid for this and no more. The trail is refused as unearned at 2 but as missing at 0
        // and 5, so its rewards are numbered from 1 to 4.
        Buy(FiveCoins);
        var before = Holdings();

        Assert.Contains(reason, _player.Refused(E_RECHARGE_ACTIVITYING_MSG_6505, Claim(name, index)));

        Assert.Equal(before, Holdings());
    }

    [Theory]
    [InlineData("Top-Up Trail", 1, 1)]
    [InlineData("Baker's Dozen", 3, 1)]
    [InlineData("Mill Wheel", 1, 4)]
    [InlineData("Mill Wheel", 3, 3)]
    [InlineData("Token Stall", 1, 5)]
    [InlineData("Swap Meet", 4, 1)]
    [InlineData("Mealtimes", 1, 1)]
    [InlineData("Pass Perks", 0, 1)]
    public void A_tier_pays_as_often_as_it_was_earned_with_its_reply_before_its_state(string name, int index, int times)
    {
        // The last column of the table is how often the claim succeeds after this one purchase.
        // The first reward of the Mill Wheel, for example, pays four times and its third pays
        // three times.
        Buy(HundredCoins);

        for (int i = 0; i < times; i++)
        {
            var ids = _player.Send(E_RECHARGE_ACTIVITYING_MSG_6505, Claim(name, index)).ConvertAll(frame => frame.Id);
            // The reply must be the first frame, and the new state has to be among the frames that
            // come with it.
            Assert.Equal(E_RECHARGE_ACTIVITYING_MSG_6505, ids[0]);
            Assert.Contains(E_RECHARGE_ACTIVITYING_MSG_6503, ids);
        }

        // One claim more than was earned, with nothing else changed.
        _player.Refused(E_RECHARGE_ACTIVITYING_MSG_6505, Claim(name, index));
    }

    [Fact]
    public void A_round_that_ends_while_the_server_is_off_mails_what_was_left_once_and_takes_no_more_claims()
    {
        Buy(HundredCoins);
        _player.Send(E_RECHARGE_ACTIVITYING_MSG_6505, Claim("Top-Up Trail", 1));
        // Built while the round still runs, because Claim searches the running activities and
        // could not find this round's id after its end.
        var late = Claim("Top-Up Trail", 2);
        // Prize counts from 0 and the claims of this trail from 1. Claim 1 took prize 0, so prizes
        // 1 to 3 are left, and stacks of the same item are merged as they are in the letter.
        var owed = Edit(player =>
            Inventory.Merge(Enumerable.Range(1, 3).SelectMany(Run(player, "Top-Up Trail").Prize))
        );

        // The clock moves without a request in between, so the end of the round is first noticed
        // at the restart. The second restart would send another letter if the first had not
        // recorded it.
        _host.Now += TimeSpan.FromDays(22);
        _host.Restart();
        _host.Restart();

        var letter = Assert.Single(Edit(player => player.Get<Mailbox>().All), letter => letter.Title == "Top-Up Trail");
        Assert.Equal(
            owed.Select(stack => (stack.itemId, stack.itemCount)),
            letter.Items.Select(stack => (stack.itemId, stack.itemCount))
        );
        Assert.Contains("is over", _player.Refused(E_RECHARGE_ACTIVITYING_MSG_6505, late));
    }

    [Fact]
    public void A_days_pass_perk_that_was_left_is_mailed_once_however_late_the_player_returns()
    {
        var (wayfarers, patrons) = (Prize("Pass Perks"), Prize("Patron's Perks"));
        // The patron's perk is taken and the other left. Five days later there is one letter for
        // the day that was left, and none for the days away.
        _player.Send(E_RECHARGE_ACTIVITYING_MSG_6505, Claim("Patron's Perks", 1));
        Assert.Equal([wayfarers], MailedAfter(days: 5));

        // The Patron's Pass ends with this day, and has paid for it.
        Edit(player =>
            player.Get<MonthCards>().State.Ends[MonthCardType.ToEnjoy] = player.Get<EventCalendar>().Today.AddDays(1)
        );
        _player.Send(E_RECHARGE_ACTIVITYING_MSG_6505, Claim("Pass Perks", 0));
        // The patron's perk was left on the last day of its pass and is still owed after the pass
        // has ended. The list shows the newest letter first.
        Assert.Equal([patrons, wayfarers], MailedAfter(days: 1));

        _player.Send(E_RECHARGE_ACTIVITYING_MSG_6505, Claim("Pass Perks", 0));
        // With the pass over and the other perk claimed, nothing was left to mail, so the list
        // stays the same.
        Assert.Equal([patrons, wayfarers], MailedAfter(days: 1));

        string Prize(string name) => Edit(player => Describe(Run(player, name).Prize(0)));

        // The heartbeat lets the server notice the new day. The restart and second heartbeat give
        // it a chance to mail the same perk twice. The list holds the letters of earlier calls
        // too.
        List<string> MailedAfter(int days)
        {
            _host.Now += TimeSpan.FromDays(days);
            _player.Send(E_HEART_BEAT_1000);
            _host.Restart();
            _player.Send(E_HEART_BEAT_1000);
            return Edit(player =>
                player
                    .Get<Mailbox>()
                    .All.Where(letter => letter.Title == "Unclaimed pass perks")
                    .Select(letter => Describe(letter.Items))
                    .ToList()
            );
        }

        static string Describe(IEnumerable<ItemMsg> items) =>
            string.Join(", ", items.Select(stack => $"{stack.itemCount} of {stack.itemId}"));
    }

    /// <summary>The passes are sold from the first day on. That which everybody starts with waits for the page.</summary>
    [Fact]
    public void A_pass_that_was_bought_pays_by_mail_until_its_page_of_perks_opens()
    {
        var novice = _host.Join(PreparedSave.FirstRoute, "Cid");
        // The event of a paid order is raised directly, so the player owns the pass without going
        // through the shop.
        _host.Server.Edit(novice.PlayerId, player =>
            player.Raise(new OrderPaid(new CardGoods(MonthCardType.ToEnjoy, 0).Id, 1))
        );
        // Days pass one at a time with a heartbeat on each, since a longer jump would not be paid
        // for the days in between. The letters must number 1 and then 2.
        for (int day = 1; day <= 2; day++)
        {
            _host.Now += TimeSpan.FromDays(1);
            novice.Send(E_HEART_BEAT_1000);
            Assert.Equal(
                day,
                _host.Server.Edit(novice.PlayerId, player =>
                    player.Get<Mailbox>().All.Count(letter => letter.Title == "Unclaimed pass perks")
                )
            );
        }
    }

    [Fact]
    public void A_daily_gift_that_was_left_is_mailed_for_the_days_that_the_player_came()
    {
        Edit(player => player.Get<DailySignIn>().State.LastDay = default);
        // Five days pass but the player was there on just the first, so one gift is mailed.
        Assert.Equal(1, LettersAfter(days: 5));

        // Takes today's gift, so the next day adds no letter. That day's gift is then left, and
        // the day after brings the second letter.
        _player.Send(E_RECHARGE_REGN_MSG_6302);
        Assert.Equal(1, LettersAfter(days: 1));
        Assert.Equal(2, LettersAfter(days: 1));

        int LettersAfter(int days)
        {
            _host.Now += TimeSpan.FromDays(days);
            _player.Send(E_HEART_BEAT_1000);
            return Edit(player => player.Get<Mailbox>().All.Count(letter => letter.Title == "Unclaimed daily gift"));
        }
    }

    [Theory]
    [InlineData(3940)]
    [InlineData(3942)]
    [InlineData(3950)]
    public void Funds_the_kit_and_gifts_are_sold_once(int goodsId)
    {
        Buy(goodsId);

        // The refusal comes when the order is asked for, before there is anything to pay.
        Assert.Contains(
            "already bought",
            _player.Refused(E_CHARGING_GET_ORDER_ID_1801, new CreateOrderCS { goodsId = goodsId })
        );
    }

    [Fact]
    public void What_is_done_before_the_seven_days_begin_counts_for_each_of_them()
    {
        var newcomer = _host.Join(PreparedSave.FirstRoute, "Wren");
        _host.Server.Edit(newcomer.PlayerId, player =>
        {
            player.Get<TaskLog>().Advance(TaskConditions.DefeatWild, amount: 3);
            // There must be exactly five entries, and the same 3 defeats count in full for each
            // instead of being shared out.
            Assert.Equal([3, 3, 3, 3, 3], player.Get<SevenTargets>().State.Progress.Values);
        });
    }

    [Fact]
    public void Nothing_is_had_ahead_of_its_level_its_day_or_its_payment()
    {
        var newcomer = _host.Join(PreparedSave.FirstRoute, "Wren");
        // Index 1 is the second day. A task that is already reached is chosen, so that its refusal
        // below can only be about the day.
        var tomorrows = _player
            .Ask<TargetActivityInfoSC>(E_SEVEN_TARGET_INFO_251101)
            .tasks[1]
            .tasks.First(task => task.IsReached);

        Assert.Contains("VIP 7", _player.Refused(E_CHARGING_GET_ORDER_ID_1801, new CreateOrderCS { goodsId = 3957 }));
        _player.Refused(E_SEVEN_TARGET_GET_REWARD_251103, new TargetActivityGetTaskRewardCS { taskId = tomorrows.id });
        _player.Refused(E_SEVEN_TARGET_END_GIFT_251102, new TargetActivityGetRewardCS { index = 5 });
        _player.Refused(E_NOVICE_GETREWARD_7164);
        // The well-stocked player may claim this reward and buy these goods, as the theories above
        // show, so here it is the newcomer's progress that stands in the way.
        newcomer.Refused(E_RECHARGE_ACTIVITYING_MSG_6505, Claim("Mealtimes", 1));
        newcomer.Refused(E_CHARGING_GET_ORDER_ID_1801, new CreateOrderCS { goodsId = 3942 });
        Assert.False(newcomer.Ask<TargetActivityRedPointSC>(E_SEVEN_TARGET_MAIN_RED_251106).show);
    }

    /// <summary>Reading an activity rolls its drops, so this finds a missing one in either set.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(7)]
    public void Every_tier_has_a_requirement_and_a_prize(int days)
    {
        _host.Now += TimeSpan.FromDays(days);

        var listed = Edit(player => player.Get<ActivityBook>().Running.Select(run => run.Plan.Describe(run)).ToList());

        // Distinct ids in the number of the catalogue mean that each planned activity has a run of
        // its own at this time.
        Assert.Equal(ActivityCatalogue.All.Length, listed.DistinctBy(activity => activity.activityId).Count());
        Assert.DoesNotContain(0, listed.SelectMany(activity => activity.rewardRequire));
        Assert.All(listed.SelectMany(activity => activity.rewardDrops), prize => Assert.NotEmpty(prize.rewardItems));
    }

    /// <summary>
    /// Single throws if the name is not running, or if two runs share it.
    /// </summary>
    private static ActivityRun Run(Player player, string name) =>
        player.Get<ActivityBook>().Running.Single(run => run.Plan.Name == name);

    private T Edit<T>(Func<Player, T> work) => _host.Server.Edit(_player.PlayerId, work);

    private Dictionary<int, int> Holdings() => Edit(player => player.Get<Inventory>().State.Counts);

    /// <summary>
    /// The index is passed on as it is. Some activities count their rewards from 1, while Pass
    /// Perks is claimed with 0.
    /// </summary>
    private GetActivityAwardCS Claim(string name, int index) =>
        new() { activityId = Edit(player => Run(player, name).Id), awardIndex = index };

    /// <summary>
    /// Payment takes two steps. The order's id and its ext must be sent back in the verification,
    /// so the order has to be answered first.
    /// </summary>
    private void Buy(int goodsId)
    {
        var order = _player.Ask<CreateOrderSC>(E_CHARGING_GET_ORDER_ID_1801, new CreateOrderCS { goodsId = goodsId });
        _player.Send(E_CHARGING_AUTH_REQ_1803, new VerifyOrderCS { orderId = order.orderId, ext = $"7||{order.ext}" });
    }
}
