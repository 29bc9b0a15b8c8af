/*
 * Holds the bound sprites and labels that RecordItemView fills in, with separate labels for a gain
 * and a loss.
 */
namespace Fernreach.Client.Modes.Arena;

/// <summary>The widgets of <see cref="RecordItemView"/>.</summary>
public sealed class RecordItemUI : Component
{
    [Bound]
    public Sprite m_headSprite = null!,
        m_resultSprite = null!;

    [Bound]
    public Label m_nameLabel = null!,
        m_levelLabel = null!,
        m_scoreLabel = null!,
        m_gainLabel = null!,
        m_lossLabel = null!;
}
