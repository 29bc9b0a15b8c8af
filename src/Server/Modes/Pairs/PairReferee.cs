namespace Fernreach.Server.Modes.Pairs;

/// <summary>Two against two. A pair has lost when neither has a creature left; whoever leaves loses, whatever the mate does.</summary>
public sealed class PairReferee : FourSidedReferee
{
    private const int WinStake = 24,
        LossStake = -12;
    private const int Winner = 1,
        Loser = 2;

    /// <summary>The team that had more HP left when both last stood; it wins if they fall together.</summary>
    private int Ahead
    {
        get;
        set => field = Changed(value);
    } = 1;

    public override int TeamSize => 2;

    private IEnumerable<IGrouping<int, Seat>> Teams => Match.Seats.GroupBy(seat => seat.Team);

    public override int StakeOf(Seat seat) => seat.HasWon ? WinStake : LossStake;

    /// <summary>The room shows the first team as the opponents.</summary>
    public override PVPGetBattleSC Describe(Seat viewer)
    {
        var battle = base.Describe(viewer);
        if (viewer.Team == 1)
            battle.teams.Reverse();
        return battle;
    }

    public override void Decide()
    {
        foreach (var seat in Match.Seats.Where(seat => seat.HasLeft))
            seat.Place = Loser;
        var standing = Teams.Where(team => team.Any(seat => !seat.HasLeft && !seat.IsWipedOut)).ToList();
        if (standing.Count > 1)
        {
            // With no person left to play it out, it goes to the team that nobody has walked out of.
            Ahead = standing
                .OrderBy(team => !IsAnybodyPlaying && team.Any(seat => seat.HasLeft))
                .ThenByDescending(team => team.SelectMany(seat => seat.Creatures).Sum(creature => (long)creature.hp))
                .First()
                .Key;
            if (IsAnybodyPlaying)
                return;
        }
        int winners = standing is [var last] ? last.Key : Ahead;
        foreach (var seat in Match.Seats.Where(seat => seat.Place == 0))
            seat.Place = seat.Team == winners ? Winner : Loser;
    }
}
