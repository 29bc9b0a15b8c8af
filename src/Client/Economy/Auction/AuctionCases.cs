/*
 * Handles the auction server's messages for two listeners, the app manager and the main screen.
 * Both take the address message: one keeps the address in HttpMgr, the other hides the auction
 * when the url is empty. The login reply enters the auction from the main screen.
 */
namespace Fernreach.Client.Economy.Auction;

/// <summary>The messages about the auction server, heard whichever window is open.</summary>
internal static class AuctionCases
{
    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // An empty url is stored too, and so replaces an address known before.
            case ProtocolId.E_GET_AUCTION_SERVER_5271 when msg.Accept(out AuctionServerAddressSC auction):
                Log.Info("The auction house has told its address.");
                HttpMgr.AuctionServerInfo = auction;
                break;
        }
    }

    [CasesOf<JxCityMainUICtrl>]
    private static void OnMainScreen(JxCityMainUICtrl city, RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // Accept must come first, since it fills the message that the url test reads.
            case ProtocolId.E_GET_AUCTION_SERVER_5271
                when msg.Accept(out AuctionServerAddressSC auction) && string.IsNullOrEmpty(auction.url):
                city.HideAuction();
                break;
            case ProtocolId.E_LOGIN_AUCTION_SERVER_5000000 when msg.Accept(out AuctionLoginSC login):
                JxCityMainUICtrl.EnterAuction(login);
                break;
        }
    }
}
