namespace Fernreach.Client.Economy.Activities;

/// <summary>An activity as the pages of the activity centre read it.</summary>
/// <param name="order">Its position within its class.</param>
public sealed class ActivityIngXml_1(Activity activity, int order)
{
    public const int AwardSlots = 20;
    public const int GoToPage = 1,
        SingleRewardPage = 2,
        AwardListPage = 3;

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
    public int[] XnlDate_17 = Slots(activity.rewardRequire);
    public int XnlDate_18 = activity.activityClass;

    /// <summary>The style of its page.</summary>
    public int XnlDate_19 = activity.activityType switch
    {
        2 or 3 or 4 or 19 or 28 => GoToPage,
        <= 0 or (>= 7 and <= 10) or 25 => SingleRewardPage,
        _ => AwardListPage,
    };
    public string?[] XnlDate_20 = Slots(activity.requireText);
    public string?[] XnlDate_21 = Slots(activity.requireStr);
    public int goodsId = activity.goodsId;
    public int goodsPrice = activity.goodsPrice;
    public string goodsName = activity.goodsName ?? "";
    public int UnlockVipLevel { get; } = activity.unlockVipLevel;

    /// <summary>Whether the player's VIP level still keeps them out.</summary>
    public bool IsLocked => JxPlayer.sharedInstance.GetVipLv() < UnlockVipLevel;

    public bool IsPointsExchange => XnlDate_2 is ActivityKind.TopUpPoints or ActivityKind.SpendingPoints;

    public bool IsExchange => IsPointsExchange || XnlDate_2 == ActivityKind.ItemExchange;

    public bool IsFund => XnlDate_2 is ActivityKind.Fund or ActivityKind.VipFund;

    /// <summary>The tiers that have a row.</summary>
    public IEnumerable<int> Tiers => Enumerable.Range(0, AwardSlots).Where(tier => XnlDate_17[tier] != 0);

    /// <summary>The date, and the times of day that are used: on one line, and so far apart that each can be read by itself.</summary>
    public string Period =>
        XnlDate_9 == ActivityKind.NoTime ? XnlDate_6
        : XnlDate_10 == ActivityKind.NoTime || XnlDate_11 == ActivityKind.NoTime ? $"{XnlDate_6} {XnlDate_9}"
        : $"{XnlDate_6} {XnlDate_9}    {XnlDate_10}    {XnlDate_11}";

    internal static T?[] Slots<T>(List<T> values) =>
        [.. Enumerable.Range(0, AwardSlots).Select(slot => values.ElementAtOrDefault(slot))];
}
