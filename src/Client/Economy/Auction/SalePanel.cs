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

    private List<TGoods> _goods = [];
    private int mCurrentPage;

    protected abstract string CountKey { get; }

    public override void Show(AuctionOpenType openType, int tabId, bool showSort)
    {
        base.Show(openType, tabId, showSort);
        ReadGoods();
        RequestLots();
    }

    public override void Search(string keyword)
    {
        (mCurrKeyword, mCurrentPage) = (keyword, 0);
        ReadGoods();
    }

    protected abstract List<TGoods> Sellable(string keyword);

    protected abstract void AddSlot(TGoods goods, int index);

    /// <summary>Reads the store anew. If the shown page has become empty, the strip steps back.</summary>
    protected void ReadGoods()
    {
        _goods = Sellable(mCurrKeyword);
        ShowStrip(Math.Clamp(mCurrentPage, 0, Math.Max(0, GetMaxLine() - 1)));
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_CHECK_MY_SELL_5000011 when msg.Accept(out AuctionMySellSC mine):
                bool hasPerk = JxMonthCardDataMgr.Instance.MonthCardFunctionIsOpen(MonthCardPerk.AuctionUpCount);
                SellCountLabel.Text = Localization.Format(
                    CountKey,
                    mine.allCount,
                    AuctionViews.Terms.Limit(Market, hasPerk)
                );
                ShowLots(mine.items);
                break;
            // The lot has ended or drawn a bid since it was shown.
            case ProtocolId.E_AUCTION_CANCEL_SELL_5000014 when !msg.Ok:
                RequestLots();
                break;
            case ProtocolId.E_UPDATE_BACKPACK_7002
            or ProtocolId.E_GET_CHARACTER_LIST_1401
            or ProtocolId.E_GET_FORMATIONS_1501:
                ReadGoods();
                break;
        }
    }

    protected void OnClickPrev() => SetPageView(mCurrentPage - 1);

    protected void OnClickNext() => SetPageView(mCurrentPage + 1);

    private int GetMaxLine() => (_goods.Count + mPageCount - 1) / mPageCount;

    private void RequestLots() =>
        HttpMgr.HttpCmdRequestAuction(ProtocolId.E_CHECK_MY_SELL_5000011, new AuctionMySellCS { type = (int)Market });

    private void SetPageView(int page)
    {
        if (page < 0)
            JxPopupWindow.ShowText("ROW_TIP_FIRST");
        else if (page >= GetMaxLine())
            JxPopupWindow.ShowText("ROW_TIP_LAST");
        else
            ShowStrip(page);
    }

    private void ShowStrip(int page)
    {
        mCurrentPage = page;
        EmptyTips_Down.SetActive(_goods.Count == 0);
        MyItemGrid.Object.DestroyChildren();
        foreach (var (index, goods) in _goods.Skip(page * mPageCount).Take(mPageCount).Index())
            AddSlot(goods, index);
        MyItemGrid.Arrange();
    }
}
