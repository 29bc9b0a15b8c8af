namespace Fernreach.Server.Creatures.Comments;

/// <summary>A player's advice on a species, which all its colours share.</summary>
[IndexedBy(nameof(SpeciesId), nameof(Approval))]
public sealed class PostedComment() : SavedRow("species-comments")
{
    private const int ReportsToReject = 3;

    public int SpeciesId { get; set; }
    public CommentInfo Info { get; set; } = new();

    /// <summary>The likes less the dislikes, by which a board is sorted.</summary>
    public int Approval { get; set; }

    /// <summary>By player id.</summary>
    public Dictionary<int, EComOpType> Votes { get; set; } = [];
    public HashSet<int> Reporters { get; set; } = [];

    /// <summary>Enough players have reported it for nobody to see it again.</summary>
    public bool IsRejected => Reporters.Count >= ReportsToReject;
    public int Likes => Votes.Values.Count(vote => vote == EComOpType.LIKES);

    public void Vote(int playerId, EComOpType vote)
    {
        Votes[playerId] = vote;
        Count();
    }

    public void Count() => Approval = 2 * Likes - Votes.Count;
}
