/*
 * Draws one offer and reports a click on it to the callback given to Init, along with the item
 * looked up for that offer. JxRiskerShopPanel makes a copy of the row for each offer and shows the
 * details of the clicked one. A click on a JxRiskerItemSlot inside the row also arrives at
 * BeClick, by way of IShopRow.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>An offer of the adventurer shop.</summary>
public class JxRiskerItem : Component, IShopRow
{
    [Bound]
    public JxUIItemBaseSlot Item = null!;

    [Bound]
    public Label LbName = null!;

    [Bound]
    public Label LbPrice = null!;

    [Bound]
    public Sprite m_priceIcon = null!;

    [Bound]
    public Label m_itemAmountLabel = null!;

    [Bound]
    public Label m_BuyCount = null!;

    [Bound]
    public SceneObject m_ShopPrice = null!;

    [Bound]
    public SceneObject SelectBg = null!;
    private ShopItem m_data = new();
    private Callback<JxLocalItemInfo?, ShopItem>? m_OnClickCallBack;

    public int ItemId => m_data.itemId;

    public void Init(ShopItem offer, Callback<JxLocalItemInfo?, ShopItem> callback)
    {
        (m_data, m_OnClickCallBack) = (offer, callback);
        Item.Create(offer.itemId);
        (LbName.Text, LbPrice.Text, m_itemAmountLabel.Text) = (
            offer.Item()?.m_name,
            $"{offer.discountPrice}",
            $"X{offer.num}"
        );
        m_priceIcon.SpriteName = offer.CurrencySprite();
        m_BuyCount.Text = Localization.Get("NG_NoLimitationBuy");
        offer.ShowDiscount(m_ShopPrice);
    }

    public void BeClick()
    {
        // The callback comes first because the panel's handler switches SelectBg off on all rows,
        // this one included. Marking the row before the call would lose the mark.
        m_OnClickCallBack?.Invoke(m_data.Item(), m_data);
        SelectBg.SetActive(true);
    }

    /// <summary>Buys as many as an open buy popup has chosen.</summary>
    [Unused]
    public void DoClickFun() =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_BUY_RISKER_ITEM_MSG_1122,
            new BuyItemCS { id = m_data.id, num = JxRiskerItemAttr.instance.OrNull()?.m_stepper.Count ?? 1 }
        );
}
