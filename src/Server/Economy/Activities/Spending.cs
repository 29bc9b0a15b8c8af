namespace Fernreach.Server.Economy.Activities;

/// <summary>What a player has spent in one round. The rows outlast their round by another, for its rankings.</summary>
[IndexedBy(nameof(Round), nameof(PlayerId))]
public sealed class RoundSpending() : SavedRow("round-spending")
{
    public int Round { get; set; }
    public int RealmId { get; set; }
    public int PlayerId { get; set; }

    /// <summary>The prices of the paid orders, in whole coins.</summary>
    public int Paid { get; set; }
    public int Crystals { get; set; }
}

/// <summary>Counts every paid order and every spent crystal once, by round.</summary>
public sealed class Spending : Feature
{
    private RowList<RoundSpending> Rows => Call.Rows<RoundSpending>();

    /// <summary>Null if the player spent nothing in that round.</summary>
    public RoundSpending? In(int round) =>
        Rows.Where(row => row.Round == round && row.PlayerId == Player.Id).FirstOrDefault();

    private RoundSpending Current()
    {
        var calendar = Get<EventCalendar>();
        calendar.TakePart();
        if (In(calendar.Round.Number) is { } kept)
            return kept;
        RoundSpending row = new()
        {
            Round = calendar.Round.Number,
            RealmId = Player.RealmId,
            PlayerId = Player.Id,
        };
        Rows.Add(row);
        return row;
    }

    [Listens]
    private void Count(OrderPaid order) => Current().Paid += order.Price;

    [Listens]
    private void Count(ItemSpent spent)
    {
        if (spent.Item.m_id != (int)ItemId.E_CRYSTAL)
            return;
        var row = Current();
        row.Crystals = (int)Math.Min(Inventory.MaxCount, (long)row.Crystals + spent.Count);
        Player.Raise(new CrystalsSpent(spent.Count));
    }

    [Listens]
    private void Forget(RoundEnded ended) => Rows.Where(row => row.Round < ended.Number).RemoveAll();
}
