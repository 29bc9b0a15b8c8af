/*
 * Copies a listed activity into the form the tabbed pages read, with missing texts made empty.
 * ModelFactory picks the subclass from the activity type, and ActivityView picks the page from the
 * subclass.
 */
namespace Fernreach.Client.Economy.Activities.Pages;

/// <summary>A listed activity as the tabbed pages read it.</summary>
public class ModelActivity(Activity activity)
{
    public int activityId { get; } = activity.activityId;
    public int activityType { get; } = activity.activityType;
    public string activityName { get; } = activity.activityName ?? "";
    public string activityIcon { get; } = activity.activityIcon ?? "";
    public string activityIntro { get; } = activity.activityIntro ?? "";
    public string activityDateDescription { get; } = activity.activityDateDescription ?? "";
    public string timeInDay_1 { get; } = activity.timeInDay_1 ?? "";
    public string timeInDay_2 { get; } = activity.timeInDay_2 ?? "";
    public string timeInDay_3 { get; } = activity.timeInDay_3 ?? "";
    public int activitySpeArgs { get; set; } = activity.activitySpeArgs;
    /// <summary>
    /// This array and the two below run in parallel: one step number finds the reward and the
    /// requirement, so slots must not be moved or compacted.
    /// </summary>
    public DropItems?[] rewardDrops { get; } = ActivityIngXml_1.Slots(activity.rewardDrops);
    public int[] rewardRequire { get; } = ActivityIngXml_1.Slots(activity.rewardRequire);
    public string?[] requireStr { get; } = ActivityIngXml_1.Slots(activity.requireStr);

    /// <summary>The steps that have a requirement.</summary>
    public IEnumerable<int> Steps => Enumerable.Range(0, rewardRequire.Length).Where(step => rewardRequire[step] != 0);
}

/// <summary>
/// The subclasses add no members; their type alone is what CreatePage matches on.
/// </summary>
public sealed class ModelCcumulativeRecharge(Activity activity) : ModelActivity(activity);

public sealed class ModelSevenDay(Activity activity) : ModelActivity(activity);

public sealed class ModelPower(Activity activity) : ModelActivity(activity);

public sealed class ModelSingleRecharge(Activity activity) : ModelActivity(activity);

public sealed class ModelCumulativeConsumption(Activity activity) : ModelActivity(activity);

/// <summary>
/// Its price is in requireStr, so its page does not use Steps.
/// </summary>
public sealed class ModelDropCharge(Activity activity) : ModelActivity(activity);

/// <summary>
/// CreatePage also checks activitySpeArgs for this type, since that says what is ranked.
/// </summary>
public sealed class ModelBattleRank(Activity activity) : ModelActivity(activity);

public sealed class ModelCycleRecharge(Activity activity) : ModelActivity(activity);

public sealed class ModelIntegral(Activity activity) : ModelActivity(activity);
