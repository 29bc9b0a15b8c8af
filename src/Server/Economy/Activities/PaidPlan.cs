/*
 * Base for activities whose goods have consecutive ids, so an id less FirstGoodsId is the place in
 * Prices and the key in Earned. Offer refuses a place already earned, and Deliver marks it.
 */
namespace Fernreach.Server.Economy.Activities;

/// <summary>An activity that sells goods for money, each once.</summary>
public abstract class PaidPlan : ActivityPlan
{
    public required int FirstGoodsId { get; init; }
    public required int[] Prices { get; init; }

    public bool Sells(int goodsId) => goodsId >= FirstGoodsId && goodsId < FirstGoodsId + Prices.Length;

    /// <summary>
    /// Call only for an id that Sells accepts, as the place indexes Prices unchecked.
    /// </summary>
    public void Offer(ActivityRun run, OrderRequested order)
    {
        int place = order.GoodsId - FirstGoodsId;
        Require(run.Earned(place) == 0, "You have already bought that.");
        Require(run.Player.Get<VipStanding>().Level >= VipLevelFor(place), $"That needs VIP {VipLevelFor(place)}.");
        order.Sell(Prices[place]);
    }

    public virtual void Deliver(ActivityRun run, int goodsId) => run.Progress.Earned[goodsId - FirstGoodsId] = 1;

    protected virtual int VipLevelFor(int place) => VipLevel;
}
