namespace Fernreach.Server.Social.Friends;

public enum TieKind
{
    /// <summary>A friendship is two of these, one each way.</summary>
    Friend = 1,
    Application = 2,
    Block = 3,
}

/// <summary>What one player has done about another: befriended, applied to or blocked them.</summary>
[IndexedBy(nameof(FromId), nameof(Kind))]
[IndexedBy(nameof(ToId), nameof(Kind))]
public sealed class Tie() : SavedRow("ties")
{
    public int FromId { get; set; }
    public int ToId { get; set; }
    public TieKind Kind { get; set; }
    public DateTimeOffset Since { get; set; }

    /// <summary>The friend is shown in the world however crowded it is.</summary>
    public bool IsAlwaysSeen { get; set; }
}
