/*
 * Ranks the players of a hall within a realm for one round, and mails the reward for their place
 * when it is over. The end of a round reaches PayOut through EndWeek, which waits while a match is
 * on; Settle calls PayOut too, for a match that outlasted its round. Places are not stored:
 * PlaceOf counts them from the HallStanding rows, and BandAt turns a place into a reward band.
 */
namespace Fernreach.Server.Modes.Gyms;

/// <summary>A hall's week has ended in the middle of a match for it, which still counts.</summary>
[Stored("hall-prize-due")]
public sealed record HallPrizeDue(int Round) : Deadline;

// The week's rankings, and what a place earns when the week ends. Titles are worn for the week after.
public sealed partial class Halls
{
    private const int Listed = 30;
    private static readonly TimeSpan BetweenLooks = TimeSpan.FromMinutes(1);

    private RowList<HallStanding> Rows => Call.Rows<HallStanding>();

    [Handles(ProtocolId.E_GET_ROAD_MUSEUM_RANKING_INFO_1723)]
    [Renewed]
    private GymRankingsSC List(GymRankingsCS request)
    {
        Require(
            Tables.Museums.m_RoadMuseum.Exists(hall => hall.m_RoadMuseumId == request.gymId),
            "There is no such hall."
        );
        return Ranking(request.gymId);
    }

    [Listens]
    private void EndWeek(RoundEnded ended) => EndWeek(new HallPrizeDue(ended.Number));

    [Listens]
    private void EndWeek(HallPrizeDue due)
    {
        // Settle may still change the score, so the deadline is set anew until the match is over.
        if (IsInMatch)
            Player.Deadlines.Set(due, Now + BetweenLooks);
        else
            PayOut(due.Round);
    }

    private void PayOut(int round)
    {
        // This clears old rows of all players. When round 10 is paid, 9 and 10 stay and 8 goes,
        // because StatusIn reads the round before its own for the title.
        Rows.Where(row => row.Round < round - 1).RemoveAll();
        if (StandingIn(round) is not { } standing || BandOf(standing) is not { } band || Player.IsBot)
            return;
        // Both the deadline and Settle can bring the same round here, and mail goes out only when
        // Award returns true.
        if (!Get<EventCalendar>().Award(round, "halls"))
            return;
        var title = Tables.UserData.m_TitleInfoList.Find(row => row.m_TitleId == band.m_TitleReward);
        Get<Mailbox>()
            .Send(
                $"{band.m_Name}: weekly reward",
                $"You ended the week in place {PlaceOf(standing)}, with a score of {standing.Score}."
                    + (
                        title == null
                            ? " Well fought!"
                            : $" For the week that follows you bear the title {title.m_TitleName}."
                    ),
                Get<Inventory>().Roll(band.m_WeekReward)
            );
    }

    /// <summary>The best, and then the player's own entry if it is not among them.</summary>
    private GymRankingsSC Ranking(int hallId)
    {
        var reply = new GymRankingsSC { gymId = hallId };
        foreach (var (index, standing) in Best(ThisRound, hallId, Listed).Index())
            reply.itmes.Add(Call.GetPlayer(standing.PlayerId).Get<Halls>().Describe(hallId, standing.Score, index + 1));
        // In a hall other than their own the player is shown with score 0 and place 0; in their
        // own, before a first battle, with FirstScore and place 0.
        if (!reply.itmes.Exists(entry => entry.pinfo!.id == Player.Id))
            reply.itmes.Add(
                hallId == State.HallId
                    ? Describe(hallId, Score, PlaceOf(StandingIn(ThisRound)))
                    : Describe(hallId, 0, 0)
            );
        return reply;
    }

    private RankingsItem Describe(int hallId, int score, int place)
    {
        var entry = new RankingsItem
        {
            ranking = place,
            pinfo = Get<PublicProfile>().Summary(),
            serverId = Player.RealmId,
            gymScore = score,
            gymTitleId = BandAt(hallId, place)?.m_TitleReward ?? 0,
        };
        entry.defCards.AddRange(Fielded());
        return entry;
    }

    /// <summary>
    /// Callers first check that StandingIn finds nothing for the round, which keeps it to one row
    /// per player and round.
    /// </summary>
    private HallStanding Enrol(int score, int round)
    {
        Get<EventCalendar>().TakePart();
        State.Round = round;
        var standing = new HallStanding
        {
            Round = round,
            RealmId = Player.RealmId,
            HallId = State.HallId,
            PlayerId = Player.Id,
            Score = score,
        };
        Rows.Add(standing);
        return standing;
    }

    private int ScoreIn(int round) => StandingIn(round)?.Score ?? FirstScore;

    private HallStanding? StandingIn(int round) =>
        Rows.Where(row => row.PlayerId == Player.Id && row.Round == round).FirstOrDefault();

    private RowQuery<HallStanding> Rivals(int round, int hallId) =>
        Rows.Where(row => row.Round == round && row.RealmId == Player.RealmId && row.HallId == hallId);

    /// <summary>Of two equal scores, that of the earlier entrant ranks higher.</summary>
    private List<HallStanding> Best(int round, int hallId, int count) =>
        Rivals(round, hallId).OrderByDescending(row => row.Score).OrderBy(row => row.Id).Take(count).ToList();

    /// <summary>
    /// The own row is counted too, so the best is 1, and 0 means no standing. With scores 150, 125
    /// and 125, the later of the equal two is third.
    /// </summary>
    private int PlaceOf(HallStanding? own) =>
        own == null
            ? 0
            : Rivals(own.Round, own.HallId)
                .Where(other => other.Score > own.Score || (other.Score == own.Score && other.Id <= own.Id))
                .Count();

    private JxLocalRoadMuseumReward? BandOf(HallStanding? standing) =>
        standing == null ? null : BandAt(standing.HallId, PlaceOf(standing));

    /// <summary>
    /// The first band that reaches the place wins, so a hall's bands must be listed from the top.
    /// With limits 1, 10 and 50, place 7 gets the second and place 51 none. Place 0 is ruled out,
    /// or it would match the first.
    /// </summary>
    private JxLocalRoadMuseumReward? BandAt(int hallId, int place) =>
        Tables.Museums.m_RoadMuseumReward.Find(band =>
            band.m_RoadMuseumId == hallId && place > 0 && place <= band.m_RankNeed
        );
}
