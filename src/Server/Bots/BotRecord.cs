namespace Fernreach.Server.Bots;

/// <summary>What sets a simulated player apart. All else about it is kept as for any player.</summary>
[IndexedBy(nameof(RealmId), nameof(Number))]
[IndexedBy(nameof(PlayerId))]
public sealed class BotRecord() : SavedRow("bots")
{
    public int PlayerId { get; set; }
    public int RealmId { get; set; }

    /// <summary>Its place in the realm's population, from 0 for the one that began weakest.</summary>
    public int Number { get; set; }

    /// <summary>Its team's power after its last outing.</summary>
    public int Strength { get; set; }
    public DateTimeOffset NextOuting { get; set; }
}
