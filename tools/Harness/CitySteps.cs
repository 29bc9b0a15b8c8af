namespace Fernreach.Harness;

/// <summary>Steps on the main screen.</summary>
public static class CitySteps
{
    private static readonly string[] LeadNowhere =
    [
        "H_FlickerBtn",
        "J_FlickerThemeBtn",
        "O_MysticalShopButton",
        "4_MythicalAnimalsBtn",
        "T_DeptreatureButton",
    ];

    /// <summary>Shows every button that leads somewhere, whatever its rule.</summary>
    public static Game ShowEveryCityButton(this Game game) =>
        game.Run(() =>
            {
                var screen = JxCityMainUICtrl.GetInstance()!;
                foreach (var shelf in screen.Object.GetAllInChildren<ButtonShelf>())
                foreach (var button in shelf.Object.Children)
                    button.SetActive(!LeadNowhere.Contains(button.Name));
                screen.m_TightBtnControl.LineUp();
                screen.m_CityMainActivity.UpdateActBtn();
                screen.F_SetEveryGiftRed(true);
                JxCityRewardBtn.Instance!.SetTime(3725, Clock.RealTime, 7);
                Messenger.Broadcast(JxMacro.E_SHOW_FRIEND_SHOP_CITY_BTN, true);
            })
            .Pass(1);
}
