/*
 * Holds the bound portrait and labels that RivalItemView fills in for one rival on offer.
 */
namespace Fernreach.Client.Modes.Arena;

/// <summary>The widgets of <see cref="RivalItemView"/>.</summary>
public sealed class RivalItemUI : Component
{
    [Bound]
    public Sprite m_headSprite = null!;

    [Bound]
    public Label m_vipLabel = null!,
        m_nameLabel = null!,
        m_levelLabel = null!,
        m_powerLabel = null!,
        m_scoreLabel = null!;
}
