/*
 * Holds the bound widgets of the arena window: labels for the standing, the two countdowns and the
 * team's power, the grade's sprite, both grids, and the object shown when there are no rivals.
 */
namespace Fernreach.Client.Modes.Arena;

/// <summary>The widgets of <see cref="VirtualPvpView"/>.</summary>
public sealed class VirtualPvpUI : Component
{
    [Bound]
    public Label m_rankLabel = null!,
        m_scoreLabel = null!,
        m_gradeLabel = null!,
        m_challengesLabel = null!,
        m_coolDownLabel = null!,
        m_refreshTimeLabel = null!,
        m_powerLabel = null!;

    [Bound]
    public Sprite m_gradeSprite = null!;

    [Bound]
    public Grid m_teamGrid = null!,
        m_rivalGrid = null!;

    [Bound]
    public SceneObject m_noRivals = null!;
}
