/*
 * Brings out main screen buttons that the game's own rules may keep hidden, either by changing the
 * hour on the server or by switching the client's widgets directly.
 */
namespace Fernreach.Harness;

/// <summary>Steps on the main screen.</summary>
public static class CitySteps
{
    /// <summary>
    /// Compared with the whole object name. A button listed here is switched off even if it was
    /// showing.
    /// </summary>
    private static readonly string[] LeadNowhere =
    [
        "H_FlickerBtn",
        "J_FlickerThemeBtn",
        "4_MythicalAnimalsBtn",
        "T_DeptreatureButton",
    ];

    /// <summary>Lets night fall, which brings the Wandering Trader.</summary>
    public static Game AtNight(this Game game) =>
        game.Edit(player => player.Get<Skies>().SetHour(20)).WaitFor("O_MysticalShopButton", 90);

    /// <summary>Shows every button that leads somewhere, whatever its rule.</summary>
    public static Game ShowEveryCityButton(this Game game) =>
        game.Run(() =>
            {
                var screen = JxCityMainUICtrl.GetInstance()!;
                foreach (var shelf in screen.Object.GetAllInChildren<ButtonShelf>())
                foreach (var button in shelf.Object.Children)
                    button.SetActive(!LeadNowhere.Contains(button.Name));
                JxMysticalShopData.GetInstance().GetMysticalRemainTime(1200);
                // Comes after the loop, so that the buttons already have their new active states
                // when they are lined up.
                screen.m_TightBtnControl.LineUp();
                screen.m_CityMainActivity.UpdateActBtn();
                screen.F_SetEveryGiftRed(true);
                JxCityRewardBtn.Instance!.SetTime(3725, Clock.RealTime, 7);
                Messenger.Broadcast(JxMacro.E_SHOW_FRIEND_SHOP_CITY_BTN, true);
            })
            .Pass(1);
}
