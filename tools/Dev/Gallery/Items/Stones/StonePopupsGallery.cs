/*
 * Leads from the traits window to the popups for trait stones. "Stones/Confirm" opens synthesis
 * and "Stones/Cancel" the bag, and Seek and HowMany click on from these two.
 */
namespace Fernreach.Dev.Gallery.Items.Stones;

/// <summary>The popups that make and break trait stones.</summary>
public static class StonePopupsGallery
{
    [Shown]
    public static void WayIn(Game game) => game.OpenTraits();

    [Shown]
    public static void Synthesis(Game game) => game.OpenTraits().Click("Stones/Confirm");

    [Shown]
    public static void Seek(Game game) => game.OpenTraits().Click("Stones/Confirm").Click("Item_0").Click("Seek");

    [Shown]
    public static void StoneBag(Game game) => game.OpenTraits().Click("Stones/Cancel");

    [Shown]
    public static void HowMany(Game game) =>
        game.OpenTraits().Click("Stones/Cancel").Click("ConfirmBtn").Click("Counter/Plus");

    /// <summary>
    /// Needs no way through the traits window: it creates the popup directly on fresh data, then
    /// clicks a grade.
    /// </summary>
    [Shown]
    public static void Grades(Game game) =>
        game.Run(() => WindowPopupBase.F_Create<JxUIDecomposePopup>(new WP_DecomposeData())).Click("Rare");
}
