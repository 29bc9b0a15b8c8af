/*
 * Gallery entries for a duel, with no rival or with a second client as one. Each goes through
 * Open, which prepares both teams and returns when a command can be given.
 */
namespace Fernreach.Dev.Gallery.Modes.Pvp;

public static class DuelGallery
{
    [Shown]
    public static void Countdown(Game game) => Open(game, rival: null);

    /// <summary>
    /// The broadcast ends the time for the choice, and the joined rival gives no command, so this
    /// side has to wait.
    /// </summary>
    [Shown]
    public static void WaitingForRival(Game game) =>
        Open(game, game.Join(PreparedSave.WellStocked, "Rival"))
            .Run(() => Messenger.Broadcast(JxMacro.RTP_OP_TIME_OUT))
            .WaitFor("Waiting for the other side");

    [Shown]
    public static void SwitchAgainstTheClock(Game game) =>
        Open(game, rival: null).Click("Switch").Click("RbListPanel/Name", index: 1);

    private static Game Open(Game game, Game? rival)
    {
        var plan = SoakRun.Plan().RandomBattle(1);
        var tables = GameTables.Load(Installation.PackagedFolder);
        // The cards must be refreshed from the packaged tables before OpenDuel receives them.
        foreach (var card in plan.Team.Concat(plan.Foes))
            card.Refresh(tables);
        game.OpenDuel(plan.Team, rival, plan.Foes);
        return game.AtCommand();
    }
}
