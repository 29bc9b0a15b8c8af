namespace Fernreach.Client.Economy.Shops;

/// <summary>The pages of the auction house.</summary>
public enum AuctionOpenType
{
    WorldAuction = 1,
}

/// <summary>The auction house.</summary>
public class JxAuctionRoomWindow : JxUIWindow
{
    public static void Create(AuctionOpenType type) => Pending.Feature();
}
