namespace Fernreach.Server.Modes.Pvp;

/// <summary>A live battle as the server knows it: who sits where, and how far they have come.</summary>
public sealed class Match : LiveState
{
    internal Match(Type mode, Referee referee, IEnumerable<Entrant> entrants, DateTimeOffset now)
    {
        (Mode, Referee, StepBegan, Day) = (mode, referee, now, DateOnly.FromDateTime(now.DateTime));
        Seats = [.. entrants.Select((entrant, i) => new Seat(this, entrant, i + 1, i / referee.TeamSize + 1))];
        foreach (var seat in Seats)
            (seat.Entry.battleIndex, seat.Entry.teamId) = (seat.Index, seat.Team);
        referee.Match = this;
    }

    /// <summary>The feature that implements <see cref="IMatchMode"/>.</summary>
    public Type Mode { get; }
    public Referee Referee { get; }
    public IReadOnlyList<Seat> Seats { get; }

    /// <summary>The day on which it began, to which it belongs.</summary>
    public DateOnly Day { get; }

    /// <summary>Everybody has been ready.</summary>
    public bool HasBegun
    {
        get;
        internal set => field = Changed(value);
    }

    /// <summary>How many steps have been answered. A step is one command from each side, a turn end included.</summary>
    public int Steps
    {
        get;
        internal set => field = Changed(value);
    }

    /// <summary>Why the match does not count; null if it does.</summary>
    public string? VoidReason
    {
        get;
        internal set => field = Changed(value);
    }

    public bool IsOver => VoidReason != null || Seats.All(seat => seat.IsSettled);

    internal DateTimeOffset StepBegan
    {
        get;
        set => field = Changed(value);
    }

    public IEnumerable<Seat> OpponentsOf(Seat seat) => Seats.Where(other => other.Team != seat.Team);

    /// <summary>Sends a message over every fight link.</summary>
    public void Broadcast(ProtocolId id, object? message = null)
    {
        foreach (var seat in Seats)
            seat.Send(id, message);
    }
}
