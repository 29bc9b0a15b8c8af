/*
 * Words four kinds of tiered reward panel that share a base class and differ only in their texts.
 * Describe gives a tier's two texts, the condition first and then the progress or the claims that
 * remain. ShowHeading fills the panel's own labels from the activity's state.
 */
namespace Fernreach.Client.Economy.Activities.Lounge;

/// <summary>Each tier pays for one top-up of its amount, a few times.</summary>
public sealed class UIVIPSinglePanel : VipRewardPanel
{
    [Bound]
    private Label m_Label = null!;

    protected override (string, string) Describe(ActivityIngXml_3 state, int tier, int need)
    {
        // The amount comes from the tier's text in the mode, so need goes unused here. A tier past
        // the end of the list hands ParseInt a default value instead of throwing.
        int amount = JxUtils.ParseInt(m_CurrentMode.requireText.ElementAtOrDefault(tier));
        return (
            Localization.Format("ACTIVITY_ONE_PURCHASE", JxStringUtils.GetRealCurrencyVal(amount)),
            ClaimsLeft(state.LeftToEarn(tier), state.Limit(tier))
        );
    }

    protected override void ShowHeading(ActivityState state) => m_Label.Text = Localization.Get("ACTIVITY_REWARDS");
}

/// <summary>Each tier pays once, when the top-ups add up to its amount.</summary>
public sealed class UIVIPAccumulativePanel : VipRewardPanel
{
    [Bound]
    private Label m_Label = null!;

    /// <summary>
    /// The progress is capped at the requirement: with 800 paid and a need of 500 the text gets 500
    /// and 500, not 800 and 500.
    /// </summary>
    protected override (string, string) Describe(ActivityIngXml_3 state, int tier, int need) =>
        (
            Localization.Format("VIP_Activity_2", need),
            Localization.Format("TASK_TARGET_01", Math.Min(state.XnlDate_2, need), need)
        );

    protected override void ShowHeading(ActivityState state) =>
        m_Label.Text = Localization.Format("REDAY_CONT_SHUIJING", state.progress);
}

/// <summary>Tiers that are earned again with every turn.</summary>
public sealed class UIVIPEndlessPanel : VipRewardPanel
{
    [Bound]
    private Label m_lblCount = null!,
        m_Label = null!;

    protected override (string, string) Describe(ActivityIngXml_3 state, int tier, int need) =>
        (Localization.Format("ACTIVITY_TITLE_13", need), Localization.Format("LEFT_TIMES", state.XmlDate[tier]));

    /// <summary>
    /// Here ext is set against activitySpeArgs, while the exchange panel prints the same field as
    /// the points to spend.
    /// </summary>
    protected override void ShowHeading(ActivityState state)
    {
        m_lblCount.Text = Localization.Format("VIP_Activity_3", state.ext, m_CurrentMode.activitySpeArgs);
        m_Label.Text = Localization.Format("REDAY_CONT_SHUIJING_1", state.progress);
    }
}

/// <summary>Tiers that are bought with points.</summary>
public sealed class UIVIPExchangePanel : VipRewardPanel
{
    [Bound]
    private Label m_HaveTotal = null!,
        m_tip = null!;

    protected override (string, string) Describe(ActivityIngXml_3 state, int tier, int need) =>
        (Localization.Format("ACTIVE_JIFEN_REWARD", need), ClaimsLeft(state.Left(tier), state.Limit(tier)));

    protected override void ShowHeading(ActivityState state)
    {
        m_HaveTotal.Text = Localization.Format("ACTIVE_CAN_USE_JIFEN", state.ext);
        // The argument counts in units of WholeRate, so it is divided before it is shown.
        m_tip.Text = Localization.Format("ACTIVITY_TITLE_952", m_CurrentMode.activitySpeArgs / ActivityKind.WholeRate);
    }
}
