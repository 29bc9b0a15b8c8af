namespace Fernreach.Client.Items.Runes;

/// <summary>The creature whose runes are shown; it may be anybody's.</summary>
public class WP_CheckRunePopupData : WindowPopupModeBase
{
    public Card v_showCard = null!;

    public override string v_PrefabPath => "UIWindows/CheckRunePopup";
}

/// <summary>Shows the runes that a creature wears.</summary>
public class JxCheckRunePopup : WindowPopupBase
{
    [Bound]
    public UIWearPanel m_WearPanel = null!;

    private Card m_Card = null!;

    public override void SetData(WindowPopupModeBase data)
    {
        m_Card = ((WP_CheckRunePopupData)data).v_showCard;
        m_WearPanel.ShowWearer(m_Card);
        var worn = EndeavorData.F_GetWaarData(m_Card);
        // The totals come first: they set the suit flags that the slots show.
        F_SetBottomMode(worn);
        m_WearPanel.m_EndeavorEquiped.F_SetMode(worn, null);
    }

    public void CloseWindow() => F_Close();

    [Unused]
    public EndeavorItemMode? F_GetItemModeByPos(enEndeavorPosType pos) => m_WearPanel.F_GetItemModeByPos(pos);

    [Unused]
    public void F_SetWearItem(EndeavorItemMode rune, bool isWorn) =>
        m_WearPanel.m_EndeavorEquiped.F_SetWearItem(rune, isWorn);

    private void F_SetBottomMode(List<EndeavorItemMode> worn) => m_WearPanel.m_EndeavorEquipedValue.F_SetMode(worn);
}
