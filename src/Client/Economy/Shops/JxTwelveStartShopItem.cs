/*
 * Opens a buy popup on a click and sends the purchase when the popup calls back. The row notes
 * itself in m_selectItem just before sending, so it is known by the time a reply comes.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>A row of the twelve-star shop.</summary>
public class JxTwelveStartShopItem : StockedShopRow
{
    /// <summary>The row whose purchase was sent last.</summary>
    public static JxTwelveStartShopItem? m_selectItem;

    protected override CurShopType Shop => CurShopType.E_SHOP_LIFE;

    public override void BeClick() => OpenBuyPopup<JxTwelveStartShopItem>(row => row.DoClickFun());

    protected override void OnDestroy() => m_selectItem = null;

    private void DoClickFun()
    {
        // Checked on purchase and not on the click, so a sold-out row can still be opened and
        // viewed.
        if (m_isSellNull)
            JxPopupWindow.ShowText("BUY_OVER");
        else
            ConfirmBuyStartItem();
    }

    private void ConfirmBuyStartItem()
    {
        m_selectItem = this;
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_BUY_STARTITEM_MSG_1273,
            new ZodiacShopBuyItemCS { itemId = Offer.itemId }
        );
    }
}
