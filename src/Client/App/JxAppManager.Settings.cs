/*
 * Loads the stored settings into static fields in a single pass, replacing the initial values
 * given here. ReadStoredSettings names a default where a missing entry must not count as 0, and
 * passes the frame rate and the music choice on. VisiblePlayerCount works only from its arguments,
 * the stored number and the device's memory.
 */
namespace Fernreach.Client.App;

// The player's settings. The music and sound switches hold 0 for on; the scene switches hold 1 for on.
public partial class JxAppManager
{
    public const string CST_SHOW_PLAYER_AMOUNT_TAG = "ShowPlayerAmount";
    public const int CST_MAX_PLAYER_AMOUNT = 30;

    private const int LowestFrameRate = 20;
    private const int DefaultFrameRate = 30;

    public static int m_musicSwitch;
    public static int m_soundSwitch;
    public static float m_musicVolumeSize = 1f;
    public static float m_soundVolumeSize = 1f;
    public static int m_frameRankNum = 40;
    public static int m_tripleAttackShow;
    public static int m_actPushNum;
    public static int m_nolPushNum;
    public static int m_sceneDayNightSwitch;
    public static int m_sceneWeatherSwitch = 1;

    /// <summary>How many other players the world shows. A stored 0 means "not chosen", so "none" is stored as -1.</summary>
    public static int VisiblePlayerCount(int stored, int memoryMb) =>
        stored switch
        {
            < 0 => 0,
            > 0 => stored,
            _ => memoryMb switch
            {
                <= 2048 => 5,
                <= 3096 => 10,
                _ => 15,
            },
        };

    private static void ReadStoredSettings()
    {
        // With nothing stored, a device with 3000 MB shows 10 players. A stored 12 gives 12 on any
        // device, and -1 gives 0.
        JxSceneDataMgr.playerDisplayCount = VisiblePlayerCount(
            Preferences.GetInt(CST_SHOW_PLAYER_AMOUNT_TAG),
            Device.SystemMemoryMb
        );
        m_musicSwitch = Preferences.GetInt(JxPerferKeys.MusicSwitch);
        m_soundSwitch = Preferences.GetInt(JxPerferKeys.SoundSwitch);
        // Without the default of 1, a player who never touched the volume would start in silence.
        m_musicVolumeSize = Preferences.GetFloat(JxPerferKeys.MusicVolume, 1f);
        m_soundVolumeSize = Preferences.GetFloat(JxPerferKeys.SoundVolume, 1f);
        // A stored 60 is kept, while 10 or a missing entry becomes 30. TargetFrameRate is set from
        // this field further down, so it has to be settled first.
        m_frameRankNum = Preferences.GetInt(JxPerferKeys.FrameRate) is >= LowestFrameRate and var rate
            ? rate
            : DefaultFrameRate;
        m_tripleAttackShow = Preferences.GetInt(JxPerferKeys.TripleAttackShow);
        m_actPushNum = Preferences.GetInt(JxPerferKeys.ActivityPush);
        m_nolPushNum = Preferences.GetInt(JxPerferKeys.RoutinePush);
        m_sceneDayNightSwitch = Preferences.GetInt(JxPerferKeys.DayNightSwitch);
        // Scene switches hold 1 for on, so weather starts switched on, while the day and night
        // switch above starts off.
        m_sceneWeatherSwitch = Preferences.GetInt(JxPerferKeys.WeatherSwitch, 1);
        Engine.Devices.App.TargetFrameRate = m_frameRankNum;
        // Only a stored version of 1 or more replaces m_staResVersion; otherwise it keeps the
        // value it had.
        if (Preferences.GetInt(JxPerferKeys.ResVersion) is >= 1 and var version)
            m_staResVersion = version;
        JxSystemSettingWindow.SetIsNewMusic(Preferences.GetInt(JxPerferKeys.ClassicMusic));
    }
}
