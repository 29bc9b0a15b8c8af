/*
 * Shows the league with a fixed team of four. Lobby, Tasks and Grades form a chain, each going on
 * where the one before stopped, and so do Moves and Replace. Scenes that need a certain standing
 * write it into the player's data before the league is opened.
 */
namespace Fernreach.Dev.Gallery.Modes.League;

public static class LeagueGallery
{
    private static readonly int[] Team = [170100006, 170100003, 170100029, 170100060];

    [Shown]
    public static void Lobby(Game game)
    {
        game.Edit(player =>
        {
            var record = player.Get<LeagueMatches>().State;
            (record.Grade, record.BestGrade, record.Stars, record.MatchesToday) = (3, 3, 2, 1);
        });
        game.OpenLeague(Team).Click("Pool/2");
    }

    [Shown]
    public static void Tasks(Game game)
    {
        Lobby(game);
        game.Click("RewardBtn");
    }

    [Shown]
    public static void Grades(Game game)
    {
        Tasks(game);
        game.Click("BtnGradeReward").Click("Claim");
    }

    /// <summary>
    /// Plays no match: the stored grade is set to 6, and the change from 5 to 6 is then broadcast
    /// by hand. The two have to agree for the window to match the announcement.
    /// </summary>
    [Shown]
    public static void Promotion(Game game) =>
        game.Edit(player => player.Get<LeagueMatches>().State.Grade = 6)
            .OpenLeague(Team)
            .Run(() => Messenger.Broadcast(JxMacro.E_FairBattleRankChange, 5, 6));

    [Shown]
    public static void Member(Game game) => game.OpenLeague(Team).Click("ReJust");

    [Shown]
    public static void Moves(Game game) => game.OpenLeague(Team).Click("ReJust").Click("Btn_Study");

    [Shown]
    public static void Replace(Game game)
    {
        Moves(game);
        game.Click("StudyBG/ConfirmBtn");
    }

    [Shown]
    public static void Ranking(Game game) => game.WithBots().OpenLeague(Team).Click("RankingBtn");
}
