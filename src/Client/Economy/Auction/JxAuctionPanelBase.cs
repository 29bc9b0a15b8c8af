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

    /// <summary>The template of a row.</summary>
    public string m_rowTemplate = "";

    protected AuctionOpenType mWinOpenType;
    protected int mTabId;
    protected string mCurrKeyword = "";

    /// <summary>Kept from page to page.</summary>
    protected List<LotRow> Rows { get; } = [];

    protected abstract AuctionType Market { get; }

    public virtual void Show(AuctionOpenType openType, int tabId, bool showSort)
    {
        (mWinOpenType, mTabId) = (openType, tabId);
        Object.SetActive(true);
    }

    public void Hide()
    {
        Rows.ForEach(row => row.SetActive(false));
        Object.SetActive(false);
    }

    public abstract void Search(string keyword);

    public void ClearKeyWord() => mCurrKeyword = "";

    protected abstract void NetworkProc(RspMsgCntx msg);

    protected override void OnEnable() => this.WhileEnabled.AddReplies(NetworkProc);

    protected void ShowLots(List<AuctionItem> lots)
    {
        while (Rows.Count < lots.Count)
            Rows.Add(ResourceMgr.CreateUiPrefab<LotRow>(m_rowTemplate, ItemGrid.Object));
        foreach (var (index, row) in Rows.Index())
        {
            row.SetActive(index < lots.Count);
            if (index < lots.Count)
                row.Init(lots[index]);
        }
        ItemGrid.Arrange();
        ViewPanel.ResetPosition();
        EmptyTips.SetActive(lots.Count == 0);
    }
}
