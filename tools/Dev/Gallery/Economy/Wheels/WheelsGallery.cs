/*
 * Shows the wheels at rest and in use, and the rankings, which take their rivals from WithBots.
 * Pictures of a later week go through WeeksLater, which moves the clock before the client starts
 * again.
 */
namespace Fernreach.Dev.Gallery.Economy.Wheels;

/// <summary>The two wheels and the weekly rankings.</summary>
public static class WheelsGallery
{
    [Shown(OwnDeeds = ["JxluckWheel/Left/YesChart/", "/TeXiao/"])]
    public static void Luck(Game game) =>
        game.WithBots().Click("Wheel").Settle().Click("GoBtn").Click("Confirm").Pass(6);

    [Shown]
    public static void LuckNextWeek(Game game) => WeeksLater(game, 1).Click("Wheel").Settle().Click("Rewards");

    /// <summary>The goals of a player's first week are over by then.</summary>
    [Shown(OwnDeeds = ["Rechargebtns/20001"])]
    public static void LuckInTwoWeeks(Game game) => WeeksLater(game, 2).Click("Wheel");

    [Shown(NotOvernight = "the wheel closes with its week")]
    public static void Rebate(Game game) => game.Click("Rebate");

    /// <summary>
    /// All three payments are made in one edit, two of pack 0 and one of pack 2. After the notice
    /// is dismissed, the restart lets the client open the wheel with them counted.
    /// </summary>
    [Shown(NotOvernight = "the wheel closes with its week")]
    public static void RebateSpins(Game game) =>
        game.Edit(player => Array.ForEach([0, 0, 2], pack => player.PayForCrystals(pack)))
            .Click("Got it")
            .Restart()
            .Click("Rebate")
            .Click("Spin")
            .Pass(1);

    [Shown]
    public static void Patrons(Game game) => game.WithBots().Click("Patrons");

    [Shown]
    public static void AllPatrons(Game game) => game.Click("Realms");

    [Shown]
    public static void Spenders(Game game) => game.WithBots().Click("Spenders");

    /// <summary>
    /// Skips whole rounds, so 2 means twice Round.Days. The restart signs in on the new date, and
    /// the broadcast then closes the windows that are open, which would otherwise lie over the
    /// button clicked next.
    /// </summary>
    private static Game WeeksLater(Game game, int weeks) =>
        game.Skip(TimeSpan.FromDays(weeks * Round.Days))
            .Restart()
            .Run(() => Messenger.Broadcast(JxMacro.CST_UIWINDOW_CLOSE_ALL));
}
