namespace Fernreach.Client.World.Maps;

/// <summary>
/// Shows the game's hour as the colour of the sun, and the area's weather as an effect. It travels with the world's
/// camera; what the server pushes before that exists is kept for it.
/// </summary>
public sealed class UIWeatherMgr : Component
{
    private const string LightName = "Main Light";

    /// <summary>The id of the weather that was shown last, which a battle starts with.</summary>
    public static string? m_CurrentWeatherID;

    private static UIWeatherMgr? m_Instance;
    private static GetGameTimeSC? m_currTimeInfo;
    private static GetWeatherSC? m_WeatherMode;

    private readonly Dictionary<int, Color> m_SkyColor = [];
    private Light? m_Light;
    private SceneObject m_WeatherRoot = null!;

    private static bool IsInWorld => Scene.Name is not (JxAppManager.LoginSceneName or JxAppManager.FirstSceneName);

    private static Weather? WeatherHere =>
        m_WeatherMode?.weathers.Find(weather => weather.checkPointId == JxSceneDataMgr.currentCheckPointId);

    private Light? Sun => m_Light = m_Light.OrNull() ?? Scene.Find(LightName)?.Get<Light>();

    public static UIWeatherMgr? GetInstance() => m_Instance.OrNull();

    /// <summary>-1 until the time is known and shown.</summary>
    public static int GetCurrentHour() => GetInstance() != null && m_currTimeInfo != null ? m_currTimeInfo.hour : -1;

    /// <summary>The weather id of the current check point; 0 for none.</summary>
    public static int GetCurrentWeather() => GetInstance() != null ? WeatherHere?.weatherId ?? 0 : 0;

    /// <summary>The colour of the sun at this hour and in this area, for a battle that is fought here.</summary>
    public static Color CurrentLight =>
        GetInstance() is { } sky && m_currTimeInfo is { } time ? sky.LightAt(time.hour) ?? Color.White : Color.White;

    public static void F_SetGameTime(GetGameTimeSC? message)
    {
        m_currTimeInfo = message;
        if (message == null || GetInstance() is not { } sky)
            return;
        Messenger.Broadcast(JxMacro.E_GAME_TIME_REFRESH, $"{message.hour}", $"{message.minute}");
        if (!JxBattleManager.IsInBattleScene())
            sky.Tint(message.hour);
    }

    public static void ResetGameTime() => F_SetGameTime(m_currTimeInfo);

    public static void F_SetDayNightEffect(bool open)
    {
        ResetGameTime();
        if (!open)
            GetInstance()?.Shine(Color.White);
    }

    public static void F_SetWeather(GetWeatherSC message)
    {
        m_WeatherMode = message;
        F_SetWeather();
    }

    /// <summary>Shows the stored weather of the current check point afresh.</summary>
    public static void F_SetWeather()
    {
        if (m_WeatherMode != null)
            GetInstance()?.SetWeather(WeatherHere);
    }

    public SceneObject F_GetWeatherRoot() => m_WeatherRoot;

    protected override void OnCreate()
    {
        m_Instance = this;
        m_WeatherRoot = Object.Find("Weather") ?? new SceneObject("Weather", Object);
        foreach (var row in JxLocalDataMgr.Instance.v_LocalDataMode.m_SkyColorData)
        {
            if (Array.ConvertAll(row.m_Color.Split(';'), JxUtils.ParseFloat) is not [var red, var green, var blue, ..])
                Log.Error($"The sky colour of hour {row.m_House} is not three numbers.");
            else if (
                !m_SkyColor.TryAdd(row.m_House, new(red / byte.MaxValue, green / byte.MaxValue, blue / byte.MaxValue))
            )
                Log.Error($"The sky has two colours for hour {row.m_House}.");
        }
        this.WhileAlive.Add(JxMacro.CST_BATTLE_CLOSE_SCENE, ResetGameTime);
    }

    protected override void OnEnable()
    {
        ResetGameTime();
        F_SetWeather();
    }

    private void Tint(int hour)
    {
        if (LightAt(hour) is { } color)
            Shine(color);
    }

    private Color? LightAt(int hour)
    {
        if (
            !IsInWorld
            || !JxSceneDataMgr.SharedInstance.IsCurrSceneSkyColor()
            || JxAppManager.m_sceneDayNightSwitch == 0
        )
            return Color.White;
        if (m_SkyColor.TryGetValue(hour, out var color))
            return color;
        Log.Error($"The sky has no colour for hour {hour}.");
        return null;
    }

    /// <summary>The haze takes the light's colour too, or the distance would glow at night.</summary>
    private void Shine(Color color)
    {
        if (Sun is not { } sun)
            return;
        sun.Color = color;
        if (sun.Object.Parent?.Get<Sky>() is { } sky && !JxBattleManager.IsInBattleScene())
            Atmosphere.Fog = Atmosphere.Fog with { Color = sky.Horizon * color };
    }

    private void SetWeather(Weather? weather)
    {
        m_WeatherRoot.DestroyChildren();
        if (weather == null)
            Log.Error($"There is no weather for check point {JxSceneDataMgr.currentCheckPointId}.");
        else
        {
            Messenger.Broadcast(JxMacro.E_WEATHER_CHANGE, m_CurrentWeatherID = $"{weather.weatherId}");
            if (
                !IsInWorld
                || JxSceneDataMgr.SharedInstance.GetAreaIDInfo(weather.checkPointId)
                    is not { m_areaWeatherLibraryId: not 0 }
            )
                return;
            if (weather.weatherId != 0)
                ResourceMgr.CreateEffectByAb($"{weather.weatherId}").AttachTo(m_WeatherRoot);
        }
        m_WeatherRoot.SetActive(JxAppManager.m_sceneWeatherSwitch > 0);
    }
}
