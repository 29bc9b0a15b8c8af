namespace Fernreach.Server.Economy.Wheels;

/// <summary>A player's spins of the luck wheel in one round. The rows outlast their round by another, for its prizes.</summary>
[IndexedBy(nameof(Round), nameof(RealmId))]
public sealed class WheelEntry() : SavedRow("wheel-entries")
{
    public int Round { get; set; }
    public int RealmId { get; set; }
    public int PlayerId { get; set; }
    public int Spins { get; set; }

    /// <summary>Milliseconds since 1970. Of two with as many spins, the one who got there first leads.</summary>
    public long LastSpin { get; set; }
}
