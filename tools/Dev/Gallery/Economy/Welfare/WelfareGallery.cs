/*
 * Opens the welfare window at one page for each picture, through OpenPerk and the title on the
 * page's tab. The titles must match the game's texts, so a renamed page has to be renamed here.
 */
namespace Fernreach.Dev.Gallery.Economy.Welfare;

/// <summary>The pages of the welfare window. The inviter's is with the invitations.</summary>
public static class WelfareGallery
{
    [Shown]
    public static void Days(Game game) => game.OpenPerk("Login Gift");

    [Shown]
    public static void Levels(Game game) => game.OpenPerk("Milestones");

    [Shown]
    public static void Meals(Game game) => game.OpenPerk("Mealtimes");

    [Shown]
    public static void Passes(Game game) => game.OpenPerk("Pass Perks");

    [Shown]
    public static void Fund(Game game) => game.OpenPerk("Acorn Fund");

    [Shown]
    public static void Kit(Game game) => game.OpenPerk("Newcomer's Kit");
}
