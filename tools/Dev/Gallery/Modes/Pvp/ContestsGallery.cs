/*
 * Gallery entries for the contest hub and for the windows of grades and rewards. Some click their
 * way there or use OpenContest, and the others create the window directly, so those do not show
 * whether a button still leads to it.
 */
namespace Fernreach.Dev.Gallery.Modes.Pvp;

public static class ContestsGallery
{
    [Shown]
    public static void Hub(Game game) => game.Click("Adventure").Click("ToPvp");

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void LockedHub() => JxAllPlayPanel.Create(AllPlayEnum.PVP);

    [Shown]
    public static void Grades(Game game) =>
        game.Run(() => JxRealPvpRewardWindow.Create()).Click("Level_6/Sprite_Click");

    [Shown]
    public static void Rewards(Game game) => game.Run(() => JxRealPvpWindow.Create()).Click("Rewards");

    [Shown]
    public static void MonthlyRewards(Game game) => game.OpenContest("BZC").Click("Rewards").Click("MonthTab");

    [Shown]
    public static void GradingAwards() => WindowPopupBase.F_Create<JxGradingAwardPanel>(new WP_GradingAwardPanelData());
}
