/*
 * Shows the goods and remaining time of one lot and carries the bid that a derived popup makes on
 * it. Init fills the panel that fits the goods, Offer checks the player's gold and sends the
 * price, and NetworkProc tells the outcome and closes the popup.
 */
namespace Fernreach.Client.Economy.Auction;

/// <summary>A popup about one lot, with its goods and time.</summary>
public abstract class LotPopup : AuctionPopup
{
    [Bound]
    public Label TitleLabel = null!;

    [Bound]
    public JxBidItemPanel BidItemPanel = null!;

    [Bound]
    public JxBidPetPanel BidPetPanel = null!;

    [Bound]
    public LotCountdown RemainTimeLabel = null!;

    /// <summary>The title for a creature, and for items.</summary>
    public string m_petTitle = "";
    public string m_itemTitle = "";

    protected AuctionItem mBidInfo { get; set; } = new();
    protected virtual string FailureKey => "AUCTION_BID_FAILED";

    /// <summary>
    /// The remaining time is passed separately, as info.time dates from when the lot was received.
    /// </summary>
    public virtual void Init(AuctionItem info, int remainTime)
    {
        mBidInfo = info;
        TitleLabel.Text = info.IsItem() ? m_itemTitle : m_petTitle;
        RemainTimeLabel.Begin(remainTime);
        if (info.IsItem())
            BidItemPanel.Show(info);
        else
            BidPetPanel.Show(info, AuctionViews.Inspect);
    }

    protected void Offer(int price)
    {
        // Whoever leads gets the gold of the old bid back first.
        int held = mBidInfo.isMaxPrice ? mBidInfo.curPrice : 0;
        // The sum is made as a long so that it cannot overflow. A leader with 300 gold and a
        // standing bid of 500 can offer 700, since 800 is enough.
        if (JxPlayer.sharedInstance.GetGold() + (long)held < price)
            JxPopupWindow.ShowText("GOLD_NOT_ENOUGH");
        else
            HttpMgr.HttpCmdRequestAuction(
                ProtocolId.E_AUCTION_BID_5000013,
                new AuctionBidCS { id = mBidInfo.id, pri = price }
            );
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        base.NetworkProc(msg);
        if (msg.msgType != ProtocolId.E_AUCTION_BID_5000013 || !msg.Accept(out AuctionBidSC outcome))
            return;
        // A current price below the buy-out means that the bid leads: 800 against 1,000. At the
        // buy-out, or when the reply has no lot, the comparison is false and the lot counts as
        // bought.
        JxPopupWindow.ShowText(
            !outcome.isSuccess ? FailureKey
            : outcome.aitem?.curPrice < mBidInfo.oncePrice ? "AUCTION_BID_LEADS"
            : "AUCTION_BOUGHT"
        );
        F_Close();
    }
}
