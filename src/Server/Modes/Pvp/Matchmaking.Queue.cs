namespace Fernreach.Server.Modes.Pvp;

// People are paired first; after a short wait simulated players take the seats that are left.
public sealed partial class Matchmaking
{
    public static readonly TimeSpan WaitForPeople = TimeSpan.FromSeconds(5);

    /// <summary>A search that nobody at all can meet fails after this long.</summary>
    private static readonly TimeSpan LongestSearch = TimeSpan.FromSeconds(60);
    private static readonly TimeSpan AbandonedAfter = TimeSpan.FromSeconds(15);

    /// <summary>A simulated opponent is drawn from this many of the closest in strength, for variety.</summary>
    private const int Shortlist = 3;

    /// <summary>Starts a search for the player, and for mates (people or simulated) who are to be on the same team.</summary>
    public void Search<TMode>(params Player[] mates)
        where TMode : Feature, IMatchMode => Enqueue(typeof(TMode), Admit(typeof(TMode), [Player, .. mates]));

    /// <summary>Ends the search that the player is part of, if any, and tells the mates.</summary>
    public void Withdraw()
    {
        if (OwnSearch is not { } search)
            return;
        foreach (var mate in Dequeue(search).Where(member => member != Player))
            mate.Push(ProtocolId.E_REAL_PVP_CANCEL_MATCH_1903, new PVPCancelRequestMatchSC { state = Withdrawn });
    }

    /// <summary>
    /// A simulated player's own creatures for a match with a person: no more than the person brings, and of those that
    /// the mode's team allows, for each of the person's creatures the one nearest in strength.
    /// </summary>
    public List<Card> TeamToMatch(PVPPlayer entry, TeamType type, Func<Card, bool>? isAllowed = null)
    {
        var free = Get<Roster>()
            .All.Where(card => Formations.IsOldEnough(card, type) && isAllowed?.Invoke(card) != false)
            .ToList();
        List<Card> team = [];
        foreach (var power in entry.defCards.Select(Tables.PowerOf).OrderDescending().Take(free.Count).ToArray())
        {
            team.Add(free.MinBy(card => Math.Abs(Tables.PowerOf(card) - power))!);
            free.Remove(team[^1]);
        }
        return team;
    }

    /// <summary>Ends a search that has found nobody.</summary>
    internal void GiveUp(Search search) =>
        Dequeue(search)
            .ForEach(person =>
                person.Push(ProtocolId.E_REAL_PVP_MATCH_RESULT_1902, new PVPMatchResultSC { code = NoMatch })
            );

    private void Enqueue(Type mode, Entrant[] party)
    {
        RequireTime();
        var search = new Search(mode, ModeOf(Player, mode).Pool, party, Now);
        Live.Searches = Live.Searches.Add(search);
        foreach (var person in PeopleOf(search))
            person.Get<Matchmaking>().State.Awaited = ProtocolId.E_REAL_PVP_MATCH_RESULT_1902;
    }

    private List<Player> Dequeue(Search search)
    {
        Live.Searches = Live.Searches.Remove(search);
        var people = PeopleOf(search);
        people.ForEach(person => person.Get<Matchmaking>().State.Awaited = null);
        return people;
    }

    private List<Player> PeopleOf(Search search) =>
        [.. search.Party.Where(member => !member.IsSimulated).Select(member => Call.GetPlayer(member.PlayerId))];

    private void Pursue(Search search)
    {
        if (search.Party[0].PlayerId != Player.Id)
            return;
        search.LastTick = Now;
        // The clock has been put back.
        if (search.Began > Now)
            search.Began = Now;
        var referee = ModeOf(Player, search.Mode).NewReferee();
        var teams = Enumerable.Range(0, referee.SeatCount / referee.TeamSize).Select(_ => new List<Entrant>()).ToList();
        List<Search> met = [];
        foreach (var other in Live.Searches.Where(other => CanMeet(search, other)).Prepend(search))
        {
            if (teams.Find(team => team.Count + other.Party.Length <= referee.TeamSize) is not { } team)
                continue;
            team.AddRange(other.Party);
            met.Add(other);
        }

        var vacant = referee.SeatCount - teams.Sum(team => team.Count);
        if (vacant > 0 && Now - search.Began < WaitForPeople)
            return;
        var standIns = new Queue<Entrant>(StandIns(search, vacant, [.. teams.SelectMany(team => team)]));
        if (standIns.Count < vacant)
        {
            if (Now - search.Began > LongestSearch)
                GiveUp(search);
            return;
        }
        foreach (var team in teams)
        {
            while (team.Count < referee.TeamSize)
                team.Add(standIns.Dequeue());
        }
        met.ForEach(other => Dequeue(other));
        Open(search.Mode, [.. teams.SelectMany(team => team)]);
    }

    private bool CanMeet(Search search, Search other) =>
        other != search
        && (other.Mode, other.Pool) == (search.Mode, search.Pool)
        && Now - other.LastTick < AbandonedAfter;

    private IEnumerable<Entrant> StandIns(Search search, int count, Entrant[] seated)
    {
        if (count == 0)
            return [];
        var entry = search.Party[0].Entry;
        var nearest = Call.Get<Population>()
            .In(Player.RealmId)
            .Where(player => !Array.Exists(seated, other => other.PlayerId == player.Id))
            .Select(player => ModeOf(player, search.Mode).StandIn(Player, entry))
            .OfType<PVPPlayer>()
            .Where(standIn => standIn.defCards.Count > 0)
            .OrderBy(standIn => Distance(standIn, entry))
            .Take(count + Shortlist - 1)
            .ToArray();
        Random.Shuffle(nearest);
        return nearest.Take(count).Select(standIn => new Entrant(standIn, IsSimulated: true));
    }

    /// <summary>How far two teams are apart where they differ most. By the sum, one giant and two dwarfs would meet three dwarfs.</summary>
    private int Distance(PVPPlayer entry, PVPPlayer other)
    {
        var (powers, others) = (Powers(entry), Powers(other));
        return Enumerable
            .Range(0, Math.Max(powers.Length, others.Length))
            .Max(place => Math.Abs(powers.ElementAtOrDefault(place) - others.ElementAtOrDefault(place)));

        int[] Powers(PVPPlayer team) => [.. team.defCards.Select(Tables.PowerOf).OrderDescending()];
    }
}
