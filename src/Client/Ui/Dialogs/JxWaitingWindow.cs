namespace Fernreach.Client.Ui.Dialogs;

/// <summary>Blocks input while the game waits, and shows that it is waiting once that takes a noticeable time.</summary>
public class JxWaitingWindow : LastingDialog<JxWaitingWindow>
{
    private const float RevealSeconds = 0.4f;
    private const float DotSeconds = 0.4f;

    [Bound]
    public SceneObject[] dot = [];

    [Bound]
    public Sprite m_animSprite = null!;

    [Bound]
    public Panel m_uiPanel = null!;

    /// <param name="btnAppearTime">Seconds after which it hides itself; with zero or less it stays until it is hidden.</param>
    public static void ShowWaitingWindow(float btnAppearTime)
    {
        var window = Activate("WaitingWindow_UI_Root");
        if (btnAppearTime > 0)
            window.StartRoutine(HideWindow(btnAppearTime));
    }

    /// <summary>Showings are not counted: one call ends them all.</summary>
    public static void HideWaitingWindow() => m_self?.Object.SetActive(false);

    protected override void OnEnable()
    {
        m_uiPanel.Alpha = 0;
        CallLater(DelayToShowContent, RevealSeconds);
        m_animSprite.Object.SetActive(!JxAppManager.IsApCheck() && Scene.Name != JxAppManager.FirstSceneName);
        StartRoutine(AniPlay);
    }

    protected override void OnDisable() => CancelCall(DelayToShowContent);

    private static IEnumerator HideWindow(float seconds)
    {
        yield return Wait.Seconds(seconds);
        HideWaitingWindow();
    }

    private void DelayToShowContent() => m_uiPanel.Alpha = 1;

    private IEnumerator AniPlay()
    {
        for (int lit = 0; ; lit = (lit + 1) % dot.Length)
        {
            for (int i = 0; i < dot.Length; i++)
                dot[i].SetActive(i == lit);
            yield return Wait.Seconds(DotSeconds);
        }
    }
}
