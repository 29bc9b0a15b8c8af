namespace Fernreach.Client.Economy.Auction;

/// <summary>The player's creature lots and the creatures that are free to be sold.</summary>
public class JxAuctionPetSellPanel : SalePanel<Card>
{
    protected override AuctionType Market => AuctionType.Pet;

    protected override string CountKey => "AUCTION_TIPS_4";

    protected override List<Card> Sellable(string keyword) => JxCharacterDataMgr.SharedInstance.GetCardList(keyword);

    protected override void AddSlot(Card goods, int index)
    {
        var slot = JxUICharacterBaseSlot.Create(goods, MyItemGrid.Object);
        slot.Object.Name = JxUIItemBaseSlot.SlotName(index);
        slot.HideNameLabel(true);
        slot.SetOnClickCallback(card => JxAuctionUpWindow.Create(card, _ => ReadGoods()));
    }
}
