namespace Fernreach.Server.Creatures.Breeding;

public sealed class IncubatorState() : SavedState("incubator")
{
    public List<LaidEgg> Eggs { get; set; } = [];
    public long LastId { get; set; }
}

public sealed class LaidEgg
{
    public long Id { get; set; }

    /// <summary>Fixed when the egg is laid, but for its name and sex.</summary>
    public Card Child { get; set; } = new();
    public DateTimeOffset ReadyAt { get; set; }
    public bool IsSexChosen { get; set; }
}

[Stored("egg-ready")]
public sealed record EggReady(long EggId) : Deadline;
