/*
 * Reaches gift windows by preparing the player or the hour first and then clicking as a player
 * would. Where a purchase or a new day must show, the client is restarted or a text is awaited
 * before the picture.
 */
namespace Fernreach.Dev.Gallery.Economy.Gifts;

/// <summary>The sign-in, the gifts for time played, the paid packs and the mystical shop.</summary>
public static class GiftsGallery
{
    /// <summary>
    /// Nine days are counted and the last one is cleared, so the restart counts today as the tenth:
    /// hence the wait for 10/28.
    /// </summary>
    [Shown]
    public static void SignIn(Game game) =>
        game.Edit(player =>
                (player.Get<DailySignIn>().State.Days, player.Get<DailySignIn>().State.LastDay) = (9, default)
            )
            .Restart()
            .WaitFor("10/28");

    [Shown(
        OwnDeeds = ["OnLineRewardWindow_UIRoot/Frame/"],
        NotOvernight = "a gift that is not ready before midnight is not shown"
    )]
    public static void PlayTime(Game game) => game.Click("99999");

    [Shown]
    public static void DailyPacks(Game game) =>
        game.Edit(player => player.PayForCrystals()).Click("Got it").Restart().Click("Packs");

    /// <summary>
    /// The $2 offer follows the $1 one, so waiting for it shows that the purchase went through.
    /// </summary>
    [Shown(OwnDeeds = ["JxMysticgGiftSan/Show"])]
    public static void Mystic(Game game) =>
        game.Click("Mystery").Click("Buy for $1").Click("Pay nothing").WaitFor("Buy for $2").Pass(3);

    [Shown(OwnDeeds = ["MysticalShopPanel"])]
    public static void Trader(Game game) =>
        game.AtNight()
            .Click("O_MysticalShopButton")
            .Click("Wares/Slot")
            .Click("ShowAttrPanel/Buy")
            .Click("Confirm")
            .Pass(4);

    [Shown]
    public static void MysticalEntry()
    {
        // The window takes no argument, so the time is handed to the shop data before it is
        // created.
        JxMysticalShopData.GetInstance().GetMysticalRemainTime(3725);
        JxMysticalEnterWindow.Create();
    }
}
