namespace Fernreach.Client.Economy.Welfare;

/// <summary>One pass's daily gift in the welfare window.</summary>
public sealed class PassGiftCard : Component
{
    [Bound]
    public ClaimButton m_button = null!;

    [Bound]
    private SceneObject m_listed = null!,
        m_unlisted = null!;

    [Bound]
    private Label m_intro = null!,
        m_days = null!;

    [Bound]
    private Grid m_rewards = null!;

    public void Show(ActivityIngXml_1? activity, ActivityIngXml_3? state, int days)
    {
        (m_listed.IsActive, m_unlisted.IsActive) = (activity != null, activity == null);
        if (activity == null)
            return;
        m_intro.Text = activity.XnlDate_12;
        m_days.Text = days > 0 ? Localization.Format("SHOP_TITLE_15", days) : "";
        m_rewards.ShowRewards(PvpViews.GoodsOf(activity.XnlDate_15));
        m_button.SetActive(state != null);
        if (state != null)
            m_button.Show(activity, state, 0);
    }
}
