namespace Fernreach.Client.App.Settings;

/// <summary>Changes a setting everywhere at once: in the application object, in the preferences and in its effect.</summary>
public static class PlayerSettings
{
    // The music and sound switches are stored the other way round.
    public const int SwitchOn = 0;
    public const int SwitchOff = 1;

    /// <summary>The frame rate of each picture level, from low to perfect.</summary>
    public static readonly int[] FrameRates = [30, 40, 50, 60];

    public static float PlayerAmountShare =>
        (float)JxSceneDataMgr.playerDisplayCount / JxAppManager.CST_MAX_PLAYER_AMOUNT;

    public static bool IsMusicOn => JxAppManager.m_musicSwitch == SwitchOn;

    public static bool IsSoundOn => JxAppManager.m_soundSwitch == SwitchOn;

    public static bool AlwaysShowsGuild => JxUIDataMgr.Instance.m_showNum.alwaySeeGuild;

    public static void SetMusicVolume(float volume)
    {
        Preferences.SetFloat(JxPerferKeys.MusicVolume, JxAppManager.m_musicVolumeSize = volume);
        JxSoundMgr.SetMusicVolume(volume);
    }

    public static void SetSoundVolume(float volume)
    {
        Preferences.SetFloat(JxPerferKeys.SoundVolume, JxAppManager.m_soundVolumeSize = volume);
        JxSoundMgr.SetSoundVolume(volume);
    }

    public static void SwitchMusic(bool isOn)
    {
        Preferences.SetInt(JxPerferKeys.MusicSwitch, JxAppManager.m_musicSwitch = isOn ? SwitchOn : SwitchOff);
        JxSoundMgr.SetMusicMute(!isOn);
    }

    public static void SwitchSound(bool isOn)
    {
        Preferences.SetInt(JxPerferKeys.SoundSwitch, JxAppManager.m_soundSwitch = isOn ? SwitchOn : SwitchOff);
        JxSoundMgr.SetSoundMute(!isOn);
    }

    public static void SetFrameRate(int rate) =>
        Preferences.SetInt(
            JxPerferKeys.FrameRate,
            JxAppManager.m_frameRankNum = Engine.Devices.App.TargetFrameRate = rate
        );

    /// <summary>Makes the toggles of the picture levels set their rates, and marks the current one.</summary>
    public static void BindFrameRates(params Toggle[] levels)
    {
        foreach (var (toggle, rate) in levels.Zip(FrameRates))
        {
            toggle.Value = rate == JxAppManager.m_frameRankNum;
            toggle.OnClick(() => SetFrameRate(rate));
        }
    }

    /// <param name="share">The place of the slider.</param>
    public static void UpdatePlayerAmountData(float share, Label shown)
    {
        // The slider of a count must give that count back, whatever the rounding.
        var amount = JxSceneDataMgr.playerDisplayCount = (int)(share * JxAppManager.CST_MAX_PLAYER_AMOUNT + 0.001f);
        shown.Text = $"{amount}";
        Preferences.SetInt(JxAppManager.CST_SHOW_PLAYER_AMOUNT_TAG, amount == 0 ? -1 : amount);
    }

    /// <summary>Tells the server the push settings and, if it has changed, whom the player wants to see.</summary>
    public static void Send(int oldPlayerCount, bool alwaysShowGuild)
    {
        HttpMgr.HttpCmdRequest(
            ProtocolId.E_SETTING_PUSH_MSG_6001,
            new SettingCS { actPush = JxAppManager.m_actPushNum, nolPush = JxAppManager.m_nolPushNum },
            true
        );
        if (JxSceneDataMgr.playerDisplayCount != oldPlayerCount || alwaysShowGuild != AlwaysShowsGuild)
            SendPlayerAmount(alwaysShowGuild);
    }

    /// <summary>The server keeps the number for each player, this machine for all who play on it: the machine's holds.</summary>
    public static void OnPlayerAmount(GetSceneVisiblePlayersSC known)
    {
        JxUIDataMgr.Instance.m_showNum.alwaySeeGuild = known.alwaySeeGuild;
        if (known.n != JxSceneDataMgr.playerDisplayCount)
            SendPlayerAmount(known.alwaySeeGuild);
    }

    private static void SendPlayerAmount(bool alwaysShowGuild)
    {
        var (count, known) = (JxSceneDataMgr.playerDisplayCount, JxUIDataMgr.Instance.m_showNum);
        HttpMgr.HttpCmdRequest(
            ProtocolId.E_SET_VISABLE_PLAYER_AMOUNT_2013,
            new SetSceneVisiblePlayersCS { n = count, alwaySeeGuild = alwaysShowGuild }
        );
        (known.n, known.alwaySeeGuild) = (count, alwaysShowGuild);
    }
}
