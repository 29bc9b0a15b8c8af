namespace Fernreach.Harness;

/// <summary>Steps for the activity centre, the welfare window, the lounge and the seven-day goals.</summary>
public static class ActivitySteps
{
    /// <summary>Opens a page of the activity centre's first list from the main screen.</summary>
    public static Game OpenEvent(this Game game, string name) =>
        game.Click("_ActivityButton").Settle().Click(name).Settle();

    /// <summary>Opens a tab of the welfare window from the main screen.</summary>
    public static Game OpenPerk(this Game game, string name) => game.Click("_WearButton").Settle().Click(name).Settle();

    /// <summary>Closes whatever opens by itself after a login: the sign-in window, a new round's notice and its offer.</summary>
    public static Game ClosePopUps(this Game game)
    {
        const int MostInARow = 4;
        for (int i = 0; i < MostInARow && !game.Pass(2).Settle().CanClick("PortraitButton"); i++)
            game.Press(Key.Escape);
        return game;
    }

    /// <summary>Goes through the stand-in payment that a tap has begun.</summary>
    public static Game Pay(this Game game) =>
        game.Click("Pay nothing").WaitForGone("Pay nothing").Pass(1).FetchPushes();

    /// <summary>Whether a button of the main screen shows a red dot.</summary>
    /// <param name="button">The name of a button of the main screen, folded or not.</param>
    public static bool HasDot(this Game game, string button) =>
        game.Settle()
            .Read(() =>
                JxCityMainUICtrl.GetInstance() is { } screen && ButtonDrawer.HasDot(screen.Object.FindDeep(button)!)
            );
}
