/*
 * Holds the tabs, whose types decide which rankings the window offers, and turns on the toggle of
 * the chosen one; a type without a tab changes nothing.
 */
namespace Fernreach.Client.Social.Rankings;

/// <summary>The tabs of the rankings window.</summary>
public sealed class JxRankingPanel_Tabs : Component
{
    [Bound]
    private List<RankingTabsItem> m_tabsList = [];

    public List<RankingTabsItem> GetTabsList() => m_tabsList;

    public void Select(RankingPanelEnum type) =>
        m_tabsList.Find(tab => tab.m_type == type)?.GetSelf().Require<Toggle>().Value = true;
}
