namespace Fernreach.Client.World.Scenes;

/// <summary>The world's hour and weather.</summary>
public partial class UIWeatherMgr : JxSingleton<UIWeatherMgr>
{
    public void F_SetGameTime(GetGameTimeSC time) => Pending.Feature();

    public void F_SetWeather(GetWeatherSC weather) => Pending.Feature();

    public static string m_CurrentWeatherID = "";
}
