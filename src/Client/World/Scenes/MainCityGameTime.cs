namespace Fernreach.Client.World.Scenes;

/// <summary>The two halves of the game's day.</summary>
public enum enTimeType
{
    Day,
    Night,
}

/// <summary>The clock of the main screen, which also lights the map's lamps at night.</summary>
public sealed class MainCityGameTime : Component
{
    private const int FirstDayHour = 6;
    private const int LastDayHour = 17;

    [Bound]
    private Label mTimeShow = null!;

    private enTimeType m_CurrentTime;

    public static bool IsDay(int hour) => hour is >= FirstDayHour and <= LastDayHour;

    public void SetEfffect(enTimeType timeType)
    {
        m_CurrentTime = timeType;
        JxSceneMgr.Instance?.ShowNightEffects(timeType == enTimeType.Night);
    }

    protected override void OnStart()
    {
        this.WhileAlive.Add<string, string>(JxMacro.E_GAME_TIME_REFRESH, HandleTimeRefresh);
        this.WhileAlive.Add(JxMacro.CST_SWITCH_SCENE_FINISH, OnHandleSwitchSceneFinish);

        // The screen is made after the scene, and would stay blank until the next push.
        UIWeatherMgr.ResetGameTime();
    }

    private void HandleTimeRefresh(string hour, string minute)
    {
        var isDay = IsDay(JxUtils.ParseInt(hour));
        SetEfffect(isDay ? enTimeType.Day : enTimeType.Night);
        mTimeShow.Text = $"{hour}:{JxUtils.ParseInt(minute):d2} {Localization.Get(isDay ? "TIME_AM" : "TIME_PM")}";
    }

    private void OnHandleSwitchSceneFinish() => SetEfffect(m_CurrentTime);
}
