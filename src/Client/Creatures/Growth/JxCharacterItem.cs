/*
 * Shows one stat line of a nature, turning a factor around 1 into a signed percentage with
 * matching colours and arrow.
 */
namespace Fernreach.Client.Creatures.Growth;

/// <summary>What a nature does to one stat.</summary>
public class JxCharacterItem : Component
{
    [Bound]
    public Label m_propertyLabel = null!;

    [Bound]
    public Sprite m_arrow = null!;

    public void Show(JxCharacterItemData data)
    {
        var (sign, arrow, color, outline) =
            data.m_num > 1
                ? ('+', "arrow_up", Color.FromRgb(0x72FF00), Color.FromRgb(0x025A14))
                : ('-', "arrow_down", Color.FromRgb(0xFF5E5E), Color.FromRgb(0x92170A));
        // The cast cuts off decimals, so 0.5 is added to round: 1.1 gives +10% and 0.9 gives -10%.
        m_propertyLabel.Text = $"{data.m_personAbility} {sign}{(int)(Math.Abs(data.m_num - 1) * 100 + 0.5f)}%";
        (m_propertyLabel.Color, m_propertyLabel.EffectColor, m_arrow.SpriteName) = (color, outline, arrow);
    }
}
