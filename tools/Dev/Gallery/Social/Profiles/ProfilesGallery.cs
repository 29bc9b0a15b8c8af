/*
 * Shows another player's profile in the different windows that can display it, and the popup for
 * like gifts. The profile scenes first fetch a bot's profile on the server through Somebody, then
 * open their window inside Run with that result.
 */
namespace Fernreach.Dev.Gallery.Social.Profiles;

public static class ProfilesGallery
{
    [Shown]
    public static void Popup(Game game)
    {
        var player = Somebody(game);
        game.Run(() => JxPlayerInfoPopup.Open(new() { playerInfo = player }));
    }

    [Shown]
    public static void InAnotherWindow(Game game)
    {
        var player = Somebody(game);
        game.Run(() =>
        {
            // The friend list is created first so that the profile window opens over another
            // window.
            JxFriendListWindow.Create();
            JxPlayerInfoShowWindow.Create(player, JxUIWindowMgr.SharedInstance!.m_childRootTrans);
        });
    }

    [Shown]
    public static void Statue(Game game)
    {
        var player = Somebody(game);
        game.Run(() => JxShowPlayerInfoWindow.Create(player, isStatue: true));
    }

    [Shown]
    public static void Rival(Game game)
    {
        var player = Somebody(game);
        game.Run(() => PlayerInfoPanel.CreatePetInfoWin(player));
    }

    [Shown]
    public static void LikeGifts() =>
        WindowPopupBase.F_Create<JxSayGoodPopup>(
            new WP_SayGoodData
            {
                v_GiftList =
                [
                    new() { itemId = (int)ItemId.E_GOLD, itemCount = 500 },
                    new() { itemId = (int)ItemId.E_CRYSTAL, itemCount = 5 },
                ],
            }
        );

    /// <summary>
    /// Adds the bots first, since index 12 needs at least thirteen entries in In(1). The lookup
    /// runs through the server's dispatcher, and its result is handed back to the caller.
    /// </summary>
    private static ChallengeTarget Somebody(Game game) =>
        game.WithBots().Server.Dispatcher.Run(call => call.Get<Population>().In(1)[12].Get<PublicProfile>().Target());
}
