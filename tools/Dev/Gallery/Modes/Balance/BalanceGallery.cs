namespace Fernreach.Dev.Gallery.Modes.Balance;

public static class BalanceGallery
{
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

    [Shown]
    public static void Over(Game game)
    {
        game.BuyDraftEntry().PickDraft();
        game.Edit(player =>
        {
            var run = player.Get<DraftCup>().State.Run!;
            (run.Wins, run.Defeats) = (4, 2);
        });
        game.Click("GiveUp").Click("Confirm");
    }

    [Shown(OwnDeeds = ["JxJdlsWindow/Six/"])]
    public static void Won(Game game) =>
        game.BuyDraftEntry()
            .PickDraft()
            .Edit(player =>
            {
                var run = player.Get<DraftCup>().State.Run!;
                (run.Wins, run.IsOver) = (5, true);
            })
            .Restart()
            .Run(JxJdlsWindow.CreatWindow);

    /// <summary>The message that said where the player is going has gone by then.</summary>
    [Shown(Seconds = 3)]
    public static void Steward(Game game) =>
        game.BuyDraftEntry().Click("JxJdlsWindow/BackButton").Click("PVP/JDLS").WaitFor("I do the paperwork", 60);
}
