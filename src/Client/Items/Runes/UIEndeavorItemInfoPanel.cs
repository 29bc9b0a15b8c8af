/*
 * Fills one rune's card by giving the entry to both of its parts, while the kind of button and the
 * three callbacks go to the middle part alone.
 */
namespace Fernreach.Client.Items.Runes;

/// <summary>The card that describes one rune.</summary>
public class UIEndeavorItemInfoPanel : Component
{
    [Bound]
    public UIInfoTop m_InfoTop = null!;

    [Bound]
    public UIInfoMiddle m_InfoMiddle = null!;

    public void F_SetMode(
        EndeavorItemMode mode,
        UIInfoMiddle.enBtnType type,
        Callback<EndeavorItemMode>? onStrengthen,
        Callback<EndeavorItemMode>? onWear,
        Callback<EndeavorItemMode>? onDown
    )
    {
        m_InfoTop.F_SetMode(mode);
        m_InfoMiddle.F_SetMode(mode, type, onStrengthen, onWear, onDown);
    }
}
