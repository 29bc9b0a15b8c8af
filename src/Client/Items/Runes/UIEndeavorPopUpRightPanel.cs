/*
 * Switches the right side between wearing, strengthening and fusing, and passes calls on to the
 * panel they concern. The methods that open a panel show it through ShowOnly and then fill it. The
 * other calls go to a fixed panel whichever one is shown, so F_GetItemModeByPos asks the wear
 * panel even during a fusion.
 */
namespace Fernreach.Client.Items.Runes;

/// <summary>The right side of the rune window, which shows one of three panels.</summary>
public class UIEndeavorPopUpRightPanel : Component
{
    [Bound]
    public UIWearPanel m_WearPanel = null!;

    [Bound]
    public UIStrengthenPanel m_StrengthenPanel = null!;

    [Bound]
    public UIFusePanel m_FusePanel = null!;

    public UIStrengthenPanel F_GetStrengthenPanel() => m_StrengthenPanel;

    public EndeavorItemMode? F_GetItemModeByPos(enEndeavorPosType pos) => m_WearPanel.F_GetItemModeByPos(pos);

    /// <returns>False if the pick was cut at the rune's last level.</returns>
    public bool F_SetSelectItemList(List<EndeavorItemMode> pick) => m_StrengthenPanel.F_SetSelectItemList(pick);

    public void SetFusePanelEffect(bool isShown) => m_FusePanel.ShowEffect(isShown);

    public void F_SetWearPanel(UIRightPanelMode mode) =>
        ShowOnly(m_WearPanel).F_SetMode(mode.v_WearList, mode.v_OnOpenItemInfoPanel);

    public void F_SetSrengthenPanel(EndeavorItemMode mode) => ShowOnly(m_StrengthenPanel).F_SetMode(mode);

    public void F_SetFusePanel(Callback<int> selectTargetBack, Callback<int> fuseBtnBack) =>
        ShowOnly(m_FusePanel).SetData(selectTargetBack, fuseBtnBack);

    /// <summary>
    /// Turns the other two panels off and returns the shown one with its own type, so the caller
    /// can fill it in the same expression.
    /// </summary>
    private T ShowOnly<T>(T shown)
        where T : Component
    {
        foreach (var panel in (Component[])[m_WearPanel, m_StrengthenPanel, m_FusePanel])
            panel.SetActive(panel == shown);
        return shown;
    }
}
