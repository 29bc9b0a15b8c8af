/*
 * Plays the weekly hall contest, whose tile is DGZB, from the choice of a team through a match to
 * the ranking, and on into the following week. Clicks and drags change the team on screen, while
 * Team reads the stored order from the server, so a change counts only once it has been saved
 * there.
 */
namespace Fernreach.Journeys.Modes.Gyms;

public sealed class HallJourneys
{
    private const int Kilnail = 170100004,
        Puddlit = 170100007;

    [Fact]
    public void A_lone_player_sets_a_team_fights_for_the_hall_and_is_ranked()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        // Those of the adventure team that the hall admits are its team to begin with.
        game.OpenContest("DGZB").WaitFor("Unranked").WaitFor("item1/Have");
        var team = Team(game);
        // Clicking a member in the editor takes it out. With item1 gone one creature is left, the
        // former second.
        game.Click("ChangeTeam").Click($"{team[0]}/Pet").Click("JxEnterGameUI/BackButton").WaitForGone("item1/Have");
        Assert.Equal(team[1..], Team(game));

        game.Click("StartMatch").PlayMatch();

        // An unranked player counts from 100: a win gives 100 + 25 = 125, a loss 100 - 10 = 90.
        var (score, change) = game.Sees("Won") ? ("125", "(+25)") : ("90", "(-10)");
        Assert.Contains(change, game.TextOf("DataSet/Score"));
        game.LeaveBattle().WaitFor("StartMatch").WaitForGone("Unranked").Click("PVPRoadMuseumWindow/Ranking");
        Assert.Equal(score, game.WaitFor("ChartItem/Own").TextOf("OwnScore/Value"));
        game.Restart().OpenContest("DGZB").WaitFor("Place1");
        Assert.Equal(score, game.TextOf("Own/Score/Value"));
    }

    [Fact]
    public void Keepers_hold_an_empty_hall_and_a_dragged_order_is_saved()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        var before = Team(game.FieldHallTeam(2));
        // A double click must leave the list of halls shut, and the single click after it must
        // open it.
        game.OpenContest("DGZB").DoubleClick("Choose a hall").Pass(0.5f);
        Assert.False(game.CanClick("Halls/504"));
        game.Click("Choose a hall").Pass(0.5f).Click("Halls/504").WaitFor("Keeper Henbane");
        game.Click("ChangeTeam").WaitFor("That is not your hall this week.");

        // The drag happens while a foreign hall is shown. Changing members was refused there, yet
        // the order of the two can still be changed and is saved.
        game.Drag("item0/Have", new Vector2(110, 0)).Settle();

        Assert.Equal([before[1], before[0]], Team(game));
        string own = game.TextOf("Own/Hall");
        Assert.NotEqual(own, game.TextOf("HallName"));
        // From a foreign hall the start button first leads back to the player's own.
        game.Click("StartMatch").Pass(0.5f);
        Assert.Equal(own, game.TextOf("HallName"));
    }

    [Fact]
    public void An_open_window_goes_with_the_player_to_the_new_weeks_hall()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => Recruit(player, Puddlit, 60));
        // The stronger Kilnail come after this week's hall is settled, so they count for the next
        // one. The window stays open throughout.
        game.OpenContest("DGZB").WaitFor("Keeper Merrow").Edit(player => Recruit(player, Kilnail, 90));
        game.Skip(TimeSpan.FromDays(7)).WaitFor("Keeper Cinder", 30);
        Assert.False(game.Sees("Keeper Merrow"));

        static void Recruit(Player player, int species, int level)
        {
            // Enough of one species to fill a whole team.
            foreach (var _ in Enumerable.Range(0, FormationText.Places))
                player.Get<Roster>().Grant(species, level);
        }
    }

    private static List<long> Team(Game game) =>
        game.Server.Edit(game.PlayerId, player =>
            player.Get<Formations>().Members(TeamType.E_TYPE_ROAD_MUSEUM_PVP).ConvertAll(card => card.id)
        );
}
