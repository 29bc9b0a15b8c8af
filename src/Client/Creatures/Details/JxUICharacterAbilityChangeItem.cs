/*
 * Fills one row of a stat comparison; the caller supplies the difference, and the row chooses its
 * form and colour.
 */
namespace Fernreach.Client.Creatures.Details;

/// <summary>A stat before and after a change.</summary>
public class JxUICharacterAbilityChangeItem : Component
{
    private static readonly Color Risen = Color.FromRgb(0x3B954C),
        Fallen = Color.FromRgb(0xE6513B);

    [Bound]
    public Label m_abilityNameLabel = null!;

    [Bound]
    public Label m_beforeLabel = null!;

    [Bound]
    public Label m_afterLabel = null!;

    [Bound]
    public Label m_addLabel = null!;

    [Bound]
    public Sprite m_iconSprite = null!;

    /// <summary>
    /// The direction comes from the two values, not from addValue. From 50 to 45 with -5 shows "-5"
    /// in Fallen, from 50 to 62 with 12 shows "(+12)" in Risen, and no change shows "(+0)" in
    /// Risen.
    /// </summary>
    public void Create(int beforeValue, int afterValue, int addValue)
    {
        (m_beforeLabel.Text, m_afterLabel.Text) = ($"{beforeValue}", $"{afterValue}");
        (m_addLabel.Text, m_addLabel.Color) =
            afterValue < beforeValue ? ($"{addValue}", Fallen) : ($"(+{addValue})", Risen);
    }
}
