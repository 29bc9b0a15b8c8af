namespace Fernreach.Client.Economy.Auction;

/// <summary>A popup of the auction house. It goes when the auction server does, as the room behind it.</summary>
public abstract class AuctionPopup : ListeningPopup
{
    protected override void NetworkProc(RspMsgCntx msg)
    {
        if (
            msg.msgType
            is ProtocolId.E_GET_AUCTION_SERVER_5271
                or ProtocolId.E_SERVER_OFF_LINE_5000002
                or ProtocolId.E_AUCTION_OFF_LINE_5101000
        )
            F_Close();
    }
}
