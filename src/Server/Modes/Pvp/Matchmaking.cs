namespace Fernreach.Server.Modes.Pvp;

public sealed class MatchmakingState() : SavedState("matchmaking")
{
    /// <summary>The message for which the client waits, so that it can be let go after a restart of the server.</summary>
    public ProtocolId? Awaited { get; set; }

    /// <summary>How the last match ended; null once the player has heard of it.</summary>
    public byte[]? Result { get; set; }
    public ProtocolId ResultId { get; set; }
}

/// <summary>A player's way into live matches, whatever the mode.</summary>
public sealed partial class Matchmaking : Feature<MatchmakingState>
{
    private const int Withdrawn = 1;
    private const int NoMatch = 1;

    private static readonly Type[] Modes =
    [
        .. typeof(IMatchMode)
            .Assembly.GetTypes()
            .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IMatchMode))),
    ];

    /// <summary>The player's seat in a match that is not yet settled for them.</summary>
    public Seat? Seat => Live.Seats.GetValueOrDefault(Player.Id);

    public bool IsSearching => OwnSearch != null;
    public bool IsBusy => IsSearching || Seat != null;

    private LiveMatches Live => Call.InMemory<LiveMatches>();
    private Search? OwnSearch => Live.Searches.Find(search => search.Includes(Player.Id));

    /// <summary>The player with copies of these creatures, which the mode may then adjust, as it adds the standing.</summary>
    /// <param name="withTalents">Whether the player's talents count in the battle.</param>
    public PVPPlayer Present(IEnumerable<Card> team, bool withTalents = true)
    {
        var looks = Get<PublicProfile>().Brief();
        var entry = new PVPPlayer
        {
            playerId = Player.Id,
            serverId = Player.RealmId,
            name = Player.Name,
            level = looks.lv,
            modelName = looks.modelName,
            iconUrl = looks.iconUrl!,
            iconFrame = looks.iconFrame,
        };
        entry.defCards.AddRange(team.Select(card => CmdSerializer.Deserialize<Card>(CmdSerializer.Serialize(card))));
        entry.fightingCapacity = entry.defCards.Sum(Tables.PowerOf);
        if (withTalents)
            entry.talents.AddRange(Get<Potency>().Talents);
        return entry;
    }

    /// <summary>Starts a match without a search. The first player is a person; the order is that of the seats.</summary>
    public Match Start<TMode>(params Player[] players)
        where TMode : Feature, IMatchMode => Start<TMode>(Admit(typeof(TMode), players));

    /// <summary>Starts a match for teams that are already chosen.</summary>
    public Match Start<TMode>(Entrant[] entrants, long? seed = null)
        where TMode : Feature, IMatchMode => Open(typeof(TMode), entrants, seed);

    /// <summary>Lets the next command evolve this creature. Owned creatures get this from their request (3001).</summary>
    public void GrantMega(long cardId)
    {
        if (Seat is not { } seat)
            return;
        Require(seat.CardOf(cardId) != null, "That creature is not in this battle.");
        seat.Mega = (cardId, IsAnnounced: false);
    }

    /// <summary>
    /// Whoever leaves a room also leaves the match that has just come out of it. Else all would be held until it is given up.
    /// </summary>
    public void LeaveUnbegun<TMode>()
        where TMode : Feature, IMatchMode
    {
        if (Seat is { Match.HasBegun: false } seat && seat.Match.Mode == typeof(TMode))
            Call.Get<MatchRunner>().Leave(seat);
    }

    internal static IMatchMode ModeOf(Player player, Type mode) => (IMatchMode)player.Get(mode);

    /// <summary>Frees the player for another match.</summary>
    internal void Release(Seat seat)
    {
        if (Seat != seat)
            return;
        Live.Seats = Live.Seats.Remove(Player.Id);
        State.Awaited = null;
    }

    [Handles(ProtocolId.E_REAL_PVP_MATCH_1901)]
    private void Request(PVPRequestMatchCS request)
    {
        var modes = Array.ConvertAll(Modes, mode => ModeOf(Player, mode));
        var chosen = Array.Find(modes, mode => mode.Claims(request));
        if (chosen == null)
        {
            // Only a mode that claims a request may have lent the creatures that it names.
            request.fights.ForEach(claim => Get<Roster>().Owned(claim.cardId));
            chosen = Array.Find(modes, mode => mode.MatchType == request.type)
                ?? throw new Refusal("There is no such contest.");
        }
        if (chosen.PutsOff())
            return;
        var party = Admit(chosen.GetType(), [Player]);
        Require(
            request.fights.TrueForAll(claim => party[0].Entry.defCards.Exists(card => card.id == claim.cardId)),
            "That is not the team you have set for this contest."
        );
        Enqueue(chosen.GetType(), party);
    }

    [Handles(ProtocolId.E_REAL_PVP_CANCEL_MATCH_1903)]
    private PVPCancelRequestMatchSC Cancel()
    {
        Withdraw();
        return new() { state = Seat == null ? Withdrawn : 0 };
    }

    [Listens]
    private void GrantMega(MegaEvolvedInBattle evolved) => GrantMega(evolved.Card.id);

    /// <summary>A creature that is entered is held even if it has left its team since.</summary>
    [Listens]
    private void Answer(CreatureWanted wanted)
    {
        var entry = Seat?.Entry ?? OwnSearch?.Party.First(member => member.PlayerId == Player.Id).Entry;
        if (entry?.defCards.Exists(entered => entered.id == wanted.Card.id) == true)
            wanted.Hold(CreatureDuty.Match, "is entered for a match.");
    }

    [Listens]
    private void Watch(TimePassed _)
    {
        WatchResult();
        if (OwnSearch is { } search)
            Pursue(search);
        else if (Seat is { } seat)
            Call.Get<MatchRunner>().CheckClocks(seat.Match);
        else if (State.Awaited is { } awaited)
        {
            State.Awaited = null;
            if (awaited == ProtocolId.E_REAL_PVP_MATCH_RESULT_1902)
                Push(awaited, new PVPMatchResultSC { code = NoMatch });
            else if (!Player.Awaits(awaited))
                Player.PushError(awaited, MatchRunner.VoidNotice);
        }
    }

    /// <summary>A client that starts afresh is in no search and no battle. If the server has ended one meanwhile, it is told.</summary>
    [AtLogin(LoginPhase.Clock)]
    private void LeaveAll()
    {
        Withdraw();
        if (Seat is { } seat)
            Call.Get<MatchRunner>().Leave(seat);
        else if (State.Awaited is { } awaited and not ProtocolId.E_REAL_PVP_MATCH_RESULT_1902)
            Player.PushError(awaited, MatchRunner.VoidNotice);
        State.Awaited = null;
    }

    private Entrant[] Admit(Type mode, Player[] players)
    {
        var first = Person(players[0]);
        return [first, .. players.Skip(1).Select(player => player.IsBot ? Simulated(player) : Person(player))];

        Entrant Person(Player player)
        {
            Require(
                !player.Get<Matchmaking>().IsBusy,
                player == Call.Sender ? "You are already waiting for a match, or in one." : $"{player.Name} is busy."
            );
            var entry = ModeOf(player, mode).Enter();
            Require(entry.defCards.Count > 0, "A team needs at least one creature.");
            return new(entry, IsSimulated: false);
        }

        Entrant Simulated(Player player) =>
            ModeOf(player, mode).StandIn(players[0], first.Entry) is { defCards.Count: > 0 } entry
                ? new(entry, IsSimulated: true)
                : throw new Refusal($"{player.Name} has no team for this contest.");
    }

    private void RequireTime() => Require(!Live.IsClosing, "The server is about to close, so no match can begin.");

    private Match Open(Type mode, Entrant[] entrants, long? seed = null)
    {
        RequireTime();
        var people = entrants
            .Where(entrant => !entrant.IsSimulated)
            .Select(entrant => Call.GetPlayer(entrant.PlayerId));
        Require(!people.Any(person => person.Get<Matchmaking>().IsBusy), "Somebody is still in another match.");
        var match = new Match(mode, ModeOf(Player, mode).NewReferee(), entrants, Now);
        var randomSeed = seed ?? Random.Next();
        foreach (var seat in match.Seats.Where(seat => !seat.IsSimulated))
            Call.GetPlayer(seat.PlayerId).Get<Matchmaking>().Invite(seat, randomSeed);
        return match;
    }

    private void Invite(Seat seat, long seed)
    {
        var token = Secret.Create();
        Live.Seats = Live.Seats.SetItem(Player.Id, seat);
        Live.Invitations = Live.Invitations.SetItem(Secret.Digest(token), seat);
        State.Awaited = seat.Match.Referee.ResultId;
        Push(
            ProtocolId.E_REAL_PVP_MATCH_RESULT_1902,
            new PVPMatchResultSC
            {
                host = Call.HostOf(Player),
                port = Live.Port,
                token = token,
                randomSeed = seed,
            }
        );
    }
}
