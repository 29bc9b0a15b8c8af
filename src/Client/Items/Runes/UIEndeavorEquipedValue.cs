/*
 * Rebuilds two lists from the worn runes at each fill: the summed stats, and a row for each suit
 * bonus in force. The runes are grouped by suit, and the size of a group decides its bonuses. The
 * fill also writes v_IsSuitEff on the entries, which a slot reads when it is filled, so it has to
 * come before the slots' own fill.
 */
namespace Fernreach.Client.Items.Runes;

/// <summary>What the worn runes add up to, and the suit bonuses that are in force.</summary>
public class UIEndeavorEquipedValue : Component
{
    [Bound]
    public SceneObject m_ClonePropertyObj = null!;

    [Bound]
    public SceneObject m_CloneEffectObj = null!;

    [Bound]
    public Grid m_PropertyGrid = null!;

    [Bound]
    public Grid m_Table = null!;

    [Bound]
    public SceneObject m_PropertyLabel = null!;

    [Bound]
    public SceneObject m_SuitLabel = null!;

    /// <summary>Says what percentages are taken of.</summary>
    [Bound]
    private SceneObject m_sharesNote = null!;

    /// <summary>Also sets the entries' suit flags.</summary>
    public void F_SetMode(List<EndeavorItemMode> worn)
    {
        m_PropertyGrid.Object.DestroyChildren();
        var totals = GetSameProperty(worn);
        foreach (var total in totals)
            m_PropertyGrid.AddCopy<UIPropertyPanel>(m_ClonePropertyObj).F_SetMode(total);
        m_PropertyLabel.SetActive(totals.Count == 0);
        m_sharesNote.SetActive(totals.Count > 0);

        m_Table.Object.DestroyChildren();
        // Stays on until StatisticsSuit finds a suit with a bonus and hides it.
        m_SuitLabel.SetActive(true);
        foreach (var pieces in worn.GroupBy(rune => rune.v_SuitType))
            StatisticsSuit(pieces.Key, [.. pieces]);
    }

    private static List<JxLocalRunesProperty> GetSameProperty(List<EndeavorItemMode> worn) =>
        JxLocalRunesProperty.Totals(worn.SelectMany(rune => rune.Stats));

    private void StatisticsSuit(JxLocalSuitType? suit, List<EndeavorItemMode> pieces)
    {
        // Written for false too, which clears an old flag: one piece alone gets false, two of the
        // same suit both get true.
        pieces.ForEach(rune => rune.v_IsSuitEff = suit != null && pieces.Count > 1);
        foreach (var (index, bonus) in (suit?.ActiveWith(pieces.Count) ?? []).Index())
        {
            m_Table.AddCopy<UISuitItem>(m_CloneEffectObj).F_SetMode(suit!, bonus, index);
            m_SuitLabel.SetActive(false);
        }
    }
}
