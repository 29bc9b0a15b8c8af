/*
 * Sells one gift for each VIP level, with the same number serving as place, tier and required
 * level. Deliver in PaidPlan records the purchase, TimesEarned reports it, and Settle lets the
 * gift be claimed.
 */
namespace Fernreach.Server.Economy.Activities;

/// <summary>A gift for each VIP level from 0, bought and then claimed. The tiers are its goods ids.</summary>
public sealed class VipGifts : PaidPlan
{
    private const int Pictures = 4;

    public override Activity Describe(ActivityRun run)
    {
        var activity = base.Describe(run);
        // The texts of the base are replaced, not extended, so that entry n is the price of gift
        // n.
        activity.requireText.Clear();
        activity.requireText.AddRange(Prices.Select(price => $"{price}"));
        activity.bgPics.AddRange(AllTiers.Select(tier => $"vip_gift_{tier % Pictures}"));
        return activity;
    }

    public override ActivityState StateOf(ActivityRun run)
    {
        var state = base.StateOf(run);
        state.other = string.Join('_', AllTiers.Select(VipLevelFor));
        return state;
    }

    protected override int VipLevelFor(int place) => place;

    protected override int TimesEarned(ActivityRun run, int tier) => run.Earned(tier);

    protected override void Settle(ActivityRun run, int tier) =>
        Require(Waiting(run, tier) > 0, "Buy that gift in the lounge first.");
}
