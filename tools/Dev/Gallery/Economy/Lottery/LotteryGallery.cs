/*
 * Opens the temple and clicks through to its shops or to a summons. Pictures of a summons differ
 * in when they stop: on the egg, or once the button to repeat it has appeared.
 */
namespace Fernreach.Dev.Gallery.Economy.Lottery;

/// <summary>The temple, its shops and the results of a summons.</summary>
public static class LotteryGallery
{
    [Shown]
    public static void Temple(Game game) => game.OpenTemple();

    [Shown]
    public static void Odds(Game game) => game.OpenTemple().Click("Rules and odds");

    [Shown]
    public static void Prizes(Game game) => game.OpenTemple().Click("Right/Sprite_Show");

    [Shown]
    public static void PointShop(Game game) => game.OpenTemple().Click("Point Shop");

    [Shown]
    public static void CreatureShop(Game game) => game.OpenTemple().Click("Creature Shop");

    /// <summary>
    /// Half a second after the click the egg is still on show; Once makes the same click and waits
    /// for the result.
    /// </summary>
    [Shown(OwnDeeds = ["Body/AgainrButton/"])]
    public static void Egg(Game game) => game.OpenTemple().Click("Left/OneBtn").Pass(0.5f);

    [Shown(OwnDeeds = ["Body/AgainrButton/"])]
    public static void Once(Game game) => game.OpenTemple().Click("Left/OneBtn").WaitFor("Once more");

    /// <summary>
    /// Room is made first, since ten creatures have to fit.
    /// </summary>
    [Shown(OwnDeeds = ["_ActivityButton/JxRedTip"])]
    public static void Tenfold(Game game) =>
        game.Edit(player => player.MakeRoomToSummon()).OpenTemple().Click("Right/TenBtn").WaitFor("Ten more");

    /// <summary>This server does not sell the VIP summons.</summary>
    [Shown(IsInert = true)]
    public static void VipEgg()
    {
        // ShowUI is given only a name, so the style must be in the shared manager before the
        // window opens.
        JxUIDataMgr.Instance.m_LotteryResultStyle = LotteryResultStyle.SHOW_VIP_ONE;
        JxUISystem.Instance.ShowUI("JxLotteryResult");
    }
}
