/*
 * Draws one lot of a list and opens the windows for bidding, buying and taking down. Create makes
 * the row from a template and calls Init, which stores the lot and fills the shared labels;
 * CheckSelf runs Init again when newer data for the same lot arrives. Derived rows use ShowItem or
 * ShowCreature for the goods.
 */
namespace Fernreach.Client.Economy.Auction;

/// <summary>A lot in a list: its goods, prices and time.</summary>
public abstract class LotRow : Component
{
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

    public AuctionItem mBidInfo { get; private set; } = new();

    /// <summary>
    /// Can run more than once on a row, so an override must replace what it drew before and not add
    /// to it.
    /// </summary>
    public virtual void Init(AuctionItem info)
    {
        mBidInfo = info;
        Object.Name = $"Lot{info.id}";
        HighestIcon?.SetActive(info.isMaxPrice);
        (BidLabel.Text, BuyLabel.Text) = (Amounts.Grouped(info.curPrice), Amounts.Grouped(info.oncePrice));
        RemainTimeLabel.Begin(info.time);
    }

    /// <summary>Takes the news of a lot, if it is this one.</summary>
    public void CheckSelf(AuctionItem item)
    {
        if (item.id == mBidInfo.id)
            Init(item);
    }

    protected static TRow Create<TRow>(string template, SceneObject parent, AuctionItem info)
        where TRow : LotRow
    {
        var row = ResourceMgr.CreateUiPrefab<TRow>(template, parent);
        row.Init(info);
        return row;
    }

    protected void ShowItem(JxUIItemBaseSlot slot)
    {
        slot.Create(mBidInfo.Stack());
        // Without item data the name label keeps its text.
        if (slot.m_itemData is { } item)
            ItemNameLabel.Text = JxItemDataMgr.GetItemNameByQuality(item.m_localItem);
    }

    protected void ShowCreature(JxUICharacterBaseSlot slot)
    {
        // The card built from a listing is only for drawing; a click asks about the lot by its id.
        slot.F_SetMode(mBidInfo.Creature(), _ => AuctionViews.Inspect(mBidInfo.id));
        slot.HideNameLabel(true);
        if (slot.GetLocalCharacter() is { } species)
            ItemNameLabel.Text = JxCharacterDataMgr.GetNameByQuality(species);
    }

    /// <summary>
    /// Passes what is left now, not the time in the lot: a row that began at 600 seconds and is
    /// clicked 45 seconds later hands over 555.
    /// </summary>
    protected void OnClickBid() => JxAuctionBidWindow.Create(mBidInfo, RemainTimeLabel.SecondsLeft);

    protected void OnClickBuy() => JxAuctionBuyWindow.Create(mBidInfo, RemainTimeLabel.SecondsLeft);

    protected void OnClickDown() => JxAuctionDownWindow.Create(mBidInfo, RemainTimeLabel.SecondsLeft);
}
