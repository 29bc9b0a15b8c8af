/*
 * Checks that the client and the server hold the same teams. One journey compares size and power
 * on both sides, one makes sure that merely opening a mode's team window stores nothing, and one
 * lets the server refuse a team so that the lobby has to return to the old one. Edit looks at or
 * changes the server's player, while Read and Run work on the client.
 */
namespace Fernreach.Journeys.Creatures.Teams;

public class TeamJourneys
{
    [Fact]
    public void A_changed_team_survives_a_restart_and_both_sides_agree_on_its_power()
    {
        using var game = Game.Start(PreparedSave.WellStocked);

        // Takes two of the six members off. The restart waits for the client to count four, so
        // that it does not cut the change short.
        game.Run(() => JxTeamsData.SharedInstance.TakeOffPveTeam(JxTeamsData.SharedInstance.GetPveTeamCardList()[..2]));
        game.WaitFor(() => JxTeamsData.SharedInstance.GetPveTeamHeroAmount() == 4).Restart();

        var power = 0;
        // The server's sum leaves the lambda through the captured variable, to be compared with
        // the client's own figure.
        game.Edit(player => power = player.Get<Formations>().Members().Sum(player.Get<Roster>().Call.Tables.PowerOf));
        // Without this, two sides that both came to 0 would pass as agreeing.
        Assert.True(power > 0);
        Assert.Equal(
            (4, power),
            game.Read(() => (JxTeamsData.SharedInstance.GetPveTeamHeroAmount(), JxTeamsData.TeamPower))
        );
    }

    [Fact]
    public void A_look_at_the_team_of_a_mode_saves_nothing()
    {
        // Creatures below level 10 are not listed in the arena window, so the starter is raised to
        // just that level.
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Roster>().All[0].level = 10);
        long starter = game.TeamIds()[0];
        foreach (int mode in new[] { (int)Formationtype.FORMATION_PVP, (int)Formationtype.FORMATION_PVP2 })
        {
            game.Run(() =>
                JxUIDataMgr.Instance.OpenGoGameUI(
                    GoGameStyle.GOGAME_DEFEND,
                    GoGameOpenStyle.GOGAMEOPEN_YES,
                    (Formationtype)mode
                )
            );
            game.Pass(0.5f);
            // The window proposes the starter although no team is stored for the mode. That
            // proposal is what must not be saved on leaving.
            Assert.Equal(
                $"{starter},0,0,0,0,0",
                game.Read(() => Scene.FindAll<JxEnterGameUIWindow>().Single().GetTeam())
            );
            game.Click("JxEnterGameUI/BackButton").Settle();
        }
        // The server still knows the adventure team alone, after both windows have been opened and
        // left.
        game.Edit(player => Assert.Equal([(int)TeamType.E_TYPE_PVE], player.Get<Formations>().State.Teams.Keys));
    }

    [Fact]
    public void A_refused_team_is_drawn_back_in_the_lobby()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        var ids = game.TeamIds();
        game.OpenContest("GPDZ");
        // Changed on the server behind the client's back, so the client still offers ids[1] and
        // the refusal comes from the server.
        game.Edit(player => player.Get<Roster>().Owned(ids[1]).inHatch = true);
        game.Click("ChangeTeam").Click($"{ids[0]}/Pet");
        game.Click("FormationChange_UI_Root/CloseButton").WaitFor("is in a nest.").Settle();
        Assert.Equal(ids.Count, Fielded());

        // Now the nesting creature itself is taken out. The rest is a team the server accepts, one
        // member smaller.
        game.Click("ChangeTeam").Click($"{ids[1]}/Pet").Click("FormationChange_UI_Root/CloseButton").Settle();
        Assert.Equal(ids.Count - 1, Fielded());

        // Counts what is drawn: a slot has to be active and hold a card, so hidden and empty ones
        // are left out.
        int Fielded() =>
            game.Read(() =>
                Scene
                    .Find<LobbySide>()!
                    .GetAllInChildren<JxUICharacterBaseSlot>()
                    .Count(slot => slot.Object.IsActive && slot.GetCardInfo() != null)
            );
    }
}
