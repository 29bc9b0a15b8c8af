namespace Fernreach.Client.Ui.Windows;

/// <summary>The component on the root of every full-screen window.</summary>
public class JxUIWindow : Component
{
    public int m_wndID;

    [Unused]
    public int WndID
    {
        get => m_wndID;
        set => m_wndID = value;
    }

    /// <summary>Called when the window has left the stack, whoever closed it.</summary>
    internal Action? Closed { get; set; }

    /// <summary>Takes this window off the stack; a template can tie its back button to it.</summary>
    public void CloseThisWindow() => JxUIWindowMgr.CloseWindow((JxWindowID)m_wndID);
}
