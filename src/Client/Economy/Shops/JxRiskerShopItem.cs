/*
 * Turns a click on a row into a question and leaves the sending to JxRiskerShopWindow. BeClick
 * stores the offer's number and price in the window and the row itself in m_staCurrSelectedItem,
 * which the window uses to mark the row as sold out when the purchase is accepted.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>A row of the adventurer shop that asks before it buys.</summary>
public class JxRiskerShopItem : StockedShopRow
{
    /// <summary>The row whose purchase is pending.</summary>
    public static JxRiskerShopItem? m_staCurrSelectedItem;

    public OpenType m_itemType = OpenType.E_TYPE_UNOPEN;

    public enum OpenType
    {
        E_TYPE_OPEN,
        E_TYPE_UNOPEN,
    }

    protected override CurShopType Shop => CurShopType.E_SHOP_FRIEND;

    protected override string AmountText => $"{Offer.num}";

    public override void BeClick()
    {
        if (m_isSellNull)
            JxPopupWindow.ShowText("BUY_OVER");
        else if (m_itemType == OpenType.E_TYPE_OPEN && JxRiskerShopWindow.GetInstance() is { } window)
        {
            (window.m_buyItemId, window.m_costGoldNum, m_staCurrSelectedItem) = (Offer.id, Offer.discountPrice, this);
            // The second callback withdraws the pending row; otherwise a later purchase reply
            // could mark it as sold out.
            Offer.AskToBuy(window.ConfirmItemListen, () => m_staCurrSelectedItem = null);
        }
    }

    protected override void OnDestroy() => m_staCurrSelectedItem = null;
}
