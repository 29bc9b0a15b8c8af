namespace Fernreach.Client.Economy.Auction;

/// <summary>The two sides of the auction house.</summary>
public enum AuctionOpenType
{
    WorldAuction = 1,

    /// <summary>The player's own bids and lots.</summary>
    MyAuction = 2,
}
