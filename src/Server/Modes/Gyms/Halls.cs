using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Modes.Gyms;

public sealed class HallsState() : SavedState("halls")
{
    /// <summary>0 while no hall suits the player.</summary>
    public int HallId { get; set; }

    /// <summary>The week for which the hall was assigned.</summary>
    public int Round { get; set; }

    public int PaidWinsToday { get; set; }
}

/// <summary>The element halls. Each week a player fights for the hall that suits their creatures best.</summary>
public sealed partial class Halls : Feature<HallsState>, IMatchMode
{
    private const TeamType Team = TeamType.E_TYPE_ROAD_MUSEUM_PVP;
    private const int BattleType = 4;
    private const int FirstScore = 100,
        Gain = 25,
        Loss = 10;
    private const int BotScorePerLevel = 3,
        BotScoreSpread = 60;
    private const int RefreshSeconds = 15;

    /// <summary>The first wins of a day are paid at once.</summary>
    private const int PaidWins = 3,
        WinDrop = 300119505;

    public int Pool => State.HallId;

    private int ThisRound => Round.At(Now).Number;
    private JxLocalRoadMuseum? Hall => Tables.Museums.m_RoadMuseum.Find(hall => hall.m_RoadMuseumId == State.HallId);
    private bool IsInMatch => Get<Matchmaking>().Seat?.Match.Mode == typeof(Halls);
    private bool IsOpen => Get<Profile>().State.Level >= Get<Levels>().OpeningLevel(SystemType.E_DAOGUANG_ID);
    private int Score => ScoreIn(ThisRound);

    /// <summary>The strongest of the player's creatures that may enter their hall.</summary>
    public List<Card> BestTeam()
    {
        Assign();
        return Hall is { } hall ? BestFor(hall) : [];
    }

    /// <summary>Whether a creature may fight for the player's hall. The next week's may not be assigned yet.</summary>
    public bool IsAdmitted(Card card) => Hall is { } hall && MayEnter(card, hall);

    public PVPPlayer Enter()
    {
        Get<Levels>().RequireOpen(SystemType.E_DAOGUANG_ID);
        Assign();
        var hall = Hall ?? throw new Refusal("None of your creatures can enter a hall.");
        var members = Get<Formations>().Members(Team);
        Require(
            members.TrueForAll(card => MayEnter(card, hall)),
            $"A creature in your team may not enter the {hall.m_RoadMuseumName}."
        );
        return Present(members);
    }

    public PVPPlayer? StandIn(Player person, PVPPlayer entry) =>
        person.Get<Halls>().Hall is { } hall
            ? Present(Get<Matchmaking>().TeamToMatch(entry, Team, card => MayEnter(card, hall)))
            : null;

    public void Settle(Match match, Seat seat)
    {
        // A bot may have stood in at a hall that is not its own.
        if (Player.IsBot && Call.GetPlayer(match.OpponentsOf(seat).First().PlayerId).Get<Halls>().Pool != Pool)
            return;
        int round = Round.Of(match.Day).Number;
        // The result page measures the change from the status that the client holds, and a new week has renewed that.
        if (round != ThisRound)
            Push(E_GET_ROAD_MUSEUM_INFO_1721, StatusIn(round));
        var standing = StandingIn(round) ?? Enrol(FirstScore, round);
        standing.Score = Math.Max(standing.Score + (seat.HasWon ? Gain : -Loss), 0);
        standing.Wins += seat.HasWon ? 1 : 0;
        if (Player.IsBot)
            return;

        if (seat.HasWon && State.PaidWinsToday < PaidWins)
        {
            State.PaidWinsToday += Get<Attendance>().IsOfToday(match.Day) ? 1 : 0;
            Get<Inventory>().GrantDrop(WinDrop);
        }
        // No status follows: the result page measures the change from the one that the client holds.
        var result = seat.Result(BattleType);
        result.score = standing.Score;
        Push(E_REAL_PVP_BATTLE_RESULT_1904, result);
        Push(E_GET_ROAD_MUSEUM_RANKING_INFO_1723, Ranking(State.HallId));
        // The week's prize has waited for the match.
        if (round != ThisRound)
            PayOut(round);
    }

    [Listens]
    private void Renew(NewDay _) => State.PaidWinsToday = 0;

    [Handles(E_GET_ROAD_MUSEUM_INFO_1721)]
    [Renewed]
    private GetGymInfo Status()
    {
        Assign();
        return StatusIn(ThisRound);
    }

    private GetGymInfo StatusIn(int round)
    {
        var standing = StandingIn(round);
        return new()
        {
            gymId = State.HallId,
            score = ScoreIn(round),
            winTimes = standing?.Wins ?? 0,
            ranking = PlaceOf(standing),
            titleId = BandOf(StandingIn(round - 1))?.m_TitleReward ?? 0,
            timeRule = Hall?.m_TimeInDay ?? "",
            refreshRankingsInterval = RefreshSeconds,
        };
    }

    [Handles(E_ROAD_MUSEUM_MATCH_1722)]
    private void Search(GymRequestMatchCS request)
    {
        var members = Get<Formations>().Members(Team);
        Require(
            request.fights.TrueForAll(claim => members.Contains(Get<Roster>().Owned(claim.cardId))),
            "That is not the team you have set for this contest."
        );
        Get<Matchmaking>().Search<Halls>();
    }

    [Listens]
    private void ShowTeam(ProfileViewed viewed)
    {
        if (viewed.Request.gymId == 0)
            return;
        // The profile in the halls has a line each for the arena's score and place.
        (viewed.Target.arenaScore, viewed.Target.ranking) = (Get<ArenaLadder>().State.Score, Get<ArenaLadder>().Place);
        if (Fielded() is not { Count: > 0 } team)
            return;
        viewed.Target.defCards.Clear();
        viewed.Target.defCards.AddRange(team);
    }

    /// <summary>A bot begins each week with the score of someone who has played up to its level.</summary>
    [Listens]
    private void TakePart(BotReady _)
    {
        Assign();
        if (Hall != null && StandingIn(ThisRound) == null)
            Enrol(
                FirstScore / 2 + BotScorePerLevel * Get<Profile>().State.Level + Random.Next(BotScoreSpread),
                ThisRound
            );
    }

    /// <summary>
    /// The hall stays for the week, unless the player can no longer enter it and has not fought there yet. A match that
    /// outlasts its week is still fought for that week's hall.
    /// </summary>
    private void Assign()
    {
        if (!IsOpen || IsInMatch || StandingIn(ThisRound) != null)
            return;
        if (State.Round == ThisRound && Hall is { } current && BestFor(current).Count > 0)
            return;
        var best = Tables.Museums.m_RoadMuseum.MaxBy(hall => BestFor(hall).Sum(Tables.PowerOf));
        (State.Round, State.HallId) = (ThisRound, best != null && BestFor(best).Count > 0 ? best.m_RoadMuseumId : 0);
        Get<Formations>().Readmit();

        var members = Get<Formations>().Members(Team);
        if (Hall is { } assigned && members.RemoveAll(card => !MayEnter(card, assigned)) > 0)
            Get<Formations>().Set(Team, members.ConvertAll(card => card.id));
    }

    private bool MayEnter(Card card, JxLocalRoadMuseum hall) =>
        card.level >= Formations.LowestContestLevel
        && Get<Roster>().Species(card.cardId) is var species
        && species.m_type != (int)AttrType.E_TYPE_IMPR_MAT
        && hall.Admits(species);

    private List<Card> BestFor(JxLocalRoadMuseum hall) =>
        [
            .. Get<Roster>()
                .All.Where(card => MayEnter(card, hall))
                .OrderByDescending(Tables.PowerOf)
                // Whoever sits in a nest or stays at home with a group could not be sent there.
                .Where(card => Player.IsBot || Get<Roster>().WhyNot(card, CreatureUse.Team) == null)
                .Take(FormationText.Places),
        ];

    /// <summary>The team that others see. A bot sets none, so it shows its best.</summary>
    private List<Card> Fielded() => Player.IsBot ? BestTeam() : Get<Formations>().Members(Team);

    private PVPPlayer Present(List<Card> members)
    {
        var (entry, standing) = (Get<Matchmaking>().Present(members), StandingIn(ThisRound));
        entry.defCards.ForEach(card => card.Refresh(Tables));
        (entry.score, entry.ranking, entry.pvpWinStreak) = (Score, PlaceOf(standing), standing?.Wins ?? 0);
        return entry;
    }
}
