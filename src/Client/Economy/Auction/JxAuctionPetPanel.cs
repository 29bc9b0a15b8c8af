namespace Fernreach.Client.Economy.Auction;

/// <summary>The creature market, which can be narrowed to egg groups.</summary>
public class JxAuctionPetPanel : MarketPanel
{
    [Bound]
    public SceneObject FilterBtn = null!;

    private List<int> mEggFilterList = [];
    private Callback<string>? mClearCallback;

    protected override AuctionType Market => AuctionType.Pet;

    /// <param name="callback">Empties the search box, and takes the key of its placeholder.</param>
    public void SetClearSearchCallback(Callback<string> callback) => mClearCallback = callback;

    public override void Show(AuctionOpenType openType, int tabId, bool showSort)
    {
        mEggFilterList = [];
        FilterBtn.SetActive(openType == AuctionOpenType.WorldAuction);
        base.Show(openType, tabId, showSort);
    }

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
        Search("");
    }
}
