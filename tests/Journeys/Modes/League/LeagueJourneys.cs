/*
 * Plays the league JJLS, where a team is drawn from a lent pool of 21 creatures and each grade is
 * climbed by stars. The tests build and teach a team, provoke refusals, win a grade with its
 * rewards, and let two clients meet. Team and PoolSize read the client's manager, so they show
 * what the open window holds. Settle comes before them because a change must be answered first.
 */
namespace Fernreach.Journeys.Modes.League;

public sealed class LeagueJourneys
{
    private const int Calderax = 170100006,
        Loomoth = 170100019,
        Tempestrake = 170100042;

    [Fact]
    public void A_team_is_built_reordered_and_taught_and_is_there_after_a_restart()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.OpenContest("JJLS").Click("Pool/0").Click("Pool/1").Click("Pool/2").Click("UpTeam").Settle();
        var team = Team(game);
        // Three chosen from 21 leave 18 in the pool.
        Assert.Equal((3, 18), (team.Length, PoolSize(game)));

        // The grid counts from 1: dragging place 1 to the right moves team[0] to the end. Place 2
        // then holds team[2], and taking it out leaves team[1] and team[0].
        game.Drag("CardItemGrid/1/Sprite", new Vector2(250, 0)).Settle();
        Assert.Equal([team[1], team[2], team[0]], Team(game));
        game.Click("CardItemGrid/2/Sprite").Click("DownTeam").Settle();
        Assert.Equal(19, PoolSize(game));

        game.Click("ReJust").Click("Btn_Study").Click("BtnStudy/Sprite");
        // The name is read before confirming, so that it can be looked for afterwards in the slot
        // of the forgotten move and again after the restart.
        string move = game.TextOf("SkillInfoPanel/Name");
        game.Click("StudyBG/ConfirmBtn").Click("Btns/ConfirmBtn").WaitFor("Choose a move to forget.");
        game.Click("SelfSkill/Sprite", 0).Click("Btns/ConfirmBtn").WaitForGone("ReplaceBG").Settle();
        Assert.Equal(move, game.TextOf("SkillGroup/0/Label_Skill"));
        game.Click("CloseButton").Settle();

        game.Restart().OpenContest("JJLS").Click("ReJust").WaitFor(move);
        Assert.Equal([team[1], team[0]], Team(game));
        Assert.Equal(19, PoolSize(game));
    }

    [Fact]
    public void A_refused_change_leaves_the_pool_as_it_was()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OpenLeague();
        // The server's team grows without the open window being told, so its pool still offers
        // what the server will refuse.
        game.Edit(player => player.Get<LeagueTeam>().Add(Tempestrake));
        game.Click("Pool/0").Click("UpTeam").WaitFor("in your team already");
        // The refused creature must still be in the pool, which stays at 21.
        Assert.Equal(21, PoolSize(game.Settle()));
    }

    [Fact]
    public void A_double_click_leaves_the_reason_why_nobody_joined()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // These six fill the team, so the next one finds no room.
        game.OpenLeague(Calderax, Loomoth, Tempestrake, 170100003, 170100029, 170100060);
        // The second click of the pair must not wipe out the reason given for the first.
        game.Click("Pool/0").DoubleClick("UpTeam").Pass(0.1f).WaitFor("There is not enough room in your team.");
    }

    [Fact]
    public void A_lone_player_wins_a_grade_and_claims_a_task_and_its_reward()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        game.OpenLeague(Calderax, Loomoth)
            .Click("RewardBtn")
            .Click("BtnGradeReward")
            .WaitFor("RankGrid/Claim")
            .Click("CloseButton");
        bool hasWon;
        do
        {
            // One star is set before each match, so that a single win brings the promotion and
            // earlier losses do not add up.
            game.Edit(player => player.Get<LeagueMatches>().State.Stars = 1);
            hasWon = game.Click("StartBtn").PlayMatch().Sees("Won");
            game.LeaveBattle();
        } while (!hasWon);

        game.WaitFor("Promoted!").Click("Got it");
        Assert.Equal("Candle", game.TextOf("GradeGroup/GradeName"));
        // The new grade has a third star place, numbered 2, and starts with none lit.
        Assert.True(game.Sees("StarGroup/Star2") && !game.Sees("Star0/Show"));
        var (gold, crystals) = (game.Gold(), game.Crystals());
        game.Click("RewardBtn").Click("DailyGrid/Claim", 0).WaitFor("Claimed");
        game.Click("BtnGradeReward").Click("RankGrid/Claim", 1).WaitFor("Claimed");
        // The daily task and the grade reward together bring 4500 gold and 40 crystals, counted
        // from just before the claims.
        Assert.Equal((gold + 4500, crystals + 40), (game.Gold(), game.Crystals()));
        game.Click("CloseButton").Click("RankingBtn").WaitFor("Candle · Stars: 0");
    }

    [Fact]
    public void Two_players_meet_and_a_lent_creature_takes_its_apex_form()
    {
        using var first = Game.Start(PreparedSave.WellStocked);
        var second = first.Join(PreparedSave.WellStocked, "Rival");
        first.OpenLeague(Calderax).Click("StartBtn");
        // A higher grade gives the rival something to lose, so that the defeat shows as a step
        // down.
        second.Edit(player => player.Get<LeagueMatches>().State.Grade = 2);
        second.OpenLeague(Loomoth).Click("StartBtn");
        first.AtCommand().Click("MegaEvoButton").WaitForGone("MegaEvoButton");

        // The form must be seen on the opponent's client, not just on the one that took it.
        second.WaitFor(() => Scene.FindAll<JxCharacterEntity>().Any(unit => unit.IsMega()), 60);
        first.WaitFor("You have won a star.", 60).LeaveBattle().WaitFor("Star0/Show");
        Assert.Equal("9", first.TextOf("ResidueNum/Num"));
        second.WaitFor("BackToCity", 60).LeaveBattle().WaitFor("Down a grade").Click("Got it").WaitFor("Star0/Show");
    }

    /// <summary>
    /// Ids in the order of the team, as the tests compare positions too.
    /// </summary>
    private static int[] Team(Game game) =>
        game.Read(() => JxFairBattleMgr.GetInstance().GetTeamCardListFormCard().Select(card => card.cardId).ToArray());

    private static int PoolSize(Game game) =>
        game.Read(() => JxFairBattleMgr.GetInstance().GetFairBattleCardList().Count);
}
