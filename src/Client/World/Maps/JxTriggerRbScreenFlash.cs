/*
 * Shows a full-screen effect while input is locked, then reports to the caller. Activating the
 * object runs Flash, which takes the lock, waits a frame, shows the effect and schedules
 * FinishedProc; that lifts the lock and invokes the callback. FinishedProc leaves the object
 * active, so its owner ends it with Hide, which also drops a callback still pending.
 */
namespace Fernreach.Client.World.Maps;

/// <summary>A flash over the whole screen that locks the input for two seconds and then calls back.</summary>
public sealed class JxTriggerRbScreenFlash : Component
{
    private const float LongestLock = 10f;
    private const float Seconds = 2.15f;

    [Bound]
    private SceneObject m_appearEff = null!;

    private Callback? m_callBack;

    public static JxTriggerRbScreenFlash Create(Callback? callback)
    {
        var flash = ResourceMgr.CreateUiPrefab<JxTriggerRbScreenFlash>("TriggerRbScreenFlash_UI_Root");
        flash.Show(callback);
        return flash;
    }

    public void Show(Callback? callback)
    {
        m_callBack = callback;
        Object.SetActive(true);
    }

    public void Hide()
    {
        CancelCall(FinishedProc);
        Object.SetActive(false);
    }

    protected override void OnCreate()
    {
        Object.KeepAcrossScenes();
        m_appearEff.SetActive(false);
        JxAppManager.SetCameraViewportRect(Object, includeHiden: true);
    }

    protected override void OnEnable() => StartRoutine(Flash);

    protected override void OnDisable() => JxLockScreenWindow.Hide();

    private IEnumerator Flash()
    {
        JxLockScreenWindow.Create(LongestLock);
        yield return null;
        // While IsApCheck() is true the effect stays hidden, but the lock, the delay and the
        // callback run as usual.
        m_appearEff.SetActive(!JxAppManager.IsApCheck());
        CancelCall(FinishedProc);
        CallLater(FinishedProc, Seconds);
    }

    private void FinishedProc()
    {
        JxLockScreenWindow.Hide();
        m_appearEff.SetActive(false);
        m_callBack?.Invoke();
    }
}
