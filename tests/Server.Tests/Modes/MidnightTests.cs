/*
 * Checks that battles, matches, missions and bounties which run past midnight are charged to the
 * day or week in which they began. The clock starts ten seconds before midnight on a Sunday, so a
 * sleep of twenty seconds crosses into both a new day and a new week. The Deeds table pairs a way
 * to begin and a way to report with the count each deed takes, and two theories run over it. The
 * other tests follow rewards and letters that have to wait for an open battle. Ann acts through
 * her client, while Meet and Settle drive matches directly on the server.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Modes;

/// <summary>What is begun counts for the day on which it began, whenever it ends.</summary>
public sealed class MidnightTests : IDisposable
{
    private const int Corin = 110400204,
        NorthKing = 110400640,
        Doorkeeper = 110400580,
        Kilnail = 170100004,
        Puddlit = 170100007,
        EmberHall = 501;

    /// <summary>How each deed begins and is reported, and what it takes of a day's counts.</summary>
    private static readonly Dictionary<
        string,
        (Action<MidnightTests> Begin, Action<MidnightTests> Report, Func<Player, int> Taken)
    > Deeds = new()
    {
        ["an elite trainer's battle"] = (
            test => test.Fight(Corin),
            test => test.Win(),
            player => player.Get<StageProgress>().LevelOf(Corin).attackTimes
        ),
        ["experience"] = (
            test => test.Fight(Corin),
            test => test.Win(),
            player => player.Get<BattleReports>().State.ExpToday
        ),
        ["a king's battle"] = (
            test => test.Fight(NorthKing),
            test => test.Win(),
            player => player.Get<Kings>().State.BattlesToday
        ),
        ["a king's battle that is lost"] = (
            test => test.Fight(NorthKing),
            test => test._ann.Send(E_BATTLE_RESULT_1203, new PassLevelCS { remainCardNum = -1 }),
            player => player.Get<Kings>().State.BattlesToday
        ),
        ["the grounds"] = (
            test =>
                test._ann.Send(E_DUPCIONOREXP_CHALLENGE_251072, new GoldExpZoneStartFightCS { type = 1, level = 1 }),
            test =>
                test._ann.Ask<GoldExpZoneEndFightSC>(
                    E_DUPCIONOREXP_OVER_251073,
                    new GoldExpZoneEndFightCS { type = 1, level = 1 }
                ),
            player => player.Get<RewardZones>().State.UsedToday.Values.Sum()
        ),
        ["the beast trial"] = (
            test => test._ann.Ask<DogzTrialStartBattleSC>(E_DEVICE_ANIMAT_22010),
            test =>
                test._ann.Ask<DogzTrialInfoSC>(
                    E_MYTHICAL_ANIMAL_BATTLE_RESULT_22011,
                    new DogzTrialEndBattleCS { isWin = true }
                ),
            player => player.Get<BeastTrial>().State.HasClimbedToday ? 1 : 0
        ),
        ["a daily boss"] = (
            test =>
            {
                var boss = test._ann.Ask<DailyBossInfoSC>(E_DAILYBOSSINFO_251067).info[0];
                // The start has to name the buff of the offered boss, so it is taken from the
                // offer just read.
                test._ann.Ask<DailyBossStartFightSC>(
                    E_DATLYBOSS_START_FIGHT_251069,
                    new DailyBossStartFightCS { level = 1, buffType = boss.buff }
                );
                // Kept for the report, which may come after midnight, when the offers have been
                // drawn anew.
                test._bossId = boss.bossid;
            },
            test =>
            {
                // The new day may bring the same boss to the same place.
                test._ann.Send(E_DAILYBOSSINFO_251067);
                // With the old boss back in first place, a report that wrongly counted for today
                // would mark this offer as beaten, and the test would see it.
                test.Edit(player => player.Get<DailyBosses>().State.Offers[0].bossid = test._bossId);
                test._ann.Ask<DailyBossEndFightSC>(
                    E_DATLYBOSS_FIGHT_FINISH_251070,
                    new DailyBossEndFightCS { level = 1, isWin = true }
                );
            },
            player => player.Get<DailyBosses>().State.Offers.Count(offer => offer.die)
        ),
        ["a run through the vault"] = (
            test =>
            {
                TeamCreateCS terms = new() { checkPointId = DungeonRules.AreaId, diff = 1 };
                test._ann.Send(E_DUP_SINGLE_ENTER_251122, new EnterSingleZoneCS { cs = terms });
            },
            test =>
            {
                // A run counts only when it is played through, so the report fights and beats the
                // Doorkeeper before it sends the closing request.
                test._ann.Ask<DoubleZoneChallengeSC>(
                    E_DUP_BATTLE_251036,
                    new DoubleZoneChallengeCS { id = Doorkeeper }
                );
                test._ann.Send(E_DUP_BATTLE_REDEAY_251053);
                test._ann.Ask<DoubleZoneChallengeFinishSC>(
                    E_DUP_BATTLE_FINISH_251038,
                    new DoubleZoneChallengeFinishCS { id = Doorkeeper, win = true }
                );
                test._ann.Send(E_DUP_IMMEDIATE_251066);
            },
            player => player.Get<Parties>().State.RunsToday
        ),
        ["a match of the League"] = (
            test => test.Meet<LeagueMatches>(),
            test => test.Settle<LeagueMatches>(),
            player => player.Get<LeagueMatches>().State.MatchesToday
        ),
        ["a match in the halls"] = (
            test => test.Meet<Halls>(),
            test => test.Settle<Halls>(),
            player => player.Get<Halls>().State.PaidWinsToday
        ),
        ["a ranked duel"] = (
            test => test.Meet<RankedLadder>(),
            test => test.Settle<RankedLadder>(),
            player => 10 - player.Get<RankedLadder>().TriesLeft
        ),
        ["a melee"] = (
            test => test.Meet<PlainRoyal>(TeamType.E_TYPE_RoYAL),
            test => test.Settle<PlainRoyal>(),
            player => 10 - player.Get<PlainRoyal>().TriesLeft
        ),
        ["a duel of pairs"] = (
            test => test.Meet<PairLadder>(TeamType.E_TYPE_TEAM_PVP),
            test => test.Settle<PairLadder>(),
            player => 10 - player.Get<PairLadder>().TriesLeft
        ),
        ["an arena battle"] = (
            test => test.Challenge(),
            test => test._ann.Ask<EndChallengeSC>(E_RECHARGE_ARENAS_MSG_1604, new EndChallengeCS { isWin = true }),
            player => 10 - player.Get<ArenaLadder>().TriesLeft
        ),
    };

    /// <summary>The North King holds court on this Sunday and on the Monday after it.</summary>
    private readonly TestServer _host = new() { Now = new(2030, 5, 12, 23, 59, 50, TimeSpan.Zero) };
    private readonly TestClient _ann,
        _bob;
    /// <summary>
    /// Player ids of Cat and Dee, who fill a match of four. They are prepared on first use and
    /// kept, because a test may begin two such matches.
    /// </summary>
    private readonly List<int> _others = [];
    /// <summary>
    /// Carries the boss from the Begin step to the Report step of the daily boss deed.
    /// </summary>
    private int _bossId;

    public MidnightTests() =>
        (_ann, _bob) = (_host.Join(PreparedSave.WellStocked, "Ann"), _host.Join(PreparedSave.WellStocked, "Bob"));

    /// <summary>
    /// The theory receives names instead of delegates, and a deed added to the table becomes a test
    /// case without further work.
    /// </summary>
    public static TheoryData<string> Names => [.. Deeds.Keys];

    public void Dispose() => _host.Dispose();

    [Theory]
    [MemberData(nameof(Names))]
    public void What_was_begun_yesterday_takes_nothing_of_today(string deed)
    {
        var (begin, report, taken) = Deeds[deed];
        // This first round is the control: begun and reported on the same day, the deed has to
        // raise its count, or the zeros below would prove nothing.
        begin(this);
        report(this);
        Assert.True(Edit(taken) > 0, "It counts for nothing at all.");

        // The clock goes to Monday 23:59:50, the deed begins, and twenty seconds later it is
        // Tuesday 00:00:10.
        Sleep(TimeSpan.FromDays(1));
        begin(this);
        Sleep(TimeSpan.FromSeconds(20));
        // Read before the report as well as after it, since some deeds are counted when they begin
        // and others when they end.
        Assert.Equal(0, Edit(taken));
        report(this);
        Assert.Equal(0, Edit(taken));
    }

    /// <summary>A save used to mark what had outlasted its day.</summary>
    [Theory]
    [InlineData("a king's battle")]
    [InlineData("the grounds")]
    [InlineData("the beast trial")]
    [InlineData("a daily boss")]
    [InlineData("a run through the vault")]
    public void An_older_save_opens_with_a_battle_under_way(string deed)
    {
        // The battle has to be open before the rows are rewritten, because the statements below
        // change the saved record of it.
        Deeds[deed].Begin(this);
        // The statements take away the day of beginning and put the older flags and version in its
        // place. They all run for every deed, as removing a path that is absent leaves the JSON as
        // it was.
        foreach (
            var change in new[]
            {
                "states SET json = json_remove(json, '$.Open.BegunOn') WHERE name IN ('battle', 'daily-bosses')",
                "states SET version = 1, json = json_set(json, '$.Open.IsOfThePast', json('false')) WHERE name = 'daily-bosses'",
                """
                    states SET version = 1, json = json_set(json_remove(json, '$.OpenedOn'), '$.IsOpenFromThePast', json('false'))
                    WHERE name IN ('kings', 'reward-zones', 'beast-trial')
                    """,
                "list_parties SET json = json_remove(json, '$.Run.BegunOn')",
            }
        )
            _host.Server.Dispatcher.Run(call => call.Database.Execute($"UPDATE {change}"));
        // The restart makes the server load the altered rows instead of going on with the state it
        // holds in memory.
        _host.Restart();
        Deeds[deed].Report(this);
        // The clock has not moved, yet nothing is charged to today: a battle whose day of
        // beginning is unknown counts for no current day.
        Assert.Equal(0, Edit(Deeds[deed].Taken));
    }

    [Fact]
    public void A_hall_match_of_Sunday_counts_for_its_week_and_hall_and_is_paid()
    {
        // Read before the match, since the title that is checked at the end belongs to the hall of
        // the week gone by.
        int hall = _ann.Ask<GetGymInfo>(E_GET_ROAD_MUSEUM_INFO_1721).gymId;
        // The match opens on Sunday, before the new creatures arrive. Six strong Kilnail or
        // Puddlit are then granted, whichever belongs to a hall other than the present one.
        Meet<Halls>();
        // Another hall suits her better from now on.
        foreach (var _ in Enumerable.Range(0, 6))
            Edit(player => player.Get<Roster>().Grant(hall == EmberHall ? Puddlit : Kilnail, 60));
        Sleep(TimeSpan.FromSeconds(20));
        Settle<Halls>();
        // Settle runs on the server without a request from Ann, so a heartbeat is exchanged before
        // the client looks for the result.
        _ann.Send(E_HEART_BEAT_1000);
        // The win adds 25 to the 100 points with which a week starts, so the result still belongs
        // to the old week.
        Assert.Equal(125, _ann.Received<PVPBattleResult>(E_REAL_PVP_BATTLE_RESULT_1904).score);
        var status = _ann.Ask<GetGymInfo>(E_GET_ROAD_MUSEUM_INFO_1721);
        // The new week shows an untouched score and no wins, while the title comes from the old
        // hall.
        Assert.Equal((100, 0, hall + 10), (status.score, status.winTimes, status.titleId));
        Assert.Single(Letters(), title => title.EndsWith("Hall: weekly reward"));
    }

    [Fact]
    public void The_prize_of_a_hall_waits_for_a_match_that_outlasts_the_week()
    {
        int hall = _ann.Ask<GetGymInfo>(E_GET_ROAD_MUSEUM_INFO_1721).gymId;
        // Gives Ann 150 points in the week that is about to end, so a prize is due with or without
        // the match.
        _host.Server.Dispatcher.Run(call =>
            call.Rows<HallStanding>()
                .Add(
                    new()
                    {
                        Round = Round.At(call.Now).Number,
                        RealmId = call.GetPlayer(_ann.PlayerId).RealmId,
                        HallId = hall,
                        PlayerId = _ann.PlayerId,
                        Score = 150,
                    }
                )
        );
        Meet<Halls>();
        Sleep(TimeSpan.FromSeconds(20));
        Settle<Halls>();
        // Leaves time after the match for the prize to be paid.
        Sleep(TimeSpan.FromMinutes(3));
        var prize = Assert.Single(Edit(player => player.Get<Mailbox>().All), letter =>
            letter.Title.EndsWith("Hall: weekly reward")
        );
        // The body names 150 + 25 = 175. A prize paid at midnight, before the match had ended,
        // would have named 150.
        Assert.Contains("a score of 175", prize.Body);
    }

    [Theory]
    [InlineData(true, "in the grade Sprout")]
    [InlineData(false, "in the grade Seedling")]
    public void A_days_reward_waits_for_an_arena_battle_that_outlasts_the_day(bool isReported, string grade)
    {
        var (begin, report, _) = Deeds["an arena battle"];
        // A finished battle on Sunday earns the daily reward, so the empty mailbox below means
        // that the reward is waiting and not that none is due.
        begin(this);
        report(this);
        // From 1090 a win lifts Ann into Sprout, while a battle cut short leaves her in Seedling.
        // The grade in the letter thus tells whether the late result was included.
        Edit(player => player.Get<ArenaLadder>().State.Score = 1090);
        begin(this);
        Sleep(TimeSpan.FromSeconds(20));
        // Midnight has passed, but the open battle could still change the grade, so nothing has
        // been sent.
        Assert.Empty(DailyRewards());
        if (isReported)
            report(this);
        else
            _ann.Send(E_READ_PLAYER_ALL_DATA_1005);
        Assert.Contains(grade, Assert.Single(DailyRewards()));
    }

    [Fact]
    public void A_days_reward_waits_for_a_duel_that_outlasts_the_day()
    {
        Meet<RankedLadder>();
        // Settle hands the result to the ladder but leaves Ann's seat in Matchmaking. The match
        // therefore stays open, holds back the reward after midnight and can be settled again
        // below.
        Settle<RankedLadder>();
        // One more win from 1090 reaches Sprout, so the letter shows whether the settlement after
        // midnight was counted.
        Edit(player => player.Get<RankedLadder>().State.Score = 1090);
        Sleep(TimeSpan.FromSeconds(20));
        Assert.Empty(DailyRewards());
        Settle<RankedLadder>();
        Assert.Contains("in the grade Sprout", Assert.Single(DailyRewards()));
    }

    [Fact]
    public void A_league_match_that_outlasts_its_day_completes_that_days_task()
    {
        // The match under way will make these counts 5 and 2, which completes a task that 4 and 1
        // leave unfinished.
        Edit(player =>
            (player.Get<LeagueMatches>().State.MatchesToday, player.Get<LeagueMatches>().State.WinsToday) = (4, 1)
        );
        Meet<LeagueMatches>();
        Sleep(TimeSpan.FromSeconds(20));
        // This letter covers what was already complete at midnight. The task that the late match
        // completes brings a second letter instead of being lost.
        Assert.Equal(1, Owed());
        Settle<LeagueMatches>();
        Assert.Equal(2, Owed());

        int Owed() => Letters().Count(title => title == "Unclaimed League tasks");
    }

    [Fact]
    public void An_arena_battle_cut_short_is_pardoned_on_its_own_day()
    {
        Challenge();
        // It is now Monday 08:59:50, and loading the player data ends the battle begun on Sunday.
        Sleep(TimeSpan.FromHours(9));
        _ann.Send(E_READ_PLAYER_ALL_DATA_1005);
        // Sunday's interrupted battle used the pardon of Sunday, so the first one of Monday is
        // pardoned too. All ten tries and the starting score of 1000 remain.
        Challenge();
        _ann.Send(E_READ_PLAYER_ALL_DATA_1005);
        Assert.Equal(
            (10, 1000),
            Edit(player => (player.Get<ArenaLadder>().TriesLeft, player.Get<ArenaLadder>().State.Score))
        );
        // The second interruption on Monday is no longer pardoned and costs a try.
        Challenge();
        _ann.Send(E_READ_PLAYER_ALL_DATA_1005);
        Assert.Equal(9, Edit(player => player.Get<ArenaLadder>().TriesLeft));
    }

    /// <summary>
    /// The mission ends at Monday 07:59:50 or 09:59:50. The first falls within the nine hours of
    /// sleep, the second between the heartbeats at 08:59:50 and 10:59:50.
    /// </summary>
    [Theory]
    [InlineData(-1, "while the player is away")]
    [InlineData(1, "in the morning")]
    public void A_mission_that_fails_leaves_its_place_to_the_new_day(int hours, string when)
    {
        int missionId = SendMission();
        Edit(player =>
        {
            // Without payouts the mission fails when its time is up, and the end is set relative
            // to the nine hours that Ann sleeps.
            var slot = player.Get<DispatchBoard>().State.Slots[0];
            (slot.Payouts, slot.Until) = (0, _host.Now.AddHours(9 + hours));
        });
        Sleep(TimeSpan.FromHours(9));
        Sleep(TimeSpan.FromHours(2));
        var place = _ann.Ask<requestSendTaskInfoSC>(E_SEND_TASK_251144).sendTaskInfos[0];
        // The place has to be open and hold a different mission, so the failed one is not simply
        // offered again. The text only labels the case if the assertion fails.
        Assert.True(place.state == (int)DispatchState.Open && place.sendTaskId != missionId, when);
        Assert.Single(Letters(), "A mission failed");
    }

    [Fact]
    public void A_finished_bounty_comes_by_mail_and_takes_none_of_the_new_days()
    {
        var offers = Bounties();
        _ann.Send(E_RENOUNCE_REWARD_TASK_8006, new AcquireOptionalTaskCS { index = offers[0].id });
        Edit(player =>
        {
            // The progress is raised to the target but the reward is not claimed, which leaves the
            // bounty finished and open at midnight.
            var taken = player.Get<TaskLog>().Held(offers[0].id);
            player.Get<TaskLog>().Edit(taken).progress = taken.target;
        });
        Sleep(TimeSpan.FromHours(9));
        // The list is as long as before and holds only bounties not yet taken, so the one of
        // yesterday does not use up a place of the new day.
        Assert.Equal(offers.Count, Bounties().Count);
        Assert.All(Bounties(), task => Assert.Equal(TaskState.TASK_STATE_NOTRECEIVE, task.State));
        Assert.Single(Letters(), "An unclaimed bounty");
        // It has been done all the same.
        const int BountiesFinished = 130300012;
        // The task that counts finished bounties has moved to 1, although the reward came by mail
        // and was never claimed.
        Assert.Equal(
            1,
            Edit(player => player.Get<TaskLog>().State.Tasks.Single(task => task.taskId == BountiesFinished).progress)
        );

        List<TaskData> Bounties() =>
            _ann.Ask<GetTaskListSC>(E_GET_TASKLIST_8001)
                .taskList.FindAll(task => task.Kind == TaskKind.TASK_TYPE_REWARD);
    }

    /// <summary>
    /// Returns the bodies and not the titles, because the grade is named in the body.
    /// </summary>
    private List<string> DailyRewards() =>
        Edit(player =>
            player
                .Get<Mailbox>()
                .All.Where(letter => letter.Title.EndsWith("daily reward"))
                .Select(letter => letter.Body)
                .ToList()
        );

    private List<string> Letters() => Edit(player => player.Get<Mailbox>().All.Select(letter => letter.Title).ToList());

    /// <summary>
    /// Moves the clock without a restart, so battles and matches in memory stay open. The heartbeat
    /// then lets the server act for Ann at the new time.
    /// </summary>
    private void Sleep(TimeSpan time)
    {
        _host.Now += time;
        _ann.Send(E_HEART_BEAT_1000);
    }

    /// <summary>
    /// Sends one new creature on the mission in the first place and returns its id, with which the
    /// caller can tell whether the place was filled anew.
    /// </summary>
    private int SendMission()
    {
        int missionId = _ann.Ask<requestSendTaskInfoSC>(E_SEND_TASK_251144).sendTaskInfos[0].sendTaskId;
        var request = new startSendTaskCS { sendTaskId = missionId };
        request.cardIdList.Add(Edit(player => player.Get<Roster>().Grant(Kilnail, 20).id));
        _ann.Ask<startSendTaskSC>(E_SEND_TASK_251145, request);
        return missionId;
    }

    private void Edit(Action<Player> change) => _host.Server.Edit(_ann.PlayerId, change);

    /// <summary>
    /// Also serves lambdas that only assign, since C# prefers the overload with a result for them.
    /// The value is then ignored.
    /// </summary>
    private T Edit<T>(Func<Player, T> read) => _host.Server.Edit(_ann.PlayerId, read);

    private void Fight(int trainerId)
    {
        // A trainer who was fought may still be resting, and a test can begin the same battle
        // twice, so the rests are cleared first.
        Edit(player => player.Get<StageProgress>().State.RestsUntil.Clear());
        _ann.Ask<StartLevelSC>(E_START_BATTLE_1202, new StartLevelCS { levelId = trainerId });
    }

    private void Win() => _ann.Ask<PassLevelSC>(E_BATTLE_RESULT_1203, new PassLevelCS());

    private void Meet<TMode>()
        where TMode : Feature, IMatchMode =>
        _host.Server.Dispatcher.Run(call =>
        {
            var (ann, bob) = (call.GetPlayer(_ann.PlayerId), call.GetPlayer(_bob.PlayerId));
            // The League plays with lent teams, so both players draw one. The other modes share
            // this helper, and the draw is made for them as well.
            ann.Get<LeagueTeam>().DrawAtRandom();
            bob.Get<LeagueTeam>().DrawAtRandom();
            // The match starts directly between the two, without a request from either client.
            ann.Get<Matchmaking>().Start<TMode>(ann, bob);
        });

    /// <summary>A match of four, who bring three creatures each.</summary>
    private void Meet<TMode>(TeamType team)
        where TMode : Feature, IMatchMode
    {
        // Only the ids of these two are needed, as they take their seats on the server and have no
        // client.
        if (_others.Count == 0)
            _others.AddRange(
                new[] { "Cat", "Dee" }.Select(name =>
                    _host.Server.Prepare(PreparedSave.WellStocked, name, TestServer.Password)
                )
            );
        _host.Server.Dispatcher.Run(call =>
        {
            Player[] four = [.. new[] { _ann.PlayerId, _bob.PlayerId }.Concat(_others).Select(call.GetPlayer)];
            // The mode reads its own formation, so the first three creatures of the default team
            // are copied into it. It has to be set before the match starts.
            foreach (var formations in four.Select(player => player.Get<Formations>()))
                formations.Set(team, [.. formations.Members().Take(3).Select(card => card.id)]);
            four[0].Get<Matchmaking>().Start<TMode>(four);
        });
    }

    /// <summary>
    /// Settles the match for Ann alone as its winner. She must have a seat from a former Meet, and
    /// that seat is not given up here, so a test may settle it again.
    /// </summary>
    private void Settle<TMode>()
        where TMode : Feature, IMatchMode =>
        Edit(player =>
        {
            var seat = player.Get<Matchmaking>().Seat!;
            seat.Place = 1;
            player.Get<TMode>().Settle(seat.Match, seat);
        });

    /// <summary>
    /// Starts an arena battle against the first rival on offer and leaves it open.
    /// </summary>
    private void Challenge()
    {
        _host.WithBots();
        _ann.Send(E_RECHARGE_ARENAS_MSG_1601);
        var rival = _ann.Ask<ChallengeTargetsSC>(E_RECHARGE_ARENAS_MSG_1602, new GetChallengeTargetsCS()).targets[0];
        // Sets the end of the rest to the present, because tests start several battles in a row
        // and the arena refuses a player who is still resting.
        Edit(player => player.Get<ArenaLadder>().State.RestedAt = _host.Now);
        long lead = Edit(player => player.Get<Formations>().Members()[0].id);
        _ann.Send(
            E_RECHARGE_ARENAS_MSG_1603,
            new StartChallengeCS { targetId = rival.id, fights = { new() { cardId = lead } } }
        );
    }
}
