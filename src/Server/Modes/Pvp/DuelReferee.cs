namespace Fernreach.Server.Modes.Pvp;

/// <summary>One against one.</summary>
public sealed class DuelReferee : Referee
{
    /// <summary>The move id of a switch that follows a faint.</summary>
    private const int AfterFaint = -2;
    private const int ReportedLoss = 2;

    /// <summary>Who had more HP left when both last stood; that side wins if the last two creatures fall together.</summary>
    private Seat? Ahead
    {
        get;
        set => field = Changed(value);
    }

    private enum Phase
    {
        Choice,
        Replacement,
        TurnEnd,
    }

    public override int SeatCount => 2;
    public override ProtocolId ResultId => ProtocolId.E_REAL_PVP_BATTLE_RESULT_1904;

    public override string? Objection(IReadOnlyList<PVPActionCS> commands) =>
        commands.Select(PhaseOf).Distinct().ToList() is [var one, var other] ? $"{one} was met with {other}" : null;

    public override PVPActionCS Answer(SimulatedFighter fighter, IReadOnlyList<PVPActionCS> commands)
    {
        var seat = fighter.Seat;
        return PhaseOf(commands[0]) switch
        {
            Phase.TurnEnd => new() { type = (int)JxBattleActionType.TURN_END },
            Phase.Replacement => new()
            {
                type = (int)JxBattleActionType.CHANGE_RB,
                skillId = AfterFaint,
                cardId = seat.Fielded == null ? seat.NextInLine?.id ?? 0 : 0,
            },
            _ => fighter.Attack(Match.OpponentsOf(seat)),
        };
    }

    public override void Review(PVPRoundActionsSC step)
    {
        if (!Match.Seats.Any(seat => seat.IsWipedOut))
            Ahead = Match.Seats.MaxBy(seat => seat.Creatures.Sum(creature => (long)creature.hp));
    }

    public override void Decide()
    {
        // A beaten side has not lost until a client has played the battle to its end, or the result would cut it short.
        if (!Match.Seats.Any(seat => seat.HasLeft || seat.Report != null))
            return;
        var loser = Match.Seats.Where(seat => seat.IsWipedOut).ToList() switch
        {
            [var beaten] => beaten,
            [var first, var second] => Ahead == second ? first : second,
            _ => Match.Seats.FirstOrDefault(seat => seat.HasLeft || seat.Report?.result == ReportedLoss),
        };
        if (loser == null)
            return;
        foreach (var seat in Match.Seats)
            seat.Place = seat == loser ? 2 : 1;
    }

    private static Phase PhaseOf(PVPActionCS command) =>
        (JxBattleActionType)command.type switch
        {
            JxBattleActionType.TURN_END => Phase.TurnEnd,
            JxBattleActionType.CHANGE_RB when command.skillId == AfterFaint => Phase.Replacement,
            _ => Phase.Choice,
        };
}
