/*
 * Turns an activity and the player's progress in it into the records that the pages read. Rewards,
 * requirements, texts and award states are spread over 20 slots each, so a tier from 0 to 19 can
 * be read without a length check. Single texts of an activity that are null become empty.
 */
namespace Fernreach.Client.Economy.Activities;

/// <summary>An activity as the pages of the activity centre read it.</summary>
/// <param name="order">Its position within its class.</param>
public sealed class ActivityIngXml_1(Activity activity, int order)
{
    public const int AwardSlots = 20;

    public int XnlDate_1 = activity.activityId;
    public int XnlDate_2 = activity.activityType;
    public int XnlDate_3 = order;
    public string XnlDate_4 = activity.activityName ?? "";
    public string XnlDate_5 = activity.activityIcon ?? "";
    public string XnlDate_6 = activity.activityDateDescription ?? "";
    public string XnlDate_7 = activity.activityStartDate ?? "";
    public string XnlDate_8 = activity.activityEndDate ?? "";
    public string XnlDate_9 = activity.timeInDay_1 ?? "";
    public string XnlDate_10 = activity.timeInDay_2 ?? "";
    public string XnlDate_11 = activity.timeInDay_3 ?? "";
    public string XnlDate_12 = activity.activityIntro ?? "";
    public string XnlDate_13 = activity.activityTips ?? "";
    public int XnlDate_14 = activity.activityCondition;
    public int XnlDate_15 = activity.activitySpeArgs;
    public DropItems?[] XnlDate_16 = Slots(activity.rewardDrops);
    /// <summary>
    /// A tier without a requirement reads as 0.
    /// </summary>
    public int[] XnlDate_17 = Slots(activity.rewardRequire);
    public int XnlDate_18 = activity.activityClass;

    /// <summary>The style of its page.</summary>
    public int XnlDate_19 = activity.activityType switch
    {
        2 or 3 or 4 or 19 or 28 => 1,
        <= 0 or (>= 7 and <= 10) or 25 => 2,
        _ => 3,
    };
    public string?[] XnlDate_20 = Slots(activity.requireText);
    public string?[] XnlDate_21 = Slots(activity.requireStr);
    public int goodsId = activity.goodsId;
    public int goodsPrice = activity.goodsPrice;
    public string goodsName = activity.goodsName ?? "";

    /// <summary>
    /// Pads a short list with defaults and cuts a long one: 5, 10 becomes 5, 10 and eighteen zeros,
    /// while the last five of 25 entries are lost. The list itself must not be null.
    /// </summary>
    internal static T?[] Slots<T>(List<T> values) =>
        [.. Enumerable.Range(0, AwardSlots).Select(slot => values.ElementAtOrDefault(slot))];
}

/// <summary>The player's progress in an activity.</summary>
public sealed class ActivityIngXml_3(ActivityState state)
{
    public int XnlDate_1 = state.activityId;
    public int XnlDate_2 = state.progress;
    public bool XnlDate_3 = state.isOpen;
    public int XnlDate_4 = state.ext;
    public int[] XmlDate = ActivityIngXml_1.Slots(state.awardState);
    /// <summary>
    /// This list and the next are the message's own, not copies, and keep their own length, so a
    /// tier may lie beyond their end.
    /// </summary>
    public List<int> maxTimes = state.awardTimesLimit;
    public List<int> getTimes = state.hasaAwardTimes;
    public string Other = state.other;
}
