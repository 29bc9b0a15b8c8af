/*
 * Fills the card's body for one rune and wires its two buttons. F_SetMode does it all in one call:
 * it stores the rune and the callbacks, fills the stat and suit lines, and sets the click
 * handlers, which read the stored fields when tapped.
 */
namespace Fernreach.Client.Items.Runes;

/// <summary>The body of a rune's card: its stats, the bonuses of its suit and two buttons.</summary>
public class UIInfoMiddle : Component
{
    [Bound]
    public List<UIProperty> m_Property = [];

    [Bound]
    public List<UIEffect> m_Effect = [];

    [Bound]
    public SceneObject m_wornTag = null!;

    [Bound]
    public SceneObject m_strengthenBtn = null!;

    [Bound]
    public Button m_wearBtn = null!;

    private EndeavorItemMode m_Data = new(null);
    private Callback<EndeavorItemMode>? m_OnClickStrengthen;
    private Callback<EndeavorItemMode>? m_OnClickWear;
    private Callback<EndeavorItemMode>? m_OnClickDown;

    /// <summary>What the second button does.</summary>
    public enum enBtnType
    {
        Wear,
        GetDown,
    }

    public void F_SetMode(
        EndeavorItemMode mode,
        enBtnType type,
        Callback<EndeavorItemMode>? onStrengthen,
        Callback<EndeavorItemMode>? onWear,
        Callback<EndeavorItemMode>? onDown
    )
    {
        (m_Data, m_OnClickStrengthen, m_OnClickWear, m_OnClickDown) = (mode, onStrengthen, onWear, onDown);
        // The card has a fixed number of lines. Past the last stat ElementAtOrDefault gives null,
        // which blanks the line, so nothing remains of the rune shown before.
        foreach (var (index, line) in m_Property.Index())
            line.F_SetMode(mode.Stats.ElementAtOrDefault(index));
        foreach (var (index, line) in m_Effect.Index())
            line.F_SetMode(mode.v_SuitType?.m_property.ElementAtOrDefault(index), index);
        var isWorn = type == enBtnType.GetDown;
        m_wornTag.SetActive(isWorn);
        m_wearBtn.Text = Localization.Get(isWorn ? "ACTIVITY_TITLE_570" : "NLZ_TEXT_Wear");
        // A null callback makes the tap do nothing.
        m_wearBtn.OnClick(() => (isWorn ? m_OnClickDown : m_OnClickWear)?.Invoke(m_Data));
        m_strengthenBtn.OnClick(() => m_OnClickStrengthen?.Invoke(m_Data));
    }
}
