/*
 * Reaches the handbook's views by two routes. Most entries start at the Handbook button and click
 * on from there, while LevelUp and AreaList create their window directly, from a data object or a
 * template. AreaDetail joins the two: it runs AreaList and then clicks in what that has opened.
 */
namespace Fernreach.Dev.Gallery.Creatures.Handbook;

public static class HandbookGallery
{
    [Shown]
    public static void Species(Game game) => game.Click("Handbook").WaitFor("Frondeer");

    [Shown]
    public static void Sources(Game game) => game.Click("Handbook").WaitFor("Frondeer").Click("GetFragment");

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void Collections(Game game) => game.Click("Handbook").Click("CollectAward");

    /// <summary>
    /// The wait stands before Escape so that the key is pressed once the level-up window is there,
    /// not while it is still coming.
    /// </summary>
    [Shown]
    public static void Collection(Game game) =>
        game.Click("Handbook")
            .Click("CollectAward")
            .Click("Collection1")
            .Click("LevelUp")
            .WaitFor("HandBookGatherLevelUpWindow")
            .Press(Key.Escape);

    [Shown]
    public static void LevelUp() =>
        WindowPopupBase.F_Create<HandBookGatherLevelUpWindow>(
            new WP_HandBookGatherLevelUpData { v_id = 1, v_level = 3 }
        );

    [Shown(IsInert = true)]
    public static void SpeciesGrid(Game game) => game.Click("Handbook").Click("AllSpecies");

    [Shown]
    public static void AreaList() => Open("HandBookAreaPages");

    [Shown(IsInert = true)]
    public static void AreaDetail(Game game) => game.Run(AreaList).Click("Area2");

    private static void Open(string template) =>
        JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_HANDBOOKCOLLECT, ResourceMgr.CreateUiPrefab(template));
}
