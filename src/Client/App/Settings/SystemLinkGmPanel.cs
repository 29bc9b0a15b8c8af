namespace Fernreach.Client.App.Settings;

/// <summary>Shows how to reach customer service, as the login server words it.</summary>
public sealed class SystemLinkGmPanel : WindowPopupBase
{
    [Bound]
    private Label mGMeNote = null!;

    public override void SetData(WindowPopupModeBase data) => mGMeNote.Text = JxAppManager.m_serviceContent;
}
