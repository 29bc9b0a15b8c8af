namespace Fernreach.Server.Economy.Activities;

/// <summary>What is counted becomes points, one for one, and the tiers are prices. Points lapse with their round.</summary>
public sealed class PointsExchange : ActivityPlan
{
    public required int[] Limits { get; init; }

    public override Activity Describe(ActivityRun run)
    {
        var activity = base.Describe(run);
        activity.activitySpeArgs = ActivityKind.WholeRate;
        return activity;
    }

    public override ActivityState StateOf(ActivityRun run)
    {
        var state = base.StateOf(run);
        state.ext = Points(run);
        return state;
    }

    public override IEnumerable<ItemMsg> Owed(ActivityRun run) => [];

    public int Points(ActivityRun run) => Reached(run) - AllTiers.Sum(tier => run.Claimed(tier) * Tiers[tier]);

    protected override int LimitOf(int tier) => Limits[tier];

    protected override int StateOf(ActivityRun run, int tier) =>
        run.Claimed(tier) < Limits[tier] && Points(run) >= Tiers[tier] ? AwardState.Ready : AwardState.Unmet;

    protected override void Settle(ActivityRun run, int tier) =>
        Require(Points(run) >= Tiers[tier], "You need more points for that.");
}

/// <summary>Items for other items. A tier's number is how often it can be had.</summary>
public sealed class ItemExchange : ActivityPlan
{
    /// <summary>The prices are drops too, of one or two stacks, in the order of the prizes.</summary>
    public required int FirstPrice { get; init; }

    public bool Takes(ActivityRun run, int itemId) =>
        AllTiers.Any(tier => Price(run, tier).Exists(stack => stack.itemId == itemId));

    public override Activity Describe(ActivityRun run)
    {
        var activity = base.Describe(run);
        activity.requireStr.AddRange(
            AllTiers.Select(tier =>
                string.Join(';', Price(run, tier).Select(stack => $"{stack.itemId}_{stack.itemCount}"))
            )
        );
        return activity;
    }

    public override IEnumerable<ItemMsg> Owed(ActivityRun run) => [];

    protected override int LimitOf(int tier) => Tiers[tier];

    protected override int StateOf(ActivityRun run, int tier)
    {
        int left = LimitOf(tier) - run.Claimed(tier);
        bool canPay = Price(run, tier).TrueForAll(stack => run.Inventory.Count(stack.itemId) >= stack.itemCount);
        return left == 0 || canPay ? left : AwardState.Impossible;
    }

    protected override void Settle(ActivityRun run, int tier) => run.Inventory.Charge(Price(run, tier));

    private List<ItemMsg> Price(ActivityRun run, int tier) => run.Inventory.Roll(FirstPrice + PlaceOf(tier, run.Round));
}
