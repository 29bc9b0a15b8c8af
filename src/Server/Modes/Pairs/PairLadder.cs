namespace Fernreach.Server.Modes.Pairs;

public sealed class PairLadderState() : LadderRecord("pair-ladder");

/// <summary>The standing in battles of two against two. The way into them is a room (see <see cref="Pairing"/>).</summary>
public sealed class PairLadder() : FourSidedLadder<PairLadderState>(ManySidedBattle.Pairs, TeamType.E_TYPE_TEAM_PVP)
{
    public const int MostCreatures = 4;

    public override int? MatchType => null;

    protected override SystemType Function => SystemType.E_TEAM_PVP;
    protected override RankingPanelEnum Ranking => RankingPanelEnum.CurServerDouble;
    protected override IEnumerable<LadderGrade> Grades => Tables.UserData.m_teamPvpInfoList.Select(LadderGrade.Of);
    protected override string TeamRule => "A pair duel takes a team of one to four creatures.";

    public override Referee NewReferee() => new PairReferee();

    /// <summary>The player as a room shows them. A simulated one brings a team that suits the captain's.</summary>
    public Team2PInfo Describe(Player captain)
    {
        var profile = Get<Profile>().State;
        var info = new Team2PInfo
        {
            id = Player.Id,
            name = Player.Name,
            level = profile.Level,
            model = profile.ModelName,
            rank = Place,
            score = State.Score,
            rankLevel = Grade.Level,
            winRate = WinRate,
            winTimes = State.Wins,
            totalChallengeTimes = DailyTries,
            remainingChallengeTimes = Player.IsBot ? DailyTries : TriesLeft,
            isSettlementTime = true,
        };
        info.formation.AddRange(Player.IsBot ? TeamBeside(captain) : Members);
        return info;
    }

    /// <summary>The client rebuilds its room from what it has heard before the result.</summary>
    public override void Settle(Match match, Seat seat)
    {
        Record(match, seat);
        Get<FriendlyDuels>().NoteEnd(seat);
        Get<Pairing>().Regather();
        Report(match);
    }

    /// <summary>While the server stops, the news might reach one of the two only. Their room then stays as it was before the match.</summary>
    public override void Annul(Match match, Seat seat)
    {
        base.Annul(match, seat);
        if (match.VoidReason != MatchRunner.ServerStopped)
            Get<Pairing>().Regather();
    }

    protected override bool IsTeamSize(int count) => count is >= 1 and <= MostCreatures;

    [Handles(ProtocolId.E_TEAM_PVP_SEND_MYSELF_INFO_251041)]
    [Renewed]
    private Team2PInfoSC Standing()
    {
        Get<Levels>().RequireOpen(Function);
        return new() { info = Describe(Player) };
    }

    private List<Card> TeamBeside(Player captain)
    {
        var team = captain.Get<PairLadder>().Members is [_, ..] own ? own : captain.Get<Formations>().Members();
        var entry = new PVPPlayer();
        entry.defCards.AddRange(team.Take(MostCreatures));
        return entry.defCards.Count == 0 ? [] : Get<Matchmaking>().TeamToMatch(entry, Team);
    }
}
