namespace Fernreach.Server.Modes.Royal;

/// <summary>
/// Four against each other. The plain kind ends with the first team that is wiped out and goes by points; the SD kind
/// goes by who lasts longest.
/// </summary>
public sealed class RoyalReferee(bool isSD) : FourSidedReferee
{
    /// <summary>How many creatures each player brings.</summary>
    public const int Creatures = 3;

    /// <summary>By place, best first.</summary>
    private static readonly int[] Stakes = [30, 10, -5, -15];

    /// <summary>Nobody depends on a mate here, and nobody may call the match off for all at the sight of the opponents.</summary>
    public override bool BeginsWithoutLeavers => true;

    /// <summary>The player has gone while their team could still fight. Going after its last turn end is no desertion.</summary>
    public static bool HasDeserted(Seat seat) =>
        seat.HasLeft
        && !seat.IsWipedOut
        && !(seat.Command?.selfState is [_, ..] own && own.TrueForAll(card => card.hp <= 0));

    public override int StakeOf(Seat seat) => Stakes[seat.Place - 1];

    public override PVPGetBattleSC Describe(Seat viewer)
    {
        var battle = base.Describe(viewer);
        battle.teams.AddRange(battle.teams[..(viewer.Index - 1)]);
        battle.teams.RemoveRange(0, viewer.Index - 1);
        battle.dmScores.AddRange(Stakes.Select(stake => LadderRecord.Bounded(viewer.Entry.score, stake)));
        return battle;
    }

    public override void Decide()
    {
        foreach (var seat in Match.Seats.Where(seat => seat.Place == 0 && HasDeserted(seat)))
            seat.Place = SeatCount;
        var open = Ranked(Match.Seats.Where(seat => seat.Place == 0));
        if (open.Count > 1 && IsAnybodyPlaying && (isSD || !Match.Seats.Any(seat => seat.IsWipedOut)))
            return;
        foreach (var (index, seat) in open.Index())
            seat.Place = index + 1;
    }

    protected override bool LeavesTheField(Seat seat) => seat.HasLeft || (isSD && seat.IsWipedOut);

    protected override void ReviewTurnEnd()
    {
        if (isSD)
            PlaceTheFallen();
        else
            Match.Broadcast(ProtocolId.E_REAL_PVP_RANKING_10031, Rankings());
    }

    /// <summary>Counts as a client does, which shows its player's place before it hears of it. Whoever gave up is behind the fallen.</summary>
    private void PlaceTheFallen()
    {
        foreach (var seat in Present.Where(seat => seat.IsWipedOut && seat.Place == 0))
            seat.Place =
                1 + Present.Count(other => !HasDeserted(other) && (!other.IsWipedOut || other.Index < seat.Index));
    }

    private PVPBattleScoreRankingsSC Rankings()
    {
        var message = new PVPBattleScoreRankingsSC();
        foreach (var (index, seat) in Ranked(Match.Seats.Where(seat => seat.Place == 0)).Index())
            message.rankings.Add(
                new()
                {
                    battleIndex = seat.Index,
                    ranking = index + 1,
                    score = PointsOf(seat),
                }
            );
        return message;
    }

    private List<Seat> Ranked(IEnumerable<Seat> seats) =>
        [
            .. seats
                .OrderByDescending(seat => isSD ? (seat.HasLeft ? 0 : LivingOf(seat)) : PointsOf(seat))
                .ThenByDescending(seat => seat.Creatures.Sum(creature => (long)creature.hp)),
        ];
}
