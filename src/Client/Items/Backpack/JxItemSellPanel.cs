/*
 * Lets the player choose how many of one backpack item to sell, shows the price and sends the sale
 * to the server. SetData fills the popup from the slot it is given, the picker's changes reprice
 * the total, and DoSelling sends the request. The popup closes only when NetworkProc sees that
 * request accepted.
 */
namespace Fernreach.Client.Items.Backpack;

/// <summary>The stack to sell from.</summary>
public class WP_PackageSellPanelData : WindowPopupModeBase
{
    public required JxUIItemBaseSlot m_CurrentSlot;

    public override string v_PrefabPath => "ShowSellItemPanel";
}

/// <summary>Sells part of a stack.</summary>
public class JxItemSellPanel : ListeningPopup
{
    [Bound]
    public JxUIItemBaseSlot m_currSlot = null!;

    [Bound]
    public Label m_unitPriceLabel = null!;

    [Bound]
    public Label m_totalPriceLabel = null!;

    [Bound]
    public Label m_itemNameLabel = null!;

    [Bound]
    public Label m_itemAmountLabel = null!;

    [Bound]
    public AmountPicker m_picker = null!;

    private JxLocalItemInfo m_item = new();

    private int m_totalAmount => JxItemDataMgr.SharedInstance.GetBackpackItemAmount(m_item.m_id);

    public override void SetData(WindowPopupModeBase data)
    {
        // A slot without a stack yields a blank one, so the labels below need no null checks.
        var stack = ((WP_PackageSellPanelData)data).m_CurrentSlot.m_itemData ?? new();
        m_item = stack.m_localItem;
        m_currSlot.ReCreate(stack);
        m_itemNameLabel.Text = JxItemDataMgr.GetItemNameByQuality(m_item);
        m_unitPriceLabel.Text = $"{m_item.m_sellPrice}";
        this.DrawFromStores(() => m_itemAmountLabel.Text = $"{m_totalAmount}");
        (m_picker.Held, m_picker.Changed) = (() => m_totalAmount, UpdatePriceLabel);
        m_picker.Set(1);
    }

    public void DoSelling()
    {
        // The mount being ridden cannot be sold; its pet id is matched against the item's icon
        // name.
        if (JxPlayer.sharedInstance.GetMountPetId() is > 0 and var mount && mount == m_item.m_iconName)
            JxPopupWindow.ShowText("FUNCOLLECT_MOUNT_RIDE");
        else
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_SELL_ITEM_7003,
                new SellItemCS { itemId = m_item.m_id, itemCount = m_picker.Amount }
            );
    }

    /// <summary>
    /// The cast widens before multiplying: 3000 pieces at 1000000 make 3000000000, beyond the range
    /// of int.
    /// </summary>
    private void UpdatePriceLabel() =>
        m_totalPriceLabel.Text = Amounts.Grouped((long)m_picker.Amount * m_item.m_sellPrice);

    protected override void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_SELL_ITEM_7003 || !msg.Accept())
            return;
        // Tells listeners what is left: with 10 held and 3 sold, 7.
        Messenger.Broadcast<long, int>(
            JxMacro.CST_BACKPACK_UPDATE_SLOT_ITEM_AMOUNT,
            m_item.m_id,
            m_totalAmount - m_picker.Amount
        );
        F_Close();
    }
}
