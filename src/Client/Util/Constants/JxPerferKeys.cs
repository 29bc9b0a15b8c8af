namespace Fernreach.Client.Util.Constants;

/// <summary>Names of stored preferences that several features share.</summary>
public static class JxPerferKeys
{
    /// <summary>The friend-push state that lights the social button's red dot.</summary>
    public const string SocalKeyRedPoint = "scoalkey";

    /// <summary>Not 0 when exchanges skip their confirmation.</summary>
    public const string IsCheckNo = "Isheck";

    /// <summary>Followed by a player's id: not 0 once that player has agreed to the price of a spin.</summary>
    public const string WheelPriceKnown = "wheelPriceKnown";

    /// <summary>Followed by a player's id: the ids of the letters that this player has read.</summary>
    public const string ReadLetters = "readLetters";

    /// <summary>Followed by a player's id: how long that player's longest name has been.</summary>
    public const string LongestName = "longestName";

    public const string DeviceActive = "DeviceActiveFlag";
    public const string UnzippedVersion = "unzipInnerResVer";
    public const string ResVersion = "ResVersion";
    public const string ExtResVersion = "ExtResVersion";
    public const string MusicSwitch = "m_musicOpenOrClose";
    public const string SoundSwitch = "m_soundOpenOrClose";
    public const string MusicVolume = "m_musicSize";
    public const string SoundVolume = "m_soundSize";
    public const string ClassicMusic = "ClassicMusicSwitch";
    public const string FrameRate = "m_framesRank";
    public const string TripleAttackShow = "m_tripleAttackShow";
    public const string ActivityPush = "m_activityPush";
    public const string RoutinePush = "m_routinePush";
    public const string DayNightSwitch = "m_sceneDayNightOpenOrClose";
    public const string WeatherSwitch = "m_sceneWeatherOpenOrClose";
}
