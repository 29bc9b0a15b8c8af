namespace Fernreach.Server.Economy.Welfare;

/// <summary>An activity with one prize, whose claims are forgotten at midnight.</summary>
public abstract class DailyPlan : ActivityPlan
{
    public override Activity Describe(ActivityRun run)
    {
        var activity = base.Describe(run);
        activity.activitySpeArgs = FirstDrop;
        return activity;
    }

    protected static bool HasHad(ActivityRun run, int serving) =>
        run.Progress.Day >= run.Calendar.Today && run.Claimed(serving) > 0;

    protected void Serve(ActivityRun run, int serving)
    {
        Require(!HasHad(run, serving), "You have already claimed that.");
        if (run.Progress.Day < run.Calendar.Today)
            (run.Progress.Day, run.Progress.Claimed) = (run.Calendar.Today, []);
        run.Progress.Claimed[serving] = 1;
        run.Inventory.GrantDrop(FirstDrop);
    }
}

/// <summary>Three meals that between them cover the day. The client asks for "a meal" and gets the one that is on.</summary>
public sealed class Meals : DailyPlan
{
    /// <summary>The hour at which each meal begins, and the end of the last.</summary>
    private static readonly int[] Hours = [0, 11, 17, 24];

    public static int At(DateTimeOffset time) => Array.FindLastIndex(Hours, hour => hour <= time.Hour);

    public override Activity Describe(ActivityRun run)
    {
        var activity = base.Describe(run);
        (activity.timeInDay_1, activity.timeInDay_2, activity.timeInDay_3) = (TimeOf(0), TimeOf(1), TimeOf(2));
        return activity;

        string TimeOf(int meal) =>
            $"{Hours[meal]:00}:00–{Hours[meal + 1]:00}:00 {ZoneOf(run.Calendar.Call.Now.Offset)}";
    }

    public override ActivityState StateOf(ActivityRun run)
    {
        var state = base.StateOf(run);
        int current = Current(run);
        state.awardState.Add(HasHad(run, current) ? AwardState.Claimed : AwardState.Ready);
        for (int meal = 0; meal < Hours.Length - 1; meal++)
        {
            state.awardTimesLimit.Add(meal == current ? 1 : 0);
            state.hasaAwardTimes.Add(HasHad(run, meal) ? 1 : 0);
        }
        return state;
    }

    public override void Claim(ActivityRun run, int index)
    {
        Require(index == 1, "There is no such reward.");
        Serve(run, Current(run));
    }

    private static int Current(ActivityRun run) => At(run.Calendar.Call.Now);

    /// <summary>The player's screen has a clock of the town, too, whose hours pass more quickly.</summary>
    private static string ZoneOf(TimeSpan offset) =>
        offset == TimeSpan.Zero ? "UTC"
        : offset < TimeSpan.Zero ? $"UTC-{offset:h\\:mm}"
        : $"UTC+{offset:h\\:mm}";
}

/// <summary>The day's gift for the holder of a pass.</summary>
public sealed class PassGift : DailyPlan
{
    public required MonthCardType Pass { get; init; }

    public override ActivityState StateOf(ActivityRun run)
    {
        var state = base.StateOf(run);
        state.awardState.Add(
            !IsHeld(run) ? AwardState.Unmet
            : HasHad(run, 0) ? AwardState.Claimed
            : AwardState.Ready
        );
        return state;
    }

    /// <summary>The welfare window claims it as 0 and the activity centre as 1.</summary>
    public override void Claim(ActivityRun run, int index)
    {
        Require(index is 0 or 1, "There is no such reward.");
        Require(IsHeld(run), "That gift is for holders of the pass.");
        Serve(run, 0);
    }

    /// <summary>Whether the gift of a past day was ready and has been left. It counts as claimed from then on.</summary>
    public bool TakeUnclaimed(ActivityRun run, DateOnly day)
    {
        if (run.Progress.Day >= day || !run.Player.Get<MonthCards>().WasHeldOn(day, Pass))
            return false;
        (run.Progress.Day, run.Progress.Claimed) = (day, new() { [0] = 1 });
        return true;
    }

    private bool IsHeld(ActivityRun run) => run.Player.Get<MonthCards>().DaysLeft(Pass) > 0;
}
