/*
 * Checks the tower, the gold and experience zones, the daily bosses, the king battles and the
 * stage festival as a client meets them. Most tests open a battle with one message and report its
 * end with another, since payment, wear and daily counts hang on that pair. Reports that come too
 * early, twice or for another difficulty must be refused. Days and weeks pass by moving the host's
 * clock, often followed by a new login, and Server.Edit sets up or reads state that no message
 * gives. The constructor restarts a new server and joins one well-stocked player for each test.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Modes;

public sealed class ChallengeTests : IDisposable
{
    private const int NorthKing = 110400640,
        SouthKing = 110400648;

    private readonly TestServer _host = new() { AllowsSparring = false };
    private readonly TestClient _ann;

    /// <summary>
    /// AllowsSparring is set once TestServer's own constructor is done, so the restart comes after
    /// the setting and before the first player joins.
    /// </summary>
    public ChallengeTests()
    {
        _host.Restart();
        _ann = _host.Join(PreparedSave.WellStocked);
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Every_mode_is_closed_below_its_level()
    {
        // A second player on an early save, because the one from the constructor is far enough on
        // to enter these modes. Each refusal must name the level that is needed, and the two zone
        // types differ: 7 and 9.
        var novice = _host.Join(PreparedSave.FirstRoute, "Cid");
        Assert.Contains("level 12", novice.Refused(E_CHAMPION_INFO_2501));
        Assert.Contains("level 10", novice.Refused(E_DAILYBOSSINFO_251067));
        Assert.Contains("level 10", novice.Refused(E_START_BATTLE_1202, new StartLevelCS { levelId = NorthKing }));
        Assert.Contains("level 7", novice.Refused(E_DUPCIONOREXP_CHALLENGE_251072, Zone(1)));
        Assert.Contains("level 9", novice.Refused(E_DUPCIONOREXP_CHALLENGE_251072, Zone(2)));
    }

    [Fact]
    public void The_tower_grows_stronger_by_the_floor_and_takes_one_report_for_each_battle()
    {
        _host.WithBots();
        var climb = _ann.Ask<GetChampionInfoSC>(E_CHAMPION_INFO_2501);
        var powers = climb.tartgets!.targets.ConvertAll(target => target.fightingCapacity);
        Assert.Equal(15, powers.Count);
        // Sorting must change nothing, so no floor is weaker than the one below it. Equal
        // neighbours would pass, which is why the next check asks for a real climb from first to
        // last.
        Assert.Equal(powers.Order(), powers);
        Assert.True(powers[^1] > 3 * powers[0]);

        // Floor ids start at 0, so 1 is the second floor and cannot be entered yet.
        var attack = new EnterChampionBattleCS { enterId = 1 };
        attack.petIs.AddRange(FormationText.Members(climb.formation!.info));
        var lead = climb.alivePet.Find(card => card.id == attack.petIs[0])!;
        Assert.Equal((0, 1), (lead.zSkillGrade, lead.zSkillPP));
        // The report holds the lead object itself, so later changes to lead.hp and its moves go
        // out with it. The starting health is kept apart as a number for that reason.
        var (health, report) = (lead.hp, new EndChampionBattleCS { isWin = true, myPetState = { lead } });
        // Nothing has been started, so there is no battle to report. The two requests after it
        // fail as well: the floor below is not passed, and no chest has been earned.
        _ann.Refused(E_CHAMPION_BATTLE_END_2503, report);
        _ann.Refused(E_CHAMPION_BATTLE_START_2502, attack);
        _ann.Refused(E_CHAMPION_REWARD_GET_2504, new GetChampionChestsCS { chestId = 1 });

        attack.enterId = 0;
        _ann.Send(E_CHAMPION_BATTLE_START_2502, attack);
        (lead.hp, lead.skills[0].pp) = (5, 1);
        // The reply already shows the climb after the battle, so no further request is needed to
        // see the wear.
        climb = _ann.Ask<GetChampionInfoSC>(E_CHAMPION_BATTLE_END_2503, report);
        _ann.Refused(E_CHAMPION_BATTLE_END_2503, report);
        var worn = climb.alivePet.Find(card => card.id == lead.id)!;
        // lastPassId counts the floors that are passed, so after floor 0 it is 1, which is also
        // the id of the next floor to enter. Health and move points are kept as reported.
        Assert.Equal((1, 5, 1), (climb.lastPassId, worn.hp, worn.skills[0].pp));

        // A reset heals, and hands over the chest that was left lying.
        int gold = Gold();
        climb = _ann.Ask<GetChampionInfoSC>(E_CHAMPION_RESET_2506);
        // The creature fell to 5 health and is back at its starting value. The 300 gold come from
        // the chest of floor 0, which was never claimed.
        Assert.Equal((health, gold + 300), (climb.alivePet.Find(card => card.id == lead.id)!.hp, Gold()));

        // What a creature regains in a battle stays with it, up to its full health.
        foreach (var (reported, kept) in new[] { (health - 1, health - 1), (health + 100, health) })
        {
            // Enters whichever floor comes next, so the loop does not depend on where the reset
            // left the climb.
            attack.enterId = report.enterId = climb.lastPassId;
            _ann.Send(E_CHAMPION_BATTLE_START_2502, attack);
            lead.hp = reported;
            climb = _ann.Ask<GetChampionInfoSC>(E_CHAMPION_BATTLE_END_2503, report);
            // The first round keeps health - 1 as reported. The second begins from there and
            // reports 100 above full health, of which only the one missing point is kept.
            Assert.Equal(kept, climb.alivePet.Find(card => card.id == lead.id)!.hp);
        }
    }

    /// <summary>As everywhere else. Whoever has fainted stays down until the reset.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(0)]
    public void Whoever_is_trained_on_the_way_up_the_tower_gains_the_new_health(int left)
    {
        var climb = _ann.Ask<GetChampionInfoSC>(E_CHAMPION_INFO_2501);
        var attack = new EnterChampionBattleCS();
        attack.petIs.AddRange(FormationText.Members(climb.formation!.info));
        var lead = climb.alivePet.Find(card => card.id == attack.petIs[0])!;
        // Taken before the battle. It stands for full health at the old level when the gain is
        // worked out.
        int health = lead.hp;
        _ann.Send(E_CHAMPION_BATTLE_START_2502, attack);
        lead.hp = left;
        // isWin is left false, so the battle is lost. The reported health must be kept all the
        // same, or the result below would not start from it.
        _ann.Send(E_CHAMPION_BATTLE_END_2503, new EndChampionBattleCS { myPetState = { lead } });

        int gain = 0;
        _host.Server.Edit(_ann.PlayerId, player =>
        {
            var roster = player.Get<Roster>();
            roster.Edit(lead.id).level += 5;
            // Full health after five more levels less the old full health. This is what the tower
            // should add to a creature that still stands.
            gain = roster.FullHealth(roster.Owned(lead.id)) - health;
        });
        // Without a gain the check below would hold even if training were ignored.
        Assert.True(gain > 0);
        climb = _ann.Ask<GetChampionInfoSC>(E_CHAMPION_INFO_2501);
        // With 5 left the creature must stand at 5 plus the gain. With 0 left it stays at 0, since
        // added health would raise it from its faint.
        Assert.Equal(left > 0 ? left + gain : 0, climb.alivePet.Find(card => card.id == lead.id)!.hp);
    }

    /// <summary>Those who held a floor have the day off after a reset, and whoever stands in for them must be as strong.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(30)]
    public void The_tower_is_as_steep_after_every_reset_as_it_was_at_first(int levelOfNewTeam)
    {
        // Slack at both ends of a floor's range, as a share of the team's power. A floor listed
        // from 0.50 to 0.60 may measure from 0.43 to 0.67.
        const float NextFloor = 0.07f;
        int[] families = [170100004, 170100010, 170100014, 170100020, 170100026, 170100038];
        _host.WithBots();
        float power = 0;
        // With 0 the team of the save is kept, and with 30 six newly granted creatures take its
        // place. Power is read after the change, as the floors are measured against the team that
        // climbs.
        _host.Server.Edit(_ann.PlayerId, player =>
        {
            if (levelOfNewTeam > 0)
                player
                    .Get<Formations>()
                    .Set(
                        TeamType.E_TYPE_PVE,
                        [.. families.Select(kind => player.Get<Roster>().Grant(kind, levelOfNewTeam).id)]
                    );
            power = player.Get<Formations>().Power;
        });
        var climb = _ann.Ask<GetChampionInfoSC>(E_CHAMPION_INFO_2501);
        // The first round measures the tower before any reset, the later ones what a reset has put
        // in its place. The power stays the same number throughout, so a slow drift shows up as a
        // floor leaving its range.
        for (int resets = 0; resets < 5; resets++)
        {
            var shares = climb.tartgets!.targets.ConvertAll(target => target.fightingCapacity / power);
            Assert.All(_host.Server.Dispatcher.Tables.Personality.m_championChestList.Zip(shares), floor =>
                Assert.InRange(
                    floor.Second,
                    floor.First.m_difficultyCoefficientLess - NextFloor,
                    floor.First.m_difficultyCoefficientBigest + NextFloor
                )
            );
            // A day passes before each reset.
            _host.Now += TimeSpan.FromDays(1);
            climb = _ann.Ask<GetChampionInfoSC>(E_CHAMPION_RESET_2506);
        }
    }

    [Fact]
    public void A_tide_is_won_only_with_a_creature_of_its_element()
    {
        const int FireTide = 10,
            FrostTide = 15;
        // Asked first so that the climb has floors before the edit reaches into them.
        _ann.Send(E_CHAMPION_INFO_2501);
        // The tides are set by hand, as the test needs two known elements on the first two floors.
        _host.Server.Edit(_ann.PlayerId, player =>
        {
            var floors = player.Get<TowerClimb>().State.Floors;
            (floors[0].TideId, floors[1].TideId) = (FireTide, FrostTide);
        });
        var tides = _ann.Ask<ChampionSweepSC>(E_CHAMPION_LOAD_251062, new ChampionSweepCS()).info!.elementTideStatus;
        // The same team meets both tides, so only the element can make the difference: fire is won
        // and frost is not.
        Assert.Equal((1, 0), (tides[0].state, tides[1].state));
    }

    /// <summary>
    /// A count that makes no sense must not break the payment: -5 rounds bring 1500 gold, 4 bring
    /// 1100, and 99 bring nothing though the report is accepted.
    /// </summary>
    [Theory]
    [InlineData(-5, 1500)]
    [InlineData(4, 1100)]
    [InlineData(99, 0)]
    public void A_zone_pays_once_for_rounds_within_its_limit(int rounds, int paid)
    {
        // The gold is read before the zone is opened, so the difference at the end takes in the
        // whole exchange.
        var (gold, report) = (
            Gold(),
            new GoldExpZoneEndFightCS
            {
                type = 1,
                level = 1,
                round = rounds,
            }
        );
        _ann.Send(E_DUPCIONOREXP_CHALLENGE_251072, Zone(1));
        // The zone was opened at level 1, so a report for level 4 is refused. It must not use up
        // the open battle, as the right report follows.
        _ann.Refused(E_DUPCIONOREXP_OVER_251073, new GoldExpZoneEndFightCS { type = 1, level = 4 });
        _ann.Send(E_DUPCIONOREXP_OVER_251073, report);
        _ann.Refused(E_DUPCIONOREXP_OVER_251073, report);
        // An exact total, so a second payment for the repeated report would be noticed.
        Assert.Equal(gold + paid, Gold());
    }

    [Fact]
    public void A_zones_battle_takes_a_challenge_of_its_own_day_once_it_is_reported()
    {
        var report = new GoldExpZoneEndFightCS
        {
            type = 1,
            level = 1,
            round = 4,
        };
        int all = Left();
        _ann.Send(E_DUPCIONOREXP_CHALLENGE_251072, Zone(1));
        // Opening the zone alone costs nothing.
        Assert.Equal(all, Left());
        // The first battle was never reported and is simply replaced. Two starts and one report
        // take one challenge.
        _ann.Send(E_DUPCIONOREXP_CHALLENGE_251072, Zone(1));
        _ann.Send(E_DUPCIONOREXP_OVER_251073, report);
        Assert.Equal(all - 1, Left());

        _ann.Send(E_DUPCIONOREXP_CHALLENGE_251072, Zone(1));
        _host.Now += TimeSpan.FromDays(1);
        _ann.Send(E_DUPCIONOREXP_OVER_251073, report);
        // The battle began the day before, so the new day's allowance is untouched even though the
        // report comes in on it.
        Assert.Equal(all, Left());

        int Left() =>
            _ann.Ask<GoldExpZoneInfoSC>(E_DUPCIONOREXP_251071, new GoldExpZoneInfoCS { type = 1 }).remainCount;
    }

    [Fact]
    public void A_boss_pays_once_for_the_difficulty_that_was_opened_and_returns_the_next_day()
    {
        var boss = _ann.Ask<DailyBossInfoSC>(E_DAILYBOSSINFO_251067).info[1];
        var start = new DailyBossStartFightCS
        {
            index = boss.index,
            level = 1,
            buffType = boss.buff,
        };
        var report = new DailyBossEndFightCS
        {
            index = boss.index,
            level = 4,
            isWin = true,
        };
        // Opened at level 1 but reported at level 4, which must be refused without closing the
        // battle. The report is then set to level 1 and sent again.
        _ann.Send(E_DATLYBOSS_START_FIGHT_251069, start);
        _ann.Refused(E_DATLYBOSS_FIGHT_FINISH_251070, report);
        report.level = 1;
        Assert.NotEmpty(_ann.Ask<DailyBossEndFightSC>(E_DATLYBOSS_FIGHT_FINISH_251070, report).rewards);
        _ann.Refused(E_DATLYBOSS_FIGHT_FINISH_251070, report);
        Assert.Contains("beaten", _ann.Refused(E_DATLYBOSS_START_FIGHT_251069, start));
        // Counts the wins from the badges' side: of three reports only the accepted one may have
        // been added.
        Assert.Equal(1, _host.Server.Edit(_ann.PlayerId, player => player.Get<Badges>().State.Wins));

        _host.Now += TimeSpan.FromDays(1);
        _ann.LogIn("Tamsin", TestServer.Password);
        var offers = _ann.Ask<DailyBossInfoSC>(E_DAILYBOSSINFO_251067).info;
        // The boss beaten the day before must not mark any of the new offers as beaten.
        Assert.DoesNotContain(offers, offer => offer.die);

        // A battle over midnight pays, and leaves the new day's bosses alone, be one the same.
        (start.index, start.buffType, report.index) = (offers[0].index, offers[0].buff, offers[0].index);
        // The start and the report are used again for the first of the new offers, both still at
        // level 1.
        _ann.Send(E_DATLYBOSS_START_FIGHT_251069, start);
        _host.Now += TimeSpan.FromDays(1);
        _ann.LogIn("Tamsin", TestServer.Password);
        _ann.Send(E_DAILYBOSSINFO_251067);
        // Makes the first boss of the new day the very one being fought, so the hard case is met
        // whatever was drawn. If a win were matched by boss id alone, this offer would be marked
        // as beaten.
        _host.Server.Edit(_ann.PlayerId, player => player.Get<DailyBosses>().State.Offers[0].bossid = offers[0].bossid);
        Assert.NotEmpty(_ann.Ask<DailyBossEndFightSC>(E_DATLYBOSS_FIGHT_FINISH_251070, report).rewards);
        Assert.DoesNotContain(_ann.Ask<DailyBossInfoSC>(E_DAILYBOSSINFO_251067).info, offer => offer.die);
    }

    [Fact]
    public void A_king_is_met_on_his_days_and_for_crystals_after_the_free_battles()
    {
        var battle = new StartLevelCS { levelId = NorthKing };
        // North and south hold court on different days, and the host's clock stands on one that
        // belongs to the north.
        Assert.Contains("no court", _ann.Refused(E_START_BATTLE_1202, new StartLevelCS { levelId = SouthKing }));
        // With no crystals left, a battle that has to be paid for cannot be opened, which shows
        // where the free ones end.
        _host.Server.Edit(_ann.PlayerId, player =>
            player.Get<Inventory>().Charge(ItemId.E_CRYSTAL, player.Get<Inventory>().Count(ItemId.E_CRYSTAL))
        );
        Assert.Equal(1, BattlesAfter(faints: 0));
        // A report of -1 counts as a battle just as 0 does, so the second free battle is used up
        // and the third start is refused.
        Assert.Equal(2, BattlesAfter(faints: -1));
        Assert.Contains("Not enough", _ann.Refused(E_START_BATTLE_1202, battle));

        // Opens and reports one battle, then reads today's count from the raid message that is
        // pushed after the report.
        int BattlesAfter(int faints)
        {
            _ann.Ask<StartLevelSC>(E_START_BATTLE_1202, battle);
            _ann.Send(E_BATTLE_RESULT_1203, new PassLevelCS { remainCardNum = faints });
            return _ann.Received<GetDragonRaidInfoSC>(E_RECHARGE_ACTIVITY_MSG_1241).battleNum;
        }
    }

    [Fact]
    public void A_kings_sweep_brings_the_experience_of_a_battle()
    {
        // The reward is already in the reply to the start, so the experience to compare with is
        // taken from here.
        var won = _ann.Ask<StartLevelSC>(E_START_BATTLE_1202, new StartLevelCS { levelId = NorthKing });
        _ann.Ask<PassLevelSC>(E_BATTLE_RESULT_1203, new PassLevelCS());
        var sweep = new SweepBattleOfDragonRaidCS { levelId = NorthKing };
        var swept = _ann.Ask<SweepBattleOfDragonRaidSC>(E_RECHARGE_ACTIVITY_MSG_1244, sweep);
        // A pass adds to it.
        Assert.InRange(ExpIn(swept.reward), ExpIn(won.reward), 2 * ExpIn(won.reward));
        // The day's total is the battle's experience twice, once for the battle and once for the
        // sweep, without what the pass adds. If a battle brings 100, the sweep may show 100 to
        // 200, but the total must be 200.
        Assert.Equal(
            2 * ExpIn(won.reward),
            _host.Server.Edit(_ann.PlayerId, player => player.Get<BattleReports>().State.ExpToday)
        );

        // A prize without player experience gives 0 instead of failing on a missing stack.
        static int ExpIn(List<ItemMsg> prize) =>
            prize.Find(stack => stack.itemId == (int)ItemId.E_PLAYER_EXP)?.itemCount ?? 0;
    }

    [Fact]
    public void A_kings_battle_is_paid_and_counted_on_its_own_day_once_it_is_reported()
    {
        const int FreeBattles = 2,
            Price = 20;
        // Puts the player just past the free battles, so the next one has its price.
        _host.Server.Edit(_ann.PlayerId, player => player.Get<Kings>().State.BattlesToday = FreeBattles);
        var battle = new StartLevelCS { levelId = NorthKing };
        int crystals = Crystals();
        _ann.Ask<StartLevelSC>(E_START_BATTLE_1202, battle);
        _ann.Send(E_READ_PLAYER_ALL_DATA_1005);
        // Neither the count nor the crystals may move while the battle is only open, even after
        // the player's data has been asked for.
        Assert.Equal((FreeBattles, crystals), (Battles(), Crystals()));

        // Opened again without a report of the first, so only one battle is left to be paid.
        _ann.Ask<StartLevelSC>(E_START_BATTLE_1202, battle);
        _host.Now += TimeSpan.FromDays(1);
        _ann.Send(E_BATTLE_RESULT_1203, new PassLevelCS { remainCardNum = -1 });
        // The price of 20 is taken once, for the one battle that was reported. The new day's count
        // stays 0, as that battle belongs to the day it began.
        Assert.Equal((0, crystals - Price), (Battles(), Crystals()));

        int Battles() => _host.Server.Edit(_ann.PlayerId, player => player.Get<Kings>().State.BattlesToday);
        int Crystals() => _host.Server.Edit(_ann.PlayerId, player => player.Get<Inventory>().Count(ItemId.E_CRYSTAL));
    }

    [Fact]
    public void The_festival_mails_what_was_left_unclaimed_and_begins_anew()
    {
        // Taking part comes first, and the wins are then set by hand in place of three played
        // stages.
        _host.Server.Edit(_ann.PlayerId, player =>
        {
            player.Get<EventCalendar>().TakePart();
            player.Get<StageFestival>().State.Wins = 3;
        });
        // A week takes the clock into another round, and the login lets the server notice it.
        _host.Now += TimeSpan.FromDays(7);
        _ann.LogIn("Tamsin", TestServer.Password);
        Assert.Equal(0, _ann.Ask<StageActivityInfoSC>(E_STAGE_ACTIVITY_251116).curPro);
        var letters = _host.Server.Edit(_ann.PlayerId, player => player.Get<Mailbox>().All);
        // The progress is back at 0, and exactly one letter bears the festival's title. Other
        // letters in the mailbox do not matter.
        Assert.Single(letters, letter => letter.Title == "The Road Festival");
    }

    [Fact]
    public void A_stage_that_is_won_as_the_week_ends_still_counts_for_its_festival()
    {
        const int Pip = 110400101;
        // Two wins are set, one fewer than in the test above, and the clock is put ten seconds
        // before the round ends. The stage that follows has to bring the missing one.
        _host.Server.Edit(_ann.PlayerId, player =>
        {
            player.Get<EventCalendar>().TakePart();
            player.Get<StageFestival>().State.Wins = 2;
            _host.Now = player.Get<EventCalendar>().RoundEnds - TimeSpan.FromSeconds(10);
        });
        _ann.Ask<StartLevelSC>(E_START_BATTLE_1202, new StartLevelCS { levelId = Pip });
        // Twenty seconds later the clock is ten seconds into the next round. The heartbeat makes
        // the server act in that round before the win is reported.
        _host.Now += TimeSpan.FromSeconds(20);
        _ann.Send(E_HEART_BEAT_1000);
        _ann.Ask<PassLevelSC>(E_BATTLE_RESULT_1203, new PassLevelCS());
        // The late win must not count towards the new round. The one letter belongs to the round
        // in which the stage was begun.
        Assert.Equal(0, _ann.Ask<StageActivityInfoSC>(E_STAGE_ACTIVITY_251116).curPro);
        var letters = _host.Server.Edit(_ann.PlayerId, player => player.Get<Mailbox>().All);
        Assert.Single(letters, letter => letter.Title == "The Road Festival");
    }

    [Fact]
    public void The_festival_ranks_the_realm_by_this_weeks_wins()
    {
        var bo = _host.Join(PreparedSave.WellStocked, "Bo");
        // The events are raised directly, one StageSwept for each win, so no stage has to be
        // fought. The player who joined first gets fewer wins, so the order of joining cannot pass
        // for a ranking.
        foreach (var (player, wins) in new[] { (_ann, 2), (bo, 3) })
            _host.Server.Edit(player.PlayerId, who =>
            {
                for (int win = 0; win < wins; win++)
                    who.Raise(new StageSwept(new()));
            });

        var festival = _ann.Ask<StageActivityInfoSC>(E_STAGE_ACTIVITY_251116);
        Assert.Equal([(1, "Bo", 3), (2, "Tamsin", 2)], festival.rankItems.Select(Entry));
        // The player's own row comes apart from the list and must agree with it.
        Assert.Equal((2, "Tamsin", 2), Entry(festival.oweRank!));

        _host.Now += TimeSpan.FromDays(7);
        _ann.LogIn("Tamsin", TestServer.Password);
        festival = _ann.Ask<StageActivityInfoSC>(E_STAGE_ACTIVITY_251116);
        Assert.Empty(festival.rankItems);
        // After the week the list is empty, yet the own row is still sent, with rank 0 and no
        // wins.
        Assert.Equal((0, "Tamsin", 0), Entry(festival.oweRank!));

        // Reduces a row to rank, name and score as a tuple, so rows compare by value.
        static (int, string, int) Entry(StageRankItemInfo row) => (row.rank, row.name, row.outPut);
    }

    /// <summary>
    /// A start request at level 1, the level that the reports in these tests name unless they mean
    /// to be refused.
    /// </summary>
    private static GoldExpZoneStartFightCS Zone(int type) => new() { type = type, level = 1 };

    /// <summary>
    /// Reads the gold from the server's own inventory, so payments are measured by what was booked
    /// and not by what a reply claims.
    /// </summary>
    private int Gold()
    {
        int gold = 0;
        _host.Server.Edit(_ann.PlayerId, player =>
        {
            gold = player.Get<Inventory>().Count(ItemId.E_GOLD);
        });
        return gold;
    }
}
