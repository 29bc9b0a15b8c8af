namespace Fernreach.Client.Economy.Auction;

/// <summary>Puts part of a stack, or a creature, up for auction.</summary>
public class JxAuctionUpWindow : AuctionPopup
{
    private static readonly Vector4 DurationView = new(168, 0, 512, 56);

    [Bound]
    public Label TitleLabel = null!;

    [Bound]
    public JxBidItemPanel ItemDescPanel = null!;

    [Bound]
    public JxBidPetPanel PetDescPanel = null!;

    [Bound]
    public PriceField StartPriceInput = null!;

    [Bound]
    public PriceField OncePriceInput = null!;

    [Bound]
    public AmountPicker m_amount = null!;

    [Bound]
    public SceneObject m_durationAnchor = null!;

    [Bound]
    public Label KeepingLabel = null!;

    [Bound]
    public SceneObject m_couponDisplay = null!;

    [Bound]
    public Label AuctionCouponLabel = null!;

    private readonly AuctionSellCS _sale = new();
    private JxPageTabController mPageContrller = null!;
    private Action? _listed;

    /// <summary>The lowest start price of one unit.</summary>
    private int mStartLowestPice;

    /// <param name="succCallback">Gets the item id and the count.</param>
    public static void Create(ItemMsg msg, Callback<int, int>? succCallback, JxLocalItemInfo? localInfo) =>
        _Create().Init(msg, localInfo, succCallback);

    /// <param name="callback">Gets the creature's instance id.</param>
    public static void Create(Card card, Callback<long>? callback) => _Create().Init(card, callback);

    public void Init(ItemMsg msg, JxLocalItemInfo? localInfo, Callback<int, int>? succCallback)
    {
        (_sale.type, _sale.itemId) = ((int)AuctionType.Item, msg.itemId);
        _listed = () => succCallback?.Invoke(_sale.itemId, _sale.num);
        TitleLabel.Text = Localization.Get("AUCTION_ITEM_TITLE_13");
        ItemDescPanel.Show(msg);
        SetData(localInfo ?? JxItemDataMgr.SharedInstance.GetLocalItemInfo(msg.itemId), msg.itemCount);
    }

    public void Init(Card card, Callback<long>? callback)
    {
        (_sale.type, _sale.cId) = ((int)AuctionType.Pet, card.id);
        _listed = () =>
        {
            JxCharacterDataMgr.SharedInstance.RemovePbCard(card.id);
            callback?.Invoke(card.id);
        };
        TitleLabel.Text = Localization.Get("AUCTION_ITEM_TITLE_12");
        PetDescPanel.Show(card, AuctionViews.Showcase);
        SetData(JxItemDataMgr.SharedInstance.GetCardLocalItemInfo(card.cardId), 1);
        m_amount.SetActive(false);
    }

    protected override void OnCreate()
    {
        var durations = AuctionViews.Terms.Durations.ConvertAll(hours => new PageTabInfo
        {
            Id = hours,
            TabName = Localization.Format("AUCTION_BTN_LABEL_6", hours),
        });
        mPageContrller = JxPageTabController.Create(
            "BidTimeTabItem",
            m_durationAnchor,
            Vector3.Zero,
            0,
            DurationView,
            durations,
            OnClickTimeTab,
            Axes.Horizontal
        )!;
        mPageContrller.SetTabIndex(0, false);
        m_amount.Changed = CalculateStartPrice;
        StartPriceInput.Changed = FollowStartPrice;
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        base.NetworkProc(msg);
        if (msg.msgType != ProtocolId.E_AUCTION_SELL_5000012 || !msg.Accept())
            return;
        _listed?.Invoke();
        F_Close();
    }

    private static JxAuctionUpWindow _Create() => ResourceMgr.CreateUiPrefab<JxAuctionUpWindow>("AuctionUp_UI_Root");

    private void SetData(JxLocalItemInfo? record, int count)
    {
        mStartLowestPice = record?.m_startingPrice ?? 0;
        int coupons = JxAuctionRoomWindow.AuctionCouponOpen ? record?.m_auctionCouponCost ?? 0 : 0;
        m_couponDisplay.SetActive(coupons > 0);
        AuctionCouponLabel.Text = Localization.Format("COUNT_TIPS", coupons, JxAuctionRoomWindow.CouponsHeld);
        m_amount.Held = () => count;
        m_amount.Set(1);
    }

    private void CalculateStartPrice()
    {
        int floor = (int)Math.Min((long)mStartLowestPice * m_amount.Amount, AuctionTerms.HighestPrice);
        StartPriceInput.SetFloor(floor, markUpOver: floor);
    }

    private void FollowStartPrice()
    {
        int start = Math.Max(StartPriceInput.Price, StartPriceInput.Floor);
        KeepingLabel.Text = Amounts.Grouped(AuctionViews.Terms.KeepingFee(start, mPageContrller.GetSelectId()));
        OncePriceInput.SetFloor(AuctionViews.Terms.LowestBuyOut(start), markUpOver: StartPriceInput.Floor);
    }

    private void OnClickTimeTab(JxPageTabItem tab)
    {
        mPageContrller.Set(tab);
        FollowStartPrice();
    }

    private void OnClickHelp() => AuctionViews.ShowRules("AUCTION_SELL_TIPS");

    private void ConfirmSell()
    {
        (_sale.curPrice, _sale.oncePrice, _sale.time) = (
            StartPriceInput.Price,
            OncePriceInput.Price,
            mPageContrller.GetSelectId()
        );
        _sale.num = _sale.type == (int)AuctionType.Item ? m_amount.Amount : 0;
        if (_sale.curPrice < StartPriceInput.Floor)
            JxPopupWindow.ShowText("AUCTION_TIPS_12", Amounts.Grouped(StartPriceInput.Floor));
        else if (_sale.oncePrice < _sale.curPrice)
            JxPopupWindow.ShowText("AUCTION_TIPS_13");
        else
            HttpMgr.HttpCmdRequestAuction(ProtocolId.E_AUCTION_SELL_5000012, _sale);
    }
}
