/*
 * Binds two toggles to the client's scene switches. The switches live in JxAppManager and the
 * preferences, not in the toggles, so the click handlers can be static. F_SetModel copies the
 * switches to the toggles and has to be called for them to show the stored state, as the
 * constructor only wires the clicks.
 */
namespace Fernreach.Client.World.Scenes;

/// <summary>The scene tab of the settings: the switches for day and night and for weather.</summary>
public sealed class JxUISystemPopup_Scene
{
    private readonly Toggle m_toggleDayAndNight;
    private readonly Toggle m_toggleWeather;

    public JxUISystemPopup_Scene(SceneObject root)
    {
        m_toggleDayAndNight = root.Child<Toggle>("DayNight/DayNightToggle");
        m_toggleWeather = root.Child<Toggle>("Weather/WeatherToggle");
        m_toggleDayAndNight.OnClick(OnClickDayAndNight);
        m_toggleWeather.OnClick(OnClickWeather);
    }

    public static void OnClickDayAndNight()
    {
        UIWeatherMgr.F_SetDayNightEffect(Flip(ref JxAppManager.m_sceneDayNightSwitch, JxPerferKeys.DayNightSwitch));
        // The lamps follow the hour, not the switch that was just flipped.
        JxSceneMgr.Instance?.ShowNightEffects(!JxLocalWeatherAppearWeight.IsDay(UIWeatherMgr.GetCurrentHour()));
    }

    public static void OnClickWeather()
    {
        var isOn = Flip(ref JxAppManager.m_sceneWeatherSwitch, JxPerferKeys.WeatherSwitch);
        UIWeatherMgr.GetInstance()?.F_GetWeatherRoot().SetActive(isOn);
    }

    public void F_SetModel()
    {
        m_toggleDayAndNight.Value = JxAppManager.m_sceneDayNightSwitch > 0;
        m_toggleWeather.Value = JxAppManager.m_sceneWeatherSwitch > 0;
    }

    /// <summary>
    /// Anything above zero counts as on, so 2 becomes 0, and 0 becomes 1. The new value is stored
    /// before the caller acts on it.
    /// </summary>
    private static bool Flip(ref int setting, string preference)
    {
        setting = setting > 0 ? 0 : 1;
        Preferences.SetInt(preference, setting);
        return setting > 0;
    }
}
