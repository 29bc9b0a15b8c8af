/*
 * Shows one of the player's lots and opens the dismount popup for it. While open, it follows the
 * server's list of the player's lots, so that the popup starts from the newest bid. It closes when
 * the popup reports that the lot has gone.
 */
namespace Fernreach.Client.Economy.Auction;

/// <summary>One of the player's own lots, which can be taken down.</summary>
public class JxAuctionDownWindow : LotPopup
{
    [Bound]
    public Label OncePricLabel = null!;

    [Bound]
    public Label StartPricLabel = null!;

    [Bound]
    private Label _usualCaption = null!;

    public static void Create(AuctionItem info, int remainTime) =>
        ResourceMgr.CreateUiPrefab<JxAuctionDownWindow>("AuctionDown_UI_Root").Init(info, remainTime);

    public override void Init(AuctionItem info, int remainTime)
    {
        base.Init(info, remainTime);
        var items = JxItemDataMgr.SharedInstance;
        var goods = info.IsItem() ? items.GetLocalItemInfo(info.itemId) : items.GetCardLocalItemInfo(info.cardId);
        OncePricLabel.Text = Amounts.Grouped(info.oncePrice);
        _usualCaption.Text = Localization.Get(info.IsItem() ? "AUCTION_USUAL_PRICE" : "AUCTION_USUAL_CREATURE_PRICE");
        // This price comes from the local item data, not from the lot's own startingPrice. Goods
        // without a record show 0.
        StartPricLabel.Text = Amounts.Grouped(goods?.m_startingPrice ?? 0);
    }

    /// <summary>A bid that comes meanwhile raises the penalty.</summary>
    protected override void NetworkProc(RspMsgCntx msg)
    {
        base.NetworkProc(msg);
        // When the list lacks this lot, the last known record stays, so mBidInfo does not become
        // null.
        if (msg.msgType == ProtocolId.E_CHECK_MY_SELL_5000011 && msg.Ok)
            mBidInfo = msg.Read<AuctionMySellSC>().items.Find(lot => lot.id == mBidInfo.id) ?? mBidInfo;
    }

    private void OnClickDown() => JxArticleDismountWindow.Create(mBidInfo, HandleCallback);

    private void HandleCallback(bool arg)
    {
        if (arg)
            F_Close();
    }
}
