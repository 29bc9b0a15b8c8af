namespace Fernreach.Server.Modes.Ladders;

/// <summary>What a player has achieved on one ladder.</summary>
public abstract class LadderRecord(string name) : SavedState(name)
{
    public const int LowestScore = 800;

    public int Score { get; set; } = 1000;
    public int Battles { get; set; }
    public int Wins { get; set; }

    /// <summary>The day of the last battle, to which <see cref="TriesUsed"/> and the rewards that are due belong.</summary>
    public DateOnly LastFought { get; set; }
    public int TriesUsed { get; set; }
    public bool IsDailyDue { get; set; }
    public bool IsMonthlyDue { get; set; }

    /// <summary>What a stake really does to a score.</summary>
    public static int Bounded(int score, int stake) => Math.Max(stake, LowestScore - score);
}

/// <summary>
/// A contest with a score, grades, a ranking and daily tries. A day or a month in which the player fought earns the
/// reward of the grade that they hold at its end.
/// </summary>
public abstract class Ladder<TState> : Feature<TState>
    where TState : LadderRecord, new()
{
    private const int EvenGain = 24,
        EvenLoss = 12;

    /// <summary>The stake moves by a point for every so many points between the two scores, up to a limit.</summary>
    private const int GapPerPoint = 25,
        MostShift = 8;
    private const int BotScorePerLevel = 16,
        BotScoreSpread = 150;

    public int Place => Get<Standings>().PlaceIn(Ranking);
    public int TriesLeft => Math.Max(DailyTries - (State.LastFought == Today ? State.TriesUsed : 0), 0);

    /// <summary>The highest grade whose score and place the player has.</summary>
    public LadderGrade Grade =>
        Grades.LastOrDefault(grade =>
            Reaches(grade) && (grade.RankNeeded == 0 || (Place is > 0 and var place && place <= grade.RankNeeded))
        ) ?? Grades.First();

    protected abstract SystemType Function { get; }
    protected abstract RankingPanelEnum Ranking { get; }
    protected abstract TeamType Team { get; }
    protected abstract IEnumerable<LadderGrade> Grades { get; }
    protected virtual int DailyTries => 10;
    protected virtual bool IsInMatch => Get<Matchmaking>().Seat?.Match.Mode == GetType();
    protected int WinRate => State.Battles == 0 ? 0 : 100 * State.Wins / State.Battles;
    protected List<Card> Members => Get<Formations>().Members(Team);
    protected DateOnly Today => DateOnly.FromDateTime(Now.DateTime);

    /// <summary>What a battle against someone with this score adds; negative for a loss.</summary>
    public int StakeAgainst(int score, bool isWin) =>
        (isWin ? EvenGain : -EvenLoss) + Math.Clamp((score - State.Score) / GapPerPoint, -MostShift, MostShift);

    protected virtual bool Reaches(LadderGrade grade) => State.Score >= grade.MinScore;

    protected T Describe<T>()
        where T : ILadderStanding, new() =>
        new()
        {
            ranking = Place,
            score = State.Score,
            level = Grade.Level,
            winRate = WinRate,
            winTimes = State.Wins,
            totalChallengeTimes = DailyTries,
            remainingChallengeTimes = TriesLeft,
            isSettlementTime = true,
        };

    /// <summary>Completes the player's entry for a live match, with its creatures at full strength.</summary>
    protected PVPPlayer WithStanding(PVPPlayer entry)
    {
        entry.defCards.ForEach(card => card.Refresh(Tables));
        entry.fightingCapacity = entry.defCards.Sum(Tables.PowerOf);
        (entry.score, entry.ranking, entry.pvpLevel) = (State.Score, Place, Grade.Level);
        entry.vipLevel = Get<VipStanding>().Level;
        return entry;
    }

    /// <summary>Refuses a player who is too low or has used up the day's tries.</summary>
    protected void RequireTry()
    {
        Get<Levels>().RequireOpen(Function);
        Require(TriesLeft > 0, "You have no matches left today.");
    }

    /// <param name="day">The day on which the battle began. One that goes over midnight leaves the new day's tries alone.</param>
    protected void TakeTry(DateOnly day)
    {
        var last = State.LastFought;
        if (day < last)
            return;
        if (day > last)
            PayWhatIsDue();
        State.TriesUsed = day == last ? State.TriesUsed + 1 : 1;
        State.LastFought = day;
        // What a day or a month earns is paid once, and may have been by now.
        State.IsDailyDue |= day > last && !Player.IsBot;
        State.IsMonthlyDue |= (day.Year, day.Month) != (last.Year, last.Month) && !Player.IsBot;
    }

    /// <returns>By how much the score has really changed.</returns>
    protected int RecordBattle(bool isWin, int stake)
    {
        int before = State.Score;
        State.Battles++;
        State.Wins += isWin ? 1 : 0;
        State.Score += LadderRecord.Bounded(before, stake);
        Get<Standings>().Record(Ranking, State.Score);
        // The day may have ended during the battle.
        PayWhatIsDue();
        return State.Score - before;
    }

    /// <summary>Whoever is looked up in this ranking shows the team that they bring to it.</summary>
    [Listens]
    protected void ShowTeam(ProfileViewed viewed)
    {
        if (viewed.Request.rankingsType != (int)Ranking || viewed.Request.isFairFight)
            return;
        viewed.Target.pvpScore = State.Score;
        if (Members is not { Count: > 0 } members)
            return;
        viewed.Target.defCards.Clear();
        viewed.Target.defCards.AddRange(members);
    }

    /// <summary>Everybody has a score, also before their first match.</summary>
    [Listens]
    protected void TellScore(UnrankedScoreAsked asked)
    {
        if (asked.Type == Ranking)
            asked.Score = State.Score;
    }

    /// <summary>A match under way still counts for the day that has just ended, so its reward waits.</summary>
    [Listens]
    protected void PayOut(NewDay _)
    {
        if (!IsInMatch)
            PayWhatIsDue();
    }

    /// <summary>A bot begins with the score of someone who has played up to its level.</summary>
    [Listens]
    protected void Enrol(BotReady _)
    {
        if (Place > 0)
            return;
        State.Score =
            LadderRecord.LowestScore + BotScorePerLevel * Get<Profile>().State.Level + Random.Next(BotScoreSpread);
        // As if it had won every other battle to get there, or lost them all.
        int steps = (State.Score - new TState().Score) / (EvenGain - EvenLoss);
        (State.Wins, State.Battles) = steps > 0 ? (steps, 2 * steps) : (0, -steps);
        Get<Standings>().Record(Ranking, State.Score);
    }

    protected void PayWhatIsDue()
    {
        if (State.IsDailyDue && Today > State.LastFought)
        {
            State.IsDailyDue = false;
            Mail("daily", "day", Grade.DailyDrop);
        }
        if (State.IsMonthlyDue && Today.AddDays(1 - Today.Day) > State.LastFought)
        {
            State.IsMonthlyDue = false;
            Mail("monthly", "month", Grade.MonthlyDrop);
        }
    }

    private void Mail(string kind, string period, int dropId)
    {
        var contest = Tables.Personality.m_localSystemActiveInfoList.First(row => row.m_systemType == (int)Function);
        Get<Mailbox>()
            .Send(
                $"{contest.m_systemName}: {kind} reward",
                $"You ended the {period} in the grade {Grade.Name}, with a score of {State.Score}. Well fought!",
                Get<Inventory>().Roll(dropId)
            );
    }
}
