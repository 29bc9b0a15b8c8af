namespace Fernreach.Client.Economy.Auction;

/// <summary>Says what taking a lot down costs, and does it.</summary>
public class JxArticleDismountWindow : AuctionPopup
{
    [Bound]
    public Label KeepingLabel = null!;

    [Bound]
    public Label RenegeLabel = null!;

    private long mBidId;
    private Callback<bool>? mCallback;

    /// <param name="callback">Hears true when the lot has left the market.</param>
    public static void Create(AuctionItem info, Callback<bool>? callback) =>
        ResourceMgr.CreateUiPrefab<JxArticleDismountWindow>("AuctionArticleDismount_UI_Root").Init(info, callback);

    public void Init(AuctionItem info, Callback<bool>? callback)
    {
        (mBidId, mCallback) = (info.id, callback);
        KeepingLabel.Text = Amounts.Grouped(AuctionViews.Terms.KeepingFee(info.startingPrice, info.sellHour));
        RenegeLabel.Text = Amounts.Grouped(AuctionViews.Terms.Penalty(info.startingPrice, info.curPrice));
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        base.NetworkProc(msg);
        switch (msg.msgType)
        {
            case ProtocolId.E_AUCTION_CANCEL_SELL_5000014 when msg.Accept():
                Finish();
                break;
            // After a refusal the panel asks for the lots again: a new bid has raised the penalty, or the lot is gone.
            case ProtocolId.E_CHECK_MY_SELL_5000011 when msg.Ok:
                if (msg.Read<AuctionMySellSC>().items.Find(lot => lot.id == mBidId) is { } lot)
                    Init(lot, mCallback);
                else
                    Finish();
                break;
        }
    }

    private void Finish()
    {
        mCallback?.Invoke(true);
        mCallback = null;
        F_Close();
    }

    private void Confirm() =>
        HttpMgr.HttpCmdRequestAuction(ProtocolId.E_AUCTION_CANCEL_SELL_5000014, new AuctionCancelCS { id = mBidId });
}
