/*
 * Gallery entries for the XZDD contest, from the lobby to the settlement. Presentation plays
 * Searching, which plays Lobby, and Settlement plays Statistics, so a change to an early step
 * reaches the later pictures. The battles start from MeetThree and need no search.
 */
namespace Fernreach.Dev.Gallery.Modes.Royal;

public static class RoyalGallery
{
    private const float SearchPatience = 30;

    [Shown]
    public static void Lobby(Game game) => game.WithBots().OpenContest("XZDD").WaitFor("Find a match");

    [Shown(Seconds = 2)]
    public static void Searching(Game game)
    {
        Lobby(game);
        game.Click("Find a match");
    }

    [Shown(Seconds = 4.3f)]
    public static void Presentation(Game game)
    {
        Searching(game);
        game.WaitFor("Everyone for themselves!", SearchPatience);
    }

    [Shown]
    public static void Waiting() => JxUIRoyalTips.F_Create(90);

    [Shown]
    public static void Targets(Game game) => game.MeetThree(ManySidedBattle.Royal).Click("skillBtn00");

    /// <summary>
    /// The wait ends when any fighter has lost health: full health is 1, so 0.95 is enough. The
    /// picture follows 0.3 seconds later, to catch the blow and not what comes after it.
    /// </summary>
    [Shown(Seconds = 0.3f)]
    public static void Blow(Game game) =>
        game.MeetThree(ManySidedBattle.RoyalSD)
            .Answer()
            .WaitFor(
                () => JxBattleDataMgr.SharedInstance.GetFightingEntityList().Exists(unit => unit.HpPercent < 1),
                SearchPatience
            );

    [Shown]
    public static void Statistics(Game game) => game.MeetThree(ManySidedBattle.Royal).FightUntil("Final places");

    [Shown]
    public static void Settlement(Game game)
    {
        Statistics(game);
        game.Click("Statistics/CloseButton");
    }

    [Shown]
    public static void SettlementOfLastStand(Game game) =>
        game.MeetThree(ManySidedBattle.RoyalSD).FightUntil("Settlement/Leave");
}
