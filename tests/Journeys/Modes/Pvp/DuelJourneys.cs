/*
 * Plays duels between two clients on one server, and the contest pages that lead to them. Most
 * duels are opened by Meet, which skips the search and returns when both players can choose their
 * first move; from there a test lets one side act and looks at the other. A turn needs the choice
 * of both sides or the countdown in place of a missing one. Both clients play the battle out for
 * themselves, so several tests check that they agree with each other and with the places the
 * server's match holds.
 */
using static Fernreach.Journeys.Battle.TeamArranging;

namespace Fernreach.Journeys.Modes.Pvp;

public sealed class DuelJourneys
{
    private const int MegaCalderax = 170100201;
    /// <summary>
    /// Long enough for a whole duel in which the countdown makes the choices, and also the limit
    /// for loading up to the first turn.
    /// </summary>
    private const float DuelPatience = 900;

    [Fact]
    public void Contests_opened_during_an_outage_show_their_tries_once_the_server_is_back()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.Server.StopListening();
        // The outage is met when the page opens, and the offer to try again has to be on screen
        // before the server returns.
        game.Click("Adventure").Click("ToPvp").WaitFor("Try again");
        game.Server.Listen();
        game.Click("Try again");
        // Each name is both a member of the enum and the name of an object on the page, so a
        // misspelt one throws in Enum.Parse. The page is moved to the tile before its count is
        // read.
        foreach (string tile in new[] { "DZZX", "LMDS", "BZC", "GPDZ", "HJDZ", "XZDD", "TEAM_PVP" })
            game.Run(() => Scene.Find<JxUIEnterWinPVP>()!.PanelMoveTo(Enum.Parse<enEnterWinStyle>(tile)))
                .Pass(1)
                .WaitUntil(() => game.TextOf($"{tile}/UnLock/Count") == "10 left today", $"the tries of {tile}");
    }

    [Fact]
    public void The_countdown_chooses_for_two_idle_players_until_one_has_won()
    {
        using var first = Game.Start(PreparedSave.FirstRoute);
        var (second, match) = Meet(first);
        // This is the one move chosen by hand; the countdown makes the rest of the choices for
        // both.
        first.Click("Cinder Flick").WaitFor("Waiting for the other side");
        Assert.True(second.Sees("Time left to choose"));

        // Ten frames now make a second, so that a duel of many full countdowns takes fewer steps
        // to run.
        first.Sandbox.FrameLength = TimeSpan.FromSeconds(0.1);
        first.WaitUntil(() => match.Seats.All(seat => seat.Report != null), "the duel's end", DuelPatience);

        // Either may win, so the places are sorted before they are compared; what counts is that
        // there is one winner and one loser.
        Assert.Equal([1, 2], match.Seats.Select(seat => seat.Place).Order());
        Assert.All(match.Seats, seat => Assert.Equal(seat.Place, seat.Report!.result));
        // Two clients that have drawn their random numbers in step end with the same seed.
        Assert.Equal(first.Read(() => JxGameUtils.F_GetRandomSeed()), second.Read(() => JxGameUtils.F_GetRandomSeed()));
    }

    [Fact]
    public void A_mega_evolution_a_switch_and_a_replacement_are_seen_by_both_until_one_gives_up()
    {
        using var first = Game.Start(PreparedSave.WellStocked);
        // The card is given its mega form on the server before the duel, so that both clients are
        // told of it when the battle opens.
        var champion = first.Server.Edit(first.PlayerId, player => player
                .Recruit(Calderax, 50, SkillId.Ember)
                .With(card =>
                {
                    card.megaCardId = MegaCalderax;
                    card.megaInfo.Add(new() { megaCardId = MegaCalderax });
                }));
        var (second, match) = Meet(first, [champion]);

        second.Click("Switch").Click("Frondeer").Click("Send in");
        // The mega evolution has to finish on the first player's screen before a move is chosen.
        first.Click("MegaEvoButton").WaitFor(() => JxBattleDataMgr.SharedInstance.m_isSelfMegaEvoAnimFin);
        first.Click("Cinder Flick");
        // Read in the second client, where the enemy is the first player's creature.
        second.WaitFor(() => JxBattleEntityManager.GetCurrEnemyEntity()!.m_isMega);
        second.WaitFor(() => JxBattleEntityManager.GetInstance()!.m_changeRBQueryFlag, BattleSteps.TurnPatience);
        // Beyond what a replay that runs late explains.
        first.Pass(5).WaitFor("Waiting for the other side");
        second.Click("Kilnail").Click("Send in").AtCommand();
        Assert.Equal("Kilnail", first.TextOf("EnemyHpBar/Name"));

        second.Click("EscapeBtn").Click("Confirm");
        first.WaitUntil(() => match.IsOver, "the result").FetchPushes();
        // Seats follow the order of the players: the one who stayed is first, and the one who gave
        // up is second and marked as having left.
        Assert.Equal([(1, false), (2, true)], match.Seats.Select(seat => (seat.Place, seat.HasLeft)));
    }

    /// <summary>Whoever is only looked at when time runs out has not been sent in.</summary>
    [Fact]
    public void The_window_for_a_switch_says_who_will_fight_if_time_runs_out()
    {
        using var first = Game.Start(PreparedSave.FirstRoute);
        // At level 90 against the rival's level 20, one Cinder Flick is meant to fell Puddlit and
        // so force the replacement tested below.
        var champions = first.Server.Edit<Card[]>(first.PlayerId, player =>
            [player.Recruit(Kilnail, 90, SkillId.Ember), player.Recruit(Puddlit, 90, SkillId.Ember)]
        );
        var (second, _) = Meet(first, champions);

        // Kilnail is looked at but not sent in. Puddlit therefore stays, and the countdown picks a
        // move for it.
        second.Click("Switch").Click("Kilnail").WaitFor("If time runs out, Puddlit stays in.");
        first.Click("Cinder Flick");
        second.WaitFor("Time is up. Puddlit will try Cinder Flick.");
        Assert.False(second.Sees("Send in"));

        // Here nobody can stay in, so Frondeer goes, who comes next in the rival's team of
        // Puddlit, Frondeer and Kilnail, although Kilnail is on show.
        second.WaitFor("Who goes in?", BattleSteps.TurnPatience).Click("Kilnail").WaitFor("Send this creature in?");
        Assert.True(second.Sees("If time runs out, Frondeer goes in."));
        // The third case is the switch offered to the winner of the exchange: looking at Puddlit
        // without sending it leaves Kilnail in.
        first.WaitFor("Switch yours too?").Click("Confirm").Click("Puddlit");
        first.WaitFor("If time runs out, Kilnail stays in.").AtCommand();
        Assert.Equal("Kilnail", first.TextOf("PlayerHpBar/Name"));
        Assert.Equal("Frondeer", second.AtCommand().TextOf("PlayerHpBar/Name"));
    }

    /// <summary>As by a server that has crashed, and cannot know what has arrived.</summary>
    [Fact]
    public void A_result_that_comes_again_changes_nothing_on_its_page()
    {
        using var first = Game.Start(PreparedSave.WellStocked);
        using var second = first.Join(PreparedSave.WellStocked, "Odo");
        foreach (var game in (Game[])[first, second])
            game.FieldTeam(TeamType.E_TYPE_REAL_PVP).OpenContest("LMDS").Click("StartMatch");
        // The settings window is left open on purpose; the last line checks that it is gone once
        // the result has come.
        first.AtCommand().Run(JxSystemSettingWindow.CreateSettingPanel).WaitFor("SystemSetting_Root");
        second.GiveUp();

        var result = new PVPBattleResult
        {
            result = 1,
            score = 1024,
            battleType = 1,
        };
        // The real result must be on the page before its copy is pushed. The copy names the score
        // of 1024 once more, and the page has to keep its "+24".
        first.WaitFor("+24", 30).Edit(player => player.Push(ProtocolId.E_REAL_PVP_BATTLE_RESULT_1904, result));
        Assert.True(first.FetchPushes().Pass(1).Sees("+24"));
        Assert.False(first.Sees("SystemSetting_Root"));
    }

    [Fact]
    public void A_void_match_takes_the_client_out_of_the_battle()
    {
        using var first = Game.Start(PreparedSave.FirstRoute);
        var (second, _) = Meet(first);

        // One point is taken in the second client alone, so that the two disagree about the same
        // battle; after both have chosen, the match is void.
        second.Run(() => JxBattleEntityManager.GetCurrPlayerEntity()!.AddCurrHp(-1)).Click("Cinder Flick");
        first.Click("Cinder Flick").WaitFor("called off").WaitFor(() => !JxBattleManager.IsInBattleScene());
    }

    [Fact]
    public void The_one_speed_of_a_duel_stands_on_its_button_from_the_start()
    {
        // The rival has a team but no client, as nothing is asked of it here.
        using var game = Game.Start(PreparedSave.FirstRoute);
        game.OpenDuel(TeamOf(game, Kilnail), null, TeamOf(game, Puddlit));

        // The label is read a tenth of a second after the controls exist, before a later update
        // could put a wrong first text right.
        game.WaitFor(() => JxBattleUICtrl.SharedInstance != null, DuelPatience).Pass(0.1f);
        Assert.Equal("2x", game.Read(() => JxBattleUICtrl.SharedInstance!.m_speedLabel.Text));
    }

    [Fact]
    public void An_emote_appears_at_its_senders_bar_on_both_screens_and_the_next_has_to_wait()
    {
        using var first = Game.Start(PreparedSave.FirstRoute);
        var (second, _) = Meet(first);

        // Paused, so that the wait between two emotes does not run out.
        first.Click("BaseFaceBtn").Click("Hello");
        second.Click("BaseFaceBtn").Click("Thanks").Run(() => Clock.TimeScale = 0);
        first.WaitFor("good match").WaitFor("for the match");

        // "good match" belongs to the first player's Hello, so it has to stand at the player's bar
        // on the first screen and at the enemy's on the second.
        Assert.Contains("good match", first.TextOf("PlayerHpBar/chat"));
        Assert.Contains("good match", second.TextOf("EnemyHpBar/chat"));
        second.Click("BaseFaceBtn").Click("Oops").WaitFor("Wait a moment");
    }

    [Theory]
    [InlineData(LiveSoak.Duel)]
    [InlineData(LiveSoak.Bot)]
    public void A_sample_of_the_live_soak_stays_in_step(LiveSoak kind)
    {
        var plan = SoakRun.Plan();
        // The trials are those whose names begin with "sequence", followed by the random duels 1,
        // 2 and 3.
        var trials = plan.Everything()
            .Where(trial => trial.Name.StartsWith("sequence"))
            .Concat(Enumerable.Range(1, 3).Select(plan.RandomDuel));
        if (LiveSoakRun.Failures(trials, kind).FirstOrDefault() is { } failure)
            Assert.Fail(failure);
    }

    /// <summary>
    /// Without a team of its own the first player leads with Kilnail; the rival leads with Puddlit.
    /// Both screens are checked, since either client may be the later one to reach the first turn.
    /// </summary>
    private static (Game Second, Match Match) Meet(Game first, Card[]? team = null)
    {
        var second = first.Join(PreparedSave.FirstRoute, "Rival");
        var match = first.OpenDuel(team ?? TeamOf(first, Kilnail), second, TeamOf(second, Puddlit));
        first.WaitUntil(() => first.Sees("What will") && second.Sees("What will"), "the first turn", DuelPatience);
        return (second, match);
    }

    /// <summary>
    /// Distinct drops a lead that is in the list already: Puddlit gives a team of three, Kilnail
    /// one of two, with Kilnail before Frondeer.
    /// </summary>
    private static Card[] TeamOf(Game game, int lead) =>
        game.Server.Edit<Card[]>(game.PlayerId, player =>
            [
                .. new[] { lead, Frondeer, Kilnail }
                    .Distinct()
                    .Select(species => player.Recruit(species, 20, SkillId.Ember)),
            ]
        );
}
