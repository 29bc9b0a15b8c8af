namespace Fernreach.Server.Economy.Activities;

public sealed class EventCalendarState() : SavedState("event-calendar")
{
    /// <summary>The number of the last round in which the player was seen.</summary>
    public int Round { get; set; }
    public Dictionary<Audience, DateOnly> Joined { get; set; } = [];

    /// <summary>The latest prizes for places in a round's rankings.</summary>
    public List<RoundPrize> Prizes { get; set; } = [];
}

public sealed record RoundPrize(int Round, string Ranking);

/// <summary>
/// What runs when, and for whom. Nothing has a fixed date: an activity runs always, or from the day on which the player
/// joined its audience, or in weekly rounds.
/// </summary>
public sealed class EventCalendar : Feature<EventCalendarState>
{
    public const int SeasonedLevel = 20;
    private const int BramsTask = 130100080;
    private const int PrizesRemembered = 30;

    public DateOnly Today => DateOnly.FromDateTime(Now.DateTime);

    public Round Round => Round.At(Now);

    public DateTimeOffset RoundEnds => StartOf(Round.LastDay.AddDays(1));

    public TimeSpan RoundLeft => RoundEnds - Now;

    public DateTimeOffset StartOf(DateOnly day)
    {
        var midnight = day.ToDateTime(TimeOnly.MinValue);
        return new(midnight, Call.Options.Clock.LocalTimeZone.GetUtcOffset(midnight));
    }

    /// <summary>Simulated players do not follow the story, so only their level counts.</summary>
    public bool Admits(Audience audience) =>
        (Player.IsBot || Get<TaskLog>().State.Finished.Contains(BramsTask))
        && (audience == Audience.Settled || Get<Profile>().State.Level >= SeasonedLevel);

    public void RequireAdmitted(Audience audience) =>
        Require(
            Admits(audience),
            Admits(Audience.Settled) ? $"That opens at level {SeasonedLevel}." : "Beat Farmhand Bram first."
        );

    /// <summary>Null while the player does not belong to the audience.</summary>
    public DateOnly? JoinedOn(Audience audience) => State.Joined.TryGetValue(audience, out var day) ? day : null;

    /// <summary>Makes sure that the player hears this round's end. Call it before keeping anything for the round.</summary>
    public void TakePart()
    {
        // The clock may have been ahead, so this round can be an earlier one.
        if (State.Round == Round.Number)
            return;
        State.Round = Round.Number;
        Player.Deadlines.Set(new RoundEnded(Round.Number), RoundEnds);
        Player.Raise(new RoundBegan(Round));
    }

    /// <summary>Whether a prize that is due may be paid. After a change of the clock a round ends a second time, and its rankings are still there.</summary>
    public bool Award(int round, string ranking)
    {
        RoundPrize prize = new(round, ranking);
        if (State.Prizes.Contains(prize))
            return false;
        State.Prizes = [.. State.Prizes.TakeLast(PrizesRemembered - 1), prize];
        return true;
    }

    private void CatchUp()
    {
        TakePart();
        foreach (var audience in Enum.GetValues<Audience>())
        {
            if (State.Joined.ContainsKey(audience) || !Admits(audience))
                continue;
            State.Joined[audience] = Today;
            Player.Raise(new AudienceJoined(audience));
            Get<Switches>().Refresh();
        }
    }

    [Listens]
    private void CatchUp(TimePassed _) => CatchUp();

    [Listens]
    private void CatchUp(BotReady _) => CatchUp();
}
