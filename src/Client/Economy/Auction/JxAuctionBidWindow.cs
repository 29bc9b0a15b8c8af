namespace Fernreach.Client.Economy.Auction;

/// <summary>Offers a price above a lot's current one.</summary>
public class JxAuctionBidWindow : LotPopup
{
    [Bound]
    public PriceField BidInput = null!;

    public static void Create(AuctionItem info, int remainTime) =>
        ResourceMgr.CreateUiPrefab<JxAuctionBidWindow>("AuctionBid_UI_Root").Init(info, remainTime);

    public override void Init(AuctionItem info, int remainTime)
    {
        base.Init(info, remainTime);
        BidInput.Ceiling = info.oncePrice;
        BidInput.SetFloor(AuctionViews.Terms.LowestBid(info.curPrice, info.oncePrice), markUpOver: info.curPrice);
    }

    private void OnClickBid()
    {
        if (BidInput.Price < BidInput.Floor)
            BidInput.TellFloor();
        else
            Offer(Math.Min(BidInput.Price, Lot.oncePrice));
    }
}
