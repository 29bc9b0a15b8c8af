using System.Diagnostics.CodeAnalysis;

namespace Fernreach.Server.Economy.Activities;

/// <summary>What an activity counts.</summary>
public enum Deed
{
    None,
    CoinsPaid,
    CrystalsSpent,
    Summons,
}

/// <summary>
/// One activity and its rules. As it stands it is a ladder: each tier is claimed once, when the count has reached it.
/// The other kinds derive from it.
/// </summary>
public class ActivityPlan
{
    /// <summary>A weekly activity has this many sets of prizes, which take turns.</summary>
    private const int PrizeSets = 2;

    /// <summary>From 1 to 99. Saves know the activity by it.</summary>
    public required int Key { get; init; }
    public required int Kind { get; init; }
    public required string Name { get; init; }
    public required string Intro { get; init; }
    public ActivityClass Class { get; init; }
    public Audience Audience { get; init; } = Audience.Seasoned;
    public bool IsWeekly { get; init; }
    public int VipLevel { get; init; }
    public Deed Counts { get; init; }

    /// <summary>What each tier asks for. None may be 0, or it would have no row.</summary>
    public int[] Tiers { get; init; } = [];

    /// <summary>The drop of the first tier. The others follow it, and then the second set.</summary>
    public int FirstDrop { get; init; }

    /// <summary>What a tier's row says, with its requirement as {0}, where the client has no words of its own.</summary>
    public string TierText { get; init; } = "{0}";

    protected IEnumerable<int> AllTiers => Enumerable.Range(0, Tiers.Length);

    public int PlaceOf(int tier, Round round) => (IsWeekly ? round.Turn(PrizeSets) * Tiers.Length : 0) + tier;

    public virtual bool IsListed(ActivityRun run) => true;

    public virtual void Count(ActivityRun run, int amount) =>
        run.Progress.Amount = (int)Math.Min(Inventory.MaxCount, (long)run.Progress.Amount + amount);

    public virtual Activity Describe(ActivityRun run)
    {
        Activity activity = new()
        {
            activityId = run.Id,
            activityType = Kind,
            activityClass = (int)Class,
            activityName = Name,
            activityIntro = Intro,
            activityIcon = $"activity_banner_{Kind}_0",
            activityDateDescription = IsWeekly ? $"Until {run.Round.LastDay:dddd d MMMM}" : "",
            activityStartDate = IsWeekly ? $"{run.Round.FirstDay:d MMMM}" : "",
            activityEndDate = IsWeekly ? $"{run.Round.LastDay:d MMMM}" : "",
            timeInDay_1 = ActivityKind.NoTime,
            timeInDay_2 = ActivityKind.NoTime,
            timeInDay_3 = ActivityKind.NoTime,
            unlockVipLevel = VipLevel,
        };
        activity.rewardRequire.AddRange(Tiers);
        activity.requireText.AddRange(Tiers.Select(need => string.Format(TierText, need)));
        activity.rewardDrops.AddRange(AllTiers.Select(tier => Prizes.Of(run.Prize(tier))));
        return activity;
    }

    public virtual ActivityState StateOf(ActivityRun run)
    {
        ActivityState state = new()
        {
            activityId = run.Id,
            isOpen = true,
            progress = Reached(run),
        };
        state.awardState.AddRange(AllTiers.Select(tier => run.IsLocked ? AwardState.Unmet : StateOf(run, tier)));
        state.awardTimesLimit.AddRange(AllTiers.Select(LimitOf));
        state.hasaAwardTimes.AddRange(AllTiers.Select(run.Claimed));
        return state;
    }

    /// <param name="index">The tier as the client counts it, from 1.</param>
    public virtual void Claim(ActivityRun run, int index)
    {
        int tier = index - 1;
        Require(tier >= 0 && tier < Tiers.Length, "There is no such reward.");
        Require(run.Claimed(tier) < LimitOf(tier), "You have already claimed that.");
        Settle(run, tier);
        run.Pay(tier);
    }

    /// <summary>What is mailed when the round ends.</summary>
    public virtual IEnumerable<ItemMsg> Owed(ActivityRun run) =>
        AllTiers.SelectMany(tier => Enumerable.Repeat(run.Prize(tier), Waiting(run, tier)).SelectMany(prize => prize));

    public virtual string OwedText(ActivityRun run) =>
        "The week is over, and these were still lying on the counter with your name on them.";

    protected static void Require([DoesNotReturnIf(false)] bool condition, string text)
    {
        if (!condition)
            throw new Refusal(text);
    }

    protected virtual int Reached(ActivityRun run) => run.Progress.Amount;

    protected virtual int LimitOf(int tier) => 1;

    /// <summary>How often the tier has been earned so far.</summary>
    protected virtual int TimesEarned(ActivityRun run, int tier) => Reached(run) >= Tiers[tier] ? 1 : 0;

    protected int Waiting(ActivityRun run, int tier) => Math.Max(0, TimesEarned(run, tier) - run.Claimed(tier));

    protected virtual int StateOf(ActivityRun run, int tier) =>
        Waiting(run, tier) > 0 ? AwardState.Ready
        : run.Claimed(tier) > 0 ? AwardState.Claimed
        : AwardState.Unmet;

    /// <summary>Refuses a claim that is not earned, or takes its price.</summary>
    protected virtual void Settle(ActivityRun run, int tier) =>
        Require(Waiting(run, tier) > 0, "You have not earned that yet.");
}
