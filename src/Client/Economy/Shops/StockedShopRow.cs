/*
 * Draws one offer of a shop and its sold-out state, and opens the purchase popup for it. SetInfo
 * stores the offer and redraws the whole row from it; MarkSoldOut sets the stock to zero and goes
 * through SetInfo again. Subclasses name the shop and decide in BeClick what a click does, usually
 * by way of OpenBuyPopup.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>A shop's row for an offer that can sell out.</summary>
public abstract class StockedShopRow : Component, IShopRow
{
    [Bound]
    public JxUIItemBaseSlot m_itemSlot = null!;

    [Bound]
    public Label m_itemNameLabel = null!;

    [Bound]
    public Label m_itemAmountLabel = null!;

    [Bound]
    public Label m_priceLabel = null!;

    /// <summary>The price before the discount.</summary>
    [Bound]
    public Label m_listPriceLabel = null!;

    [Bound]
    public Sprite m_itemIconType = null!;

    [Bound]
    public Label m_LimitNum = null!;

    [Bound]
    public SceneObject m_ShopPrice = null!;

    [Bound]
    public SceneObject m_sellNull = null!;

    [Bound]
    public SceneObject SelectBg = null!;

    [Bound]
    public Sprite m_buyBtn = null!;

    /// <summary>
    /// Starts as a blank offer, so the members that read it don't meet null before the first
    /// SetInfo.
    /// </summary>
    public ShopItem Offer { get; private set; } = new();

    protected bool m_isSellNull => Offer.num < 1;

    protected abstract CurShopType Shop { get; }

    protected virtual string AmountText => $"X{Offer.num}";

    public virtual void SetInfo(ShopItem offer)
    {
        // Stored first, because AmountText and m_isSellNull below read the property and not the
        // parameter.
        Offer = offer;
        m_itemSlot.ShowShopItemNum(offer.Stock(), true);
        m_itemSlot.HideAmountLabel(true);
        (m_itemNameLabel.Text, m_itemAmountLabel.Text, m_LimitNum.Text) = (
            offer.Item()?.m_name,
            AmountText,
            offer.LimitText()
        );
        (m_priceLabel.Text, m_itemIconType.SpriteName) = (Amounts.Grouped(Shop.PriceOf(offer)), Shop.CurrencyOf(offer));
        m_sellNull.SetActive(m_isSellNull);
        m_itemSlot.SetIconToBW(m_isSellNull);
        // A press still shows what it was.
        m_buyBtn.Grey = m_isSellNull;
        // A sold-out row shows no reduction. With a list price of 200 and a shop price of 150 the
        // old price appears, and if discountPrice is 150 too, the badge says 50 * 100 / 200 = 25
        // percent.
        bool isReduced = !m_isSellNull && Shop.PriceOf(offer) < offer.price;
        m_listPriceLabel.Text = isReduced ? Localization.Format("SHOP_PRICE_BEFORE", Amounts.Grouped(offer.price)) : "";
        if (isReduced)
            offer.ShowDiscount(m_ShopPrice);
        else
            m_ShopPrice.SetActive(false);
    }

    public void MarkSoldOut()
    {
        // Changes the offer object itself, so whoever else holds it sees the empty stock as well.
        Offer.num = 0;
        SetInfo(Offer);
        // Comes after SetInfo, which has just written AmountText there, "X0" unless a subclass
        // words it otherwise.
        m_itemAmountLabel.Text = "0";
    }

    public void SetSelectSate(bool isSelected) => SelectBg.SetActive(isSelected);

    public abstract void BeClick();

    /// <summary>A click on the row itself.</summary>
    public virtual void OnClick() => BeClick();

    protected void OpenBuyPopup(Callback confirmed) =>
        WindowPopupBase.F_Create<JxRiskerItemAttr>(
            new WP_BuyShopWindowData
            {
                m_Type = Shop,
                m_Item = Offer,
                m_Slot = m_itemSlot,
                callBack = confirmed,
            }
        );

    /// <summary>Lets the row buy that shows the offer by then. At midnight, for one, the same offers come in new rows.</summary>
    protected void OpenBuyPopup<TRow>(Callback<TRow> confirmed)
        where TRow : StockedShopRow
    {
        // Taken before the popup opens, since this row may be destroyed while the question is
        // still on screen.
        var list = Object.Parent;
        OpenBuyPopup(() =>
        {
            // Finds the row by offer id, not by reference. A list that is gone and a list without
            // that id both end in the message, and nothing is bought.
            if (list.OrNull()?.GetAllInChildren<TRow>().FirstOrDefault(row => row.Offer.id == Offer.id) is { } row)
                confirmed(row);
            else
                JxPopupWindow.ShowText("SHOP_OFFERS_RENEWED");
        });
    }
}
