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

    /// <summary>However dark it gets, the creatures stand out.</summary>
    private const float CreatureGlow = 0.75f;

    [Bound]
    private JxLoginOpenMouldLoding m_creatures = null!;

    [Bound]
    private JxLoginPlayerAction m_professor = null!;

    [Bound]
    private JxLoginDialogPanel m_dialog = null!;

    /// <summary>Dusk, night and morning, each with its sky and light.</summary>
    [Bound]
    private List<SceneObject> m_hours = [];

    [Bound]
    private Light m_sun = null!;

    [Bound]
    private SceneObject m_fireflies = null!;

    /// <summary>The ground, with its colours by day.</summary>
    private List<(GroundDisc Ground, Color ByDay)> m_grounds = [];

    /// <summary>Lies over everything at the beginning and at the end.</summary>
    [Bound]
    private SceneObject m_curtain = null!;

    private Callback? m_over;

    /// <param name="over">Runs behind the closed curtain, when the opening has ended or been skipped.</param>
    public static void Play(Callback over) => ResourceMgr.CreateUiPrefab<LoginOpening>("LoginOpening").m_over = over;

    protected override void OnStart()
    {
        m_professor.BuildSet();
        m_grounds = GetAllInChildren<GroundDisc>().ConvertAll(ground => (ground, ground.Color));
        ShowHour(0);
        m_creatures.LodingMoulders();
        foreach (var part in m_creatures.GetAllInChildren<ModelRenderer>(includeInactive: true))
            part.Material.Glow = CreatureGlow;
        (m_dialog.FirstStepOver, m_dialog.SecondStepOver) = (GreetPlayer, Close);
        this.WhileAlive.Add<int>(JxMacro.CST_LOGIN_NEXT_INDEX, ChangeSky);
        m_curtain.TweenAlpha(0, CurtainSeconds);
    }

    private void ChangeSky(int cue)
    {
        m_fireflies.SetActive(cue == NightCue);
        if (cue == NightCue)
            this.TweenValue(0, 1, NightfallSeconds, ShowHour);
        else if (cue == MorningCue)
            this.TweenValue(1, 2, DaybreakSeconds, ShowHour);
    }

    /// <param name="hour">A place in <see cref="m_hours"/>, or between two.</param>
    private void ShowHour(float hour)
    {
        var (before, after) = (m_hours[(int)hour], m_hours[Math.Min((int)hour + 1, m_hours.Count - 1)]);
        float share = hour - (int)hour;
        var (from, to) = (before.Get<Sky>()!, after.Get<Sky>()!);
        Atmosphere.Zenith = Color.Lerp(from.Zenith, to.Zenith, share);
        Atmosphere.Horizon = Color.Lerp(from.Horizon, to.Horizon, share);
        Atmosphere.Fog = new(
            FogMode.Linear,
            Atmosphere.Horizon,
            Start: Maths.Lerp(from.FogStart, to.FogStart, share),
            End: Maths.Lerp(from.FogEnd, to.FogEnd, share)
        );
        m_sun.Color = Color.Lerp(before.Get<Light>()!.Color, after.Get<Light>()!.Color, share);
        // The ground is drawn as it is, whatever the sun does.
        foreach (var (ground, byDay) in m_grounds)
            ground.Color = byDay * m_sun.Color;
    }

    private void GreetPlayer()
    {
        if (JxLoginWindow.IsSkip)
        {
            Close();
            return;
        }
        m_creatures.MakeRoom();
        m_professor.Init();
    }

    private void Close() =>
        m_curtain.TweenAlpha(1, CurtainSeconds).Finished = () =>
        {
            m_over?.Invoke();
            Object.Destroy();
        };
}
