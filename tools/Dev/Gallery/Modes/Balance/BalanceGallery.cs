/*
 * Follows a draft run from buying the entry, through the picks, to its end. Scenes reach their
 * state by clicking, except for Over and Won, whose scores EndRun writes into the player's data.
 */
namespace Fernreach.Dev.Gallery.Modes.Balance;

public static class BalanceGallery
{
    /// <summary>
    /// The last argument ends the picking early, so the choice is still on screen; Run lets
    /// PickDraft go through.
    /// </summary>
    [Shown(OwnDeeds = ["CurrencyBar/Crystal"])]
    public static void Picks(Game game) => game.BuyDraftEntry().PickDraft(last: 2);

    [Shown]
    public static void Run(Game game) => game.WithBots().BuyDraftEntry().PickDraft();

    [Shown]
    public static void Rules(Game game) => game.BuyDraftEntry().Click("RuleBtn");

    [Shown]
    public static void Creature(Game game) => game.BuyDraftEntry().PickDraft().Click("Six/Slot0");

    [Shown]
    public static void Moves(Game game)
    {
        Creature(game);
        game.Click("Sheet/Moves");
    }

    [Shown(OwnDeeds = ["JxJdlsWindow/Six/"])]
    public static void Over(Game game) => EndRun(game, wins: 4, defeats: 3);

    [Shown(OwnDeeds = ["JxJdlsWindow/Six/"])]
    public static void Won(Game game) => EndRun(game, wins: 5, defeats: 1);

    /// <summary>The message that said where the player is going has gone by then.</summary>
    [Shown(Seconds = 3)]
    public static void Steward(Game game) =>
        game.BuyDraftEntry().Click("JxJdlsWindow/BackButton").Click("PVP/JDLS").WaitFor("I do the paperwork", 60);

    /// <summary>
    /// Spares playing the matches: it stores the score, marks the run as over, restarts and opens
    /// the window on the result.
    /// </summary>
    private static void EndRun(Game game, int wins, int defeats) =>
        game.BuyDraftEntry()
            .PickDraft()
            .Edit(player =>
            {
                // There is a run here because the entry was bought and the draft picked first;
                // without them it could be null.
                var run = player.Get<DraftCup>().State.Run!;
                (run.Wins, run.Defeats, run.IsOver) = (wins, defeats, true);
            })
            .Restart()
            .Run(JxJdlsWindow.CreatWindow);
}
