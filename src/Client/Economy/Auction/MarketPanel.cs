namespace Fernreach.Client.Economy.Auction;

/// <summary>One market, page by page, or those of its lots on which the player has bid.</summary>
public abstract class MarketPanel : JxAuctionPanelBase
{
    [Bound]
    public Label PageLabel = null!;

    [Bound]
    public Label EmptyTipsLabel = null!;

    [Bound]
    public JxSortController SortController = null!;

    [Bound]
    private Sprite _back = null!,
        _next = null!;

    private int mCurrentPage = 1;
    private int mAllPage = 1;

    public override void Show(AuctionOpenType openType, int tabId, bool showSort)
    {
        base.Show(openType, tabId, showSort);
        SortController.SetActive(showSort);
        SortController.Reset();
        RequestViewData(1);
    }

    public override void Search(string keyword)
    {
        mCurrKeyword = keyword;
        RequestViewData(1);
    }

    public void SetEmptyTips(string str) => EmptyTipsLabel.Text = str;

    protected virtual AuctionInfoCS GetAuctionInfo(int page) =>
        new()
        {
            itemType = (int)Market,
            branch = mTabId,
            isMy = mWinOpenType == AuctionOpenType.MyAuction,
            page = page,
            sort = SortController.Index,
            keyword = mCurrKeyword,
        };

    /// <summary>Turns to a page, which is read from its top. Before the first and after the last the server sends these again.</summary>
    protected void RequestViewData(int page)
    {
        ViewPanel.ResetPosition();
        Request(page);
    }

    private void Request(int page) =>
        HttpMgr.HttpCmdRequestAuction(ProtocolId.E_GET_AUCTION_INFO_LIST_5000010, GetAuctionInfo(page));

    protected override void OnAwake()
    {
        var options = AuctionViews.Terms.Row(TypedConstant.AuctionSortOptions);
        var ids = Market == AuctionType.Item ? options.Ids() : options.Numbers();
        SortController.Init(
            ids.ConvertAll(id => new SortInfo { Id = id, SortName = Localization.Get($"AUCTION_SORT_{id}") }),
            OnClickSort
        );
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_AUCTION_INFO_LIST_5000010 when msg.Accept(out AuctionInfoSC reply):
                SetView(reply.pageInfo ?? new());
                break;
            case ProtocolId.E_AUCTION_BID_5000013 when msg.Ok:
                // A lot that was bought out has left the market, and a failed bid means that the page is out of date.
                if (msg.Read<AuctionBidSC>() is { isSuccess: true, aitem: { } lot } && lot.curPrice < lot.oncePrice)
                    foreach (var row in Rows)
                        row.CheckSelf(lot);
                else
                    Renew();
                break;
            default:
                base.NetworkProc(msg);
                break;
        }
    }

    protected override void Renew() => Request(mCurrentPage);

    private void SetView(AuctionPage pageInfo)
    {
        (mCurrentPage, mAllPage) = (pageInfo.curpage, pageInfo.allpage);
        PageLabel.Text = $"{mCurrentPage}/{mAllPage}";
        // They look as if there were no page there, and ask all the same: by now there may be one.
        (_back.Grey, _next.Grey) = (mCurrentPage <= 1, mCurrentPage >= mAllPage);
        ShowLots(pageInfo.aitem);
    }

    private void OnClickSort(int index) => RequestViewData(1);

    private void OnClickUpPage() => RequestViewData(mCurrentPage - 1);

    private void OnClickDownPage() => RequestViewData(mCurrentPage + 1);
}
