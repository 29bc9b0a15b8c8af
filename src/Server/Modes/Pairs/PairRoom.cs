namespace Fernreach.Server.Modes.Pairs;

/// <summary>A captain, whom they have invited, and the mate once one has come.</summary>
internal sealed class PairRoom(int id, int captainId)
{
    /// <summary>Negative, as dungeon parties share the list of invitations.</summary>
    public int Id => id;
    public int CaptainId { get; set; } = captainId;
    public int? MateId { get; set; }
    public bool IsMateReady { get; set; }
    public HashSet<int> Invited { get; } = [];

    /// <summary>When a simulated player takes its next step: accepting, or getting ready.</summary>
    public DateTimeOffset BotActsAt { get; set; }

    public IEnumerable<int> MemberIds => MateId is { } mate ? [CaptainId, mate] : [CaptainId];
}

/// <summary>The rooms that are open. None outlasts the server.</summary>
internal sealed class PairRooms
{
    private int _lastId;

    public List<PairRoom> All { get; } = [];

    public PairRoom Open(int captainId)
    {
        All.Add(new(--_lastId, captainId));
        return All[^1];
    }
}
