/*
 * Shows one narration window at a time, held in m_self from OnCreate to OnDestroy.
 * CreateDramaWindow reuses or creates it and stores the callback; OnStart then fades the page in
 * and sets off the routine that slides the text. A tap on the cover fades the window out, destroys
 * it and then runs the callback.
 */
using System.Collections;

namespace Fernreach.Client.Quests.Story;

/// <summary>A page of narration that fades in, and fades out on a tap.</summary>
public sealed class JxDramaWindow : Component
{
    private const float FadeInSeconds = 2;
    private const float FadeOutSeconds = 1;
    private const int PageHeight = 500;
    private const float SlideDistance = 50;
    private const float SlideSpeed = 200;

    private static JxDramaWindow? m_self;

    [Bound]
    public Panel m_tipsPanel = null!;

    [Bound]
    public Label m_context = null!;

    [Bound]
    public SceneObject m_coverBackGround = null!;

    private Callback? m_finishedCallback;
    private bool _isClosing;

    public static void CreateDramaWindow(Callback? finished)
    {
        // A window that is already open is reused, and the new callback takes the place of the old
        // one.
        var window = m_self ?? ResourceMgr.CreateUiPrefab<JxDramaWindow>("DramaWindow_UI Root", null);
        window.Object.SetActive(true);
        window.m_finishedCallback = finished;
    }

    [Unused]
    public void DestroyDramaWindow() => CallLater(DelayDestroyDramaWindow, 0);

    public void DelayDestroyDramaWindow()
    {
        // A second tap during the fade would otherwise start another fade and run the callback
        // twice.
        if (_isClosing)
            return;
        _isClosing = true;
        PanelTweenAlpha.AlphaTo(Object, 0, FadeOutSeconds, () =>
        {
            Object.Destroy();
            m_finishedCallback?.Invoke();
        });
    }

    /// <summary>What the page leads to is the last player's, too.</summary>
    [ForgetsPlayer]
    private static void ForgetPlayer() => m_self?.Object.Destroy();

    protected override void OnCreate() => m_self = this;

    protected override void OnStart()
    {
        Object.KeepAcrossScenes();
        m_coverBackGround.OnClick(DelayDestroyDramaWindow);
        ShowTipsPanel();
    }

    protected override void OnDestroy() => m_self = null;

    private void ShowTipsPanel()
    {
        PanelTweenAlpha.AlphaTo(m_tipsPanel.Object, 1, FadeInSeconds);
        CallLater(ShowContext, 0);
    }

    private void ShowContext()
    {
        m_context.Object.SetActive(true);
        StartRoutine(MoveTextLabel);
    }

    private IEnumerator MoveTextLabel()
    {
        // Looks at the height once a second, the first time after a second. A height of 500 still
        // waits and 501 goes on to the slide; a text that stays shorter is never moved.
        do yield return Wait.Seconds(1);
        while (m_context.Height <= PageHeight);
        JxMoveTowards.Create(
            m_context.Object,
            SlideSpeed,
            0,
            (m_context.Object.LocalPosition + Vector3.Up * SlideDistance).WithZ(0)
        );
    }
}
