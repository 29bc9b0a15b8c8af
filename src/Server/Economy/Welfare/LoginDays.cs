namespace Fernreach.Server.Economy.Welfare;

/// <summary>A gift for each of the first days on which the player comes, in a row or not.</summary>
public sealed class LoginDays : ActivityPlan
{
    private const int NothingLeft = -1;

    /// <summary>The days that the main screen's button counts down to.</summary>
    private static readonly int[] GreatDays = [2, 7, 11, 14];

    /// <summary>It stays for the rest of the day on which its last gift is claimed.</summary>
    public override bool IsListed(ActivityRun run) =>
        run.Progress.Day == run.Calendar.Today || AllTiers.Any(tier => run.Claimed(tier) == 0);

    public void CountToday(ActivityRun run)
    {
        if (run.Progress.Day >= run.Calendar.Today || !IsListed(run))
            return;
        run.Progress.Day = run.Calendar.Today;
        Count(run, 1);
    }

    /// <summary>The next great day, and how soon it can come.</summary>
    public HeroGetStateSC Countdown(ActivityRun run, DateTimeOffset now)
    {
        int day = Array.Find(GreatDays, day => run.Claimed(day - 1) == 0);
        if (day == 0)
            return new() { playerGetTime = NothingLeft };
        var soonest = run.Calendar.StartOf(run.Calendar.Today.AddDays(day - Reached(run)));
        return new() { id = day, playerGetTime = (int)Math.Max(0, Math.Ceiling((soonest - now).TotalSeconds)) };
    }
}
