namespace Fernreach.Server.Modes.Pairs;

/// <summary>A captain, whom they have invited, and the mate once one has come.</summary>
public sealed class PairRoom
{
    /// <summary>Negative, as dungeon parties share the list of invitations.</summary>
    public int Id { get; set; }
    public int CaptainId { get; set; }
    public int? MateId { get; set; }
    public bool IsMateReady { get; set; }
    public HashSet<int> Invited { get; set; } = [];

    /// <summary>When a simulated player takes its next step: accepting, or getting ready.</summary>
    public DateTimeOffset BotActsAt { get; set; }

    public int[] MemberIds() => MateId is { } mate ? [CaptainId, mate] : [CaptainId];
}

/// <summary>The rooms that are open.</summary>
public sealed class PairRooms() : SavedState("pair-rooms")
{
    public int LastId { get; set; }
    public List<PairRoom> All { get; set; } = [];

    public PairRoom Open(int captainId)
    {
        All.Add(new() { Id = --LastId, CaptainId = captainId });
        return All[^1];
    }
}
