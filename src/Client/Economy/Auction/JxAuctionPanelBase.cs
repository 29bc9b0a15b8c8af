namespace Fernreach.Client.Economy.Auction;

/// <summary>A list of lots in the auction house. It hears the server only while it is shown.</summary>
public abstract class JxAuctionPanelBase : Component
{
    [Bound]
    public ScrollView ViewPanel = null!;

    [Bound]
    public Grid ItemGrid = null!;

    [Bound]
    public SceneObject EmptyTips = null!;

    protected AuctionOpenType mWinOpenType;
    protected int mTabId;
    protected string mCurrKeyword = "";
    protected Callback<string>? mClearCallback;

    /// <summary>Kept from page to page.</summary>
    protected abstract IReadOnlyList<LotRow> Rows { get; }

    protected abstract AuctionType Market { get; }

    public virtual void Show(AuctionOpenType openType, int tabId, bool showSort)
    {
        (mWinOpenType, mTabId) = (openType, tabId);
        Object.SetActive(true);
    }

    public virtual void Hide()
    {
        foreach (var row in Rows)
            row.SetActive(false);
        Object.SetActive(false);
    }

    public abstract void Search(string keyword);

    public void ClearKeyWord() => mCurrKeyword = "";

    /// <param name="callback">Empties the search box, and takes the key of its placeholder.</param>
    public void SetClearSearchCallback(Callback<string> callback) => mClearCallback = callback;

    protected abstract void AddRow(AuctionItem lot);

    /// <summary>
    /// A letter tells how a lot has ended, or that somebody has bid more. What is shown may be out of date then, and nobody has
    /// pressed anything, so the list stays where it is.
    /// </summary>
    protected virtual void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_RECHARGE_MAILBOX_MSG_5106 || !msg.Accept(out NewMailSC news))
            return;
        JxPopupWindow.ShowText("AUCTION_LETTER", news.mail?.title);
        Renew();
    }

    /// <summary>Asks for the shown lots again.</summary>
    protected abstract void Renew();

    protected virtual void OnAwake() { }

    protected virtual void ObjEnable() => this.WhileEnabled.AddReplies(NetworkProc);

    protected virtual void ObjDisable() { }

    protected sealed override void OnCreate() => OnAwake();

    protected sealed override void OnEnable() => ObjEnable();

    protected sealed override void OnDisable() => ObjDisable();

    protected virtual void ShowLots(List<AuctionItem> lots) => this.KeepPlaces(() => FillLots(lots));

    private void FillLots(List<AuctionItem> lots)
    {
        foreach (var (index, row) in Rows.Index())
        {
            row.SetActive(index < lots.Count);
            if (index < lots.Count)
                row.Init(lots[index]);
        }
        foreach (var lot in lots.Skip(Rows.Count))
            AddRow(lot);
        ItemGrid.Arrange();
        ViewPanel.ResetPosition();
        EmptyTips.SetActive(lots.Count == 0);
    }
}
