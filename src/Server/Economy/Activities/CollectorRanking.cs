/*
 * Ranks a player by the number of species owned in the realm and pays by band. StateOf shows the
 * place and species count, Owed picks the prize of that place, and Settle refuses direct claims.
 */
namespace Fernreach.Server.Economy.Activities;

/// <summary>Prizes by the place in the realm's ranking of species owned. A tier is the last place of its band.</summary>
public sealed class CollectorRanking : ActivityPlan
{
    public override Activity Describe(ActivityRun run)
    {
        var activity = base.Describe(run);
        activity.activitySpeArgs = ActivityKind.RankedBySpecies;
        return activity;
    }

    public override ActivityState StateOf(ActivityRun run)
    {
        var state = base.StateOf(run);
        state.other = $"{Place(run)}_{run.Player.Get<Profile>().SpeciesFound}";
        return state;
    }

    /// <summary>
    /// Yields the first tier whose number is at least the place, and nothing for a place of 0. With
    /// tiers 1, 3 and 10, place 2 gets the prize of tier 3.
    /// </summary>
    public override IEnumerable<ItemMsg> Owed(ActivityRun run) =>
        Place(run) is > 0 and var place
            ? AllTiers.Where(tier => place <= Tiers[tier]).Take(1).SelectMany(run.Prize)
            : [];

    public override string OwedText(ActivityRun run) =>
        $"The judges have counted twice, and your collection took place {Place(run)} this week.";

    protected override void Settle(ActivityRun run, int tier) =>
        throw new Refusal("That prize comes by mail when the week ends.");

    private static int Place(ActivityRun run) => run.Player.Get<Standings>().PlaceIn(RankingPanelEnum.PetCollect);
}
