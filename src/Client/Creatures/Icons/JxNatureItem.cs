/*
 * Writes a stat's name with an arrow and an effect colour chosen by m_num: above 1 gives the
 * raised pair, anything else, 1 included, the lowered pair.
 */
namespace Fernreach.Client.Creatures.Icons;

/// <summary>A stat that a creature's nature raises or lowers.</summary>
public class JxNatureItem : Component
{
    private static readonly Color Raised = Color.FromRgb(0x23AF41);
    private static readonly Color Lowered = Color.FromRgb(0xFF5050);

    [Bound]
    public Label NatureLabel = null!;

    [Bound]
    public Sprite ArrowSprite = null!;

    public void Init(JxCharacterItemData data)
    {
        NatureLabel.Text = data.m_personAbility;
        (ArrowSprite.SpriteName, NatureLabel.EffectColor) =
            data.m_num > 1 ? ("N_arrow_3", Raised) : ("N_arrow_5", Lowered);
    }
}
