namespace Fernreach.Server.Economy.Shops;

/// <summary>Where the auction server is, which the client asks after a change of server. There is none, so the address is empty.</summary>
public sealed class AuctionAddress : Feature
{
    [Handles(ProtocolId.E_GET_AUCTION_SERVER_5271)]
    private AuctionServerAddressSC Describe() => new();
}
