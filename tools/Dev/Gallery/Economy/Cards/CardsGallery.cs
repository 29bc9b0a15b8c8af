/*
 * Opens the month card windows directly by card type, without a walk through the menus.
 */
namespace Fernreach.Dev.Gallery.Economy.Cards;

/// <summary>The month cards and their gifts.</summary>
public static class CardsGallery
{
    [Shown]
    public static void Wayfarer() => JxMonthCardWindow.Create(MonthCardType.PassImpeded);

    [Shown]
    public static void Patron() => JxMonthCardWindow.Create(MonthCardType.ToEnjoy);

    /// <summary>
    /// Builds on Patron and lets its window settle before the button is clicked.
    /// </summary>
    [Shown]
    public static void Lengths(Game game) => game.Run(Patron).Settle().Click("Buy days");

    /// <summary>
    /// The 120 is entered in the player's CardGifts before the window is created.
    /// </summary>
    [Shown]
    public static void Gifts(Game game) =>
        game.Edit(player => player.Get<CardGifts>().Count(MonthCardType.PassImpeded, 120))
            .Run(() => JxMonthCardGiftWindow.Creat(MonthCardGiftType.Season));

    [Shown(Save = PreparedSave.FirstRoute, IsInert = true)]
    public static void Panel() =>
        ResourceMgr.CreateUiPrefab<JxMonthPanel>("JxMonthPanel", ShopsGallery.EmptyPage()).Object.LocalPosition = new(
            0,
            -60,
            0
        );
}
