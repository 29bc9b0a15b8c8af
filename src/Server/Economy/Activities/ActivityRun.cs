namespace Fernreach.Server.Economy.Activities;

/// <summary>How far a player has come in one activity.</summary>
public sealed class ActivityProgress
{
    /// <summary>What the activity has counted: coins, crystals, summons or days.</summary>
    public int Amount { get; set; }

    /// <summary>By tier, for an activity whose tiers are earned one by one rather than by the amount.</summary>
    public Dictionary<int, int> Earned { get; set; } = [];
    public Dictionary<int, int> Claimed { get; set; } = [];

    /// <summary>The day that a daily activity last counted.</summary>
    public DateOnly Day { get; set; }
}

/// <summary>One activity as it runs for one player, in one round if it is a weekly one.</summary>
public sealed record ActivityRun(ActivityPlan Plan, Player Player, Round Round)
{
    private const int IdsPerRound = 100;

    /// <summary>A weekly activity has a new id in every round, so a claim from a past one finds nothing.</summary>
    public int Id => Plan.IsWeekly ? Round.Number * IdsPerRound + Plan.Key : Plan.Key;

    public ActivityProgress Progress
    {
        get
        {
            var kept = Player.Get<ActivityBook>().State.Progress;
            return kept.GetValueOrDefault(Id) ?? (kept[Id] = new());
        }
    }

    public EventCalendar Calendar => Player.Get<EventCalendar>();

    public Inventory Inventory => Player.Get<Inventory>();

    public bool IsLocked => Player.Get<VipStanding>().Level < Plan.VipLevel;

    public int Earned(int tier) => Progress.Earned.GetValueOrDefault(tier);

    public int Claimed(int tier) => Progress.Claimed.GetValueOrDefault(tier);

    public List<ItemMsg> Prize(int tier) => Inventory.Roll(Plan.FirstDrop + Plan.PlaceOf(tier, Round));

    public void Pay(int tier)
    {
        Progress.Claimed[tier] = Claimed(tier) + 1;
        Inventory.Grant(Prize(tier));
    }
}
