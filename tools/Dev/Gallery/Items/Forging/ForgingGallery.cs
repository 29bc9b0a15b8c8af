/*
 * Opens items and formulas in the forging panel. Where a material has to be lacking, the player's
 * stock is changed first and the client restarted, so that the panel shows the shortage.
 */
namespace Fernreach.Dev.Gallery.Items.Forging;

/// <summary>The forging panel and the formulas.</summary>
public static class ForgingGallery
{
    private const int BrightIngot = 100500743;
    private const int MasterAlloy = 100500746;
    private const int LanternFragment = 100600742;

    [Shown]
    public static void Recipe(Game game) => game.ShowItem(LanternFragment);

    [Shown]
    public static void OneKey(Game game)
    {
        // With none of this ingot in stock, the alloy's recipe lacks a material.
        game.Edit(player => player.Own((BrightIngot, 0)));
        game.Restart().ShowItem(MasterAlloy);
    }

    /// <summary>
    /// Each click opens the material in the slot, so two of them go two steps down from the alloy.
    /// </summary>
    [Shown]
    public static void Trail(Game game) =>
        game.ShowItem(MasterAlloy).Click("UIMateralCompoundSlot").Click("UIMateralCompoundSlot");

    [Shown]
    public static void Formulas(Game game)
    {
        game.Edit(player =>
        {
            // Keeps the first eight formulas: with 20 known, 12 are removed from index 8 on. Fewer
            // than eight would make the count negative and throw.
            player.Get<FormulaBook>().State.Known.RemoveRange(8, player.Get<FormulaBook>().State.Known.Count - 8);
            player.Own((BrightIngot, 0));
        });
        game.Restart().OpenFormulas();
    }

    [Shown]
    public static void Formula(Game game) => game.OpenFormulas().Click("Hearth Band");

    [Shown]
    public static void FormulasFound() =>
        WindowPopupBase.F_Create<JxFormulaDeblockingPanel>(
            new WP_FormulaDeblockingData { itemIds = [100600110, 100600111, 100600112, 100600113] }
        );
}
