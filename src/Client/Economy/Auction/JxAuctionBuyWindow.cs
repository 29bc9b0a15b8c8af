/*
 * Buys a lot by passing its buy-out price to Offer, the same way a bid goes, with a failure text
 * of its own. Init must run first, as it stores the price that is both shown and offered.
 */
namespace Fernreach.Client.Economy.Auction;

/// <summary>Buys a lot at once, for its buy-out price.</summary>
public class JxAuctionBuyWindow : LotPopup
{
    [Bound]
    public Label OnceLabel = null!;

    private int mOncePirc;

    protected override string FailureKey => "AUCTION_BUY_FAILED";

    public static void Create(AuctionItem info, int remainTime) =>
        ResourceMgr.CreateUiPrefab<JxAuctionBuyWindow>("AuctionBuy_UI_Root").Init(info, remainTime);

    public override void Init(AuctionItem info, int remainTime)
    {
        base.Init(info, remainTime);
        mOncePirc = info.oncePrice;
        OnceLabel.Text = Amounts.Grouped(mOncePirc);
    }

    private void OnClickBuy() => Offer(mOncePirc);
}
