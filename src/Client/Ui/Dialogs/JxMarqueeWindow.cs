namespace Fernreach.Client.Ui.Dialogs;

/// <summary>
/// Runs the server's announcements across a band, one after another. It keeps off windows, drawers, battles and tutorials, whose texts it
/// would cover. The band belongs to the current map; what has not been read by its end goes on upon the next.
/// </summary>
public class JxMarqueeWindow : Component
{
    public static JxMarqueeWindow? m_self;

    private static readonly Vector3 LineStart = new(JxMarqueeItem.HalfBandWidth, 0, 0);

    /// <summary>The line that runs, and those after it.</summary>
    private static readonly Queue<Line> m_marqueeContentList = [];

    [Bound]
    public SceneObject m_marqueeItem = null!;

    [Bound]
    public SceneObject m_marqueeNode = null!;

    [Bound]
    public SceneObject m_marqueeBackGround = null!;

    [Bound]
    public Camera m_camera = null!;

    private Widget _band = null!;
    private bool _isBattle;

    private bool MustWait =>
        WindowFrame.Open > 0
        || TutorialPlayer.IsTeaching
        || LastingCards.EdgeUnder(m_marqueeBackGround.LocalPosition.XY, _band.Size, m_marqueeBackGround) != null;

    [Unused]
    public static JxMarqueeWindow? GetInstance() => m_self;

    /// <summary>Whether its line can be read just now; else it stands still.</summary>
    public bool IsShown => m_camera.Enabled;

    /// <summary>Whether the first line has waited for so long that nobody needs it now.</summary>
    public static bool IsOldNews =>
        m_marqueeContentList.TryPeek(out var line) && Clock.RealTime - line.Since > line.Lifetime;

    /// <param name="lifetime">In seconds, after which the text is dropped if something has covered it until then.</param>
    public static void Create(string content, int repeat, float lifetime = float.PositiveInfinity)
    {
        Open();
        AddTipContent(content, repeat, lifetime);
    }

    /// <param name="repeat">How often the text runs; 0 is once.</param>
    public static void AddTipContent(string content, int repeat, float lifetime = float.PositiveInfinity)
    {
        for (int left = repeat == 0 ? 1 : repeat; left > 0; left--)
            m_marqueeContentList.Enqueue(new(content, Clock.RealTime, lifetime));
    }

    /// <summary>Goes on with what the last map has cut short.</summary>
    public static void GoOn()
    {
        if (m_marqueeContentList.Count > 0)
            Open();
    }

    [ForgetsPlayer]
    public static void CloseMarqueeWindow()
    {
        m_marqueeContentList.Clear();
        m_self?.Object.Destroy();
        m_self = null;
    }

    /// <summary>Lets the next text in; the running line calls it as it leaves the band.</summary>
    public void SecondStartMarquee()
    {
        m_marqueeContentList.TryDequeue(out _);
        StopRoutine(StartMarquee);
        StartRoutine(StartMarquee);
    }

    public void Hide() => m_marqueeBackGround.SetActive(false);

    protected override void OnCreate()
    {
        (m_self, _band) = (this, m_marqueeBackGround.Require<Widget>());
        LastingCards.Add(m_marqueeBackGround);
        this.WhileAlive.Add(JxMacro.CST_BATTLE_OPEN_SCENE, DoOpenBattleSceneEvent);
        this.WhileAlive.Add(JxMacro.CST_BATTLE_CLOSE_SCENE, DoCloseBattleSceneEvent);
    }

    protected override void OnEnable() => StartRoutine(StartMarquee);

    protected override void OnDestroy()
    {
        if (ReferenceEquals(m_self, this))
            m_self = null;
    }

    protected override void OnLateUpdate() => m_camera.Enabled = !_isBattle && !MustWait;

    private static void Open()
    {
        var window = m_self ?? ResourceMgr.CreateUiPrefab<JxMarqueeWindow>("MarqueeWindow_UI_Root");
        window.Object.SetActive(true);
        if (JxBattleManager.IsInBattleScene())
            window.DoOpenBattleSceneEvent();
    }

    private bool HasLine()
    {
        while (IsOldNews)
            m_marqueeContentList.Dequeue();
        return m_marqueeContentList.Count > 0 && !MustWait;
    }

    private IEnumerator StartMarquee()
    {
        yield return null;
        if (!HasLine())
        {
            Hide();
            yield return Wait.Until(HasLine);
        }
        m_marqueeBackGround.SetActive(true);
        var maquee = m_marqueeItem.Instantiate(m_marqueeNode);
        maquee.LocalPosition = LineStart;
        maquee.Require<Label>().Text = m_marqueeContentList.Peek().Text;
        maquee.SetActive(true);
    }

    private void DoOpenBattleSceneEvent() => _isBattle = true;

    private void DoCloseBattleSceneEvent() => _isBattle = false;

    private readonly record struct Line(string Text, float Since, float Lifetime);
}
