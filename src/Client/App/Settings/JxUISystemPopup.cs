/*
 * Shows one of four groups at a time and hands three of them to controllers of their own. SetData
 * builds the controllers and then fills them; the version group is only shown and hidden. The
 * controllers are not components, so OnDestroy has to end their work: it sends the settings and
 * removes the account page's listeners.
 */
namespace Fernreach.Client.App.Settings;

/// <summary>The popup behind the city screen's settings button: account, settings, scene and game version.</summary>
public sealed class JxUISystemPopup : WindowPopupBase
{
    [Bound]
    private SceneObject m_infoGroup = null!;

    [Bound]
    private SceneObject m_settingGroup = null!;

    [Bound]
    private SceneObject m_sceneGroup = null!;

    [Bound]
    private SceneObject m_switchVerGroup = null!;

    private JxUISystemPopup_Info? m_SystemInfoControl;
    private JxUISystemPopup_Setting? m_SystemSettingControl;
    private JxUISystemPopup_Scene? m_SystemSceneControl;

    public override void SetData(WindowPopupModeBase data)
    {
        m_SystemInfoControl = new(m_infoGroup, JxServerSelectPanel.Create(Object));
        m_SystemSettingControl = new(m_settingGroup);
        m_SystemSceneControl = new(m_sceneGroup);
        m_SystemInfoControl.F_SetModel();
        m_SystemSettingControl.F_SetModel();
        m_SystemSceneControl.F_SetModel();
    }

    public void OpenInfoGroup() => OpenGroup(m_infoGroup);

    public void OpenSettingGroup() => OpenGroup(m_settingGroup);

    public void OpenSceneGroup() => OpenGroup(m_sceneGroup);

    public void OpenSwitchVerGroup() => OpenGroup(m_switchVerGroup);

    // Nothing can be sent once the game is closing.
    protected override void OnAppQuit() => m_SystemSettingControl = null;

    protected override void OnDestroy()
    {
        // Without a login there is no session to send settings for. The null check covers a popup
        // that never got its data and one whose controller OnAppQuit has dropped.
        if (JxAppManager.m_staHadLogined)
            m_SystemSettingControl?.F_SettingSet();
        m_SystemInfoControl?.F_Close();
    }

    private void OpenGroup(SceneObject shown)
    {
        foreach (var group in new[] { m_infoGroup, m_settingGroup, m_sceneGroup, m_switchVerGroup })
            group.SetActive(group == shown);
    }
}
