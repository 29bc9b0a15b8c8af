namespace Fernreach.Harness;

/// <summary>Steps through the league and the draft cup.</summary>
public static class LentTeamSteps
{
    /// <summary>Opens the league with these species in the team.</summary>
    public static Game OpenLeague(this Game game, params int[] species)
    {
        game.Edit(player =>
        {
            var team = player.Get<LeagueTeam>();
            foreach (int id in species.Except(team.Members.Select(card => card.cardId)))
                team.Add(id);
        });
        return game.OpenContest("JJLS").WaitFor("Pool/0");
    }

    public static Game BuyDraftEntry(this Game game) => game.OpenContest("JDLS").Click("Confirm").WaitFor("Offer0");

    /// <summary>Takes the first offer of each of these picks, counted from 1.</summary>
    public static Game PickDraft(this Game game, int first = 1, int last = FormationText.Places)
    {
        for (int pick = first; pick <= last; pick++)
            game.WaitFor($"Pick {pick} of 6").Click("Offer0/Pick");
        return game.WaitFor(last < FormationText.Places ? $"Pick {last + 1} of 6" : "StartMatch");
    }
}
