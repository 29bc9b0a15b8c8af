namespace Fernreach.Client.Economy.Activities;

/// <summary>What a press on a tier's button comes to.</summary>
public enum ClaimState
{
    UsedUp = -1,
    Unmet,
    Ready,
    Claimed,
    Closed,
    NeedsPass,
    OutOfHours,
    Unbought,
    NeedsVip,
    InLounge,
}

/// <summary>The player's progress in an activity.</summary>
public sealed class ActivityIngXml_3(ActivityState state)
{
    public int XnlDate_1 = state.activityId;
    public int XnlDate_2 = state.progress;
    public bool XnlDate_3 = state.isOpen;
    public int XnlDate_4 = state.ext;
    public int[] XmlDate = ActivityIngXml_1.Slots(state.isOpen ? state.awardState : []);
    public List<int> maxTimes = [.. state.awardTimesLimit];
    public List<int> getTimes = [.. state.hasaAwardTimes];
    public string Other = state.other;

    public int Limit(int tier) => maxTimes.ElementAtOrDefault(tier);

    public int Left(int tier) => Math.Max(0, Limit(tier) - getTimes.ElementAtOrDefault(tier));

    /// <summary>For a tier that each purchase earns: what waits to be claimed has been earned already.</summary>
    public int LeftToEarn(int tier) => Math.Max(0, Left(tier) - Math.Max(0, XmlDate[tier]));

    /// <summary>A field of <see cref="Other"/>, or nothing.</summary>
    public string OtherAt(int place) => Other.Split('_').ElementAtOrDefault(place) ?? "";

    /// <summary>Reads a tier's numbers in the way of its activity's type.</summary>
    public ClaimState StateOf(ActivityIngXml_1 activity, int tier) =>
        (activity.XnlDate_2, XmlDate[tier]) switch
        {
            _ when activity.IsLocked => ClaimState.NeedsVip,
            _ when activity.IsPointsExchange => Left(tier) == 0 ? ClaimState.UsedUp
            : XnlDate_3 && XnlDate_4 >= activity.XnlDate_17[tier] ? ClaimState.Ready
            : ClaimState.Unmet,
            (_, AwardState.Unmet) when activity.IsFund && XnlDate_4 == 0 => ClaimState.Unbought,
            (ActivityKind.Meals, _) => getTimes.ElementAtOrDefault(tier) == 1 ? ClaimState.Claimed
            : XnlDate_3 && Limit(tier) == 1 ? ClaimState.Ready
            : ClaimState.OutOfHours,
            (ActivityKind.SingleTopUp or ActivityKind.TopUpLoop or ActivityKind.ItemExchange, > 0) => ClaimState.Ready,
            (ActivityKind.SingleTopUp, _) when Left(tier) == 0 => ClaimState.Claimed,
            // Reached in this turn, and with no reward left from it.
            (ActivityKind.TopUpLoop, _) when XnlDate_4 >= activity.XnlDate_17[tier] => ClaimState.Claimed,
            (ActivityKind.ItemExchange, 0) => ClaimState.Claimed,
            (ActivityKind.PassGift or ActivityKind.VipPassGift, not (AwardState.Ready or AwardState.Claimed)) =>
                ClaimState.NeedsPass,
            (ActivityKind.VipGifts, AwardState.Unmet) => ClaimState.InLounge,
            (_, var award and >= AwardState.Ready and <= (int)ClaimState.NeedsPass) => (ClaimState)award,
            _ => ClaimState.Unmet,
        };

    public bool HasReward(ActivityIngXml_1 activity) =>
        (activity.IsPointsExchange ? activity.Tiers : Enumerable.Range(0, XmlDate.Length)).Any(tier =>
            StateOf(activity, tier) == ClaimState.Ready
        );

    /// <summary>Books a claim that the server has granted, until its own word arrives.</summary>
    public void NoteClaim(ActivityIngXml_1 activity, int tier)
    {
        if (tier < getTimes.Count)
            getTimes[tier]++;
        if (activity.XnlDate_2 is ActivityKind.SingleTopUp or ActivityKind.TopUpLoop or ActivityKind.ItemExchange)
            XmlDate[tier]--;
        else if (!activity.IsPointsExchange)
            XmlDate[tier] = AwardState.Claimed;
    }
}
