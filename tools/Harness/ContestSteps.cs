namespace Fernreach.Harness;

/// <summary>Steps through the contests of the mode hub.</summary>
public static class ContestSteps
{
    private const float SearchPatience = 40;

    /// <summary>Goes from the world to a contest's tile, named as its style is ("DZZX"), and taps it.</summary>
    public static Game OpenContest(this Game game, string style) =>
        game.Click("Adventure").Click("ToPvp").ClickTile(style);

    /// <summary>Gives a mode the adventure team, or its first few.</summary>
    public static Game FieldTeam(this Game game, TeamType type, int size = FormationText.Places)
    {
        game.Edit(player =>
            player
                .Get<Formations>()
                .Set(type, [.. player.Get<Formations>().Members().Take(size).Select(card => card.id)])
        );
        return game.FetchPushes();
    }

    public static Game AtVersus(this Game game) => game.WaitFor("Match/Versus", SearchPatience);

    /// <summary>Plays the battle that is about to begin by taps, up to its result page.</summary>
    public static Game PlayMatch(this Game game)
    {
        new Newcomer(game.AtCommand()).PlayUntil(() => game.Sees("BackToCity"), "the result page");
        return game;
    }

    public static Game GiveUp(this Game game) =>
        game.AtCommand().Click("Give up").Click("Confirm").WaitFor("BackToCity", SearchPatience);
}
