namespace Fernreach.Server.Modes.Gyms;

/// <summary>What a player has achieved in a hall in one week. It exists from their first battle there.</summary>
[IndexedBy(nameof(Round), nameof(RealmId), nameof(HallId), nameof(Score))]
[IndexedBy(nameof(PlayerId))]
public sealed class HallStanding() : SavedRow("hall-standings")
{
    public int Round { get; set; }
    public int RealmId { get; set; }
    public int HallId { get; set; }
    public int PlayerId { get; set; }
    public int Score { get; set; }
    public int Wins { get; set; }
}
