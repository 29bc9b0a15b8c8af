namespace Fernreach.Dev.Gallery.Modes.Ladders;

public static class LaddersGallery
{
    [Shown]
    public static void Ranked(Game game) => game.OpenContest("LMDS");

    /// <summary>Whoever is entered cannot be sent on a mission meanwhile, and so none comes back from one.</summary>
    [Shown(Seconds = 2, OwnDeeds = ["5_FightButton/RedPoint"])]
    public static void Searching(Game game) => game.OpenContest("LMDS").Click("StartMatch");

    [Shown]
    public static void Matched(Game game) =>
        game.WithBots().FieldTeam(TeamType.E_TYPE_STANDARD, 4).OpenContest("BZC").Click("StartMatch").AtVersus();

    [Shown]
    public static void BanList(Game game) => game.OpenContest("BZC").Click("BanList");

    [Shown]
    public static void Fair(Game game) => game.WithBots().OpenContest("GPDZ");

    [Shown]
    public static void Promotion(Game game)
    {
        game.Edit(player => player.Get<RankedLadder>().State.Score = 1095);
        var rival = game.Join(PreparedSave.WellStocked, "Rival");
        foreach (var side in new[] { game, rival })
            side.FieldTeam(TeamType.E_TYPE_REAL_PVP).OpenContest("LMDS").Click("StartMatch");
        rival.GiveUp();
        game.FetchPushes().WaitFor("BackToCity");
    }

    [Shown]
    public static void FairResult(Game game) =>
        game.WithBots().FieldTeam(TeamType.E_TYPE_FAIT, 1).OpenContest("GPDZ").Click("StartMatch").PlayMatch();

    /// <summary>Two of the player's creatures are below the level for it.</summary>
    [Shown]
    public static void Picker(Game game)
    {
        game.Edit(player => player.Get<Roster>().All.Take(2).ToList().ForEach(card => card.level = 9));
        game.Restart().OpenContest("BZC").Click("ChangeTeam");
    }

    [Shown]
    public static void GradeRules(Game game) => game.OpenContest("LMDS").Click("Scores");

    /// <summary>The fair duels have no side for an opponent, so both are introduced before the battle.</summary>
    [Shown]
    public static void SetOut(Game game) =>
        game.WithBots().FieldTeam(TeamType.E_TYPE_FAIT).OpenContest("GPDZ").Click("StartMatch").AtVersus();
}
