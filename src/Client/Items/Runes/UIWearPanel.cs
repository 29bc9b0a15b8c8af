namespace Fernreach.Client.Items.Runes;

/// <summary>A creature amid its rune slots, beside their bonuses.</summary>
public class UIWearPanel : Component
{
    [Bound]
    public JxUICharacterBaseSlot m_wearer = null!;

    [Bound]
    public UIEndeavorEquiped m_EndeavorEquiped = null!;

    [Bound]
    public UIEndeavorEquipedValue m_EndeavorEquipedValue = null!;

    public void ShowWearer(Card card) => m_wearer.Create(card);

    public void F_SetMode(List<EndeavorItemMode> worn, Callback<EndeavorItemMode>? onOpenItemInfoPanel)
    {
        // The bonuses come first: they set the suit flags that the slots show.
        m_EndeavorEquipedValue.F_SetMode(worn);
        m_EndeavorEquiped.F_SetMode(worn, onOpenItemInfoPanel);
    }

    [Unused]
    public void F_DownItem(EndeavorItemMode rune) => m_EndeavorEquiped.F_SetWearItem(rune, isWorn: false);

    public EndeavorItemMode? F_GetItemModeByPos(enEndeavorPosType pos) => m_EndeavorEquiped.F_GetItemModeByPos(pos);
}
