/*
 * Shows the worn runes in their slots and finds out which of them are newly worn. A fill first
 * compares the runes with those kept from the last one, then gives each slot the rune of its
 * position, or null to empty it. It ends by keeping clones for the next comparison.
 */
namespace Fernreach.Client.Items.Runes;

/// <summary>A creature's six rune slots.</summary>
public class UIEndeavorEquiped : Component
{
    public List<UIEquipmentBtn> m_AllEquipmentBtn = [];

    /// <summary>The runes of the last fill.</summary>
    private List<EndeavorItemMode> m_LastData = [];
    private Callback<EndeavorItemMode>? m_OnOpenItemInfoPanel;

    public void F_SetMode(List<EndeavorItemMode> worn, Callback<EndeavorItemMode>? onOpenItemInfoPanel)
    {
        m_OnOpenItemInfoPanel = onOpenItemInfoPanel;
        // Has to run while m_LastData still holds the previous fill; afterwards no rune would
        // count as new.
        CheckData(worn);
        foreach (var slot in m_AllEquipmentBtn)
            slot.F_SetMode(worn.Find(rune => rune.v_Pos == slot.m_Pos), m_OnOpenItemInfoPanel);
        m_LastData = worn.ConvertAll(rune => rune.F_Clone());
    }

    /// <summary>Shows a rune in its slot, or empties that slot.</summary>
    [Unused]
    public void F_SetWearItem(EndeavorItemMode rune, bool isWorn) =>
        m_AllEquipmentBtn
            .Find(slot => slot.m_Pos == rune.v_Pos)
            ?.F_SetMode(isWorn ? rune : null, m_OnOpenItemInfoPanel);

    public EndeavorItemMode? F_GetItemModeByPos(enEndeavorPosType pos) =>
        m_AllEquipmentBtn.Find(slot => slot.m_Pos == pos)?.m_Mode;

    private void CheckData(List<EndeavorItemMode> worn) =>
        worn.ForEach(rune => rune.v_IsNeedEffect = !m_LastData.Exists(old => old.Id == rune.Id));
}
