/*
 * Lets the player choose amount, prices and duration for a stack or a creature, then asks the
 * server to list it. Values flow one way: the amount sets the floor of the start price, the start
 * price sets the keeping fee and the floor of the buy-out price, and the duration affects the fee
 * alone. OnCreate must have connected the inputs before an Init fills them, as each step is
 * started by the change of the one before. A successful reply runs the caller's callback and
 * closes the window.
 */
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

    private JxPageTabController mPageContrller = null!;
    /// <summary>
    /// Decides which of the two sets of fields below is in use: mItemMsg with mItemSuccCallback, or
    /// mCard with mUpCallback.
    /// </summary>
    private AuctionType mAuctionType;
    private ItemMsg mItemMsg = new();
    private Card mCard = new();
    private Callback<int, int>? mItemSuccCallback;
    private Callback<long>? mUpCallback;
    /// <summary>
    /// Follows the amount picker through OnSellCountChange, and is what the price floor, the
    /// request and the callback use.
    /// </summary>
    private int mSellcount;
    /// <summary>
    /// Stays 0 while coupons are off or the goods cost none, which hides the coupon display.
    /// </summary>
    private int _couponsNeeded;

    /// <summary>The stack itself changes with the bag, so that only the figure tells what is on show.</summary>
    private int _stockShown;
    private int mCurrStartPrice;
    /// <summary>
    /// Kept as a long, as PriceField.SetFloor takes one and cuts it to its ceiling.
    /// </summary>
    private long mOnceLowestPice;

    /// <summary>The lowest start price of one unit.</summary>
    private int mStartLowestPice;

    /// <param name="succCallback">Gets the item id and the count.</param>
    public static void Create(ItemMsg msg, Callback<int, int>? succCallback, JxLocalItemInfo? localInfo) =>
        _Create().Init(msg, localInfo, succCallback);

    /// <param name="callback">Gets the creature's instance id.</param>
    public static void Create(Card card, Callback<long>? callback) => _Create().Init(card, callback);

    public void Init(ItemMsg msg, JxLocalItemInfo? localInfo, Callback<int, int>? succCallback)
    {
        (mAuctionType, mItemMsg, mItemSuccCallback) = (AuctionType.Item, msg, succCallback);
        TitleLabel.Text = Localization.Get("AUCTION_ITEM_TITLE_13");
        ItemDescPanel.Show(msg);
        // The held count is read through the field at each call, so it follows when ShowStock
        // replaces mItemMsg with a newer stack.
        SetData(localInfo ?? JxItemDataMgr.SharedInstance.GetLocalItemInfo(msg.itemId), () => mItemMsg.itemCount);
    }

    public void Init(Card card, Callback<long>? callback)
    {
        (mAuctionType, mCard, mUpCallback) = (AuctionType.Pet, card, callback);
        TitleLabel.Text = Localization.Get("AUCTION_ITEM_TITLE_12");
        PetDescPanel.Show(card, AuctionViews.Showcase);
        // A creature is one piece, so the picker is set up with a stock of 1 and then hidden. It
        // still supplies the amount by which GetStartPrice multiplies.
        SetData(JxItemDataMgr.SharedInstance.GetCardLocalItemInfo(card.cardId), () => 1);
        m_amount.SetActive(false);
    }

    /// <summary>The lowest start price of all that is sold.</summary>
    public int GetStartPrice() => (int)Math.Min((long)mStartLowestPice * mSellcount, AuctionTerms.HighestPrice);

    protected override void OnCreate()
    {
        // The hours serve as tab id, so GetSelectId gives the duration directly to the fee and to
        // the sale request.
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
        m_amount.Changed = OnSellCountChange;
        StartPriceInput.Changed = OnStartPriceChange;
        OncePriceInput.Submitted = OnOncePriceChange;
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        base.NetworkProc(msg);
        // A refused sale leaves the window open with its prices, so the player can change them and
        // try again.
        if (msg.msgType != ProtocolId.E_AUCTION_SELL_5000012 || !msg.Accept())
            return;
        if (mAuctionType == AuctionType.Item)
            mItemSuccCallback?.Invoke(mItemMsg.itemId, mSellcount);
        else
        {
            // The creature leaves the local store before the callback runs, so a list that the
            // callback redraws no longer has to show it.
            JxCharacterDataMgr.SharedInstance.RemovePbCard(mCard.id);
            mUpCallback?.Invoke(mCard.id);
        }
        F_Close();
    }

    private static JxAuctionUpWindow _Create() => ResourceMgr.CreateUiPrefab<JxAuctionUpWindow>("AuctionUp_UI_Root");

    private void SetData(JxLocalItemInfo? record, Func<int> held)
    {
        // The unit price and coupon cost must be set before the amount and the first drawing,
        // which calculate and print with them. Goods without a record get a floor of 0 and need no
        // coupon.
        mStartLowestPice = record?.m_startingPrice ?? 0;
        _couponsNeeded = JxAuctionRoomWindow.AuctionCouponOpen ? record?.m_auctionCouponCost ?? 0 : 0;
        m_couponDisplay.SetActive(_couponsNeeded > 0);
        m_amount.Held = held;
        m_amount.Set(1);
        this.DrawFromStores(ShowStock);
    }

    /// <summary>A price that has been typed stays unless there is less to sell.</summary>
    private void ShowStock()
    {
        AuctionCouponLabel.Text = Localization.Format("COUNT_TIPS", _couponsNeeded, JxAuctionRoomWindow.CouponsHeld);
        if (mAuctionType != AuctionType.Item)
            return;
        var stack = JxItemDataMgr.SharedInstance.StackOrEmpty(mItemMsg.itemId);
        // Coupons are redrawn on each call, but the stack only when its count differs. Otherwise
        // an unrelated change in the stores would set the amount again and disturb the prices.
        if (stack.itemCount == _stockShown)
            return;
        (mItemMsg, _stockShown) = (stack, stack.itemCount);
        ItemDescPanel.Show(stack);
        // Setting the same amount again lets the picker check it against the new stock.
        m_amount.Set(mSellcount);
    }

    private void OnSellCountChange()
    {
        mSellcount = m_amount.Amount;
        CalculateStartPrice();
    }

    /// <summary>
    /// With a unit price of 100, going from 1 to 3 units moves an untouched price from 100 to 300.
    /// If 500 was typed, it stays 500, as it is above the old floor and the new one.
    /// </summary>
    private void CalculateStartPrice() => StartPriceInput.SetFloor(GetStartPrice(), markUpOver: GetStartPrice());

    /// <summary>
    /// Text can be below the floor while it is being typed, so the fee and buy-out are worked out
    /// from the floor until the price reaches it. With a floor of 300, a typed 5 counts as 300.
    /// </summary>
    private void OnStartPriceChange() => SetStartPrice(Math.Max(StartPriceInput.Price, GetStartPrice()));

    private void SetStartPrice(int price)
    {
        mCurrStartPrice = price;
        SetKeeping();
        SetOncePrice();
    }

    private void SetKeeping() =>
        KeepingLabel.Text = Amounts.Grouped(
            AuctionViews.Terms.KeepingFee(mCurrStartPrice, mPageContrller.GetSelectId())
        );

    private void SetOncePrice()
    {
        mOnceLowestPice = AuctionViews.Terms.LowestBuyOut(mCurrStartPrice);
        OncePriceInput.SetFloor(mOnceLowestPice, markUpOver: GetStartPrice());
    }

    /// <summary>
    /// Runs on submit and not on each key, so a half-typed number is left alone. A price that is
    /// too low is reported first, then SetOncePrice raises it to the floor.
    /// </summary>
    private void OnOncePriceChange()
    {
        if (OncePriceInput.Price < mOnceLowestPice)
            OncePriceInput.TellFloor();
        SetOncePrice();
    }

    private void OnClickTimeTab(JxPageTabItem tab)
    {
        // The tab must be selected first, because SetKeeping reads the duration from the
        // controller.
        mPageContrller.Set(tab);
        SetKeeping();
    }

    private void OnClickHelp() => AuctionViews.ShowRules("AUCTION_SELL_TIPS");

    private void ConfirmSell()
    {
        AuctionSellCS sale = new()
        {
            type = (int)mAuctionType,
            time = mPageContrller.GetSelectId(),
            curPrice = StartPriceInput.Price,
            oncePrice = OncePriceInput.Price,
        };
        if (mAuctionType == AuctionType.Item)
            (sale.itemId, sale.num) = (mItemMsg.itemId, mSellcount);
        else
            sale.cId = mCard.id;

        // Typed text is not held to the floor, so the start price is checked again here; text that
        // is no number counts as 0 and fails if the floor is above 0. A buy-out equal to the start
        // price passes, one below it does not. The request is sent from the callback of AskFirst,
        // with the prices read when the player confirmed.
        if (sale.curPrice < GetStartPrice())
            JxPopupWindow.ShowText("AUCTION_TIPS_12", Amounts.Grouped(GetStartPrice()));
        else if (sale.oncePrice < sale.curPrice)
            JxPopupWindow.ShowText("AUCTION_TIPS_13");
        else
            Farewells.AskFirst("AUCTION_PUT_UP", mAuctionType == AuctionType.Item ? [] : [mCard], () =>
                HttpMgr.HttpCmdRequestAuction(ProtocolId.E_AUCTION_SELL_5000012, sale)
            );
    }
}
