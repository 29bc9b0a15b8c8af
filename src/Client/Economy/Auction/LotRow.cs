namespace Fernreach.Client.Economy.Auction;

/// <summary>A lot in a list: its goods, prices and time. It has the slot of an item or that of a creature.</summary>
public class LotRow : Component
{
    public JxUIItemBaseSlot? ItemSlot;
    public JxUICharacterBaseSlot? CharacterSlot;

    /// <summary>Says that the player holds the highest bid.</summary>
    public SceneObject? HighestIcon;

    [Bound]
    public Label ItemNameLabel = null!;

    [Bound]
    public Label BidLabel = null!;

    [Bound]
    public Label BuyLabel = null!;

    [Bound]
    public LotCountdown RemainTimeLabel = null!;

    public AuctionItem Lot { get; private set; } = new();

    public virtual void Init(AuctionItem info)
    {
        Lot = info;
        Object.Name = $"Lot{info.id}";
        HighestIcon?.SetActive(info.isMaxPrice);
        (BidLabel.Text, BuyLabel.Text) = (Amounts.Grouped(info.curPrice), Amounts.Grouped(info.oncePrice));
        RemainTimeLabel.Begin(info.time);
        ItemSlot?.Create(info.Stack());
        if (ItemSlot?.m_itemData is { } item)
            ItemNameLabel.Text = JxItemDataMgr.GetItemNameByQuality(item.m_localItem);
        CharacterSlot?.F_SetMode(info.Creature(), _ => AuctionViews.Inspect(info.id));
        CharacterSlot?.HideNameLabel(true);
        if (CharacterSlot?.GetLocalCharacter() is { } species)
            ItemNameLabel.Text = JxCharacterDataMgr.GetNameByQuality(species);
    }

    /// <summary>Takes the news of a lot, if it is this one.</summary>
    public void CheckSelf(AuctionItem item)
    {
        if (item.id == Lot.id)
            Init(item);
    }

    protected void OnClickBid() => JxAuctionBidWindow.Create(Lot, RemainTimeLabel.SecondsLeft);

    protected void OnClickBuy() => JxAuctionBuyWindow.Create(Lot, RemainTimeLabel.SecondsLeft);

    protected void OnClickDown() => JxAuctionDownWindow.Create(Lot, RemainTimeLabel.SecondsLeft);
}
