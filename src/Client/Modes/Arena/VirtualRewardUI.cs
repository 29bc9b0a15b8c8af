/*
 * Holds the bound widgets of the reward popup: the icons, the labels, and the grids for grades,
 * daily and monthly rewards.
 */
namespace Fernreach.Client.Modes.Arena;

/// <summary>The widgets of <see cref="VirtualRewardDig"/>.</summary>
public sealed class VirtualRewardUI : Component
{
    [Bound]
    public Sprite m_largeIcon = null!,
        m_smallIcon = null!;

    [Bound]
    public Label m_scoreLabel = null!,
        m_gradeLabel = null!;

    [Bound]
    public Grid m_gradeGrid = null!,
        m_dailyGrid = null!,
        m_monthlyGrid = null!;
}
