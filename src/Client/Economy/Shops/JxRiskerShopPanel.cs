/*
 * Requests the adventurer list on start, rebuilds its rows for each list that arrives, and shows
 * the chosen offer beside them. A click on a row reaches OnClickPagrBtn, which stores the offer in
 * m_price; the total, the held amount and the purchase all work from that field. The order and
 * number of the first offer identify the stock on display, so that a paid renewal can notice when
 * it has changed. Replies to purchases and renewals are handled by JxRiskerShopWindow, not here.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>The adventurer shop: its offers, and the chosen one with a count and a total.</summary>
public class JxRiskerShopPanel : Component
{
    private const int OffersPerPage = 6;

    [Bound]
    public JxRiskerItem ItemModel = null!;

    [Bound]
    public ScrollView m_list = null!;

    [Bound]
    public Grid ItemGrid = null!;

    [Bound]
    public JxUIItemBaseSlot m_UIBackpackSlot = null!;

    [Bound]
    public Label m_ItemName = null!;

    [Bound]
    public Label m_AmountLabel = null!;

    [Bound]
    public Label m_ItemDescOrEqPropLabel = null!;

    [Bound]
    public Label m_PriceLabel = null!;

    [Bound]
    public Sprite m_priceIcon = null!;

    [Bound]
    public Label m_NumberLabel = null!;

    [Bound]
    public CountStepper m_stepper = null!;

    [Bound]
    public Label m_refreshCountLabel = null!;
    private readonly List<JxRiskerItem> itemList = [];
    private ShopItem? m_price;

    /// <summary>Which stock of the day this is: 0 is the morning's, and each paid renewal brings the next.</summary>
    private int _order;

    /// <summary>The first offer's number, which tells one stock from all others.</summary>
    private int _stock;

    /// <summary>What the player has come for; 0 for nothing in particular.</summary>
    public int WantedItem { get; set; }

    /// <summary>Lists the offers. What the player has chosen stays so, at its present price, while it is on sale.</summary>
    public void Init(AdventurerShopSC shop)
    {
        // Rows are matched by item id, with 0 for no choice yet, so a choice survives a list whose
        // offers carry new numbers.
        int chosen = m_price?.itemId ?? 0;
        (_order, _stock) = shop.itmes is [var top, ..] ? (top.orderId, top.id) : (0, 0);
        this.KeepPlaces(() => List(shop));
        // A kept choice is clicked again to take over its new price, without scrolling the list.
        // If it is gone, or nothing was chosen, the wanted item or else the first row is chosen
        // and scrolled to.
        if (itemList.Find(row => row.ItemId == chosen) is { } kept)
            kept.BeClick();
        else if (itemList is [var first, ..])
            Choose(itemList.Find(row => row.ItemId == WantedItem) ?? first);
    }

    private void List(AdventurerShopSC shop)
    {
        // The old row objects are destroyed while itemList still refers to them; clearing it first
        // would leave them on the grid.
        itemList.ForEach(row => row.Object.Destroy());
        itemList.Clear();
        foreach (var (index, offer) in shop.itmes.Index())
        {
            // The name holds page and place, both counted from 0: with 6 offers to a page, index 8
            // becomes item12.
            var row = ItemModel.ShowCopy(ItemGrid.Object, $"item{index / OffersPerPage}{index % OffersPerPage}");
            row.Init(offer, OnClickPagrBtn);
            itemList.Add(row);
        }
        ItemGrid.Arrange();
    }

    protected override void OnCreate()
    {
        this.WhileAlive.AddReplies(NetworkProc);
        m_stepper.Changed = SetNumLabel;
        this.DrawFromStores(ShowRenewalsLeft);
        this.DrawFromStores(UpdateHaveNum);
    }

    protected override void OnStart() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_RISKER_SHOP_MSG_1121);

    private void Choose(JxRiskerItem offer)
    {
        offer.BeClick();
        m_list.ResetPosition();
        // The offset is measured from the top row, which is why the scroll position is reset
        // first. With the top row at Y 0 and the chosen one at -200, the list moves by 200.
        m_list.MoveBy(new(0, itemList[0].Object.LocalPosition.Y - offer.Object.LocalPosition.Y));
        m_list.KeepInBounds(instant: true);
    }

    private void OnClickPagrBtn(JxLocalItemInfo? item, ShopItem offer)
    {
        if (item == null)
            return;
        // Must be read before m_price is replaced: the same item keeps its count, and another
        // starts at 1.
        int count = m_price?.itemId == offer.itemId ? m_stepper.Count : 1;
        m_price = offer;
        m_UIBackpackSlot.Create(item.m_id);
        m_ItemName.Text = JxItemDataMgr.GetItemNameByQuality(item);
        m_ItemDescOrEqPropLabel.Text = item.m_desc;
        m_priceIcon.SpriteName = offer.CurrencySprite();
        // By now m_price is the new offer, so a change raised here makes SetNumLabel compute the
        // total from the right price.
        m_stepper.Set(count);
        UpdateHaveNum();
        // Clears the marks of all rows; the clicked row sets its own once this callback returns.
        itemList.ForEach(row => row.SelectBg.SetActive(false));
    }

    private void SetNumLabel()
    {
        if (m_price == null)
            return;
        m_PriceLabel.Text = Amounts.Grouped((long)m_stepper.Count * m_price.discountPrice);
        m_NumberLabel.Text = Localization.Format("NG_Pet_Decompose_Num_02", m_stepper.Count);
    }

    private void ShowRenewalsLeft() =>
        m_refreshCountLabel.Text = Localization.Format(
            "REFRESH_NUM",
            Math.Max(0, EarlyRenewals.Left(VipTypePermission.E_RISKER, _order))
        );

    private void OfferRenewal()
    {
        // Remembers which stock the question is about. If another list arrives before the function
        // below is called, the numbers differ and it returns null in place of an order.
        int shown = _stock;
        EarlyRenewals.Offer(
            CurShopType.E_SHOP_FRIEND,
            VipTypePermission.E_RISKER,
            VipTypePermission.E_RISKER,
            () => _stock == shown ? _order : null,
            "REFRESH_EXPEND_CRYSTAL",
            JxRiskerShopWindow.ExpendCrystalRefresh
        );
    }

    private void UpdateHaveNum()
    {
        if (m_price?.Item() is { } item)
            m_AmountLabel.Text = $"{JxItemDataMgr.SharedInstance.CountOwned(item)}";
    }

    private void SmallAmountEvent()
    {
        if (m_price is not { } offer)
            return;
        // Fixed at the click, so moving the stepper while the question is open does not alter the
        // amount bought.
        int count = m_stepper.Count;
        // Gold buys at once. Other currencies ask first, with a price worked out from the offer
        // then on display and null once another item is chosen; the purchase is sent if
        // OpenRechargeDiamond returns true.
        if (offer.pType == (int)PriceType.Gold)
            Buy();
        else
            JxQueryWindow.AskToPay(
                "SHOP_BUY",
                () => Current()?.discountPrice * count,
                price => Localization.Format("ASK_BUY_FOR_CRYSTALS", offer.GoodsText(count), price),
                price =>
                {
                    if (JxUISystem.Instance.OpenRechargeDiamond(price))
                        Buy();
                }
            );

        // A new day sells the same goods by another number.
        ShopItem? Current() => m_price?.itemId == offer.itemId ? m_price : null;

        // The offer's number is read from m_price when the request is sent, while the count is the
        // one from the click.
        void Buy() =>
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_BUY_RISKER_ITEM_MSG_1122,
                new BuyItemCS { id = m_price.id, num = count }
            );
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_RISKER_SHOP_MSG_1121 && msg.Accept(out AdventurerShopSC shop))
            Init(shop);
    }
}
