namespace Fernreach.Journeys.Creatures.Teams;

public class TeamJourneys
{
    [Fact]
    public void A_changed_team_survives_a_restart_and_both_sides_agree_on_its_power()
    {
        using var game = Game.Start(PreparedSave.WellStocked);

        game.Run(() => JxTeamsData.SharedInstance.TakeOffPveTeam(JxTeamsData.SharedInstance.GetPveTeamCardList()[..2]));
        game.WaitFor(() => JxTeamsData.SharedInstance.GetPveTeamHeroAmount() == 4).Restart();

        var power = 0;
        game.Edit(player => power = player.Get<Formations>().Members().Sum(player.Get<Roster>().Call.Tables.PowerOf));
        Assert.True(power > 0);
        Assert.Equal(
            (4, power),
            game.Read(() => (JxTeamsData.SharedInstance.GetPveTeamHeroAmount(), JxTeamsData.TeamPower))
        );
    }
}
