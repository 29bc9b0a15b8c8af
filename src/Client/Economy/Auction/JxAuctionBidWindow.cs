/*
 * Lets the player bid on a lot. Init works out the lowest bid from the current and buy-out prices
 * and gives the field its limits, and a press checks the price against them again before Offer
 * gets it.
 */
namespace Fernreach.Client.Economy.Auction;

/// <summary>Offers a price above a lot's current one.</summary>
public class JxAuctionBidWindow : LotPopup
{
    [Bound]
    public Label BuyGoldLabel = null!;

    [Bound]
    public PriceField BidInput = null!;

    private int mLowestPice;
    private int mOncePice;
    private int mCurrPice;

    public static void Create(AuctionItem info, int remainTime) =>
        ResourceMgr.CreateUiPrefab<JxAuctionBidWindow>("AuctionBid_UI_Root").Init(info, remainTime);

    public override void Init(AuctionItem info, int remainTime)
    {
        base.Init(info, remainTime);
        (mCurrPice, mOncePice) = (info.curPrice, info.oncePrice);
        mLowestPice = AuctionViews.Terms.LowestBid(mCurrPice, mOncePice);
        BuyGoldLabel.Text = Amounts.Grouped(mOncePice);
        BidInput.Ceiling = mOncePice;
        BidInput.SetFloor(mLowestPice, markUpOver: mCurrPice);
    }

    /// <summary>
    /// With a floor of 105 and a buy-out price of 200, 104 offers nothing and 230 offers 200.
    /// </summary>
    private void OnClickBid()
    {
        if (BidInput.Price < mLowestPice)
            BidInput.TellFloor();
        else
            Offer(Math.Min(BidInput.Price, mOncePice));
    }
}
