namespace Fernreach.Client.App.Settings;

/// <summary>An invisible layer that takes every touch for a while. A new lock replaces what is left of the last.</summary>
public sealed class JxLockScreenWindow : Component
{
    public static bool isLocked;

    private static JxLockScreenWindow? m_self;

    /// <summary>How long the present lock was asked for; 0 when there is none.</summary>
    public static float m_lockTime
    {
        get => isLocked ? field : 0;
        private set;
    }

    public static void Create(float lockTime)
    {
        if (lockTime > 0)
            (m_self ?? ResourceMgr.CreateUiPrefab<JxLockScreenWindow>("LockScreenWindow_UI_Root")).StartLock(lockTime);
    }

    public static void Hide() => m_self?.UnactiveWindow();

    public void StartLock(float lockTime)
    {
        m_lockTime = lockTime;
        Object.SetActive(true);
        CancelCall(UnactiveWindow);
        CallLater(UnactiveWindow, lockTime);
    }

    public void UnactiveWindow()
    {
        CancelCall(UnactiveWindow);
        Object.SetActive(false);
    }

    protected override void OnCreate()
    {
        m_self = this;
        Object.KeepAcrossScenes();
    }

    protected override void OnEnable() => isLocked = true;

    protected override void OnDisable() => isLocked = false;

    protected override void OnDestroy() => m_self = null;
}
