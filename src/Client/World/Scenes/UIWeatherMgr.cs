/*
 * Gives the client one place to hand over time and weather messages, and to ask for the hour and
 * the roots of the night and weather effects, either of which may be null.
 */
namespace Fernreach.Client.World.Scenes;

/// <summary>The world's hour and weather.</summary>
public partial class UIWeatherMgr : JxSingleton<UIWeatherMgr>
{
    public void F_SetGameTime(GetGameTimeSC time) => Pending.Feature();

    public void F_SetWeather(GetWeatherSC weather) => Pending.Feature();

    public static string m_CurrentWeatherID = "";

    public void F_SetDayNightEffect(bool isOn) => Pending.Feature();

    public int GetCurrentHour() => Pending.Feature(-1);

    public SceneObject? F_GetNightEffectRoot() => Pending.Feature(default(SceneObject));

    public SceneObject? F_GetWeatherRoot() => Pending.Feature(default(SceneObject));
}
