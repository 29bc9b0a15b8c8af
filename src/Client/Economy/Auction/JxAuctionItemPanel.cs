namespace Fernreach.Client.Economy.Auction;

/// <summary>The item market.</summary>
public class JxAuctionItemPanel : MarketPanel
{
    protected override AuctionType Market => AuctionType.Item;
}
