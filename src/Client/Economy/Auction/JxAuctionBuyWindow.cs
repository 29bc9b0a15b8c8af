namespace Fernreach.Client.Economy.Auction;

/// <summary>Buys a lot at once, for its buy-out price.</summary>
public class JxAuctionBuyWindow : LotPopup
{
    public static void Create(AuctionItem info, int remainTime) =>
        ResourceMgr.CreateUiPrefab<JxAuctionBuyWindow>("AuctionBuy_UI_Root").Init(info, remainTime);

    private void OnClickBuy() => Offer(Lot.oncePrice);
}
