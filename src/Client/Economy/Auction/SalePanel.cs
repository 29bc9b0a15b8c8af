/*
 * Combines two sources: the player's running lots, which are requested from the server, and the
 * goods that could be sold, which are read from local stores. Show starts both, and a search
 * filters only the local goods. ReadGoods has the derived class fill Goods, then draws one page of
 * it as a strip of slots. Server replies redraw the lots and their count, and a failed
 * cancellation requests them again.
 */
namespace Fernreach.Client.Economy.Auction;

/// <summary>The player's own lots of one market, above a strip of the goods that could be put up.</summary>
public abstract class SalePanel<TGoods> : JxAuctionPanelBase
{
    private const int mPageCount = 6;

    [Bound]
    public Label SellCountLabel = null!;

    [Bound]
    public Grid MyItemGrid = null!;

    [Bound]
    public SceneObject EmptyTips_Down = null!;

    /// <summary>
    /// The server's count of the player's lots, kept so that ShowCount can draw it again without a
    /// new request.
    /// </summary>
    private int _allCount;
    private int mCurrentPage;

    /// <summary>
    /// The text of this key takes the number of lots and then the limit.
    /// </summary>
    protected abstract string CountKey { get; }
    protected abstract List<TGoods> Goods { get; }

    public override void Show(AuctionOpenType openType, int tabId, bool showSort)
    {
        base.Show(openType, tabId, showSort);
        // Tied to the stores, so the strip is read again when the player's goods change.
        this.DrawFromStores(ReadGoods);
        RequestLots();
    }

    /// <summary>
    /// Returns to the first page, since the old page number means nothing in the new result. No
    /// request is sent.
    /// </summary>
    public override void Search(string keyword)
    {
        (mCurrKeyword, mCurrentPage) = (keyword, 0);
        ReadGoods();
    }

    /// <summary>Fills <see cref="Goods"/> with what the player could sell.</summary>
    protected abstract void ReadStore(string keyword);

    protected abstract void AddSlot(TGoods goods, int index);

    /// <summary>
    /// The limit depends on a month card perk, so it is worked out at each use and not stored.
    /// </summary>
    private int mUpCountLimit =>
        AuctionViews.Terms.Limit(
            Market,
            JxMonthCardDataMgr.Instance.MonthCardFunctionIsOpen(MonthCardPerk.AuctionUpCount)
        );

    protected void ReadGoods()
    {
        ReadStore(mCurrKeyword);
        ShowGoods();
    }

    /// <summary>If the shown page has become empty, the strip steps back.</summary>
    protected void ShowGoods() => ShowStrip(Math.Clamp(mCurrentPage, 0, Math.Max(0, GetMaxLine() - 1)));

    protected override void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_CHECK_MY_SELL_5000011 when msg.Accept(out AuctionMySellSC mine):
                SetView(mine);
                break;
            // The lot has ended or drawn a bid since it was shown.
            case ProtocolId.E_AUCTION_CANCEL_SELL_5000014 when !msg.Ok:
                RequestLots();
                break;
            default:
                base.NetworkProc(msg);
                break;
        }
    }

    protected void OnClickPrev() => SetPageView(mCurrentPage - 1);

    protected void OnClickNext() => SetPageView(mCurrentPage + 1);

    /// <summary>
    /// Rounds up to whole pages: 12 goods give (12 + 5) / 6 = 2, 13 give 3, and none give 0.
    /// ShowGoods therefore keeps its last page from falling below 0.
    /// </summary>
    private int GetMaxLine() => (Goods.Count + mPageCount - 1) / mPageCount;

    protected override void Renew() => RequestLots();

    private void RequestLots() =>
        HttpMgr.HttpCmdRequestAuction(ProtocolId.E_CHECK_MY_SELL_5000011, new AuctionMySellCS { type = (int)Market });

    /// <summary>
    /// Pages count from 0. A step past either end shows a message and leaves the strip as it is;
    /// with no goods, a step forward reports the last page.
    /// </summary>
    private void SetPageView(int page)
    {
        if (page < 0)
            JxPopupWindow.ShowText("ROW_TIP_FIRST");
        else if (page >= GetMaxLine())
            JxPopupWindow.ShowText("ROW_TIP_LAST");
        else
            ShowStrip(page);
    }

    private void SetView(AuctionMySellSC pageInfo)
    {
        _allCount = pageInfo.allCount;
        // The count is tied to the stores as well, because its limit can change without a new
        // reply.
        this.DrawFromStores(ShowCount);
        // The lots are drawn inside KeepPlaces so that a refresh does not lose the player's place
        // in the list.
        this.KeepPlaces(() => ShowLots(pageInfo.items));
    }

    private void ShowCount() => SellCountLabel.Text = Localization.Format(CountKey, _allCount, mUpCountLimit);

    private List<TGoods> GetPageInfoList(int page) => [.. Goods.Skip(page * mPageCount).Take(mPageCount)];

    private void ShowStrip(int page)
    {
        mCurrentPage = page;
        SetMySell(GetPageInfoList(page));
    }

    private void SetMySell(List<TGoods> itemList)
    {
        EmptyTips_Down.SetActive(itemList.Count == 0);
        MyItemGrid.Object.DestroyChildren();
        // The index is the position within the page, 0 to 5, and not the one in Goods.
        foreach (var (index, goods) in itemList.Index())
            AddSlot(goods, index);
        // Arranged last, when the slots of the page have been added.
        MyItemGrid.Arrange();
    }
}
