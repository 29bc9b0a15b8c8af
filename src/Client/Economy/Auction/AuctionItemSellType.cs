namespace Fernreach.Client.Economy.Auction;

/// <summary>The tabs of the player's own trade in items: the lots bid on, and the lots put up.</summary>
public enum AuctionItemSellType
{
    BID_ITEM,
    SELL_ITEM,
}
