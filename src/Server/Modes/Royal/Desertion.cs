namespace Fernreach.Server.Modes.Royal;

public sealed class DesertionState() : SavedState("royal-desertion")
{
    public DateTimeOffset WaitsUntil { get; set; }
}

/// <summary>Whoever walks out of a free-for-all waits before the next one, of either kind.</summary>
public sealed class Desertion : Feature<DesertionState>
{
    public static readonly TimeSpan Wait = TimeSpan.FromMinutes(2);

    public void Punish() => State.WaitsUntil = Now + Wait;

    /// <returns>Whether there is a wait to tell of.</returns>
    public bool TellWait()
    {
        var seconds = (int)Math.Ceiling(State.WaitsUntil > Now ? (State.WaitsUntil - Now).TotalSeconds : 0);
        if (seconds > 0)
            Push(ProtocolId.E_ROYAL_LIMIT_TIME_251048, new RoyalLimitTimeSC { time = seconds });
        return seconds > 0;
    }
}
