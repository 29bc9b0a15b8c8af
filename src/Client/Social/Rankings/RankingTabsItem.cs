namespace Fernreach.Client.Social.Rankings;

/// <summary>The tab of one ranking.</summary>
public sealed class RankingTabsItem : Component
{
    public RankingPanelEnum m_type;

    public SceneObject GetSelf() => Object;
}
