/*
 * Checks what multiplies the prizes of battles and sweeps: a bonus feature, the weekend and the
 * month card. Each test starts a server of its own, plays as a joined client while setting the
 * server's clock through Now, and compares gold or item counts taken from the replies. The nested
 * Jubilee feature answers PrizeFactors on the server, and its in-memory Season is the switch by
 * which a test turns it on.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Battles;

public sealed class PrizeTests
{
    private const int Pip = 110400101,
        NorthKing = 110400640;

    private static readonly DateTimeOffset Friday = new(2030, 5, 10, 12, 0, 0, TimeSpan.Zero);

    /// <summary>The jubilee is heard before the weekend, which must not undo it.</summary>
    [Fact]
    public void Bonuses_multiply_for_a_battle_and_its_sweep_alike()
    {
        using var host = new TestServer { Now = Friday };
        var ann = host.Join(PreparedSave.WellStocked);
        host.Server.Edit(ann.PlayerId, player =>
        {
            player.Get<StageProgress>().EditLevel(Pip).passed = true;
            player.Get<Kings>().State.Beaten[1] = 1;
        });
        int[] ordinary = Prizes();
        // A zero would hide a missing factor, since 3 * 0 is still 0, so all four amounts must be
        // nonzero first.
        Assert.DoesNotContain(0, ordinary);

        host.Server.Dispatcher.Run(call => call.InMemory<Jubilee.Season>().IsOn = true);
        Assert.Equal(ordinary.Select(gold => 3 * gold), Prizes());
        host.Now = Friday.AddDays(2);
        ann.Send(E_HEART_BEAT_1000);
        // The factors multiply rather than add: 100 gold becomes 300 in the jubilee and 600 once
        // Sunday doubles it, not 500.
        Assert.Equal(ordinary.Select(gold => 6 * gold), Prizes());

        int[] Prizes() =>
            [
                Gold(ann.Ask<StartLevelSC>(E_START_BATTLE_1202, new StartLevelCS { levelId = Pip }).reward),
                Gold(
                    ann.Ask<StartWipeSC>(E_START_SWEEP_MSG_1213, new StartWipeCS { levelId = Pip, n = 1 })
                        .wipeResults[0]
                        .reward
                ),
                Gold(ann.Ask<StartLevelSC>(E_START_BATTLE_1202, new StartLevelCS { levelId = NorthKing }).reward),
                Gold(
                    ann.Ask<SweepBattleOfDragonRaidSC>(
                        E_RECHARGE_ACTIVITY_MSG_1244,
                        new SweepBattleOfDragonRaidCS { levelId = NorthKing }
                    ).reward
                ),
            ];
    }

    [Fact]
    public void A_battle_over_midnight_pays_what_was_announced_when_it_began()
    {
        using var host = new TestServer { Now = Friday.AddDays(2) };
        var ann = host.Join(PreparedSave.WellStocked);

        int onSunday = Ore(() => { });
        // This battle begins on Sunday and ends on Monday, yet pays the Sunday amount. The next
        // one runs wholly on Monday and brings half, say 20 after 40.
        Assert.Equal(onSunday, Ore(() => host.Now = Friday.AddDays(3)));
        Assert.Equal(onSunday, 2 * Ore(() => { }));

        int Ore(Action during)
        {
            ann.Send(E_DUPCIONOREXP_CHALLENGE_251072, new GoldExpZoneStartFightCS { type = 1, level = 1 });
            during();
            return ann.Ask<GoldExpZoneEndFightSC>(
                    E_DUPCIONOREXP_OVER_251073,
                    new GoldExpZoneEndFightCS
                    {
                        type = 1,
                        level = 1,
                        round = 4,
                    }
                )
                .rewards.Where(stack => stack.itemId != (int)ItemId.E_GOLD)
                .Sum(stack => stack.itemCount);
        }
    }

    [Fact]
    public void A_battle_that_outlasts_the_patrons_pass_still_brings_its_bonus()
    {
        using var host = new TestServer();
        var ann = host.Join(PreparedSave.WellStocked);
        // The pass has one day left when the battle begins and has run its full DaysPerCard when
        // the result is asked for.
        host.Now += TimeSpan.FromDays(MonthCards.DaysPerCard - 1);
        ann.Ask<StartLevelSC>(E_START_BATTLE_1202, new StartLevelCS { levelId = Pip });
        host.Now += TimeSpan.FromDays(1);

        var result = ann.Ask<PassLevelSC>(E_BATTLE_RESULT_1203, new PassLevelCS());

        Assert.Equal(Gold(result.reward) / 5, result.monthCardAddGold);
        // Gold under 5 gives 0 in the integer division above, so the equality alone could hold
        // without a bonus.
        Assert.NotEqual(0, result.monthCardAddGold);
    }

    private static int Gold(List<ItemMsg> prize) =>
        prize.Find(stack => stack.itemId == (int)ItemId.E_GOLD)?.itemCount ?? 0;

    public sealed class Jubilee : Feature
    {
        [Listens]
        private void Triple(PrizeFactors prize)
        {
            if (Call.InMemory<Season>().IsOn)
                prize.Multiply(drops: 3);
        }

        public sealed class Season
        {
            public bool IsOn { get; set; }
        }
    }
}
