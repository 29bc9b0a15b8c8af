/*
 * Runs a popup of four pages, of which a click on a tab shows one and hides the rest. SetData
 * builds the page controls, wires the tabs and fills the pages. Closing the popup passes through
 * OnDestroy, which has the setting control finish its work and closes the info control.
 */
namespace Fernreach.Client.Core.Settings;

/// <summary>The popup behind the city screen's settings button: account, settings, scene and game version.</summary>
public sealed class JxUISystemPopup : WindowPopupBase
{
    /// <summary>
    /// Each tab button, found under TabGroup, with the page that it opens, found directly under the
    /// popup. Both wiring and switching read this table.
    /// </summary>
    private static readonly (string Tab, string Group)[] Pages =
    [
        ("BtnInfo", "InfoGroup"),
        ("BtnSetting", "SettingGroup"),
        ("BtnScene", "SceneGroup"),
        ("BtnVersion", "SwitchVerGroup"),
    ];

    /// <summary>
    /// Both controls are null until SetData has run, hence the null checks in OnDestroy.
    /// </summary>
    private JxUISystemPopup_Info? m_SystemInfoControl;
    private JxUISystemPopup_Setting? m_SystemSettingControl;

    public override void SetData(WindowPopupModeBase data)
    {
        m_SystemInfoControl = new(Object.Child("InfoGroup"), JxServerSelectPanel.Create(Object));
        m_SystemSettingControl = new(Object.Child("SettingGroup"));
        foreach (var (tab, group) in Pages)
            Object.Child("TabGroup/" + tab).OnClick(() => OpenGroup(group));
        m_SystemInfoControl.F_SetModel();
        m_SystemSettingControl.F_SetModel();
        new JxUISystemPopup_Scene(Object.Child("SceneGroup")).F_SetModel();
    }

    // Nothing can be sent once the game is closing.
    protected override void OnAppQuit() => m_SystemSettingControl = null;

    protected override void OnDestroy()
    {
        // Skipped without a login, and also after OnAppQuit, which has cleared the control by
        // then.
        if (JxAppManager.m_staHadLogined)
            m_SystemSettingControl?.F_SettingSet();
        m_SystemInfoControl?.F_Close();
    }

    private void OpenGroup(string shown)
    {
        // The name has to be one from Pages; any other would hide all four.
        foreach (var (_, group) in Pages)
            Object.Child(group).SetActive(group == shown);
    }
}
