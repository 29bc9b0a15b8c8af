/*
 * Puts live battles of four onto the common ladder rules. Enter and StandIn check the size of a
 * team and present it with the player's standing; Settle then records the seat's own battle and
 * reports the match. A derived ladder supplies the referee and the size rule, and can override
 * Settle to call Record and Report at different moments.
 */
namespace Fernreach.Server.Modes.Ladders;

/// <summary>A ladder of live battles of four.</summary>
public abstract class FourSidedLadder<TState>(ManySidedBattle battleType, TeamType team) : Ladder<TState>, IMatchMode
    where TState : LadderRecord, new()
{
    private const int Won = 1,
        Lost = 2,
        LostByLeaving = 1;

    public abstract int? MatchType { get; }

    protected override TeamType Team => team;

    /// <summary>What a team must be, said to a player whose team is not.</summary>
    protected abstract string TeamRule { get; }

    public abstract Referee NewReferee();

    public virtual bool PutsOff() => false;

    public PVPPlayer Enter()
    {
        RequireTry();
        Require(IsTeamSize(Members.Count), TeamRule);
        return WithStanding(Get<Matchmaking>().Present(Members));
    }

    public PVPPlayer? StandIn(Player person, PVPPlayer entry) =>
        Get<Matchmaking>().TeamToMatch(entry, team) is var cards && IsTeamSize(cards.Count)
            ? WithStanding(Get<Matchmaking>().Present(cards))
            : null;

    public virtual void Settle(Match match, Seat seat)
    {
        Record(match, seat);
        Report(match);
    }

    public virtual void Annul(Match match, Seat seat) => PayWhatIsDue();

    protected void Record(Match match, Seat seat)
    {
        // The try comes first: on a new day it pays what an earlier day earned while the old score
        // still stands, and it sets the day and dues that RecordBattle checks.
        TakeTry(match.Day);
        RecordBattle(seat.HasWon, ((FourSidedReferee)match.Referee).StakeOf(seat));
    }

    /// <summary>Tells the player of all who have a place by now, best first.</summary>
    protected void Report(Match match)
    {
        var referee = (FourSidedReferee)match.Referee;
        var result = new PVPBattleResult2 { battleType = (int)battleType };
        result.items.AddRange(
            match
                .Seats.Where(other => other.Place > 0)
                .OrderBy(other => other.Place)
                .Select(other => ItemOf(other, referee))
        );
        Push(ProtocolId.E_REAL_PVP_BATTLE_RESULT_1905, result);
    }

    protected abstract bool IsTeamSize(int count);

    private PVPBattleResultItem ItemOf(Seat seat, FourSidedReferee referee)
    {
        // The entry still holds the score from before the match, so the gain is worked out anew.
        // At 805 with a stake of -12, the floor of 800 leaves -5. The grade shown goes by score
        // alone, without the place that Grade also asks for.
        var (entry, gain) = (seat.Entry, LadderRecord.Bounded(seat.Entry.score, referee.StakeOf(seat)));
        return new()
        {
            serverId = entry.serverId,
            playerId = entry.playerId,
            name = entry.name,
            level = entry.level,
            iconUrl = entry.iconUrl,
            iconFrame = entry.iconFrame,
            index = seat.Index,
            result = seat.HasWon ? Won : Lost,
            loseCause = seat.HasLeft ? LostByLeaving : 0,
            score = entry.score,
            gainScore = gain,
            dan = Grades.Last(grade => grade.MinScore <= entry.score + gain).Level,
            killedNum = referee.KillsOf(seat),
            livingNum = FourSidedReferee.LivingOf(seat),
            battleScore = referee.PointsOf(seat),
        };
    }
}
