namespace Fernreach.Server.Creatures.Hatching;

public enum NestPhase
{
    Waiting,
    Hatching,
    Finished,
}

/// <summary>One entry of hatching with others, from its publication until both sides have their young.</summary>
[IndexedBy(nameof(RealmId), nameof(Phase))]
public sealed class Nest() : SavedRow("nests")
{
    public int RealmId { get; set; }
    public int HostId { get; set; }
    public bool IsByBot { get; set; }
    public int Rarity { get; set; }
    public NestPhase Phase { get; set; }
    public DateTimeOffset Ends { get; set; }
    public HatchAttribute Host { get; set; } = new();
    public HatchAttribute? Guest { get; set; }
}

/// <summary>A player's part in a nest, as its host, an applicant or its guest. Each takes up one of their rooms.</summary>
[IndexedBy(nameof(NestId))]
[IndexedBy(nameof(PlayerId))]
public sealed class NestShare() : SavedRow("nestshares")
{
    public long NestId { get; set; }
    public int PlayerId { get; set; }
    public HatchAttribute Parent { get; set; } = new();

    /// <summary>Where the creature stood in the teams that it has left for the nest, by the team's type.</summary>
    public Dictionary<int, int> TeamPlaces { get; set; } = [];

    /// <summary>The fee and the stones, which go back if nothing comes of it.</summary>
    public List<ItemMsg> Paid { get; set; } = [];

    /// <summary>Fixed when the pair is matched.</summary>
    public Card? Child { get; set; }
}

/// <summary>The wait for a partner is over, or the hatching.</summary>
[Stored("nest-ends")]
public sealed record NestEnds(long NestId) : Deadline;

/// <summary>Raised on the host when a nest is published and whenever it loses an applicant.</summary>
public sealed record PartnerWanted(Nest Nest) : GameEvent;

/// <summary>Raised on the host.</summary>
public sealed record NestAppliedTo(Nest Nest, NestShare Application) : GameEvent;

/// <summary>Raised on both sides.</summary>
public sealed record NestFinished(Nest Nest) : GameEvent;
