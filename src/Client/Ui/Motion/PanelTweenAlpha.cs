namespace Fernreach.Client.Ui.Motion;

/// <summary>Fades a panel all the way in or out, then removes itself and calls back.</summary>
[Copied]
public sealed class PanelTweenAlpha : Component
{
    private Panel m_uiPanelCS = null!;
    private Callback? m_finishedCallback;
    private float m_toAlpha;
    private float m_time = 1;
    private float m_speed = 1;
    private bool m_isAdd;

    /// <param name="to">Only chooses the direction: in when it is above the panel's alpha, else out.</param>
    /// <param name="time">The seconds that a whole fade takes.</param>
    public static void AlphaTo(SceneObject? go, float to, float time, Callback? finishedCallback = null)
    {
        if (go.OrNull()?.Get<Panel>() is { } panel)
            panel.Object.Add<PanelTweenAlpha>(fade =>
                (fade.m_uiPanelCS, fade.m_toAlpha, fade.m_time, fade.m_finishedCallback) = (
                    panel,
                    to,
                    time,
                    finishedCallback
                )
            );
    }

    /// <summary>Ends a running fade without its callback.</summary>
    public static void DestroyTweenAlpha(SceneObject? go) => go.OrNull()?.Get<PanelTweenAlpha>()?.DestroyNow();

    protected override void OnStart()
    {
        // A panel that is asked to be opaque and already is stays so.
        m_isAdd = m_uiPanelCS.Alpha < m_toAlpha || m_toAlpha >= 1;
        if (m_time > 0)
            m_speed = 1 / m_time;
    }

    protected override void OnUpdate()
    {
        var end = m_isAdd ? 1 : 0;
        m_uiPanelCS.Alpha = Maths.MoveTowards(m_uiPanelCS.Alpha, end, Clock.Delta * m_speed);
        if (m_uiPanelCS.Alpha != end)
            return;
        DestroyNow();
        m_finishedCallback?.Invoke();
    }
}
