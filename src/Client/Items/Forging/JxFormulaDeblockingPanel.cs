/*
 * Fills a popup grid with one named slot per unlocked formula, from the item ids that the opener
 * puts in the window data; the slots ignore taps.
 */
namespace Fernreach.Client.Items.Forging;

/// <summary>The newly unlocked formulas, by the item that they make.</summary>
public class WP_FormulaDeblockingData : WindowPopupModeBase
{
    public List<int> itemIds = [];

    public override string v_PrefabPath => "MaterialCompound/JxFormulaDeblockingPanel";
}

/// <summary>Announces newly unlocked formulas.</summary>
public class JxFormulaDeblockingPanel : WindowPopupBase
{
    [Bound]
    public Grid m_Grid = null!;

    public override void SetData(WindowPopupModeBase data)
    {
        foreach (var itemId in ((WP_FormulaDeblockingData)data).itemIds)
            ResourceMgr
                .CreateUiPrefab<JxMateralForgingSlot>(JxMateralForgingSlot.Template, m_Grid.Object)
                .ShowShopItemNum(new() { itemId = itemId }, false);
        // Arranged after the loop, so that the layout covers every slot just added.
        m_Grid.Arrange();
    }
}
