/*
 * Show fills the grid with the drop entries of the chest in the given slot, and Hide empties it
 * and deactivates the panel, which is kept for the next use. Confirm leaves the opening to
 * itemAttrShowPanel.
 */
namespace Fernreach.Client.Items.Chests;

/// <summary>Lists what a plain chest holds and asks before it is opened.</summary>
public class JxShowChestPanel : Component
{
    [Bound]
    public Grid m_slotsGrid = null!;

    [Bound]
    public JxItemAttrShowPanel itemAttrShowPanel = null!;

    public void Show(JxUIItemBaseSlot chestItemSolt)
    {
        Object.SetActive(true);
        m_slotsGrid.Object.DestroyChildren();
        // A chest without drop info gives an empty grid.
        foreach (
            var entry in JxItemDataMgr.SharedInstance.GetDropInfo(chestItemSolt.GetItemDropId())?.m_dropInfoList ?? []
        )
            JxUIItemRewardSlot.Create(entry.m_itemId, entry.m_amount, m_slotsGrid.Object);
        m_slotsGrid.Arrange();
    }

    public void Confirm()
    {
        itemAttrShowPanel.UseChestListen();
        Hide();
    }

    public void Hide()
    {
        m_slotsGrid.Object.DestroyChildren();
        Object.SetActive(false);
    }
}
