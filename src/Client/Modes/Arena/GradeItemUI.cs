/*
 * Holds the bound sprite and labels that GradeItemView fills in for one grade.
 */
namespace Fernreach.Client.Modes.Arena;

/// <summary>The widgets of <see cref="GradeItemView"/>.</summary>
public sealed class GradeItemUI : Component
{
    [Bound]
    public Sprite m_icon = null!;

    [Bound]
    public Label m_nameLabel = null!,
        m_scoreLabel = null!,
        m_rankLabel = null!;
}
