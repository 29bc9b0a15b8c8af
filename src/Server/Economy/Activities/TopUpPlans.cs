/*
 * Two ways to reward paid amounts: SingleTopUp judges each order alone and stores what it earned,
 * while TopUpLoop derives everything from the running total.
 */
namespace Fernreach.Server.Economy.Activities;

/// <summary>Each order earns the dearest tier that its price reaches and that has not run out.</summary>
public sealed class SingleTopUp : ActivityPlan
{
    private const int TimesPerRound = 3;

    public override void Count(ActivityRun run, int amount)
    {
        // With tiers 10, 50 and 100, an order of 60 earns tier 50, or tier 10 once 50 has been
        // earned three times. If none fits, -1 leaves the progress alone.
        int tier = AllTiers.LastOrDefault(tier => Tiers[tier] <= amount && run.Earned(tier) < TimesPerRound, -1);
        if (tier >= 0)
            run.Progress.Earned[tier] = run.Earned(tier) + 1;
    }

    protected override int LimitOf(int tier) => TimesPerRound;

    protected override int TimesEarned(ActivityRun run, int tier) => run.Earned(tier);

    protected override int StateOf(ActivityRun run, int tier) => Waiting(run, tier);
}

/// <summary>A ladder that starts over whenever its last tier is reached.</summary>
public sealed class TopUpLoop : ActivityPlan
{
    private int Lap => Tiers[^1];

    public override Activity Describe(ActivityRun run)
    {
        var activity = base.Describe(run);
        activity.activitySpeArgs = Lap;
        return activity;
    }

    public override ActivityState StateOf(ActivityRun run)
    {
        var state = base.StateOf(run);
        state.ext = Reached(run) % Lap;
        return state;
    }

    protected override int LimitOf(int tier) => int.MaxValue;

    /// <summary>
    /// Full laps, plus one if the present lap has reached the tier. With tiers 10, 50 and 100, a
    /// total of 250 gives 3, 3 and 2.
    /// </summary>
    protected override int TimesEarned(ActivityRun run, int tier) =>
        Reached(run) / Lap + (Reached(run) % Lap >= Tiers[tier] ? 1 : 0);

    protected override int StateOf(ActivityRun run, int tier) => Waiting(run, tier);
}
