namespace Fernreach.Client.Economy.Shops;

/// <summary>A row of the twelve-star shop.</summary>
public class JxTwelveStartShopItem : StockedShopRow
{
    protected override CurShopType Shop => CurShopType.E_SHOP_LIFE;

    public override void BeClick() => OpenBuyPopup(DoClickFun);

    private void DoClickFun()
    {
        if (m_isSellNull)
            JxPopupWindow.ShowText("BUY_OVER");
        else
            ConfirmBuyStartItem();
    }

    private void ConfirmBuyStartItem()
    {
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_BUY_STARTITEM_MSG_1273,
            new ZodiacShopBuyItemCS { itemId = Offer.itemId }
        );
    }
}
