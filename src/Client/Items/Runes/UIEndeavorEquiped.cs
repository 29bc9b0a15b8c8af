namespace Fernreach.Client.Items.Runes;

/// <summary>A creature's six rune slots.</summary>
public class UIEndeavorEquiped : Component
{
    public List<UIEquipmentBtn> m_AllEquipmentBtn = [];

    /// <summary>The ids of the runes of the last fill; null before the first, whose runes do not flash.</summary>
    private List<long>? m_LastData;

    public void F_SetMode(List<EndeavorItemMode> worn, Callback<EndeavorItemMode>? onOpenItemInfoPanel)
    {
        worn.ForEach(rune => rune.v_IsNeedEffect = m_LastData?.Contains(rune.Id) == false);
        foreach (var slot in m_AllEquipmentBtn)
            slot.F_SetMode(worn.Find(rune => rune.v_Pos == slot.m_Pos), onOpenItemInfoPanel);
        m_LastData = worn.ConvertAll(rune => rune.Id);
    }

    public EndeavorItemMode? F_GetItemModeByPos(enEndeavorPosType pos) =>
        m_AllEquipmentBtn.Find(slot => slot.m_Pos == pos)?.m_Mode;
}
