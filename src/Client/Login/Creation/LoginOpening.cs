namespace Fernreach.Client.Login.Creation;

/// <summary>
/// What a new account sees before it chooses a hero: at dusk six creatures come one by one, the night passes, and in the
/// morning the professor greets the player among them.
/// </summary>
public sealed class LoginOpening : Component
{
    /// <summary>The fifth creature is one of those that are only seen in the dark.</summary>
    private const int NightCue = 5;
    private const int MorningCue = 6;
    private const float NightfallSeconds = 1f;
    private const float DaybreakSeconds = 2.5f;
    private const float CurtainSeconds = 0.5f;

    [Bound]
    private JxLoginOpenMouldLoding m_creatures = null!;

    [Bound]
    private JxLoginPlayerAction m_professor = null!;

    [Bound]
    private JxLoginDialogPanel m_dialog = null!;

    [Bound]
    private SceneObject m_dusk = null!;

    [Bound]
    private SceneObject m_night = null!;

    /// <summary>Lies over everything at the beginning and at the end.</summary>
    [Bound]
    private SceneObject m_curtain = null!;

    private Callback? m_over;

    /// <param name="over">Runs behind the closed curtain, when the opening has ended or been skipped.</param>
    public static void Play(Callback over) => ResourceMgr.CreateUiPrefab<LoginOpening>("LoginOpening").m_over = over;

    protected override void OnStart()
    {
        m_creatures.LodingMoulders();
        (m_dialog.FirstStepOver, m_dialog.SecondStepOver) = (GreetPlayer, Close);
        this.WhileAlive.Add<int>(JxMacro.CST_LOGIN_NEXT_INDEX, ChangeSky);
        m_curtain.TweenAlpha(0, CurtainSeconds);
    }

    private void ChangeSky(int cue)
    {
        if (cue == NightCue)
            m_night.TweenAlpha(1, NightfallSeconds);
        else if (cue == MorningCue)
        {
            m_dusk.SetActive(false);
            m_night.TweenAlpha(0, DaybreakSeconds);
        }
    }

    private void GreetPlayer()
    {
        if (JxLoginWindow.IsSkip)
        {
            Close();
            return;
        }
        m_creatures.MakeRoom();
        m_professor.SetActive(true);
        m_professor.Init();
    }

    private void Close() =>
        m_curtain.TweenAlpha(1, CurtainSeconds).Finished = () =>
        {
            m_over?.Invoke();
            Object.Destroy();
        };
}
