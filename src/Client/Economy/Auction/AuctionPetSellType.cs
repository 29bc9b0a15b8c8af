namespace Fernreach.Client.Economy.Auction;

/// <summary>The tabs of the player's own trade in creatures: the lots bid on, and the lots put up.</summary>
public enum AuctionPetSellType
{
    BID_PET,
    SELL_PET,
}
