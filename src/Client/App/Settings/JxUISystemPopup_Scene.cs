/*
 * Fills two toggles from the stored switches and flips those switches on each click. The clicks
 * work on the stored value through Flip and do not read the toggle.
 */
namespace Fernreach.Client.App.Settings;

/// <summary>The page of the system popup that switches day and night, and the weather.</summary>
public sealed class JxUISystemPopup_Scene(SceneObject group)
{
    private const int Dawn = 6;
    private const int Nightfall = 19;

    private readonly Toggle m_toggleDayAndNight = group.Child<Toggle>("DayNight/DayNightToggle");
    private readonly Toggle m_toggleWeather = group.Child<Toggle>("Weather/WeatherToggle");

    public void F_SetModel()
    {
        (m_toggleDayAndNight.Value, m_toggleWeather.Value) = (
            JxAppManager.m_sceneDayNightSwitch > 0,
            JxAppManager.m_sceneWeatherSwitch > 0
        );
        m_toggleDayAndNight.OnClick(OnClickDayAndNight);
        m_toggleWeather.OnClick(OnClickWeather);
    }

    /// <summary>
    /// Any value above 0 counts as on: 1 becomes 0 and returns false, 0 becomes 1 and returns true.
    /// The reference lets one method update either static field along with its preference.
    /// </summary>
    private static bool Flip(ref int value, string key)
    {
        Preferences.SetInt(key, value = value > 0 ? 0 : 1);
        return value > 0;
    }

    private static void OnClickDayAndNight()
    {
        UIWeatherMgr.F_SetDayNightEffect(Flip(ref JxAppManager.m_sceneDayNightSwitch, JxPerferKeys.DayNightSwitch));
        // Night wraps around midnight, hence "or": hours 19 and 5 are night, 6 and 18 are day.
        JxSceneMgr.Instance?.ShowNightEffects(UIWeatherMgr.GetCurrentHour() is < Dawn or >= Nightfall);
    }

    private static void OnClickWeather()
    {
        var isOn = Flip(ref JxAppManager.m_sceneWeatherSwitch, JxPerferKeys.WeatherSwitch);
        UIWeatherMgr.GetInstance()?.F_GetWeatherRoot().SetActive(isOn);
    }
}
