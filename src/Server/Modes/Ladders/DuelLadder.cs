namespace Fernreach.Server.Modes.Ladders;

/// <summary>A ladder of live duels.</summary>
public abstract class DuelLadder<TState>(LadderMatch matchType, LadderBattle battleType, TeamType team)
    : Ladder<TState>,
        IMatchMode
    where TState : LadderRecord, new()
{
    private const int MedalsForWin = 30,
        MedalsForLoss = 10;

    public int? MatchType => (int)matchType;

    protected override TeamType Team => team;

    private Matchmaking Matchmaking => Get<Matchmaking>();

    public PVPPlayer Enter()
    {
        RequireTry();
        Require(Members.TrueForAll(IsAllowed), "A creature in your team is barred from this contest.");
        return Present(Members);
    }

    public PVPPlayer? StandIn(Player person, PVPPlayer entry)
    {
        // Measured against the creatures as they are, since a ladder may present them at another level.
        var own = new PVPPlayer();
        own.defCards.AddRange(
            person.Get<Formations>().Members(team) is { Count: > 0 } members ? members : entry.defCards
        );
        return Present(Matchmaking.TeamToMatch(own, team, IsAllowed));
    }

    public void Settle(Match match, Seat seat)
    {
        TakeTry(match.Day);
        RecordBattle(seat.HasWon, StakeAgainst(match.OpponentsOf(seat).First().Entry.score, seat.HasWon));
        var inventory = Get<Inventory>();
        if (seat.HasWon || !seat.HasLeft)
            inventory.Grant(ItemId.E_REAL_PVP_REWARD, seat.HasWon ? MedalsForWin : MedalsForLoss);

        var result = seat.Result((int)battleType);
        (result.score, result.level, result.medal) = (
            State.Score,
            Grade.Level,
            inventory.Count(ItemId.E_REAL_PVP_REWARD)
        );
        Push(ProtocolId.E_REAL_PVP_BATTLE_RESULT_1904, result);
    }

    public void Annul(Match match, Seat seat) => PayWhatIsDue();

    /// <summary>
    /// After the result, whose page takes the standing that the client holds as the one from before the match, and after both
    /// scores have changed, by which the places go.
    /// </summary>
    [Listens]
    protected void ShowPlace(MatchSettled settled)
    {
        if (settled.Match.Mode == GetType())
            SendStanding();
    }

    public virtual bool IsAllowed(Card card) => true;

    protected abstract void SendStanding();

    /// <summary>Changes the copy of a team to what counts on this ladder.</summary>
    protected virtual void Adjust(PVPPlayer entry) { }

    private PVPPlayer Present(List<Card> members)
    {
        var entry = Matchmaking.Present(members);
        Adjust(entry);
        return WithStanding(entry);
    }
}
