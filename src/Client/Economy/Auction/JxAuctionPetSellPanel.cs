/*
 * Lists the player's creature lots beside a strip of creatures that can be put up for sale.
 * ReadStore fills the strip from the character data, and a press on a slot opens the selling
 * window, which reports back to OnUpCallback.
 */
namespace Fernreach.Client.Economy.Auction;

/// <summary>The player's creature lots and the creatures that are free to be sold.</summary>
public class JxAuctionPetSellPanel : SalePanel<Card>
{
    private readonly List<JxAuctionPetSellItem> mPetSellItemList = [];
    private List<Card> mCardList = [];

    protected override AuctionType Market => AuctionType.Pet;
    protected override string CountKey => "AUCTION_TIPS_4";
    protected override IReadOnlyList<LotRow> Rows => mPetSellItemList;
    protected override List<Card> Goods => mCardList;

    /// <summary>
    /// A creature must match the keyword and also be free for the auction; one that is held by
    /// another duty stays out of the strip.
    /// </summary>
    protected override void ReadStore(string keyword) =>
        mCardList = JxCharacterDataMgr
            .SharedInstance.GetCardList(keyword)
            .FindAll(card => CreatureDuties.IsFree(card, CreatureUse.Auction));

    protected override void AddRow(AuctionItem lot) =>
        mPetSellItemList.Add(JxAuctionPetSellItem.Create(ItemGrid.Object, lot));

    protected override void AddSlot(Card goods, int index)
    {
        var slot = JxUICharacterBaseSlot.Create(goods, MyItemGrid.Object);
        slot.Object.Name = JxUIItemBaseSlot.SlotName(index);
        slot.HideNameLabel(true);
        slot.SetOnClickCallback(card => JxAuctionUpWindow.Create(card, OnUpCallback));
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        base.NetworkProc(msg);
        // These messages can change which creatures the player has or which of them are free, so
        // the strip is read again.
        if (
            msg.msgType
            is ProtocolId.E_GET_CHARACTER_LIST_1401
                or ProtocolId.E_GET_FORMATIONS_1501
                or ProtocolId.E_SEND_TASK_251144
        )
            ReadGoods();
    }

    /// <summary>
    /// Takes the creature off the strip at once, without waiting for a new character list. The next
    /// ReadStore replaces the whole list.
    /// </summary>
    private void OnUpCallback(long cardId)
    {
        mCardList.RemoveAll(card => card.id == cardId);
        ShowGoods();
    }
}
