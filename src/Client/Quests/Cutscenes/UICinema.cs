/*
 * Keeps at most one overlay, whose alpha OnUpdate works out from the time of the last Fade.
 * F_Create reuses a living overlay, even one that is fading out, while F_Close merely starts the
 * fade, at whose end the object destroys itself. Destruction while it is still meant to be visible
 * is taken as the loss of the world, and OnDestroy then ends the scenes through
 * DialogueMgr.Abandon.
 */
namespace Fernreach.Client.Quests.Cutscenes;

/// <summary>The black bars and the skip button over a scripted scene.</summary>
public sealed class UICinema : Component
{
    private const float m_HoldTime = 0.6f;

    private static UICinema? m_Instance;

    private Callback? m_OnSkip;
    /// <summary>
    /// Null when no fade is running, which lets OnUpdate return early.
    /// </summary>
    private float? m_StartTime;
    private bool m_IsVisible;
    private Panel m_Panel = null!;

    /// <summary>The overlay, from its opening until it has faded out.</summary>
    public static UICinema? GetUICinema => m_Instance;

    public static void F_Create(Callback? onSkip)
    {
        m_Instance ??= ResourceMgr.CreateUiPrefab<UICinema>(nameof(UICinema), null);
        m_Instance.Object.SetActive(true);
        m_Instance.m_OnSkip = onSkip;
        m_Instance.Fade(visible: true);
    }

    public static void F_Close() => m_Instance?.Fade(visible: false);

    protected override void OnCreate()
    {
        Object.Position = Vector3.Up * 1000;
        m_Panel = Object.Require<Panel>();
        m_Panel.Alpha = 0;
        Object.Child("Skip").OnClick(OnClickSkip);
    }

    protected override void OnUpdate()
    {
        if (m_StartTime is not { } start)
            return;
        // When closing, 0.15 after the start gives a progress of 0.25 and an alpha of 0.75.
        var progress = (Clock.Time - start) / m_HoldTime;
        m_Panel.Alpha = Maths.Clamp01(m_IsVisible ? progress : 1 - progress);
        if (progress <= 1)
            return;
        m_StartTime = null;
        if (!m_IsVisible)
            Object.Destroy();
    }

    protected override void OnDestroy()
    {
        m_Instance = null;
        if (m_IsVisible)
            DialogueMgr.Abandon();
    }

    private void Fade(bool visible) => (m_IsVisible, m_StartTime) = (visible, Clock.Time);

    private void OnClickSkip()
    {
        m_OnSkip?.Invoke();
        JxTutorialMgr.Restart();
    }
}
