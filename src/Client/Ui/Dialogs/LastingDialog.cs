namespace Fernreach.Client.Ui.Dialogs;

/// <summary>A dialog that is made on first use, kept across scenes, and switched off between its showings.</summary>
public abstract class LastingDialog<TSelf> : Component
    where TSelf : LastingDialog<TSelf>
{
    public static TSelf? m_self;

    /// <summary>What this one stands in for: a battle asks its own questions while the world's wait behind it.</summary>
    private TSelf? _behind;

    /// <summary>The one instance, switched on.</summary>
    protected static TSelf Activate(string template)
    {
        var dialog =
            m_self is { } known && !WorldWindows.Keeps(known.Object)
                ? known
                : ResourceMgr.CreateUiPrefab<TSelf>(template);
        dialog.Object.SetActive(true);
        return dialog;
    }

    protected override void OnCreate()
    {
        (_behind, m_self) = (m_self.OrNull(), (TSelf)this);
        if (_behind != null)
            WorldWindows.Returned += Yield;
        Object.KeepAcrossScenes();
        JxAppManager.SetCameraViewportRect(Object, includeHiden: true);
    }

    protected override void OnDisable() => Yield();

    protected override void OnDestroy()
    {
        WorldWindows.Returned -= Yield;
        if (ReferenceEquals(m_self, this))
            m_self = null;
    }

    /// <summary>The battle is over and its last question answered: the one that waited is there again.</summary>
    private void Yield()
    {
        if (_behind.OrNull() is not { } other || Object.IsActive || WorldWindows.AreHidden)
            return;
        (m_self, _behind) = (other, null);
        Object.Destroy();
    }
}
