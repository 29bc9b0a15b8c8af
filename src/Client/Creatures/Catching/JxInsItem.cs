/*
 * Shows an incense with the number owned and handles its use. InitInsItem binds the item, and
 * SetNum redraws the count from the stores. A tap leads to the shop when none is owned, or else to
 * a confirmation whose consent runs ClickTrue.
 */
namespace Fernreach.Client.Creatures.Catching;

/// <summary>An incense with its count. A tap burns one, or offers the shop.</summary>
public sealed class JxInsItem : JxUIItemBaseSlot
{
    private const int Vigour = 10;

    [Bound]
    public Label LbName = null!,
        LbNum = null!;

    private JxLocalItemInfo m_data = new();

    /// <summary>
    /// A negative amount from the backpack counts as none, so the label shows 0 and a tap offers
    /// the shop.
    /// </summary>
    private int Owned => Math.Max(JxItemDataMgr.SharedInstance.GetBackpackItemAmount(m_data.m_id), 0);

    public void InitInsItem(JxLocalItemInfo info)
    {
        ItemCreateById(info.m_id);
        (m_data, LbName.Text) = (info, info.m_name);
        // Comes after m_data is set, because SetNum reads the item's id from it.
        this.DrawFromStores(SetNum);
    }

    public void ItemCreateById(int id)
    {
        Create(id);
        HideAmountLabel(true);
    }

    private void SetNum() => LbNum.Text = $"{Owned}";

    protected override void ClickHandler()
    {
        if (Owned < 1)
            JxQueryWindow.Ask(
                "DO_VISIT_SHOP",
                Localization.Format("INSCENSE_NO_NUMBER", m_data.m_name),
                JxRiskerShopWindow.SetCreate
            );
        else
            JxWastageWindow.AskToBurn(
                [
                    new() { itemId = m_data.m_id, itemCount = 1 },
                    new() { itemId = (int)ItemId.E_TIRED, itemCount = Vigour },
                ],
                ClickTrue
            );
    }

    private void ClickTrue()
    {
        // Vigour is checked after the consent: 10 is enough, while 9 sends a request for the
        // vigour information in place of the burning. The player then has to tap again.
        if (JxPlayer.sharedInstance.GetTired() < Vigour)
        {
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_GET_TIRED_INFO_9103, 0);
            return;
        }
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_INSCENSE_USEITEM_1462,
            new IncenseUsingItemCS { itemId = m_data.m_id }
        );
    }
}
