/*
 * Fills the music, sound, picture and crowd controls of the window and passes their changes on.
 * ShowSettings puts the values in first and attaches the handlers after that; nearly all of them
 * lead to PlayerSettings, which changes state, preference and effect together. The guild and
 * transmit toggles have no handler: CloseWindow reads the first and OnDestroy the second. The
 * choice of music set is static, so it outlives the window.
 */
namespace Fernreach.Client.App.Settings;

// The settings page.
public sealed partial class JxSystemSettingWindow
{
    private const int NewMusic = 0;
    private const int ClassicMusic = -1;

    /// <summary>
    /// Holds a code, not a flag: 0 is the new set and any other value counts as classic. An int
    /// starts at 0, so the new set applies until SetIsNewMusic or the toggle changes it.
    /// </summary>
    private static int m_isNewMusic;

    [Bound]
    private Toggle m_musicBtn = null!;

    [Bound]
    private Toggle m_soundBtn = null!;

    [Bound]
    private Slider m_musicRegulation = null!;

    [Bound]
    private Slider m_soundRegulation = null!;

    [Bound]
    private Toggle m_lowFrames = null!;

    [Bound]
    private Toggle m_middleFrames = null!;

    [Bound]
    private Toggle m_highFrames = null!;

    [Bound]
    private Toggle m_highestFrames = null!;

    [Bound]
    private Slider m_playerAmountSlider = null!;

    [Bound]
    private Label m_playerAmountLabel = null!;

    [Bound]
    private Toggle m_classicMusicToggle = null!;

    [Bound]
    private Toggle m_newMusicToggle = null!;

    [Bound]
    private Toggle m_shieldTransmitToggle = null!;

    [Bound]
    private Toggle m_gulidCanLookBtn = null!;

    /// <summary>
    /// The count from before any dragging. The slider overwrites the live count at once, so this is
    /// what lets Send tell whether it changed.
    /// </summary>
    private int m_oldPlayerCount;

    public static bool IsNewMusic() => m_isNewMusic == NewMusic;

    public static void SetIsNewMusic(int value) => m_isNewMusic = value;

    [Unused]
    public static void SetCombineSkillAnimClose() =>
        Preferences.SetInt(JxPerferKeys.TripleAttackShow, JxAppManager.m_tripleAttackShow = 1);

    /// <summary>
    /// Broadcasts only on a real change: from 0, choosing classic stores -1 and switches the music;
    /// the same choice again stores -1 and stays quiet.
    /// </summary>
    private static void ClassicMusicToggleOnChange(bool isClassic)
    {
        var old = m_isNewMusic;
        Preferences.SetInt(JxPerferKeys.ClassicMusic, m_isNewMusic = isClassic ? ClassicMusic : NewMusic);
        if (m_isNewMusic != old)
            Messenger.Broadcast(JxMacro.E_SCENE_SWITCH_BG_MUSIC, true, false);
    }

    private void ShowSettings()
    {
        m_oldPlayerCount = JxSceneDataMgr.playerDisplayCount;
        (m_playerAmountSlider.Value, m_playerAmountLabel.Text) = (
            PlayerSettings.PlayerAmountShare,
            $"{m_oldPlayerCount}"
        );
        m_gulidCanLookBtn.Value = PlayerSettings.AlwaysShowsGuild;
        // The toggle means "hide the tips", the reverse of the stored question, hence the
        // negation.
        m_shieldTransmitToggle.Value = !JxSceneDataMgr.SharedInstance.IsShowTransmitTips;
        (m_classicMusicToggle.Value, m_newMusicToggle.Value) = (!IsNewMusic(), IsNewMusic());
        SettingListen();
        PlayerSettings.BindFrameRates(m_lowFrames, m_middleFrames, m_highFrames, m_highestFrames);

        // Returning to this tab reads switches and volumes again.
        m_settingToggle.OnClick(SettingListen);
        m_musicBtn.OnClick(MusicListen);
        m_soundBtn.OnClick(SoundListen);
        m_musicRegulation.Changed = PlayerSettings.SetMusicVolume;
        m_soundRegulation.Changed = PlayerSettings.SetSoundVolume;
        m_playerAmountSlider.Changed = PlayerAmountSlider;
        m_classicMusicToggle.Changed = ClassicMusicToggleOnChange;
    }

    /// <summary>
    /// The slider keeps the stored volume even while its switch is off, so muting here does not
    /// lose the level.
    /// </summary>
    private void SettingListen()
    {
        (m_musicBtn.Value, m_musicRegulation.Value) = (PlayerSettings.IsMusicOn, JxAppManager.m_musicVolumeSize);
        (m_soundBtn.Value, m_soundRegulation.Value) = (PlayerSettings.IsSoundOn, JxAppManager.m_soundVolumeSize);
    }

    private void PlayerAmountSlider(float share) => PlayerSettings.UpdatePlayerAmountData(share, m_playerAmountLabel);

    private void MusicListen() => PlayerSettings.SwitchMusic(m_musicBtn.Value);

    private void SoundListen() => PlayerSettings.SwitchSound(m_soundBtn.Value);
}
