/*
 * Plays dungeon runs for two from the founding of a party to the payout, with Ann as leader and
 * Bob as mate. The helpers build on one another: Gather forms the party, SetOut needs it and
 * enters, Begin opens a fight inside, and Win begins one and reports it won for both. Rewards are
 * checked as the difference in gold before and after a step, so where the first reading is taken
 * matters. The tests move the server's clock by hand and restart it to see what silence, a new day
 * or a stop does to a run.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Modes.Dungeons;

public sealed partial class DungeonTests : IDisposable
{
    /// <summary>
    /// The first four are foes, of whom only the two wardens must fall to clear the dungeon.
    /// MeadowWay is an area outside it, used as a destination.
    /// </summary>
    private const int Doorkeeper = 110400580,
        WestWarden = 110400581,
        EastWarden = 110400582,
        Lamplighter = 110400583,
        MeadowWay = 110700001;

    private readonly TestServer _host = new();
    private readonly TestClient _ann,
        _bob;

    public DungeonTests() =>
        (_ann, _bob) = (_host.Join(PreparedSave.WellStocked, "Ann"), _host.Join(PreparedSave.WellStocked, "Bob"));

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Nobody_gets_in_without_the_level_the_difficulty_a_free_place_and_a_run()
    {
        var (novice, third) = (_host.Join(PreparedSave.FirstRoute, "Cid"), _host.Join(PreparedSave.WellStocked, "Dee"));
        Assert.Contains("level 12", novice.Refused(E_DUP_SINGLE_ENTER_251122, new EnterSingleZoneCS { cs = Terms() }));
        // Difficulty 2 stays shut until both wardens have been beaten at 1.
        Assert.Contains("difficulty", _ann.Refused(E_TEAM_CREATE_251013, Terms(difficulty: 2)));
        // The ordinary way of travelling must not lead into the dungeon, as it would bypass party
        // and run.
        Assert.Contains("Adventure page", _ann.Refused(E_EnterSceneCS_2005, Go(DungeonRules.AreaId)));
        Assert.Contains("not in the dungeon", _ann.Refused(E_DUP_REQ_DATA_251065));

        var partyId = Gather();
        Assert.Contains("full", third.Refused(E_TEAM_APPLY_JOIN_251024, new TeamApplyCS { id = partyId }));
        // Dee was never invited, and knowing the party's number does not replace an invitation.
        Assert.Contains(
            "no longer stands",
            third.Refused(E_TEAM_RECEIVE_INVITE_251021, new TeamAcceptInvitedCS { id = partyId })
        );
        Assert.Contains("not ready", _ann.Refused(E_DUP_ENTER_251035));
        SetOut();
        Assert.Contains("Leave the dungeon", _ann.Refused(E_EnterSceneCS_2005, Go(WorldIds.FirstArea)));
        Assert.Contains("leader", _bob.Refused(E_DUP_BATTLE_251036, new DoubleZoneChallengeCS { id = WestWarden }));
        // The message that starts an ordinary level must not open a warden's fight outside the
        // run.
        _ann.Refused(E_START_BATTLE_1202, new StartLevelCS { levelId = WestWarden });

        // While the mate is arranging a formation the leader cannot start a fight.
        _bob.Send(E_DUP_CHANGE_FORMATION_251063, new DoubleZoneStatusBroadcastCS { status = true });
        Assert.Contains("arranging", _ann.Refused(E_DUP_BATTLE_251036, new DoubleZoneChallengeCS { id = WestWarden }));
    }

    [Fact]
    public void A_mate_is_ready_only_for_what_they_have_seen()
    {
        Gather();
        TeamMateReadyCS ready = new() { confirm = true };
        // These are the very terms the party was founded on. Even so, Bob's first word is refused,
        // and only the same message sent again counts.
        _ann.Send(
            E_TEAM_DUP_CHANGE_COMFIRM_251060,
            new TeamMasterChangeCS { checkPointId = DungeonRules.AreaId, diff = 1 }
        );
        Assert.Contains("another look", _bob.Refused(E_TEAM_MEMBER_READY_251058, ready));
        _bob.Send(E_TEAM_MEMBER_READY_251058, ready);
        Assert.True(Party().IsMateReady);

        // Sets up a party at the gate to difficulty 2 directly, which spares the test from winning
        // a whole run first.
        Edit(party => (party.HasSetOut, party.IsAtGate, party.Difficulty, party.DifficultyBefore) = (true, true, 2, 1));
        _ann.Send(E_DUP_CHOOSE_DIFFCULT_251033, new DoubleZoneEnterSelectCS { diff = 0 });
        // To the mate this is "Cancel".
        DoubleZoneEnterConfirmCS answer = new() { confirm = 1 };
        Assert.Contains("another look", _bob.Refused(E_DUP_COMFIRM_CANCEL_251034, answer));
        Assert.False(Party().IsMateReady);
        answer.confirm = 3;
        _bob.Send(E_DUP_COMFIRM_CANCEL_251034, answer);
        // Answer 3 takes the party from the gate and back to the difficulty it had before, here
        // from 2 to 1.
        Assert.Equal((false, 1), (Party().IsAtGate, Party().Difficulty));

        Party Party() => _host.Server.Edit(_bob.PlayerId, player => player.Get<Parties>().Own!);
        void Edit(Action<Party> edit) => _host.Server.Edit(_bob.PlayerId, player => edit(player.Get<Parties>().Own!));
    }

    [Fact]
    public void A_step_goes_out_whole_by_side_with_the_first_command_of_each()
    {
        Gather();
        SetOut();
        Begin(Doorkeeper);

        // Side 3 is played by Ann, so Bob may not command it.
        Assert.Contains("not yours", _bob.Refused(E_DUP_BATTLE_251037, Command(3, "forged")));
        // Three of the four sides are in after this loop, so Ann gets empty answers. The second
        // command for side 4 neither replaces the first nor counts for another side.
        foreach (var (side, text) in new[] { (4, "d"), (4, "again"), (1, "a"), (3, "c") })
            Assert.Empty(_ann.Ask<DoubleZoneBroadcastSC>(E_DUP_BATTLE_251037, Command(side, text)).msg);
        // Side 2 completes the step. The commands arrived as 4, 1, 3, 2 but go out as 1, 2, 3, 4,
        // so that both clients play the same step.
        Assert.Equal(["a", "b", "c", "d"], _bob.Ask<DoubleZoneBroadcastSC>(E_DUP_BATTLE_251037, Command(2, "b")).msg);
        _ann.Send(E_GetScenePosInfoCS_2004);
        Assert.Equal(["a", "b", "c", "d"], _ann.Received<DoubleZoneBroadcastSC>(E_DUP_BATTLE_251037).msg);
    }

    [Fact]
    public void Wins_and_chests_pay_both_players_once_and_both_wardens_open_the_next_difficulty()
    {
        Gather();
        SetOut();
        var before = (Gold(_ann), Gold(_bob));
        // A win claimed for a fight that was never begun is answered with false and must add
        // nothing to the gold read above.
        Assert.False(Report(_ann, WestWarden).win);

        foreach (var warden in new[] { WestWarden, EastWarden })
        {
            // Asked at the start of both rounds: after the first warden alone the difficulty open
            // to Bob is still 1.
            Assert.Equal(1, _bob.Ask<DoubleZoneInfoSC>(E_TEAM_CREATE_DIFF_INFO_251057).infos[0].diff);
            Begin(warden);
            Assert.True(Report(_ann, warden).win);
            // Ann reports the same win twice; only the first report may count.
            Assert.False(Report(_ann, warden).win);
            Assert.True(Report(_bob, warden).win);
            _ann.Ask<DoubleZoneBoxRewardSC>(E_DUP_BoxReward_251050, new DoubleZoneBoxRewardCS { id = warden });
            _ann.Refused(E_DUP_BoxReward_251050, new DoubleZoneBoxRewardCS { id = warden });
            _ann.Refused(E_DUP_BATTLE_251036, new DoubleZoneChallengeCS { id = warden });
        }

        // Two wardens at 250 for the win and 300 for the chest make 1100 for each player. Only Ann
        // opens the chests, yet Bob is paid as well.
        const int PrizesAndChests = 2 * (250 + 300);
        Assert.Equal((before.Item1 + PrizesAndChests, before.Item2 + PrizesAndChests), (Gold(_ann), Gold(_bob)));
        Assert.Equal(2, _bob.Ask<DoubleZoneInfoSC>(E_TEAM_CREATE_DIFF_INFO_251057).infos[0].diff);
    }

    [Fact]
    public void A_cleared_run_ends_with_a_result_and_pays_each_one_last_chest()
    {
        Gather();
        SetOut();
        _ann.Ask<DoubleZoneEnterInfoSC>(E_DUP_REQ_DATA_251065);
        Win(WestWarden);
        Assert.Contains("still standing", _ann.Refused(E_DUP_EXIT_251039));
        // Ten steps of 30 seconds give the 300 in the result. Both speak after each step, because
        // a full minute of silence would make them count as away.
        for (var i = 0; i < 10; i++)
        {
            _host.Now += TimeSpan.FromSeconds(30);
            _ann.Send(E_GetScenePosInfoCS_2004);
            _bob.Send(E_GetScenePosInfoCS_2004);
        }
        Win(EastWarden);
        // He guards a chest, but is no warden.
        Win(Lamplighter);
        // Read after the three wins, so that only what the end of the run pays is measured.
        var before = (Gold(_ann), Gold(_bob));

        var result = _bob.Ask<DoubleZoneFinishRewardSC>(E_DUP_EXIT_251039);
        // Three foes were beaten, but the kills are 2: only wardens count.
        Assert.Equal((5000, 1, 2, 300, 4), (result.score, result.diff, result.kill, result.time, result.grade));
        _ann.Send(E_GetScenePosInfoCS_2004);
        Assert.Equal(result.score, _ann.Received<DoubleZoneFinishRewardSC>(E_DUP_FINISH_INFO_251039).score);
        // Nobody opened the wardens' chests, so the end of the run pays them out: 2 times 300 is
        // 600 for each.
        const int UnopenedChests = 2 * 300;
        Assert.Equal((before.Item1 + UnopenedChests, before.Item2 + UnopenedChests), (Gold(_ann), Gold(_bob)));

        // Ann chooses, and Bob's server stops before he has done so.
        _ann.Ask<DoubleZoneFinishBoxRewardSC>(E_DUP_FINISH_CHEST_251056, new DoubleZoneFinishBoxRewardCS { id = 2 });
        _host.Restart();
        // Ann's choice outlives the restart; the last chest's 500 is hers once and cannot be taken
        // again.
        Assert.Contains("already", _ann.Refused(E_DUP_FINISH_CHEST_251056));
        Assert.Equal(before.Item1 + UnopenedChests + 500, Gold(_ann));
        _ann.Send(E_EnterSceneCS_2005, new EnterSceneCS());
        Assert.Equal(WorldIds.FirstArea, _ann.Received<SceneSC>(E_GetSceneCS_2001).sceneId);
        _bob.LogIn("Bob", TestServer.Password);
        _bob.Send(E_READ_PLAYER_ALL_DATA_1005);
        // Bob never chose, but his last chest has been settled without him. It waits in a letter,
        // so asking for it now must not pay twice.
        Assert.Contains("already", _bob.Refused(E_DUP_FINISH_CHEST_251056));
        _host.Server.Edit(_bob.PlayerId, player => Assert.Contains(player.Get<Mailbox>().All, IsFromVault));
    }

    [Fact]
    public void An_early_end_takes_the_mates_consent_and_brings_the_chests_along()
    {
        Gather();
        SetOut();
        Win(WestWarden);
        var (before, yes) = ((Gold(_ann), Gold(_bob)), new DoubleZoneFinishConfirmCS { confirm = true });
        Assert.Contains("leader", _bob.Refused(E_DUP_FINISH_TIP_ENTER_251054));
        // Consent given before there is a proposal ends nothing and is not kept for later.
        Assert.False(_bob.Ask<DoubleZoneFinishConfirmSC>(E_DUP_FINISH_TIP_251055, yes).finish);

        _ann.Send(E_DUP_FINISH_TIP_ENTER_251054);
        // The leader cannot consent to her own proposal. Her answer also uses it up: Bob's yes
        // after it comes to nothing, and she has to propose again.
        Assert.False(_ann.Ask<DoubleZoneFinishConfirmSC>(E_DUP_FINISH_TIP_251055, yes).finish);
        Assert.False(_bob.Ask<DoubleZoneFinishConfirmSC>(E_DUP_FINISH_TIP_251055, yes).finish);
        _ann.Send(E_DUP_FINISH_TIP_ENTER_251054);
        Assert.True(_bob.Ask<DoubleZoneFinishConfirmSC>(E_DUP_FINISH_TIP_251055, yes).finish);

        // One warden was beaten and his chest left shut, which makes 300 for each.
        Assert.Equal((before.Item1 + 300, before.Item2 + 300), (Gold(_ann), Gold(_bob)));
        // An end both agreed to must not be counted as an escape.
        _host.Server.Edit(_ann.PlayerId, player => Assert.Equal(0, player.Get<Parties>().State.Escapes));
    }

    [Fact]
    public void Who_is_away_when_the_run_ends_gets_the_share_by_letter()
    {
        Gather();
        SetOut();
        Win(WestWarden);
        var gold = Gold(_bob);
        // A minute without a word makes Bob count as away; Ann then breaks up the party in the
        // middle of the run.
        _host.Now += TimeSpan.FromMinutes(1);
        _ann.Send(E_TEAM_DISSOLVE_251023, new TeamOverCS());

        Assert.Equal(gold, Gold(_bob));
        // The 300 for the west warden's unopened chest goes into the letter and not to Bob's
        // purse, which has to stay as it was.
        _host.Server.Edit(_bob.PlayerId, player =>
            Assert.Equal(300, player.Get<Mailbox>().All.First(IsFromVault).Items.Find(IsGold)!.itemCount)
        );
    }

    [Fact]
    public void A_sweep_pays_for_the_foes_beaten_before_and_costs_a_run()
    {
        var sweep = new DoubleZoneSweepCS { checkPointId = DungeonRules.AreaId, diff = 1 };
        Assert.Contains("wardens", _ann.Refused(E_CREATE_TEAM_251123, sweep));
        Gather();
        SetOut();
        Win(Doorkeeper);
        Win(WestWarden);
        Win(EastWarden);
        // The wardens are beaten by now, but a sweep has to wait until the current run is closed.
        Assert.Contains("Finish your run", _ann.Refused(E_CREATE_TEAM_251123, sweep));
        _ann.Ask<DoubleZoneFinishRewardSC>(E_DUP_EXIT_251039);
        var (gold, crystals) = (Gold(_ann), Count(_ann, ItemId.E_CRYSTAL));

        // The doorkeeper, the two wardens with their chests, and the last chest. Nobody has beaten the lamplighter.
        const int Run = 150 + 2 * (250 + 300) + 500;
        // 150 + 2 * 550 + 500 makes 1750, and this first sweep takes no crystals.
        Assert.Equal(Run, _ann.Ask<DoubleZoneSweepSC>(E_CREATE_TEAM_251123, sweep).reward.Find(IsGold)!.itemCount);
        Assert.Equal((gold + Run, crystals), (Gold(_ann), Count(_ann, ItemId.E_CRYSTAL)));
        // Asked again because the answer was lost with the server, it is paid and charged once.
        _ann.Send(E_CREATE_TEAM_251123, sweep, key: "second");
        _host.Restart();
        _ann.Send(E_CREATE_TEAM_251123, sweep, key: "second");
        // Two sweeps have paid 3500 in all, and the second cost 10 crystals. Without the key the
        // repeated message would look like a third sweep.
        Assert.Equal((gold + 2 * Run, crystals - 10), (Gold(_ann), Count(_ann, ItemId.E_CRYSTAL)));
        Assert.Contains("no runs left", _ann.Refused(E_CREATE_TEAM_251123, sweep));
        // Beating both wardens at difficulty 1 does not let Bob sweep difficulty 2.
        Assert.Contains(
            "difficulty",
            _bob.Refused(E_CREATE_TEAM_251123, new DoubleZoneSweepCS { checkPointId = DungeonRules.AreaId, diff = 2 })
        );
    }

    [Fact]
    public void A_run_counts_for_both_from_its_first_win_and_the_runs_renew_each_day()
    {
        // Leaves Bob a single run, so that one counted too many or too few would show.
        _host.Server.Edit(_bob.PlayerId, player => player.Get<Parties>().State.RunsToday = DungeonRules.RunsPerDay - 1);
        Gather();
        SetOut();
        // They leave without a win, so this visit costs nothing and Bob can set out again.
        _ann.Send(E_DUP_IMMEDIATE_251066);
        SetOut();
        foreach (var foe in new[] { Doorkeeper, WestWarden })
        {
            Begin(foe);
            Assert.True(Report(_ann, foe).win && Report(_bob, foe).win);
        }
        _ann.Send(E_DUP_IMMEDIATE_251066);

        Assert.Contains("Bob has no runs left", _ann.Refused(E_TEAM_OPEN_ADVEN_251029));
        _bob.Send(E_TEAM_DISSOLVE_251023, new TeamOverCS());
        var alone = new EnterSingleZoneCS { cs = Terms() };
        Assert.Contains("You have no runs left", _bob.Refused(E_DUP_SINGLE_ENTER_251122, alone));
        // Two foes were beaten in one run, and that counts as 1 and not as 2.
        _host.Server.Edit(_ann.PlayerId, player => Assert.Equal(1, player.Get<Parties>().State.RunsToday));

        _host.Now += TimeSpan.FromDays(1);
        _bob.LogIn("Bob", TestServer.Password);
        Assert.Equal(0, _bob.Ask<DoubleZoneInfoSC>(E_TEAM_CREATE_DIFF_INFO_251057).infos[0].isThrough);
    }

    [Fact]
    public void A_proposal_whose_runs_were_swept_away_comes_to_nothing_for_both()
    {
        Gather();
        _ann.Send(E_TEAM_OPEN_ADVEN_251029);
        // Uses up the runs after Ann has proposed, so the limit has to be checked again when Bob
        // agrees.
        foreach (var client in new[] { _ann, _bob })
            _host.Server.Edit(client.PlayerId, player =>
                player.Get<Parties>().State.RunsToday = DungeonRules.RunsPerDay
            );

        Assert.Contains(
            "no runs left",
            _bob.Refused(E_TEAM_ADVEN_OPERATE_251030, new TeamConfirmCS { confirm = true })
        );
        // Ann did not send the confirmation, so she learns of its failure from a frame with a
        // non-zero code that comes with her next message.
        Assert.Contains(_ann.Send(E_HEART_BEAT_1000), frame =>
            frame.Id == E_TEAM_ADVEN_OPERATE_251030 && frame.Code != 0
        );
        Assert.Contains("not in the dungeon", _ann.Refused(E_DUP_REQ_DATA_251065));
    }

    [Fact]
    public void Whoever_comes_back_late_after_a_restart_is_told_that_the_fight_is_lost()
    {
        Gather();
        SetOut();
        Begin(Doorkeeper);

        _host.Restart();
        Hear(_ann);
        Assert.True(_ann.Received<DoubleZoneChallengeFinishSC>(E_DUP_BATTLE_FINISH_251038).statement);
        // Ann is heard twice before Bob says anything. The notice of the lost fight has to be kept
        // for him and not dropped once she has had hers.
        Hear(_ann);
        Hear(_bob);
        Assert.True(_bob.Received<DoubleZoneChallengeFinishSC>(E_DUP_BATTLE_FINISH_251038).statement);

        void Hear(TestClient client)
        {
            // Moves the clock by one tick interval, so that the server's regular work is due when
            // the message arrives.
            _host.Now += Dispatcher.TickInterval;
            client.Send(E_GetScenePosInfoCS_2004);
        }
    }

    private static TeamCreateCS Terms(int difficulty = 1) =>
        new() { checkPointId = DungeonRules.AreaId, diff = difficulty };

    private static EnterSceneCS Go(int areaId) =>
        new()
        {
            sceneId = areaId,
            x = 26,
            z = 12,
        };

    private static DoubleZoneBroadcastCS Command(int side, string text) => new() { battbleIndex = side, msg = text };

    /// <summary>
    /// The claim sent is a win in all cases; the win in the answer is the server's verdict, and
    /// that is what the tests check.
    /// </summary>
    private static DoubleZoneChallengeFinishSC Report(TestClient client, int npcId) =>
        client.Ask<DoubleZoneChallengeFinishSC>(
            E_DUP_BATTLE_FINISH_251038,
            new DoubleZoneChallengeFinishCS { id = npcId, win = true }
        );

    /// <summary>
    /// Leaves Bob in the party but not ready, so entering still fails until SetOut or the test
    /// itself sends his word.
    /// </summary>
    private int Gather()
    {
        _ann.Send(E_TEAM_CREATE_251013, Terms());
        var partyId = _ann.Received<TeamInfoSC>(E_TEAM_INFO_251012).info!.id;
        _bob.Ask<TeamApplySC>(E_TEAM_APPLY_JOIN_251024, new TeamApplyCS { id = partyId });
        _ann.Send(E_TEAM_APPLY_AGREEN_251016, new AgreeApplyCS { id = _bob.PlayerId });
        return partyId;
    }

    /// <summary>
    /// Needs a party from Gather. Bob has to be ready first, since Ann's request to enter is
    /// refused otherwise. It can be called again after the party has left the dungeon.
    /// </summary>
    private void SetOut()
    {
        _bob.Send(E_TEAM_MEMBER_READY_251058, new TeamMateReadyCS { confirm = true });
        _ann.Ask<DoubleZoneEnterSC>(E_DUP_ENTER_251035);
    }

    /// <summary>
    /// Ann opens the fight because only the leader may. The first to report ready is told false and
    /// the second true, so the fight runs only once both have done so.
    /// </summary>
    private void Begin(int npcId)
    {
        _ann.Ask<DoubleZoneChallengeSC>(E_DUP_BATTLE_251036, new DoubleZoneChallengeCS { id = npcId });
        Assert.False(_ann.Ask<DoubleZoneChallengeReadySC>(E_DUP_BATTLE_REDEAY_251053).ready);
        Assert.True(_bob.Ask<DoubleZoneChallengeReadySC>(E_DUP_BATTLE_REDEAY_251053).ready);
    }

    private void Win(int npcId)
    {
        Begin(npcId);
        // Ann reports first. If her win is not granted, Bob's report is never sent and the
        // assertion fails at once.
        Assert.True(Report(_ann, npcId).win && Report(_bob, npcId).win);
    }

    private int Gold(TestClient client) => Count(client, ItemId.E_GOLD);

    /// <summary>
    /// Reads the inventory on the server and not through a client message, so counting leaves the
    /// messages waiting for the client alone. The callback hands the number out through the
    /// captured variable.
    /// </summary>
    private int Count(TestClient client, ItemId item)
    {
        var count = 0;
        _host.Server.Edit(client.PlayerId, player => count = player.Get<Inventory>().Count(item));
        return count;
    }

    private static bool IsGold(ItemMsg stack) => stack.itemId == (int)ItemId.E_GOLD;

    /// <summary>
    /// Recognises the dungeon's letters by a word in the title, so renaming them on the server
    /// would break the tests that look for them.
    /// </summary>
    private static bool IsFromVault(Letter letter) => letter.Title.Contains("Vault");
}
