namespace Fernreach.Client.Economy.Activities.Lounge;

/// <summary>Each tier pays for one top-up of its amount, a few times.</summary>
public sealed class UIVIPSinglePanel : VipRewardPanel
{
    protected override (string, string) Describe(ActivityIngXml_3 state, int tier, int need)
    {
        int amount = JxUtils.ParseInt(m_CurrentMode.requireText.ElementAtOrDefault(tier));
        return (
            Localization.Format("ACTIVITY_ONE_PURCHASE", JxStringUtils.GetRealCurrencyVal(amount)),
            ClaimsLeft(state, tier)
        );
    }

    protected override (string, string) Heading(ActivityState state) => (Localization.Get("ACTIVITY_REWARDS"), "");
}

/// <summary>Each tier pays once, when the top-ups add up to its amount.</summary>
public sealed class UIVIPAccumulativePanel : VipRewardPanel
{
    protected override (string, string) Describe(ActivityIngXml_3 state, int tier, int need) =>
        (Localization.Format("VIP_Activity_2", need), $"{Math.Min(state.XnlDate_2, need)}/{need}");

    protected override (string, string) Heading(ActivityState state) =>
        (Localization.Format("REDAY_CONT_SHUIJING", state.progress), "");
}

/// <summary>Tiers that are earned again with every turn.</summary>
public sealed class UIVIPEndlessPanel : VipRewardPanel
{
    protected override (string, string) Describe(ActivityIngXml_3 state, int tier, int need) =>
        (Localization.Format("ACTIVITY_TITLE_13", need), Localization.Format("ACTIVITY_WAITING", state.XmlDate[tier]));

    protected override (string, string) Heading(ActivityState state) =>
        (
            Localization.Format("VIP_Activity_3", state.ext, m_CurrentMode.activitySpeArgs),
            Localization.Format("REDAY_CONT_SHUIJING_1", state.progress)
        );
}

/// <summary>Tiers that are bought with points.</summary>
public sealed class UIVIPExchangePanel : VipRewardPanel
{
    protected override (string, string) Describe(ActivityIngXml_3 state, int tier, int need) =>
        (Localization.Format("ACTIVE_JIFEN_REWARD", need), ClaimsLeft(state, tier));

    protected override (string, string) Heading(ActivityState state) =>
        (
            Localization.Format("ACTIVE_CAN_USE_JIFEN", state.ext),
            Localization.Format("ACTIVITY_TITLE_952", m_CurrentMode.activitySpeArgs / ActivityKind.WholeRate)
        );
}
