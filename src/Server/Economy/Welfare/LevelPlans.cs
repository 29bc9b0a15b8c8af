/*
 * Supplies two reward ladders whose progress is the player's level, read from Profile whenever it
 * is asked for. LevelGifts only names that measure, while GrowthFund also holds back its tiers
 * until the fund is bought.
 */
namespace Fernreach.Server.Economy.Welfare;

/// <summary>A ladder of the player's levels.</summary>
public sealed class LevelGifts : ActivityPlan
{
    protected override int Reached(ActivityRun run) => run.Player.Get<Profile>().State.Level;
}

/// <summary>A ladder of levels that pays only once it is bought, and then also for the levels already passed.</summary>
public sealed class GrowthFund : PaidPlan
{
    public override Activity Describe(ActivityRun run)
    {
        var activity = base.Describe(run);
        (activity.goodsId, activity.goodsPrice, activity.goodsName) = (FirstGoodsId, Prices[0], Name);
        return activity;
    }

    public override ActivityState StateOf(ActivityRun run)
    {
        var state = base.StateOf(run);
        state.ext = IsBought(run) ? 1 : 0;
        return state;
    }

    public override void Deliver(ActivityRun run, int goodsId)
    {
        // The base handles the delivery before the client is told of the activity by its id.
        base.Deliver(run, goodsId);
        run.Player.Push(ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6509, new ActivityExtActionCS { activityId = run.Id });
    }

    protected override int Reached(ActivityRun run) => run.Player.Get<Profile>().State.Level;

    /// <summary>
    /// Reached gives the level even before the purchase, so the tiers have to be held at 0 here.
    /// </summary>
    protected override int TimesEarned(ActivityRun run, int tier) => IsBought(run) ? base.TimesEarned(run, tier) : 0;

    protected override void Settle(ActivityRun run, int tier)
    {
        // Checked before the base settles the tier, so a refused claim changes nothing.
        Require(IsBought(run), "Buy the fund first.");
        base.Settle(run, tier);
    }

    /// <summary>
    /// The purchase is read from the earned count at index 0, so that index must not be used to
    /// count anything else.
    /// </summary>
    private static bool IsBought(ActivityRun run) => run.Earned(0) > 0;
}
