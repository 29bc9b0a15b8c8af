/*
 * Runs the league's duels, in which players bring creatures lent by LeagueTeam and climb grades by
 * stars. Enter or StandIn presents the team, and Settle counts the match, moves the stars, records
 * the ranking and sends the result with the new state. The counts kept here are shared with
 * LeagueRewards, which judges its tasks by them and moves them on at a new day. Grades count from
 * 1, so the table row of a grade is at Grade - 1.
 */
namespace Fernreach.Server.Modes.League;

public sealed class LeagueState() : SavedState("league")
{
    public int Grade { get; set; } = 1;
    public int Stars { get; set; }
    /// <summary>
    /// Does not fall with Grade, so a reward once earned can still be claimed after losses.
    /// </summary>
    public int BestGrade { get; set; } = 1;
    public int MatchesToday { get; set; }
    public int WinsToday { get; set; }

    /// <summary>The counts of the day before, to which a match that has outlasted it still adds.</summary>
    public int MatchesBefore { get; set; }
    public int WinsBefore { get; set; }
}

/// <summary>Duels between lent teams. A win earns a star and a loss costs one; a full row of stars is the next grade.</summary>
public sealed class LeagueMatches : Feature<LeagueState>, IMatchMode
{
    /// <summary>The ranking holds grade and stars as one figure.</summary>
    private const int GradeWorth = 100_000;

    private const int BotLevelsPerStar = 3;

    private LeagueTeam Team => Get<LeagueTeam>();

    private List<JxLocalFairBattleRankRewards> Grades => Tables.FairBattle.m_rankRewards;

    private int MatchesLeft => Math.Max(Tables.FairBattle.m_baseInfo[0].m_battleTimes - State.MatchesToday, 0);

    /// <summary>
    /// Reads the row of the present grade, so its value changes as soon as Grade does.
    /// </summary>
    private int StarsNeeded => Grades[State.Grade - 1].m_needStar;

    /// <summary>The fair ladder has the same match type; only the creatures tell the two apart.</summary>
    public bool Claims(PVPRequestMatchCS request) =>
        request.type == (int)LadderMatch.Fair
        && request.fights.Exists(claim => Team.Members.Exists(card => card.id == claim.cardId));

    public PVPPlayer Enter()
    {
        Require(MatchesLeft > 0, "You have no matches left today.");
        return Get<Matchmaking>().Present(Team.Members, withTalents: false);
    }

    /// <summary>
    /// Draws a team if there is none yet, and brings no more creatures than the given entry has.
    /// </summary>
    public PVPPlayer StandIn(Player person, PVPPlayer entry)
    {
        if (Team.Members.Count == 0)
            Team.DrawAtRandom();
        return Get<Matchmaking>().Present(Team.Members.Take(entry.defCards.Count), withTalents: false);
    }

    public void Settle(Match match, Seat seat)
    {
        // A match that began on an earlier day must not use up today's matches, so it goes to the
        // day before through CountLate. For a simulated seat it is not counted at all, though the
        // stars below still move.
        if (Get<Attendance>().IsOfToday(match.Day))
        {
            State.MatchesToday++;
            State.WinsToday += seat.HasWon ? 1 : 0;
        }
        else if (!seat.IsSimulated)
            Get<LeagueRewards>().CountLate(seat.HasWon);
        if (seat.HasWon)
            GainStar();
        else
            LoseStar();
        Rank();
        if (seat.IsSimulated)
            Team.DrawAtRandom();
        Push(ProtocolId.E_REAL_PVP_BATTLE_RESULT_1904, seat.Result((int)LadderBattle.Fair));
        Push(ProtocolId.E_FairBattle_253001, Describe());
    }

    [Handles(ProtocolId.E_FairBattle_253001)]
    [Renewed]
    private FairFightInfoSC Describe()
    {
        var info = new FairFightInfoSC
        {
            rank = State.Grade,
            stars = State.Stars,
            cardLv = Tables.TypedValue(TypedConstant.LentLevel)!.Number,
            matchNum = MatchesLeft,
            isOpen = true,
        };
        info.cardIds.AddRange(Team.Regulars.Except(Team.Members.Select(card => card.cardId)));
        info.freeCardIds.AddRange(Team.Guests);
        info.fightCards.AddRange(Team.Formation);
        return info;
    }

    [Listens]
    private void AddRanking(StandingsAsked asked)
    {
        var list = Get<Standings>().Describe(RankingPanelEnum.League);
        list.type = (int)RankingPanelEnum.FairBattle;
        // Splits the figure that Rank stores: 300,002 becomes grade 3 and 2 stars. Anything below
        // 100,000 is raised to it and shows as grade 1 without stars.
        foreach (var entry in list.rankingItems)
            (entry.rankScore, entry.rankScore1) = Math.DivRem(Math.Max(entry.pvpScore, GradeWorth), GradeWorth);
        asked.Lists.Add(list);
    }

    /// <summary>A bot begins with the stars of someone who has played up to its level.</summary>
    [Listens]
    private void Enrol(BotReady _)
    {
        if (Get<Standings>().PlaceIn(RankingPanelEnum.League) > 0)
            return;
        // A bot of level 20 gets 20 / 3 = 6 stars, added one at a time so that they carry it
        // through the grades. The check of its place above keeps a ranked bot from gaining them
        // again.
        for (int stars = Get<Profile>().State.Level / BotLevelsPerStar; stars > 0; stars--)
            GainStar();
        Rank();
    }

    private void GainStar()
    {
        // If a grade needs 3 stars, the third moves the player up with none. In the last grade
        // there is nowhere to go, so stars pile up beyond the need and still raise the ranking.
        if (++State.Stars < StarsNeeded || State.Grade == Grades.Count)
            return;
        (State.Grade, State.Stars) = (State.Grade + 1, 0);
        State.BestGrade = Math.Max(State.BestGrade, State.Grade);
    }

    private void LoseStar()
    {
        if (State.Stars > 0)
            State.Stars--;
        else if (State.Grade > 1)
        {
            // The grade must drop first, because StarsNeeded then reads the lower row. If that
            // needs 3, the player lands on 2 and one win leads back up. In grade 1 without stars a
            // loss costs nothing.
            State.Grade--;
            State.Stars = StarsNeeded - 1;
        }
    }

    private void Rank() => Get<Standings>().Record(RankingPanelEnum.League, State.Grade * GradeWorth + State.Stars);
}
