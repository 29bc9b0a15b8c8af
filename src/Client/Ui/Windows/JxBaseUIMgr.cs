namespace Fernreach.Client.Ui.Windows;

/// <summary>Drives one of the windows that <see cref="JxUISystem"/> opens by name.</summary>
public abstract class JxBaseUIMgr
{
    /// <param name="uiName">The name under which the manager registers itself.</param>
    protected JxBaseUIMgr(string uiName) => JxUISystem.Instance.uiMgrs[uiName] = this;

    /// <summary>Runs on every opening, before <see cref="Open"/>.</summary>
    public virtual void Init() { }

    public virtual void Open() { }

    public virtual void Reset() { }

    [Unused]
    public virtual void Destroy() { }

    /// <summary>Runs whenever the window closes.</summary>
    public virtual void Close() { }
}
