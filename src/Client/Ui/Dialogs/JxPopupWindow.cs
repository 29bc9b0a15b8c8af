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

    /// <summary>Two lines lie closer together and higher: below the header may be the title of a dialog.</summary>
    private const float HeightOfTwoLines = 330;
    private const float HeightOverWorld = 140;

    /// <summary>The part of a window's header between the way back and the purses, or its end, from the middle of the screen.</summary>
    private const float HeaderLeft = -568,
        HeaderBesidePurses = 68,
        HeaderEnd = 632;
    private const float Margin = 32,
        MarginOfOneLine = 12,
        MarginOfTwoLines = 5;

    /// <summary>What stays free between a message and its neighbours on the header.</summary>
    private const float Air = 8;

    /// <summary>What is as wide as this is the header's own ground.</summary>
    private const float GroundWidth = 640;

    private const float FontSize = 22;

    /// <summary>Two such lines are as high as a header.</summary>
    private const float SmallFontSize = 18;
    private const float WidestLine = 880;

    private static readonly List<Rect> Covered = [];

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

    private bool _isOverWorld;

    /// <summary>Whether a message is on the screen.</summary>
    public static bool IsShown => m_self.OrNull()?.Object.IsActive == true;

    /// <summary>Whether a message would lie on a window. Those that wait behind a battle do not count.</summary>
    public static bool IsOverWindow => WindowFrame.All.Any(frame => WindowRoot.Of(frame.Object) is { Enabled: true });

    /// <summary>Set by the purses: some windows hide them for a while.</summary>
    public static bool ArePursesHidden { get; set; }

    private static float HeaderRight => ArePursesHidden ? HeaderEnd : HeaderBesidePurses;

    private static bool IsBesidePurses =>
        JxUIWindowMgr.SharedInstance?.IsEmpty() == false
        && !JxUIWindowMgr.IsHideCurrencyBar(JxUIWindowMgr.m_staCurrWindowId);

    public static void ShowPopupWindow(string? content)
    {
        HidePopupWindow();
        var window = Activate("PopupWindow_UI_Root");
        window.m_contentLabel.Text = content;
        window.Fit(WidestLine, FontSize);
        window._isOverWorld = !IsOverWindow;
        float x = IsOverWindow ? window.PlaceOnHeader() : 0;
        var (y, above) =
            !IsOverWindow ? (window.HeightBelowCards(), MarginOfOneLine)
            : window.m_contentLabel.LineCount > 1 ? (HeightOfTwoLines, MarginOfTwoLines)
            : (HeightOverWindow, MarginOfOneLine);
        window._message.LocalPosition = new(x, y, 0);
        window._message.GetInChildren<TextBacking>()!.Around = new(Margin, above);
        Log.Info($"The player reads: {window.m_contentLabel.PlainText}");
        window.DoAnim();
    }

    /// <summary>Shows the text of a key, with its numbered places filled in.</summary>
    public static void ShowText(string key, params ReadOnlySpan<object?> values) =>
        ShowPopupWindow(values.IsEmpty ? Localization.Get(key) : Localization.Format(key, values));

    public static void HidePopupWindow() => m_self?.Object.SetActive(false);

    /// <summary>A card may well come while the message is there.</summary>
    protected override void OnLateUpdate()
    {
        if (_isOverWorld)
            _message.LocalPosition = new(0, HeightBelowCards(), 0);
    }

    private float HeightBelowCards()
    {
        var own = m_contentLabel.PrintedSize + 2 * new Vector2(Margin, MarginOfOneLine);
        return LastingCards.EdgeUnder(new(0, HeightOverWorld), own) is { } edge
            ? edge - Air - own.Y / 2
            : HeightOverWorld;
    }

    /// <summary>
    /// In the middle, unless the message would cover the purses, the title or a button there. One too long for the room
    /// between them takes two smaller lines, and only what does not fit so either lies on the title.
    /// </summary>
    private float PlaceOnHeader()
    {
        if (!IsBesidePurses)
            return 0;
        var room = FreeHeader();
        if (m_contentLabel.PrintedSize.X > room.Width - 2 * Margin)
            Fit(room.Width - 2 * Margin, SmallFontSize);
        if (m_contentLabel.LineCount > 2 || m_contentLabel.IsCut)
        {
            room = Rect.FromMinMax(new(HeaderLeft, 0), new(HeaderRight, 0));
            Fit(room.Width - 2 * Margin, SmallFontSize);
        }
        float half = m_contentLabel.PrintedSize.X / 2 + Margin;
        return Math.Max(room.XMin + half, Math.Min(0, room.XMax - half));
    }

    private void Fit(float width, float fontSize) =>
        (m_contentLabel.Width, m_contentLabel.FontSize) = (Math.Max(width, 1), fontSize);

    /// <summary>The widest gap between what the open window has on its header.</summary>
    private static Rect FreeHeader()
    {
        var window = WindowRoot.Of(JxUIWindowMgr.SharedInstance!.Object)!;
        Covered.Clear();
        ScreenQuery.AddCovered(window, Covered);
        float end = HeaderLeft;
        var widest = new Rect(end, 0, 0, 0);
        foreach (var area in Covered.OrderBy(area => area.XMin))
        {
            var (low, high) = (window.ToDesignUnits(area.Min), window.ToDesignUnits(area.Max));
            if (low.Y > HeightOverWindow || high.Y < HeightOverWindow || high.X - low.X >= GroundWidth)
                continue;
            Widen(low.X);
            end = Math.Max(end, high.X);
        }
        Widen(HeaderRight);
        return widest;

        void Widen(float next)
        {
            float width = Math.Min(next, HeaderRight) - end - 2 * Air;
            if (width > widest.Width)
                widest = new Rect(end + Air, 0, width, 0);
        }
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
