/*
 * Shows a chapter's stars on a bar with its chests placed by the stars they need. Each call of
 * Show, whether from a chapter row or from the broadcast, removes the old chests and builds new
 * ones.
 */
namespace Fernreach.Client.Modes.Stages;

/// <summary>A chapter's star bar with its chests along it.</summary>
public sealed class JxPveRewardPanel : Component
{
    private const float BarWidth = 955;

    [Bound]
    private Label m_starNumLabel = null!;

    [Bound]
    private Slider m_slider = null!;

    [Bound]
    private SceneObject m_rewardItem = null!,
        m_rewardItemNode = null!;

    [Bound]
    private JxGetRewardPanel m_getRewardPanel = null!;

    public JxLocalRBAreaInfo? m_areaInfo { get; private set; }

    public void Show(JxLocalRBAreaInfo areaInfo)
    {
        m_areaInfo = areaInfo;
        StoryChapters.ShowStars(areaInfo, m_starNumLabel, m_slider);
        // Iterates over a copy, because destroying a child changes the list of children.
        foreach (var old in m_rewardItemNode.Children.ToList())
            old.DestroyNow();
        var chests = StoryChapters.ChestsOf(areaInfo);
        foreach (var (index, reward) in chests.Index())
        {
            var item = m_rewardItem.CopyUnder(m_rewardItemNode, $"Chest{index + 1}");
            // The last chest sets the scale, so the list must end with the highest need. With
            // needs of 10, 20 and 30 the first chest lies at 10 * 955 / 30, about 318.
            item.LocalPosition = new(reward.m_needStars * BarWidth / chests[^1].m_needStars, 0, 0);
            item.Require<JxPveRewardItem>().Create(new(areaInfo, reward, index + 1), m_getRewardPanel);
        }
    }

    protected override void OnCreate() =>
        this.WhileAlive.Add<JxLocalRBAreaInfo>(JxMacro.E_UPDATE_REWARD_PANEL_STAR, Show);
}
