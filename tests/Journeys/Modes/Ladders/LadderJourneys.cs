/*
 * Plays the duel ladders LMDS, BZC and GPDZ from lobby to result page, against bots or between two
 * joined clients. The tests fix what a match is worth: 30 medals for a win, 10 for a loss fought
 * out, none for giving up, and a score that starts at 1,000. Between equals it moves to 1,024 or
 * 988. Others break the link, stop the server or close the lobby midway and check what is still
 * counted. Meet brings two clients into the same duel.
 */
using static Fernreach.Journeys.Battle.TeamArranging;

namespace Fernreach.Journeys.Modes.Ladders;

public sealed class LadderJourneys
{
    private const int Medal = (int)ItemId.E_REAL_PVP_REWARD;

    [Theory]
    [InlineData("LMDS", "JxEnterGameUI/BackButton")]
    [InlineData("BZC", "JxEnterGameUI/BackButton")]
    [InlineData("GPDZ", "FormationChange_UI_Root/CloseButton")]
    public void A_lone_player_sets_a_team_duels_a_bot_and_keeps_the_score(string ladder, string closeEditor)
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        // Both are taken before the match, as the medals won are checked against this count at the
        // end.
        var (ids, medals) = (game.TeamIds(), Medals(game));
        game.OpenContest(ladder).Click("ChangeTeam").Click($"{ids[0]}/Pet").Click($"{ids[1]}/Pet").Click(closeEditor);

        game.Click("StartMatch").AtVersus().PlayMatch();

        int earned = game.Sees("Won") ? 30 : 10;
        // GPDZ shows no score on its result page and names its prize in a farewell instead, so the
        // two kinds are checked apart.
        Assert.Equal(ladder != "GPDZ", game.Sees("DataSet/Score"));
        if (ladder != "GPDZ")
        {
            Assert.Equal($"{earned}", game.TextOf("DataSet/Honour"));
            // The change must be signed and not zero: "1,024 (+24)" matches, while a change of
            // "+0" does not.
            Assert.Matches(@"^[\d,]+ .*[+-][1-9]", game.TextOf("DataSet/Score"));
        }
        else
            Assert.Equal($"Medals won: {earned}", game.TextOf("Farewell/Prize"));
        string score = game.LeaveBattle().WaitFor("Matches left: 9").TextOf("Own/Score/Value");
        Assert.NotEqual("1,000", score);

        // A search that is called off must cost no match, so 9 are still left after the restart.
        game.Click("StartMatch").Click("CancelMatch").WaitForGone("SearchSet");
        game.Restart().OpenContest(ladder).WaitFor("Matches left: 9");
        Assert.Equal((score, medals + earned), (game.TextOf("Own/Score/Value"), Medals(game)));
    }

    [Fact]
    public void A_tile_opens_with_its_level_and_a_newcomer_can_win()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).WithBots();
        game.OpenContest("LMDS").WaitFor("Ranked Duels open at level 10.");
        // The level opens the tile, the experience gives the newcomer a chance, and the ladder's
        // own team has to be set because it is stored apart from the adventure team.
        game.Edit(player =>
        {
            player.Get<Levels>().RaiseTo(10);
            var team = player.Get<Formations>().Members();
            team.ForEach(card => player.Get<Roster>().AddExp(card, 100_000));
            player.Get<Formations>().Set(TeamType.E_TYPE_REAL_PVP, team.ConvertAll(card => card.id));
        });
        game.Restart().OpenContest("LMDS");

        // A single duel may be lost, so this repeats until the server has counted a win.
        do game.Click("StartMatch").AtVersus().PlayMatch().LeaveBattle();
        while (game.Server.Edit(game.PlayerId, player => player.Get<Profile>().State.PvpWins) == 0);
    }

    [Fact]
    public void Giving_up_loses_and_both_are_back_in_an_idle_lobby()
    {
        using var first = Game.Start(PreparedSave.WellStocked);
        var second = Meet(first);

        second.GiveUp().Click("Got it");
        first.WaitFor("BackToCity", 30);

        // Giving up earns nothing, unlike a loss fought to its end, which brings 10.
        Assert.Equal(("30", "0"), (first.TextOf("DataSet/Honour"), second.TextOf("DataSet/Honour")));
        // The result is there, so the link to the match is missed no more.
        first.Server.StopListening();
        first.Pass(1);
        Assert.False(first.Sees(first.Wording("SERVER_DISCONNECTED")));
        // The server must listen again before the players leave, as the lobby they return to shows
        // the new score.
        first.Server.Listen();
        Assert.Equal("1,024", first.LeaveBattle().WaitFor("No opponent yet").TextOf("Own/Score/Value"));
        Assert.Equal("988", second.LeaveBattle().WaitFor("StartMatch").TextOf("Own/Score/Value"));
    }

    [Fact]
    public void After_a_duel_the_higher_score_has_the_higher_place()
    {
        using var first = Game.Start(PreparedSave.WellStocked);
        // The score is set both in the ladder and in the standings, which are separate records and
        // must agree at the start.
        first.Edit(player =>
        {
            player.Get<RankedLadder>().State.Score = 1020;
            player.Get<Standings>().Record(RankingPanelEnum.WorldServerLeague, 1020);
        });
        var second = Meet(first);
        second.Edit(player => player.Get<Standings>().Record(RankingPanelEnum.WorldServerLeague, 1000));

        // First drops below 1,020 by giving up while second rises from 1,000, so their places must
        // change over: 2 and 1.
        first.GiveUp().Click("Got it").LeaveBattle().WaitFor("StartMatch");
        second.WaitFor("BackToCity", 30).LeaveBattle().WaitFor("StartMatch");
        int PlaceOf(Game game) => game.Read(() => JxRealPvpDataMgr.SharedInstance.GetInfos()!.ranking);
        Assert.Equal((2, 1), (PlaceOf(first), PlaceOf(second)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_player_whose_opponent_is_gone_wins_and_both_are_told_why(bool restartsServer)
    {
        using var first = Game.Start(PreparedSave.WellStocked);
        var second = Meet(first).Restart(signIn: false);

        // The one who stays is given the win after a wait, with no move from the other side.
        first.WaitFor("Your opponent has left", 60).LeaveBattle().WaitFor("1,024").WaitFor("StartMatch");
        // The loss must be remembered through a restart of the server, since the absent player is
        // told of it only on signing in.
        if (restartsServer)
            first.Sandbox.RestartServer();
        second.SignIn().WaitFor("counts as a loss. Your score is now 988.");
    }

    [Fact]
    public void A_match_that_the_server_drops_costs_nothing()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        game.FieldTeam(TeamType.E_TYPE_REAL_PVP).OpenContest("LMDS").Click("StartMatch").AtCommand();

        // The link is cut while a move is being chosen, so the match is under way but undecided.
        game.Server.StopListening();
        game.WaitFor("The link to the match was lost.");
        game.Server.Listen();

        game.WaitFor("The match was called off.").WaitFor("StartMatch").WaitFor("No opponent yet");
        // Neither a try nor any score is gone: 10 matches are left and the score is 1,000, also
        // after a new sign-in.
        game.Restart().OpenContest("LMDS").WaitFor("Matches left: 10");
        Assert.Equal("1,000", game.TextOf("Own/Score/Value"));
    }

    [Fact]
    public void The_fair_ranking_opens_a_profile_and_a_lobby_closed_in_a_search_withdraws_it()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        game.FieldTeam(TeamType.E_TYPE_FAIT).OpenContest("GPDZ").Click("FairPvpRankItem", 0);
        game.WaitFor(() => Scene.Find<JxPlayerInfoPopup>() != null).Click("CloseButton");
        // Each of a few rows shows many players in turn.
        game.Scroll("Ranking", -100).Pass(2);
        // After the scroll the rows stand for other players. The popup must carry the very name
        // that was clicked, so a row still tied to its earlier player would fail.
        string other = game.VisibleTexts.Last(text => text.EndsWith("(bot)"));
        game.Click(other).WaitFor(() => Scene.Find<JxPlayerInfoPopup>() != null);
        Assert.Contains(
            other,
            game.Read(() =>
                Scene.Find<JxPlayerInfoPopup>()!.GetAllInChildren<Label>().Select(label => label.Text).ToArray()
            )
        );
        game.Click("CloseButton");

        // The window is closed a few frames into the search, and time is left for the withdrawal
        // to reach the server before it is asked.
        game.Click("StartMatch")
            .Step(2)
            .Run(() => Scene.Find<JxFairPvpWindow>()!.CloseWindow())
            .WaitFor("PVP/GPDZ")
            .Pass(1);

        Assert.False(game.Server.Edit(game.PlayerId, player => player.Get<Matchmaking>().IsBusy));
    }

    [Fact]
    public void Two_players_from_the_lobby_switch_evolve_and_let_the_countdown_finish_their_duel()
    {
        const int MegaCalderax = 170100201;
        using var first = Game.Start(PreparedSave.WellStocked, player =>
        {
            // Level 50 against two of level 10 makes the winner certain, so exact scores can be
            // expected even when the countdown picks the moves.
            var champion = player.Recruit(Calderax, 50, SkillId.Ember);
            champion.megaCardId = MegaCalderax;
            champion.megaInfo.Add(new() { megaCardId = MegaCalderax });
            player.Get<Formations>().Set(TeamType.E_TYPE_REAL_PVP, [champion.id]);
        });
        var second = first.Join(PreparedSave.WellStocked, "Rival");
        second.Edit(player =>
            player
                .Get<Formations>()
                .Set(
                    TeamType.E_TYPE_REAL_PVP,
                    [.. new[] { Puddlit, Frondeer }.Select(species => player.Recruit(species, 10, SkillId.Ember).id)]
                )
        );
        // The team was changed on the server after the client had joined, so the client must fetch
        // it before the lobby opens.
        second.FetchPushes().OpenContest("LMDS");
        first.OpenContest("LMDS").Click("StartMatch");
        second.Click("StartMatch");
        first.WaitUntil(() => first.Sees("What will") && second.Sees("What will"), "the first turn", 60);

        second.Click("Switch").Click("Frondeer").Click("Send in");
        // The change of form has to finish playing before a move can be chosen.
        first.Click("MegaEvoButton").WaitFor(() => JxBattleDataMgr.SharedInstance.m_isSelfMegaEvoAnimFin);
        first.Click("Cinder Flick");
        // The rival's client must show the new form too, not only the one that asked for it.
        second.WaitFor(() => JxBattleEntityManager.GetCurrEnemyEntity()!.m_isMega);
        // From here on nobody taps: the countdown chooses the replacement and the moves.
        first.Sandbox.FrameLength = TimeSpan.FromSeconds(0.1);
        // The limit is long because each choice from here on has to wait for its countdown to run
        // out.
        first.WaitUntil(() => first.Sees("BackToCity") && second.Sees("BackToCity"), "both result pages", 300);

        Assert.Equal(("30", "10"), (first.TextOf("DataSet/Honour"), second.TextOf("DataSet/Honour")));
        Assert.Equal("1,024", first.LeaveBattle().WaitFor("StartMatch").TextOf("Own/Score/Value"));
        Assert.Equal("988", second.LeaveBattle().WaitFor("StartMatch").TextOf("Own/Score/Value"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Fair_duels_lend_an_apex_form_whether_or_not_it_is_still_locked(bool isUnlocked)
    {
        const int ApexCalderax = 170100201,
            GrowthSeed = 100500001;
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            {
                var champion = player.Recruit(Calderax, 50, SkillId.Ember);
                // The unlocked case records the form on the creature; the other leaves it bare.
                // The duel must treat both alike.
                if (isUnlocked)
                {
                    champion.megaCardId = ApexCalderax;
                    champion.megaInfo.Add(new() { megaCardId = ApexCalderax });
                }
                player.Get<Formations>().Set(TeamType.E_TYPE_FAIT, [champion.id]);
            })
            .WithBots();
        int Seeds() => game.Server.Edit(game.PlayerId, player => player.Get<Inventory>().Count(GrowthSeed));
        int before = Seeds();
        game.OpenContest("GPDZ").Click("StartMatch").AtCommand().WaitFor("MegaEvoButton").Pass(1);
        // No price may be shown, and the count of seeds afterwards proves that none was taken.
        Assert.False(game.Sees("MegaEvoButton/Price"));
        game.Click("MegaEvoButton").WaitFor(() => JxBattleEntityManager.GetCurrPlayerEntity()!.m_isMega);
        game.PlayTurn();
        Assert.Equal(before, Seeds());
    }

    [Fact]
    public void A_lobby_that_is_open_over_midnight_gets_the_new_tries()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            // LastFought must be today, or the spent tries would belong to an earlier day and the
            // lobby would not open with 0 left.
            var record = player.Get<RankedLadder>().State;
            (record.Battles, record.TriesUsed, record.LastFought) = (10, 10, player.Get<EventCalendar>().Today);
        });
        game.FieldTeam(TeamType.E_TYPE_REAL_PVP).OpenContest("LMDS").WaitFor("Matches left: 0");

        // The open lobby must renew itself when the day turns, and the start button must work with
        // the new tries.
        game.Skip(TimeSpan.FromDays(1)).WaitFor("Matches left: 10", 30).Click("StartMatch").WaitFor("CancelMatch");
    }

    private static int Medals(Game game) =>
        game.Server.Edit(game.PlayerId, player => player.Get<Inventory>().Count(Medal));

    /// <summary>
    /// Both clients are in the battle and may choose a move when this returns. The callers start
    /// without bots, so the two find each other.
    /// </summary>
    private static Game Meet(Game first)
    {
        var second = first.Join(PreparedSave.WellStocked, "Rival");
        foreach (var side in new[] { first, second })
            side.FieldTeam(TeamType.E_TYPE_REAL_PVP).OpenContest("LMDS").Click("StartMatch");
        first.AtCommand();
        return second.AtCommand();
    }
}
