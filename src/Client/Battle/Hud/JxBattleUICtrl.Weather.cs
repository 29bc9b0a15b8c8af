/*
 * Shows the weather in the UI and as effects hung on the main camera's rig. WeatherProc takes a
 * change of weather, UpdateWeatherInfo a change in the turns left; both set the effect first, then
 * turn to UIRoyalWeather in royal and team PvP or to the badge elsewhere. ShowWeather remembers
 * the badge's weather in m_badgeWeather, from which a press opens the card. Each effect is created
 * when first wanted and afterwards only switched on and off.
 */
using static Fernreach.Client.Battle.Rules.BattleWeatherType;

namespace Fernreach.Client.Battle.Hud;

// The weather panel, and the weather itself as it falls in front of the camera.
public partial class JxBattleUICtrl
{
    private const float DuelEyePitch = 8.6f,
        DropToDuelEye = 15;

    /// <summary>
    /// Both are real seconds. The press is timed by unscaled time, and the reading time is
    /// multiplied by the time scale: at speed 1.5 the call waits 6 scaled seconds, which pass in 4.
    /// </summary>
    private const float TapSeconds = 0.4f,
        ReadingSeconds = 4;

    private static readonly Vector3 SkyOverEye = new(0.13f, 7.24f, 0.23f);
    /// <summary>
    /// The badge slides 123 units down, from 660 to 537.
    /// </summary>
    private static readonly Vector3 WeatherAway = new(0, 660, 0);
    private static readonly Vector3 WeatherShown = new(0, 537, 0);

    [Bound]
    public Sprite m_weatherBg = null!;

    [Bound]
    public Sprite m_weatherSprite = null!;

    [Bound]
    public Label m_weatherLabel = null!;

    [Bound]
    public PositionTween m_weatherParent = null!;
    private bool m_isShowWeather;
    private BattleWeatherType m_badgeWeather;
    private float _weatherPressedAt;
    private SceneObject? m_WeatherEffectParent;

    private static bool HasRoyalWeather => Store.IsRoyalPvp() || Store.IsTeamPvp();

    private void WeatherProc(
        BattleWeatherType currWeather,
        BattleWeatherType realWeather,
        BattleWeatherType lastWeather,
        int duration
    )
    {
        // The manager's count takes the place of the duration passed in.
        duration = WeatherMgr.Instance.TurnsLeft;
        SetWeatherEffect(currWeather, duration);
        bool hasWeather = currWeather != BWNONE;
        if (HasRoyalWeather)
        {
            if (hasWeather)
                ShowRoyalWeather(currWeather, duration);
            else
                UIRoyalWeather.v_Instance?.F_SetVisible(false);
            return;
        }
        // The slide runs only when the badge was hidden; going from one weather to another just
        // changes picture and text.
        m_isShowWeather = hasWeather;
        if (!hasWeather)
            ShowWeatherAnimation(false);
        else if (!m_weatherBg.Object.IsActive)
            ShowWeatherAnimation(true);
        ShowWeather(currWeather, duration);
    }

    private void UpdateWeatherInfo(BattleWeatherType currWeather, int leftTurn)
    {
        SetWeatherEffect(currWeather, leftTurn);
        if (HasRoyalWeather)
            ShowRoyalWeather(currWeather, leftTurn);
        else
            ShowWeather(currWeather, leftTurn);
    }

    /// <summary>
    /// The panel is sent one turn less than the count, so 5 left arrives as 4; an endless weather
    /// sends INFINIT_ROUND without the subtraction.
    /// </summary>
    private static void ShowRoyalWeather(BattleWeatherType weather, int turns) =>
        UIRoyalWeather.v_Instance?.F_SetWeather(
            weather,
            IsEndless(weather, turns) ? WeatherMgr.INFINIT_ROUND : turns - 1
        );

    /// <summary>
    /// A special weather counts as endless whatever number of turns comes with it.
    /// </summary>
    private static bool IsEndless(BattleWeatherType weather, int turns) =>
        WeatherMgr.IsSpecialWeather(weather) || turns == WeatherMgr.INFINIT_ROUND;

    private void ShowWeather(BattleWeatherType weather, int turns)
    {
        // Without weather there is nothing to write, and the badge keeps its last entry.
        if (weather == BWNONE)
            return;
        m_badgeWeather = weather;
        m_weatherSprite.SpriteName = $"weather_{(int)weather}";
        var name = JxSceneDataMgr.SharedInstance.GetLocalWeatherInfo((int)weather)?.m_weatherName;
        m_weatherLabel.Text = IsEndless(weather, turns)
            ? Localization.Format("WEATHER_STAYS", name)
            : Localization.Format("LEFT_TURN_ROUND", turns - 1, name);
    }

    private void ShowWeatherAnimation(bool show)
    {
        m_weatherBg.SetActive(show);
        // A slide still running is stopped before the badge is moved, or it would pull the badge
        // away from its starting place.
        m_weatherParent.Enabled = false;
        m_weatherParent.Object.LocalPosition = WeatherAway;
        if (!show)
            return;
        (m_weatherParent.From, m_weatherParent.To, m_weatherParent.Duration) = (WeatherAway, WeatherShown, 0.8f);
        m_weatherParent.Restart();
    }

    // The card tells of the weather on the badge, also while something cancels its effects.
    private void OnPressWeatherBtn(bool isDown)
    {
        // A close still waiting from an earlier tap would otherwise shut the card this press
        // opens.
        CancelCall(CloseWeatherCard);
        if (isDown)
        {
            var at = JxUtils.GetScreenPos(m_weatherSprite.Object);
            JxItemShortcutShowWindow.Create((int)m_badgeWeather, at.X, at.Y, true);
            _weatherPressedAt = Clock.UnscaledTime;
        }
        // Whoever only taps it is given the time to read.
        else if (Clock.UnscaledTime - _weatherPressedAt < TapSeconds)
            CallLater(CloseWeatherCard, ReadingSeconds * Clock.TimeScale);
        else
            CloseWeatherCard();
    }

    private void CloseWeatherCard() => JxItemShortcutShowWindow.Close();

    /// <summary>The effects are made for the low camera of a duel, so under a higher one they hang where that would be.</summary>
    private static SceneObject CreateSky(SceneObject eye)
    {
        var sky = new SceneObject("weatherEffectParent", eye);
        if (Store.IsMultyPvp())
        {
            // Set in world terms, to undo the tilt inherited from the camera: its yaw is kept, the
            // pitch is the duel's, and the place lies 15 units along its view and 7.24 up.
            sky.EulerAngles = new(DuelEyePitch, eye.EulerAngles.Y, 0);
            sky.Position = eye.Position + eye.Forward * DropToDuelEye + Vector3.Up * SkyOverEye.Y;
        }
        else
            sky.LocalPosition = SkyOverEye;
        return sky;
    }

    private void SetWeatherEffect(BattleWeatherType currWeather, int leftTurn)
    {
        // Without a camera rig no parent is made, so a later call can still create it.
        if (JxMainCameraController.self is not { } rig)
            return;
        var sky = m_WeatherEffectParent ??= CreateSky(rig.Object);
        // Effects are named by their weather's number. Null matches none of them, so no weather or
        // 0 turns switches them all off.
        string? wanted = currWeather == BWNONE || leftTurn == 0 ? null : $"{(int)currWeather}";
        foreach (var effect in sky.Children)
            effect.SetActive(effect.Name == wanted);
        // An effect made earlier was switched on by the loop above; only a weather not yet seen in
        // this sky is loaded.
        if (wanted != null && sky.Find(wanted) == null)
        {
            var effect = ResourceMgr.CreateEffectByAb(wanted);
            effect.AttachTo(sky);
            effect.Name = wanted;
        }
        // The setting acts on the parent alone, so the effects keep their own state and reappear
        // when a later call finds it above 0.
        sky.SetActive(JxAppManager.m_sceneWeatherSwitch > 0);
    }
}
