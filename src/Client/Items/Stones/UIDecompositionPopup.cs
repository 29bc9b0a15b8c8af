/*
 * Lets the player choose a number of one stone and shows how many shards they give. SetData stores
 * the stack and the callback and wires the stepper, whose changes redraw the yield; ShowHeld,
 * handed to DrawFromStores, keeps the held number and the upper limit current. Confirm passes
 * stack and number to the callback and closes without waiting for a reply.
 */
namespace Fernreach.Client.Items.Stones;

/// <summary>The stack of stones to break, and who hears how many.</summary>
public class WP_StoneDecompositionPanel : WindowPopupModeBase
{
    public required ItemMsg v_ItemMsg;
    public Callback<ItemMsg, int>? v_OnClickDecomposition;

    public override string v_PrefabPath => "UIWindows/DecompositionPupop";
}

/// <summary>Asks how many of a trait stone to break, and shows the shards that they give.</summary>
public class UIDecompositionPopup : WindowPopupBase
{
    [Bound]
    public JxUIItemBaseSlot m_icon = null!;

    [Bound]
    public Label m_Name = null!;

    [Bound]
    public Label m_HaveTotal = null!;

    [Bound]
    public CountStepper m_SellNum = null!;

    [Bound]
    public JxUIItemBaseSlot m_slot = null!;

    private ItemMsg m_ItemMsg = new();
    private Callback<ItemMsg, int>? m_OnClickDecomposition;

    public override void SetData(WindowPopupModeBase data)
    {
        var inputs = (WP_StoneDecompositionPanel)data;
        m_OnClickDecomposition = inputs.v_OnClickDecomposition;
        // Reads m_ItemMsg when it runs and not here, but must be wired before ShowHeld sets a
        // count.
        m_SellNum.Changed = () => SetDecompositionGet(m_ItemMsg, m_SellNum.Count);
        m_ItemMsg = inputs.v_ItemMsg;
        m_icon.ShowShopItemNum(m_ItemMsg, false);
        m_Name.Text = JxItemDataMgr.SharedInstance.GetItemName(m_ItemMsg.itemId) ?? "";
        this.DrawFromStores(ShowHeld);
    }

    private void ShowHeld()
    {
        int held = JxItemDataMgr.SharedInstance.GetBackpackItemAmount(m_ItemMsg.itemId);
        m_HaveTotal.Text = $"{held}";
        // The limit stays at 1 even with none held, and is set before the count so that the
        // stepper works with the new one.
        m_SellNum.Most = Math.Max(held, 1);
        m_SellNum.Set(m_SellNum.Count);
    }

    /// <summary>
    /// For 3 stones that give 20 each the slot gets a stack of 60; a stone without a trait gives
    /// null.
    /// </summary>
    private void SetDecompositionGet(ItemMsg item, int sellNum) =>
        m_slot.Create(UIItemInfoControl.ShardsOf(item.itemId, sellNum));

    private void Confirm()
    {
        m_OnClickDecomposition?.Invoke(m_ItemMsg, m_SellNum.Count);
        F_Close();
    }
}
