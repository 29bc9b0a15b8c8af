/*
 * Shows the contest opened by "DZZX": its ladder, its popups and what a duel leaves behind. Scenes
 * that show rivals or a ranking add bots first.
 */
namespace Fernreach.Dev.Gallery.Modes.Arena;

public static class ArenaLadderGallery
{
    [Shown]
    public static void Rivals(Game game) => game.WithBots().OpenContest("DZZX");

    [Shown]
    public static void RivalProfile(Game game) => game.WithBots().OpenContest("DZZX").Click("Rivals/Face");

    [Shown]
    public static void Rewards(Game game) => game.OpenContest("DZZX").Settle().Click("Rewards");

    [Shown]
    public static void Rules(Game game) => game.OpenContest("DZZX").Settle().Click("Rules");

    [Shown]
    public static void Result(Game game) => Challenge(game).GiveUp();

    /// <summary>
    /// The duel is given up and the battle left so that there is a record to list.
    /// </summary>
    [Shown]
    public static void Records(Game game) => Challenge(game).GiveUp().LeaveBattle().Click("Records");

    [Shown]
    public static void Ranking(Game game) => game.WithBots().OpenContest("DZZX").Click("Ranking");

    private static Game Challenge(Game game) =>
        game.WithBots().OpenContest("DZZX").Click("Rivals/Challenge", 0).PastIntro();
}
