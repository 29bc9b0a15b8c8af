namespace Fernreach.Client.Ui.Dialogs;

/// <summary>The one-line message in the middle of the screen. A new one cuts the last one off.</summary>
public class JxPopupWindow : LastingDialog<JxPopupWindow>
{
    private const float StartScale = 0.2f;
    private const float GrowSeconds = 0.5f;
    private const float StaySeconds = 1.3f;
    private const float FadeSeconds = 1f;
    private const float LingerSeconds = 1.1f;

    /// <summary>Over a window or a dialog a message lies on the header, and never on what it is about.</summary>
    private const float HeightOverWindow = 324;
    private const float HeightOverWorld = 140;

    /// <summary>Where a window's header has room for a message, from the middle of the screen: the purses begin there.</summary>
    private const float HeaderLeft = -632,
        HeaderRight = 68;
    private const float Margin = 32;

    /// <summary>A line too long for the usual time stays until it can have been read.</summary>
    private const float LettersPerSecond = 20;

    [Bound]
    public Label m_contentLabel = null!;

    [Bound]
    public Panel m_panelRootCS = null!;

    [Bound]
    public SceneObject m_camera = null!;

    [Bound]
    private SceneObject _message = null!;

    /// <summary>Whether a message is on the screen.</summary>
    public static bool IsShown => m_self.OrNull()?.Object.IsActive == true;

    /// <summary>Whether a message would lie on a window. Those that wait behind a battle do not count.</summary>
    public static bool IsOverWindow => WindowFrame.All.Any(frame => WindowRoot.Of(frame.Object) is { Enabled: true });

    private static bool IsBesidePurses =>
        JxUIWindowMgr.SharedInstance?.IsEmpty() == false
        && !JxUIWindowMgr.IsHideCurrencyBar(JxUIWindowMgr.m_staCurrWindowId);

    public static void ShowPopupWindow(string? content)
    {
        HidePopupWindow();
        var window = Activate("PopupWindow_UI_Root");
        window.m_contentLabel.Text = content;
        window._message.LocalPosition = IsOverWindow
            ? new(window.PlaceOnHeader(), HeightOverWindow, 0)
            : new(0, HeightOverWorld, 0);
        Log.Info($"The player reads: {window.m_contentLabel.PlainText}");
        window.DoAnim();
    }

    /// <summary>Shows the text of a key, with its numbered places filled in.</summary>
    public static void ShowText(string key, params ReadOnlySpan<object?> values) =>
        ShowPopupWindow(values.IsEmpty ? Localization.Get(key) : Localization.Format(key, values));

    public static void HidePopupWindow() => m_self?.Object.SetActive(false);

    /// <summary>In the middle, unless a long message would cover what the player has.</summary>
    private float PlaceOnHeader()
    {
        float half = m_contentLabel.PrintedSize.X / 2 + Margin;
        return IsBesidePurses ? Math.Max(HeaderLeft + half, Math.Min(0, HeaderRight - half)) : 0;
    }

    private void DoAnim()
    {
        PanelTweenAlpha.DestroyTweenAlpha(m_panelRootCS.Object);
        m_panelRootCS.Alpha = 1;
        _message.LocalScale = new(StartScale);
        _message.TweenScale(Vector3.One, GrowSeconds, Ease.OutQuart).Unscaled = false;
        StartRoutine(FadeOut);
    }

    private IEnumerator FadeOut()
    {
        yield return Wait.Seconds(Math.Max(StaySeconds, m_contentLabel.Text.Length / LettersPerSecond));
        PanelTweenAlpha.AlphaTo(m_panelRootCS.Object, 0, FadeSeconds);
        yield return Wait.Seconds(LingerSeconds);
        m_panelRootCS.Alpha = 1;
        Object.SetActive(false);
    }
}
