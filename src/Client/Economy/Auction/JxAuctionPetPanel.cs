/*
 * Adds an egg group filter to the market panel. The filter popup hands over the chosen groups, and
 * GetAuctionInfo puts them into each request built here; an empty list means no filter.
 */
namespace Fernreach.Client.Economy.Auction;

/// <summary>The creature market, which can be narrowed to egg groups.</summary>
public class JxAuctionPetPanel : MarketPanel
{
    [Bound]
    public SceneObject FilterBtn = null!;

    private readonly List<JxAuctionPetItem> mPetItemList = [];
    private List<int> mEggFilterList = [];

    protected override AuctionType Market => AuctionType.Pet;
    protected override IReadOnlyList<LotRow> Rows => mPetItemList;

    public void SetFilterBtnActive(bool isActive) => FilterBtn.SetActive(isActive);

    public override void Show(AuctionOpenType openType, int tabId, bool showSort)
    {
        // Dropped before the base shows the panel, so a request made from there carries no old
        // groups.
        mEggFilterList = [];
        base.Show(openType, tabId, showSort);
    }

    protected override void ShowLots(List<AuctionItem> lots)
    {
        base.ShowLots(lots);
        // Tells an empty market from a filter that nothing matches.
        if (lots.Count == 0 && mEggFilterList.Count > 0)
            SetEmptyTips(Localization.Get("AUCTION_EMPTY_FILTERED"));
    }

    protected override void AddRow(AuctionItem lot) => mPetItemList.Add(JxAuctionPetItem.Create(ItemGrid.Object, lot));

    protected override AuctionInfoCS GetAuctionInfo(int page)
    {
        var request = base.GetAuctionInfo(page);
        request.eggGroups.AddRange(mEggFilterList);
        return request;
    }

    private void OnClickFilter() => JxAuctionEggFilterWindow.Create(OnFilterPetHandle);

    private void OnFilterPetHandle(List<int> filterList)
    {
        mClearCallback?.Invoke("AUCTION_TIPS_15");
        mEggFilterList = filterList;
        // Puts back the plain text, which an earlier filtered search may have replaced. The groups
        // must be stored before Search, as the request reads them.
        SetEmptyTips(Localization.Get("AUCTION_EMPTY_TIPS_2"));
        Search("");
    }
}
