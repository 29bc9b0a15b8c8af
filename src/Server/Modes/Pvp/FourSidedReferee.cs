using System.Collections.Immutable;

namespace Fernreach.Server.Modes.Pvp;

/// <summary>What the battles of four have in common: the conduct of simulated players, the knock-outs and the leavers.</summary>
public abstract class FourSidedReferee : Referee
{
    private ImmutableHashSet<Seat> Announced
    {
        get;
        set => field = Changed(value);
    } = [];

    /// <summary>Who has beaten each creature.</summary>
    private ImmutableDictionary<int, Seat> Killers
    {
        get;
        set => field = Changed(value);
    } = ImmutableDictionary<int, Seat>.Empty;

    public override int SeatCount => 4;
    public override ProtocolId ResultId => ProtocolId.E_REAL_PVP_BATTLE_RESULT_1905;

    /// <summary>Their lobbies ask for news every second, so a client that takes longer has died in the search.</summary>
    public override TimeSpan? TimeToLogIn => TimeSpan.FromSeconds(20);

    /// <summary>The sides that the clients still have on the field.</summary>
    protected IEnumerable<Seat> Present => Match.Seats.Where(seat => !Announced.Contains(seat));

    protected bool IsAnybodyPlaying => Match.Seats.Any(seat => seat.IsPlaying);

    public static int LivingOf(Seat seat) => seat.Entry.defCards.Count(card => seat.CanFight(card.id));

    public int KillsOf(Seat seat) => Killers.Values.Count(killer => killer == seat);

    public int PointsOf(Seat seat) => KillsOf(seat) + LivingOf(seat);

    /// <summary>What the seat's place adds to its score.</summary>
    public abstract int StakeOf(Seat seat);

    public override PVPActionCS Answer(SimulatedFighter fighter, IReadOnlyList<PVPActionCS> commands)
    {
        var seat = fighter.Seat;
        if (commands.Any(IsTurnEnd))
            return new()
            {
                type = (int)JxBattleActionType.TURN_END,
                cardId = seat.Fielded == null ? seat.NextInLine?.id ?? 0 : 0,
            };
        // Of equally good targets each takes the next one round the field, so that they do not all fall on one.
        return seat.IsWipedOut
            ? new() { type = (int)JxBattleActionType.DO_NOTHING }
            : fighter.Attack(Match.OpponentsOf(seat).OrderBy(other => other.Index < seat.Index));
    }

    public sealed override void Review(PVPRoundActionsSC step)
    {
        if (Match.Seats.FirstOrDefault(seat => seat.IsPlaying && IsTurnEnd(seat.Command!)) is not { } witness)
            return;
        witness.Command!.killed.ForEach(Credit);
        ReviewTurnEnd();
        // Only now is no client in the middle of a replay.
        foreach (var seat in Present.Where(LeavesTheField).ToList())
        {
            Announced = Announced.Add(seat);
            step.indexes.Add(seat.Index);
        }
    }

    protected virtual void ReviewTurnEnd() { }

    protected virtual bool LeavesTheField(Seat seat) => seat.HasLeft;

    private static bool IsTurnEnd(PVPActionCS command) => command.type == (int)JxBattleActionType.TURN_END;

    private void Credit(PVPRoundKilled kill)
    {
        var killer = Match.Seats.FirstOrDefault(seat => seat.Index == kill.killerBattleIndex);
        if (
            killer != null
            && !Killers.ContainsKey(kill.targetCardId)
            && Match
                .OpponentsOf(killer)
                .Any(foe => foe.CardOf(kill.targetCardId) != null && !foe.CanFight(kill.targetCardId))
        )
            Killers = Killers.Add(kill.targetCardId, killer);
    }
}
