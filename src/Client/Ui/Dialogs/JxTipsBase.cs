namespace Fernreach.Client.Ui.Dialogs;

/// <summary>The base of the banners that slide over the world.</summary>
public class JxTipsBase : Component
{
    protected bool m_isShow;

    /// <summary>How many banners are on screen.</summary>
    public static int m_showCount;

    public virtual bool IsDisPlay() => m_isShow;

    public virtual void Show() { }

    protected virtual void OnAwake() { }

    protected virtual void OnDestroyObj() { }

    protected override void OnCreate() => OnAwake();

    protected override void OnDestroy() => OnDestroyObj();
}
