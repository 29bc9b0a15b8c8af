/*
 * Fills one shop row and leads a press on it to a purchase. SetInfo stores the item and draws it;
 * OnClick then opens a popup with that item and moves the highlight. The popup's callback,
 * DoClickFun, checks the stock before it asks the player, and ConfirmBuyItem sends the request.
 */
namespace Fernreach.Client.Economy.Gifts;

/// <summary>A row of the mystical shop.</summary>
public class JxMysticalItem : Component, IShopRow
{
    /// <summary>
    /// Shared by the rows, so that a press on one can clear the highlight of another. A static
    /// reference can outlast its row, hence the OrNull in OnClick.
    /// </summary>
    private static JxMysticalItem? m_selectItem;

    [Bound]
    public SceneObject m_sellNull = null!;

    [Bound]
    public Label m_itemAmountLabel = null!;

    [Bound]
    public Label m_itemNameLabel = null!;

    [Bound]
    public JxUIItemBaseSlot m_twelveStartItemSlot = null!;

    [Bound]
    public Sprite m_itemIconType = null!;

    [Bound]
    public Sprite m_itemdisIconType = null!;

    /// <summary>The reduced price.</summary>
    [Bound]
    public Label m_itempriceLabel = null!;

    /// <summary>The full price.</summary>
    [Bound]
    public Label m_disPriceLabel = null!;

    [Bound]
    public SceneObject SelectBg = null!;

    [Bound]
    private Sprite _buyButton = null!;

    private ShopItem m_shopItem = new();

    /// <summary>A row of the champion's black market, which cannot be bought here.</summary>
    private bool isChampionBlack;

    [Unused]
    public ShopItem Offer => m_shopItem;

    /// <summary>
    /// True when the item is sold out, whatever the name suggests. It is read afresh on each use,
    /// so DoClickFun sees the count as it is by then.
    /// </summary>
    private bool isBuyItem => m_shopItem.num == 0;

    public void SetInfo(ShopItem shopItem, bool mBlack)
    {
        (m_shopItem, isChampionBlack) = (shopItem, mBlack);
        m_sellNull.SetActive(isBuyItem);
        // A press still shows what it was.
        _buyButton.Grey = isBuyItem;
        (m_itempriceLabel.Text, m_disPriceLabel.Text) = (
            Amounts.Grouped(shopItem.discountPrice),
            Amounts.Grouped(shopItem.price)
        );
        m_itemNameLabel.Text = shopItem.Item()?.m_name;
        m_itemAmountLabel.Text = $"{shopItem.num}";
        m_twelveStartItemSlot.Create(shopItem.Stock());
        m_itemIconType.SpriteName = m_itemdisIconType.SpriteName = shopItem.CurrencySprite();
    }

    public void BeClick() => OnClick();

    public void OnClick()
    {
        WindowPopupBase.F_Create<JxRiskerItemAttr>(
            new WP_BuyShopWindowData
            {
                m_Type = isChampionBlack ? CurShopType.E_SHOP_BLACKMAN : CurShopType.E_SHOP_MYSTICAL,
                m_Item = m_shopItem,
                m_Slot = m_twelveStartItemSlot,
                callBack = DoClickFun,
            }
        );
        // The old highlight goes off before the new one comes on; the other way round, pressing
        // the selected row again would leave it dark.
        m_selectItem.OrNull()?.SelectBg.SetActive(false);
        m_selectItem = this;
        SelectBg.SetActive(true);
    }

    private void DoClickFun()
    {
        if (isBuyItem)
            JxPopupWindow.ShowText("BUY_OVER");
        else
            m_shopItem.AskToBuy(ConfirmBuyItem);
    }

    private void ConfirmBuyItem()
    {
        // A black market row sends nothing, even after the player has confirmed.
        if (!isChampionBlack)
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_MYSTICAL_SHOP_BUY_MSG_1223,
                new BlackShopBuyItemCS { id = m_shopItem.id }
            );
    }
}
