/*
 * Checks the two windows in which teams for special modes are put together: the one for fair
 * battles, opened directly, and the one that Open brings up for a given mode. Creatures are
 * clicked by their ids, which TeamIds or the client's list supplies. Teams are saved on leaving
 * the window, so the journeys close it and let some time pass before they read the result.
 */
namespace Fernreach.Journeys.Creatures.Teams;

public class FormationJourneys
{
    [Fact]
    public void The_fair_team_and_the_arena_team_are_saved_on_leaving()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        var ids = game.TeamIds();
        game.Run(() => JxFormationChangeWindow.CreateFormationChangeFairPvp(null));
        // It starts with the adventure team, whose last member cannot be taken out.
        ids.SkipLast(1).ToList().ForEach(id => game.Click($"{id}/Pet"));
        // With the others taken out, the one remaining member must not leave the team empty, and
        // the client says so.
        game.Click("Pos1/GetBtn").WaitFor(game.Wording("REAL_PVP_NO_FORMATION"));
        // Puts three back in, then the click on the second place takes ids[0] out again. That
        // leaves ids[1], ids[2] and the last member, in the order expected below.
        game.Click($"{ids[1]}/Pet").Click($"{ids[0]}/Pet").Click($"{ids[2]}/Pet").Click("Pos2/Pet");
        game.Click("FormationChange_UI_Root/CloseButton").Pass(1);

        Open(game, (int)Formationtype.FORMATION_PVP).Click($"{ids[0]}/Pet").Click("JxEnterGameUI/BackButton").Pass(1);

        // Both teams are kept as six ids joined by commas, with 0 for an empty place.
        Assert.Equal(
            ($"{ids[1]},{ids[2]},{ids[^1]},0,0,0", $"{ids[0]},0,0,0,0,0"),
            game.Restart()
                .Read(() =>
                    (
                        JxTeamsData.SharedInstance.GetFairPvpTeamCardListString(),
                        JxUIDataMgr.Instance.GetFormationPVP().m_FormationInfo
                    )
                )
        );
    }

    [Fact]
    public void Whoever_is_chosen_far_down_the_list_is_marked_there_and_the_list_stays()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        var last = game.Read(() => JxCharacterDataMgr.SharedInstance.GetPbCharacterList()[^1].id);
        // Takes out the first member, since a full team would have no place for the newcomer.
        game.Run(() => JxFormationChangeWindow.CreateFormationChangeFairPvp(null)).Click("Pos1/Pet");
        // There is no scrolling after this click. If the list jumped back to its top, the mark
        // below would be out of sight.
        game.Scroll("Body/List", -40).Settle().Click($"{last}/Pet").Settle();

        Assert.True(game.Sees($"{last}/Select"));
        game.Click("FormationChange_UI_Root/CloseButton").Pass(1);
        Assert.Contains($"{last}", game.Read(() => JxTeamsData.SharedInstance.GetFairPvpTeamCardListString()));
    }

    [Fact]
    public void A_trial_lists_the_healthiest_first_and_refuses_the_fainted()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        var ids = game.TeamIds();
        game.Run(() =>
        {
            // Gives the client three candidates: the first fainted, the second with 1 point left,
            // the third untouched. The healthiest-first order is therefore ids[2], ids[1], ids[0].
            var team = JxUIDataMgr.Instance.m_GoGameCard = JxTeamsData.SharedInstance.GetPveTeamCardList()[..3];
            (team[0].hp, team[1].hp) = (0, 1);
        });
        Open(game, (int)Formationtype.FORMATION_PVP3)
            .Click($"{ids[0]}/Pet")
            .WaitFor(game.Wording("ACTIVITY_TITLE_307"));
        // Clicks by position and not by id, so the team that results shows the order of the list.
        game.Click("List/Pet", 0).Click("List/Pet", 1);

        Assert.Equal(
            $"{ids[2]},{ids[1]},0,0,0,0",
            game.Read(() => Scene.FindAll<JxEnterGameUIWindow>().Single().GetTeam())
        );
    }

    [Fact]
    public void Whoever_puts_a_team_together_reads_why_creatures_are_missing()
    {
        // Sets up one creature for each reason in the note: this one is below level 10, and the
        // one added to m_FettersCard counts as being in a group.
        using var game = Game.Start(PreparedSave.WellStocked, player => player.Get<Roster>().All[^1].level = 9);
        game.Run(() =>
            JxUIDataMgr.Instance.m_FettersCard.Add(JxCharacterDataMgr.SharedInstance.GetPbCharacterList()[0])
        );
        Open(game, (int)Formationtype.FORMATION_PVP).WaitFor("Not listed: those below level 10, those in a group.");
    }

    /// <summary>
    /// Opens the team window of a mode as the client would, without the menus that lead there.
    /// </summary>
    private static Game Open(Game game, int mode) =>
        game.Run(() =>
            JxUIDataMgr.Instance.OpenGoGameUI(
                GoGameStyle.GOGAME_DEFEND,
                GoGameOpenStyle.GOGAMEOPEN_NO,
                (Formationtype)mode
            )
        );
}
