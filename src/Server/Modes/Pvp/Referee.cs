namespace Fernreach.Server.Modes.Pvp;

/// <summary>The shape of one match and its end. It judges by the clients' snapshots and knows no battle rule.</summary>
public abstract class Referee : LiveState
{
    public Match Match
    {
        get;
        internal set => field = Changed(value);
    } = null!;

    public abstract int SeatCount { get; }

    /// <summary>Seats next to each other form a team of this many.</summary>
    public virtual int TeamSize => 1;

    /// <summary>How long a person may take to log in, if that is less than the time to join.</summary>
    public virtual TimeSpan? TimeToLogIn => null;

    /// <summary>Whether a person who is gone before the first round has merely left; otherwise the match is void.</summary>
    public virtual bool BeginsWithoutLeavers => false;

    /// <summary>The message for which the clients wait at the end; an error under it tells of a void match.</summary>
    public abstract ProtocolId ResultId { get; }

    /// <summary>Who takes part (10011), as one seat is to be told.</summary>
    public virtual PVPGetBattleSC Describe(Seat viewer)
    {
        var battle = new PVPGetBattleSC();
        foreach (var mates in Match.Seats.GroupBy(seat => seat.Team))
        {
            battle.teams.Add(new());
            battle.teams[^1].players.AddRange(mates.Select(seat => seat.Entry));
        }
        return battle;
    }

    /// <summary>Why the people's commands of one step cannot belong to the same battle; null if they can.</summary>
    public virtual string? Objection(IReadOnlyList<PVPActionCS> commands) => null;

    /// <summary>A simulated player's command in a step, given those of the people. The snapshots are up to date.</summary>
    public abstract PVPActionCS Answer(SimulatedFighter fighter, IReadOnlyList<PVPActionCS> commands);

    /// <summary>Sees a step before it goes out, while each seat still holds its command, and may add to it.</summary>
    public virtual void Review(PVPRoundActionsSC step) { }

    /// <summary>
    /// Gives a place to every seat whose outcome is certain; called after each step, report and departure. Once no
    /// person is left playing, all must have one.
    /// </summary>
    public abstract void Decide();
}
