namespace Fernreach.Client.Ui.Dialogs;

/// <summary>A dialog that is made on first use, kept across scenes, and switched off between its showings.</summary>
public abstract class LastingDialog<TSelf> : Component
    where TSelf : LastingDialog<TSelf>
{
    public static TSelf? m_self;

    /// <summary>The one instance, switched on.</summary>
    protected static TSelf Activate(string template)
    {
        var dialog = m_self ?? ResourceMgr.CreateUiPrefab<TSelf>(template);
        dialog.Object.SetActive(true);
        return dialog;
    }

    protected override void OnCreate()
    {
        m_self = (TSelf)this;
        Object.KeepAcrossScenes();
        JxAppManager.SetCameraViewportRect(Object, includeHiden: true);
    }

    protected override void OnDestroy()
    {
        if (ReferenceEquals(m_self, this))
            m_self = null;
    }
}
